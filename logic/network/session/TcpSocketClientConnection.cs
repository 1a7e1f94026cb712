using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using System.Threading.Channels;
using Engine;
using static Network.QueltBinaryProtocol;

namespace Network;

/// <summary>One attempt at a connection with the server. What failed is never used again: its owner makes another.</summary>
/// <param name="incomingMessages">What has arrived and is not handed on yet. Whoever takes over from this connection goes on with it.</param>
public sealed class TcpSocketClientConnection(
    string accessToken, bool secureWithSsl, ConcurrentQueue<IncomingNetworkMessage> incomingMessages, Action<IncomingNetworkMessage> receiveCallback, CancellationToken shutdownToken, int timeoutMilliseconds)
{
    static readonly TimeSpan s_longestPoll = TimeSpan.FromMilliseconds(5);

    readonly Channel<(IQueltBinaryMessage Message, int SequenceNumber)> m_outgoingMessageQueue = Channel.CreateUnbounded<(IQueltBinaryMessage, int)>(new() { SingleReader = true });
    readonly ConcurrentQueue<Exception> m_errors = new();
    readonly double m_deadline = Time.RealNowExact + timeoutMilliseconds / 1000.0;
    volatile TcpClient m_tcpClient;
    volatile QueltNetworkStream m_networkStream;
    volatile bool m_initialConnectionEstablished, m_isLate, m_faulted;

    public Guid Id { get; } = Guid.NewGuid();

    /// <summary>It will never come to life again, whoever ended it.</summary>
    public bool Faulted => m_faulted || m_initialConnectionEstablished && m_networkStream.Closed;
    public bool Connected => m_initialConnectionEstablished && !m_faulted && !m_networkStream.Closed;

    /// <summary>Connects, shakes hands, and goes on listening and sending on threads of its own.</summary>
    public Task Connect(Uri uri, bool forceIp4) => Task.Run(async () =>
    {
        try
        {
            m_tcpClient = forceIp4 ? new TcpClient(AddressFamily.InterNetwork) : CreateClient();
            m_tcpClient.NoDelay = true;
            await m_tcpClient.ConnectAsync(uri.Host, uri.Port);
            m_networkStream = new(m_tcpClient.GetStream(), secureWithSsl, shutdownToken);
            await m_networkStream.InitializeAsClient(uri.Host);
            await m_networkStream.WriteAsync(new SocketHandshake { AccessToken = accessToken, GameVersion = ConfigVersioning.CurrentSemanticVersion }, 0);
            Judge((await m_networkStream.ReadQueltNetworkMessage()).QueltBinaryMessage);
        }
        catch (Exception fault)
        {
            m_faulted = true;
            Disconnect();
            throw m_isLate ? new SocketTimeoutException($"Socket connection timed out. Underlying error: {fault.Message}", fault) : fault;
        }
        m_initialConnectionEstablished = true;
        _ = Guard(m_networkStream.Listen(incomingMessages.Enqueue, m_errors.Enqueue));
        _ = Guard(SendAll());
    });

    public void SendItem(IQueltBinaryMessage payload, int sequenceNumber) => m_outgoingMessageQueue.Writer.TryWrite((payload, sequenceNumber));

    /// <summary>Hands on what came since the last call, on the main thread. The picture does not wait for a server that talks without pause: what is left comes with the next call.</summary>
    public void Poll(Action<Exception> errorLogger)
    {
        var start = Stopwatch.GetTimestamp();
        while (HasTime() && incomingMessages.TryDequeue(out var message)) receiveCallback(message);
        while (HasTime() && m_errors.TryDequeue(out var error)) errorLogger(error);

        bool HasTime() => Stopwatch.GetElapsedTime(start) < s_longestPoll;
    }

    /// <summary>Ends an attempt that takes too long.</summary>
    public void GiveUpWhenLate()
    {
        if (m_initialConnectionEstablished || m_faulted || Time.RealNowExact < m_deadline) return;

        m_isLate = true;
        Disconnect();
    }

    public void Disconnect()
    {
        m_outgoingMessageQueue.Writer.TryComplete();
        m_networkStream?.Dispose();
        m_tcpClient?.Close();
    }

    /// <summary>Reaches servers of both kinds of address, also from a machine that knows only the old ones.</summary>
    static TcpClient CreateClient() => Socket.OSSupportsIPv6 ? new(AddressFamily.InterNetworkV6) { Client = { DualMode = true } } : new(AddressFamily.InterNetwork);

    static void Judge(IQueltBinaryMessage answer)
    {
        if (answer is InvalidHandshakeMessage refusal) throw new InvalidAccessTokenException(refusal.ErrorCode);
        if (answer is not SocketHandshake) throw new SocketProtocolException("Received a non-handshake message as the first message back from server");
    }

    async Task SendAll()
    {
        await foreach (var (message, sequenceNumber) in m_outgoingMessageQueue.Reader.ReadAllAsync()) await m_networkStream.WriteAsync(message, sequenceNumber);
    }

    async Task Guard(Task work)
    {
        try { await work; }
        catch (Exception fault)
        {
            m_errors.Enqueue(fault);
            m_faulted = true;
            Disconnect();
        }
    }
}

/// <summary>The server does not know the session any more.</summary>
public class InvalidAccessTokenException : Exception
{
    public InvalidAccessTokenException(byte error) => Error = error;
    public InvalidAccessTokenException(byte error, string message) : base(message) => Error = error;

    public byte Error { get; }
}

public class SocketTimeoutException : Exception
{
    public SocketTimeoutException(string message) : base(message) { }
    public SocketTimeoutException(string message, Exception inner) : base(message, inner) { }
}
