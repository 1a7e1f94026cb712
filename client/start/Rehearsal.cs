using System.Diagnostics;

namespace View;

/// <summary>
/// Plays the real game as a newcomer does: he waits for its start and watches his first fight. In the end it
/// tells how long he waited, and how long the picture stood still meanwhile, without the work of the graphics driver.
/// </summary>
static class Rehearsal
{
    const float Patience = 120, FightSeconds = 8;

    static readonly Stopwatch s_frame = new();
    static double s_longest;
    static long s_start;

    /// <param name="start">When the game began, by the stopwatch.</param>
    public static void Play(long start, string? until)
    {
        s_start = start;
        try { PlayUntil(until); }
        catch (TimeoutException fault) { Log.Exception(fault); }
    }

    static void PlayUntil(string? end)
    {
        Host.Hook(Phase.Input, s_frame.Restart);
        Host.Hook(Phase.Layout, static () => s_longest = Math.Max(s_longest, s_frame.Elapsed.TotalMilliseconds));
        Window.Run(0);
        Tell("First picture");
        if (end == "picture") return;

        WaitFor("the first scene", static () => !Splash.Instance.IsVisible || Splash.Instance.HasFailed);
        if (Splash.Instance.HasFailed) return;
        Tell("First scene");
        if (end == "scene") return;

        WaitFor("the first fight", static () => GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState == GameplayState.ACTION);
        Tell("First fight");
        Window.Run(FightSeconds);
        Tell("End");
    }

    static void Tell(string scene)
    {
        Console.WriteLine($"{scene} after {Stopwatch.GetElapsedTime(s_start).TotalSeconds:0.00} s; the longest frame until then took {s_longest:0} ms.");
        s_longest = 0;
    }

    static void WaitFor(string what, Func<bool> isThere)
    {
        var look = () => { Window.IsClosing |= isThere(); };
        Host.Hook(Phase.Layout, look);
        Window.Run(Patience);
        Host.Unhook(Phase.Layout, look);
        if (!Window.IsClosing) throw new TimeoutException($"Nobody saw {what} within {Patience} seconds.");
        Window.IsClosing = false;
    }
}
