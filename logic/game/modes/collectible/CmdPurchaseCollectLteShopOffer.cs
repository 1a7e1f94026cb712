/*
 * Lets the player's device buy one stack of an offer in the running collecting event. The command
 * carries only the offer's index; Offer and Prices look up everything else in the player's own
 * event, so costs and rewards never come from the request. Validate has to pass first, because
 * InternalMutate uses the event and the offer without checking them.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Buys from the event's shop, for what was collected.</summary>
[UnionKey(137)]
[MessagePackObject]
public class CmdPurchaseCollectLteShopOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }

    CollectLteShopOffer Offer => Player.CollectLtes.CurrentCollectLte.GetShopOfferAtIndex(InstanceIdx);

    protected override void Validate()
    {
        // This has to be the first check, since reading Offer goes through CurrentCollectLte.
        if (Player.CollectLtes.CurrentCollectLte == null) Refuse("No active collect lte found");
        if (Offer == null) Refuse($"No offer found: {InstanceIdx}");
        if (Offer.StacksRemaining == 0) Refuse("Purchase limit exceeded");
        if (Offer.RewardBlueprint == null) Refuse("No rewards specified");
        foreach (var price in Prices()) ValidatePlayerHasEnoughResources(price);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var reward = Offer.RewardBlueprint.Instantiate(Player, Sc, Dc, m_random);
        reward.Source = RewardSourceType.VendorCollectLte;
        Player.Rewards.UnclaimedRewards.Add(reward);
        Offer.TimesPurchased++;
        // Prices hold positive amounts, so a price of 20 is handed on as -20.
        foreach (var (type, amount) in Prices()) LoseResources(type, -amount);
        return reward;
    }

    IEnumerable<KeyValuePair<ResourceType, long>> Prices()
    {
        var collection = Player.CollectLtes.CurrentCollectLte;
        KeyValuePair<ResourceType, long>[] prices =
            [new(collection.ItemAResourceType, Offer.ItemACostAmount), new(collection.ItemBResourceType, Offer.ItemBCostAmount), new(Offer.ItemCCostType, Offer.ItemCCostAmount)];
        return prices.Where(price => price.Value > 0);
    }
}
