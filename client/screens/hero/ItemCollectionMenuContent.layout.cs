namespace View;

partial class ItemCollectionMenuContent
{
    public PrettyButton CloseButton = null!, LuckyCharmButton = null!;
    ScrollView m_list = null!;
    Text m_count = null!;

    [Template("Assets/Menu/ItemCollectionMenuContent")]
    static SceneObject Layout() => Ui.Screen<ItemCollectionMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Panel(Ui.Space(16), screen.m_list = Ui.Scroll(36)).Fill(20, 220, 20, 130),
        Ui.Plate(Loca.ItemCollectionTitle).At(Align.Up, 0, 70),
        screen.LuckyCharmButton = Ui.IconButton("icon_mini_clover", screen.OnLuckyCharmButtonClicked, size: 104).At(Align.UpperLeft, 40, 60),
        Ui.Row(10, Ui.Icon("icon_mini_checkmark", 56), screen.m_count = Ui.Label().Golden()).At(Align.UpperRight, 60, 62),
        screen.CloseButton = Ui.Button(Loca.UiPromptClose.ToUpperLoca(), screen.Close).At(Align.Down, 0, 50),
    ]);

    CellGrid<ItemCell> AddSet(string name, ItemRarity rarity)
    {
        CellGrid<ItemCell> items = null!;
        Ui.Add(m_list.Content!, () => Ui.Column(16, Ui.Label(name).Colored(Tone.Rarities[(int)rarity].Light), items = Ui.Cells(6, 166, Ui.ItemCell)).Wide());
        return items;
    }
}
