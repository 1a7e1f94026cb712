/*
 * Runs the popup of a dungeon node: two tabs, the buttons below them, and the ways into a run.
 * OnPreShow takes the node and opens the first tab; each change of tab goes through
 * SetActiveTabIdx to Reconstruct, which draws the shared parts, then the tab, then the buttons. At
 * a node with companions the first click on enter only leads to the second tab, and the next one
 * starts the run. Events may swap the node or close the menus, and OnFrame keeps the bonus
 * current.
 */
namespace View;

/// <summary>What waits at a place, who comes along, and the way in.</summary>
public sealed partial class DungeonNodePopupContent : MenuContent
{
    const int TAB_DUNGEON = 0, TAB_COMPANIONS = 1;
    const float CLOCK_REFRESH_INTERVAL = 1;

    /// <summary>
    /// Stands at -1 while no place is shown, which keeps OnFrame from touching the node.
    /// </summary>
    int m_activeTabIdx = -1;
    /// <summary>
    /// The default value means that nobody is chosen.
    /// </summary>
    Guid m_selectedCompanionPlayerId;
    float m_previousClockRefreshTimestamp;

    public DungeonNode Node { get; private set; }

    ModeLook Look => ModeLook.Of(Node);

    /// <summary>Null outside of the campaign.</summary>
    CampaignNodeTemplate? Template => (Node as CampaignDungeonNode)?.Template;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static CharacterInstance Hero => Player.Characters.ActiveCharacter;

    /// <summary>The player was here when he closed the game.</summary>
    bool IsRunning => Player.ActiveDungeonSynced?.Node == Node;

    /// <summary>The fight there waits behind the menus.</summary>
    bool IsWaiting => GameLogic.Binder.GameState.ActiveDungeon?.Node == Node;

    /// <summary>He has won here before, and has a key again with which the next run goes on by itself.</summary>
    bool CanBeginTorvaneMode =>
        Player.ActiveDungeonSynced is { TorvaneModeActive: false } && Node.UsesTorvaneMode(Player, Dc, bypassKeyLimit: true) && Player.Resources.HasEnoughResources(ResourceType.Key, 1);

    /// <summary>
    /// Needs an earlier win, the switch in the configuration, and a node that allows it.
    /// </summary>
    bool CanAutoWin => Node.IsCompleted && Dc.KillSwitches.AutoWinNodesEnabled && Node.CanBeWonUnfought;

    public void SetActiveTabIdx(int tab)
    {
        m_activeTabIdx = tab;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        m_title.Value = (m_activeTabIdx == TAB_DUNGEON ? Node.GetName() : Loca.DungeonCompanionSelectPrompt).ToUpperLoca();
        m_title.Sized(58, width: 660);
        m_floorPath.Initialize(Node);
        m_floorPath.Object.ActiveSelf = Look.HasFloorPath;
        m_modifiers.Show(GetModifiers(), (cell, modifier) => cell.Initialize(modifier));
        // An empty row is switched off altogether, and so are the rule and the taunt below when
        // they have nothing to tell.
        m_modifiers.Object.ActiveSelf = m_modifiers.Cells.Any();
        // A single rule is told at once; of several each explains itself by a click.
        m_rule.Value = m_activeTabIdx == TAB_DUNGEON && GetModifiers().ToList() is [var only] ? ConfigDungeonModifiers.GetDungeonModifierConfig(only).DescriptionLoca ?? "" : "";
        m_rule.Object.ActiveSelf = m_rule.Value != "";
        m_bossTaunt.Sprite = Sprites.Find(Template?.BossTaunt);
        m_bossTauntButton.Object.ActiveSelf = m_bossTaunt.Sprite != null && m_activeTabIdx == TAB_DUNGEON;
        m_back.Object.ActiveSelf = m_activeTabIdx == TAB_COMPANIONS;
        m_dungeonTab.Object.ActiveSelf = m_activeTabIdx == TAB_DUNGEON;
        m_companionsTab.Object.ActiveSelf = m_activeTabIdx == TAB_COMPANIONS;
        if (m_activeTabIdx == TAB_DUNGEON) ReconstructTabDungeon();
        else ReconstructTabCompanions();
        // Comes after the tab, because the companions tab raises the loading sign that ShowButtons
        // reads.
        ShowButtons();
    }

    public static Routine? Open(DungeonNode node) => OpenPopup<DungeonNodePopupContent>(node);

    protected override void OnPreShow(object? parameter)
    {
        // The node must be set first, since choosing the tab draws everything from it at once.
        Node = (DungeonNode)parameter!;
        // A choice made at another place must not be carried into this one.
        m_selectedCompanionPlayerId = default;
        SetActiveTabIdx(TAB_DUNGEON);
    }

    protected override void OnCleanup() => (m_activeTabIdx, m_selectedCompanionPlayerId) = (-1, default);

    protected override void OnEnable()
    {
        Hear(OnModeRefreshed, On.ConquestRefreshed, On.StrongholdRefreshed);
        Hear(QueueReconstruct, On.StrongholdStateSynced);
        Hear(OnActHighlighted, On.HighlightedCampaignActChanged);
    }

    /// <summary>The same place, as hard as the act is now.</summary>
    void OnActHighlighted()
    {
        var campaign = Player.CampaignV2;
        // Looks up the place with the same number in the same act at the highlighted difficulty.
        // Outside of the campaign, or if there is no such place, the popup stays as it is.
        if (Template is not { } place || Dc.ConfigCampaignV2.GetNodeTemplate(new(place.Act.ActId.Number, campaign.HighlightedAct.Difficulty), place.NodeNumberWithinAct) is not { } same)
            return;

        Node = campaign.GetNode(same.NodeId)!;
        QueueReconstruct();
    }

    /// <summary>The place is no longer there.</summary>
    void OnModeRefreshed()
    {
        // Only modes whose places pass away close the menus, and not in the middle of a
        // transition.
        if (Look.HasPassingPlaces && !MenuSystem.InTransition) MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());
    }

    protected override void OnFrame()
    {
        // ShowBonus notes the time itself, so this comes about once a second, on either tab.
        if (m_activeTabIdx >= 0 && Time.RealNow > m_previousClockRefreshTimestamp + CLOCK_REFRESH_INTERVAL) ShowBonus();
    }

    IEnumerable<DungeonModifierType> GetModifiers()
    {
        // Here the limit of keys counts, while CanBeginTorvaneMode passes over it and asks for one
        // key itself.
        if (Node.UsesTorvaneMode(Player, Dc, bypassKeyLimit: false)) yield return DungeonModifierType.TorvaneMode;
        foreach (var type in Node.GetActiveDungeonModifiers())
            if (ConfigDungeonModifiers.GetDungeonModifierConfig(type) is { IsHidden: false, isHiddenPopup: false }) yield return type;
    }

    void ShowButtons()
    {
        // A running place can be entered again even if it counts as locked.
        var isOpen = IsRunning || !Node.IsLocked();
        // Keys are asked only for a closed place that is not running; a cost of 0 selects the
        // plain button, so an open place shows just one of the two.
        var cost = IsRunning || !Node.Closed ? 0 : Node.GetOpeningCost();
        var asksForCompanion = !IsRunning && Node.IsCompanionNode() && m_activeTabIdx == TAB_DUNGEON;
        // A run goes on, except where its fight waits behind the menus and Torvane mode can begin:
        // then the button says enter, and the click goes to StartRun.
        var goesOn = IsRunning && !(IsWaiting && CanBeginTorvaneMode);
        m_locked.Object.ActiveSelf = !isOpen;
        EnterButton.Object.ActiveSelf = isOpen && cost == 0;
        EnterButton.Word = goesOn || asksForCompanion ? Loca.UiPromptContinue : Loca.UiPromptEnter;
        // On the companions tab the button waits until loading is over, so that no run starts
        // before the offer is shown.
        EnterButton.Interactable = (IsRunning || MayEnter) && !(m_activeTabIdx == TAB_COMPANIONS && m_loading.Object.ActiveSelf);
        EnterButtonWithKeys.Object.ActiveSelf = isOpen && cost > 0;
        ShowCost(m_openingCost, cost);
        SimButtonWithKeys.Object.ActiveSelf = isOpen && !IsRunning && CanAutoWin;
        ShowCost(m_autoWinCost, Dc.Loot.BossEncounterAutoWinCost);
    }

    /// <summary>
    /// The number turns red when the player has fewer keys than that; it is only shown here, not
    /// paid.
    /// </summary>
    static void ShowCost(Text text, long keys) => text.Colored(Player.Resources.HasEnoughResources(ResourceType.Key, keys) ? TextColor.White : TextColor.Red).Value = $"×{keys}";

    void OnEnterButtonClicked()
    {
        // The fight is already there, so closing the menus is enough and no run is started.
        if (IsWaiting && !CanBeginTorvaneMode)
        {
            MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());
            Binder.NavHud.HideIfGameplayRunning(instant: false);
            return;
        }
        // On the second tab this no longer holds, so the same button then goes through to
        // StartRun.
        if (!IsRunning && Node.IsCompanionNode() && m_activeTabIdx == TAB_DUNGEON)
        {
            SetActiveTabIdx(TAB_COMPANIONS);
            return;
        }
        // Without a choice null is passed, not a list holding an empty id.
        RunShow.StartRun(Node, m_selectedCompanionPlayerId == default ? null : [m_selectedCompanionPlayerId]);
    }

    void OnEnterWithKeysButtonClicked()
    {
        var cost = Node.GetOpeningCost();
        // This only checks the keys and then takes the usual way in, by the companions tab if
        // there is one, where the next click checks again. If keys are short, the method hands
        // itself on to the menu as what to do afterwards.
        if (Player.Resources.HasEnoughResources(ResourceType.Key, cost)) OnEnterButtonClicked();
        else MenuHelpers.TryOpenOutOfResourcesMenu(Look.GetKeyContext(Node), OnEnterWithKeysButtonClicked, (ResourceType.Key, cost));
    }

    /// <summary>All chests of the place at once, without the way through it.</summary>
    void OnSimWithKeysButtonClicked()
    {
        var cost = Dc.Loot.BossEncounterAutoWinCost;
        if (!Player.Resources.HasEnoughResources(ResourceType.Key, cost))
            MenuHelpers.TryOpenOutOfResourcesMenu(OutOfResourcesContext.BossChallenge, OnSimWithKeysButtonClicked, (ResourceType.Key, cost));
        else MenuHelpers.WithServer(() =>
        {
            // The popup closes only if the command succeeds; otherwise it stays open.
            if (Execute(new CmdSimNodeGainChests { Udi = Udi.Create(Node) })) Close();
        });
    }
}
