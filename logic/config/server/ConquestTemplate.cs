/*
 * Describes one conquest: its texts, picture, theme, completion reward, milestones and shop.
 * Milestones and shop slots point to templates by ID. The built-in default is made anew on each
 * call, so changing one leaves the next untouched.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ConquestTemplate
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public LocaField Title { get; set; }
    [Key(2)] public LocaField TitleLong { get; set; }
    [Key(3)] public SpriteAtlasEntry Snapshot { get; set; }
    /// <summary>
    /// Null when the conquest names no theme, as in the default one.
    /// </summary>
    [Key(4)] public DungeonThemeType? DungeonTheme { get; set; }
    [Key(5)] public RewardBlueprint FixedCompletionReward { get; set; }
    /// <summary>
    /// An ID may stand more than once: the default lists the same template twice, so this must not
    /// become a set.
    /// </summary>
    [Key(6)] public List<string> MilestoneTemplateIds { get; set; } = [];
    /// <summary>
    /// The default has slots 1 to 3, each at 1500 EpicMark, which is three times its completion
    /// reward of 500.
    /// </summary>
    [Key(7)] public List<ConquestTemplateVendorSlot> ShopVendorSlotConfigs { get; set; } = [];

    /// <summary>The conquest as it is when no server sends another.</summary>
    public static ConquestTemplate CreateDefaultConquestTemplate() => new()
    {
        Id = "Default",
        Title = new() { PrimaryLocaKey = LocaId.ConquestTitle },
        TitleLong = new() { PrimaryLocaKey = LocaId.ConquestTitleCombined },
        Snapshot = new("Map", "sprite_event_conquest"),
        FixedCompletionReward = Give.Resource(ShopCardConfigResourceType.EpicMark, 500),
        MilestoneTemplateIds = ["Default10CardReward", "Default10CardReward"],
        ShopVendorSlotConfigs = [.. Enumerable.Range(1, 3).Select(slot =>
            new ConquestTemplateVendorSlot { TemplateId = $"ConquestSlot{slot}Default", CostType = ResourceType.EpicMark, CostAmount = 1500, StackSize = 1 })],
    };
}
