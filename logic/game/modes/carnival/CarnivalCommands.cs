using MessagePack;

namespace GameLogic;

[UnionKey(120)]
[MessagePackObject]
public class CmdClaimCarnivalTaskBonusReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}

[UnionKey(117)]
[MessagePackObject]
public class CmdCompleteCarnival : ClientInitiatedPlayerCommand;

[UnionKey(119)]
[MessagePackObject]
public class CmdCompleteCarnivalTask : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}

[UnionKey(121)]
[MessagePackObject]
public class CmdInspectCarnivalTask : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}

[UnionKey(130)]
[MessagePackObject]
public class CmdPayCarnivalTaskCompletionCost : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}

[UnionKey(126)]
[MessagePackObject]
public class CmdVisitCarnival : ClientInitiatedPlayerCommand;

[UnionKey(30)]
[MessagePackObject]
public class SiCmdCloseCarnival : ServerInitiatedPlayerCommand;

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

[UnionKey(20)]
[MessagePackObject]
public class SiCmdStartCarnival : ServerInitiatedPlayerCommand
{
    [Key(8)] public CarnivalInstanceTemplate CarnivalInstanceTemplate { get; set; }
}

[UnionKey(29)]
[MessagePackObject]
public class SiCmdUpdateCarnival : ServerInitiatedPlayerCommand
{
    [Key(8)] public CarnivalInstanceTemplate CarnivalInstanceTemplate { get; set; }
}
