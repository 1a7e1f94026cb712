/*
 * Builds the collection screen and the places for its sets. Layout makes an empty scrolled board,
 * and AddSet later puts a heading and an empty grid on it for one set, in a line chosen by
 * PlaceFor. The nesting is grid, column, line, and ShowKnownSets climbs those two parents.
 */
namespace View;

partial class ItemCollectionMenuContent
{
    const int InARow = 6;

    public PrettyButton CloseButton, LuckyCharmButton;
    ScrollView m_list;
    /// <summary>
    /// The last line, while it holds a single small set and has room for another; otherwise null.
    /// </summary>
    LinearLayout? m_halfLine;
    Text m_count;

    [Template("Assets/Menu/ItemCollectionMenuContent")]
    static SceneObject Layout() => Ui.Screen<ItemCollectionMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Board(Ui.Space(16), screen.m_list = Ui.Scroll(36)),
        Ui.Plate(Loca.ItemCollectionTitle).At(Align.Up, 0, 70),
        screen.LuckyCharmButton = Ui.IconButton("icon_mini_clover", screen.OnLuckyCharmButtonClicked, size: 104).At(Align.UpperLeft, 40, 60),
        Ui.Row(10, Ui.Icon("icon_mini_checkmark", 56), screen.m_count = Ui.Label().Golden()).At(Align.UpperRight, 60, 62),
        screen.CloseButton = Ui.Button(Loca.UiPromptClose, screen.Close).At(Align.Down, 0, 50),
    ]);

    CellGrid<ItemCell> AddSet(string name, ItemRarity rarity, int count)
    {
        CellGrid<ItemCell> items = null!;
        Ui.Add(PlaceFor(count), () => Ui.Column(16, Ui.Label(name).Colored(Tone.Rarities[(int)rarity].Light), items = Ui.Cells(InARow, 166, Ui.ItemCell)).Width(count > InARow ? 0 : 1116));
        // Works because the builder above has already run and set items.
        if (count > InARow) items.Spread(2 * InARow);
        return items;
    }

    /// <summary>In a wide window two small sets share a line.</summary>
    Transform PlaceFor(int count)
    {
        if (count <= InARow && m_halfLine is { } half)
        {
            m_halfLine = null;
            return half.Transform;
        }
        var line = Ui.Add(m_list.Content!, () => Ui.Column(36).Abreast(110).Wide());
        // With sets of 6, 10 and 5 items, the 10 closes the line of the 6, so the 5 begins a new
        // one and the order is kept.
        m_halfLine = count <= InARow ? line : null;
        return line.Transform;
    }
}
