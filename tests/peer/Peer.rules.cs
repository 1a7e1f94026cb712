/*
 * Plays the game server for clients from accounts held in memory. Serve routes the session
 * requests by path; Login picks or registers the account, drops its older sessions, replays cached
 * commands and returns the player. After that Obey takes each message of the session and runs
 * player commands through Repeat. An account is bytes until Wake turns them into a live State with
 * its Context, so code that touches State needs a login first. Changes go to Keep before they are
 * confirmed, and Restore reads the same names back.
 */
#nullable disable
using App;
using GameLogic;
using Network;
using Config.Shared.Realtime;

partial class Peer
{
    public const string MsgPack = "application/x-msgpack";

    /// <summary>
    /// Keyed by player id. Register and Restore both use Add, so a second account under one id
    /// throws instead of replacing the first.
    /// </summary>
    readonly Dictionary<Guid, Account> m_accounts = [];

    /// <summary>A player as the server has him. He lives as bytes between two logins, so that both sides read the same.</summary>
    public sealed class Account(string password, byte[] state)
    {
        public string Password => password;
        /// <summary>
        /// Commands change State and leave these bytes behind; Login writes State back here before
        /// Wake reads them.
        /// </summary>
        public byte[] Bytes { get; set; } = state;
        /// <summary>
        /// Null until Wake has run. Context is built over this same object, so the two must be
        /// replaced together.
        /// </summary>
        public PlayerState State { get; set; }
        public PlayerCommandContext Context { get; set; }
        public void Pardon() => State.ServerControlledState.ServerStats.SuspensionHistory.Clear();

        /// <summary>What his game has reported, and what came of his commands.</summary>
        public List<TrackingEvent> Events { get; } = [];

        /// <summary>
        /// Before the first login each call reads a fresh copy, so changes made to it are lost;
        /// afterwards it is the live State.
        /// </summary>
        public PlayerState Latest => State ?? MsgPackUtils.Deserialize<PlayerState>(Bytes);
    }

    /// <summary>What a new player has beyond what all have.</summary>
    public Action<Player> Prepare { get; set; } = static _ => { };

    /// <summary>What waits for a new player when he comes.</summary>
    public Action<PlayerState> FirstPost { get; set; } = static _ => { };

    /// <summary>
    /// Is given whatever has changed under its name, before the client hears of it: whoever keeps that loses nothing that was
    /// confirmed. The next server takes it back with <see cref="Restore"/>.
    /// </summary>
    public Action<string, byte[]> Keep { get; set; }

    public IEnumerable<Account> Accounts => m_accounts.Values;
    public IEnumerable<Session> Sessions => m_sessions.Values;

    static long Now => Game.DeviceTime.ToUnixTimeSeconds();

    /// <summary>Gives the player something that he takes when a screen can show it.</summary>
    public void Give(Session session, ServerInitiatedPlayerCommand gift)
    {
        // Stored before it is sent, so that the client's answer finds it by LinkId. The copy
        // matters because Repeat writes sequence number, timestamp and hash into the stored gift.
        session.Account.State.ServerControlledState.ServerInitiatedCommandStore.Commands.Add(MsgPackUtils.DeepCopy(gift));
        Send(session, new ServerInitiatedCommandAddedMessage { Command = gift });
    }

    (int, string, byte[]) Serve(string path, byte[] body) => path[(path.IndexOf('/', 1) + 1)..] switch
    {
        "session/login" => (200, MsgPack, MsgPackUtils.Serialize(Login(MsgPackUtils.Deserialize<LoginRequest>(body)))),
        "session/connect" => Connect(MsgPackUtils.Deserialize<ConnectRequest>(body)),
        "session/disconnect" => Disconnect(MsgPackUtils.Deserialize<DisconnectRequest>(body)),
        "session/clientlogs" => (200, MsgPack, MsgPackUtils.Serialize(new EmptyResponse())),
        var tool => ServeDeveloper(tool, body),
    };

    public LoginResponse Login(LoginRequest request)
    {
        var account = Find(request.UserApiConnectArgs.PlatformUserId, request.UserApiConnectArgs.Password) ?? Register();
        // Latest and not State, since a new or restored account has no State yet. This refusal and
        // the conflict below return before a running session is dropped.
        if (account.Latest.ServerControlledState.ServerStats is { } stats && stats.IsCurrentlyBanned(Now)) return Refuse(stats);
        if (IsContested(request.UserApiConnectArgs, account, out var owner)) return new() { Status = LoginStatus.CONFLICT_CHOOSE, ConflictingPlayerData = owner.Latest };

        // ToList gathers the matches first, so m_sessions is not changed while it is being read.
        // Afterwards the account has just the session made below.
        foreach (var left in m_sessions.Where(entry => entry.Value.Account == account).ToList()) m_sessions.Remove(left.Key);
        var session = new Session(Guid.NewGuid().ToString("N"), account);
        m_sessions.Add(session.Token, session);
        // State is ahead of Bytes once commands have run; without this, Wake would throw the
        // player back to his last login.
        if (account.State != null) account.Bytes = MsgPackUtils.Serialize(account.State);
        Wake(account);
        // Results are ignored: a command that fails is passed over and the client gets the
        // server's state anyway. With index 7 reached, cached 6 and 7 are skipped and 8 runs.
        foreach (var command in request.CachedCommands?.Commands ?? []) Repeat(account, command);
        // Has to follow the cached commands, because it takes the next sequence number. Run
        // earlier it would use up 8, and Repeat would skip the client's own 8 as done.
        SettleWhatIsDue(account);
        Notice(account.State.Player.Id);

        var configuration = DynamicConfiguration.CreateDefault();
        var state = account.State;
        // The hash is taken from the very configuration object that is returned below, and id 1
        // matches the ConfigId set in Wake.
        state.ServerControlledState.DynamicConfigurationMetaData = new() { LatestGeneratedHashId = 1, ConfigurationHashes = { [1] = MsgPackUtils.GetBase64HashCodeMD5(configuration) } };
        state.ServerControlledState.SessionId = session.Token;
        // Reads the player back once more, so that server and client both start from these bytes.
        // From here on account.State is a new object and the local state is stale; just its player
        // id is still used.
        account.Bytes = MsgPackUtils.Serialize(state);
        Wake(account);
        KeepPlayer(account);
        return new()
        {
            Status = LoginStatus.LOGIN, SessionToken = session.Token, PlayerState = account.State, ServerTimeMs = Game.DeviceTime.ToUnixTimeMilliseconds(),
            DynamicConfiguration = configuration, GlobalDynamicConfiguration = GlobalDynamicConfiguration.CreateDefault(), RealtimeConfiguration = new(), CriticalFeaturesDisabled = m_isUpdating,
            GuildData = FindGuildOf(state.Player.Id),
        };
    }

    /// <summary>Whoever left in the middle of something finds it ended, as he does without a server.</summary>
    static void SettleWhatIsDue(Account account)
    {
        var last = account.State.Player.CommandExecutionMetadata;
        // A separate context over the same State: tracking events of this step stay out of
        // account.Context and so out of Events.
        var context = new PlayerCommandContext(account.State, account.Context.StaticConfig, account.Context.DynamicConfig, new());
        // The timestamp must not run backwards: with Now 1000 and a last execution at 1005 it
        // becomes 1005. No client sent this command, so there is no hash to compare.
        new CmdInitializePlayer { SequenceNumber = last.CommandExecutionIndex + 1, Timestamp = Math.Max(Now, last.LastCommandExecutionTimestamp) }.Execute(context, validateHash: false);
    }

    /// <summary>
    /// The extension is what Restore switches on. Without a Keep the player is not even serialized.
    /// </summary>
    void KeepPlayer(Account account) => Keep?.Invoke($"{account.State.Player.Id}.player", MsgPackUtils.Serialize(account.State));

    /// <summary>Takes up what an earlier server has kept.</summary>
    public void Restore(string name, byte[] kept)
    {
        // The extension includes its dot; a name with any other extension is ignored.
        switch (Path.GetExtension(name))
        {
            case ".player":
                var known = MsgPackUtils.Deserialize<PlayerState>(kept);
                // The password comes out of the kept state, which is why Register writes it there
                // too. State stays null until this player logs in.
                m_accounts.Add(known.Player.Id, new(known.ServerControlledState.Password, kept));
                break;
            case ".guild":
                var (guild, chat) = MsgPackUtils.Deserialize<KeyValuePair<Guild, List<ChatMessage>>>(kept);
                Guilds.Add(guild);
                Chats.Add(guild.Id, chat);
                break;
            case ".owners":
                foreach (var (account, player) in MsgPackUtils.Deserialize<Dictionary<string, Guid>>(kept)) m_owners.Add(account, player);
                break;
        }
    }

    Account Register()
    {
        var player = PlayerFactory.CreateNew(App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), new(), Now);
        player.Id = Guid.NewGuid();
        // Prepare sees the bare player, already with his id; FirstPost below sees the whole state.
        // Both must run before the state is serialized, or their changes would be missing from
        // Bytes.
        Prepare(player);
        var password = Guid.NewGuid().ToString("N");
        var state = new PlayerState(player, new() { Password = password, HashSeed = player.Id.GetHashCode(), ServerStats = new() { CreatedTimestamp = Now } });
        FirstPost(state);
        var account = new Account(password, MsgPackUtils.Serialize(state));
        m_accounts.Add(player.Id, account);
        return account;
    }

    /// <summary>Reads the player as the client reads him: what once lost an element orders its new ones otherwise.</summary>
    static void Wake(Account account)
    {
        var (sc, dc) = (App.Binder.StaticConfig, DynamicConfiguration.CreateDefault());
        dc.ConfigId = 1;
        account.State = MsgPackUtils.Deserialize<PlayerState>(account.Bytes);
        account.State.Player.Inject(sc, dc);
        // KeepsTrackingEvents lets Repeat move the events of each command to the account.
        // References to the previous State or Context are out of date after this.
        account.Context = new(account.State, sc, dc, new RealtimeConfiguration()) { KeepsTrackingEvents = true };
    }

    void Obey(Session session, IQueltBinaryMessage message)
    {
        // Tell has the first say; what it accepts does not reach the cases below.
        if (Tell(session, message)) return;

        switch (message)
        {
            case PingRequest ping:
                HoldEvents(session);
                Notice(session.Account.State.Player.Id);
                // Gifts not yet taken go out again with each answer, which makes up for a lost
                // announcement.
                Send(session, new PingResponse
                {
                    ServerTimeMs = Game.DeviceTime.ToUnixTimeMilliseconds(), PingSendTimestampMs = ping.TimestampMs, ResentCommands = [.. session.Account.State.ServerControlledState.ServerInitiatedCommandStore.Commands],
                    CriticalFeaturesDisabled = m_isUpdating,
                });
                break;
            case ExternalGuildRequest request: Ask(request); break;
            case InternalGuildRequest request: Ask(request); break;
            case GuildChatRequest request: Ask(request); break;
            case InspectGuildRequest { GuildId: var id }:
                // An unknown guild gets no answer.
                if (Guilds.Find(guild => guild.Id == id) is { } seen) Send(session, new GuildInspectData { Id = id, Name = seen.Name, Players = seen.Players, GuildSettings = seen.GuildSettings });
                break;
            case ClientTrackingEventMessage report:
                session.Account.Events.Add(report.Event);
                break;
            case BasePlayerCommand command:
                if (Repeat(session.Account, command) is { } fault)
                    Send(session, new DesynchronizedPlayerStateMessage { Error = fault, UserFacingError = UserFacingError.SessionError_Desynchronization });
                else
                {
                    // Kept before the acknowledgement, so a confirmed command survives this
                    // server. One that was done before also comes here and is acknowledged again.
                    KeepPlayer(session.Account);
                    Send(session, new CommandAckMessage { CommandNumber = command.SequenceNumber });
                    Follow(session, command);
                    HoldEvents(session);
                }
                break;
        }
    }

    /// <summary>Null when it fits, or was done before.</summary>
    static string Repeat(Account account, BasePlayerCommand command)
    {
        // With index 41 reached, 41 returns null as a success and 42 goes on to run.
        if (command.SequenceNumber <= account.State.Player.CommandExecutionMetadata.CommandExecutionIndex) return null;

        var store = account.State.ServerControlledState.ServerInitiatedCommandStore;
        // The clock is shared by the whole process, so it is put back in the finally block, also
        // after an early return.
        var clockOfGame = App.Binder.Time;
        try
        {
            // The server knows the time, also while the game still asks for it.
            App.Binder.Time = new();
            App.Binder.Time.SyncTime(Game.DeviceTime.ToUnixTimeMilliseconds());
            // A gift runs as the server knows it, whatever the client sends back.
            if (command is ServerInitiatedPlayerCommand { LinkId: var link })
            {
                if (store.Commands.Find(gift => gift.LinkId == link) is not { } own) return $"There is no gift {link}";

                (own.SequenceNumber, own.Timestamp, own.PlayerHashBefore) = (command.SequenceNumber, command.Timestamp, command.PlayerHashBefore);
                // The server's gift runs with the number, time and hash the client named, and
                // otherwise with its own content.
                command = own;
                // A gift can be taken once: a second try under a new number finds none and returns
                // a fault.
                store.DeleteCommand(link);
            }
            command.Execute(account.Context, validateHash: true);
            return null;
        }
        catch (Exception fault) { return $"{command.GetType().Name}: {fault.Message}"; }
        finally
        {
            App.Binder.Time = clockOfGame;
            // Nothing here carries these actions out, so they are dropped before they pile up.
            account.Context.ClientPostCommandActions.Clear();
            // Runs after failures too. The list is cleared next, or the following command would
            // add the same events again.
            account.Events.AddRange(account.Context.TrackingEvents);
            account.Context.TrackingEvents.Clear();
        }
    }
}
