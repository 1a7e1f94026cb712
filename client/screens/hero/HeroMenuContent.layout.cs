namespace View;

partial class HeroMenuContent
{
    const int MostBoosts = 4;

    /// <summary>Two need more room than one.</summary>
    const float CellSize = 214, AloneSize = 1600, WithPetSize = 1400;

    public PrettyButton CollectionButton = null!, SkillsButton = null!, TalentsButton = null!, CustomizeButton = null!, SmithButton = null!, LoadoutButton = null!, StatsButton = null!, InventoryButton = null!, SettingsButton = null!;
    public PrettyButton PetsButton => m_petCell.Button;
    readonly List<ItemCell> m_itemCells = [];
    RawImage m_avatar = null!;
    CardCell m_petCell = null!;
    Text m_playerName = null!, m_offense = null!, m_magic = null!, m_defense = null!;
    Counter m_power = null!;
    HeroTitle m_title = null!;
    CellGrid<RewardCell> m_boosts = null!;

    [Template("Assets/Menu/HeroMenuContent")]
    static SceneObject Layout() => Ui.Screen<HeroMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Glow(Tone.Gold, 1500, 0.4f).At(Align.Center, 0, 180),
        screen.m_avatar = Ui.Avatar(AloneSize).At(Align.Center, 0, 205),
        Ui.Column(6,
            Ui.Row(16, Ui.Plate(screen.m_playerName = Ui.Heading()), screen.CustomizeButton = Ui.IconButton("icon_mini_cosmetic", screen.OnCustomizeClicked, size: 92)),
            screen.m_title = HeroTitle.Make(OnTitleClicked),
            Ui.Pressable(screen.OnPowerTooltipClicked, Ui.Row(14, Ui.Icon("icon_mini_power", 96), (screen.m_power = Ui.Title().Golden().Counting()).Text)),
            screen.m_boosts = Ui.Cells(MostBoosts, 92, Ui.Reward)).At(Align.Up, 0, 60),
        screen.SettingsButton = Ui.IconButton("icon_mini_settings", PreferencesPopupContent.Open, size: 110).At(Align.UpperRight, 36, 40).Named("Settings"),
        Ui.Column(44, Slots(screen, s_left)).At(Align.Left, 34, 220),
        Ui.Column(44, Slots(screen, s_right)).At(Align.Right, 34, 220),
        Ui.Column(34,
            Ui.Row(20,
                Worth("icon_stat_attack", screen.OnOffenseTooltipClicked, screen.m_offense = Ui.Label().Heavy().Sized(50)),
                Worth("icon_stat_magic", screen.OnMagicTooltipClicked, screen.m_magic = Ui.Label().Heavy().Sized(50)),
                Worth("icon_stat_health", screen.OnDefenseTooltipClicked, screen.m_defense = Ui.Label().Heavy().Sized(50))),
            Ui.Row(26,
                screen.CollectionButton = Way("sprite4_icon_mystery_random", Loca.ItemCollectionTitle, screen.OnItemCollectionClicked),
                screen.SkillsButton = Way("sprite_skill003", Loca.SkillsTitle, screen.OnSkillsClicked),
                screen.TalentsButton = Way("sprite_talent_bloodlust", Loca.TalentsTitle, screen.OnTalentsClicked),
                Ui.Column(8, screen.m_petCell = Ui.CardCell(190), Ui.Pressable(OnPetsClicked, Ui.Label(Loca.PetsTitle))),
                screen.SmithButton = Way("icon_smith", Loca.BlacksmithTitle, screen.OnSmithClicked)),
            Ui.Row(26,
                screen.LoadoutButton = Ui.Button(Loca.LoadoutTitle.ToUpperLoca(), screen.OnLoadoutButtonClicked).With(Small),
                screen.StatsButton = Ui.Button(Loca.StatsTitleShort.ToUpperLoca(), OnStatsClicked).With(Small),
                screen.InventoryButton = Ui.Button(Loca.ResourceInventoryTitle.ToUpperLoca(), OnInventoryClicked).With(Small))).At(Align.Down, 0, 40),
    ]);

    static Element[] Slots(HeroMenuContent screen, ItemType[] types)
    {
        var cells = types.Select(_ => Ui.ItemCell(CellSize)).ToArray();
        screen.m_itemCells.AddRange(cells);
        return [.. cells.Select(cell => (Element)cell)];
    }

    static PrettyButton Worth(string icon, Action onClick, Text value) => Ui.Pressable(onClick, Ui.Card(Ui.Icon(icon, 78), value).Gather(Align.Center).Width(340));
    static void Small(PrettyButton button) => button.Text!.Sized(38);
    static PrettyButton Way(string icon, string name, Action onClick) => Ui.Pressable(onClick, Ui.Column(8, Ui.Icon(icon, 190), Ui.Label(name)));
}
