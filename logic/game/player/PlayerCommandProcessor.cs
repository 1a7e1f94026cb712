using Engine;

namespace GameLogic;

static partial class Binder
{
    public static PlayerCommandProcessor PlayerCommandProcessor { get; set; }
}

/// <summary>
/// The door through which every command reaches the player: it runs here, goes to the server, and tells the picture.
/// A refusal comes back as a result, never as an exception.
/// </summary>
public sealed class PlayerCommandProcessor : Component
{
    public readonly record struct ExecuteResult(bool ValidationError, PlayerCommandValidateException? Exception, object? MutateResult)
    {
        public bool IsOk => !ValidationError;
    }

    const float AutoExecutionIntervalSeconds = 0.2f;
    const float AckTimeoutSeconds = 20;

    /// <summary>What has been run is known for good, so that the server may send it twice.</summary>
    readonly HashSet<Guid> m_serverCommandLinkIdCache = [];
    int m_largestAckedCommandNumber;
    int m_largestRequiredAckCommandNumber;
    float m_accumulator;
    float m_lastHashSendTimestamp;
    PlayerCommandContext m_commandContext;

    /// <summary>After a surprising refusal nothing runs until the player has been told.</summary>
    public bool PendingValidationRecovery { get; set; }

    public bool PendingAckForCommand => !ServerSelection.OfflineSelected && m_largestAckedCommandNumber < m_largestRequiredAckCommandNumber;

    static ServerInitiatedCommandStore Store => Binder.GameState.PlayerState?.ServerControlledState?.ServerInitiatedCommandStore;

    public void Initialize(PlayerState playerState, StaticConfiguration staticConfig, DynamicConfiguration dynamicConfig, RealtimeConfiguration? realtimeConfig) =>
        m_commandContext = new(playerState, staticConfig, dynamicConfig, realtimeConfig);

    /// <param name="customValidationHandling">The caller itself tells the player about a refusal.</param>
    public ExecuteResult Execute(BasePlayerCommand cmd, bool customValidationHandling = false)
    {
        // What the server has sent is not tried, and so it waits.
        if (PendingValidationRecovery) return new(true, null, null);

        try
        {
            Stamp(cmd);
            if (CentralLogger.ShouldLog(ClientLogLevel.Debug))
                Binder.Log.Debug($"Executing a {cmd.GetType().Name} seq: {cmd.SequenceNumber} dcId: {cmd.DynamicConfigId} timestamp: {cmd.Timestamp}");
            var result = cmd.Execute(m_commandContext, validateHash: false);
            // Whatever it was, somebody may be stronger now.
            Character.ForgetPerkSums();
            if (!cmd.WasClientExecutionOnly) Send(cmd);
            if (cmd.ExpectAck) m_largestRequiredAckCommandNumber = cmd.SequenceNumber;
            RunPostCommandActions(cmd);
            Binder.EventBus.PlayerChanged(m_commandContext.HasPaid);
            m_commandContext.HasPaid = false;
            m_commandContext.TriggerRealtimeConfigurationRefresh = false;
            return new(false, null, result);
        }
        catch (PlayerCommandValidateException refusal)
        {
            m_commandContext.TriggerRealtimeConfigurationRefresh = false;
            if (customValidationHandling) return new(true, refusal, null);

            PendingValidationRecovery = true;
            Log.Exception(refusal, cmd.GetType().Name);
            return new(true, refusal, null);
        }
        finally
        {
            if (cmd is ServerInitiatedPlayerCommand { LinkId: var linkId })
            {
                Store?.DeleteCommand(linkId);
                m_serverCommandLinkIdCache.Add(linkId);
            }
        }
    }

    public void OnCommandAckReceived(int ackedSequence) => m_largestAckedCommandNumber = Math.Max(m_largestAckedCommandNumber, ackedSequence);

    public bool HasServerInitiatedCommandOfType<T>() where T : ServerInitiatedPlayerCommand =>
        Store?.Commands.Exists(command => command is T && !m_serverCommandLinkIdCache.Contains(command.LinkId)) == true;

    /// <summary>Drops on the way what was run before and sent again.</summary>
    public T? TryGetFirstServerInitiatedCommandOfType<T>() where T : ServerInitiatedPlayerCommand
    {
        var commands = Store?.Commands;
        if (commands is null or { Count: 0 }) return null;

        if (commands.RemoveAll(command => command != null && m_serverCommandLinkIdCache.Contains(command.LinkId)) > 0) Binder.Log.Debug("Removing already executed SiCmd");
        return commands.Find(command => command is T) as T;
    }

    protected override void OnFrame()
    {
        m_accumulator += Time.RealStep;
        if (m_accumulator > AutoExecutionIntervalSeconds)
        {
            m_accumulator = 0;
            if (Binder.GameState.Player == null || Network.Binder.SessionService is not { LoggedIn: true }) return;

            ExecuteWhatNoScreenWaitsFor();
        }
        if (PendingAckForCommand && App.Binder.BlockingOperationHolder?.CanStartNewOperation == true) WaitForAck();
    }

    void WaitForAck() => App.Binder.BlockingOperationHolder.StartNewOperation(new(
        forceRestartOnFailure: true,
        completionPoll: () => m_largestAckedCommandNumber >= m_largestRequiredAckCommandNumber,
        timeoutParams: new(AckTimeoutSeconds, UserFacingError.SessionError_CommandAckFailed),
        style: BlockingOperation.VisualStyle.Dots));

    void ExecuteWhatNoScreenWaitsFor()
    {
        if (Binder.GameState.Player.Tournaments?.CurrentTournamentInstance == null && ExecuteFirst<SiCmdJoinTournament>() is { TournamentLeaderboardResult: { } board })
            Network.Binder.Leaderboards.AddLeaderboard(board);
        ExecuteFirst<SiCmdChangeGuild>();
        ExecuteFirst<SiCmdAccountDeletionStatusChange>();
    }

    T? ExecuteFirst<T>() where T : ServerInitiatedPlayerCommand => TryGetFirstServerInitiatedCommandOfType<T>() is { } command && Execute(command).IsOk ? command : null;

    /// <summary>Time never runs backwards in a player's history, even when the server's clock does.</summary>
    void Stamp(BasePlayerCommand cmd)
    {
        var last = m_commandContext.Player.CommandExecutionMetadata;
        cmd.Timestamp = Math.Max(App.Binder.Time.ServerSynchronizedTime, last.LastCommandExecutionTimestamp);
        cmd.SequenceNumber = last.CommandExecutionIndex + 1;
        cmd.DynamicConfigId = App.Binder.DynamicConfig.ConfigId;
        cmd.RealtimeConfigId = App.Binder.RealtimeConfig?.ConfigId ?? 0;
        m_commandContext.UpdateRealtimeConfig(App.Binder.RealtimeConfig);
    }

    /// <summary>To hash a whole player costs something, so few commands carry one. With a developer's the whole player goes along: a server then tells what differs, and since when.</summary>
    void Send(BasePlayerCommand cmd)
    {
        if (ServerSelection.OfflineSelected) return;

        var isTraced = ConfigApp.IsForDevelopers && ConfigTech.ShouldSerializePlayerStateWithEveryCommand();
        if (isTraced || Time.RealNow >= m_lastHashSendTimestamp + ConfigNetwork.PlayerHashSendMinIntervalSeconds)
        {
            cmd.PlayerHashBefore = MsgPackUtils.GetBase64HashCodeMD5(m_commandContext.Player);
            m_lastHashSendTimestamp = Time.RealNow;
        }
        if (isTraced) cmd.PlayerStateBefore = MsgPackUtils.Serialize(m_commandContext.Player);
        Network.Binder.MessageInterface.SendMessage(cmd);
    }

    void RunPostCommandActions(BasePlayerCommand cmd)
    {
        while (m_commandContext.ClientPostCommandActions.TryDequeue(out var action))
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                Binder.Log.Error($"Error executing PostCommand action of a {cmd.GetType().Name}. \nContent: {JsonUtils.SerializeForDebugLog(cmd)} \nError : {fault}");
            }
        }
    }
}
