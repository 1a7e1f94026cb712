namespace View;

partial class ItemPopupContent
{
    public PrettyButton EquipButton = null!, SellButton = null!, SellAllButton = null!, CreateButton = null!, LockButton = null!, EmpowerButton = null!, EmpowerRechargeButton = null!, TutorialCloseButton = null!;
    const int InARow = 5, LeastCells = 3 * InARow;
    const float RarityWidth = 436;

    /// <summary>Of a third row one sees that there is more; the smith needs its room.</summary>
    const float BagHeight = 415, SmallBagHeight = 350;

    Text m_title = null!, m_rarity = null!, m_statName = null!, m_nothing = null!, m_count = null!, m_tooMany = null!, m_empowerStatus = null!, m_stat = null!, m_source = null!, m_gain = null!, m_luck = null!, m_plain = null!, m_randomPerks = null!;
    Counter m_power = null!;
    Image m_elementIcon = null!, m_statIcon = null!, m_statArrow = null!;
    RewardCell m_mainItemCell = null!;
    ChangeCard m_offense = null!, m_magic = null!, m_defense = null!;
    PriceTag m_price = null!, m_coins = null!, m_shards = null!;
    LuckyCharmPanel m_luckyCharm = null!, m_ancientLuckyCharm = null!;
    ProgressBar m_empowered = null!;
    LinearLayout m_details = null!, m_changes = null!, m_choice = null!, m_forge = null!, m_prices = null!, m_bag = null!, m_creation = null!;
    ScrollView m_perkList = null!, m_bagList = null!;
    readonly PowerStoneSlot[] m_sockets = new PowerStoneSlot[2];
    TabBar m_tabs = null!;
    public ForgeBench Bench = null!;
    LinearLayout m_about = null!;
    CellGrid<PerkCell> m_perks = null!;
    CellGrid<ItemCell> m_inventory = null!;
    CellGrid<RewardCell> m_looks = null!;

    PrettyButton m_element = null!, m_place = null!, m_mint = null!, m_randomPerkList = null!;

    [Template("Assets/Menu/ItemPopupContent")]
    static SceneObject Layout() => Ui.Screen<ItemPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), null,
            screen.m_nothing = Ui.Label().Wrapped().Aligned(Align.Center),
            screen.m_details = Ui.Column(24,
                Ui.Row(34,
                    screen.m_mainItemCell = Ui.Reward(270).With(cell => Ui.Put(cell.Transform, screen.m_looks = Ui.Cells(1, 84, Ui.Reward).At(Align.LowerLeft, -36, 0), screen.m_luck = Ui.Label().Heavy().Sized(46).At(Align.Center))),
                    Ui.Column(8,
                        Ui.Row(10, screen.m_element = Ui.Pressable(screen.OnElementClicked, screen.m_elementIcon = Ui.Icon(null, 54)), screen.m_rarity = Ui.Label()),
                        Ui.Row(14, Ui.Icon("icon_mini_power", 92), (screen.m_power = Ui.Title().Golden().Counting()).Text, screen.m_mint = Ui.Pressable(screen.OnMintInfoClicked, Ui.Icon("icon_mini_mint", 72)), screen.m_gain = Ui.Heading().Colored(TextColor.Green)),
                        Ui.Row(14, screen.m_statIcon = Ui.Icon(null, 66), screen.m_stat = Ui.Label().Heavy(), screen.m_statArrow = Ui.Icon(null, 48), screen.m_statName = Ui.Caption())).Gather(Align.Left).Grow(),
                    Ui.Column(8,
                        screen.LockButton = Ui.IconButton("icon_mini_lock", screen.OnLockClicked, size: 88),
                        screen.m_sockets[0] = PowerStoneSlot.Make(0, 88, screen.OnPowerStoneSlotClicked),
                        screen.m_sockets[1] = PowerStoneSlot.Make(1, 88, screen.OnPowerStoneSlotClicked))).Wide(),
                screen.m_tabs = Ui.Tabs(84, ("", Loca.ItemPerks.ToUpperLoca()), ("", Loca.UiPromptRefine.ToUpperLoca()), ("", Loca.UiPromptReforge.ToUpperLoca()), ("", Loca.TournamentItemShort.ToUpperLoca())),
                screen.Bench = ForgeBench.Make(),
                screen.m_about = Ui.Well(screen.m_perkList = Ui.Scroll(screen.m_plain = Ui.Story(Loca.ItemWithoutPerks).Wrapped().Aligned(Align.Center).Colored(TextColor.Dim), screen.m_perks = Ui.Rows(14, Ui.PerkCell), screen.m_randomPerkList = Ui.Pressable(screen.OnRandomPerkListClicked, screen.m_randomPerks = Ui.Story().Wrapped().Aligned(Align.Left)).Wide()).Height(430).Wide()).Wide(),
                screen.m_changes = Ui.Row(18, screen.m_offense = Change("icon_stat_attack"), screen.m_magic = Change("icon_stat_magic"), screen.m_defense = Change("icon_stat_health")).Wide(),
                screen.m_choice = Ui.Row(24,
                    screen.SellButton = Ui.PriceButton(Loca.UiPromptSell.ToUpperLoca(), "", "icon_coin_floater", screen.OnSellButtonClicked).Height(150),
                    screen.EquipButton = Ui.Button(Loca.UiPromptEquip.ToUpperLoca(), screen.OnEquipButtonClicked, Tone.Gold).OnEnter().Grow().Height(150)).Wide(),
                screen.m_forge = Ui.Row(24,
                    Ui.Column(12,
                        screen.m_empowered = Ui.Bar(Tone.Gold, height: 46),
                        screen.m_prices = Ui.Row(30, screen.m_coins = PriceTag.Make(), screen.m_shards = PriceTag.Make())).Grow(),
                    screen.m_empowerStatus = Ui.Label(Loca.ItemEmpowerStatusMax.ToUpperLoca()).Golden(),
                    screen.EmpowerRechargeButton = Ui.Button(Loca.UiPromptRecharge2.ToUpperLoca(), screen.OnRechargeButtonClicked).Height(150),
                    screen.EmpowerButton = Ui.Button(Loca.UiPromptEmpower2.ToUpperLoca(), screen.OnUpgradeButtonClicked, Tone.Green).OnEnter().Height(150)).Wide()).Wide(),
            screen.m_creation = Ui.Column(20,
                screen.m_luckyCharm = Ui.LuckyCharm(),
                screen.m_ancientLuckyCharm = Ui.LuckyCharm(),
                screen.m_source = Ui.Label().Wrapped().Aligned(Align.Center).Golden(),
                screen.m_place = Ui.Button("", screen.OnGoToDungeonNodeClicked).With(place => place.Text!.Sized(36)),
                Ui.Row(30, screen.m_price = PriceTag.Make(), screen.CreateButton = Ui.Button("", screen.OnCreateButtonClicked, Tone.Green).Height(150))).Wide(),
            screen.m_bag = Ui.Column(14,
                Ui.Divider(),
                Ui.Row(20, Ui.Label(Loca.ItemInventory), Ui.Space(), screen.m_count = Ui.Caption(), screen.SellAllButton = Ui.Pressable(screen.OnMassSellButtonClicked, Ui.Label(Loca.UiPromptSellAll).Golden())).Wide(),
                screen.m_tooMany = Ui.Story(Loca.ItemInventorySizeLimitWarningDescription).Wrapped().Aligned(Align.Left).Colored(TextColor.Red),
                screen.m_bagList = Ui.Scroll(screen.m_inventory = Ui.Cells(InARow, 158, Ui.ItemCell)).Height(BagHeight).Wide()).Wide(),
            screen.TutorialCloseButton = Ui.CloseButton(screen.Close).At(Align.UpperRight, -30, -34)),
    ]);

    static ChangeCard Change(string icon) => Ui.Part<ChangeCard>(card =>
    [
        Ui.Card(
            Ui.Icon(icon, 58),
            Ui.Column(0, card.Value = Ui.Label().Heavy(), Ui.Row(4, card.Arrow = Ui.Icon(null, 34), card.Change = Ui.Label().Sized(36))).Gather(Align.Left)).Padding(12, 20).Gather(Align.Center).Size(300, 130),
    ]);
}
