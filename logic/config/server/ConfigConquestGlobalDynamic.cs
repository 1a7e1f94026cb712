using MessagePack;

namespace App;

/// <summary>Milestone choices and vendor slots from which a Conquest is made without a server.</summary>
[MessagePackObject]
public class ConfigConquestGlobalDynamic
{
    [Key(0)] public Dictionary<string, LootTable<RewardBlueprint>> MilestoneRewardTemplates { get; set; } = new()
    {
        ["Default10CardReward"] = EventRewards.Draw(EventDraw.ConquestCards10),
        ["Default20CardReward"] = EventRewards.Draw(EventDraw.ConquestCards20),
    };

    [Key(1)] public Dictionary<string, VendorSlotConfig> VendorSlotTemplates { get; set; } = EventRewards.VendorSlots("ConquestVendor");
}
