using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void CarnivalRewardPassRefreshed();
}

/// <summary>The player has bought the pass: every task that he completes at this carnival pays a second reward.</summary>
[UnionKey(21)]
[MessagePackObject]
public class SiCmdReceiveCarnivalRewardPass : ServerInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        Mutate(Player, m_cc);
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }

    /// <summary>A pass that comes after its carnival pays what it would have paid there.</summary>
    /// <param name="cc">Null to tell the picture at once.</param>
    public static void Mutate(Player player, PlayerCommandContext cc)
    {
        var carnivals = player.Carnivals;
        if (carnivals.CurrentCarnival?.RewardPassOffer is { } offer)
        {
            offer.Purchased = offer.PendingPurchaseCeremony = offer.PurchasedDuringCurrentSession = true;
            if (cc == null) Binder.EventBus.CarnivalRewardPassRefreshed();
            else cc.ClientPostCommandActions.Enqueue(Binder.EventBus.CarnivalRewardPassRefreshed);
            return;
        }
        if (carnivals.CachedRewardPassReward is not { IsEmpty: false } missed) return;

        player.Rewards.UnclaimedRewards.Add(missed);
        carnivals.CachedRewardPassReward = null;
    }
}
