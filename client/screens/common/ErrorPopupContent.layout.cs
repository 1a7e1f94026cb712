/*
 * Builds the popup without a close action in its frame, so the way out inside it is the button,
 * which calls OnButton.
 */
namespace View;

partial class ErrorPopupContent
{
    Text m_title, m_errorText;
    Image m_spinner;
    /// <summary>
    /// Made with an icon because OnPreShow relies on it having one.
    /// </summary>
    PrettyButton m_button;

    [Template("Assets/Menu/ErrorPopupContent")]
    static SceneObject Layout() => Ui.Screen<ErrorPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), null,
            screen.m_spinner = Ui.Spinner(),
            screen.m_errorText = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_button = Ui.Button("", screen.OnButton, Tone.Gold, "icon_mini_checkmark").OnEnter()),
    ]);
}
