using System.Globalization;
using System.Reflection;
using Engine;

namespace App;

/// <summary>
/// The whole game without a picture and without a server. A test begins with <c>Game.Start()</c>, gives commands to
/// <c>GameLogic.Binder.PlayerCommandProcessor</c> and lets time pass with <c>Host.Step()</c>. What it leaves behind, <c>tests/AsBefore.cs</c> clears away.
/// </summary>
public static class Game
{
    static readonly DateTimeOffset s_firstDay = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    static TimeSpan s_lostTime;

    /// <summary>The device's clock. Tests have one of their own, so that the same happens every day.</summary>
    public static Func<DateTimeOffset> Clock { get; set; } = () => DateTimeOffset.UtcNow;

    /// <summary>Who a new player is.</summary>
    public static Func<Guid> NewId { get; set; } = Guid.NewGuid;

    /// <summary>
    /// What starts from here on happens as after every other call with this number, on any machine and however busy it is:
    /// chance, players' ids and the clock, which goes as fast as the frames, no longer come from outside.
    /// </summary>
    public static void Repeat(int number, DateTimeOffset start)
    {
        Stop();
        Chance.Repeat(number);
        Clock = () => start.AddSeconds(Time.RealNowExact);
        var ids = new Random(number);
        NewId = () =>
        {
            var id = new byte[16];
            ids.NextBytes(id);
            return new(id);
        };
    }

    /// <summary>Never before the events' calendars begin, for the machine that built the game may have lost its time as well.</summary>
    public static DateTimeOffset BuildDay { get; } = Later(s_firstDay, DateTimeOffset.Parse(
        typeof(Game).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(entry => entry.Key == nameof(BuildDay)).Value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));

    /// <summary>A device that shows a day from before the game was built has lost its time, and then the last moment that is known counts.</summary>
    public static DateTimeOffset DeviceTime
    {
        get
        {
            var now = Clock();
            return now >= BuildDay ? now : Later(BuildDay, now + s_lostTime);
        }
    }

    /// <summary>It is not earlier than that, whatever a device without its time says.</summary>
    public static void RememberTime(long epochSeconds)
    {
        // A damaged save may name any moment.
        var known = DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(epochSeconds, 0, uint.MaxValue));
        if (DeviceTime < known && Clock() is var now && now < BuildDay) s_lostTime = known - now;
    }

    static DateTimeOffset Later(DateTimeOffset one, DateTimeOffset other) => one > other ? one : other;

    /// <summary>Logs a player in on this device alone; a new one when none is given. A game that runs already ends first.</summary>
    public static Player Start(PlayerState? state = null)
    {
        Stop();
        var context = new SceneObject("App").Add<AppContext>();
        for (var steps = context.BootupRoutine(() => state ?? PlayerLoader.CreateNew()); steps.MoveNext();) { }
        return GameLogic.Binder.GameState.Player;
    }

    /// <summary>
    /// Starts a run in the game that runs, and lets it play by itself until the hero stands in the fight. With each further
    /// <c>Host.Step()</c> it goes on, through rewards, defeats and floors, until the game state has no active dungeon any more.
    /// </summary>
    public static TransitionSystem Play(DungeonNode node, int floor = 1, List<Guid>? companionPlayerIds = null)
    {
        var transitions = Enter(node, floor, companionPlayerIds);
        var state = GameLogic.Binder.GameState;
        do Host.Step(Time.DefaultFixedStep);
        while (transitions.InTransition || state.ActiveDungeon is { CurrentGameplayState: not GameplayState.ACTION });
        return state.ActiveDungeon != null ? transitions : throw new InvalidOperationException($"The run on {Udi.Create(node, floor)} did not start: the log tells why.");
    }

    /// <summary>The same without waiting: the run begins in the next frames.</summary>
    public static TransitionSystem Enter(DungeonNode node, int floor = 1, List<Guid>? companionPlayerIds = null)
    {
        var game = GameLogic.Binder.GameLogicContext.Object;
        var transitions = game.GetOrAdd<TransitionSystem>();
        game.GetOrAdd<HeadlessPlayer>();
        transitions.StartGameplay(node, floor, companionPlayerIds);
        return transitions;
    }

    /// <summary>Ends the game and clears the stage.</summary>
    public static void Stop()
    {
        if (!Binder.AppContext.Exists()) return;

        Binder.AppContext.Cleanup();
        Binder.AppContext = null;
        Host.Reset();
    }
}
