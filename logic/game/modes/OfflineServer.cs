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

    /// <summary>The player stands above all whom he has passed.</summary>
    static List<LeaderboardEntry> PlaceAmongOthers(LeaderboardEntry own, int size, Func<LeaderboardEntry, int, LeaderboardEntry> place)
    {
        var season = ConfigBadlands.CurrentBadlandsNumber(TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime));
        var others = Network.Binder.DummyPlayerDatabase.GetDummyLeaderboard(ConfigLeaderboards.GetBadlandsGlobalLeaderboardId(season));
        var board = others.Take(size - 1).Select(place).ToList();
        board.Insert(board.Count(other => other.Score >= own.Score), own);
        return board;
    }

    public static LeaderboardEntry Rank(Player player, int score) => new()
    {
        PlayerId = player.Id, PlayerName = player.Name, Score = score, Power = player.Characters.ActiveCharacter.GetPower(-1), EquippedTitle = player.Titles?.EquippedTitle,
    };

    /// <summary>Commands are known by their link: one that came before is not run again.</summary>
    static T Send<T>(T command) where T : ServerInitiatedPlayerCommand
    {
        command.LinkId = Guid.NewGuid();
        return command;
    }

    static int DaysSince(DateTime epoch, long now) => (int)((now - TimeUtil.ToEpoch(epoch)) / DaySeconds);
}
