/*
 * Describes a conquest as a timed event, with number, start and end in the base class. Generate
 * combines three sources: the schedule gives times and shop offer, the template gives look and
 * rewards, and the configuration resolves the template ids.
 */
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

    /// <summary>The same number gives the same wares.</summary>
    public static ConquestInstanceTemplateV2 Generate(int conquestNumber, ConquestTemplate template, ScheduledConquestTemplate schedule, ConfigConquestGlobalDynamic config)
    {
        // Seeded with the number alone, and used for all vendor slots in turn. Adding or
        // reordering slots, or drawing from it earlier, therefore changes the wares of the slots
        // that follow.
        var rand = new SynchronizedRandom((uint)conquestNumber);
        return new()
        {
            EventNumber = conquestNumber,
            StartTimeEpoch = schedule.StartTimeEpoch,
            EndTimeEpoch = schedule.EndTimeEpoch,
            DungeonTheme = template.DungeonTheme ?? ConfigConquest.GetDefaultTheme(conquestNumber),
            MilestoneRewards =
            [
                new()
                {
                    // The only milestone stands at the full number of nodes. It can hold a fixed
                    // reward and a list of choices at once.
                    Requirement = ConfigConquest.NodeCount,
                    RewardBlueprint = template.FixedCompletionReward,
                    RewardChoices = template.MilestoneTemplateIds.ConvertAll(id => config.MilestoneRewardTemplates[id]),
                },
            ],
            ShopOffer = schedule.ShopOfferInstance == null ? null : MsgPackUtils.DeepCopy(schedule.ShopOfferInstance),
            VendorSlotContents = template.ShopVendorSlotConfigs.ConvertAll(slot =>
                LteVendor.RollSlot(config.VendorSlotTemplates[slot.TemplateId], slot.CostType, slot.CostAmount, slot.StackSize, rand)),
            Snapshot = template.Snapshot,
            Title = template.Title,
            TitleLong = template.TitleLong,
        };
    }
}
