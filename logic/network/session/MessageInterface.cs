/*
 * Passes outgoing messages to the PersistentConnection and routes each received one by its type to
 * the player's state, the caches, the services or an event bus. PersistentConnection hands over
 * what arrives through ReceiveMessage, and Route picks one case for it. Handlers that both change
 * state and raise an event change the state first, so listeners find the new values. Refusals and
 * finished guild requests are remembered by link id, so that whoever sent a request can look up
 * how it ended.
 */
namespace Network;

static partial class Binder
{
    public static MessageInterface MessageInterface { get; set; }
}

/// <summary>Says to the server what the game has to say, and brings what the server says to whom it concerns.</summary>
public partial class MessageInterface
{
    /// <summary>Waits until the player has been told.</summary>
    public Queue<UserFacingErrorMessage> UserFacingErrorMessages { get; set; } = new();

    /// <summary>What the server has refused, by the link of the request; whatever has no link counts as the empty one.</summary>
    public Dictionary<Guid, UserFacingError> Refused { get; } = [];

    /// <summary>The links of what the player's guild has done for him.</summary>
    readonly HashSet<Guid> m_done = [];

    /// <summary>
    /// Looked up anew at each use, so it follows the game state when that is replaced; GameState
    /// and PlayerState must be there before a message is routed.
    /// </summary>
    static ServerControlledState State => GameLogic.Binder.GameState.PlayerState.ServerControlledState;

    /// <summary>A server that keeps none may still have something to say about them.</summary>
    static ServerStats Stats => State.ServerStats ??= new() { CreatedTimestamp = App.Binder.Time.ServerSynchronizedTime };

    /// <summary>
    /// Holds the guild data; its own Guild is null while there is none, so the handlers here test
    /// it before they write into it.
    /// </summary>
    static ClientsideGuildState Guild => GameLogic.Binder.GameState.ClientsideGuildState;

    /// <summary>
    /// The message is serialized as it is queued, so changes made to it after this call are not
    /// sent. With the offline server selected it is dropped without a word.
    /// </summary>
    public virtual void SendMessage(IQueltBinaryMessage message) => Binder.PersistentConnection.EnqueueMessage(message);

    public void ReceiveMessage(QueltBinaryProtocol.IncomingNetworkMessage unpacked)
    {
        // A newer server may say what this version does not understand.
        if (unpacked.QueltBinaryMessage is not { } message) return;

        Binder.Log.Development($"Received a message with protocolbyte {message.ProtocolByte}");
        // A fault in one handler is logged and goes no further, so the caller can carry on with
        // the next message. What the handler had changed before it threw stays changed.
        try
        {
            Route(message);
        }
        catch (Exception fault)
        {
            Binder.Log.Error($"Error routing message: {fault}");
        }
    }

    void Route(IQueltBinaryMessage received)
    {
        switch (received)
        {
            case PingResponse message:
                // A server time of 0 leaves the clock as it is; any other is used with the send
                // time the ping carried.
                if (message.ServerTimeMs != 0) App.Binder.Time.SyncTimeFromPing(message.ServerTimeMs, message.PingSendTimestampMs);
                // Each ping answer sets this flag or clears it again, while
                // SharedOnlineFeaturesDisabledMessage below can only set it.
                Binder.SessionService.SharedFeaturesDisabledForUpdate = message.CriticalFeaturesDisabled;
                foreach (var command in message.ResentCommands ?? []) Keep(command);
                Binder.EventBus.PingResponseReceived(message);
                break;
            case CommandAckMessage message: GameLogic.Binder.PlayerCommandProcessor.OnCommandAckReceived(message.CommandNumber); break;
            case ServerInitiatedCommandAddedMessage message: Keep(message.Command); break;
            case DesynchronizedPlayerStateMessage message:
                Binder.Log.Error($"Desynchronized state on the server! {message.Error}");
                // Put straight into the queue: it answers no request, so it enters nothing in
                // Refused and raises no event.
                UserFacingErrorMessages.Enqueue(new() { Error = message.UserFacingError, RequiresRestart = true });
                break;
            case ServerErrorMessage message:
                Binder.Log.Error($"Server error: {message.ErrorMessage}");
                // Without RequiresReboot the error is only logged and the player hears nothing of
                // it.
                if (message.RequiresReboot) UserFacingErrorMessages.Enqueue(new() { Error = UserFacingError.SessionError_FatalServerException, RequiresRestart = true });
                break;
            case UserFacingErrorMessage message: Receive(message); break;
            case SharedOnlineFeaturesDisabledMessage: Binder.SessionService.SharedFeaturesDisabledForUpdate = true; break;
            case PartialServerControlledStateRefreshedMsg message:
                // Null means "not changed": with 7 stored, a message without a tournament number
                // leaves 7, and one with 8 makes it 8.
                State.LogSettingOverride = message.LogSettingOverride ?? State.LogSettingOverride;
                Stats.CachedUnjoinableTournamentNumber = message.CachedUnjoinableTournamentNumber ?? Stats.CachedUnjoinableTournamentNumber;
                Binder.EventBus.ServerControlledStateRefreshed(State);
                break;
            case SocialNetworkDataRefreshedMessage message: Receive(message); break;
            case PlayerCompanionDataRefreshedMessage message: Receive(message); break;
            case PlayerInspectData message:
                // Comes before caching and the event, so both hand out the offer of data after
                // Welcome has run on it.
                message.Welcome();
                Binder.ResponseCache.PutInspectData(message);
                Binder.EventBus.PlayerInspectDataReceived(message);
                break;
            case GuildInspectData message:
                // Missing settings become an empty object before the data is cached, so readers of
                // the cache need no null check for them.
                message.GuildSettings ??= new();
                Binder.ResponseCache.PutInspectData(message);
                break;
            case GetLeaderboardResult message: Binder.Leaderboards.AddLeaderboard(message); break;
            case RefreshSpecialPromotionsPointsMessage message: State.SpecialPromotionsPoints = message.SpecialPromotionsPoints; break;
            case UpdateRealtimeConfigurationMessage message:
                App.Binder.RealtimeConfigManager.ScheduleRealtimeConfigurationUpdate(message.RealtimeConfiguration, message.RealtimeConfigurationId);
                break;
            case RefreshGuildMessage message:
                // Marks the request as done for the Inquiry that Order made, whatever
                // RefreshGuildData then does with the data.
                m_done.Add(message.LinkId);
                Guild.RefreshGuildData(message.GuildData, message.LinkId, message.TimestampMs, force: false);
                break;
            case JoinedGuildMessage message: Join(message); break;
            // Only a notice about the guild the player is in now makes him leave. If he has moved
            // from guild A to B, a late notice for A fails this guard, falls to the next case and
            // is ignored.
            case LeftGuildMessage message when message.GuildId == State.GuildData.GuildId: Leave(message); break;
            case LeftGuildMessage: break;
            case JoinGuildDenied message: Binder.Log.Development($"Join request to guild {message.GuildId} denied: {message.Reason}"); break;
            case RefreshGuildChestMessage message:
                // Replaces the chest of that one tournament and leaves the others. Without a guild
                // there is nowhere to keep it, so it is dropped.
                if (Guild.Guild is { } owner) (owner.TournamentChests ??= [])[message.TournamentNumber] = message.TournamentGuildChest;
                break;
            case RefreshGuildStrongholdMessage message:
                Guild.TryRefreshStrongholdData(message.StrongholdState, message.TimestampMs);
                // Raised whether or not the data above was taken over, so a listener can't
                // conclude that something changed.
                Binder.EventBus.RefreshGuildStrongholdReceived();
                break;
            case SearchGuildsResult message: Binder.EventBus.SearchGuildResultReceived(message); break;
            case ChatMessage message: Binder.EventBus.GuildMessageReceived(message); break;
            case GetChatMessagesResponse message: Binder.EventBus.GetGuildMessagesResponseReceived(message); break;
            // Reached by a message whose type has no case above; a new kind of message needs its
            // own case here, or it is logged and lost.
            default: Binder.Log.Error($"Received a websocket message with unknown protocol byte: {received.ProtocolByte}"); break;
        }
    }

    /// <summary>
    /// The player's own record and the guild data are filled before chat starts and GuildJoined is
    /// raised, so listeners find both ready. A joining message brings no link or timestamp here, so
    /// the refresh is forced.
    /// </summary>
    static void Join(JoinedGuildMessage message)
    {
        State.GuildData.Initialize(message.GuildData);
        Guild.RefreshGuildData(message.GuildData, Guid.Empty, 0, force: true);
        Binder.ChatService.Initialize();
        GameLogic.Binder.EventBus.GuildJoined();
        Binder.Log.Development($"Joined guild {message.GuildData.Id}");
    }

    /// <summary>
    /// The id is cleared first, so a repeated notice for the same guild no longer passes the guard
    /// in Route. GuildLeft comes after the guild and chat are cleared.
    /// </summary>
    static void Leave(LeftGuildMessage message)
    {
        State.GuildData.GuildId = Guid.Empty;
        Guild.LeaveGuild();
        Binder.ChatService.Clear();
        GameLogic.Binder.EventBus.GuildLeft();
        Binder.Log.Development($"Left guild {message.GuildId} Kicked: {message.Kicked}");
    }

    /// <summary>
    /// Merges by node: with nodes 1 and 2 held, a message that names only 2 replaces 2 and leaves
    /// 1. A node sent with null gets an empty offer, and a message without data changes nothing.
    /// </summary>
    static void Receive(PlayerCompanionDataRefreshedMessage message)
    {
        foreach (var (node, sent) in message.NodeCompanionData ?? [])
        {
            var offer = sent ?? new();
            offer.Welcome();
            State.NodeCompanionData[node] = offer;
        }
    }

    /// <summary>
    /// Replaces id, name and friends together. Missing friends become an empty list, which
    /// SendGetRecommendedGuilds relies on when it converts them.
    /// </summary>
    static void Receive(SocialNetworkDataRefreshedMessage message)
    {
        (State.SocialNetworkData.FacebookId, State.SocialNetworkData.FacebookUserName, State.SocialNetworkData.FacebookFriends) =
            (message.PlayerFacebookId, message.PlayerFacebookName, message.FriendQuickDatas ?? []);
        Binder.EventBus.SocialNetworkDataRefreshed(State.SocialNetworkData);
    }

    /// <summary>Each answer to a ping brings again all that still waits, and what a newer server sends may be unknown here.</summary>
    static void Keep(ServerInitiatedPlayerCommand command)
    {
        // The link id tells commands apart: if one with the same id is stored already, the stored
        // one stays and the new copy is dropped.
        var store = State.ServerInitiatedCommandStore;
        if (command != null && store.TryGetCommand(command.LinkId) == null) store.Commands.Add(command);
    }

    /// <summary>
    /// Notes what the error means for guilds and tournaments, then tells the blocking operation, if
    /// one is running. Refused and the queue are filled before the event, so a listener finds the
    /// error in both.
    /// </summary>
    void Receive(UserFacingErrorMessage message)
    {
        if (message.Error == UserFacingError.Guild_GuildsDisabled && Guild.Guild is { } guild) guild.DisabledFromUi = true;
        // Remembers the tournament that is current by server time, since the message itself names
        // none.
        if (message.Error == UserFacingError.Tournament_JoiningFailedGraceperiodOver)
            Stats.CachedUnjoinableTournamentNumber = ConfigTournament.CurrentTournamentNumber(App.Binder.Time.ServerSynchronizedDateTimeUtc);
        App.Binder.BlockingOperationHolder?.Current?.OnErrorReceived(message.Error);
        // A later refusal with the same link replaces the earlier one, whereas the queue keeps
        // both.
        Refused[message.LinkId] = message.Error;
        UserFacingErrorMessages.Enqueue(message);
        Binder.EventBus.UserFacingErrorMessageReceived(message);
    }
}
