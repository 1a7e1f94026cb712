#nullable disable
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

    /// <summary>Frames pass as they do on a fast machine; what waits for another thread gets its time.</summary>
    public static void Until(Func<bool> isDone, float seconds = 30)
    {
        // On a busy machine the game's time runs ahead of all who answer it.
        var patience = System.Diagnostics.Stopwatch.StartNew();
        for (var end = Time.RealNowExact + seconds; !isDone(); Thread.Sleep(1))
        {
            Host.Step();
            if (Time.RealNowExact > end && patience.Elapsed.TotalSeconds > 30) throw new TimeoutException("What was waited for never came");
        }
    }
}
