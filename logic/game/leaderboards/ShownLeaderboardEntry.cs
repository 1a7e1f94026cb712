namespace GameLogic;

/// <summary>A line of a leaderboard as screens show it, whatever mode it belongs to.</summary>
public sealed record LeaderboardEntry
{
    public enum LeaderboardEntryType { Player = 0, Guild = 1 }

    public Guid PlayerId { get; init; }
    public Guid GuildId { get; init; }
    public string PlayerName { get; init; }
    public string GuildName { get; init; }
    public GuildEmblemId GuildEmblemId { get; init; } = GuildEmblemId.Default;
    public int Score { get; init; }

    /// <summary>Decides between equal scores.</summary>
    public int Score2 { get; init; }
    public int Power { get; init; }
    public double Damage { get; init; }
    public int? GuildPlayerCount { get; init; }
    public LeaderboardEntryType EntryType { get; init; }
    public TitleInfo? EquippedTitle { get; init; }
    public long ChampionCrownExpiresAt { get; init; }
    public long RumbleCrownExpiresAt { get; init; }
    public long BadlandsCrownExpiresAt { get; init; }
    public bool ShowPower { get; init; } = true;

    /// <summary>The best come first.</summary>
    public static int LeaderboardEntryComparer(LeaderboardEntry x, LeaderboardEntry y) =>
        (y.Score, y.Score2, x.PlayerId).CompareTo((x.Score, x.Score2, y.PlayerId));
}
