/*
 * Sells a shop card of fixed content for a resource. Validate checks the card, the player's means
 * and the connection; InternalMutate then adds the unclaimed reward and takes the cost. Both find
 * the card through CardId.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Buys one of the shop's cards that always offer the same.</summary>
[UnionKey(37)]
[MessagePackObject]
public class CmdPurchaseFixedShopCard : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CardId { get; set; }

    /// <summary>
    /// The null check comes first because a dictionary lookup throws on a null key.
    /// </summary>
    FixedShopCardConfig Card => CardId == null ? null : Dc.Shop?.FixedResourceCards?.GetValueOrDefault(CardId);

    protected override void Validate()
    {
        if (Card == null) Refuse($"Cannot find a fixed shop card with Id: {CardId}");
        ValidatePlayerHasEnoughResources(Card.Cost);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var reward = AddUnclaimedReward(Card.RewardBlueprint, RewardSourceType.Vendor);
        LoseResources(Card.Cost.Key, -Card.Cost.Value);
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return reward;
    }
}
