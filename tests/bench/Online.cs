using System.Diagnostics;

namespace Bench;

/// <summary>What a server costs the player who is on it, without the way to it.</summary>
static class Online
{
    const int Rounds = 5, Clicks = 50;

    [Measure("Server: from a click to its confirmation", Unit.Milliseconds, atMost: 5)]
    static object Confirmation()
    {
        using var peer = new Peer();
        SessionScene.Boot(peer.Entry);
        var best = Enumerable.Range(0, Rounds).Min(static _ => Enumerable.Range(0, Clicks).Select(static _ => Click()).Order().ElementAt(Clicks / 2));
        Leave();
        return best;
    }

    static double Click()
    {
        var start = Stopwatch.GetTimestamp();
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdToggleTorvaneMode());
        // A step takes about as long as it says, or else the next ping would confirm the click.
        while (Network.Binder.PersistentConnection.UnconfirmedCount > 0) Host.Step(0.000001f);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    [Measure("Server: login of a late player", Unit.Milliseconds, atMost: 500)]
    static object Login() => NewProcess.Time(LogIn);

    /// <summary>For the first time since the start, as players do. The server makes him up meanwhile.</summary>
    static double LogIn()
    {
        Host.ClaimThread();
        using var peer = new Peer { Prepare = Players.MakeLate };
        SessionScene.Begin(peer.Entry);
        SessionScene.Until(static () => Network.Binder.SessionService is { Status: Network.SessionService.SessionStatus.WaitingForResponse });
        var start = Stopwatch.GetTimestamp();
        SessionScene.Until(SessionScene.IsIn);
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Leave();
        return time;
    }

    static void Leave()
    {
        Game.Stop();
        Network.ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
    }
}
