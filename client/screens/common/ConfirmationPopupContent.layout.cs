/*
 * Builds the popup and fills the fields that OnPreShow writes to, with the switch and the button
 * wired to OnToggled and OnOk.
 */
namespace View;

partial class ConfirmationPopupContent
{
    Text m_title, m_description;
    /// <summary>
    /// Holds switch and caption, so that hiding the row takes both away.
    /// </summary>
    LinearLayout m_dontShowAgain;
    Toggle m_toggle;
    PrettyButton m_button;

    [Template("Assets/Menu/ConfirmationPopupContent")]
    static SceneObject Layout() => Ui.Screen<ConfirmationPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_dontShowAgain = Ui.Row(screen.m_toggle = Ui.Switch(false, screen.OnToggled), Ui.Caption(Loca.UiToggleDontShowAgain)),
            screen.m_button = Ui.Button("", screen.OnOk, Tone.Gold).OnEnter()),
    ]);
}
