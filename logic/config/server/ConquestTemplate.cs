using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ConquestTemplate
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public LocaField Title { get; set; }
    [Key(2)] public LocaField TitleLong { get; set; }
    [Key(3)] public SpriteAtlasEntry Snapshot { get; set; }
    [Key(4)] public DungeonThemeType? DungeonTheme { get; set; }
    [Key(5)] public RewardBlueprint FixedCompletionReward { get; set; }
    [Key(6)] public List<string> MilestoneTemplateIds { get; set; } = [];
    [Key(7)] public List<ConquestTemplateVendorSlot> ShopVendorSlotConfigs { get; set; } = [];
}
