/*
 * Turns a purchase that was paid for into rewards the player can claim. InternalMutate first has
 * Mutate count the purchase and add the rewards, then marks the player as paying, records the
 * offer's promotion and asks for a configuration refresh. Mutate is static and gets its state
 * through arguments, so it can be run without a command.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What the player has paid for with money.</summary>
[UnionKey(3)]
[MessagePackObject]
public class SiCmdReceiveIapPurchaseRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public List<ShopEntry> Rewards { get; set; }
    [Key(9)] public List<RewardBlueprint> RewardBlueprints { get; set; }

    /// <summary>Our own id of the product, not the store's.</summary>
    [Key(10)] public string ProductId { get; set; }

    protected override object InternalMutate()
    {
        Mutate(RewardBlueprints, ProductId, Player, Dc, Sc, m_cc.RealtimeConfig, m_random, Timestamp);
        m_cc.HasPaid = true;
        // A product without an offer has still been granted above; only the promotion record and
        // the tracking are skipped.
        if (Player.ShopOffers.GetInstance(ProductId) is { } offer)
        {
            Player.ShopOffers.PurchasedProductPromotions.Add(offer.PromotionId);
            Track(() => TrackingEvent.CreateMultiEntryBundleEvent(Sc, "purchased", offer));
        }
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }

    public static void Mutate(
        List<RewardBlueprint> blueprints, string productId, Player player, DynamicConfiguration dc, StaticConfiguration sc, RealtimeConfiguration rc, IRandom rand, long timestamp)
    {
        player.ShopOffers.GetInstance(productId)?.CountPurchase();
        // Only a purchase of nothing but one fixed gem reward can get the bonus. The amount sent
        // is replaced, not raised: a bundle of 500 with a bonus of 100 gives 600, whatever the
        // blueprint said.
        if (blueprints is [RewardBlueprintFixedResource { ResourceType: ShopCardConfigResourceType.Gem }] && FindBundleWithBonus(productId, rc, timestamp) is { } bundle)
            blueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = bundle.Amount + bundle.BonusAmount }];
        foreach (var blueprint in PromotionValidator.FindKnown(blueprints, sc, dc))
        {
            // A blueprint that yields nothing is passed over, and the others are still granted.
            if (blueprint.Instantiate(player, sc, dc, rand) is not { } reward) continue;

            reward.Source = RewardSourceType.IapPurchase;
            player.Rewards.UnclaimedRewards.Add(reward);
        }
    }

    /// <summary>
    /// The end is inclusive: a bonus that ends at 1000 still counts at timestamp 1000, but not at
    /// 1001.
    /// </summary>
    static IapGemBundle FindBundleWithBonus(string productId, RealtimeConfiguration rc, long timestamp) =>
        rc?.IapProducts?.GemBundles?.Values.FirstOrDefault(bundle => bundle.QuorvProductId == productId) is { BonusAmount: > 0, BonusEndTimeEpoch: > 0 } bundle
        && bundle.BonusEndTimeEpoch >= timestamp ? bundle : null;
}
