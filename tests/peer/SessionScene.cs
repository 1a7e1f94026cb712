#nullable disable
using System.Net;
using System.Net.Sockets;
using App;
using Engine;
using Network;

/// <summary>The game that runs in this process, on a server that runs here too.</summary>
public static class SessionScene
{
    public static void Begin(ServerEntry server)
    {
        Game.Stop();
        ServerSelection.SelectedServer = server;
        new SceneObject("App").Add<App.AppContext>().Boot();
    }

    /// <summary>The game starts over as a player does it; another server when one is given.</summary>
    public static void Restart(ServerEntry server = null)
    {
        if (server == null) App.Binder.AppContext.HardReset();
        else App.Binder.AppContext.MoveTo(server);
        Until(() => !App.Binder.AppContext.ContextInitializationComplete);
        Until(IsIn);
    }

    public static bool IsIn() => Network.Binder.SessionService is { LoggedIn: true } && App.Binder.AppContext.ContextInitializationComplete;

    /// <summary>Returns when the player is in.</summary>
    public static void Boot(ServerEntry server)
    {
        Begin(server);
        Until(IsIn);
    }

    /// <summary>Frames pass as they do on a fast machine, and never ahead of those who answer the game, however busy it is.</summary>
    public static void Until(Func<bool> isDone, float seconds = 30)
    {
        var patience = System.Diagnostics.Stopwatch.StartNew();
        for (var end = Time.RealNowExact + seconds; !isDone();)
        {
            Host.Step(Others.TakeTurn() ? 1f / 60 : 0.001f);
            if (Time.RealNowExact > end && patience.Elapsed.TotalSeconds > 30) throw new TimeoutException("What was waited for never came");
        }
    }

    /// <summary>The threads on which the server and both ends of the line work.</summary>
    static class Others
    {
        static readonly Socket s_caller = Connect();

        /// <summary>Whoever has something to do comes before the answer to a call that goes the same way. False when somebody needs longer.</summary>
        public static bool TakeTurn()
        {
            Thread.Sleep(1);
            ThreadPool.GetMaxThreads(out var all, out _);
            ThreadPool.GetAvailableThreads(out var free, out _);
            s_caller.Send([1]);
            s_caller.Receive(new byte[1]);
            return all - free <= (Thread.CurrentThread.IsThreadPoolThread ? 1 : 0);
        }

        static Socket Connect()
        {
            using var door = new TcpListener(IPAddress.Loopback, 0);
            door.Start();
            var caller = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            caller.Connect(door.LocalEndpoint);
            _ = Echo(door.AcceptSocket());
            return caller;
        }

        /// <summary>Never on the game's own thread, which waits for it.</summary>
        static async Task Echo(Socket socket)
        {
            socket.NoDelay = true;
            for (var word = new byte[1]; await socket.ReceiveAsync(word).ConfigureAwait(false) > 0;) await socket.SendAsync(word).ConfigureAwait(false);
        }
    }
}
