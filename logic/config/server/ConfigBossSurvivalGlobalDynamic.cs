using MessagePack;
using static GameLogic.LeaderboardTiers;
using Tier = GameLogic.SurvivalLeaderboardTierConfiguration;

namespace App;

[MessagePackObject]
public class ConfigBossSurvivalGlobalDynamic
{
    [Key(0)] public List<Tier> BossSurvivalTierConfigurations { get; set; } =
    [
        Tier<Tier>(5, Give.Gems(200), Give.Tokens(100), Give.PowerStones(4)),
        Tier<Tier>(20, Give.Gems(150), Give.Tokens(50), Give.PowerStones(3)),
        Tier<Tier>(100, Give.Gems(100), Give.Tokens(25), Give.PowerStones(2)),
        Tier<Tier>(200, Give.Gems(30), Give.Keys(3)),
    ];
    [Key(1)] public int LeaderboardSize { get; set; } = 200;

    public MinMaxInt GetRankRangeForTier(int tier) => BossSurvivalTierConfigurations.RankRange(tier);
    public int GetTierForStanding(int standing) => BossSurvivalTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetRewardsForStanding(int standing) => BossSurvivalTierConfigurations.RewardsOf(standing);
    public List<string> Validate() => BossSurvivalTierConfigurations.Violations();
}
