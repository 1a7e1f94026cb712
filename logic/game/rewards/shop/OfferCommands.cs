/*
 * Commands that bring offers into Player.ShopOffers, let the player buy or claim them, and mark
 * them as seen, plus one that buys a fixed card out of the dynamic configuration. A buying command
 * checks everything in Validate and changes state in InternalMutate, which looks the offer or card
 * up again and relies on those checks. RequireOffer and Take in BasePlayerCommand serve both ways
 * of getting an offer, so a purchase is counted, tracked and recorded alike. Take charges nothing:
 * its caller deducts the price or the points afterwards.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Brings an offer. One that this version of the game cannot give is dropped.</summary>
[UnionKey(9)]
[MessagePackObject]
public class SiCmdTriggerMultiEntryShopOffer : ServerInitiatedPlayerCommand, INamesContent
{
    [Key(8)] public IapMultiEntry Iap { get; set; }
    [Key(9)] public ShopOffers.IngamePlacement Placement { get; set; }
    [Key(10)] public int DurationSeconds { get; set; }
    [Key(11)] public string LocalizedTitle { get; set; }
    [Key(12)] public string AvatarId { get; set; }
    [Key(13)] public int ValueStickerNumber { get; set; }
    [Key(14)] public int Priority { get; set; }
    [Key(15)] public string PromotionId { get; set; }
    [Key(16)] public bool AvatarShowOnlySpecialCosmetic { get; set; }
    [Key(17)] public int StackSize { get; set; }
    [Key(18)] public string AbTestTrackingParameter { get; set; }
    [Key(19)] public List<RewardBlueprint> IngameRewardBlueprints { get; set; }
    [Key(20)] public KeyValuePair<ResourceType, long> IngamePrice { get; set; }
    [Key(21)] public int PointsRequired { get; set; }
    [Key(22)] public ulong StartDate { get; set; }
    [Key(23)] public SpriteAtlasEntry ShopCardBackground { get; set; }

    /// <summary>
    /// Store rewards win over the in-game list, the same choice as in GetRewardBlueprints of the
    /// offer. One invalid blueprint, or a null or empty list, makes the whole offer unknown.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => PromotionValidator.ValidateRewardBlueprintList(Iap?.RewardBlueprints ?? IngameRewardBlueprints, sc, dc);

    protected override object InternalMutate()
    {
        // The offer's time runs from the Timestamp of this command; StartDate serves only for the
        // record below. A StackSize of 0 or less becomes 1, since IsValid refuses an offer with no
        // stack.
        var offer = new MultiEntryOfferInstance
        {
            Iap = Iap,
            StartTimestamp = Timestamp,
            DurationSeconds = DurationSeconds,
            LocalizedTitle = LocalizedTitle,
            AvatarId = AvatarId,
            ValueStickerNumber = ValueStickerNumber,
            Priority = Priority,
            PromotionId = PromotionId,
            AvatarShowOnlySpecialCosmetic = AvatarShowOnlySpecialCosmetic,
            StackSize = Math.Max(StackSize, 1),
            AbTestTrackingParameter = AbTestTrackingParameter,
            IngamePrice = IngamePrice,
            IngameRewardBlueprints = IngameRewardBlueprints,
            PointsRequired = PointsRequired,
            ShopCardBackground = ShopCardBackground,
        };
        // This comes before tracking and before any change to the player, so a dropped offer
        // leaves no event and no entry among the offered promotions. A promotion listed in the
        // kill switches ends here too.
        if (!offer.IsValid(Sc, Dc)) return null;

        // The event is created from the finished offer, after it has passed the check.
        Track(() => TrackingEvent.CreateMultiEntryBundleEvent(Sc, "displayed", offer));

        var offers = Player.ShopOffers;
        // The list of a placement is made with its first offer; later ones join the same list,
        // which GetInstances hands out directly and not as a copy.
        if (offers.GetInstances(Placement) is { } others) others.Add(offer);
        else offers.ActiveInstances[Placement] = [offer];
        // At a special placement the start is part of the record: promotion "p" with StartDate 500
        // is kept as "p_500", and with StartDate 900 as a second entry. Elsewhere it is just "p".
        offers.OfferedProductPromotions.Add(ShopOffers.IsSpecialPromotion(Placement) ? $"{PromotionId}_{StartDate}" : PromotionId);
        return null;
    }
}

partial class BasePlayerCommand
{
    /// <summary>
    /// The second check reads the offer, so Refuse has to leave the method when none was found. A
    /// StackSize of 2 with TimesPurchased 2 leaves 0 stacks and is refused.
    /// </summary>
    protected void RequireOffer(ShopOffers.IngamePlacement placement, string promotionId)
    {
        var offer = Player.ShopOffers.GetInstanceByPromotionId(placement, promotionId);
        if (offer == null) Refuse("No active shop offer found");
        if (offer.StacksRemaining < 1) Refuse("Purchase limit exceeded");
    }

    /// <summary>
    /// Needs an offer that has passed RequireOffer. The offer stays in its list, so callers can
    /// still look it up for the price after this.
    /// </summary>
    protected void Take(MultiEntryOfferInstance offer)
    {
        foreach (var blueprint in offer.GetRewardBlueprints()) AddUnclaimedReward(blueprint, RewardSourceType.OfferPurchase);
        // Counting comes before tracking, so the offer given to the event already includes this
        // purchase.
        offer.CountPurchase();
        Track(() => TrackingEvent.CreateMultiEntryBundleEvent(Sc, "purchased", offer));
        Player.ShopOffers.PurchasedProductPromotions.Add(offer.PromotionId);
        m_cc.TriggerRealtimeConfigurationRefresh = true;
    }
}

/// <summary>Buys an offer for something that the player earns in the game.</summary>
[UnionKey(113)]
[MessagePackObject]
public class CmdPurchaseIngameMultiEntryOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public ShopOffers.IngamePlacement Placement { get; set; }
    [Key(7)] public string PromotionId { get; set; }

    /// <summary>
    /// Searched anew at each use and null when the placement has no such promotion, so nothing may
    /// read its price before RequireOffer has passed.
    /// </summary>
    MultiEntryOfferInstance Offer => Player.ShopOffers.GetInstanceByPromotionId(Placement, PromotionId);

    protected override void Validate()
    {
        // This has to come first, because the next line reads the price of the offer and would
        // fail on null.
        RequireOffer(Placement, PromotionId);
        ValidatePlayerHasEnoughResources(Offer.IngamePrice);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        Take(Offer);
        // The amount goes in as a negative number: a price of 50 is passed as -50.
        LoseResources(Offer.IngamePrice.Key, -Offer.IngamePrice.Value);
        return null;
    }
}

/// <summary>Takes a special promotion for the points of its placement. The server watches over them.</summary>
[UnionKey(142)]
[MessagePackObject]
public class CmdClaimIngameMultiEntryOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public ShopOffers.IngamePlacement Placement { get; set; }
    [Key(7)] public string PromotionId { get; set; }

    protected override void Validate()
    {
        RequireOffer(Placement, PromotionId);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var offer = Player.ShopOffers.GetInstanceByPromotionId(Placement, PromotionId);
        Take(offer);
        var points = m_cc.PlayerState.ServerControlledState.SpecialPromotionsPoints;
        // Each special placement draws on its own balance. With PointsRequired 30, SPTopUpReward
        // lowers CurrencyPoints by 30 and leaves the other two as they are.
        if (Placement == ShopOffers.IngamePlacement.SPTopUpReward) points.CurrencyPoints -= offer.PointsRequired;
        if (Placement == ShopOffers.IngamePlacement.SPDailySpecial) points.TokenPoints -= offer.PointsRequired;
        if (Placement == ShopOffers.IngamePlacement.SpGemsShop) points.GemsPoints -= offer.PointsRequired;
        return null;
    }
}

/// <summary>
/// Marks the offers of all placements as inspected, ended ones included, which brings
/// CountUninspectedOffers to 0.
/// </summary>
[UnionKey(94)]
[MessagePackObject]
public class CmdInspectActiveShopOffers : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        foreach (var offer in Player.ShopOffers.ActiveInstances.Values.SelectMany(offers => offers)) offer.Inspected = true;
        return null;
    }
}

/// <summary>
/// Counts one view for each offer still held in ActiveInstances, whether or not its time has run
/// out, and sends one event per offer.
/// </summary>
[UnionKey(128)]
[MessagePackObject]
public class CmdViewActiveShopOffers : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        foreach (var offer in Player.ShopOffers.ActiveInstances.Values.SelectMany(offers => offers))
        {
            // Raised before the event is created, so a first view is reported with ViewCount 1.
            offer.ViewCount++;
            Track(() => TrackingEvent.CreateMultiEntryBundleEvent(Sc, "view", offer));
        }
        return null;
    }
}

/// <summary>Asks the server for new offers.</summary>
[UnionKey(143)]
[MessagePackObject]
public class CmdRefreshSpecialPromotionsOffers : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

/// <summary>Buys one of the shop's cards that always offer the same.</summary>
[UnionKey(37)]
[MessagePackObject]
public class CmdPurchaseFixedShopCard : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CardId { get; set; }

    /// <summary>
    /// A dictionary lookup with a null key would throw, hence the check of CardId. A missing shop,
    /// a missing table and an unknown id all give null too, which Validate turns into a refusal.
    /// </summary>
    FixedShopCardConfig Card => CardId == null ? null : Dc.Shop?.FixedResourceCards?.GetValueOrDefault(CardId);

    protected override void Validate()
    {
        // Stands before the check of resources, which reads Card.Cost.
        if (Card == null) Refuse($"Cannot find a fixed shop card with Id: {CardId}");
        ValidatePlayerHasEnoughResources(Card.Cost);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        // The reward is kept because it goes both into the tracking event and back to the caller
        // as the result.
        var reward = AddUnclaimedReward(Card.RewardBlueprint, RewardSourceType.Vendor);
        LoseResources(Card.Cost.Key, -Card.Cost.Value);
        Track(() => DescribePurchase("fixed", Card.Cost, Card.RewardBlueprint, reward, ("card_id", CardId)));
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return reward;
    }
}
