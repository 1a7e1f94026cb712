namespace View;

/// <summary>What waits at a place to which the player has still to come. He will have all of it, or one of two.</summary>
public sealed class RewardCacheTooltip : MenuContent
{
    static readonly SpriteAtlasEntry s_pack = new("Menu", "icon_cardpack_floater");

    Text m_title, m_or;
    RewardCell m_first;
    CellGrid<RewardCell> m_others;

    public static void Open(RectTransform beside, IEnumerable<RewardBlueprint> rewards, bool isChoice) => OpenTooltip<RewardCacheTooltip>(beside, new InputParameters(rewards, isChoice));

    /// <param name="IsChoice">Otherwise he has the first, and will choose among the others later: they stay in their pack.</param>
    public sealed record InputParameters(IEnumerable<RewardBlueprint> Rewards, bool IsChoice);

    protected override void OnPreShow(object? parameter)
    {
        var (rewards, isChoice) = (InputParameters)parameter!;
        m_title.Value = isChoice ? $"{Loca.RewardCacheTitle.ToUpperLoca()} ({Loca.UiPromptPickOne.ToLower()})" : Loca.RewardCacheTitle.ToUpperLoca();
        m_first.InitializeWithRewardBlueprint(rewards.FirstOrDefault());
        if (isChoice) m_others.Show(rewards.Skip(1), static (cell, reward) => cell.InitializeWithRewardBlueprint(reward));
        else m_others.Show(rewards.Skip(1).Take(1), static (cell, _) => cell.InitializeWithBox(s_pack));
        m_or.Value = isChoice ? Loca.UiStatusOr.ToUpperLoca() : "+";
        m_or.Object.ActiveSelf = m_others.Object.ActiveSelf = rewards.Skip(1).Any();
    }

    [Template("Assets/Menu/RewardCacheTooltip")]
    static SceneObject Layout() => Ui.Tooltip<RewardCacheTooltip>(screen =>
    [
        screen.m_title = Ui.Label(),
        Ui.Row(24, screen.m_first = Ui.Reward(190), screen.m_or = Ui.Heading().Golden(), screen.m_others = Ui.Cells(3, 190, Ui.Reward)),
    ]);
}
