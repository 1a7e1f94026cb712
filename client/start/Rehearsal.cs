using System.Diagnostics;

namespace View;

/// <summary>
/// Plays the real game as a newcomer does: he waits for its start, presses Enter and watches his first fight. In the end it
/// tells how long he waited, and how long the picture stood still meanwhile, without the work of the graphics driver.
/// </summary>
static class Rehearsal
{
    const float Patience = 120, FightSeconds = 8;

    static readonly Stopwatch s_frame = new();
    static double s_longest;

    public static void Play()
    {
        Host.Hook(Phase.Input, s_frame.Restart);
        Host.Hook(Phase.Layout, static () => s_longest = Math.Max(s_longest, s_frame.Elapsed.TotalMilliseconds));
        Window.Run(0);
        Tell("First picture");
        WaitFor("the home screen", static () => !Splash.Instance.IsVisible);
        Tell("Home");
        Input.Press(Keys.Enter);
        WaitFor("the first fight", static () => GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState == GameplayState.ACTION);
        Tell("First fight");
        Window.Run(FightSeconds);
        Tell("End");
    }

    static void Tell(string scene)
    {
        Console.WriteLine($"{scene} after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s; the longest frame until then took {s_longest:0} ms.");
        s_longest = 0;
    }

    static void WaitFor(string what, Func<bool> isThere)
    {
        for (var end = Time.RealNow + Patience; !isThere(); Window.Run(0.1f))
            if (Time.RealNow > end) throw new TimeoutException($"Nobody saw {what} within {Patience} seconds.");
    }
}
