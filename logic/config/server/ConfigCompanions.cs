using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>What players earn when their heroes help others as companions.</summary>
[MessagePackObject]
public class ConfigCompanions
{
    [Key(0)] public long CompanionRewardRestrictionPeriodSeconds { get; set; } = 86400;
    [Key(1)] public int CompanionRewardRestrictionAmount { get; set; } = 10;

    /// <summary>Rolled once for each player who was helped.</summary>
    [Key(2)] public LootTable<RewardBlueprint> CompanionRewardLootTable { get; set; } = Weighted(
        (Give.Scaled(ShopCardConfigResourceType.Coin, 200), 100), (Give.Scaled(ShopCardConfigResourceType.RandomShard, 100), 0));
    [Key(3)] public int AddedCompanionRewardThresholdSeconds { get; set; } = 14400;

    public static bool IsCompanionRewardsFeatureUnlocked(Player player, DynamicConfiguration dc) =>
        !dc.KillSwitches.CompanionRewardsDisabled && player.CampaignV2.HasCompletedNode(dc.UnlockUdi.CompanionRewardUnlockUdi);
}
