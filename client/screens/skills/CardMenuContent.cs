namespace View;

/// <summary>A screen of all cards of one kind. Cards are won, clovers make up for missing ones, and ranks open places.</summary>
public abstract class CardMenuContent(RewardCategory kind) : MenuContent
{
    private protected Image m_sign = null!;

    /// <summary>The card's sign stands beside whoever is on the stage.</summary>
    private protected void ShowOnStage(CardCell card)
    {
        if (m_sign.Object.ActiveSelf && m_sign.Sprite == card.Icon.Sprite) return;

        m_sign.Sprite = card.Icon.Sprite;
        m_sign.Hidden(false).Spring(from: 0.5f);
    }

    protected override void OnEnable()
    {
        Hear(On.RewardConsumed, OnRewardConsumed);
        Hear(QueueReconstruct, On.PlayerRankUpped, On.LuckyCharmUsed, On.LuckyCharmReclaimed);
    }

    void OnRewardConsumed(Player player, Reward reward)
    {
        if (reward.ContainsRewardsOfCategory(kind)) QueueReconstruct();
    }
}
