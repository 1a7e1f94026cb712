/*
 * Lays out title and corner value in one row, then the text and the button, whose click reads m_go
 * at that moment and does nothing on null.
 */
namespace View;

partial class InfoTooltip
{
    Text m_title, m_text, m_cornerText;
    Image m_cornerIcon;
    PrettyButton m_way;

    [Template("Assets/Menu/InfoTooltip")]
    static SceneObject Layout() => Ui.Tooltip<InfoTooltip>(screen =>
    [
        Ui.Row(16, screen.m_title = Ui.Label(), Ui.Space(), screen.m_cornerIcon = Ui.Image(null, 56), screen.m_cornerText = Ui.Label()).Wide(),
        screen.m_text = Ui.Story().Wrapped(700).Aligned(Align.Left),
        screen.m_way = Ui.Button("", () => screen.m_go?.Invoke()),
    ]);
}
