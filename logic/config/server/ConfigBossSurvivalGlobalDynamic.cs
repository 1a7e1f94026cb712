/*
 * Answers questions about boss survival standings and tiers by handing each one to helpers on the
 * configured tier list, so lookups and validation work on whichever list is set when they are
 * called. The defaults come from EventRewards.
 */
using MessagePack;
using Tier = GameLogic.SurvivalLeaderboardTierConfiguration;

namespace App;

[MessagePackObject]
public class ConfigBossSurvivalGlobalDynamic
{
    [Key(0)] public List<Tier> BossSurvivalTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.BossSurvival);
    [Key(1)] public int LeaderboardSize { get; set; } = 200;

    public MinMaxInt GetRankRangeForTier(int tier) => BossSurvivalTierConfigurations.RankRange(tier);
    public int GetTierForStanding(int standing) => BossSurvivalTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetRewardsForStanding(int standing) => BossSurvivalTierConfigurations.RewardsOf(standing);
    public List<string> Validate() => BossSurvivalTierConfigurations.Violations();
}
