namespace Network;

static partial class Binder
{
    public static DummyPlayerDatabase DummyPlayerDatabase { get; set; }
}

/// <summary>
/// Other people for those who play without a server: to look at and to compare oneself with. All are about as strong as the
/// hero is now. They are made when somebody first asks for them.
/// </summary>
public sealed class DummyPlayerDatabase
{
    const int OrdinaryPlayers = 100;

    /// <summary>What the hero may gain before all others have found better gear, too.</summary>
    const int PowerSpread = 5;

    const string DoubleName = "Sir Davur";

    /// <summary>The same after each start: what he has won on a board follows from it.</summary>
    static readonly Guid s_double = new("6f1d2c84-93ab-4e57-8d10-5b7c3ea9f246");

    readonly Dictionary<string, List<LeaderboardEntry>> m_leaderboards = [];
    List<PlayerCompanionData> m_database;
    int m_power, m_week;

    /// <summary>Whoever starts the game again, or has grown stronger, meets the same people, until another week's tournament begins.</summary>
    IRandom RandomOf(string what) => new SynchronizedRandom((uint)HashUtil.GetHashCode($"{GameLogic.Binder.GameState.Player?.Id} {m_week} {what}"));

    /// <summary>The last one wears what the player's own hero wears.</summary>
    public List<PlayerCompanionData> GetDatabase()
    {
        var (player, sc, dc) = (GameLogic.Binder.GameState.Player, App.Binder.StaticConfig, App.Binder.DynamicConfig);
        var hero = player.Characters.ActiveCharacter;
        var power = hero.ItemInventory.GetAverageEquippedItemPower();
        var week = ConfigTournament.CurrentTournamentNumber(App.Binder.Time.ServerSynchronizedDateTimeUtc);
        if (m_database != null && week == m_week && Math.Abs(power - m_power) <= PowerSpread) return m_database;

        (m_power, m_week) = (power, week);
        m_leaderboards.Clear();
        PlayerCompanionData Make(int number) => PlayerFactory.CreateDummyPlayer(m_power, player, sc, dc, RandomOf($"{number}"));
        // Nobody takes two of a name in one guild for two people.
        m_database = [.. Enumerable.InfiniteSequence(0, 1).Select(Make).DistinctBy(static person => (person.HeroName, person.GuildName)).Take(OrdinaryPlayers)];
        var mirrored = Make(OrdinaryPlayers);
        (mirrored.Id, mirrored.HeroName, mirrored.CharacterInstance, mirrored.GuildName) = (s_double, DoubleName, hero, null);
        mirrored.InspectData = new(s_double, DoubleName, hero, mirrored.Pets, null, dc, null);
        m_database.Add(mirrored);
        return m_database;
    }

    public bool HasPlayerId(Guid id) => GetInspectData(id) != null;
    public PlayerInspectData? GetInspectData(Guid id) => GetDatabase().Find(player => player.Id == id)?.InspectData;

    /// <summary>Only the Badlands compare players who never met; all other boards are empty. The scores on a board stay as they were first seen.</summary>
    public List<LeaderboardEntry> GetDummyLeaderboard(string id)
    {
        var players = GetDatabase();
        if (m_leaderboards.TryGetValue(id, out var known)) return known;

        var (board, rand) = (new List<LeaderboardEntry>(), RandomOf(id));
        if (ConfigLeaderboards.TryParseGlobalLeaderboardId(id, out _)) board = players.ConvertAll(player => Rank(player, rand.Range(2, 151), rand.Range(10, 30) * 100));
        else if (ConfigLeaderboards.TryParseRegionalLeaderboardId(id, out _, out _)) board.Add(Rank(players[^1], 1, 100));
        return m_leaderboards[id] = board;
    }

    static LeaderboardEntry Rank(PlayerCompanionData player, int score, int score2) => new()
    {
        PlayerId = player.Id, PlayerName = player.HeroName, GuildName = player.GuildName, Score = score, Score2 = score2, Power = player.InspectData.VisualPower, EquippedTitle = player.InspectData.EquippedTitle,
    };
}
