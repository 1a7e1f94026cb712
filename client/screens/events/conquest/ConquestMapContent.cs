/*
 * Runs the conquest map: what is shown, what is tapped, and what is celebrated. Reconstruct lays
 * out the island and its rules, while Refresh only brings the cells already standing there up to
 * date. OnFrame moves the clock and the shop's bubble, and plays waiting ceremonies as soon as
 * nothing else is going on. Refresh relies on Reconstruct having laid out the current conquest,
 * and compares m_shownConquest to be sure of it.
 */
using System.Collections;

namespace View;

/// <summary>The day's conquest: an island with three places, what a week of them earns, and the shop in which its marks are spent.</summary>
public sealed partial class ConquestMapContent : MenuContent
{
    const float CLOCK_REFRESH_INTERVAL = 1;

    float m_previousClockRefreshTimestamp;
    Routine? m_animationRoutine;
    /// <summary>
    /// Set by Reconstruct and cleared by OnFrame once nothing is left to celebrate. Until then
    /// OnFrame tries again each frame.
    /// </summary>
    bool m_pendingAnimationCheck;

    static ConquestInstance? Conquest => Player.Conquests.CurrentConquest;
    static ConquestWeeklyInstance? Week => Player.Conquests.CurrentConquestWeekly;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public override ResourceType WantedCounter => ResourceType.EpicMark;

    protected override void OnPreShow(object? parameter) => Reconstruct();

    public override void Reconstruct()
    {
        if (Conquest is not { } conquest) return;

        m_title.Value = (conquest.TitleLong is { } title ? ConfigLoca.Lookup(title) : Loca.ConquestTitleCombined).ToUpperLoca();
        ShowLand(conquest);
        ShowRules(conquest);
        // Opening the screen before the last place is won leaves the notifier as it was.
        if (conquest.GetHighestCompletedNodeNumber() >= ConfigConquest.NodeCount) PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewConquestNotifier, false);
        RestartFeaturedRewards();
        Refresh();
        // Refresh has just drawn the week without its uncounted place, so the animation that
        // OnFrame starts later has somewhere to rise from.
        m_pendingAnimationCheck = true;
    }

    public override void Refresh()
    {
        // A new conquest may be there before its cells are laid out. With no conquest at all, null
        // differs from the number as well, so everything below can count on a current conquest.
        if (Conquest?.ConquestNumber != m_shownConquest) return;

        foreach (var cell in m_nodeCells) cell.Reconstruct();
        ShowMilestones();
        m_week.Object.ActiveSelf = Week != null;
        if (Week is { } week) m_week.Show(week, isAnimated: false);
        RefreshClock();
    }

    protected override void OnEnable()
    {
        Hear(OnConquestRefreshed, On.ConquestRefreshed);
        // A difficulty changes the rules on display, which only Reconstruct writes. A claimed
        // reward moves nothing, so a refresh is enough.
        Hear(QueueReconstruct, On.ConquestDifficultyChanged);
        Hear(QueueRefresh, On.ConquestMilestoneRewardClaimed, On.ConquestWeeklyMilestoneRewardClaimed);
    }

    /// <summary>
    /// Places that the routine has not reached keep their flag, and new milestones stay in their
    /// set, so they can still be celebrated later.
    /// </summary>
    protected override void OnDisable() => StopRoutine(m_animationRoutine);

    protected override void OnFrame()
    {
        if (Conquest == null) return;
        if (Time.RealNow >= m_previousClockRefreshTimestamp + CLOCK_REFRESH_INTERVAL) RefreshClock();
        RefreshFeaturedReward();
        // The announcement is tried last because the call may start one, and that must not happen
        // while a ceremony runs or the player is busy elsewhere. Leaving here keeps the check
        // pending.
        if (!m_pendingAnimationCheck || m_animationRoutine is { IsRunning: true } || !Binder.NavHud.IsUndisturbed || Binder.AnnouncementSystem.TryTriggerAnnouncement()) return;

        // One kind at a time: first the unlocks, then the week's count, and only when neither
        // waits is the check dropped.
        if (NewMilestones.Count > 0 || m_nodeCells.Exists(static cell => cell.Node.PendingUnlockCeremony_)) m_animationRoutine = StartRoutine(NodeUnlockAnimationRoutine());
        else if (Week is { PendingNodeCompletionVisualization: true } week) CountNode(week);
        else m_pendingAnimationCheck = false;
    }

    void CountNode(ConquestWeeklyInstance week)
    {
        // Must be cleared before Show, which leaves one place out while it is set. With 3 places
        // won the card stood at 2 and now moves to 3.
        week.PendingNodeCompletionVisualization = false;
        m_week.Show(week, isAnimated: true);
    }

    /// <summary>What has opened since the player looked last, one after another.</summary>
    IEnumerator NodeUnlockAnimationRoutine()
    {
        yield return Wait.RealSeconds(0.2f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardClaim);
        foreach (var cell in m_nodeCells)
        {
            if (!cell.Node.PendingUnlockCeremony_) continue;

            // Cleared before the wait, so a routine stopped there does not celebrate the same
            // place twice.
            cell.Node.PendingUnlockCeremony_ = false;
            cell.Reconstruct();
            cell.Celebrate();
            yield return Wait.RealSeconds(0.15f);
        }
        foreach (var cell in m_milestoneCells)
            if (NewMilestones.Contains(cell.Milestone!.Requirement)) cell.Celebrate();
        // Emptied only after the loop that looks into it, and before ShowMilestones, which draws a
        // milestone as not reached while it is in the set.
        NewMilestones.Clear();
        ShowMilestones();
    }

    void RefreshClock()
    {
        m_previousClockRefreshTimestamp = Time.RealNow;
        // Both callers, Refresh and OnFrame, have made sure that there is a conquest.
        m_subtitle.Value = MenuHelpers.TimeLeft(Conquest!.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
    }

    /// <summary>The island of yesterday is gone, and all that was open about it.</summary>
    void OnConquestRefreshed()
    {
        MapMenuContent.LeaveMap(ContentType);
        if (!MenuSystem.InTransition) MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());
    }

    /// <summary>What lies on the way is taken first.</summary>
    void OnNodeCellClicked(CampaignMapNodeCell cell)
    {
        // With a milestone that asks for 1 place reached but unclaimed, a tap on node 2 fetches
        // its reward instead of opening the node; node 1 still opens, as 1 is not less than 1.
        if (Milestones.Find(milestone => milestone.Requirement < cell.Node.NodeNumber && IsReached(milestone) && !IsClaimed(milestone)) is { } waiting) Fetch(waiting);
        else DungeonNodePopupContent.Open(cell.Node);
    }

    /// <summary>
    /// Progress and claims are read from Week whenever the popup asks, while the end is fixed on
    /// opening. Week must exist then; Refresh hides the card that leads here when there is none.
    /// </summary>
    void OnWeeklyMilestonesClicked() => MilestoneRewardPopupContent.Open(new(
        Loca.ConquestWeeklyMilestonesTitle,
        new(Dc.Conquest.WeeklyMilestoneRewards, static () => Week?.NumUniqueNodeCompletions ?? 0, static nodes => Week?.ClaimedMilestoneRewards.Contains(nodes) == true, static nodes => Loca.ConquestWeeklyMilestoneRequirementTitle(nodes)) { Claim = Claim },
        static nodes => Loca.ConquestWeeklyMilestoneProgressTitle(nodes), ConfigConquest.GetWeeklyEndTimestamp(Week!.ConquestWeeklyNumber)));

    static void Claim(MilestoneReward milestone)
    {
        // A refused command celebrates nothing.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimConquestWeeklyMilestoneReward { Milestone = milestone.Requirement }) is { IsOk: true, MutateResult: Reward reward })
            AnnouncementSystem.Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });
    }

    void OnDifficultyButtonClicked()
    {
        if (GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom is { BossEncounterTriggered: true })
            InfoTooltip.Open(m_difficulty.TooltipTm, Loca.UiPromptCannotChange, Loca.ConquestDifficultyPreventChangeDuringBossFight);
        else ConquestDifficultyPopupContent.Open();
    }
}
