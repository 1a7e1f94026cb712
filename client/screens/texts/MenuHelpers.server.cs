using System.Collections;

namespace View;

// What must be agreed with a server. Who plays by himself waits for nobody: it happens at once.
partial class MenuHelpers
{
    /// <summary>Only when the server hears; otherwise the player is told.</summary>
    public static void WithServer(Action then) => App.Binder.AppContext.ValidateConnection(waitForTransit: true, hears =>
    {
        if (hears) then();
    });

    /// <summary>When the server has done the last command as well.</summary>
    public static void WhenConfirmed(Action then)
    {
        if (GameLogic.Binder.PlayerCommandProcessor.PendingAckForCommand) Binder.MenuSystem.StartRoutine(Wait());
        else then();

        IEnumerator Wait()
        {
            while (GameLogic.Binder.PlayerCommandProcessor.PendingAckForCommand || Binder.BlockingSpinnerOverlay.IsVisible) yield return null;
            then();
        }
    }
}
