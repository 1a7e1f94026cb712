using MessagePack;
using static GameLogic.LeaderboardTiers;
using Tier = GameLogic.BadlandsLeaderboardTierConfiguration;

namespace App;

/// <summary>Rewards of the three Badlands leaderboards: all players, guilds, and the players of one's own group.</summary>
[MessagePackObject]
public class ConfigBadlandsGlobalDynamic
{
    [Key(0)] public List<Tier> BadlandsPlayerTierConfigurations { get; set; } =
    [
        Tier<Tier>(1, Give.Gems(250), Give.Tokens(100), Give.PowerStones(5), Give.Boost(BoostType.BadlandsChampion)),
        Tier<Tier>(5, Give.Gems(200), Give.Tokens(75), Give.PowerStones(4), Give.Boost(BoostType.BadlandsChampion)),
        Tier<Tier>(20, Give.Gems(150), Give.Tokens(50), Give.PowerStones(3), Give.Boost(BoostType.BadlandsChampion)),
        Tier<Tier>(50, Give.Gems(100), Give.Tokens(25)),
        Tier<Tier>(100, Give.Gems(50), Give.Tokens(20)),
    ];

    [Key(1)] public List<Tier> BadlandsGuildsTierConfigurations { get; set; } =
    [
        Tier<Tier>(1, Give.Gems(250), Give.Tokens(200), Give.PowerStones(5)),
        Tier<Tier>(5, Give.Gems(200), Give.Tokens(100), Give.PowerStones(4)),
        Tier<Tier>(10, Give.Gems(150), Give.Tokens(75), Give.PowerStones(3)),
        Tier<Tier>(20, Give.Gems(100), Give.Tokens(50), Give.PowerStones(2, 2)),
        Tier<Tier>(40, Give.Gems(50), Give.Tokens(25), Give.PowerStones(2)),
        Tier<Tier>(60, Give.Tokens(25), Give.PowerStones(2)),
        Tier<Tier>(100, Give.Tokens(25)),
    ];

    [Key(2)] public List<Tier> BadlandsLocalPlayerTierConfigurations { get; set; } =
    [
        Tier<Tier>(1, Give.Tokens(50), Give.PowerStones(3)),
        Tier<Tier>(5, Give.Tokens(25), Give.PowerStones(2)),
        Tier<Tier>(100, Give.Tokens(25)),
    ];

    public MinMaxInt GetPlayerRankRangeForTier(int tier) => BadlandsPlayerTierConfigurations.RankRange(tier);
    public int GetPlayerTierForStanding(int standing) => BadlandsPlayerTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetPlayerRewardsForStanding(int standing) => BadlandsPlayerTierConfigurations.RewardsOf(standing);
    public List<string> ValidatePlayer() => BadlandsPlayerTierConfigurations.Violations();

    public MinMaxInt GetGuildRankRangeForTier(int tier) => BadlandsGuildsTierConfigurations.RankRange(tier);
    public int GetGuildTierForStanding(int standing) => BadlandsGuildsTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetGuildRewardsForStanding(int standing) => BadlandsGuildsTierConfigurations.RewardsOf(standing);
    public List<string> ValidateGuild() => BadlandsGuildsTierConfigurations.Violations();

    public MinMaxInt GetLocalPlayerRankRangeForTier(int tier) => BadlandsLocalPlayerTierConfigurations.RankRange(tier);
    public int GetLocalPlayerTierForStanding(int standing) => BadlandsLocalPlayerTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetLocalPlayerRewardsForStanding(int standing) => BadlandsLocalPlayerTierConfigurations.RewardsOf(standing);
    public List<string> ValidateLocalPlayer() => BadlandsLocalPlayerTierConfigurations.Violations();
}
