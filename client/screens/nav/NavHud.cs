/*
 * Switches between the map, hero, shop and guild places and fades the whole panel in and out over
 * a run. Show and OnTabClicked lead to SetActiveTabIndex, which closes the old place and opens the
 * new one through OpenTab and FillTab. Fades end in OnFaded, which stops the drawing of the fight
 * once the panel covers it, or closes the place once the panel is gone. Calls into a place go
 * through Try, so that an exception there is logged and the HUD goes on. Refresh runs about five
 * times a second while visible and brings tabs, locks and notifiers up to date.
 */
using static App.TrackingEvent;

namespace View;

static partial class Binder
{
    public static NavHud NavHud { get; set; }
}

/// <summary>
/// The places between which a player moves while he does not fight: the map, his hero, the shop and his guild. Over a run it
/// hides the fight, which waits for him; one button leads back to it.
/// </summary>
public sealed partial class NavHud : Component
{
    /// <summary>
    /// These index Kinds, m_contents and the tab buttons alike, so their order must match the order
    /// of the tabs in Layout.
    /// </summary>
    public const int TAB_IDX_MAP = 0, TAB_IDX_HERO = 1, TAB_IDX_SHOP = 2, TAB_IDX_GUILD = 3;

    /// <summary>The place behind each tab.</summary>
    public static readonly MenuContentType[] Kinds = [MenuContentType.MapMenuContent, MenuContentType.HeroMenuContent, MenuContentType.ShopMenuContent, MenuContentType.GuildMenuContent];

    /// <summary>
    /// Filled on first opening by FillTab and kept for later ones; OpenTab sets an entry back to
    /// null when its place fails.
    /// </summary>
    readonly MenuContent?[] m_contents = new MenuContent?[Kinds.Length];
    /// <summary>
    /// Is -1 until a tab is first opened. It outlives Hide, which is how Show without a tab finds
    /// the last place.
    /// </summary>
    int m_activeTabIdx = -1;
    float m_nextLook;

    static Player Player => GameLogic.Binder.GameState.Player;
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    static MenuSystem Menus => Binder.MenuSystem;

    /// <summary>
    /// Holds during both fades as well, since the panel is switched off only in OnFaded.
    /// </summary>
    public bool IsVisible => RootPanel.Object.ActiveSelf;
    public bool IsAnimating => IsVisible && RootPanel.IsAnimating;
    public bool IsOpenOnTab(int tab) => IsVisible && m_activeTabIdx == tab;

    /// <summary>
    /// Null while hidden, before the first tab, and when the active place could not be opened.
    /// </summary>
    public MenuContent? OpenPlace => IsVisible && m_activeTabIdx >= 0 ? m_contents[m_activeTabIdx] : null;

    /// <summary>A place lies open, with nothing over it and nothing on its way.</summary>
    public bool IsUndisturbed => IsVisible && !IsAnimating && !Menus.InTransition && Menus.GetTopmostActiveMenu() == null && !Binder.ScreenTransitionEffect.IsCovering;

    /// <param name="tab">-1 is the one that was open last, and the map for a start.</param>
    /// <param name="parameter">What the place is to begin with.</param>
    /// <param name="source">Where the player has asked for it; nowhere, when it comes by itself.</param>
    public void Show(int tab = -1, object? parameter = null, TrackingNavigationSource source = TrackingNavigationSource.System)
    {
        // Nothing to do when the panel already shows the wanted tab. A parameter gets past this,
        // because the place must then be filled with it.
        if (IsVisible && !RootPanel.IsTransparent && (tab < 0 || tab == m_activeTabIdx) && parameter == null) return;

        Binder.EventBus.NavHudShown();
        // Must come before the panel is switched on, or it could flash up before the fade. A panel
        // that is still fading out is left as it is and fades back in from there.
        if (!IsVisible) RootPanel.SetTransparent(true);
        RootPanel.Object.ActiveSelf = true;
        // With no place opened yet, -1 becomes 0, the map.
        if (tab < 0) tab = Math.Max(m_activeTabIdx, TAB_IDX_MAP);
        SetActiveTabIndex(tab, parameter, source);
        RootPanel.AnimateToBlack(ConfigUi.POPUP_TRANSITION_DURATION_IN);
        RefreshGuildEmblem();
        Refresh();
    }

    public void Hide(bool instant)
    {
        if (!IsVisible || RootPanel.IsTransparent) return;

        Binder.EventBus.NavHudHidden();
        // The fight has to be drawn again before the fade starts, because it shows through the
        // panel as that grows transparent.
        ShowRun(true);
        RootPanel.AnimateToTransparent(instant ? 0 : ConfigUi.POPUP_TRANSITION_DURATION_OUT);
        // Finishes here and now, so that the place is closed and the panel switched off before
        // Hide returns.
        if (instant) OnFaded(RootPanel);
    }

    public void HideIfGameplayRunning(bool instant)
    {
        if (GameLogic.Binder.GameState.GameplayRunning) Hide(instant);
    }

    /// <summary>Opens another place; the one that is open already is filled anew. Where one fails to open, the player stays.</summary>
    public void SetActiveTabIndex(int tab, object? parameter = null, TrackingNavigationSource source = TrackingNavigationSource.System)
    {
        Report(tab, source);
        // The place is already open and gets no parameter, so it is only reconstructed, without
        // being closed and shown again.
        if (tab == m_activeTabIdx && parameter == null && m_contents[tab] is { Object.ActiveSelf: true } open) Try(open.Reconstruct);
        else
        {
            // Remembered because OpenTab overwrites the index. If the player goes from hero (1) to
            // shop (2) and the shop fails, hero is opened again without a parameter; a tab that
            // fails on its own reopening is not tried twice.
            var before = m_activeTabIdx;
            CloseTab();
            if (!OpenTab(tab, parameter) && before >= 0 && before != tab) OpenTab(before, null);
        }
        Refresh();
    }

    protected override void OnEnable()
    {
        Hear(On.MenuChanged, OnMenuChanged);
        Hear(RefreshGuildEmblem, On.GuildDataRefreshed, On.GuildLeft);
    }

    void RefreshGuildEmblem() => m_emblem.Initialize(GameLogic.Binder.GameState.ClientsideGuildState.Guild?.GuildSettings.EmblemId ?? GuildEmblemId.Default);

    /// <summary>In the menu that lay over it much can have changed.</summary>
    void OnMenuChanged(Menu? left, Menu? shown)
    {
        // Acts only when the last menu has gone, not when one menu gives way to another.
        if (shown == null && IsVisible && m_activeTabIdx >= 0) Try(() => m_contents[m_activeTabIdx]?.Refresh());
    }

    protected override void OnAfterFrame()
    {
        if (IsVisible && Time.RealNow >= m_nextLook) Refresh();
    }

    void OnTabClicked(int tab)
    {
        if (!Menus.InTransition && Menus.GetTopmostActiveMenu() != null) StartRoutine(Menus.WaitAndCloseAllMenus());
        // A press on the map tab while the map is active leads back to its world tab instead of
        // filling the map anew.
        if (tab == TAB_IDX_MAP && m_activeTabIdx == TAB_IDX_MAP) ((MapMenuContent)m_contents[TAB_IDX_MAP]!).ShowWorldTab();
        else SetActiveTabIndex(tab, source: m_activeTabIdx switch
        {
            TAB_IDX_MAP => TrackingNavigationSource.Map,
            TAB_IDX_HERO => TrackingNavigationSource.HeroInventory,
            TAB_IDX_SHOP => TrackingNavigationSource.Shop,
            TAB_IDX_GUILD => TrackingNavigationSource.Guild,
            _ => TrackingNavigationSource.Unknown,
        });
    }

    /// <summary>Its sign tells whether it leads to the map of an event.</summary>
    public void SetTabMap(bool isOfEvent) => TabButtons[TAB_IDX_MAP].Icon!.Sprite = Sprites.Find(isOfEvent ? "sprite_carnival_activitiesicon" : "sprite2_botmenu_icon_map");

    static void Report(int tab, TrackingNavigationSource source)
    {
        // Only what the player asked for is reported, and only once the time is synced. Of the
        // four tabs, just map and shop send an event.
        if (source == TrackingNavigationSource.System || !App.Binder.Time.Synced) return;
        if (tab == TAB_IDX_MAP) Network.Binder.ClientTrackingSystem.SendEvent(CreateMapOpenedEvent(source));
        if (tab == TAB_IDX_SHOP) Network.Binder.ClientTrackingSystem.SendEvent(CreateShopOpenedEvent(source));
    }

    void OnBountyClicked()
    {
        if (!Menus.InTransition) BountyPopupContent.Open(BountyPopupContent.TAB_BOUNTIES);
    }

    void OnInstantReturnClicked()
    {
        if (!Menus.InTransition) Hide(instant: false);
    }

    bool OpenTab(int tab, object? parameter)
    {
        // Set before filling, because FillTab reads the index and Try names the place by it in the
        // log.
        m_activeTabIdx = tab;
        if (Try(() => FillTab(parameter))) return true;

        // FillTab stores the content before preparing it, so a half-filled place may be left here.
        // Its cleanup has a Try of its own, so that a second failure does not prevent the
        // forgetting below.
        if (m_contents[tab] is { } failed) Try(failed.Cleanup);
        // What failed half-way would not work the next time either.
        Binder.MenuContentResources.Forget(Kinds[tab]);
        m_contents[tab] = null;
        return false;
    }

    void FillTab(object? parameter)
    {
        var content = m_contents[m_activeTabIdx];
        // Fetched and moved under the content area only when there is none yet; later openings
        // reuse the same object.
        if (!content.Exists())
        {
            m_contents[m_activeTabIdx] = content = Binder.MenuContentResources.GetSharedResource(Kinds[m_activeTabIdx]);
            content.Transform.SetParent(ContentAreaTm, keepWorld: false);
        }
        // Prepared while still inactive after a normal close, so the player does not see the state
        // from the last visit.
        content.PreShow(null, parameter);
        content.Object.ActiveSelf = true;
        Motions.RunAtOnce(content.Show(parameter));
    }

    void CloseTab()
    {
        // Does nothing for a place that is missing or already inactive, so it may be called again
        // after a fade has closed the tab.
        if (m_activeTabIdx < 0 || m_contents[m_activeTabIdx] is not { Object.ActiveSelf: true } content) return;

        // Hide and Cleanup are tried separately: if one throws, the other still runs and the place
        // is still switched off.
        Try(() => Motions.RunAtOnce(content.Hide()));
        Try(content.Cleanup);
        content.Object.ActiveSelf = false;
    }

    void OnFaded(CanvasGroupAlphaFading panel)
    {
        // Both directions of the fade end here. When the panel is opaque the fight behind it is
        // covered and can stop being drawn; doing so earlier would leave a hole behind the
        // half-transparent panel.
        if (!panel.IsTransparent)
        {
            ShowRun(false);
            Scenery.Prepare();
            return;
        }
        // Closed only now, so that the place stays in sight while it fades.
        CloseTab();
        panel.Object.ActiveSelf = false;
    }

    /// <summary>Nobody draws a fight that is hidden.</summary>
    static void ShowRun(bool isShown)
    {
        // Only the canvas and the camera are disabled; the objects of the run stay active. Either
        // may be absent and is then skipped.
        if (Binder.DungeonHud is { } hud) Canvas.Of(hud.Transform)!.Enabled = isShown;
        if (Binder.RoomView is { } room) room.RoomCamera.Camera.Enabled = isShown;
    }

    void Refresh()
    {
        const float SecondsBetweenLooks = 0.2f;

        // Set before the check for a player, so that without one the next look also waits 0.2
        // seconds instead of coming every frame.
        m_nextLook = Time.RealNow + SecondsBetweenLooks;
        if (Player == null) return;

        m_tabs.Selected = m_activeTabIdx;
        if (Player.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(ItemType.Helmet) is { } helmet)
            TabButtons[TAB_IDX_HERO].Icon!.Sprite = Sprites.Find(helmet.GetActiveSprite());
        // Has to precede the notifiers, which read the Interactable flags set here.
        ApplyTutorialRestrictions();
        RefreshNotifiers();
    }

    void ApplyTutorialRestrictions()
    {
        // Holds also when no dungeon is active; only a running tutorial dungeon, or a first
        // dungeon not yet passed, locks map and shop.
        var knowsFirstDungeon = Player.Tutorials.HasPassedFirstDungeon() && Dungeon is not { IsTutorialDungeon: true };
        TabButtons[TAB_IDX_MAP].Interactable = TabButtons[TAB_IDX_SHOP].Interactable = knowsFirstDungeon;
        // This is reached with every refresh, so the check keeps the command from being executed
        // again once the tutorial is complete.
        if (knowsFirstDungeon && !Player.Tutorials.HasCompletedTutorial(Vendor.UnlockTutorial))
            GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteTutorial { TutorialId = Vendor.UnlockTutorial });
        m_tabs.SetShown(TAB_IDX_GUILD, HasGuilds && Player.IsGuildFeatureUnlocked());
        BountiesButton.Object.ActiveSelf = Player.Bounties.IsFeatureUnlocked(Player, App.Binder.DynamicConfig) && !App.Binder.DynamicConfig.KillSwitches.BountiesDisabled;
        InstantReturnButton.Object.ActiveSelf = GameLogic.Binder.GameState.GameplayRunning;
    }

    /// <summary>They live on a server.</summary>
    static bool HasGuilds => !ServerSelection.OfflineSelected && MenuContentResources.Has(MenuContentType.GuildMenuContent);

    void RefreshNotifiers()
    {
        Notify(TAB_IDX_MAP, MapMenuContent.CountInWorld());
        var (bounties, deeds) = (Player.Bounties, HeroStatsCacheUtils.CachedHeroStats);
        // Unseen bounties take precedence over completed ones: 2 unseen and 3 completed show 2,
        // none unseen and 3 completed show 3.
        BountiesButton.Notifier = !bounties.HasNotifiers(Player, deeds) ? null : SmallNumbers.Write(bounties.GetUninspectedCount() is > 0 and var unseen ? unseen : bounties.GetCompletedCount(Player, deeds));
        Notify(TAB_IDX_HERO, CountOnHero());
        if (HasGuilds) Notify(TAB_IDX_GUILD, GameLogic.Binder.GameState.ClientsideGuildState.CountNotifiers());
        // The shop gets a mark instead of a number, and none while its tab is locked.
        m_tabs.Notify(TAB_IDX_SHOP, MenuHelpers.ShouldNotifyShop() && TabButtons[TAB_IDX_SHOP].Interactable ? "!" : null);
    }

    /// <summary>
    /// A locked tab is given 0, so that it does not call the player to a place he cannot enter.
    /// </summary>
    void Notify(int tab, int count) => m_tabs.Notify(tab, TabButtons[tab].Interactable ? count : 0);

    static int CountOnHero() =>
        Player.Characters.ActiveCharacter.ItemInventory.CountGreenNotifiers(Player, App.Binder.DynamicConfig, ItemType.UNSPECIFIED) + HeroMenuContent.NewCards;

    /// <summary>A place that fails leaves the others open.</summary>
    bool Try(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception fault)
        {
            // Before the first tab the index is -1, which would throw inside this handler; the
            // first kind is named instead.
            Log.Exception(fault, $"{Kinds[Math.Max(0, m_activeTabIdx)]}", Object);
            return false;
        }
    }

    [ViewService(ViewStep.Huds)]
    static void Make(Transform parent)
    {
        Binder.NavHud = ViewContext.CreateHud<NavHud>(parent, CanvasOrder.NavHud);
        // The function looks up the HUD when it is called, and is not set at all when there is no
        // config manager.
        App.Binder.RealtimeConfigManager?.IsShopShown = static () => Binder.NavHud.IsOpenOnTab(TAB_IDX_SHOP);
    }
}
