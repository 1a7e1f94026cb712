/*
 * Keeps the store's gem bundles, offers with several rewards, subscriptions and carnival passes,
 * and finds them by id. Two kinds of id are in use: GetStoreProductById compares the store's own
 * id, while the other lookups compare QuorvProductId. The product lists start empty. The offline
 * generators return new lists and don't fill these properties, so the lookups find offline
 * products only after a caller has stored them.
 */
using MessagePack;

namespace App;

/// <summary>The products of the platform's store.</summary>
[MessagePackObject]
public class ConfigIapProducts
{
    public const bool SubscriptionsEnabled = false;
    public const string GemPlacement = "shop-gems-";
    public const string MultiEntryPlacement = "shop-multientry-";

    /// <summary>The gem bundles that the shop shows, in its order.</summary>
    public static readonly string[] ValidPlacements =
        ["shop-gems-1", "shop-gems-2", "shop-gems-3", "shop-gems-4", "shop-gems-5", "shop-gems-6"];

    [Key(0)] public Dictionary<string, IapGemBundle> GemBundles { get; set; } = [];
    [Key(1)] public List<IapMultiEntry> MultiEntryBundles { get; set; } = [];
    /// <summary>
    /// One second less than 24 hours.
    /// </summary>
    [Key(2)] public int DefaultMultiEntryBundleDurationSeconds { get; set; } = 86399;
    [Key(3)] public List<IapSubscription> Subscriptions { get; set; } = [];
    [Key(4)] public List<IapCarnivalRewardPass> CarnivalRewardPasses { get; set; } = [];

    /// <summary>The smallest bundle that covers the shortfall, else the largest.</summary>
    public IapGemBundle? GetBestMatchingGemBundle(long missingGems)
    {
        // A null dictionary counts as empty, and the result is then null.
        var bundles = GemBundles?.Values ?? Enumerable.Empty<IapGemBundle>();
        // With bundles of 100, 500 and 1200 gems, a shortfall of 300 gives 500. A shortfall of
        // 2000 is covered by none, so the first search gives null and the fallback picks 1200.
        return bundles.Where(bundle => bundle.Amount >= missingGems).MinBy(bundle => bundle.Amount)
            ?? bundles.MaxBy(bundle => bundle.Amount);
    }

    /// <summary>
    /// Searches gem bundles, then multi-entry bundles, then passes, and stops at the first match;
    /// subscriptions aren't searched. The cast gives the different product types a common base,
    /// which the ?? chain needs.
    /// </summary>
    public IapStoreProduct? GetStoreProductById(string storeProductId) =>
        GemBundles?.Values.FirstOrDefault(product => product.StoreProductId == storeProductId)
        ?? MultiEntryBundles?.Find(product => product.StoreProductId == storeProductId)
        ?? (IapStoreProduct)CarnivalRewardPasses?.Find(product => product.StoreProductId == storeProductId);

    public IapMultiEntry? GetMultiEntryOrNull(string productId) => MultiEntryBundles?.Find(product => product.QuorvProductId == productId);
    public bool HasMultiEntry(string productId) => GetMultiEntryOrNull(productId) != null;

    /// <summary>
    /// The check for an empty id keeps a missing id from matching a pass whose own id is unset.
    /// </summary>
    public IapCarnivalRewardPass? GetCarnivalRewardPassOrNull(string productId) =>
        string.IsNullOrEmpty(productId) ? null : CarnivalRewardPasses?.Find(product => product.QuorvProductId == productId);
    public bool HasCarnivalRewardPass(string productId) => GetCarnivalRewardPassOrNull(productId) != null;

    public bool HasGemBundle(string productId) => GemBundles?.Values.Any(product => product.QuorvProductId == productId) ?? false;

    /// <summary>What the shop offers without a server.</summary>
    public static List<IapMultiEntry> GenerateOfflineMultiEntryBundles() =>
    [
        Bundle(1, "4.99", new RewardBlueprintFixedPet { PetCharacterId = "Pet001", Amount = 10 }, new RewardBlueprintFixedPetCosmetic { PetCosmeticId = "Pet001_1" }),
        Bundle(2, "9.99", Give.PowerStones(6, 2), Give.PowerStones(7, 1)),
        Bundle(3, "19.99", Give.Chest(ChestType.Miasma), Give.Chest(ChestType.Miasma), Give.Chest(ChestType.Miasma), Give.Chest(ChestType.Miasma), Give.Chest(ChestType.Harbinger)),
        Bundle(4, "19.99", Look(HeroCosmeticId.FacialHair001), Look(HeroCosmeticId.FacialHair002), Look(HeroCosmeticId.FacialHair003)),
        Bundle(5, "29.99", Look(HeroCosmeticId.FacialHair004), Look(HeroCosmeticId.FacialHair005)),
        Bundle(6, "39.99", Look(HeroCosmeticId.FacialHair006), Look(HeroCosmeticId.FacialHair007)),
    ];

    public static List<IapCarnivalRewardPass> GenerateOfflineCarnivalRewardPasses() =>
        [new() { QuorvProductId = "OfflineCarnivalRewardPass", TrackingPrice = "9.99", TrackingCurrencyCode = "USD" }];

    /// <summary>
    /// The number becomes part of the product id, so it must be unique: GetMultiEntryOrNull returns
    /// only the first match. All offline bundles share one placement. Repeating a reward in the
    /// arguments grants it repeatedly, as bundle 3 does with its four Miasma chests.
    /// </summary>
    static IapMultiEntry Bundle(int number, string price, params RewardBlueprint[] rewards) => new()
    {
        QuorvProductId = $"OfflineBundle{number}",
        Placement = "shop-multientry-1",
        TrackingPrice = price,
        TrackingCurrencyCode = "USD",
        RewardBlueprints = [.. rewards],
    };

    static RewardBlueprint Look(HeroCosmeticId id) => new RewardBlueprintFixedHeroCosmetic { HeroCosmeticId = id };
}
