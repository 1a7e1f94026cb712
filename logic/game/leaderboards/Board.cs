namespace GameLogic;

/// <summary>
/// The name of a board. Whoever shows it asks this for its lines: they come from the server or, where there is none, from those
/// whom the player could meet.
/// </summary>
/// <param name="Number">Which event of its mode.</param>
public sealed record Board(LeaderboardType Type, LeaderboardLevel Level, string Id, int? Number = null)
{
    static LeaderboardCache Known => Network.Binder.Leaderboards;
    static Player Player => Binder.GameState.Player;

    public static Board Of(TournamentInstance tournament) => new(LeaderboardType.Tournament, LeaderboardLevel.TournamentBucket, tournament.BucketMetadata.Id);

    public static Board Of(RumbleInstance rumble) =>
        new(LeaderboardType.Rumble, LeaderboardLevel.Global, ConfigLeaderboards.GetRumbleLeaderboardId(rumble.RumbleNumber), rumble.RumbleNumber);

    public static Board Of(SurvivalInstance hunt) =>
        new(LeaderboardType.BossSurvival, LeaderboardLevel.Global, ConfigLeaderboards.GetSurvivalLeaderboardId(hunt.SurvivalNumber), hunt.SurvivalNumber);

    public static Board OfGuilds(StrongholdInstance stronghold) =>
        new(LeaderboardType.Stronghold, LeaderboardLevel.Guilds, ConfigLeaderboards.GetStrongholdGuildsLeaderboardId(stronghold.StrongholdNumber), stronghold.StrongholdNumber);

    public static Board OfMembers(StrongholdInstance stronghold, Guid guild, LeaderboardLevel level) =>
        new(LeaderboardType.Stronghold, level, ConfigLeaderboards.GetStrongholdGuildLeaderboardId(stronghold.StrongholdNumber, guild), stronghold.StrongholdNumber);

    /// <param name="guild">Whose members are compared, where it is about one guild.</param>
    public static Board OfBadlands(int season, LeaderboardLevel level, Guid guild = default) => new(LeaderboardType.Badlands, level, level switch
    {
        LeaderboardLevel.Global => ConfigLeaderboards.GetBadlandsGlobalLeaderboardId(season),
        LeaderboardLevel.Local => ConfigLeaderboards.GetBadlandsRegionalLeaderboardId(season, Binder.GameState.PlayerState.ServerControlledState?.ServerStats?.GetRegionalLeaderboardCountryCode()),
        LeaderboardLevel.Guilds => ConfigLeaderboards.GetBadlandsGuildsLeaderboardId(season),
        _ => ConfigLeaderboards.GetBadlandsGuildLeaderboardId(season, guild),
    }, season);

    /// <summary>The best come first. Null as long as the server has not sent them.</summary>
    public List<LeaderboardEntry>? FindLines()
    {
        if (ServerSelection.OfflineSelected) return OfflineServer.Rank(Player, this);

        var lines = Known.GetLeaderboard(Id, Type);
        return Level != LeaderboardLevel.Guilds ? lines : lines?.ConvertAll(static line => line with { EntryType = LeaderboardEntry.LeaderboardEntryType.Guild, ShowPower = false });
    }

    /// <summary>Null when there is nothing newer to wait for.</summary>
    public Inquiry? Ask()
    {
        if (ServerSelection.OfflineSelected || !Known.TimeToRefreshLeaderboard(Id, Type)) return null;

        Known.ClearLeaderboard(Id, Type);
        return new(new GetLeaderboardRequest { LeaderboardLevel = Level, LeaderboardType = Type, Top = MostLines, LeaderboardNumber = Number, LeaderboardID = Id }, () => Known.ContainsLeaderboard(Id, Type));
    }

    int MostLines => (Type, Level) switch
    {
        (LeaderboardType.Rumble, _) => App.Binder.GlobalDynamicConfiguration.Rumble.LeaderboardSize,
        (LeaderboardType.BossSurvival, _) => App.Binder.GlobalDynamicConfiguration.Survival.LeaderboardSize,
        (LeaderboardType.Stronghold, LeaderboardLevel.Guilds) or (_, LeaderboardLevel.EnemyGuild) => ConfigLeaderboards.STRONGHOLD_GVG_NUMBER_OF_RESULTS,
        _ => ConfigLeaderboards.NUMBER_OF_RESULTS,
    };
}
