/*
 * Builds the panel from the cheats that are found. Layout draws the tabs and runs through
 * MakePages, which makes one scrolling page a tab and fills m_pages and m_buttons on the way;
 * ShowTab and Refresh depend on both.
 */
namespace View;

partial class CheatPopupContent
{
    const int Columns = 2;

    /// <summary>
    /// Same order and length as s_tabs, so the number of a tab is also the number of its page.
    /// </summary>
    readonly ScrollView[] m_pages = new ScrollView[s_tabs.Length];
    readonly List<(Cheat Cheat, PrettyButton Button)> m_buttons = [];
    TabBar m_tabBar = null!;
    Text m_state = null!, m_refusal = null!;

    [Template("Assets/Menu/CheatPopupContent")]
    static SceneObject Layout() => Ui.Screen<CheatPopupContent>(screen =>
    [
        Ui.Popup("CHEATS", screen.Close,
            screen.m_state = Ui.Caption(),
            screen.m_tabBar = Ui.Tabs(100, [.. s_tabs.Select(tab => ("", tab.ToUpperInvariant()))]).With(tabs => tabs.Changed += screen.ShowTab),
            Ui.Stack([.. screen.MakePages()]).Wide(),
            screen.m_refusal = Ui.Caption().Golden().Wrapped(900)),
    ]);

    IEnumerable<Element> MakePages()
    {
        var cheats = Cheat.FindAll().ToLookup(cheat => cheat.Tab);
        // A cheat with a mistyped tab would otherwise be on no page and go unnoticed. A tab
        // without cheats is no fault: the lookup gives an empty group for it.
        if (cheats.FirstOrDefault(tab => !s_tabs.Contains(tab.Key)) is { } lost)
            throw new InvalidOperationException($"\"{lost.First().Label}\" has no tab: there is no \"{lost.Key}\" but {string.Join(", ", s_tabs)}.");

        for (var i = 0; i < s_tabs.Length; i++)
            yield return m_pages[i] = Ui.Scroll(16,
                Ui.Grid(Columns, new(456, 110), 16, [.. cheats[s_tabs[i]].OrderBy(cheat => cheat.Label, StringComparer.Ordinal).Select(Button)])).Size(1000, 1400);
    }

    Element Button(Cheat cheat)
    {
        var button = Ui.Button(cheat.Text, cheat.Use).With(button => button.Text!.Sized(36));
        // Kept as a pair so that Refresh can write the caption again.
        m_buttons.Add((cheat, button));
        return button;
    }
}
