/*
 * Decides what a watched or declined advertisement pays and when a placement is open to a player.
 * GetRewardTable picks the full or the limited set by the player's progress at one node, and
 * AdPlacementUnlocked tests another node. Both nodes are stored as text and resolved against the
 * player on each call, so changed settings or progress take effect at once.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Rewards of watched advertisements.</summary>
[MessagePackObject]
public class ConfigRewardAds
{
    [Key(0)] public Dictionary<AdPlacement, LootTable<RewardBlueprint>> AdRewardsPerPlacement { get; set; } = Rewards(key: 200, token: 300);

    /// <summary>The rewards of those who have not come far enough for the full tables.</summary>
    [Key(1)] public Dictionary<AdPlacement, LootTable<RewardBlueprint>> AdRewardsPerPlacementLimited { get; set; } = Rewards(key: 0, token: 0);
    [Key(2)] public string FullRewardTableUnlockUdi { get; set; } = Udi.Create("C_D1_A1_N4", 3);

    [Key(3)] public long DeclineCooldownSeconds { get; set; } = 600;

    /// <summary>In ten-thousandths, for each monster whose loot is claimed.</summary>
    [Key(4)] public int MysteryBoxDropChance { get; set; } = 10000;
    /// <summary>
    /// DoubleGoodieBox has no entry here or in the reward tables.
    /// </summary>
    [Key(5)] public Dictionary<AdPlacement, RewardBlueprint> DeclineRewardsPerPlacement { get; set; } = new()
    {
        [AdPlacement.TaskPanelMysteryBox] = Give.Scaled(ShopCardConfigResourceType.Coin, 50),
        [AdPlacement.TestAd] = Give.Scaled(ShopCardConfigResourceType.Coin, 50),
    };

    /// <summary>A reward may come before the advertisement is confirmed, but not more often than this.</summary>
    [Key(6)] public long AllowedAdPreRewardingIntervalSeconds { get; set; } = 86400;
    [Key(7)] public int PrerewardTriggerSeconds { get; set; } = 5;
    [Key(8)] public string MysteryBoxUnlockUdi { get; set; } = Udi.Create("C_D1_A1_N1", 1);

    /// <summary>
    /// Completing the whole node or just the named floor is enough. A text that does not parse for
    /// this player leads to the limited set, not to an error.
    /// </summary>
    public Dictionary<AdPlacement, LootTable<RewardBlueprint>> GetRewardTable(Player player) =>
        Udi.TryParse(FullRewardTableUnlockUdi, player, out var node, out var floor) && (node.IsCompleted || node.IsFloorCompleted(floor))
            ? AdRewardsPerPlacement
            : AdRewardsPerPlacementLimited;

    /// <summary>
    /// Static, so it reads the node from the configuration passed in. Access to the floor suffices
    /// here, while the full rewards ask for completion. A new placement must be added, or it
    /// throws.
    /// </summary>
    public static bool AdPlacementUnlocked(AdPlacement placement, Player player, DynamicConfiguration dc) => placement switch
    {
        AdPlacement.TestAd or AdPlacement.DoubleGoodieBox => true,
        AdPlacement.TaskPanelMysteryBox =>
            Udi.TryParse(dc.RewardAds.MysteryBoxUnlockUdi, player, out var node, out var floor) && node.IsFloorAccessible(floor),
        _ => throw new NotImplementedException($"AdPlacementUnlocked for {placement}"),
    };

    /// <summary>
    /// The full set weighs 500, 200, 0 and 300, together 1,000. In the limited set keys and tokens
    /// fall to 0, which leaves the gem bundle as the only entry with weight.
    /// </summary>
    static Dictionary<AdPlacement, LootTable<RewardBlueprint>> Rewards(int key, int token) => new()
    {
        [AdPlacement.TaskPanelMysteryBox] = Weighted(
            (Give.Bundle(ShopCardConfigResourceType.Gem, ResourceBundleSize.Medium), 500),
            (Give.Keys(1), key),
            (Give.Scaled(ShopCardConfigResourceType.Coin, 250), 0),
            (Give.Bundle(ShopCardConfigResourceType.Token, ResourceBundleSize.Small), token)),
        [AdPlacement.TestAd] = Only(Give.Bundle(ShopCardConfigResourceType.Gem, ResourceBundleSize.Medium), 200),
    };
}
