namespace View;

/// <summary>What waits at a place to which the player has still to come. He will have all of it, or one of two.</summary>
public sealed class RewardCacheTooltip : MenuContent
{
    Text m_title;
    CellGrid<RewardCell> m_rewards;

    public static void Open(RectTransform beside, IEnumerable<RewardBlueprint> rewards, bool isChoice) => OpenTooltip<RewardCacheTooltip>(beside, new InputParameters(rewards, isChoice));

    public sealed record InputParameters(IEnumerable<RewardBlueprint> Rewards, bool IsChoice);

    protected override void OnPreShow(object? parameter)
    {
        var (rewards, isChoice) = (InputParameters)parameter!;
        m_title.Value = isChoice ? $"{Loca.RewardCacheTitle.ToUpperLoca()} ({Loca.UiPromptPickOne.ToLowerLoca()})" : Loca.RewardCacheTitle.ToUpperLoca();
        m_rewards.Show(rewards, static (cell, reward) => cell.InitializeWithRewardBlueprint(reward));
    }

    [Template("Assets/Menu/RewardCacheTooltip")]
    static SceneObject Layout() => Ui.Tooltip<RewardCacheTooltip>(screen => [screen.m_title = Ui.Label(), screen.m_rewards = Ui.Cells(4, 190, Ui.Reward)]);
}
