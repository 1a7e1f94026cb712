/*
 * Keeps one list of reward tiers for each of three leaderboards and answers the same questions
 * about each: the ranks a tier covers, the tier and rewards of a standing, and whether the list
 * breaks a rule. The methods only choose the list; the work is done by extension methods shared by
 * all three, so a change there affects every board.
 */
using MessagePack;
using Tier = GameLogic.BadlandsLeaderboardTierConfiguration;

namespace App;

/// <summary>Rewards of the three Badlands leaderboards: all players, guilds, and the players of one's own group.</summary>
[MessagePackObject]
public class ConfigBadlandsGlobalDynamic
{
    /// <summary>
    /// The enum value selects which board's default tiers are loaded; loaded configuration data may
    /// replace them.
    /// </summary>
    [Key(0)] public List<Tier> BadlandsPlayerTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.BadlandsPlayers);

    [Key(1)] public List<Tier> BadlandsGuildsTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.BadlandsGuilds);

    [Key(2)] public List<Tier> BadlandsLocalPlayerTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.BadlandsGroup);

    /// <summary>
    /// Goes from tier to ranks, while the next two methods go from a standing to its tier and
    /// rewards.
    /// </summary>
    public MinMaxInt GetPlayerRankRangeForTier(int tier) => BadlandsPlayerTierConfigurations.RankRange(tier);
    public int GetPlayerTierForStanding(int standing) => BadlandsPlayerTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetPlayerRewardsForStanding(int standing) => BadlandsPlayerTierConfigurations.RewardsOf(standing);
    /// <summary>
    /// Checks this list alone, so all three Validate methods are needed to cover the class.
    /// </summary>
    public List<string> ValidatePlayer() => BadlandsPlayerTierConfigurations.Violations();

    /// <summary>
    /// Here the standing is that of a guild, not of a player.
    /// </summary>
    public MinMaxInt GetGuildRankRangeForTier(int tier) => BadlandsGuildsTierConfigurations.RankRange(tier);
    public int GetGuildTierForStanding(int standing) => BadlandsGuildsTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetGuildRewardsForStanding(int standing) => BadlandsGuildsTierConfigurations.RewardsOf(standing);
    public List<string> ValidateGuild() => BadlandsGuildsTierConfigurations.Violations();

    /// <summary>
    /// Here the standing counts within the player's own group.
    /// </summary>
    public MinMaxInt GetLocalPlayerRankRangeForTier(int tier) => BadlandsLocalPlayerTierConfigurations.RankRange(tier);
    public int GetLocalPlayerTierForStanding(int standing) => BadlandsLocalPlayerTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetLocalPlayerRewardsForStanding(int standing) => BadlandsLocalPlayerTierConfigurations.RewardsOf(standing);
    public List<string> ValidateLocalPlayer() => BadlandsLocalPlayerTierConfigurations.Violations();
}
