/*
 * Shows the stronghold map with the tower, the remaining time and the guild's milestones. Two
 * sources feed it: the player's own stronghold gives nodes and progress, the guild's shared state
 * gives tower level and nodes won. Reconstruct rebuilds the map and tower and then calls Refresh,
 * which updates the figures alone. Events queue one or the other, and OnFrame keeps the clock
 * running and puts the tower back on the stage.
 */
namespace View;

/// <summary>The way up to the stronghold: towers that the player has raised defend each place with him.</summary>
public sealed partial class StrongholdMapContent : SeasonMapContent
{
    const float CLOCK_REFRESH_INTERVAL = 1;

    float m_previousClockRefreshTimestamp;

    /// <summary>Another screen has put somebody else on the stage.</summary>
    bool m_pendingTowerAvatarRefresh;

    static StrongholdInstance? Stronghold => Player.Strongholds.CurrentStronghold;
    static ClientsideGuildState Guild => GameLogic.Binder.GameState.ClientsideGuildState;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    /// <summary>
    /// Counts what the guild has completed together, unlike HighestCompletedNode, which is the
    /// player's own progress. It is 0 while there is no guild state.
    /// </summary>
    internal static int NodesWon => Guild.GetCurrentStronghold()?.GetNodesCompletedByGuild() ?? 0;

    public override ResourceType WantedCounter => ResourceType.TowerCore;
    protected override uint? SeasonNumber => (uint?)Stronghold?.StrongholdNumber;
    /// <summary>
    /// This and the members below need a current stronghold, so it must be checked before they are
    /// read.
    /// </summary>
    protected override int NodeCount => Stronghold!.GetMaxNodeNumber();
    protected override int HighestCompletedNode => Stronghold!.GetHighestCompletedNodeNumber();
    protected override int HighestAccessibleNode => Stronghold!.GetHighestAccessibleNode();
    protected override DungeonNode GetNode(int number) => Stronghold!.GetNode(number);

    /// <summary>
    /// The last place is drawn a quarter larger, and the flag stands on the highest place the
    /// player has completed. With 50 nodes and 12 completed, node 50 has scale 1.25 and node 12 the
    /// flag.
    /// </summary>
    protected override SeasonPlaceLook GetLook(DungeonNode node) => new(ConfigUi.DungeonNodes.StrongholdDefaultNodeBg, ConfigUi.DungeonNodes.StrongholdDefaultSelectedBorder, s_openNumber,
        s_island, Scale: node.NodeNumber >= NodeCount ? 1.25f : 1, HasFlag: node.NodeNumber == HighestCompletedNode);

    public override void Reconstruct()
    {
        base.Reconstruct();
        if (Stronghold == null) return;

        m_leaderboardButton.Object.ActiveSelf = App.Binder.GlobalDynamicConfiguration.Stronghold.IsLeaderboardActive();
        ShowTower();
        Refresh();
    }

    public override void Refresh()
    {
        // Both sources are needed; while either is missing, the texts keep what they showed
        // before.
        if (Stronghold is not { } stronghold || Guild.GetCurrentStronghold() is not { } state) return;

        m_towerLevel.Value = Loca.UiStatusLevelNumber(state.GetTowerLevel(Dc));
        m_canUpgrade.Object.ActiveSelf = StrongholdTowerPopupContent.CanUpgrade(stronghold);
        m_towerButton.Notifier = stronghold.HasTowerNotifiers(Dc) ? "!" : null;
        ShowMilestones();
        ShowClock();
    }

    protected override void OnEnable()
    {
        // A new stronghold changes the nodes and the tower and needs a full rebuild, while a
        // synced state or a claimed reward changes just the figures.
        Hear(QueueReconstruct, On.StrongholdRefreshed);
        Hear(QueueRefresh, On.StrongholdStateSynced, On.StrongholdTowerUpgradeMilestoneRewardClaimed);
        Hear(OnMenuHeroChanged, On.MenuHeroChanged);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Stronghold == null) return;
        // ShowClock stamps the time itself, so a Refresh in between also starts the interval of
        // one second anew.
        if (Time.RealNow >= m_previousClockRefreshTimestamp + CLOCK_REFRESH_INTERVAL) ShowClock();
        // The flag stays set until the navigation is undisturbed, so the tower is put back later
        // instead of being forgotten.
        if (m_pendingTowerAvatarRefresh && Binder.NavHud.IsUndisturbed) ShowTower();
    }

    void OnMenuHeroChanged() => m_pendingTowerAvatarRefresh = true;

    void ShowTower()
    {
        // Clearing the flag here covers Reconstruct too; otherwise OnFrame would show the tower a
        // second time.
        m_pendingTowerAvatarRefresh = false;
        MenuSystem.ResetAndShowMenuTower(Stronghold!.GetTowerId(), silent: true);
    }

    void ShowClock()
    {
        m_previousClockRefreshTimestamp = Time.RealNow;
        m_subtitle.Value = MenuHelpers.TimeLeft(Stronghold!.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
    }

    void ShowMilestones()
    {
        var (milestones, won) = (Guild.GetStrongholdMilestones(), NodesWon);
        // The level is the number of milestones reached. With requirements 10, 20 and 30 and 25
        // nodes won, it is 2.
        m_milestoneLevel.Value = Loca.StrongholdMilestoneProgressTitle(milestones.Count(milestone => milestone.Requirement <= won));
        NextMilestone.ShowWay(m_milestones, milestones, won);
    }

    /// <summary>
    /// The popup gets functions rather than numbers for progress, so nodes won while it is open
    /// count when it asks again. It needs a current stronghold for its end time.
    /// </summary>
    void OnMilestonesButtonClicked() => MilestoneRewardPopupContent.Open(new(
        Loca.StrongholdMilestonesTitle,
        new(Guild.GetStrongholdMilestones(), static () => NodesWon, static requirement => NodesWon >= requirement, static nodes => Loca.StrongholdMilestoneRequirementTitle(nodes)),
        static nodes => Loca.StrongholdMilestoneProgressTitle(Guild.GetStrongholdMilestones().Count(milestone => milestone.Requirement <= nodes)), Stronghold!.EndTimeEpoch)
    {
        // Ranks members by nodes completed, last week from the newest past stronghold, otherwise
        // from the current one. A missing stronghold counts as 0, and without a guild there is no
        // ranking.
        Members = Guild.Guild is not { } guild ? null : isLastWeek => LeaderboardEntry.RankMembers(guild, id => isLastWeek ? guild.PastStrongholds?.LastOrDefault()?.GetNodesCompletedByPlayer(id) ?? 0 : Guild.GetCurrentStronghold()?.GetNodesCompletedByPlayer(id) ?? 0),
    });
}
