/*
 * Holds the game paused while it counts down in real seconds, then closes itself. OnPreShow starts
 * the pause, OnShow counts, and OnCleanup ends the pause; the two calls must stay paired.
 */
using System.Collections;

namespace View;

/// <summary>Gives the player a few seconds to find his place in the fight again; until then it stands still.</summary>
public sealed class ResumeGameCountdownPopupContent : MenuContent
{
    Text m_label, m_countdown;
    int m_countdownSeconds;

    public readonly record struct InputParameters(string Label, int CountdownSeconds);

    protected override void OnPreShow(object? parameter)
    {
        if (parameter is InputParameters given) (m_label.Value, m_countdownSeconds) = (given.Label, given.CountdownSeconds);
        m_countdown.Value = "";
        GameLogic.Binder.TimeSystem?.Pause(true);
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        // A count of 3 shows 3, 2 and 1, a second each; 0 or less shows no number.
        for (var left = m_countdownSeconds; left >= 1; left--)
        {
            m_countdown.Value = $"{left}";
            yield return Wait.RealSeconds(1);
        }
        while (MenuSystem.InTransition) yield return null;
        Close();
    }

    /// <summary>
    /// Released here and not after the count, so that the pause does not depend on the countdown
    /// reaching its end.
    /// </summary>
    protected override void OnCleanup() => GameLogic.Binder.TimeSystem?.Pause(false);

    [Template("Assets/Menu/ResumeGameCountdownPopupContent")]
    static SceneObject Layout() => Ui.Screen<ResumeGameCountdownPopupContent>(screen =>
    [
        Ui.Column(30, screen.m_label = Ui.Heading(), screen.m_countdown = Ui.Title().Golden().Sized(300)).Gather(Align.Center).At(Align.Center),
    ]);
}
