using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigRewardAds
{
    [Key(0)] public Dictionary<AdPlacement, LootTable<RewardBlueprint>> AdRewardsPerPlacement { get; set; }
    [Key(1)] public Dictionary<AdPlacement, LootTable<RewardBlueprint>> AdRewardsPerPlacementLimited { get; set; }
    [Key(2)] public string FullRewardTableUnlockUdi { get; set; }
    [Key(3)] public long DeclineCooldownSeconds { get; set; }
    [Key(4)] public int MysteryBoxDropChance { get; set; }
    [Key(5)] public Dictionary<AdPlacement, RewardBlueprint> DeclineRewardsPerPlacement { get; set; }
    [Key(6)] public long AllowedAdPreRewardingIntervalSeconds { get; set; }
    [Key(7)] public int PrerewardTriggerSeconds { get; set; }
    [Key(8)] public string MysteryBoxUnlockUdi { get; set; }
}
