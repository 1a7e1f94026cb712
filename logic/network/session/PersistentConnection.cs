using System.Collections.Concurrent;
using Engine;
using static Network.QueltBinaryProtocol;

namespace Network;

static partial class Binder
{
    public static PersistentConnection PersistentConnection { get; set; }
}

/// <summary>
/// The one lasting link to the server. It numbers what is sent, keeps what changes the player until the server has
/// confirmed it, and looks for a new connection when the old one is silent.
/// </summary>
public sealed class PersistentConnection : Component
{
    const int ConnectTimeoutMilliseconds = 30_000;
    const int MostCommandsSaved = 100;
    const int PingSequenceNumber = -1;
    const double SecondsBetweenSaves = 1;

    readonly Queue<OutgoingQueueItem> m_outgoingQueue = new();
    readonly LinkedList<OutgoingQueueItem> m_atLeastOnceCache = new();
    readonly ConnectionStatus m_status = new(nameof(PersistentConnection));
    ConcurrentQueue<IncomingNetworkMessage> m_incomingMessages = new();
    TcpSocketClientConnection m_tcpSocketConnection, m_backupConnection;
    CancellationTokenSource m_cts;
    string m_accessToken;
    int m_messageCounter, m_reconnectAttempts, m_savedCounter;
    double m_nextReconnectTime, m_nextSaveTime;

    sealed class OutgoingQueueItem(IQueltBinaryMessage message, int sequenceNumber) : WrittenMessage(message)
    {
        public int SequenceNumber => sequenceNumber;
        public bool WasSent { get; set; }
    }

    /// <summary>The connection has stood once and its messages are handed on.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Why the server refused the session's token; null while it didn't.</summary>
    public byte? AccessTokenError { get; private set; }

    /// <summary>Nothing is handed on before the player whom it concerns is there.</summary>
    public bool IsReadyToReceive { get; set; }

    public bool Connected => m_tcpSocketConnection is { Connected: true };
    /// <summary>Rises with each new connection: what the one before was asked may be lost.</summary>
    public int OpenedCount { get; private set; }

    public int UnconfirmedCount => m_atLeastOnceCache.Count;

    static bool ConnectionOk => Binder.ConnectionMonitor is { ConnectionOk: true };

    public async Task Initialize(string accessToken, bool rethrowErrors = false)
    {
        Binder.Log.Debug("PersistentConnection Initialize");
        Initialized = false;
        m_accessToken = accessToken;
        m_cts = new();
        m_tcpSocketConnection?.Disconnect();
        var connection = m_tcpSocketConnection = MakeConnection();
        await Connect(connection, rethrowErrors);
        if (connection.Connected) Repeat(connection);
    }

    public void EnqueueMessage(IQueltBinaryMessage message)
    {
        if (ServerSelection.OfflineSelected) return;
        if (!Initialized) Binder.Log.Warning("Enqueuing a message when PersistentConnection is not initialized yet");

        var item = new OutgoingQueueItem(message, m_messageCounter++);
        m_outgoingQueue.Enqueue(item);
        if (ClientToServer.GetMessageDeliverySemantic(item.ProtocolByte) == MessageDeliverySemantic.AtLeastOnce) m_atLeastOnceCache.AddLast(item);
    }

    /// <summary>Goes out at once, whatever waits: it asks whether the connection still stands.</summary>
    public void SendPingMessage(PingRequest ping)
    {
        ping.TimestampMs = App.Binder.Time.ServerSynchronizedTimeMs;
        m_tcpSocketConnection.SendItem(ping, PingSequenceNumber);
    }

    /// <summary>Sends what it can and keeps the unconfirmed commands for the next login.</summary>
    public void Shutdown(bool shouldDisconnect = false)
    {
        Binder.Log.Debug($"PersistentConnection Shutdown, shouldDisconnect: {shouldDisconnect}");
        if (!Initialized)
        {
            // One that is still being made would stand for ever, and nobody would read what it brings.
            if (shouldDisconnect) Disconnect();
            return;
        }
        try
        {
            if (ConnectionOk) SendQueue();
        }
        finally
        {
            SaveCache();
            if (shouldDisconnect) Disconnect();
        }
    }

    /// <summary>Forgets the unconfirmed commands and hears of no more: the player they changed is given up.</summary>
    public void DropCache()
    {
        Disconnect();
        Initialized = false;
        m_atLeastOnceCache.Clear();
        m_outgoingQueue.Clear();
        SessionService.ClearMessageCache();
    }

    protected override void OnFrame()
    {
        if (m_status.IsDue) m_status.Tell((nameof(m_nextReconnectTime), m_nextReconnectTime), (nameof(m_reconnectAttempts), m_reconnectAttempts));
        m_tcpSocketConnection?.GiveUpWhenLate();
        m_backupConnection?.GiveUpWhenLate();
        if (Connected && !Initialized)
        {
            Initialized = true;
            OnOpened();
        }
        if (!Initialized || m_tcpSocketConnection == null) return;

        if (IsReadyToReceive)
        {
            m_tcpSocketConnection.Poll(OnPrimaryConnectionError);
            m_backupConnection?.Poll(OnBackupConnectionError);
        }
        if (m_backupConnection is { Connected: true } newest) Adopt(newest);
        else if (ConnectionOk) SendQueue();
        else
        {
            SaveSoon();
            TryReconnect();
        }
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            App.Binder.Time?.OnApplicationPaused();
            Shutdown();
        }
        else if (Initialized && m_cts is { IsCancellationRequested: true } && m_accessToken != null) _ = Initialize(m_accessToken);
    }

    protected override void OnQuit()
    {
        // The last that the game does with the player must still reach the server.
        GameLogic.Binder.PlayerKeeper.Finish();
        Shutdown(shouldDisconnect: true);
    }

    /// <summary>The server may listen to the newest alone, so it is taken even when the old one has come to life again.</summary>
    void Adopt(TcpSocketClientConnection backup)
    {
        m_backupConnection = null;
        Binder.Log.Debug("Swapping backup connection to new connection");
        m_tcpSocketConnection.Disconnect();
        m_tcpSocketConnection = backup;
        m_reconnectAttempts = 0;
        m_nextReconnectTime = Time.RealNowExact + ConfigNetwork.MinimumReconnectAttemptIntervalSeconds;
        Repeat(backup);
        OnOpened();
    }

    /// <summary>A second connection is tried beside the silent one, until the server knows this login no more.</summary>
    void TryReconnect()
    {
        if (AccessTokenError != null || m_backupConnection is { Faulted: false } || Time.RealNowExact < m_nextReconnectTime) return;

        m_backupConnection?.Disconnect();
        m_backupConnection = MakeConnection();
        m_nextReconnectTime = Time.RealNowExact + ConfigNetwork.SocketConnectionRetrySeconds;
        Binder.Log.Debug($"Attempting to reconnect socket. Attempt: {++m_reconnectAttempts} Time until next reconnect: {ConfigNetwork.SocketConnectionRetrySeconds}");
        _ = Connect(m_backupConnection, rethrow: false);
    }

    void OnOpened()
    {
        OpenedCount++;
        Binder.EventBus.PersistentConnectionOpened();
    }

    TcpSocketClientConnection MakeConnection()
    {
        var server = ServerSelection.SelectedServer;
        return new(m_accessToken, server.UseSSL || !server.SocketUri.IsLoopback, m_incomingMessages, OnReceiveMessage, m_cts.Token, ConnectTimeoutMilliseconds);
    }

    async Task Connect(TcpSocketClientConnection connection, bool rethrow)
    {
        try
        {
            await connection.Connect(ServerSelection.SelectedServer.SocketUri, forceIp4: false);
            Binder.Log.Debug("Successfully connected socket connection");
        }
        catch (Exception fault)
        {
            if (fault is InvalidAccessTokenException refusal)
            {
                AccessTokenError = refusal.Error;
                Binder.Log.Error($"Received invalid access token response, error code: {refusal.Error}");
            }
            else Binder.Log.Error($"Error trying to connect backup connection: {fault}");
            if (rethrow) throw;
        }
    }

    void SendQueue()
    {
        while (m_outgoingQueue.TryDequeue(out var item)) Send(m_tcpSocketConnection, item);
    }

    /// <summary>What an earlier connection was given may be lost. What still waits in the queue comes in its turn.</summary>
    void Repeat(TcpSocketClientConnection connection)
    {
        foreach (var item in m_atLeastOnceCache)
            if (item.WasSent) Send(connection, item);
    }

    static void Send(TcpSocketClientConnection connection, OutgoingQueueItem item)
    {
        item.WasSent = true;
        connection.SendItem(item, item.SequenceNumber);
    }

    void OnReceiveMessage(IncomingNetworkMessage message)
    {
        DropAckedCacheItems(message.SequenceNumber);
        Binder.MessageInterface.ReceiveMessage(message);
    }

    void DropAckedCacheItems(int sequenceNumber)
    {
        while (m_atLeastOnceCache.First is { } first && first.Value.SequenceNumber <= sequenceNumber) m_atLeastOnceCache.RemoveFirst();
    }

    /// <summary>While the line is down, the game may be killed before the server hears of what is played.</summary>
    void SaveSoon()
    {
        if (m_savedCounter == m_messageCounter || Time.RealNowExact < m_nextSaveTime) return;

        (m_savedCounter, m_nextSaveTime) = (m_messageCounter, Time.RealNowExact + SecondsBetweenSaves);
        SaveCache();
    }

    void SaveCache()
    {
        if (m_atLeastOnceCache.Count == 0)
        {
            SessionService.ClearMessageCache();
            return;
        }
        if (m_atLeastOnceCache.Count > MostCommandsSaved) Binder.Log.Error("Over 100 messages in command cache, dropped some commands");
        var commands = m_atLeastOnceCache.Take(MostCommandsSaved)
            .Select(item => BinaryProtocolDeserializer.Deserialize(item.ProtocolByte, item.Serialize(), 0, item.Serialize().Length)).OfType<BasePlayerCommand>().ToList();
        // A setting is no place for whole players.
        commands.ForEach(static command => command.PlayerStateBefore = null);
        var bytes = MsgPackUtils.Serialize(new CachedCommands { PlayerId = GameLogic.Binder.GameState.Player.Id, Commands = commands });
        PlayerPreferences.SetString(PlayerPreferencesStringKey.PersistentConnectionCache, Convert.ToBase64String(bytes));
        PlayerPreferences.Save();
        Binder.Log.Debug($"Saved {commands.Count} commands to persistent message cache.");
    }

    void Disconnect()
    {
        m_cts?.Cancel();
        m_tcpSocketConnection?.Disconnect();
        m_backupConnection?.Disconnect();
        (m_tcpSocketConnection, m_backupConnection, m_incomingMessages) = (null, null, new());
    }

    static void OnPrimaryConnectionError(Exception fault) => Binder.Log.Error($"Error in Primary TcpSocketConnection: {fault}");
    static void OnBackupConnectionError(Exception fault) => Binder.Log.Error($"Error in Backup TcpSocketConnection: {fault}");
}
