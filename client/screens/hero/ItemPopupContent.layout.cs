/*
 * Builds the popup's controls and keeps hold of those that the rest of the class fills in or
 * listens to. Layout makes the frame, the crafting part and the bag; Details makes the tabs and
 * the stage with the item; Work makes what lies beneath. Fields are assigned inside the nested
 * calls, as the tree is being built, and no item is needed for that: the data comes later, through
 * Reconstruct. FitWork then shares out a fixed height between stage and work by tab, window shape
 * and mode.
 */
namespace View;

partial class ItemPopupContent
{
    /// <summary>
    /// Each is assigned while the tree is built, so none can be used before Layout has run.
    /// OnInventoryItemCellClicked also presses EquipButton itself, when Enter goes down on the cell
    /// of the item already shown.
    /// </summary>
    public PrettyButton EquipButton, SellButton, SellAllButton, CreateButton, LockButton, ShareButton, EmpowerButton, EmpowerRechargeButton, TutorialCloseButton;
    /// <summary>
    /// ShowBag multiplies this by the number of rows to fill up with empty cells, so the grid and
    /// the filling must share it or the last row would be ragged.
    /// </summary>
    const int InARow = 5;
    /// <summary>
    /// Used both where the label is made and where ShowHead sizes its text, so that wrapping and
    /// sizing reckon with the same width.
    /// </summary>
    const float RarityWidth = 436;

    /// <summary>Of a third row one sees that there is more. A warning above takes its room from it.</summary>
    const float BagHeight = 414;

    /// <summary>The item stands large above its perks, and smaller above the smith's work.</summary>
    const float Stage = 440, StageAtWork = 282;

    /// <summary>Stage and work together, whichever tab is open: what comes next is where it was. An item that is only looked at needs less.</summary>
    const float SlimRoom = 1172, WideRoom = 1232, WorkOfOwner = 330;

    Text m_title, m_rarity, m_statName, m_notice, m_count, m_tooMany, m_empowerStatus, m_stat, m_source, m_plain, m_losses;
    Counter m_power;
    Image m_elementIcon, m_statIcon, m_statArrow;
    RawImage m_figure;
    Image m_light;
    /// <summary>
    /// FitWork sets the height of this one and of m_work together; changing one alone would shift
    /// what comes below them.
    /// </summary>
    StackLayout m_stage;
    ChangeCard m_offense, m_magic, m_defense;
    /// <summary>
    /// The first stands beside the create button, the other two under the bar in the smith's row.
    /// </summary>
    PriceTag m_price, m_coins, m_shards;
    LuckyCharmPanel m_luckyCharm, m_ancientLuckyCharm;
    ProgressBar m_empowered;
    LinearLayout m_details, m_changes, m_choice, m_forge, m_prices, m_bag, m_creation, m_work;
    ScrollView m_perkList, m_bagList;
    /// <summary>
    /// The place in the array is also the number handed to PowerStoneSlot.Make, so the two must
    /// stay in step.
    /// </summary>
    readonly PowerStoneSlot[] m_sockets = new PowerStoneSlot[2];
    TabBar m_tabs;
    public ForgeBench Bench;
    /// <summary>
    /// These grids are filled through Show, which takes the entries and a callback that sets up the
    /// cell for each entry.
    /// </summary>
    CellGrid<PerkCell> m_perks;
    CellGrid<ItemCell> m_inventory;
    CellGrid<RewardCell> m_looks;

    PrettyButton m_element, m_place, m_mint;

    /// <summary>
    /// The notice stands outside m_details, so it can still be read when there is no item and the
    /// details are hidden. The bag is a part of its own, which Reconstruct hides for Craft and
    /// Inspect. The line above it is drawn only when the window is not wide.
    /// </summary>
    [Template("Assets/Menu/ItemPopupContent")]
    static SceneObject Layout() => Ui.Screen<ItemPopupContent>(screen =>
    [
        Ui.BroadPopup(screen.m_title = Ui.Heading(), null,
            Ui.Column(24,
                screen.m_notice = Ui.Label().Wrapped().Aligned(Align.Center),
                screen.m_details = screen.Details(),
                screen.m_creation = Ui.Column(20,
                    screen.m_luckyCharm = Ui.LuckyCharm(),
                    screen.m_ancientLuckyCharm = Ui.LuckyCharm(),
                    screen.m_source = Ui.Label().Wrapped().Aligned(Align.Center).Golden(),
                    screen.m_place = Ui.Button("", screen.OnGoToDungeonNodeClicked),
                    Ui.Row(30, screen.m_price = PriceTag.Make(), screen.CreateButton = Ui.Button("", screen.OnCreateButtonClicked, Tone.Green).Height(150))).Wide()),
            screen.m_bag = Ui.Column(14,
                Ui.Divider().Arranged(static (line, isWide) => line.Enabled = !isWide),
                Ui.Stack(
                    Ui.Label(Loca.ItemInventory).At(Align.Left),
                    Ui.Row(20,
                        screen.m_count = Ui.Caption(),
                        screen.SellAllButton = Ui.Pressable(screen.OnMassSellButtonClicked, Ui.Label(Loca.UiPromptSellAll).Golden())).At(Align.Right)).Height(56).Wide(),
                Ui.Column(14,
                    screen.m_tooMany = Ui.Story(Loca.ItemInventorySizeLimitWarningDescription).Wrapped().Aligned(Align.Left).Colored(TextColor.Red),
                    screen.m_bagList = Ui.Scroll(screen.m_inventory = Ui.Cells(InARow, 158, Ui.ItemCell)).Wide()).Height(BagHeight).Wide().Grow()))
            .With(window => Ui.Put(window.Transform, screen.TutorialCloseButton = Ui.CloseButton(screen.Close))),
    ]);

    /// <summary>
    /// The tabs are chosen by index, and OnPreShow looks that index up in s_tabs, so the four
    /// labels here must keep the order of that array. A function not found there gives -1, which is
    /// raised to 0 and opens the perks. FitWork hangs on m_work, which comes last, when the stage,
    /// the light and the figure that it sizes have already been made.
    /// </summary>
    LinearLayout Details() => Ui.Column(24,
        m_tabs = Ui.Tabs(84,
            ("", Loca.ItemPerks),
            ("", Loca.UiPromptRefine),
            ("", Loca.UiPromptReforge),
            ("", Loca.TournamentItemShort)),
        m_stage = Ui.Stack(
            m_light = Ui.Image(Skins.Glow).At(Align.Right, -60, 0),
            Ui.Pressable(OnFigureClicked, m_figure = GearFigure.Make(Stage)).At(Align.Right, 50, 0),
            Ui.Column(8,
                Ui.Row(10,
                    m_element = Ui.Pressable(OnElementClicked, m_elementIcon = Ui.Icon(null, 54)),
                    m_rarity = Ui.Label().Wrapped(RarityWidth).Aligned(Align.Left).With(static rarity => rarity.LineSpacing = 0.9f)),
                Ui.Row(14, Ui.Icon("icon_mini_power", 92), (m_power = Ui.Title().Golden().Counting()).Text, m_mint = Ui.Pressable(OnMintInfoClicked, Ui.Icon("icon_mini_mint", 72))),
                Ui.Row(14,
                    m_statIcon = Ui.Icon(null, 80),
                    Ui.Column(0, Ui.Row(10, m_stat = Ui.Label().Heavy(), m_statArrow = Ui.Icon(null, 40)), m_statName = Ui.Caption().Sized(32)).Gather(Align.Left)),
                m_looks = Ui.Cells(4, 96, Ui.Reward)).Gather(Align.Left).At(Align.Left),
            Ui.Column(8,
                LockButton = Ui.IconButton("icon_mini_lock", OnLockClicked, size: 88),
                m_sockets[0] = PowerStoneSlot.Make(0, 88, OnPowerStoneSlotClicked),
                m_sockets[1] = PowerStoneSlot.Make(1, 88, OnPowerStoneSlotClicked),
                ShareButton = Ui.IconButton("icon_mini_bubble_empty", OnShareButtonClicked, size: 88).Named("Share")).At(Align.UpperRight)).Wide(),
        m_work = Work().Arranged((_, _) => FitWork())).Wide();

    /// <summary>What lies below the item.</summary>
    LinearLayout Work() => Ui.Column(24,
        Bench = ForgeBench.Make().Grow(),
        m_perkList = Ui.Scroll(
            m_plain = Ui.Story(Loca.ItemWithoutPerks).Wrapped().Aligned(Align.Center).Colored(TextColor.Dim),
            m_perks = Ui.Rows(4, Ui.PerkCell),
            m_losses = Ui.Story().Wrapped().Aligned(Align.Left).Colored(TextColor.Dim)).Wide().Grow(),
        m_changes = Ui.Row(18, m_offense = Change("icon_stat_attack"), m_magic = Change("icon_stat_magic"), m_defense = Change("icon_stat_health")).Wide(),
        m_choice = Ui.Row(24,
            SellButton = Ui.PriceButton(Loca.UiPromptSell, "", "icon_coin_floater", OnSellButtonClicked).Height(150),
            EquipButton = Ui.Button(Loca.UiPromptEquip, OnEquipButtonClicked, Tone.Gold).OnEnter().Grow().Height(150)).Grow(0).Wide(),
        m_forge = Ui.Row(24,
            Ui.Column(12,
                m_empowered = Ui.Bar(Tone.Gold, height: 46),
                m_prices = Ui.Row(30, m_coins = PriceTag.Make(), m_shards = PriceTag.Make())).Grow(),
            m_empowerStatus = Ui.Label(Loca.ItemEmpowerStatusMax.ToUpperLoca()).Golden(),
            EmpowerRechargeButton = Ui.Button(Loca.UiPromptRecharge2, OnRechargeButtonClicked).Height(150),
            EmpowerButton = Ui.Button(Loca.UiPromptEmpower2, OnUpgradeButtonClicked, Tone.Green).OnEnter().Height(150)).Grow(0).Wide()).Wide();

    /// <summary>
    /// Stage and work always add up to the same height for a given window and mode. In a narrow
    /// window the player's own item gets 440 + 732 = 1172 on the perks tab and 282 + 890 = 1172 at
    /// the smith's; in a wide one the work is 792 or 950 of 1232.
    /// </summary>
    void FitWork()
    {
        // ShowLooks hides the looks under the same condition, so the lower stage does not have to
        // find room for them.
        var stage = Function == ForgeFunction.NONE ? Stage : StageAtWork;
        m_stage.Height(stage);
        // Its button becomes as large.
        m_figure.Size(stage, stage).Fill();
        // The glow reaches beyond the figure and shrinks with it: 704 by 572 on the large stage,
        // about 451 by 367 on the small one.
        m_light.Size(stage * 1.6f, stage * 1.3f);
        // Outside Default mode ShowForeign hides the cards and the owner's buttons, so their share
        // is taken off: 1172 - 440 - 330 leaves 402 for the perks in a narrow window, and 462 in a
        // wide one.
        m_work.Height((WindowShape.IsWide ? WideRoom : SlimRoom) - stage - (InputParams.Mode == Mode.Default ? 0 : WorkOfOwner));
    }

    /// <summary>
    /// The arrow and the change need a row to themselves, because ChangeCard.Show hides the arrow's
    /// parent when nothing changes. The value stands outside that row and so stays visible. The
    /// arrow starts without a picture; ChangeCard.Point gives it one.
    /// </summary>
    static ChangeCard Change(string icon) => Ui.Part<ChangeCard>(card =>
    [
        Ui.Card(
            Ui.Icon(icon, 58),
            Ui.Column(0,
                card.Value = Ui.Label().Heavy(),
                Ui.Row(4, card.Arrow = Ui.Icon(null, 34), card.Change = Ui.Label().Sized(36))).Gather(Align.Left)).Padding(12, 20).Gather(Align.Center).Size(300, 130),
    ]);
}
