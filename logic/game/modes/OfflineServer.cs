namespace GameLogic;

/// <summary>
/// Does for a player without a server what the server would do: it opens the events of the timed modes, and ends them when
/// their time is over. Where players are ranked, companions take the place of the others. What it does for a mode stands in the
/// mode's folder.
/// </summary>
public static partial class OfflineServer
{
    const int DaySeconds = 86_400;
    const int YearSeconds = 365 * DaySeconds;

    /// <summary>Long enough for tasks that take several days.</summary>
    const int WeekSeconds = 7 * DaySeconds;

    /// <summary>The lines of a board. Guilds are no part of it: nobody else is there to found one.</summary>
    public static List<LeaderboardEntry> Rank(Player player, Board board) => board switch
    {
        { Type: LeaderboardType.Tournament } when player.Tournaments.CurrentTournamentInstance is { } tournament => RankTournament(player, tournament),
        { Type: LeaderboardType.Rumble } when player.Rumbles.CurrentRumble is { } rumble => RankRumble(player, rumble),
        { Type: LeaderboardType.Stronghold, Level: LeaderboardLevel.Guilds } when player.Strongholds.CurrentStronghold is { } stronghold => RankStronghold(player, stronghold),
        { Type: LeaderboardType.BossSurvival } => RankHunters(player),
        { Type: LeaderboardType.Badlands, Level: LeaderboardLevel.Global or LeaderboardLevel.Local } => RankBadlands(player, board.Number ?? 0, board.Level == LeaderboardLevel.Local),
        _ => [],
    };

    /// <summary>The player stands above all whom he has passed.</summary>
    static List<LeaderboardEntry> PlaceAmongOthers(LeaderboardEntry own, int size, Func<LeaderboardEntry, int, LeaderboardEntry> place)
    {
        var season = ConfigBadlands.CurrentBadlandsNumber(TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime));
        var others = Network.Binder.DummyPlayerDatabase.GetDummyLeaderboard(ConfigLeaderboards.GetBadlandsGlobalLeaderboardId(season));
        var board = others.Take(size - 1).Select(place).ToList();
        board.Insert(board.Count(other => other.Score >= own.Score), own);
        return board;
    }

    /// <summary>Nobody wins in even steps. Each lacks a part of the last one, always the same, which is too small to change his place.</summary>
    static int ScoreOf(LeaderboardEntry other, int steps, int step) => steps * step - (int)((uint)HashUtil.GetHashCode(other.PlayerId) % (uint)step);

    /// <summary>From 1 on; 0 for who is not ranked.</summary>
    static int FindPlace(Player player, List<LeaderboardEntry> board) => board.FindIndex(entry => entry.PlayerId == player.Id) + 1;

    static int DaysSince(DateTime epoch, long now) => (int)((now - TimeUtil.ToEpoch(epoch)) / DaySeconds);
}
