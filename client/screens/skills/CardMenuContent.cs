namespace View;

/// <summary>A screen of all cards of one kind. Cards are won, clovers make up for missing ones, and ranks open places.</summary>
public abstract class CardMenuContent(RewardCategory kind) : MenuContent
{
    protected override void OnEnable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnRewardConsumed += OnRewardConsumed;
        events.OnPlayerRankUpped += OnPlayerRankUpped;
        events.OnLuckyCharmUsed += OnLuckyCharm;
        events.OnLuckyCharmReclaimed += OnLuckyCharm;
    }

    protected override void OnDisable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnRewardConsumed -= OnRewardConsumed;
        events.OnPlayerRankUpped -= OnPlayerRankUpped;
        events.OnLuckyCharmUsed -= OnLuckyCharm;
        events.OnLuckyCharmReclaimed -= OnLuckyCharm;
    }

    void OnPlayerRankUpped(bool cheated, int rank) => QueueReconstruct();
    void OnLuckyCharm(string itemId) => QueueReconstruct();

    void OnRewardConsumed(Player player, Reward reward)
    {
        if (reward.ContainsRewardsOfCategory(kind)) QueueReconstruct();
    }
}
