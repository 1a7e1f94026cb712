/*
 * Bundles a guild's figures for one stronghold, such as nodes, perks and upgrade counts, which
 * StrongholdResultCache keeps beside the rewards.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class StrongholdTrackingData
{
    [Key(0)] public int HighestNodeGuild { get; set; }
    [Key(1)] public int TowerPerksGuild { get; set; }
    [Key(2)] public int[] TowerUpgradeCounts { get; set; }
    [Key(3)] public int NodesCompletedGuild { get; set; }
    [Key(4)] public int HighestMilestoneReachedGuild { get; set; }
}
