namespace View;

/// <summary>How far the next milestone is, and what it gives.</summary>
public sealed class NextMilestone : Component
{
    ProgressBar m_way;
    RewardCell m_reward;

    /// <summary>Behind the last one there is nothing to show.</summary>
    public void Show(IReadOnlyList<MilestoneReward> milestones, int value)
    {
        var next = milestones.FirstOrDefault(milestone => milestone.Requirement > value);
        Object.ActiveSelf = next != null;
        if (next == null) return;

        ShowWay(m_way, milestones, value);
        m_reward.InitializeWithRewardBlueprint(MenuHelpers.GetShownReward(next));
    }

    /// <summary>The bar leads from the last milestone to the next; behind the last one it stays full.</summary>
    internal static void ShowWay(ProgressBar bar, IReadOnlyList<MilestoneReward> milestones, int value)
    {
        var next = Math.Min(milestones.Count(milestone => milestone.Requirement <= value), milestones.Count - 1);
        bar.Object.ActiveSelf = next >= 0;
        if (next < 0) return;

        var from = next == 0 ? 0 : milestones[next - 1].Requirement;
        var span = milestones[next].Requirement - from;
        var gone = Math.Min(span, value - from);
        bar.Value = gone / MathF.Max(span, 1);
        bar.Label.Value = $"{gone}/{span}";
    }

    internal static NextMilestone Make() => Ui.Part<NextMilestone>(milestone =>
    [
        Ui.Row(24,
            Ui.Column(10, Ui.Label(Loca.UiStatusMilestoneReward), milestone.m_way = Ui.Bar(Tone.Gold, height: 64)).Grow(),
            milestone.m_reward = Ui.Reward(150)).Wide(),
    ]).Wide();
}
