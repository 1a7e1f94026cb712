/*
 * Builds the hero screen and places its parts for wide and narrow windows. Layout makes the
 * elements and sets the fields on the way; the hook on its last row calls Arrange with the shape
 * of the window. Arrange turns and places the groups, through StandAround in a wide window, and
 * ends with PlaceAvatar, which also asks whether there is a pet. StandAround touches no field and
 * works on whatever groups it is given.
 */
namespace View;

partial class HeroMenuContent
{
    const int MostBoosts = 4;
    const float CellSize = 182;

    /// <summary>In a wide window: how far from the middle what is written stands, and how much larger the hero is.</summary>
    internal const float Beside = 1200, WideFigure = 1.45f;

    public PrettyButton CollectionButton, SkillsButton, TalentsButton, CustomizeButton, SmithButton, LoadoutButton, StatsButton, InventoryButton, SettingsButton, LettersButton;
    public PrettyButton PetsButton => m_petCell.Button;
    /// <summary>
    /// Holds the cells of s_left first and then those of s_right, because Layout calls Slots in
    /// that order. A cell is not told its item type here, so only its position ties it to one.
    /// </summary>
    readonly List<ItemCell> m_itemCells = [];
    RawImage m_avatar;
    LinearLayout m_names, m_leftSlots, m_rightSlots, m_worth, m_ways, m_lists;
    CardCell m_petCell;
    Text m_playerName, m_offense, m_magic, m_defense;
    Counter m_power;
    HeroTitle m_title;
    PrettyButton m_guild;
    GuildEmblemCell m_emblem;
    Text m_guildName;
    CellGrid<RewardCell> m_boosts;

    /// <summary>
    /// The elements are made from top to bottom, and swapping the two calls of Slots would change
    /// the order of m_itemCells. Arranged is called on the last row before that row is assigned to
    /// m_lists, so Arrange, which uses m_lists, has to run after that.
    /// </summary>
    [Template("Assets/Menu/HeroMenuContent")]
    static SceneObject Layout() => Ui.Screen<HeroMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Glow(Tone.Gold, 1500, 0.4f).At(Align.Center, 0, 180),
        screen.m_avatar = Ui.Avatar(0, screen.OnAvatarClicked),
        screen.m_names = Ui.Column(6,
            Ui.Row(16,
                Ui.Plate(screen.m_playerName = Ui.Heading()).With(_ => screen.m_playerName.MostWidth = 560),
                screen.CustomizeButton = Ui.IconButton("icon_mini_cosmetic", HeroNamingPopupContent.Open, size: 92)),
            screen.m_guild = Ui.Pressable(() => Binder.NavHud.Show(NavHud.TAB_IDX_GUILD), Ui.Row(12, screen.m_emblem = GuildEmblemCell.Make(64), screen.m_guildName = Ui.Label())),
            screen.m_title = HeroTitle.Make(OnTitleClicked),
            Ui.Row(36,
                Ui.Pressable(screen.OnPowerTooltipClicked, Ui.Row(14, Ui.Icon("icon_mini_power", 96), (screen.m_power = Ui.Title().Golden().Counting()).Text)),
                screen.m_boosts = Ui.Cells(MostBoosts, 92, Ui.Reward))),
        screen.SettingsButton = Ui.IconButton("icon_mini_settings", PreferencesPopupContent.Open, size: 110).Named("Settings"),
        screen.LettersButton = Ui.IconButton("sprite_mail_closed", screen.OnCommunicationButtonClicked, size: 110).Named("Letters"),
        screen.m_leftSlots = Ui.Column(44, Slots(screen, s_left)),
        screen.m_rightSlots = Ui.Column(44, Slots(screen, s_right)),
        screen.m_worth = Ui.Row(20,
            Worth("icon_stat_attack", screen.OnOffenseTooltipClicked, screen.m_offense = Ui.Label().Heavy().Sized(50)),
            Worth("icon_stat_magic", screen.OnMagicTooltipClicked, screen.m_magic = Ui.Label().Heavy().Sized(50)),
            Worth("icon_stat_health", screen.OnDefenseTooltipClicked, screen.m_defense = Ui.Label().Heavy().Sized(50))).Gather(Align.Center),
        screen.m_ways = Ui.Row(26,
            screen.CollectionButton = Way("sprite4_icon_mystery_random", Loca.ItemCollectionTitle, static () => ItemCollectionMenuContent.Open()),
            screen.SkillsButton = Way("sprite_skill003", Loca.SkillsTitle, screen.OnSkillsClicked),
            screen.TalentsButton = Way("sprite_talent_bloodlust", Loca.TalentsTitle, screen.OnTalentsClicked),
            Ui.Column(8, screen.m_petCell = Ui.CardCell(190), Ui.Pressable(screen.OnPetsClicked, Ui.Label(Loca.PetsTitle))),
            screen.SmithButton = Way("icon_smith", Loca.BlacksmithTitle, screen.OnSmithClicked)).Gather(Align.Center),
        screen.m_lists = Ui.Row(26,
            screen.LoadoutButton = Ui.Button(Loca.LoadoutTitle, screen.OnLoadoutButtonClicked).With(Small),
            screen.StatsButton = Ui.Button(Loca.StatsTitleShort, OnStatsClicked).With(Small),
            screen.InventoryButton = Ui.Button(Loca.ResourceInventoryTitle, InventoryPopupContent.Open).With(Small)).Arranged((_, isWide) => screen.Arrange(isWide)),
    ]);

    /// <summary>
    /// Both branches place the same eight parts, so a change of shape leaves nothing where the
    /// other shape had put it.
    /// </summary>
    void Arrange(bool isWide)
    {
        // These three are made as rows and become columns in a wide window; the names and the
        // slots are columns in both shapes.
        m_worth.IsVertical = m_ways.IsVertical = m_lists.IsVertical = isWide;
        if (isWide)
        {
            // All six arguments have the same type, so the compiler does not notice a swap:
            // m_lists goes in as buttons, m_ways as cards.
            StandAround(m_names, m_worth, m_lists, m_leftSlots, m_rightSlots, m_ways);
            // They stand at 1200 + 240 = 1440 and 1200 + 90 = 1290, that is 150 apart, which
            // leaves 40 between two buttons of 110.
            SettingsButton.At(Align.Up, Beside + 240, 40);
            LettersButton.At(Align.Up, Beside + 90, 40);
        }
        else
        {
            m_names.At(Align.Up, 0, 60);
            // Worth, ways and lists are stacked from the lower edge at 488, 204 and 40. Whoever
            // makes one of them higher must move those above it.
            m_worth.At(Align.Down, 0, 488);
            m_ways.At(Align.Down, 0, 204);
            m_lists.At(Align.Down, 0, 40);
            m_leftSlots.At(Align.Left, 24, 220);
            m_rightSlots.At(Align.Right, 24, 220);
            SettingsButton.At(Align.UpperRight, 36, 40);
            LettersButton.At(Align.UpperLeft, 36, 40);
        }
        // Without a pet he is 1500 tall in a narrow window and 1500 * 1.45 = 2175 in a wide one;
        // with a pet 1400 and 2030.
        PlaceAvatar();
    }

    /// <summary>In a wide window what is written stands beside a hero, who gets the whole height.</summary>
    internal static void StandAround(LinearLayout names, LinearLayout worth, LinearLayout buttons, LinearLayout leftSlots, LinearLayout rightSlots, LinearLayout cards)
    {
        // Names, worth and buttons share -Beside and so form one column at the top, the middle and
        // the bottom; the cards stand equally far on the other side.
        names.At(Align.Up, -Beside, 60);
        worth.At(Align.Center, -Beside);
        buttons.At(Align.Down, -Beside, 60);
        leftSlots.At(Align.Left, -180);
        rightSlots.At(Align.Right, -180);
        cards.At(Align.Center, Beside);
    }

    /// <summary>Two need more room than one, and the highest hat leaves his power to read.</summary>
    void PlaceAvatar() => m_avatar.Tall((Pet == null ? 1500 : 1400) * (WindowShape.IsWide ? WideFigure : 1)).At(Align.Center, 0, WindowShape.IsWide ? 0 : Pet == null ? 173 : 205);

    static Element[] Slots(HeroMenuContent screen, ItemType[] types)
    {
        // The array is needed because the cells are used twice: a lazy query would make new ones
        // for the return, and m_itemCells would hold cells that are not on the screen.
        var cells = types.Select(_ => Ui.ItemCell(CellSize)).ToArray();
        screen.m_itemCells.AddRange(cells);
        return [.. cells.Select(cell => (Element)cell)];
    }

    /// <summary>
    /// The fixed width keeps the cards equally broad, however long their figures are.
    /// </summary>
    static PrettyButton Worth(string icon, Action onClick, Text value) => Ui.Pressable(onClick, Ui.Card(Ui.Icon(icon, 78), value).Gather(Align.Center).Width(340));
    /// <summary>
    /// Needs a button that has a text; without one this throws.
    /// </summary>
    static void Small(PrettyButton button) => button.Wide().Text!.Sized(38);

    static PrettyButton Way(string icon, string name, Action onClick)
    {
        // Kept in a variable because it goes into the column and also becomes the button's Icon.
        var picture = Ui.Icon(icon, 190);
        return Ui.Pressable(onClick, Ui.Column(8, picture, Ui.Label(name))).With(way => way.Icon = picture);
    }
}
