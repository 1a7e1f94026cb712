/*
 * Builds the screen that shows a hero: the figure in the middle, names above, worn items at both
 * sides, then worth, cards and buttons. Layout makes the tree once and stores the parts in fields
 * while it does so, so that the rest of the class can fill them. Arrange then places these parts
 * for a wide or a narrow window, called back through m_buttons.
 */
namespace View;

partial class InspectMenuContent
{
    const float CellSize = 200, CardSize = 170;

    public PrettyButton StatsButton, ChallengeButton, ReportButton;
    /// <summary>
    /// Filled by Slots while the tree is built: first the cells for s_left, then those for s_right.
    /// Whoever goes through it by index depends on that order.
    /// </summary>
    readonly List<ItemCell> m_itemCells = [];
    Text m_notice, m_friendName, m_heroName, m_guildName, m_power, m_offense, m_magic, m_defense;
    HeroTitle m_title;
    GuildEmblemCell m_emblem;
    PrettyButton m_crown;
    AnswerWait m_wait;
    RawImage m_avatar;
    LinearLayout m_names, m_leftSlots, m_rightSlots, m_worth, m_cards, m_buttons;
    CardCell m_petCell;
    CellGrid<CardCell> m_skills, m_talents;

    [Template("Assets/Menu/InspectMenuContent")]
    static SceneObject Layout() => Ui.Screen<InspectMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Glow(Tone.Gold, 1300, 0.4f).At(Align.Center, 0, 260),
        screen.m_avatar = Ui.Avatar(0),
        screen.m_names = Ui.Column(6,
            Ui.Plate(screen.m_heroName = Ui.Heading()),
            screen.m_friendName = Ui.Caption(),
            Ui.Row(10, screen.m_emblem = GuildEmblemCell.Make(56), screen.m_guildName = Ui.Caption()),
            screen.m_title = HeroTitle.Make(),
            Ui.Row(14, Ui.Icon("icon_mini_power", 84), screen.m_power = Ui.Title().Golden(), screen.m_crown = Ui.Pressable(screen.OnCrownClicked, Ui.Icon("sprite4_icon_simplecrown", 84)))),
        screen.m_leftSlots = Ui.Column(36, screen.Slots(s_left)),
        screen.m_rightSlots = Ui.Column(36, screen.Slots(s_right)),
        screen.m_worth = Ui.Row(20,
            Worth("icon_stat_attack", screen.m_offense = Ui.Label().Heavy()),
            Worth("icon_stat_magic", screen.m_magic = Ui.Label().Heavy()),
            Worth("icon_stat_health", screen.m_defense = Ui.Label().Heavy())),
        screen.m_cards = Ui.Column(24,
            Ui.Row(24, screen.m_skills = Ui.Cells(5, CardSize, Ui.CardCell).Spread(1), screen.m_petCell = Ui.CardCell(CardSize)).Arranged(static (row, isWide) => row.IsVertical = isWide),
            screen.m_talents = Ui.Cells(6, CardSize, Ui.CardCell).Spread(1)),
        screen.m_buttons = Ui.Row(24,
            screen.ReportButton = Ui.Button("", screen.OnReportClicked),
            screen.StatsButton = Ui.Button(Loca.StatsTitleShort, screen.OnStatsClicked),
            screen.ChallengeButton = Ui.Button(Loca.ChallengeDuelContentTitle, screen.OnChallengeClicked, Tone.Gold)).Gather(Align.Center).Arranged((_, isWide) => screen.Arrange(isWide)),
        (screen.m_notice = Ui.Story(UserFacingErrorUtil.GetUserFacingErrorString(UserFacingError.Inspect_ClientOutOfDate)).Wrapped(900).Aligned(Align.Center)).At(Align.Center),
        (screen.m_wait = Ui.AnswerWait()).At(Align.Center),
        Ui.CloseButton(screen.Close).Arranged(static (close, isWide) => close.At(Align.UpperRight, isWide ? -HeroMenuContent.Beside + 320 : 30, 30)),
    ]);

    /// <summary>
    /// Must run after the building, for m_buttons gets its value when the whole call chain in
    /// Layout has returned.
    /// </summary>
    void Arrange(bool isWide)
    {
        m_worth.IsVertical = m_buttons.IsVertical = isWide;
        // The opposite of the others: in a wide window skills and talents stand side by side, and
        // the row with the pet turns into a column.
        m_cards.IsVertical = !isWide;
        m_avatar.Tall(1350 * (isWide ? HeroMenuContent.WideFigure : 1)).At(Align.Center, 0, isWide ? 0 : 270);
        if (isWide)
        {
            // Places the six groups itself, so the offsets below hold for the narrow window.
            HeroMenuContent.StandAround(m_names, m_worth, m_buttons, m_leftSlots, m_rightSlots, m_cards);
            return;
        }
        m_names.At(Align.Up, 0, 40);
        m_leftSlots.At(Align.Left, 34, 300);
        m_rightSlots.At(Align.Right, 34, 300);
        m_worth.At(Align.Down, 0, 606);
        // Two rows of 170 with 24 between them take 364, so the cards end at 582, 24 short of the
        // worth at 606. A larger CardSize needs a larger offset there.
        m_cards.At(Align.Down, 0, 218);
        m_buttons.At(Align.Down, 0, 50);
    }

    Element[] Slots(ItemType[] types)
    {
        // ToArray matters: the cells are read twice below, and a lazy Select would make new ones
        // the second time, so that those in the list were not those on the screen.
        var cells = types.Select(_ => Ui.ItemCell(CellSize)).ToArray();
        m_itemCells.AddRange(cells);
        return [.. cells.Select(cell => (Element)cell)];
    }

    static LinearLayout Worth(string icon, Text value) => Ui.Card(Ui.Icon(icon, 70), value).Gather(Align.Center).Width(340);
}
