/*
 * Builds the HUD's tree of elements and stores the parts that the rest of the class drives later.
 * Layout describes the whole screen and calls helpers for the larger groups: WhatFloats, BuffGrid
 * and BottomBar also create pools, slides or fields that other methods rely on. Beside keeps side
 * columns near the fight in wide windows. What can slide gets an OffscreenOpenClose through
 * Sliding, and the panel methods work on that component.
 */
namespace View;

partial class DungeonHud
{
    /// <summary>The ribbon has some room above it already.</summary>
    const float ButtonDistance = 290, HeadRoom = 20, CutsceneBorderHeight = 290, BossHeight = 1050, BossAside = 230, Aside = 0.9f, WaySize = 134;

    /// <summary>
    /// The index is the skill slot, as in the arrays for hidden, disabled and held buttons, which
    /// have the same length.
    /// </summary>
    readonly SkillHudButton[] m_skillButtons = new SkillHudButton[SkillSlots];
    CanvasGroup m_root;
    /// <summary>
    /// The order counts: the skill buttons come first by slot, IsBottomBarOpen reads the first
    /// entry, and the delays of OpenCloseBottomBar go by index.
    /// </summary>
    OffscreenOpenClose[] m_bottomBar;

    /// <summary>
    /// These are the sliding components, not the elements they move; the element's object is
    /// reached through Object.
    /// </summary>
    public OffscreenOpenClose TopPanel, LeftPanel, RightPanel, CutsceneTop, CutsceneBottom, Boss;
    public FloorProgressionRibbon FloorProgressionRibbon;
    public ManaBar ManaBar;
    public PrettyButton InventoryButton, QuickSkillsButton, QuickPetButton, ChatBubbleButton, ForfeitButton, SkipTutorialsButton, MapButton, ChestButton, BountiesButton, SpeedButton;
    public CombatStats CombatStats;
    public Image Vignetting;
    CellGrid<DungeonModifierCell> m_modifiers;
    DuelPanel m_duelPanel;
    DuelCrowd m_duelCrowd;
    Text m_focus, m_lastSeconds;
    Image m_overlay;
    public Clouds Clouds;
    public DungeonBadges DungeonBadges;
    public TaskPanel TaskPanel;
    public GuildChatTicker GuildChatTicker;
    public AnnouncementBanner AnnouncementBanner;
    public FloaterText FloaterText;

    /// <summary>
    /// The parts are evaluated from top to bottom, and some need what an earlier one has set.
    /// BottomBar creates GuildChatTicker, which the left column places further down, so moving that
    /// column above BottomBar would find the field still null.
    /// </summary>
    [Template("Assets/Menu/DungeonHud")]
    static SceneObject Layout() => Ui.Screen<DungeonHud>(hud =>
    [
        hud.m_root = Ui.Put(Ui.Make("Run"),
            Ui.HitArea().Named("Ground").With(ground => ground.Object.Add<VirtualJoystick>()),
            hud.Vignetting = Edges(),
            hud.WhatFloats(),
            hud.CutsceneTop = Border(OffscreenOpenClose.Side.Top, ResourceHud.Height - HeadRoom + CutsceneBorderHeight),
            hud.Boss = Sliding(Ui.Avatar(BossHeight).At(Align.Down, BossAside, CutsceneBorderHeight - 0.13f * BossHeight).With(static boss => boss.TakesPointer = false), OffscreenOpenClose.Side.Bottom).Hidden(),
            hud.CutsceneBottom = Border(OffscreenOpenClose.Side.Bottom, CutsceneBorderHeight),
            hud.Clouds = Clouds.Make(),
            hud.m_overlay = Cover(),
            hud.AnnouncementBanner = AnnouncementBanner.Make(),
            Ui.Put(Beside(Aside, ResourceHud.Height - HeadRoom),
                // Badges are still earned by the last blow, when all panels go.
                Ui.Column(350,
                    hud.DungeonBadges = DungeonBadges.Make(),
                    Ui.Put(Ui.Make("Tasks").Size(10, 10), hud.RightPanel = Panel(OffscreenOpenClose.Side.Right, Ui.Column(16, hud.TaskPanel = TaskPanel.Make(), TaskTracker.Make()).Gather(Align.UpperRight)).At(Align.UpperRight))).Gather(Align.UpperRight).At(Align.UpperRight, 50, 330),
                hud.SkipTutorialsButton = Ui.Button(Loca.TutorialSkipTitle, OnSkipTutorialsButtonClicked).Size(450, 110).At(Align.UpperRight, 24, 160).Hidden(),
                hud.m_modifiers = Ui.DungeonModifiers(Ui.Grid(2, new(110, 140), 0).Gather(Align.UpperRight)).At(Align.UpperRight, 20, 30)),
            Ui.Put(Ui.MiddleColumn(ResourceHud.Height - HeadRoom),
                hud.TopPanel = Panel(OffscreenOpenClose.Side.Top, hud.FloorProgressionRibbon = FloorProgressionRibbon.Make(), hud.m_duelPanel = DuelPanel.Make()).At(Align.Up),
                hud.FloaterText = FloaterText.Make().At(Align.Center, 0, -400),
                hud.m_lastSeconds = Ui.Title().Golden().Sized(190).At(Align.Center, 0, 640).Hidden()),
            hud.m_duelCrowd = DuelCrowd.Make().At(Align.Down).Hidden(),
            hud.BottomBar(),
            SteeringHint.Make(),
            hud.DefeatPanel(),
            // Who is beaten again and again can always leave.
            Ui.Put(Beside(1 - Aside, ResourceHud.Height - HeadRoom),
                hud.LeftPanel = Panel(OffscreenOpenClose.Side.Left, hud.BuffGrid()).At(Align.UpperLeft, 24, 400),
                hud.GuildChatTicker.At(Align.LowerLeft, 30, 580).Hidden(),
                hud.CombatStats = CombatStats.Make().At(Align.Left, 24, -200),
                hud.SpeedButton = Ui.Button("1.0x", hud.OnSpeedClicked).Size(130, 90).At(Align.UpperLeft, 150, 170).With(static button => button.Object.ActiveSelf = ConfigApp.CheatSpeedButtonVisible),
                hud.ForfeitButton = Ui.IconButton("icon_mini_button_close", OnForfeitButtonClicked, Tone.Red, 110).At(Align.UpperLeft, 24, 24).Named("Forfeit"),
                Ui.IconButton("icon_mini_settings", PreferencesPopupContent.Open, size: 110).At(Align.UpperLeft, 24, 160).Named("Settings")),
            hud.m_fullscreenFlash = Cover().Tinted(s_flash)).Object.Add<CanvasGroup>().OverWindow().Hidden(),
    ]);

    /// <summary>On canvases of their own: they change all the time.</summary>
    RectTransform WhatFloats()
    {
        // Sets both pools, so no indicator or combat text can be taken before this has run.
        var (indicators, texts) = (Ui.Make("Indicators").Fill(), Ui.Make("Texts").Fill());
        indicators.Object.Add<Canvas>();
        texts.Object.Add<Canvas>();
        (m_hpIndicatorPool, m_combatTextPool) = (new(indicators, HpIndicator.Make), new(texts, CombatTextIngame.Make));
        // One cell serves all loot. Its anchors are set to the lower left corner, so that its
        // position can be given as screen pixels divided by the canvas scale, as
        // ShowItemLootAnimation does.
        m_loot = Ui.Reward(160).Hidden();
        (m_loot.RectTm.AnchorMin, m_loot.RectTm.AnchorMax) = (default, default);
        m_lootGroup = m_loot.Object.Add<CanvasGroup>();
        // Otherwise the flying reward would catch presses meant for the ground with the joystick
        // beneath it.
        m_lootGroup.BlocksPointer = false;
        return Ui.Put(Ui.Make("Floating"), indicators, texts, m_loot).Fill();
    }

    CanvasGroup BuffGrid()
    {
        m_buffGrid = Ui.Make("Buffs").Size(BuffCell.Width, 700).Object.Add<CanvasGroup>();
        // The buffs only inform, so presses go through to what lies below.
        m_buffGrid.BlocksPointer = false;
        m_buffCellPool = new(m_buffGrid.Transform, BuffCell.Make);
        return m_buffGrid;
    }

    /// <summary>Darkens the edges of the picture, in the colour of what rules there.</summary>
    static Image Edges()
    {
        // Stretched over the window whatever its shape, and enabled only at high device quality.
        // RefreshVignetting sets the material without looking at that switch.
        var edges = Ui.Image(Skins.Edges).Fill();
        (edges.KeepsAspect, edges.Enabled) = (false, ConfigDevice.DeviceQuality == DeviceQualityType.High);
        return edges;
    }

    static OffscreenOpenClose Border(OffscreenOpenClose.Side edge, float height)
    {
        // The bottom border is 290 high, and the top one 270 more than ResourceHud.Height, since
        // 20 is taken off for HeadRoom. The boss stands at 290 - 0.13 * 1050 = 153.5, so his
        // lowest 136.5 units reach below the upper edge of the bottom border.
        var border = Ui.Fill(Color.Hex("05081a")).Height(height);
        border.TakesPointer = false;
        return Sliding(edge == OffscreenOpenClose.Side.Top ? border.Top() : border.Bottom(), edge);
    }

    static Image Cover()
    {
        var cover = Ui.Fill(Color.Clear).Fill();
        // Starts disabled and never takes presses here, so whoever wants to show it has to enable
        // it, as AnimateOverlay does.
        cover.TakesPointer = cover.Enabled = false;
        return cover;
    }

    /// <summary>In a wide window it stands to that side, so that it hides nobody who fights around the hero.</summary>
    static RectTransform Beside(float side, float top = 0)
    {
        // Anchor and pivot get the same share, which keeps the column inside the window. With a
        // side of 0.9, a column 1000 wide in a window of 3000 has its pivot at 2700 and spans 1800
        // to 2800; in a window of 1000 it fills the width exactly.
        var column = Ui.MiddleColumn(top);
        (column.AnchorMin, column.AnchorMax, column.Pivot) = (new(side, 0), new(side, 1), new(side, 0.5f));
        return column;
    }

    RectTransform BottomBar()
    {
        var bar = Beside(Aside);
        // Centres the row for any number of slots: three stand at -290, 0 and 290, four at -435,
        // -145, 145 and 435. The 2f matters, as whole division would push an even row off centre.
        for (var slot = 0; slot < m_skillButtons.Length; slot++)
            Ui.Put(bar, m_skillButtons[slot] = SkillHudButton.Make(slot).At(Align.Down, (slot - (m_skillButtons.Length - 1) / 2f) * ButtonDistance, 128));
        Ui.Put(bar, ManaBar = ManaBar.Make().At(Align.Down, 0, 44));
        // InventoryButton and QuickSkillsButton share one place, and QuickPetButton and
        // ChatBubbleButton nearly do, so showing both of a pair would lay one over the other.
        Ui.Put(bar,
            InventoryButton = Ui.HeroButton(static () => GoTo(NavHud.TAB_IDX_HERO), 150).At(Align.LowerRight, 20, 60),
            QuickSkillsButton = Ui.IconButton("sprite_skill003", OnQuickSkillsClicked).At(Align.LowerRight, 20, 60).Named("Skills"),
            QuickPetButton = Ui.IconButton("guild_emblem_square_icon14", OnQuickPetsClicked).At(Align.LowerRight, 20, 210).Named("Pets"),
            ChatBubbleButton = Ui.IconButton("icon_mini_bubble_empty", static () => GoTo(NavHud.TAB_IDX_GUILD)).At(Align.LowerRight, 20, 230).Named("Chat").Hidden(),
            m_focus = Ui.Label().Heavy().Golden().At(Align.Down, 0, 410).Hidden());
        // The three buttons slide as one column, so hiding one of them does not touch the slide.
        var ways = Ui.Column(14,
            BountiesButton = Ui.IconButton("icon_mini_milestone", OnBountiesClicked, size: WaySize).Named("Quests"),
            ChestButton = Ui.IconButton("sprite_floater_goodiebox_closed", static () => GoTo(NavHud.TAB_IDX_SHOP, "Vendor"), size: WaySize).Named("Shop"),
            MapButton = Ui.IconButton("sprite2_botmenu_icon_map", OnMapClicked, size: WaySize).Named("Map")).At(Align.LowerLeft, 20, 60);
        Ui.Put(bar, ways);
        // Made here because the list below needs its object for the slide, but put into the tree
        // by Layout, in the left column.
        GuildChatTicker = GuildChatTicker.Make();
        // Needs all the parts above to exist. With three slots, entries 0 to 2 are the skills, 3
        // is the mana bar and 4 the inventory button; these five get the staggered delays, and the
        // rest move without one.
        m_bottomBar =
        [
            .. m_skillButtons.Select(button => Sliding(button, OffscreenOpenClose.Side.Bottom)), Sliding(ManaBar, OffscreenOpenClose.Side.Bottom),
            Sliding(InventoryButton, OffscreenOpenClose.Side.Bottom), Sliding(QuickSkillsButton, OffscreenOpenClose.Side.Bottom), Sliding(QuickPetButton, OffscreenOpenClose.Side.Bottom), Sliding(ChatBubbleButton, OffscreenOpenClose.Side.Bottom),
            Sliding(m_focus, OffscreenOpenClose.Side.Bottom), Sliding(ways, OffscreenOpenClose.Side.Left), Sliding(GuildChatTicker, OffscreenOpenClose.Side.Left),
        ];
        return bar;
    }

    static OffscreenOpenClose Panel(OffscreenOpenClose.Side edge, params ReadOnlySpan<Element> parts) => Sliding(Ui.Column(16, parts), edge);
    /// <summary>
    /// Adds the component to the part's own object and returns it, so the result can stand in the
    /// tree and be kept in a field alike.
    /// </summary>
    static OffscreenOpenClose Sliding(Component part, OffscreenOpenClose.Side edge) => part.Object.Add(new OffscreenOpenClose { Edge = edge });
}
