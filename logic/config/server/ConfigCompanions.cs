using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigCompanions
{
    [Key(0)] public long CompanionRewardRestrictionPeriodSeconds { get; set; } = 86400;
    [Key(1)] public int CompanionRewardRestrictionAmount { get; set; } = 10;
    [Key(2)] public LootTable<RewardBlueprint> CompanionRewardLootTable { get; set; }
    [Key(3)] public int AddedCompanionRewardThresholdSeconds { get; set; } = 14400;
}
