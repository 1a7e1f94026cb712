using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalInstance
{
    [Key(0)] public long StartTimeEpoch { get; set; }
    [Key(1)] public long EndTimeEpoch { get; set; }
    [Key(2)] public List<CarnivalTaskInstance> Tasks { get; set; } = [];
    [Key(3)] public CarnivalRewardPassOfferInstance RewardPassOffer { get; set; }
    [Key(4)] public List<VendorShopCard> ShopVendorCards { get; set; } = [];
    [Key(5)] public bool DropCarnivalTicketsFromSilverChests { get; set; }
    [Key(6)] public int CarnivalNumber { get; set; }
    [Key(7)] public CarnivalHostId HostId { get; set; }
    [Key(8)] public string HostPetCosmeticId { get; set; }
    [Key(9)] public LocaField Title { get; set; }
    [Key(10)] public SpriteAtlasEntry BackgroundSprite { get; set; }
    [Key(11)] public SpriteAtlasEntry BannerSprite { get; set; }
    [Key(12)] public ElementType BonusWeaponElementType { get; set; }
    [Key(13)] public int BonusWeaponDamagePercentage { get; set; }
    [Key(14)] public int KeyRegenerationBonusPercentage { get; set; }
    [Key(15)] public SpriteAtlasEntry ActivitiesBannerSprite { get; set; }
    [Key(16)] public LocaField TitleInActivities { get; set; }
    [Key(17)] public LocaField Subtitle { get; set; }
    [Key(18)] public int PlayerTier { get; set; }
    [Key(19)] public string Theme { get; set; }
    [Key(20)] public CarnivalTitlePosition CarnivalTitlePosition { get; set; }
    [Key(21)] public int CarnivalVersion { get; set; }
    [Key(22)] public string CarnivalId { get; set; }
}
