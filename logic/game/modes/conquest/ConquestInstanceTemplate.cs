/*
 * Describes a conquest as plain data, with number and times of its own. ConquestInstanceTemplateV2
 * uses other keys, for instance 3 instead of 1 for ShopOffer, so neither can be read as the other.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ConquestInstanceTemplate
{
    [Key(0)] public int ConquestNumber { get; set; }
    [Key(1)] public ShopOfferInstance ShopOffer { get; set; }
    [Key(2)] public LocaField Title { get; set; }
    [Key(3)] public LocaField TitleLong { get; set; }
    [Key(4)] public DungeonThemeType DungeonTheme { get; set; }
    [Key(5)] public SpriteAtlasEntry Snapshot { get; set; }
    [Key(6)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(7)] public long StartTimeEpoch { get; set; }
    [Key(8)] public long EndTimeEpoch { get; set; }
    [Key(9)] public List<VendorLootTableEntry> VendorSlotContents { get; set; } = [];
}
