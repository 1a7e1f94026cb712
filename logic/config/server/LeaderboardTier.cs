/*
 * Maps a standing in a timed mode to the rewards of its tier. Each mode has its own empty
 * subclass, while the extension methods work on any list of tiers. They rely on MinimumRanking
 * rising from tier to tier, which Violations checks.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The rewards of all ranks after the tier before, up to and including its own.</summary>
public abstract class LeaderboardTier
{
    /// <summary>The worst place that still belongs to the tier.</summary>
    [Key(0)] public int MinimumRanking { get; set; }
    [Key(1)] public List<RewardBlueprint> Rewards { get; set; }
}

[MessagePackObject]
public class BadlandsLeaderboardTierConfiguration : LeaderboardTier;

[MessagePackObject]
public class SurvivalLeaderboardTierConfiguration : LeaderboardTier;

[MessagePackObject]
public class StrongholdLeaderboardTierConfiguration : LeaderboardTier;

[MessagePackObject]
public class TournamentLeaderboardTierConfiguration : LeaderboardTier;

[MessagePackObject]
public class RumbleLeaderboardTierConfiguration : LeaderboardTier;

/// <summary>The questions that every mode asks about its tiers. Standings count from 1.</summary>
public static class LeaderboardTiers
{
    /// <summary>
    /// With rankings 1, 10 and 50, tier 1 covers 2 to 10. An index outside the list gives the
    /// default range.
    /// </summary>
    public static MinMaxInt RankRange(this IReadOnlyList<LeaderboardTier> tiers, int tier) =>
        tier < 0 || tier >= tiers.Count ? default : new(tier == 0 ? 1 : tiers[tier - 1].MinimumRanking + 1, tiers[tier].MinimumRanking);

    /// <summary>-1 beyond the last tier.</summary>
    public static int TierOf(this IReadOnlyList<LeaderboardTier> tiers, int standing)
    {
        // The first match wins, so the order of the list decides: with 1, 10 and 50, standing 11
        // lands in tier 2.
        for (var i = 0; i < tiers.Count; i++)
            if (tiers[i].MinimumRanking >= standing) return i;
        return -1;
    }

    /// <summary>
    /// TierOf would put standing 0 in the first tier, hence the check for at least 1. The result is
    /// a new list, empty when no tier fits.
    /// </summary>
    public static List<RewardBlueprint> RewardsOf(this IReadOnlyList<LeaderboardTier> tiers, int standing) =>
        standing >= 1 && tiers.TierOf(standing) is >= 0 and var tier ? [.. tiers[tier].Rewards] : [];

    /// <summary>
    /// The appended 0 is the answer for an empty list, on which Max would throw.
    /// </summary>
    public static int LowestRewardedRank(this IReadOnlyList<LeaderboardTier> tiers) => tiers.Select(tier => tier.MinimumRanking).Append(0).Max();

    public static List<string> Violations(this IReadOnlyList<LeaderboardTier> tiers)
    {
        var violations = new List<string>();
        // Starting from 0 makes the first tier need a ranking of at least 1.
        var previous = 0;
        for (var i = 0; i < tiers.Count; i++)
        {
            if (previous >= tiers[i].MinimumRanking)
                violations.Add($"TierConfiguration with index {i} has an invalid MinimumRanking, must be higher than the one before");
            // Moves on even after a violation: 10, 5, 7 reports index 1 only, as 7 is compared
            // with 5.
            previous = tiers[i].MinimumRanking;
        }
        return violations;
    }
}
