using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigConquestGlobalDynamic
{
    [Key(0)] public Dictionary<string, LootTable<RewardBlueprint>> MilestoneRewardTemplates { get; set; }
    [Key(1)] public Dictionary<string, VendorSlotConfig> VendorSlotTemplates { get; set; }
}
