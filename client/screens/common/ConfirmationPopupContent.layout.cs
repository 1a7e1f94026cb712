namespace View;

partial class ConfirmationPopupContent
{
    Text m_title = null!, m_description = null!;
    LinearLayout m_dontShowAgain = null!;
    Toggle m_toggle = null!;
    PrettyButton m_button = null!;

    [Template("Assets/Menu/ConfirmationPopupContent")]
    static SceneObject Layout() => Ui.Screen<ConfirmationPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_dontShowAgain = Ui.Row(screen.m_toggle = Ui.Switch(false, screen.OnToggled), Ui.Caption(Loca.UiToggleDontShowAgain)),
            screen.m_button = Ui.Button("", screen.OnOk, Tone.Gold).OnEnter()),
    ]);
}
