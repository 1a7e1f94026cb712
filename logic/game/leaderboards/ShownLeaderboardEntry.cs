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

    /// <summary>When the server heard of the score.</summary>
    public long Timestamp { get; init; }

    /// <param name="power">With which he last fought for it; 0 before he has.</param>
    public static LeaderboardEntry Of(Player player, int score, int power = 0) => new()
    {
        PlayerId = player.Id, PlayerName = player.Name, Score = score, Score2 = score, Power = power > 0 ? power : player.Characters.ActiveCharacter.GetPower(-1), EquippedTitle = player.Titles?.EquippedTitle,
    };

    /// <summary>A guild has won what its best members have won together.</summary>
    public static LeaderboardEntry Of(Guild guild, List<LeaderboardEntry> members)
    {
        var score = members.Take(ConfigLeaderboards.STRONGHOLD_GUILD_SCORE_MEMBER_COUNT).Sum(static member => member.Score);
        return new()
        {
            EntryType = LeaderboardEntryType.Guild, GuildId = guild.Id, GuildName = guild.Name, Score = score, Score2 = score, GuildPlayerCount = guild.Players?.Count, ShowPower = false,
        };
    }

    public static LeaderboardEntry Of(Guild guild, GuildMember member, int score) => new()
    {
        PlayerId = member.Id, PlayerName = member.DisplayName, Score = score, Score2 = score, Power = member.Power, EquippedTitle = member.EquippedTitle,
        GuildId = guild.Id, GuildName = guild.Name, GuildEmblemId = guild.GuildSettings?.EmblemId ?? GuildEmblemId.Default,
    };

    /// <summary>All members by what they have done, and those who have done the same by their names.</summary>
    public static List<LeaderboardEntry> RankMembers(Guild guild, Func<Guid, int> score) =>
        [.. guild.Players.Values.Select(member => Of(guild, member, score(member.Id))).OrderByDescending(static line => line.Score).ThenBy(static line => line.PlayerName)];

    /// <summary>The best come first.</summary>
    public static int LeaderboardEntryComparer(LeaderboardEntry x, LeaderboardEntry y) =>
        (y.Score, y.Score2, x.PlayerId).CompareTo((x.Score, x.Score2, y.PlayerId));

    /// <summary>Among how many of a hundred the player stands. -1 for whoever is not on the board.</summary>
    public static int GetLeaderboardPercentile(LeaderboardEntry entry, List<LeaderboardEntry> sorted)
    {
        var place = sorted.IndexOf(entry);
        if (place < 0) return -1;
        if (sorted.Count == 1) return 1;

        var percent = Math.Max(place * 100 / (sorted.Count - 1), 1);
        return ConfigLeaderboards.LeaderboardPercentiles.First(step => step <= percent);
    }
}
