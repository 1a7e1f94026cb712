namespace View;

/// <summary>A screen of all cards of one kind. Cards are won, clovers make up for missing ones, and ranks open places.</summary>
public abstract class CardMenuContent(RewardCategory kind) : MenuContent
{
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
