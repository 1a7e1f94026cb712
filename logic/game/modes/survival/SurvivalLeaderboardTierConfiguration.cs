/*
 * Ties a minimum ranking to the list of rewards for it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SurvivalLeaderboardTierConfiguration
{
    [Key(0)] public int MinimumRanking { get; set; }
    [Key(1)] public List<RewardBlueprint> Rewards { get; set; }
}
