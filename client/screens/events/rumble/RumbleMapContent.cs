/*
 * Runs the arena's main screen: clock, fame, milestone progress, rank and the way into the next
 * duel. Reconstruct and Refresh draw the state of the current rumble, but hold back what a match
 * has just changed. OnFrame then starts PostMatchAnimationRoutine once the player is undisturbed,
 * and it plays those changes and brings the rest up to date. A tap on the arena opens the rival's
 * popup or goes through FindAndFight, depending on a switch in the config. The fields set by
 * Layout are in the other half of the class.
 */
using System.Collections;

namespace View;

/// <summary>The arena: the way to the next duel, and what the last one has brought.</summary>
public sealed partial class RumbleMapContent : MenuContent
{
    const float ClockRefreshInterval = 1;
    const float MostSecondsToFind = 20;
    /// <summary>
    /// Bounds for the trophies in flight, whatever the gain: 2 fame sends 5 of them, 18 sends 18
    /// and 100 sends 30.
    /// </summary>
    const int FewestTrophies = 5, MostTrophies = 30;

    static readonly Sprite[] s_trophy = [Sprites.Find("sprite_rumble_trophy")];

    float m_nextClock;
    /// <summary>
    /// True from an accepted search until its opponent is met. It outlives a wait that has run out,
    /// so the next tap goes on waiting without a second command.
    /// </summary>
    bool m_isAwaited;
    Routine? m_postMatchAnimationRoutine;

    static RumbleInstance? Rumble => Player?.Rumbles.CurrentRumble;
    static ConfigRumbleDynamic Rules => App.Binder.DynamicConfig.Rumble;

    protected override void OnPreShow(object? parameter)
    {
        // OnNodeClicked refuses to search while this panel is visible, so one left over would
        // block the fight.
        m_finding.Object.ActiveSelf = false;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        if (Rumble == null) return;

        // Has to come before Refresh, which returns at once while the animation is running.
        StopRoutine(m_postMatchAnimationRoutine);
        m_rank.Object.ActiveSelf = m_leaderboardsButton.Object.ActiveSelf = !Rules.HideLeaderboards;
        ShowClock();
        Refresh();
    }

    /// <summary>What a match has changed stays as it was until the player watches it change.</summary>
    public override void Refresh()
    {
        if (Rumble is not { } rumble || m_postMatchAnimationRoutine is { IsRunning: true }) return;

        // With 120 fame of which 15 are pending, the counter shows 105, and the animation adds the
        // 15 later.
        m_fame.Set(rumble.Fame - rumble.PendingFameGainVisualization);
        // Progress, next reward and rank keep their old look until the animation has reached them.
        if (IsPending(rumble)) return;

        m_progress.Value = rumble.GetNormalizedProgressTowardNextMilestone();
        ShowNextReward(rumble);
        ShowRank(rumble);
    }

    protected override void OnEnable()
    {
        Hear(OnRumbleRefreshed, On.RumbleRefreshed);
        Hear(QueueRefresh, On.RumbleMilestoneRewardClaimed);
    }

    /// <summary>
    /// Once its first step has run, the routine has already cleared the pending values, so after a
    /// stop the next Refresh shows the final state.
    /// </summary>
    protected override void OnDisable() => StopRoutine(m_postMatchAnimationRoutine);

    protected override void OnFrame()
    {
        if (Rumble is not { } rumble) return;

        if (Time.RealNow >= m_nextClock) ShowClock();
        // While the player is busy elsewhere the pending values simply stay, and the animation
        // waits for a later frame.
        if (IsPending(rumble) && m_postMatchAnimationRoutine is not { IsRunning: true } && Binder.NavHud.IsUndisturbed)
            m_postMatchAnimationRoutine = StartRoutine(PostMatchAnimationRoutine(rumble));
    }

    /// <summary>Another one has begun, or none.</summary>
    void OnRumbleRefreshed()
    {
        // A new rumble that the player has not joined also sends him off this screen, since there
        // is nothing of his to show.
        if (Rumble is { Joined: true }) QueueReconstruct();
        else MapMenuContent.LeaveMap(ContentType);
    }

    static bool IsPending(RumbleInstance rumble) => rumble.PendingFameGainVisualization != 0 || rumble.PendingVictoryVisualization;

    /// <summary>
    /// Needs a current rumble; both callers check for one first.
    /// </summary>
    void ShowClock()
    {
        m_nextClock = Time.RealNow + ClockRefreshInterval;
        m_time.Value = MenuHelpers.TimeLeft(Rumble!.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
    }

    void ShowNextReward(RumbleInstance rumble)
    {
        var (next, isWaiting) = (rumble.GetFirstLockedOrUnclaimedMilestone(), rumble.HasUnclaimedMilestoneRewards());
        // The order of the cases matters: a reward that waits comes before the next goal, and null
        // has to be ruled out before Requirement is read. Counted in victories, a requirement of
        // 10 with 7 won leaves 3, and Math.Max keeps the number from falling below 1.
        m_nextReward.Value = isWaiting ? Loca.UiPromptClaimRewardsShout.ToUpperLoca()
            : next == null ? Loca.RumbleAllRewardsClaimed
            : Rules.MilestoneRewardsUseFame ? Loca.RumbleNextRewardAtPoints2(next.Requirement)
            : Loca.RumbleNextRewardAtPoints(Math.Max(next.Requirement - rumble.VictoryCount, 1));
        m_nextReward.Sized(isWaiting ? 46 : 38, width: 760);
        m_progress.ShinesWhenFull = next != null;
        m_milestoneCard.Sprite = Skins.Card(isWaiting ? Tone.Gold : Tone.Navy);
        m_milestoneRewardsButton.Notifier = isWaiting ? "!" : null;
    }

    void ShowRank(RumbleInstance rumble)
    {
        if (Rules.HideLeaderboards) return;

        var board = Board.Of(rumble);
        m_wait.Begin(() =>
        {
            // The callback expects the lines to be there when it runs. The index starts at 0, so
            // the first entry reads "#1"; -1 means that the player is not among them.
            var place = board.FindLines()!.FindIndex(static entry => entry.PlayerId == Player.Id);
            m_rank.Text2.Value = place < 0 ? Loca.LeaderboardUnranked : $"#{place + 1}";
        }, board.Ask);
    }

    IEnumerator PostMatchAnimationRoutine(RumbleInstance rumble)
    {
        // Copied and cleared before the first yield, so that the same match is not played twice.
        // From here on the running routine is what keeps Refresh away.
        var (gain, hasWon) = (rumble.PendingFameGainVisualization, rumble.PendingVictoryVisualization);
        (rumble.PendingFameGainVisualization, rumble.PendingVictoryVisualization) = (0, false);
        yield return Wait.RealSeconds(gain > 0 || hasWon ? 0.2f : 0.33f);

        // A gain flies over and is added in portions by OnFameLanded; a loss or zero goes straight
        // to the counter.
        if (gain > 0) LetFameFly(gain);
        else m_fame.Add(gain);
        while (m_gains.HasActiveAnimations || m_fame.IsAnimating) yield return null;

        // The bar moves after a win, or after any change of fame where milestones count fame.
        // After a loss with milestones that count victories it stays where it is.
        if (hasWon || gain != 0 && Rules.MilestoneRewardsUseFame) m_progress.AnimateTo(rumble.GetNormalizedProgressTowardNextMilestone(), easing: Easing.Function.IN_QUAD);
        while (m_progress.IsAnimating) yield return null;

        ShowNextReward(rumble);
        ShowRank(rumble);
        if (!rumble.HasUnclaimedMilestoneRewards()) yield break;

        m_milestoneRewardsButton.Pop();
        Binder.EffectSystem?.PlayEffectStatic(m_milestoneRewardsButton.Transform.Position, EffectType.UI_Bling);
    }

    void LetFameFly(int gain)
    {
        var from = (RectTransform)m_node.Transform;
        m_gains.Animate(new()
        {
            Sprites = s_trophy, Amount = gain, Count = Math.Clamp(gain, FewestTrophies, MostTrophies), SourceScreenPos = Canvas.Of(from)!.ToScreen(from.Middle), Target = m_fameIcon.Rect,
            DurationMin = 0.5f, DurationMax = 0.9f, ScaleMin = 0.6f, ScaleMax = 0.6f, MaxOffsetDistance = 240, FromMenu = true, StepCallback = OnFameLanded,
        });
    }

    /// <summary>
    /// Called for portions of the gain, so the counter climbs as the trophies arrive; adding the
    /// whole gain elsewhere as well would count it twice.
    /// </summary>
    void OnFameLanded(ResourceGainVisualizer.Gain gain, long amount)
    {
        m_fame.Add(amount);
        m_fameIcon.Pulse();
        Binder.AudioSystem?.PlaySfxGrpLimitPolyphony(AudioGroupType.SfxGrpUi_ResourceCoin, 3);
    }

    /// <summary>Where the heroes cast by themselves there is nothing to prepare: the fight begins at once, with somebody new.</summary>
    void OnNodeClicked()
    {
        // In the direct way, the visible waiting panel marks a search in progress, so a second tap
        // starts no second routine.
        if (App.Binder.DynamicConfig.KillSwitches.RumbleSkillsEnabled) ShowIfRunning(RumblePopupContent.Open);
        else if (!MenuSystem.InTransition && !m_finding.Object.ActiveSelf && Rumble is { } rumble) StartRoutine(FindAndFight(rumble));
    }

    /// <summary>Whoever was found after the player had given up is met the next time.</summary>
    IEnumerator FindAndFight(RumbleInstance rumble)
    {
        // The command is skipped while an earlier search is still awaited. If a new one is
        // refused, nothing has been shown yet and there is nothing to undo.
        if (!m_isAwaited && !Execute(new CmdRerollRumbleOpponent())) yield break;

        m_isAwaited = m_finding.Object.ActiveSelf = true;
        for (var end = Time.RealNow + MostSecondsToFind; rumble.CurrentOpponent == null && Time.RealNow < end;) yield return null;
        m_finding.Object.ActiveSelf = false;
        // When the 20 seconds have run out, m_isAwaited stays true. An opponent who turns up later
        // ends the loop above at once on the next tap.
        if (rumble.CurrentOpponent == null) yield break;

        m_isAwaited = false;
        RunShow.StartRun(rumble.GetNode(1));
    }

    void OnMilestonesButtonClicked() => ShowIfRunning(RumbleMilestoneRewardPopupContent.Open);
    void OnLeaderboardButtonClicked() => LeaderboardList.Open(m_leaderboardsButton, ClientFeatureState.RumbleLeaderboards(App.Binder.DynamicConfig), RumbleLeaderboardPopupContent.Open);

    void OnLogButtonClicked() => ShowIfRunning(static () => RumbleLogPopupContent.Open(Rumble!));
    void OnInfoClicked() => ShowIfRunning(RumbleInfoPopupContent.Open);

    /// <summary>
    /// The popups opened this way need a rumble; the log's even takes it with a null-forgiving
    /// operator, which this check covers.
    /// </summary>
    static void ShowIfRunning(Action open)
    {
        if (Rumble != null) open();
    }
}
