using Engine;
using View;

/// <summary>The game as it starts on the desktop, with a save of its own.</summary>
static class RealGame
{
    public static void Start()
    {
        TitleScene.Build();
        Splash.Show().Begin();
        WaitFor(() => !Splash.Instance.IsVisible);
    }

    public static void Restart()
    {
        Host.TellQuit();
        Game.Stop();
        Start();
    }

    public static void Forget()
    {
        Files.Delete(ConfigApp.LocalPlayerProfileFile(0));
        Files.Delete(ConfigApp.LocalPlayerProfileFile(0) + ".previous");
    }

    public static void WaitFor(Func<bool> isThere)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < 60_000, $"That never happens. There is: {string.Join(" | ", Person.Reads())}");
            // The game reads its tables aside.
            if (Splash.Instance.IsVisible) Thread.Sleep(1);
            Host.Step(1 / 30f);
        }
    }
}
