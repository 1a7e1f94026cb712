using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class ConquestInstanceTemplateV2 : LteInstanceTemplate
{
    [Key(3)] public ShopOfferInstance ShopOffer { get; set; }
    [Key(4)] public LocaField Title { get; set; }
    [Key(5)] public LocaField TitleLong { get; set; }
    [Key(6)] public DungeonThemeType DungeonTheme { get; set; }
    [Key(7)] public SpriteAtlasEntry Snapshot { get; set; }
    [Key(8)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(9)] public List<VendorLootTableEntry> VendorSlotContents { get; set; } = [];
}
