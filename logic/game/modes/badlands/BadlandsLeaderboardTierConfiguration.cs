/*
 * Pairs a minimum ranking with the reward blueprints that belong to it, as serialized
 * configuration.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BadlandsLeaderboardTierConfiguration
{
    [Key(0)] public int MinimumRanking { get; set; }
    [Key(1)] public List<RewardBlueprint> Rewards { get; set; }
}
