/*
 * Lays out the question over a row of two buttons, the left one golden and tied to Enter.
 */
namespace View;

partial class YesNoPopupContent
{
    public PrettyButton LeftButton, RightButton;
    Text m_title, m_description;
    PrettyButton m_close;

    /// <summary>
    /// The popup itself gets no close action; the separate button calls OnBack instead, and
    /// OnPreShow can hide it.
    /// </summary>
    [Template("Assets/Menu/YesNoPopupContent")]
    static SceneObject Layout() => Ui.Screen<YesNoPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), null,
            screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
            Ui.Row(24,
                screen.LeftButton = Ui.Button("", screen.OnLeft, Tone.Gold).OnEnter().Grow(),
                screen.RightButton = Ui.Button("", screen.OnRight).Grow()).Wide(),
            screen.m_close = Ui.CloseButton(screen.OnBack)),
    ]);
}
