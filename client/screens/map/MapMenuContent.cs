using System.Collections;

namespace View;

/// <summary>
/// All places between which the player chooses. One side is the world with the acts of the campaign as islands, the other
/// the map of one act or of a timed mode.
/// </summary>
public sealed partial class MapMenuContent : MenuContent
{
    public const int TAB_WORLD = 0, TAB_DUNGEON = 1;

    int m_activeTabIdx = -1;

    /// <summary>The map that lies open now.</summary>
    MenuContent? m_activeDungeonTabContent;

    static Campaign Campaign => Player.CampaignV2;

    public override ResourceType WantedCounter => m_activeTabIdx == TAB_DUNGEON && m_activeDungeonTabContent.Exists() ? m_activeDungeonTabContent.WantedCounter : ResourceType.NONE;

    public int GetActiveTabIdx() => m_activeTabIdx;
    public MenuContent? GetActiveDungeonTabContent() => m_activeDungeonTabContent;

    /// <summary>Leaves whatever is open and shows a place of the campaign.</summary>
    public static void GoTo(CampaignDungeonNode node, TrackingEvent.TrackingNavigationSource source)
    {
        MenuSystem.StartRoutine(Go());

        IEnumerator Go()
        {
            yield return MenuSystem.WaitAndCloseAllMenus();
            Campaign.HighlightedAct = node.Template.Act.ActId;
            Binder.NavHud.Show(NavHud.TAB_IDX_MAP, MenuContentType.CampaignMapContent, source);
            Binder.MenuContentResources.GetSharedResource<CampaignMapContent>().SnapScrollToCell(node);
            yield return DungeonNodePopupContent.Open(node);
        }
    }

    public void ShowWorldTab() => ShowTab(TAB_WORLD);

    /// <summary>Opens the map of a mode; that of the campaign for whatever has none.</summary>
    public void ShowDungeonTab(MenuContentType activeDungeonTabType)
    {
        if (!IsMap(activeDungeonTabType) || !MenuContentResources.Has(activeDungeonTabType)) activeDungeonTabType = MenuContentType.CampaignMapContent;

        if (m_activeDungeonTabContent.Exists()) m_activeDungeonTabContent.Object.ActiveSelf = false;
        var map = Binder.MenuContentResources.GetSharedResource(activeDungeonTabType);
        map.Transform.SetParent(m_tabContentRoots[TAB_DUNGEON].Transform, keepWorld: false);
        m_activeDungeonTabContent = map;
        ShowTab(TAB_DUNGEON);
    }

    /// <summary>A mode that is over takes its map with it.</summary>
    public static void LeaveMap(MenuContentType screen)
    {
        var map = Binder.MenuContentResources.GetSharedResource<MapMenuContent>();
        if (!map.m_activeDungeonTabContent.Exists() || map.m_activeDungeonTabContent.ContentType != screen) return;

        map.m_activeDungeonTabContent.Object.ActiveSelf = false;
        map.m_activeDungeonTabContent = null;
        map.ShowWorldTab();
    }

    /// <summary>Modes and acts that call the player.</summary>
    public static int CountInWorld()
    {
        var count = 0;
        foreach (var mode in EventLook.All)
            if (mode.CallsPlayer) count++;
        foreach (var act in Campaign.Acts)
            if (act.PendingUnlockCeremony || act.HasNodesWithPendingUnlockAnnouncement()) count++;
        return count;
    }

    void ReconstructQuests()
    {
        m_questsButton.Object.ActiveSelf = StaticConfiguration.QUESTS_FEATURE_ENABLED;
        m_questsButton.Notifier = Player.Quests.ShouldNotify(Player) ? "!" : null;
    }

    void OnMysteryBoxClicked() => MysteryBox.Offer(m_mysteryBoxButton.TooltipTm);

    static bool IsMap(MenuContentType screen) => $"{screen}".EndsWith("MapContent");

    public override void Reconstruct()
    {
        if (m_activeTabIdx == TAB_WORLD) ReconstructTabWorld();
        else m_activeDungeonTabContent!.Reconstruct();
    }

    /// <summary>The parameter may name the map that is wanted, or the side of the world. An act that has just opened is shown in the world first.</summary>
    protected override void OnPreShow(object? parameter)
    {
        m_openedModes.AddRange(ModeUnlocks.UnlockDue());
        if (parameter is MenuContentType wanted) ShowDungeonTab(wanted);
        else if (parameter is TAB_WORLD || Campaign.Acts.Exists(act => act.PendingUnlockCeremony)) ShowWorldTab();
        else if (m_activeTabIdx < 0) ShowDungeonTab(MenuContentType.CampaignMapContent);
        else ShowTab(m_activeTabIdx);
    }

    protected override void OnCleanup()
    {
        if (m_activeDungeonTabContent.Exists()) m_activeDungeonTabContent.Cleanup();
    }

    protected override void OnEnable()
    {
        Hear(QueueReconstruct, On.HighlightedCampaignActChanged);
        Hear(ReconstructQuests, On.QuestsRefreshed);
    }

    protected override void OnDisable() => StopRoutine(m_animationRoutine);

    protected override void OnFrame()
    {
        if (App.AppContext.GetDeepLinkAction() != DeepLinkActions.None && Binder.NavHud.IsUndisturbed) FollowLink();
        if (Time.RealNow >= m_nextClock) ReconstructEvents();
        if (m_activeTabIdx != TAB_WORLD) return;
        RefreshActScroller();
        if (m_animationRoutine is { IsRunning: true } || !Binder.NavHud.IsUndisturbed) return;
        if (m_openedModes.Count == 0 && !Campaign.Acts.Exists(static act => act.PendingUnlockCeremony) || Binder.AnnouncementSystem.TryTriggerAnnouncement()) return;
        if (TakeOpenedAct() is { } opened) m_animationRoutine = StartRoutine(ActUnlockAnimationRoutine(opened));
        else if (m_openedModes.Count > 0) CelebrateOpenedModes();
    }

    void ShowTab(int tab)
    {
        if (tab == TAB_DUNGEON && !m_activeDungeonTabContent.Exists())
        {
            ShowDungeonTab(MenuContentType.CampaignMapContent);
            return;
        }
        m_tabButtons.Selected = m_activeTabIdx = tab;
        for (var i = 0; i < m_tabContentRoots.Length; i++) m_tabContentRoots[i].Object.ActiveSelf = i == tab;
        if (tab == TAB_WORLD)
        {
            ReconstructTabWorld();
            return;
        }
        ReconstructEvents();
        m_activeDungeonTabContent!.PreShow(m_contentMenu, null);
        m_activeDungeonTabContent.Object.ActiveSelf = true;
    }

    /// <summary>The first of the acts that have opened since the player looked last.</summary>
    static CampaignActId? TakeOpenedAct()
    {
        CampaignActId? first = null;
        foreach (var act in Campaign.Acts)
        {
            if (!act.PendingUnlockCeremony || act.ActId.Difficulty != Campaign.HighlightedAct.Difficulty) continue;
            act.PendingUnlockCeremony = false;
            if (first == null || act.ActId.Number < first.Value.Number) first = act.ActId;
        }
        return first;
    }
}
