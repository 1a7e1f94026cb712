using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledCollectLteTemplate : ScheduledLteTemplate
{
    [Key(2)] public string TemplateKey { get; set; }
    [Key(3)] public SpriteAtlasEntry HomeCardSprite { get; set; }
    [Key(4)] public SpriteAtlasEntry ShopSprite { get; set; }
    [Key(5)] public SpriteAtlasEntry InfoSprite { get; set; }
    [Key(6)] public ResourceType ItemAResourceType { get; set; }
    [Key(7)] public ResourceType ItemBResourceType { get; set; }
    [Key(8)] public SpriteAtlasEntry EndSprite { get; set; }
    [Key(9)] public LocaField Title { get; set; }
    [Key(10)] public LocaField Subtitle { get; set; }
    [Key(11)] public int ItemADropRatePct { get; set; }
    [Key(12)] public int ItemBDropRatePct { get; set; }
    [Key(13)] public int ItemAConvertToGems { get; set; }
    [Key(14)] public int ItemBConvertToGems { get; set; }
    [Key(15)] public List<CollectLteShopOffer> ShopOffers { get; set; } = [];
    [Key(16)] public int CollectNumber { get; set; }
    [Key(17)] public int CollectVersion { get; set; }
}
