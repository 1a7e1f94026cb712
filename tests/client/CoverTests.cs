/*
 * Checks the two things that cover the screen for a while: the waiting notice of a blocking
 * operation and the curtains between screens. The constructor puts a button named Behind under
 * them. While something covers it, Person.Click throws, and afterwards m_clicks shows that the
 * click got through.
 */
using Binder = View.Binder;

/// <summary>What lies over all screens for a while, and goes again.</summary>
public sealed class CoverTests
{
    int m_clicks;

    public CoverTests()
    {
        Screen.Resize(1600, 900);
        Game.Start();
        ViewContext.Start();
        App.Binder.BlockingOperationHolder = new SceneObject("Waiting").Add<BlockingOperationHolder>();
        Ui.Show(() => [Ui.Column(Ui.Button("Behind", () => m_clicks++)).Top(40)]);
        Host.Step();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_waits_can_touch_nothing_until_it_is_over(bool stoodStill)
    {
        // The operation pauses time itself, so it has to remember whether time stood still before
        // and restore just that.
        GameLogic.Binder.TimeSystem.Pause(stoodStill);
        var operation = new BlockingOperation("Counting stars");
        App.Binder.BlockingOperationHolder.StartNewOperation(operation);
        // The notice is held back at first: unseen after 0.05 seconds, visible at 0.2.
        Person.Wait(0.05f);
        Assert.False(Person.Sees("Counting stars"));
        Person.Wait(0.15f);
        Assert.True(Person.Sees("Counting stars"));
        Assert.True(GameLogic.Binder.TimeSystem.IsPaused);
        Assert.Throws<InvalidOperationException>(() => Person.Click("Behind"));

        operation.Fail(UserFacingError.SessionError_CommandAckFailed);
        Person.Wait(5);
        Person.Click("OK");
        Person.Click("Behind");
        Assert.Equal((1, stoodStill), (m_clicks, GameLogic.Binder.TimeSystem.IsPaused));
        Assert.True(App.Binder.BlockingOperationHolder.CanStartNewOperation);
    }

    [Fact]
    public void Curtains_cover_a_wide_window_and_leave_nothing_behind()
    {
        // Opening the panels draws the curtains over the screen, and closing them takes them away.
        Binder.ScreenTransitionEffect.OpenPanels();
        Person.Wait(0.3f);
        Assert.Throws<InvalidOperationException>(() => Person.Click("Behind"));
        Binder.ScreenTransitionEffect.ClosePanels();
        Person.Wait(0.3f);
        Person.Click("Behind");
        Assert.Equal(1, m_clicks);
    }
}
