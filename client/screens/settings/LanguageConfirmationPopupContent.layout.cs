/*
 * Lays out the question asked before the language changes. Cancel only closes it, while OK runs
 * OnYes, which stores the language and resets the game. The popup itself gets no close action.
 */
namespace View;

partial class LanguageConfirmationPopupContent
{
    public PrettyButton YesButton, CancelButton;

    [Template("Assets/Menu/LanguageConfirmationPopupContent")]
    static SceneObject Layout() => Ui.Screen<LanguageConfirmationPopupContent>(screen =>
    [
        Ui.Popup(Loca.SettingsLanguageTitleLong, null,
            Ui.Story(Loca.SettingsLanguageConfirmationDescription).Wrapped().Aligned(Align.Center),
            Ui.Row(24,
                screen.CancelButton = Ui.Button(Loca.UiPromptCancel, screen.Close).Grow(),
                screen.YesButton = Ui.Button(Loca.UiPromptOk, screen.OnYes, Tone.Gold).OnEnter().Grow()).Wide()),
    ]);
}
