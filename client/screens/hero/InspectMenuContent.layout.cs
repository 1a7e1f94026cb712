namespace View;

partial class InspectMenuContent
{
    const float CellSize = 200, CardSize = 170;

    public PrettyButton StatsButton = null!, ChallengeButton = null!;
    readonly List<ItemCell> m_itemCells = [];
    Text m_heroName = null!, m_guildName = null!, m_power = null!, m_offense = null!, m_magic = null!, m_defense = null!;
    HeroTitle m_title = null!;
    CardCell m_petCell = null!;
    CellGrid<CardCell> m_skills = null!, m_talents = null!;

    [Template("Assets/Menu/InspectMenuContent")]
    static SceneObject Layout() => Ui.Screen<InspectMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Glow(Tone.Gold, 1300, 0.4f).At(Align.Center, 0, 260),
        Ui.Avatar(1350).At(Align.Center, 0, 270),
        Ui.Column(6,
            Ui.Plate(screen.m_heroName = Ui.Heading()),
            screen.m_guildName = Ui.Caption(),
            screen.m_title = HeroTitle.Make(),
            Ui.Row(14, Ui.Icon("icon_mini_power", 84), screen.m_power = Ui.Title().Golden())).At(Align.Up, 0, 40),
        Ui.Column(36, screen.Slots(s_left)).At(Align.Left, 34, 300),
        Ui.Column(36, screen.Slots(s_right)).At(Align.Right, 34, 300),
        Ui.Column(24,
            Ui.Row(20, Worth("icon_stat_attack", screen.m_offense = Ui.Label().Heavy()), Worth("icon_stat_magic", screen.m_magic = Ui.Label().Heavy()), Worth("icon_stat_health", screen.m_defense = Ui.Label().Heavy())),
            Ui.Row(24, screen.m_skills = Ui.Cells(5, CardSize, Ui.CardCell), screen.m_petCell = Ui.CardCell(CardSize)),
            screen.m_talents = Ui.Cells(6, CardSize, Ui.CardCell),
            Ui.Row(24, screen.StatsButton = Ui.Button(Loca.StatsTitleShort.ToUpperLoca(), screen.OnStatsClicked), screen.ChallengeButton = Ui.Button(Loca.ChallengeDuelContentTitle.ToUpperLoca(), screen.OnChallengeClicked, Tone.Gold))).At(Align.Down, 0, 50),
        Ui.CloseButton(screen.Close).At(Align.UpperRight, 30, 30),
    ]);

    Element[] Slots(ItemType[] types)
    {
        var cells = types.Select(_ => Ui.ItemCell(CellSize)).ToArray();
        m_itemCells.AddRange(cells);
        return [.. cells.Select(cell => (Element)cell)];
    }

    static LinearLayout Worth(string icon, Text value) => Ui.Card(Ui.Icon(icon, 70), value).Gather(Align.Center).Width(340);
}
