/*
 * Runs a collecting event on the player from start to close, including its shop. All commands here
 * work on Player.CollectLtes, whose CurrentCollectLte is null while no event runs. The start
 * command fills it, the update command changes its settings, and purchases count up on its offers.
 * The server and the device may both ask for the close; the two share their check and their work
 * through BasePlayerCommand, so whichever comes second finds no event and is refused.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void CollectLteRefreshed();
}

/// <summary>Opens a collecting event.</summary>
[UnionKey(27)]
[MessagePackObject]
public class SiCmdStartCollectLte : StartLteCommand
{
    [Key(8)] public CollectLteInstanceTemplate CollectLteInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => CollectLteInstanceTemplate;

    /// <summary>
    /// The new event is stored before anything else, because the tracking call reads its number
    /// back from the player.
    /// </summary>
    protected override void Start()
    {
        Player.CollectLtes.CurrentCollectLte = new(CollectLteInstanceTemplate);
        Track(() => TrackingEvent.CreateCollectLteStarted(Player.CollectLtes.CurrentCollectLte.CollectLteNumber));
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewCollectLteNotifier, true);
        Announce(() => Binder.EventBus.CollectLteRefreshed());
    }
}

[UnionKey(40)]
[MessagePackObject]
public class SiCmdUpdateCollectLte : UpdateLteCommand
{
    [Key(8)] public CollectLteInstanceTemplate CollectLteInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => CollectLteInstanceTemplate;

    protected override Action Update()
    {
        // Without a running event there is nothing to update, and null leaves the caller no event
        // to raise.
        if (Player.CollectLtes.CurrentCollectLte is not { } collection) return null;

        // Takes over version, start and end only. Item types, gem rates, shop offers and their
        // purchase counts stay as they were at the start.
        collection.UpdateCollectSettings(CollectLteInstanceTemplate);
        return Binder.EventBus.CollectLteRefreshed;
    }
}

/// <summary>Closes a collecting event. What is left of its things becomes gems.</summary>
[UnionKey(41)]
[MessagePackObject]
public class SiCmdCloseCollectLte : ServerInitiatedPlayerCommand
{
    public override bool ClearOnMigration => true;
    protected override void Validate() => ValidateCollectLteHasEnded();
    protected override object InternalMutate() => CloseCollectLte();
}

/// <summary>The same, asked for by the player's own device.</summary>
[UnionKey(138)]
[MessagePackObject]
public class CmdCompleteCollectLte : ClientInitiatedPlayerCommand
{
    protected override void Validate() => ValidateCollectLteHasEnded();
    protected override object InternalMutate() => CloseCollectLte();
}

partial class BasePlayerCommand
{
    protected void ValidateCollectLteHasEnded()
    {
        // The comparison with true also refuses a missing event, for which the lifted call gives
        // null.
        if (Player.CollectLtes.CurrentCollectLte?.HasEnded(Timestamp) != true) Refuse("Unable to complete collect lte, no collect lte exists or it has not ended");
    }

    protected object CloseCollectLte()
    {
        // Kept in a local, so that the tracking lambda can still read the event after
        // CurrentCollectLte has been set to null.
        var collection = Player.CollectLtes.CurrentCollectLte;
        var (itemsA, itemsB) = (TakeAll(collection.ItemAResourceType), TakeAll(collection.ItemBResourceType));
        // Each kind has its own rate: 30 of A at 2 gems and 200 of B at 1 gem would give 60 + 200
        // = 260.
        var gems = itemsA * collection.ItemAConvertToGems + itemsB * collection.ItemBConvertToGems;
        Track(() => TrackingEvent.CreateCollectLteFinished(collection.CollectLteNumber, itemsA, itemsB));
        var reward = new Reward { Source = RewardSourceType.CollectLteEndReward };
        // With no gems to pay the entry is left out, but the reward is still queued, with empty
        // contents.
        if (gems > 0) reward.Contents.Add(RewardFactory.CreateResourceRewardEntry(ResourceType.Gem, gems, Dc, m_random));
        Player.Rewards.UnclaimedRewards.Add(reward);
        Player.CollectLtes.CurrentCollectLte = null;
        Announce(() => Binder.EventBus.CollectLteRefreshed());
        return null;
    }

    /// <summary>Removes a resource that nobody shall see go.</summary>
    long TakeAll(ResourceType type)
    {
        // The amount is read before it is set to zero. A negative balance is also reset to zero
        // and counts as nothing, so it cannot lower the gems.
        var amount = Player.Resources.GetResourceAmount(type);
        Player.Resources.ResourceAmounts[type] = 0;
        return Math.Max(amount, 0);
    }
}

/// <summary>Buys from the event's shop, for what was collected.</summary>
[UnionKey(137)]
[MessagePackObject]
public class CmdPurchaseCollectLteShopOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }

    /// <summary>
    /// Looked up anew at each use and null for an index outside the list. It needs a running event.
    /// </summary>
    CollectLteShopOffer Offer => Player.CollectLtes.CurrentCollectLte.GetShopOfferAtIndex(InstanceIdx);

    protected override void Validate()
    {
        if (Player.CollectLtes.CurrentCollectLte == null) Refuse("No active collect lte found");
        if (Offer == null) Refuse($"No offer found: {InstanceIdx}");
        if (Offer.StacksRemaining == 0) Refuse("Purchase limit exceeded");
        // A missing blueprint and one that is not valid under the current configuration are
        // refused alike.
        if (Offer.RewardBlueprint?.IsValid(Sc, Dc) != true) Refuse("No rewards specified");
        foreach (var price in Prices()) ValidatePlayerHasEnoughResources(price);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var reward = AddUnclaimedReward(Offer.RewardBlueprint, RewardSourceType.VendorCollectLte);
        Offer.TimesPurchased++;
        foreach (var (type, amount) in Prices()) LoseResources(type, -amount);
        Track(() => DescribePurchase(TrackingEvent.CreateCollectLtePurchase(Player.CollectLtes.CurrentCollectLte.CollectLteNumber, InstanceIdx, [.. Prices()]), Offer.RewardBlueprint, reward));
        return reward;
    }

    /// <summary>
    /// Lists what one purchase costs, up to three prices that are all due together. Amounts of zero
    /// or less drop out, so an offer without a gem price is neither checked for gems nor charged
    /// any.
    /// </summary>
    IEnumerable<KeyValuePair<ResourceType, long>> Prices()
    {
        var collection = Player.CollectLtes.CurrentCollectLte;
        KeyValuePair<ResourceType, long>[] prices =
            [new(collection.ItemAResourceType, Offer.ItemACostAmount), new(collection.ItemBResourceType, Offer.ItemBCostAmount), new(Offer.ItemCCostType, Offer.ItemCCostAmount)];
        return prices.Where(price => price.Value > 0);
    }
}

[UnionKey(136)]
[MessagePackObject]
public class CmdUnlockCollectLte() : UnlockModeCommand("CollectLtes")
{
    protected override ITimedMode Mode => Player.CollectLtes;
}
