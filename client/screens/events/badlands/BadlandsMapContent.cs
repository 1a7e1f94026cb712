/*
 * Feeds the shared season map with the player's current Badlands season and adds its own buttons.
 * The base class takes places, progress, milestones and looks from the overrides; Reconstruct then
 * sets up the buttons for leaderboards, vortex and milestones. The handlers bound in OnEnable keep
 * the map up to date, and Claim sends a milestone's claim and celebrates its reward.
 */
namespace View;

/// <summary>The endless way through the Badlands, on which each season begins anew.</summary>
public sealed partial class BadlandsMapContent : SeasonMapContent
{
    static Badlands Badlands => Player.Badlands;
    static BadlandsInstance? Season => Badlands.CurrentBadlandsInstance;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>
    /// A season that has not started by the server's time counts as none.
    /// </summary>
    protected override uint? SeasonNumber => Season is { } season && season.HasStarted(App.Binder.Time.ServerSynchronizedTime) ? (uint)season.BadlandsNumber : null;
    /// <summary>
    /// This and the next three members need a current season and throw without one, so SeasonNumber
    /// or Season has to be checked before.
    /// </summary>
    protected override int NodeCount => Season!.GetMaxNodeNumber();
    protected override int HighestCompletedNode => Season!.GetHighestCompletedNodeNumber();
    protected override int HighestAccessibleNode => Season!.GetHighestAccessibleNode();
    protected override DungeonNode GetNode(int number) => Season!.GetNode(number);
    protected override int Columns => 4;
    protected override int UnchartedStartNode => ConfigBadlands.UnchartedStartNodeNumber;
    protected override (int, int, PlayerPreferencesBoolKey)? Introduction =>
        (ConfigBadlands.NodeAutoUnlockInterval, ConfigBadlands.NodeAutoUnlockInterval, PlayerPreferencesBoolKey.BadlandsFirstPageIntroduced);

    /// <summary>Those of the Badlands have a list of their own; they could stand on the way as well.</summary>
    protected override IReadOnlyList<MilestoneReward> MilestonesOnWay => ConfigBadlands.MapShowsMilestoneRewardsAsNodes ? Dc.Badlands.GetMilestoneRewards() : [];
    protected override HashSet<int> ClaimedMilestones => Badlands.ClaimedMilestoneRewards;
    protected override HashSet<int> MilestonesPendingUnlock => Badlands.MilestoneRewardPendingUnlockCeremony;
    protected override bool MilestonesBarWay => ConfigBadlands.NodeAccessRequiresAllMilestoneRewardsClaimedBefore;

    /// <summary>The last place before the uncharted ones is a gate.</summary>
    protected override SeasonPlaceLook GetLook(DungeonNode node)
    {
        // If the uncharted places start at 51, place 50 is the gate and is drawn a quarter larger.
        var isGate = node.NodeNumber + 1 == ConfigBadlands.UnchartedStartNodeNumber;
        var (ground, border, islands) = ((BadlandsDungeonNode)node).IsUncharted()
            ? (s_unchartedGround, s_unchartedBorder, ConfigUi.DungeonNodes.BadlandsUnchartedNodeIslandIconPool)
            : (s_ground, s_border, ConfigUi.DungeonNodes.BadlandsNodeIslandIconPool);
        // The island follows from the number alone, so a place keeps it through every rebuild:
        // with 3 islands, place 7 gets the one at index 1. The pool must not be empty, as the
        // remainder by 0 throws.
        return new(ground, border, s_openNumber, islands[node.NodeNumber % islands.Count], isGate ? 1.25f : 1);
    }

    public override void Reconstruct()
    {
        base.Reconstruct();
        // The vortex button below reads the season, so the work ends here without one.
        if (Season == null) return;

        var leaderboards = ClientFeatureState.BadlandsLeaderboards(Dc);
        // Hidden takes the button away, while any other state short of Enabled leaves it in sight
        // but grey.
        LeaderboardsButton.Object.ActiveSelf = leaderboards != FeatureState.Hidden;
        Ui.Grey(leaderboards != FeatureState.Enabled, LeaderboardsButton.Bg!, LeaderboardsButton.Icon!);
        ElementalFlowButton.Object.ActiveSelf = StaticConfiguration.BADLANDS_VORTEX_FEATURE_ENABLED;
        ElementalFlowButton.Icon!.Sprite = Sprites.Find(BadlandsVortexCell.IconOf(Season.ActiveVortex));
        ElementalFlowButton.Text!.Value = BadlandsVortexCell.NameOf(Season.ActiveVortex);
        RefreshNotifiers();
    }

    /// <summary>
    /// A claimed milestone refreshes the way and the mark at once; a new vortex or refreshed
    /// Badlands queue a whole rebuild, as the buttons change too.
    /// </summary>
    protected override void OnEnable()
    {
        Hear(OnMilestoneRewardClaimed, On.BadlandsMilestoneRewardClaimed);
        Hear(QueueReconstruct, On.BadlandsVortexChanged, On.BadlandsRefreshed);
    }

    void OnMilestoneRewardClaimed()
    {
        RefreshMapLayout();
        RefreshNotifiers();
    }

    void RefreshNotifiers()
    {
        var reached = Badlands.GetHighestCompletedNodeNumber();
        // One reached and unclaimed milestone is enough for the mark. With place 20 reached, 10
        // claimed and milestones at 10, 20 and 30, the one at 20 sets it; null takes it away
        // again.
        MilestoneRewardsButton.Notifier = Dc.Badlands.GetMilestoneRewards().Exists(milestone => milestone.Requirement <= reached && !Badlands.ClaimedMilestoneRewards.Contains(milestone.Requirement)) ? "!" : null;
    }

    /// <summary>
    /// Progress and the check for claimed ones are passed as methods, so the popup can ask again
    /// after a claim. It claims through the same Claim as the map.
    /// </summary>
    void OnMilestonesButtonClicked() => MilestoneRewardPopupContent.Open(new(
        Loca.BadlandsMilestonesTitle,
        new(Dc.Badlands.GetMilestoneRewards(), Badlands.GetHighestCompletedNodeNumber, Badlands.ClaimedMilestoneRewards.Contains, static node => Loca.BadlandsMilestoneRequirementTitle(node)) { Claim = Claim },
        static node => Loca.BadlandsMilestoneProgressTitle(node)));

    /// <summary>
    /// The requirement serves as the milestone's key in the command. A result that is not a Reward
    /// brings no celebration.
    /// </summary>
    protected override void Claim(MilestoneReward milestone)
    {
        var claim = GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimBadlandsMilestoneReward { Milestone = milestone.Requirement });
        if (claim.MutateResult is Reward reward) AnnouncementSystem.Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });
    }

    /// <summary>
    /// The state of the feature goes along with the way to open the popup, so LeaderboardList.Open
    /// has both at hand.
    /// </summary>
    void OnLeaderboardButtonClicked() => LeaderboardList.Open(LeaderboardsButton, ClientFeatureState.BadlandsLeaderboards(Dc), BadlandsLeaderboardPopupContent.Open);
}
