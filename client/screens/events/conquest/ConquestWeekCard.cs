/*
 * Shows the next weekly reward with a bar that leads up to it. Show derives everything from the
 * number of places won and the set of claimed milestones, and keeps no count of its own. The map
 * calls it without animation on a refresh, and with animation when a newly won place is counted.
 */
namespace View;

/// <summary>How far the player is on the way to the next reward of the week, and what it is.</summary>
sealed class ConquestWeekCard : Component
{
    const float Width = 1000, RewardSize = 130;

    Image m_surface;
    RewardCell m_reward;
    Text m_text;
    ProgressBar m_progress;

    internal static ConquestWeekCard Make(Action onClick) => Ui.Part<ConquestWeekCard>(card => [Ui.Pressable(onClick, card.Build()).Named("Week")]);

    /// <summary>A place that the player has won, but not yet seen counted, is left out.</summary>
    public void Show(ConquestWeeklyInstance week, bool isAnimated)
    {
        var (milestones, won) = (App.Binder.DynamicConfig.Conquest.WeeklyMilestoneRewards, week.NumUniqueNodeCompletions - (week.PendingNodeCompletionVisualization ? 1 : 0));
        // Finds the first milestone that is not both reached and claimed. With requirements 3, 6
        // and 9, six places won and only 3 claimed, it is the one at 6, ready to claim; once that
        // is claimed it is the one at 9. When all are claimed the result is -1.
        var next = milestones.FindIndex(milestone => milestone.Requirement > won || !week.ClaimedMilestoneRewards.Contains(milestone.Requirement));
        var canClaim = next >= 0 && milestones[next].Requirement <= won;
        m_surface.Sprite = Skins.Card(canClaim ? Tone.Gold : Tone.Navy);
        m_reward.Object.ActiveSelf = next >= 0;
        if (next >= 0) m_reward.InitializeWithRewardBlueprint(MenuHelpers.GetShownReward(milestones[next]));
        m_reward.Text.Value = "";
        m_text.Value = next < 0 ? Loca.ConquestWeeklyMilestonesAllRewardsClaimed
            : canClaim ? Loca.UiPromptClaimRewardsShout.ToUpperLoca()
            : Loca.ConquestWeeklyMilestonesNextRewardDescription(milestones[next].Requirement - won);
        m_text.Sized(42, Width - RewardSize - 110);

        // The bar covers only the stretch since the milestone before: 7 places between 6 and 9
        // fill a third. A claimable milestone fills it whole. Requirements must rise, or the
        // stretch would have no length to divide by.
        var progress = next < 0 ? 1 : Share(won, next == 0 ? 0 : milestones[next - 1].Requirement, milestones[next].Requirement);
        if (isAnimated) m_progress.AnimateTo(progress);
        else m_progress.Value = progress;
        if (isAnimated && canClaim) this.Pulse();
    }
    static float Share(int value, int from, int to) => Math.Clamp((value - from) / (float)(to - from), 0, 1);

    LinearLayout Build()
    {
        var card = Ui.Card(m_reward = Ui.Reward(RewardSize), Ui.Column(12, m_text = Ui.Label().Heavy(), m_progress = Ui.Bar(Tone.Gold, height: 44)).Grow()).Width(Width);
        m_surface = card.Object.Get<Image>()!;
        return card;
    }
}
