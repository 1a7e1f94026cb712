using Engine;

namespace App;

/// <summary>
/// The whole game without a picture and without a server. A test begins with <c>Game.Start()</c>, gives commands to
/// <c>GameLogic.Binder.PlayerCommandProcessor</c>, lets time pass with <c>Host.Step()</c> and ends with <c>Game.Stop()</c>.
/// </summary>
public static class Game
{
    static GameLogicContext s_context;

    /// <summary>Tells when a game begins. Tests begin at a moment of their own, so that the same happens every day.</summary>
    public static Func<DateTimeOffset> Clock { get; set; } = () => DateTimeOffset.UtcNow;

    /// <summary>Logs a player in on this device alone; a new one when none is given. A game that runs already ends first.</summary>
    public static Player Start(PlayerState? state = null)
    {
        Stop();
        FillAppLocator();
        s_context = new SceneObject("GameLogic").Add<GameLogicContext>();
        s_context.PreInitialize();
        LogIn(state ?? PlayerLoader.CreateNew());
        for (var steps = s_context.Initialize(); steps.MoveNext();) { }
        s_context.PostInitialize();
        GameLogic.Binder.EventBus.GameStateInitialized();
        return GameLogic.Binder.GameState.Player;
    }

    /// <summary>
    /// Starts a run in the game that runs, and lets it play by itself until the hero stands in the fight. With each further
    /// <c>Host.Step()</c> it goes on, through rewards, defeats and floors, until the game state has no active dungeon any more.
    /// </summary>
    public static HeadlessDirector Play(DungeonNode node, int floor = 1, List<Guid>? companionPlayerIds = null)
    {
        var director = s_context.Object.GetOrAdd<HeadlessDirector>();
        s_context.Object.GetOrAdd<HeadlessPlayer>();
        director.StartRun(node, floor, companionPlayerIds);
        var state = GameLogic.Binder.GameState;
        do Host.Step(Time.DefaultFixedStep);
        while (director.IsBusy || state.ActiveDungeon is { CurrentGameplayState: not GameplayState.ACTION });
        return state.ActiveDungeon != null ? director : throw new InvalidOperationException($"The run on {Udi.Create(node, floor)} did not start: the log tells why.");
    }

    /// <summary>Ends the game and clears the stage.</summary>
    public static void Stop()
    {
        if (s_context == null) return;

        s_context.Object.DestroyNow();
        s_context.Cleanup();
        s_context = null;
        Host.Reset();
        (Binder.PersistentObjectRootTm, Binder.DynamicObjectRootTm) = (null, null);
        (Binder.AdsSystem, Binder.IapService) = (null, null);
    }

    static void FillAppLocator()
    {
        Binder.EventBus = new();
        Binder.EngineRandom = new EngineRandom();
        Binder.PersistentObjectRootTm = new SceneObject("PersistentObjectRoot") { KeptOnLoad = true }.Transform;
        Binder.DynamicObjectRootTm = new SceneObject("DynamicObjectRoot") { KeptOnLoad = true }.Transform;
        Binder.Time = new();
        Binder.Time.SyncTime(Clock().ToUnixTimeMilliseconds());
        // Nothing changes what ships with the game.
        Binder.StaticConfig ??= StaticConfiguration.CreateDefault();
        Binder.DynamicConfig = DynamicConfiguration.CreateDefault();
        Binder.GlobalDynamicConfiguration = GlobalDynamicConfiguration.CreateDefault();
        Binder.RealtimeConfig = new();
        Binder.AdsSystem = Context.CreatePersistentSceneObject<AdsSystem>(Binder.PersistentObjectRootTm);
        Binder.IapService = Context.CreatePersistentSceneObject<ShopTestIapService>(Binder.PersistentObjectRootTm);
    }

    static void LogIn(PlayerState state)
    {
        state.ServerControlledState ??= new();
        GameLogic.Binder.GameState.PlayerState = state;
        var processor = GameLogic.Binder.PlayerCommandProcessor;
        processor.Initialize(state, Binder.StaticConfig, Binder.DynamicConfig, Binder.RealtimeConfig);
        var result = processor.Execute(new CmdInitializePlayer(), customValidationHandling: true);
        if (!result.IsOk) throw result.Exception;
    }
}
