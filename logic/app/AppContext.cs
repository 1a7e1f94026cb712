using System.Collections;
using Engine;
using Network;

namespace App;

static partial class Binder
{
    public static AppContext AppContext { get; set; }
}

/// <summary>What a player sees while the game starts.</summary>
public interface IBootScreen
{
    /// <summary>Makes the layer of the picture, above all others.</summary>
    Context CreateViewContext();

    /// <param name="progress">From 0 to 1.</param>
    void UpdateProgressBar(float progress);

    /// <summary>The game starts over: covers everything.</summary>
    void Cover();

    /// <summary>The start has failed; what is there is all that will come.</summary>
    void ShowFault(Exception fault);
}

/// <summary>
/// The root of the running game. It makes the layers one after another, a step each frame, logs the player in, and can do
/// all that again.
/// </summary>
public sealed class AppContext : Context
{
    /// <summary>Longer than any frame takes.</summary>
    const int ShortestSleepSeconds = 10;

    GameLogicContext m_gameLogicContext;
    Context m_viewContext;
    Routine m_bootRoutine;
    DateTimeOffset m_lastDeviceTime = Game.DeviceTime;
    double m_lastEngineTime = Time.RealNowExact;

    /// <summary>Null where nobody watches.</summary>
    public IBootScreen Screen { get; init; }

    /// <summary>All layers stand.</summary>
    public bool ContextInitializationComplete { get; private set; }

    /// <summary>Goes on with the saved game, or begins a new one.</summary>
    public void Boot() => m_bootRoutine = StartRoutine(Guard(BootupRoutine(LoadPlayer)));

    /// <summary>Starts everything over: with the given player, else with the saved one.</summary>
    public void HardReset(PlayerState preloadedPlayerState = null)
    {
        StopRoutine(m_bootRoutine);
        m_bootRoutine = StartRoutine(Guard(HardResetRoutine(preloadedPlayerState)));
    }

    public IEnumerator BootupRoutine(Func<PlayerState> findPlayer)
    {
        ContextInitializationComplete = false;
        PreInitialize();
        yield return Show(0.1f);
        for (var steps = Initialize(); steps.MoveNext();) yield return null;
        m_gameLogicContext = new SceneObject("GameLogic").Add<GameLogicContext>();
        m_gameLogicContext.PreInitialize();
        m_viewContext = Screen?.CreateViewContext();
        m_viewContext?.PreInitialize();
        yield return Show(0.3f);

        // To read a long life takes a moment, and the picture shall not stand still.
        var player = Screen == null ? Task.FromResult(findPlayer()) : Task.Run(() =>
        {
            var found = findPlayer();
            PlayerLoader.RehearseSaving();
            return found;
        });
        while (!player.IsCompleted) yield return null;
        Network.Binder.SessionService.OfflineLogin(player.GetAwaiter().GetResult());
        yield return Show(0.4f);
        for (var steps = m_gameLogicContext.Initialize(); steps.MoveNext();) yield return null;
        yield return Show(0.6f);
        for (var steps = m_viewContext?.Initialize(); steps?.MoveNext() == true;) yield return null;
        yield return Show(0.8f);

        m_gameLogicContext.PostInitialize();
        m_viewContext?.PostInitialize();
        PostInitialize();
        ContextInitializationComplete = true;
        GameLogic.Binder.EventBus.GameStateInitialized();
        BringUpToDate(GameLogic.Binder.GameState.Player);
        yield return Show(1);
    }

    public override void PreInitialize()
    {
        Binder.AppContext = this;
        Binder.EventBus = new();
        Binder.EngineRandom = new EngineRandom();
        Binder.LocaSystem = Screen != null ? new() : null;
    }

    public override IEnumerator Initialize()
    {
        Binder.PersistentObjectRootTm = new SceneObject("PersistentObjectRoot") { KeptOnLoad = true }.Transform;
        Binder.DynamicObjectRootTm = new SceneObject("DynamicObjectRoot") { KeptOnLoad = true }.Transform;
        Binder.Time = new();
        // Nothing changes what ships with the game.
        Binder.StaticConfig ??= StaticConfiguration.CreateDefault();
        yield return null;

        Binder.DynamicConfig = DynamicConfiguration.CreateDefault();
        Binder.GlobalDynamicConfiguration = GlobalDynamicConfiguration.CreateDefault();
        Binder.RealtimeConfig = new();
        Network.Binder.DummyPlayerDatabase = new();
        Network.Binder.SessionService = CreatePersistentSceneObject<SessionService>(Binder.PersistentObjectRootTm);
        Binder.AdsSystem = CreatePersistentSceneObject<AdsSystem>(Binder.PersistentObjectRootTm);
        Binder.IapService = CreatePersistentSceneObject<ShopTestIapService>(Binder.PersistentObjectRootTm);
        // Where nobody sees what he waits for, nobody waits.
        if (Screen != null) Binder.BlockingOperationHolder = CreatePersistentSceneObject<BlockingOperationHolder>(Binder.PersistentObjectRootTm);
    }

    public override void PostInitialize() => Binder.EventBus.OnRestartRequested += OnRestartRequested;

    /// <summary>Takes all layers down; this one stays to build them again.</summary>
    public override void Cleanup()
    {
        ContextInitializationComplete = false;
        Binder.EventBus?.OnRestartRequested -= OnRestartRequested;
        foreach (var layer in new[] { m_viewContext, m_gameLogicContext })
        {
            if (!layer.Exists()) continue;
            layer.Object.DestroyNow();
            layer.Cleanup();
        }
        foreach (var root in new[] { Binder.PersistentObjectRootTm, Binder.DynamicObjectRootTm })
            if (root.Exists()) root.Object.DestroyNow();
        (m_viewContext, m_gameLogicContext) = (null, null);
        (Binder.PersistentObjectRootTm, Binder.DynamicObjectRootTm) = (null, null);
        (Binder.AdsSystem, Binder.IapService, Binder.BlockingOperationHolder) = (null, null, null);
        (Network.Binder.SessionService, Network.Binder.DummyPlayerDatabase) = (null, null);
    }

    /// <summary>
    /// While the machine sleeps, the engine's clock stands still and the device's goes on. After a long absence much has
    /// changed: the day, the events, the shop. A window out of sight is not absent, for its frames go on.
    /// </summary>
    protected override void OnFrame()
    {
        var (device, engine) = (Game.DeviceTime, Time.RealNowExact);
        var away = (device - m_lastDeviceTime).TotalSeconds;
        var slept = away - (engine - m_lastEngineTime);
        (m_lastDeviceTime, m_lastEngineTime) = (device, engine);
        if (slept > ShortestSleepSeconds && Binder.Time is { Synced: true } clock) clock.Advance((long)(slept * 1000));
        if (ContextInitializationComplete && away > Binder.DynamicConfig.Loot.AfkSecondsMinimum) HardReset();
    }

    void OnRestartRequested() => HardReset();

    IEnumerator HardResetRoutine(PlayerState preloaded)
    {
        // Without a server nobody else knows what was played since the last pause.
        if (preloaded == null && ContextInitializationComplete)
        {
            GameLogicContext.FinishAndSave();
            if (PlayerLoader.IsFailing) preloaded = MsgPackUtils.DeepCopy(GameLogic.Binder.GameState.PlayerState);
        }
        Screen?.Cover();
        yield return null;

        Cleanup();
        yield return null;

        Memory.ClearUp();
        yield return BootupRoutine(preloaded == null ? LoadPlayer : () => preloaded);
    }

    void BringUpToDate(Player player)
    {
        if (Screen == null) return;

        var commands = GameLogic.Binder.PlayerCommandProcessor;
        if (player.DeviceQualityId != ConfigDevice.GetDeviceQualityTrackingId()) commands.Execute(new CmdSetDeviceQualityId { DeviceQualityId = ConfigDevice.GetDeviceQualityTrackingId() });
        if (player.Rumbles.CurrentRumble != null) commands.Execute(new CmdRerollRumbleOpponent());
    }

    static PlayerState LoadPlayer() => PlayerLoader.LoadExistingOrCreateNew(0);

    IEnumerator Guard(IEnumerator steps) => RoutineUtils.RunThrowingIterator(steps, fault =>
    {
        if (fault == null) return;
        Log.Exception(fault, "The start of the game", Object);
        Screen?.ShowFault(fault);
    });

    object Show(float progress)
    {
        Screen?.UpdateProgressBar(progress);
        return null;
    }
}
