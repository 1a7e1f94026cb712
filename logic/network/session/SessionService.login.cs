/*
 * Takes a player from a login request to a running session and leaves the outcome in Status. Login
 * posts the request and returns at once; the answer comes later to OnLoginAnswered or
 * OnLoginError. A conflict, an old client or a ban settles Status there and then, while other
 * answers run through the routine Enter, which checks them, waits for the game's context, opens
 * the persistent connection and at last calls Install. Commands left over from an earlier session
 * travel with the request, and are deleted here once a login is complete, when they cannot be
 * read, or after repeated refusals.
 */
using System.Collections;
using Engine;

namespace Network;

partial class SessionService
{
    /// <summary>A server that has answered but never lets the player in has failed.</summary>
    const float EntryTimeoutSeconds = 60;

    /// <summary>A server that refuses unsent commands once may have had a bad day; twice, it will never take them.</summary>
    const int RefusalsUntilCommandsAreDropped = 2;

    /// <summary>
    /// Static, so the count outlasts one SessionService and goes on over several attempts. A login
    /// that runs to its end sets it back to 0; a conflict or a ban does not.
    /// </summary>
    static int s_refusals;
    double m_loginStart;

    /// <summary>It is still asked, but the player should know by now.</summary>
    public bool IsLate => Status == SessionStatus.WaitingForResponse && Time.RealNowExact > m_loginStart + EntryTimeoutSeconds;

    /// <summary>Why the login failed.</summary>
    public UserFacingError LoginError { get; set; }

    /// <summary>In seconds; the largest value is for ever.</summary>
    public long BanTimeRemaining { get; private set; }
    public BanReason BanReason { get; private set; }

    /// <summary>Asks the server for the player, and gives it what an earlier session could not send.</summary>
    public void Login(UserApiConnectArgs userApiConnectArgs)
    {
        // Two requests at once would both write Status and the fields beside it. After any other
        // status, a failure included, a new attempt may start.
        if (Status == SessionStatus.WaitingForResponse)
        {
            Binder.Log.Error("Another Login already under way");
            return;
        }
        (Status, m_loginStart) = (SessionStatus.WaitingForResponse, Time.RealNowExact);
        // The cached commands are read but not deleted here, so an attempt that fails on a bad
        // line can send them again.
        var request = new LoginRequest
        {
            UserApiConnectArgs = userApiConnectArgs,
            CachedCommands = LoadMessageCache(userApiConnectArgs.PlatformUserId),
            ClientUserAttributes = DescribeDevice(),
            IapStoreId = App.Outside.Store?.Id ?? StoreId.GooglePlay,
            Locale = PlayerPreferences.GetString(PlayerPreferencesStringKey.Language),
            HotfixDigit = ConfigVersioning.HotFixDigits[ConfigVersioning.VersionContext.Android],
        };
        QueltHttpRequest.PostMsgPack<LoginRequest, LoginResponse>(ServerSelection.BuildUri("session/login", useVersionPrefix: true), request,
            OnLoginAnswered, OnLoginError, ConfigNetwork.MaxLoginRetries, headers: new() { ["PlayerId"] = userApiConnectArgs.PlatformUserId.ToString() });
    }

    /// <summary>Null when it cannot be told. What it was stays out of the log, which others read.</summary>
    static ClientUserAttributes DescribeDevice()
    {
        // The attributes are an extra: if the SDK or the parsing throws, the login goes out with
        // null instead of failing.
        try
        {
            var attributes = ClientUserAttributes.ParseSdkAttributes(QuorvSdkAdapter.GetTrackingUserAttributes());
            (attributes.DisplayLanguage, attributes.ApplicationIdentifier) = (App.Binder.LocaSystem?.ActiveLanguage, ConfigApp.AppId);
            return attributes;
        }
        catch (Exception fault)
        {
            Binder.Log.Error("Failed to parse user attributes from QuorvSDK.");
            Binder.Log.Error(fault);
            return null;
        }
    }

    /// <summary>
    /// Statuses from 400 to 499 count as refusals: the first makes s_refusals 1 and keeps the
    /// cache, the second makes it 2 and deletes it. A 503, or no status at all because nothing was
    /// reached, leaves the count alone, as the commands are not to blame.
    /// </summary>
    void OnLoginError(string error, int? statusCode)
    {
        Fail(statusCode == 503 ? UserFacingError.ServerError_Maintenance : UserFacingError.Login_ConnectionError);
        if (statusCode is >= 400 and < 500 && ++s_refusals >= RefusalsUntilCommandsAreDropped) ClearMessageCache();
    }

    void OnLoginAnswered(LoginResponse response)
    {
        // The named cases end the attempt without a connection and leave their details in
        // properties for whoever reads Status.
        switch (response.Status)
        {
            case LoginStatus.CONFLICT_CHOOSE:
                ConflictingPlayerData = response.ConflictingPlayerData;
                Status = SessionStatus.Conflict;
                break;
            case LoginStatus.UPDATE_CLIENT:
                Status = SessionStatus.UpdateRequired;
                break;
            case LoginStatus.BANNED:
                (BanTimeRemaining, BanReason) = (response.BanTimeRemaining, response.BanReason ?? BanReason.Other);
                Status = SessionStatus.Banned;
                break;
            default:
                // An exception inside the routine would otherwise leave Status waiting for good.
                // The callback turns it into a failed login; a null fault means that Enter ran to
                // its end, perhaps after setting a failure itself.
                StartRoutine(RoutineUtils.RunThrowingIterator(Enter(response), fault =>
                {
                    if (fault == null) return;
                    Binder.Log.Error(fault);
                    Fail(UserFacingError.Login_ConnectionError);
                }));
                break;
        }
    }

    IEnumerator Enter(LoginResponse response)
    {
        // Counted from the answer, not from m_loginStart. Waiting for the context uses it up too:
        // if that takes 50 seconds, 10 are left for the connection.
        var deadline = Time.RealNowExact + EntryTimeoutSeconds;
        // Must come first, since the lines below read the state and its ServerControlledState
        // without asking for null.
        if (!CanComeAgain(response.PlayerState)) throw new InvalidDataException("The login's answer holds no player");

        var state = response.PlayerState;
        // The server may name another account to go on with. It has to have an id and a password,
        // and differ from the one just answered for, or the game would reset for an account it
        // already uses. Nothing of this answer is installed, and Status stays as it is.
        if (state.ServerControlledState.RestoreAccountCredentials is { Value.Length: > 0 } account && account.Key != Guid.Empty && (account.Key, account.Value) != (state.Player.Id, state.ServerControlledState.Password))
        {
            ChangeLocalAccount(account.Key, account.Value);
            App.Binder.AppContext.HardReset();
            yield break;
        }
        while (!App.Binder.AppContext.ContextInitializationComplete) yield return null;

        // Checked before connecting, so an unusable configuration opens no connection, and before
        // Install fills the configuration's gaps, as the hash belongs to what was received.
        if (FindFaultOfConfiguration(response) is { } fault)
        {
            Fail(fault);
            yield break;
        }
        // The deadline is not looked at while the task still runs. Once the task has succeeded, it
        // limits the wait for Initialized; a task that failed or was cancelled ends the loop at
        // once.
        var connecting = Binder.PersistentConnection.Initialize(response.SessionToken, rethrowErrors: true);
        while (!connecting.IsCompleted || connecting.IsCompletedSuccessfully && !Binder.PersistentConnection.Initialized && Time.RealNowExact < deadline) yield return null;
        // The loop has several ways out, so Initialized decides, not the state of the task.
        if (!Binder.PersistentConnection.Initialized)
        {
            // Exception is null when the task itself did not fail, for instance when the deadline
            // passed before Initialized became true.
            Binder.Log.Error($"Error initializing PersistentConnection: {connecting.Exception?.GetBaseException().Message ?? "it was cut"}");
            // The player reads of it now, and starts over when he likes.
            Binder.PersistentConnection.Shutdown(shouldDisconnect: true);
            Fail(UserFacingError.Login_PersistentConnectionFailure);
            yield break;
        }
        Install(response);
        // Reached when Install has not thrown, so the commands sent with the request stay stored
        // if the login breaks off earlier.
        ClearMessageCache();
        s_refusals = 0;
    }

    /// <summary>Of a player without an id or a password this device would remember nothing, and never find its own again.</summary>
    static bool CanComeAgain(PlayerState state) => state is { Player.Id: var id, ServerControlledState.Password.Length: > 0 } && id != Guid.Empty;

    static UserFacingError? FindFaultOfConfiguration(LoginResponse response)
    {
        if (response.DynamicConfiguration == null)
        {
            Binder.Log.Error("No dynamic configuration received, aborting game start.");
            return UserFacingError.Login_NoDynamicConfigurationReceived;
        }
        // Missing metadata gives null, which matches no computed hash and so counts as a mismatch.
        // Install relies on this when it reads the metadata without a null check.
        var announced = response.PlayerState.ServerControlledState.DynamicConfigurationMetaData?.GetLatestHashOrNull();
        if (announced == MsgPackUtils.GetBase64HashCodeMD5(response.DynamicConfiguration)) return null;

        Binder.Log.Error("Hash mismatch in downloaded DynamicConfiguration, cannot recover");
        return UserFacingError.Login_DynamicConfigurationHashMismatch;
    }

    /// <summary>Each line may rely on those above it.</summary>
    void Install(LoginResponse response)
    {
        var (state, server, game) = (response.PlayerState, response.PlayerState.ServerControlledState, GameLogic.Binder.GameState);
        // Before all else, because the lines below walk through members such as NodeCompanionData
        // that the server may have left null.
        FillGaps(server);
        SharedFeaturesDisabledForUpdate = response.CriticalFeaturesDisabled;
        game.PlayerState = state;
        App.Binder.RealtimeConfig = response.RealtimeConfiguration ?? new();
        // Set on the object just stored, which may be the fresh one made when the server sent
        // none.
        App.Binder.RealtimeConfig.ConfigId = server.RealtimeConfigurationMetaData?.LatestGeneratedHashId ?? 0;
        response.DynamicConfiguration.FillGaps();
        App.Binder.DynamicConfig = response.DynamicConfiguration;
        App.Binder.DynamicConfig.ConfigId = server.DynamicConfigurationMetaData.LatestGeneratedHashId;
        App.Binder.LteConfigurationSnapshot = response.LteConfigurationSnapshot;
        // Takes both configurations from the Binder, so they have to be stored there first.
        state.Player.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        foreach (var offer in server.NodeCompanionData.Values) offer.Welcome();
        App.Binder.GlobalDynamicConfiguration = response.GlobalDynamicConfiguration ?? GlobalDynamicConfiguration.CreateDefault();
        App.Binder.Time.SyncTime(response.ServerTimeMs);
        Binder.EventBus.ServerControlledStateRefreshed(server);
        GameLogic.Binder.PlayerCommandProcessor.Initialize(state, App.Binder.StaticConfig, App.Binder.DynamicConfig, App.Binder.RealtimeConfig);
        game.ClientsideGuildState.RefreshGuildData(response.GuildData, Guid.Empty, response.ServerTimeMs, force: true);
        server.GuildData?.Initialize(response.GuildData);
        Binder.ChatService.Initialize();
        // Set after player, configurations, clock, commands, guild and chat are in place, so
        // whoever sees LoggedIn finds them. The connection is told to receive right after.
        Status = SessionStatus.LoggedIn;
        Binder.PersistentConnection.IsReadyToReceive = true;
        // Saved at this late point, so a failed attempt does not replace the id and password this
        // device remembers. CanComeAgain has made sure that neither is empty.
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerId, state.Player.Id.ToString());
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.Password, server.Password);
        Binder.ClientTrackingSystem.Initialize(server.SessionId);
        App.Binder.IapService.InitializeStore(forceReinitialize: false);
    }

    /// <summary>What this server has nothing to say about is as for a new player.</summary>
    static void FillGaps(ServerControlledState server)
    {
        var usual = new ServerControlledState();
        // A null is replaced by the value a new object has. Plain numbers and flags are not null,
        // so a 0 from the server stays 0. A property that is null needs a setter, or SetValue
        // throws.
        foreach (var member in typeof(ServerControlledState).GetProperties())
            if (member.GetValue(server) == null) member.SetValue(server, member.GetValue(usual));
    }

    /// <summary>
    /// The error is assigned before the status, so it is there when Failed can be seen.
    /// </summary>
    void Fail(UserFacingError error) => (LoginError, Status) = (error, SessionStatus.Failed);

    /// <summary>What an earlier session of this player could not send.</summary>
    static CachedCommands LoadMessageCache(Guid playerId)
    {
        var text = PlayerPreferences.GetString(PlayerPreferencesStringKey.PersistentConnectionCache);
        if (string.IsNullOrEmpty(text)) return null;

        try
        {
            // Commands of another player are not sent, but their text stays stored. Text that is
            // not Base64 or not MessagePack is deleted, as it would fail again each time; other
            // exceptions go on to the caller.
            var cache = MsgPackUtils.Deserialize<CachedCommands>(Convert.FromBase64String(text));
            if (cache.PlayerId == playerId) return cache;

            Binder.Log.Warning("Cached commands have a mismatching playerId, dropping commands on the floor");
        }
        catch (Exception fault) when (fault is FormatException or MessagePack.MessagePackSerializationException)
        {
            Binder.Log.Error("Failure deserializing cached commands, clearing cache.");
            ClearMessageCache();
        }
        return null;
    }

    internal static void ClearMessageCache() => PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.PersistentConnectionCache);
}
