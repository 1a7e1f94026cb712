#nullable disable
using System.Net;
using System.Net.Sockets;
using App;
using Engine;
using GameLogic;
using Network;
using static Network.QueltBinaryProtocol;

/// <summary>
/// A server on this machine. It keeps players, lets them in, repeats their commands on its own copy and compares. Its rules run on
/// the game's main thread, between two frames; all that can go wrong on the way is a function that a test sets.
/// </summary>
public sealed partial class Peer : IDisposable
{
    readonly HttpListener m_http = new();
    readonly TcpListener m_tcp;
    readonly CancellationTokenSource m_end = new();
    readonly Dictionary<string, Session> m_sessions = [];

    /// <summary>It has said that what players share rests, and says so with each ping from then on.</summary>
    bool m_isUpdating;

    /// <summary>What becomes of a frame on its way: nothing is a loss, two are a duplicate, another one is a wrong one.</summary>
    public Func<IncomingNetworkMessage, IEnumerable<IncomingNetworkMessage>> Incoming { get; set; } = static frame => [frame];
    public Func<IncomingNetworkMessage, IEnumerable<IncomingNetworkMessage>> Outgoing { get; set; } = static frame => [frame];

    /// <summary>Answers in place of the rules where it gives something: a status, a kind of content and a body.</summary>
    public Func<string, byte[], (int Status, string ContentType, byte[] Body)?> Answer { get; set; } = static (_, _) => null;

    public ServerEntry Entry { get; }

    /// <param name="place">Where it listens; on free ports when none is given.</param>
    public Peer(ServerEntry place = null)
    {
        m_tcp = new(IPAddress.Loopback, place?.SocketUri.Port ?? 0);
        m_tcp.Start();
        if (place != null)
        {
            m_http.Prefixes.Add(place.Uri.AbsoluteUri);
            m_http.Start();
        }
        Entry = place ?? new() { Id = "peer", Name = "Peer", Description = "On this machine", Uri = ListenOnFreePort(), SocketUri = new($"http://127.0.0.1:{((IPEndPoint)m_tcp.LocalEndpoint).Port}") };
        _ = Task.Run(TakeRequests);
        _ = Task.Run(TakeConnections);
    }

    /// <summary>Ends all connections that stand.</summary>
    public void Cut()
    {
        foreach (var session in m_sessions.Values) session.Stream?.Dispose();
    }

    public void Dispose()
    {
        m_end.Cancel();
        Cut();
        m_tcp.Stop();
        m_http.Close();
    }

    /// <summary>The listener takes no free port by itself, and another program may take the one that was just free.</summary>
    Uri ListenOnFreePort()
    {
        while (true)
        {
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            var address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
            probe.Stop();
            m_http.Prefixes.Clear();
            m_http.Prefixes.Add(address);
            try
            {
                m_http.Start();
                return new(address);
            }
            catch (HttpListenerException) { }
        }
    }

    async Task TakeRequests()
    {
        while (!m_end.IsCancellationRequested)
        {
            HttpListenerContext context;
            try { context = await m_http.GetContextAsync(); }
            catch (Exception) when (m_end.IsCancellationRequested) { return; }

            var body = new MemoryStream();
            await context.Request.InputStream.CopyToAsync(body);
            var path = context.Request.Url.AbsolutePath;
            Host.Post(() =>
            {
                var (status, type, answer) = Answer(path, body.ToArray()) ?? Serve(path, body.ToArray());
                _ = Task.Run(() => Reply(context.Response, status, type, answer));
            });
        }
    }

    static async Task Reply(HttpListenerResponse response, int status, string type, byte[] body)
    {
        try
        {
            (response.StatusCode, response.ContentType, response.ContentLength64) = (status, type, body.Length);
            await response.OutputStream.WriteAsync(body);
            response.Close();
        }
        catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException) { }
    }

    async Task TakeConnections()
    {
        while (!m_end.IsCancellationRequested)
        {
            try { _ = Welcome(await m_tcp.AcceptTcpClientAsync()); }
            catch (Exception) when (m_end.IsCancellationRequested) { return; }
        }
    }

    async Task Welcome(TcpClient client)
    {
        client.NoDelay = true;
        using var stream = new QueltNetworkStream(client.GetStream(), secured: false, m_end.Token);
        try
        {
            if ((await stream.ReadQueltNetworkMessage()).QueltBinaryMessage is not SocketHandshake greeting) return;

            if (!m_sessions.TryGetValue(greeting.AccessToken, out var session))
            {
                await stream.WriteAsync(new InvalidHandshakeMessage { ErrorCode = 1 }, -1);
                return;
            }
            // Whoever has read the greeting may be written to at once.
            Host.Post(() =>
            {
                session.Stream = stream;
                session.Connections++;
                Write(session, new SocketHandshake(), session.LastFrame);
            });
            await stream.Listen(frame => Host.Post(() => Receive(session, stream, frame)), static fault => Log.Error($"The peer cannot read: {fault.Message}"));
        }
        catch (SocketClosedException) { }
    }

    void Receive(Session session, QueltNetworkStream stream, IncomingNetworkMessage frame)
    {
        if (stream.Closed || stream != session.Stream) return;

        var passed = Incoming(frame).ToList();
        // A socket loses nothing in the middle: this connection is broken, and the next one brings all that is missing.
        if (passed.Count == 0 && ClientToServer.GetMessageDeliverySemantic(frame.QueltBinaryMessage.ProtocolByte) == MessageDeliverySemantic.AtLeastOnce) stream.Dispose();
        foreach (var (number, message) in passed.Select(static one => (one.SequenceNumber, one.QueltBinaryMessage)))
        {
            // The answer already confirms what it answers.
            session.LastFrame = Math.Max(session.LastFrame, number);
            Obey(session, message);
        }
    }

    /// <summary>One after another, as a socket wants it.</summary>
    public void Send(Session session, IQueltBinaryMessage message)
    {
        m_isUpdating |= message is SharedOnlineFeaturesDisabledMessage;
        foreach (var frame in Outgoing(new(session.LastFrame, message))) Write(session, frame.QueltBinaryMessage, frame.SequenceNumber);
    }

    static void Write(Session session, IQueltBinaryMessage message, int number)
    {
        var (stream, payload) = (session.Stream, new WrittenMessage(message));
        session.Sending = session.Sending.ContinueWith(async _ =>
        {
            try { await stream.WriteAsync(payload, number); }
            catch (Exception fault) when (fault is SocketClosedException or ObjectDisposedException) { }
        }, TaskScheduler.Default).Unwrap();
    }

    /// <summary>One login. Frames are counted across its connections.</summary>
    public sealed class Session(string token, Account account)
    {
        public string Token => token;
        public Account Account => account;
        public QueltNetworkStream Stream { get; set; }
        public Task Sending { get; set; } = Task.CompletedTask;

        /// <summary>The last frame that is done with; none yet is -1.</summary>
        public int LastFrame { get; set; } = -1;

        public int Connections { get; set; }
    }
}
