/*
 * Keeps a player's offers in one list per placement, along with the ids of promotions that were
 * offered, bought or have expired. Commands add to these lists and find offers by placement and
 * promotion or product id. RemovePastOffers clears them and updates the records; until it runs,
 * ended offers stay in the lists and only GetActiveInstances filters them by time.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What the server offers to this player for a while.</summary>
[MessagePackObject]
public class ShopOffers
{
    /// <summary>Where an offer is shown. The last three are paid with points that the player collects by spending.</summary>
    public enum IngamePlacement { None = 0, ShopMenuTop1 = 1, SPTopUpReward = 2, SPDailySpecial = 3, SpGemsShop = 4 }

    /// <summary>
    /// Has no initial value, unlike the other collections, so it can be null.
    /// </summary>
    [Key(0)] public Dictionary<IngamePlacement, MultiEntryOfferInstance> Instances { get; set; }
    [Key(1)] public Dictionary<string, int> TriggerCountsPerProduct { get; set; } = [];

    /// <summary>The offers of today. The other collections are of older versions, but for the last three.</summary>
    [Key(2)] public Dictionary<IngamePlacement, List<MultiEntryOfferInstance>> ActiveInstances { get; set; } = [];
    [Key(3)] public HashSet<string> OfferedProducts { get; set; } = [];
    [Key(4)] public HashSet<string> PurchasedProducts { get; set; } = [];
    [Key(5)] public HashSet<string> ExpiredProducts { get; set; } = [];
    /// <summary>
    /// Entries from special placements carry the start date after the promotion id.
    /// </summary>
    [Key(6)] public HashSet<string> OfferedProductPromotions { get; set; } = [];
    [Key(7)] public HashSet<string> ExpiredProductPromotions { get; set; } = [];
    [Key(8)] public HashSet<string> PurchasedProductPromotions { get; set; } = [];

    public static bool IsSpecialPromotion(IngamePlacement placement) => placement is IngamePlacement.SPTopUpReward or IngamePlacement.SPDailySpecial or IngamePlacement.SpGemsShop;
    /// <summary>
    /// Turns "a.b" into "a_b"; an empty id gives null.
    /// </summary>
    public static string? EscapeProductId(string productId) => string.IsNullOrEmpty(productId) ? null : productId.Replace('.', '_');

    /// <summary>
    /// Offers that have ended count as well for as long as they are in the lists.
    /// </summary>
    public int CountUninspectedOffers() => ActiveInstances.Values.Sum(offers => offers.Count(offer => !offer.Inspected));
    /// <summary>
    /// Null when the placement has never had an offer. Otherwise it is the stored list itself, so
    /// changes to it change the player's offers.
    /// </summary>
    public List<MultiEntryOfferInstance>? GetInstances(IngamePlacement placement) => ActiveInstances.GetValueOrDefault(placement);
    /// <summary>
    /// FindAll makes a new list, so adding to it does not add an offer. Sold-out offers stay in it
    /// until their time ends.
    /// </summary>
    public List<MultiEntryOfferInstance>? GetActiveInstances(IngamePlacement placement) => GetInstances(placement)?.FindAll(offer => !offer.HasEnded(App.Binder.Time.ServerSynchronizedTime));

    /// <summary>
    /// Searches one placement after another and stops at the first match.
    /// </summary>
    public MultiEntryOfferInstance? GetInstance(string productId) =>
        ActiveInstances.Keys.Select(placement => GetInstanceByProductId(placement, productId)).FirstOrDefault(offer => offer != null);

    /// <summary>
    /// Without the check for an empty id, a null id would match the first offer that has no Iap,
    /// since both sides would be null.
    /// </summary>
    public MultiEntryOfferInstance? GetInstanceByProductId(IngamePlacement placement, string productId) =>
        string.IsNullOrEmpty(productId) ? null : GetInstances(placement)?.Find(offer => offer.Iap?.QuorvProductId == productId);

    /// <summary>
    /// Gives the first match in the list, or null when there is no list or no match.
    /// </summary>
    public MultiEntryOfferInstance? GetInstanceByPromotionId(IngamePlacement placement, string promotionId) => GetInstances(placement)?.Find(offer => offer.PromotionId == promotionId);

    /// <summary>Takes away what has ended, is sold out or can no longer be given.</summary>
    public void RemovePastOffers(StaticConfiguration sc, DynamicConfiguration dc, long timeNow)
    {
        // The inner loop runs backwards so that a removal does not shift offers yet to be checked.
        // Only the lists change, not the dictionary being walked, and an emptied list stays in
        // place.
        foreach (var offers in ActiveInstances.Values)
            for (var i = offers.Count - 1; i >= 0; i--)
            {
                var offer = offers[i];
                // Validity comes first: an offer that is both invalid and ended is taken off the
                // offered record and not put down as expired. Only an offer that passes both tests
                // skips the removal.
                if (!offer.IsValid(sc, dc)) OfferedProductPromotions.Remove(offer.PromotionId);
                else if (offer.HasEnded(timeNow) || offer.StacksRemaining < 1) ExpiredProductPromotions.Add(offer.PromotionId);
                else continue;

                offers.RemoveAt(i);
            }
    }
}
