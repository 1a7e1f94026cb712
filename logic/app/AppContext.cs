using System.Collections;
using Engine;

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

    /// <summary>Called in each frame while a server lets the player wait, and once when he is in.</summary>
    void ShowSession(SessionService session);

    /// <summary>Tells the player why he is about to be asked whether he may be recognised in other games.</summary>
    void ExplainTracking(Action understood);

    /// <summary>One menu goes and another comes.</summary>
    bool IsInTransition { get; }

    /// <summary>The game starts over: covers everything.</summary>
    void Cover();

    /// <summary>The start has failed; what is there is all that will come.</summary>
    void ShowFault(Exception fault);
}

/// <summary>
/// The root of the running game. It makes the layers one after another, a step each frame, logs the player in, and can do
/// all that again.
/// </summary>
public sealed partial class AppContext : Context
{
    /// <summary>Longer than any frame takes.</summary>
    const int ShortestSleepSeconds = 10;

    NetworkContext m_networkContext;
    GameLogicContext m_gameLogicContext;
    Context m_viewContext;
    Routine m_bootRoutine;
    ServerEntry m_nextServer;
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

    /// <summary>Starts everything over on another server, or on none.</summary>
    public void MoveTo(ServerEntry server)
    {
        m_nextServer = server;
        HardReset();
    }

    public IEnumerator BootupRoutine(Func<PlayerState> findPlayer)
    {
        var start = Time.RealNowExact;
        var stopwatch = DebugUtil.StartStopwatch();
        ContextInitializationComplete = false;
        PreInitialize();
        yield return Show(0.1f);
        m_networkContext = new SceneObject("Network").Add<NetworkContext>();
        m_networkContext.PreInitialize();
        for (var steps = Initialize(); steps.MoveNext();) yield return null;
        for (var steps = m_networkContext.Initialize(); steps.MoveNext();) yield return null;
        m_gameLogicContext = new SceneObject("GameLogic").Add<GameLogicContext>();
        m_gameLogicContext.PreInitialize();
        m_viewContext = Screen?.CreateViewContext();
        m_viewContext?.PreInitialize();
        yield return Show(0.3f);
        if (Outside.Consent != null) yield return AskForConsent();
        for (var steps = SignInOutside(); steps.MoveNext();) yield return null;
        DebugUtil.LapStopwatch(stopwatch, "The layers are made");

        var player = Find(findPlayer);
        while (!player.IsCompleted) yield return null;
        var known = player.GetAwaiter().GetResult();
        var account = ServerSelection.OfflineSelected ? null : FindAccount(known);
        if (account == null) Network.Binder.SessionService.OfflineLogin(known);
        else Network.Binder.SessionService.Login(account);
        DebugUtil.LapStopwatch(stopwatch, "The player is found");
        yield return Show(0.4f);
        for (var steps = m_gameLogicContext.Initialize(); steps.MoveNext();) yield return null;
        DebugUtil.LapStopwatch(stopwatch, "The game is ready");
        yield return Show(0.6f);
        for (var steps = m_viewContext?.Initialize(); steps?.MoveNext() == true;) yield return null;
        DebugUtil.LapStopwatch(stopwatch, "The picture is ready");
        yield return Show(0.8f);

        m_networkContext.PostInitialize();
        m_gameLogicContext.PostInitialize();
        m_viewContext?.PostInitialize();
        PostInitialize();
        ContextInitializationComplete = true;
        if (account != null) yield return WaitForLogin(account);
        DebugUtil.LapStopwatch(stopwatch, "The player is in");
        MeetOutside(GameLogic.Binder.GameState.Player);
        GameLogic.Binder.EventBus.GameStateInitialized();
        if (ServicesConfig.IsIDFAEnabled) m_tracking?.Report();
        BringUpToDate(GameLogic.Binder.GameState.Player);
        if (account != null) Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateGameLoadEvent((long)(Time.RealNowExact - start)));
        yield return Show(1);
    }

    /// <summary>To read a long life takes a moment, and the picture shall not stand still.</summary>
    Task<PlayerState> Find(Func<PlayerState> findPlayer) => Screen == null ? Task.FromResult(findPlayer()) : Task.Run(() =>
    {
        var found = findPlayer();
        PlayerLoader.RehearseSaving(found);
        return found;
    });

    public override void PreInitialize()
    {
        Binder.AppContext = this;
        Binder.EventBus = new();
        Binder.EngineRandom = new EngineRandom();
        StartReceiver();
        if (Screen != null) Binder.LocaSystem = new();
    }

    public override IEnumerator Initialize()
    {
        Binder.PersistentObjectRootTm = new SceneObject("PersistentObjectRoot") { KeptOnLoad = true }.Transform;
        Binder.DynamicObjectRootTm = new SceneObject("DynamicObjectRoot") { KeptOnLoad = true }.Transform;
        Binder.Time = new();
        Binder.CentralLogger = CreatePersistentSceneObject<CentralLogger>(Binder.PersistentObjectRootTm);
        Binder.EmailErrorLogger = CreatePersistentSceneObject<EmailErrorLogger>(Binder.PersistentObjectRootTm);
        Binder.TaskManager = CreatePersistentSceneObject<TaskManager>(Binder.PersistentObjectRootTm);
        // Nothing changes what ships with the game.
        Binder.StaticConfig ??= StaticConfiguration.CreateDefault();
        Binder.StaticConfig.ProfanityFilter.Prewarm("en");
        yield return null;

        Binder.DynamicConfig = DynamicConfiguration.CreateDefault();
        Binder.GlobalDynamicConfiguration = GlobalDynamicConfiguration.CreateDefault();
        Binder.RealtimeConfig = new();
        Binder.AdsSystem = CreatePersistentSceneObject<AdsSystem>(Binder.PersistentObjectRootTm);
        Binder.IapService = Outside.Store == null
            ? CreatePersistentSceneObject<ShopTestIapService>(Binder.PersistentObjectRootTm)
            : CreatePersistentSceneObject<PlatformStoreIapService>(Binder.PersistentObjectRootTm);
        Binder.RealtimeConfigManager = CreatePersistentSceneObject<RealtimeConfigurationManager>(Binder.PersistentObjectRootTm);
        Binder.RealtimeConfigManager.OnInstalled += () => Binder.IapService.InitializeStore(forceReinitialize: true);
        // Where nobody sees what he waits for, nobody waits.
        if (Screen != null) Binder.BlockingOperationHolder = CreatePersistentSceneObject<BlockingOperationHolder>(Binder.PersistentObjectRootTm);
    }

    public override void PostInitialize()
    {
        Binder.EventBus.OnRestartRequested += OnRestartRequested;
        Binder.EventBus.OnSocialSystemStateChanged += OnSocialSystemStateChanged;
        Binder.EventBus.OnDisconnectSocialSystem += OnDisconnectSocialSystem;
    }

    /// <summary>Takes all layers down; this one stays to build them again.</summary>
    public override void Cleanup()
    {
        ContextInitializationComplete = false;
        Binder.EventBus?.OnRestartRequested -= OnRestartRequested;
        Binder.EventBus?.OnSocialSystemStateChanged -= OnSocialSystemStateChanged;
        Binder.EventBus?.OnDisconnectSocialSystem -= OnDisconnectSocialSystem;
        // What is still to be said to the server is said while everybody is there.
        if (m_networkContext.Exists()) Network.Binder.PersistentConnection?.Shutdown(shouldDisconnect: true);
        foreach (var layer in new[] { m_viewContext, m_gameLogicContext, m_networkContext })
        {
            if (!layer.Exists()) continue;
            layer.Object.DestroyNow();
            layer.Cleanup();
        }
        foreach (var root in new[] { Binder.PersistentObjectRootTm, Binder.DynamicObjectRootTm })
            if (root.Exists()) root.Object.DestroyNow();
        (m_viewContext, m_gameLogicContext, m_networkContext) = (null, null, null);
        (Binder.PersistentObjectRootTm, Binder.DynamicObjectRootTm) = (null, null);
        (Binder.CentralLogger, Binder.EmailErrorLogger, Binder.TaskManager, Binder.AdsSystem) = (null, null, null, null);
        (Binder.IapService, Binder.RealtimeConfigManager, Binder.BlockingOperationHolder) = (null, null, null);
        (Binder.AdjustTracking, Binder.PushNotificationSystem, Binder.FacebookAdapter, Binder.KTPlayService) = (null, null, null, null);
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
        // A server tells its time itself, and this device's may have been set.
        if (slept > ShortestSleepSeconds && ServerSelection.OfflineSelected && Binder.Time is { Synced: true } clock) clock.Advance((long)(slept * 1000));
        if (ContextInitializationComplete && away > Binder.DynamicConfig.Loot.AfkSecondsMinimum) HardReset();
    }

    void OnRestartRequested() => HardReset();

    IEnumerator HardResetRoutine(PlayerState preloaded)
    {
        // Without a server nobody else knows what was played since the last pause.
        if (preloaded == null && ContextInitializationComplete)
        {
            GameLogic.Binder.PlayerKeeper.Finish();
            if (PlayerLoader.IsFailing && m_nextServer == null) preloaded = MsgPackUtils.DeepCopy(GameLogic.Binder.GameState.PlayerState);
        }
        Screen?.Cover();
        yield return null;

        Cleanup();
        if (m_nextServer != null) (ServerSelection.SelectedServer, m_nextServer) = (m_nextServer, null);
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

    /// <summary>A server has its players itself; what is kept here tells who we are there.</summary>
    static PlayerState LoadPlayer() => ServerSelection.OfflineSelected ? PlayerLoader.LoadOffline() : PlayerLoader.LoadExisting(PlayerLoader.CurrentSlot);

    static UserApiConnectArgs FindAccount(PlayerState known)
    {
        if (known is { Player.Id: var id, ServerControlledState.Password: { Length: > 0 } password } && id != Guid.Empty
            || PlayerLoader.LoadUsernameAndPassword(out id, out password, PlayerLoader.CurrentSlot)
            || PlayerPreferences.TryGetAccount(PlayerPreferencesEncryptedStringKey.PlayerId, PlayerPreferencesEncryptedStringKey.Password, out id, out password)
            || PlayerPreferences.TryGetAccount(PlayerPreferencesEncryptedStringKey.PlayerIdBackup, PlayerPreferencesEncryptedStringKey.PasswordBackup, out id, out password)
            || PlayerLoader.LoadUsernameAndPassword(out id, out password, 0)) return MakeLogin(id, password);

        Binder.Log.Warning("Failed to retrieve playerId and password");
        return MakeLogin(Guid.Empty, "");
    }

    static UserApiConnectArgs MakeLogin(Guid id, string password)
    {
        var login = new UserApiConnectArgs { PlatformUserId = id, Password = password };
        Binder.SocialSystem?.AppendSocialLogin(login);
        return login;
    }

    /// <summary>What stands in the way is shown until the player or the server has settled it.</summary>
    IEnumerator WaitForLogin(UserApiConnectArgs account)
    {
        var session = Network.Binder.SessionService;
        while (!session.LoggedIn)
        {
            Screen?.ShowSession(session);
            if (session.Status == SessionService.SessionStatus.Conflict) yield return session.ResolveConflict(account);
            if (session.Status == SessionService.SessionStatus.NotStarted) session.Login(account);
            yield return null;
        }
        Screen?.ShowSession(session);
    }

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
