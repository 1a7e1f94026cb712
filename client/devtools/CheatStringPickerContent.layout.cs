/*
 * Lays out the picker: a title, a line to write in with its OK button, and a scrolling list that
 * Offer refills at each change of the line.
 */
namespace View;

partial class CheatStringPickerContent
{
    public InputField CustomInput = null!;
    CellGrid<PrettyButton> m_values = null!;
    Text m_title = null!;

    [Template("Assets/Menu/CheatStringPickerContent")]
    static SceneObject Layout() => Ui.Screen<CheatStringPickerContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Row(16, screen.CustomInput = Ui.Input("Another value").With(input => input.Changed += screen.Offer).Grow(), Ui.Button("OK", screen.OnWritten, Tone.Gold).OnEnter()).Wide(),
            Ui.Scroll(screen.m_values = Ui.Rows(12, screen.MakeValue)).Size(900, 1000)),
    ]);

    PrettyButton MakeValue()
    {
        var button = Ui.Button("").Wide();
        // Reads the caption at the moment of the click, because Offer gives the buttons their
        // values only after they are made.
        button.Clicked += () => Choose(button.Text!.Value);
        return button;
    }
}
