/*
 * Draws the tournament's way on top of SeasonMapContent, which asks the overrides here for nodes,
 * progress and milestones. Reconstruct resets the card at the top and begins a wait for the board;
 * ShowBoard then fills in rank and leader and puts the leader's hero on the stage. OnFrame keeps
 * the clock going and brings the leader back after another screen has changed the hero. Except for
 * the leader and two refresh marks, what is shown is read afresh from the current tournament.
 */
namespace View;

/// <summary>The way on which all players of the week's tournament compete: who gets farthest wins it.</summary>
public sealed partial class TournamentMapContent : SeasonMapContent
{
    const float CLOCK_REFRESH_INTERVAL = 1;

    /// <summary>
    /// Real time of the last clock refresh; RefreshClock sets it and OnFrame compares against it.
    /// </summary>
    float m_previousClockRefreshTimestamp;

    /// <summary>Another screen has put somebody else on the stage.</summary>
    bool m_pendingLeaderMenuHeroRefresh;
    /// <summary>
    /// Null until the board has come, and also when no profile is found for the leader; ShowLeader
    /// then falls back to the player's own hero.
    /// </summary>
    PlayerInspectData? m_leader;

    /// <summary>
    /// Null between tournaments. The overrides that use it with an exclamation mark count on a
    /// running one, so check it before calling them from new code.
    /// </summary>
    static TournamentInstance? Tournament => Player.Tournaments.CurrentTournamentInstance;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public override ResourceType WantedCounter => ResourceType.TournamentChip;
    protected override uint? SeasonNumber => (uint?)Tournament?.BucketMetadata.TournamentNumber;
    protected override int NodeCount => Tournament!.GetMaxNodeNumber();
    protected override int HighestCompletedNode => Tournament!.GetHighestCompletedNodeNumber();
    protected override int HighestAccessibleNode => Tournament!.GetHighestAccessibleNode();
    protected override DungeonNode GetNode(int number) => Tournament!.GetNode(number);
    protected override IReadOnlyList<MilestoneReward> MilestonesOnWay => Dc.Tournament.MilestoneRewards;
    protected override HashSet<int> ClaimedMilestones => Tournament!.ClaimedMilestoneRewards;
    protected override HashSet<int> MilestonesPendingUnlock => Tournament!.MilestoneRewardPendingUnlockCeremony;
    protected override bool MilestonesBarWay => true;

    protected override (int, int, PlayerPreferencesBoolKey)? Introduction =>
        (ConfigTournament.NodesPerPage, ConfigTournament.NodeAutoUnlockInterval, PlayerPreferencesBoolKey.TournamentFirstNodeUnlocksIntroduced);

    /// <summary>
    /// The last node of the way is drawn a quarter larger than the others.
    /// </summary>
    protected override SeasonPlaceLook GetLook(DungeonNode node) =>
        new(ConfigUi.DungeonNodes.DefaultNodeBg, ConfigUi.DungeonNodes.DefaultSelectedBorder, s_openNumber, Scale: node.NodeNumber >= NodeCount ? 1.25f : 1);

    public override void Reconstruct()
    {
        base.Reconstruct();
        if (Tournament is not { } tournament) return;

        // The board is captured by the callback below, so the answer is read from the board that
        // was asked for, even if the current tournament has changed meanwhile.
        var board = Board.Of(tournament);
        (m_leader, m_leaderName.Value, m_rank.Value) = (null, "", "–");
        // The reset above has to come first, or it could wipe out what ShowBoard has written.
        m_wait.Begin(() => ShowBoard(board), board.Ask);
        RefreshClock();
        RefreshNotifier();
    }

    /// <summary>Whoever leads is shown as he was when he got there, as long as this game can read it.</summary>
    void ShowBoard(Board board)
    {
        var lines = board.FindLines()!;
        // The index counts from zero, so place 4 among 50 lines reads 5/50. A player who is not on
        // the board keeps the dash set by Reconstruct.
        if (lines.FindIndex(static entry => entry.PlayerId == Player.Id) is >= 0 and var place) m_rank.Value = $"{place + 1}/{lines.Count}";
        if (lines.Count == 0) return;

        var id = lines[0].PlayerId;
        // The leader sent with the board is used only if this version can read it and it is the
        // same player as the first line, since the two may disagree; otherwise the profile is
        // looked up by id. If the player leads himself, the sent copy gets his present equipment
        // and guild display, so that he does not see himself in old clothes.
        m_leader = Network.Binder.Leaderboards.GetLeader(board.Id) is not { TooNewVersion: false } sent || sent.Id != id ? Profiles.Find(id)
            : id == Player.Id ? sent.CopyAndUpdateCustomizationData(Player, GameLogic.Binder.GameState.ClientsideGuildState.DisplayData, onlyEquippedData: true) : sent;
        m_leaderName.Value = lines[0].PlayerName.Plain();
        m_leaderName.Sized(42, LeaderWidth);
        ShowLeader();
    }

    protected override void OnEnable()
    {
        Hear(OnMilestoneRewardClaimed, On.TournamentMilestoneRewardClaimed);
        Hear(OnMenuHeroChanged, On.MenuHeroChanged);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // RefreshClock reads the end time without a check of its own, so it must not be reached
        // once the tournament is gone.
        if (Tournament == null) return;
        // With an interval of 1, a refresh at 20.0 seconds is followed by one in the first frame
        // at or after 21.0.
        if (Time.RealNow >= m_previousClockRefreshTimestamp + CLOCK_REFRESH_INTERVAL) RefreshClock();
        if (m_pendingLeaderMenuHeroRefresh && Binder.NavHud.IsUndisturbed) ShowLeader();
    }

    /// <summary>
    /// Only leaves a mark; OnFrame swaps the hero once the navigation is undisturbed, so several
    /// changes in between cost one swap.
    /// </summary>
    void OnMenuHeroChanged() => m_pendingLeaderMenuHeroRefresh = true;

    /// <summary>
    /// A claim can open the way beyond a milestone, so both the nodes and the mark on the button
    /// have to be worked out again.
    /// </summary>
    void OnMilestoneRewardClaimed()
    {
        RefreshMapLayout();
        RefreshNotifier();
    }

    /// <summary>
    /// The mark stands while a milestone bars the highest node the player can reach, which tells
    /// him that claiming comes first.
    /// </summary>
    void RefreshNotifier() => MilestonesButton.Notifier = IsBarred(HighestAccessibleNode) ? "!" : null;

    void ShowLeader()
    {
        m_pendingLeaderMenuHeroRefresh = false;
        if (m_leader != null) MenuSystem.ResetAndShowMenuHero(m_leader, silent: true);
        else MenuSystem.ResetAndShowMenuHero(Player.Characters.ActiveCharacter, silent: true);
        MenuSystem.CharacterMenuScene.Transform.LocalEuler = new(0, -15, 0);
    }

    void RefreshClock()
    {
        // Noted here and not in OnFrame, so that the call from Reconstruct starts the interval
        // too.
        m_previousClockRefreshTimestamp = Time.RealNow;
        m_subtitle.Value = MenuHelpers.TimeLeft(Tournament!.BucketMetadata.TournamentEndTime - App.Binder.Time.ServerSynchronizedTime);
        m_subtitle.Sized(42, 300);
    }

    /// <summary>
    /// The ceremony gets the possible rewards and a function that claims the one at the chosen
    /// place. That function gives null if the command is refused or its result is not a Reward, so
    /// the ceremony has to cope with null.
    /// </summary>
    protected override void Claim(MilestoneReward milestone) => LootCeremonyChoice.Open(new(
        CmdClaimTournamentMilestoneReward.GetBlueprintChoices(Tournament!, milestone, Player, App.Binder.StaticConfig, Dc),
        place => GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimTournamentMilestoneReward { Milestone = milestone.Requirement, ChosenRewardIdx = place }) is { IsOk: true } claimed ? claimed.MutateResult as Reward : null));

    /// <summary>
    /// The functions look up the tournament at each call and fall back to 0 and false, so the popup
    /// can stay open after the tournament has ended.
    /// </summary>
    void OnMilestonesButtonClicked() => MilestoneRewardPopupContent.Open(new(
        Loca.TournamentMilestonesTitle,
        new(MilestonesOnWay, static () => Tournament?.GetHighestCompletedNodeNumber() ?? 0, static requirement => Tournament?.ClaimedMilestoneRewards.Contains(requirement) == true, static node => Loca.TournamentMilestoneRequirementTitle(node)) { Claim = Claim },
        static node => Loca.TournamentMilestoneProgressTitle(node), Tournament!.BucketMetadata.TournamentEndTime));

    void OnLeaderAvatarClicked()
    {
        // Nothing opens until a leader is known; his data goes along as InspectData.
        if (m_leader is { } leader)
            PlayerInspectTooltip.Open((RectTransform)m_leaderName.Transform, new(leader.Id, leader.HeroName, InspectPlayerRequest.InspectPlayerRequestSource.Tournament) { InspectData = leader });
    }

    void OnBadgesClicked() => BadgePopupContent.Open(ConfigTournament.ActiveDungeonBadges);
}
