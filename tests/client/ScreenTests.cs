/// <summary>A new player before a small window, for tests that use nothing but the screens.</summary>
public abstract class ScreenTests
{
    protected Player Player { get; }

    protected ScreenTests()
    {
        Screen.Resize(540, 960);
        Player = Game.Start();
        ViewContext.Start();
    }
}
