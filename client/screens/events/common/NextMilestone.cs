namespace View;

/// <summary>How far the next milestone is, and what it gives.</summary>
public sealed class NextMilestone : Component
{
    ProgressBar m_way;
    RewardCell m_reward;

    /// <summary>One that has just been reached is shown in full. Behind the last one there is nothing to show.</summary>
    public void Show(IReadOnlyList<MilestoneReward> milestones, int value)
    {
        var next = milestones.Count(milestone => milestone.Requirement < value);
        Object.ActiveSelf = next < milestones.Count;
        if (next == milestones.Count) return;

        ShowWay(m_way, milestones, next, value);
        m_reward.InitializeWithRewardBlueprint(MenuHelpers.GetShownReward(milestones[next]));
    }

    /// <summary>The bar leads from the last milestone to the next; behind the last one it stays full.</summary>
    internal static void ShowWay(ProgressBar bar, IReadOnlyList<MilestoneReward> milestones, int value)
    {
        bar.Object.ActiveSelf = milestones.Count > 0;
        if (milestones.Count > 0) ShowWay(bar, milestones, Math.Min(milestones.Count(milestone => milestone.Requirement <= value), milestones.Count - 1), value);
    }

    static void ShowWay(ProgressBar bar, IReadOnlyList<MilestoneReward> milestones, int next, int value)
    {
        var from = next == 0 ? 0 : milestones[next - 1].Requirement;
        var span = milestones[next].Requirement - from;
        var gone = Math.Min(span, value - from);
        bar.Value = gone / MathF.Max(span, 1);
        bar.Label.Value = $"{gone}/{span}";
    }

    internal static NextMilestone Make() => Ui.Part<NextMilestone>(milestone =>
    [
        Ui.Row(24,
            Ui.Column(10, Ui.Label(Loca.UiStatusMilestoneReward), milestone.m_way = Ui.Bar(Tone.Gold, height: 64).With(static way => way.ShinesWhenFull = true)).Grow(),
            milestone.m_reward = Ui.Reward(150)).Wide(),
    ]).Wide();
}
