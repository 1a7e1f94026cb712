using System.Collections;
using static App.QuorvAttAuthorizationStatus;

namespace App;

/// <summary>
/// Whether the player may be recognised in other games. Where he must be asked, he first reads why, and his answer is reported
/// once the game has started.
/// </summary>
public sealed class IDFAController(IConsent consent)
{
    bool m_isReported;

    public QuorvAttAuthorizationStatus Status { get; private set; } = Authorized;
    public bool ShowedPanel { get; private set; }

    /// <param name="explain">Shows the reasons, and calls back when the player has read them.</param>
    public IEnumerator ShowIDFAPanel(Action<Action> explain)
    {
        QuorvAttAuthorizationStatus? answer = null;
        consent.GetTrackingStatus(status => answer = status);
        while (answer == null) yield return null;

        if (answer == NotDetermined)
        {
            (ShowedPanel, answer) = (true, null);
            explain(() => consent.RequestTracking(status => answer = status));
            while (answer == null) yield return null;
        }
        // A platform may know more answers than the game does.
        Status = answer is <= Authorized ? answer.Value : Restricted;
    }

    /// <summary>Once, however often the game begins anew.</summary>
    public void Report()
    {
        if (!m_isReported) Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateIDFAResult($"{Status}", ShowedPanel));
        m_isReported = true;
    }
}
