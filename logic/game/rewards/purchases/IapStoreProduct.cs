/*
 * Describes what can be bought for money, with one subclass for each kind of product. Calls to the
 * store use StoreProductId, while granted rewards are matched by QuorvProductId, so the two ids
 * must not be swapped. The base class takes keys 0 to 4, so subclasses number their own fields
 * from 5.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Something that the platform's store sells.</summary>
public abstract class IapStoreProduct : UnionBase
{
    /// <summary>Our own id of the product; the store has another.</summary>
    [Key(0)] public string QuorvProductId { get; set; }
    [Key(1)] public string StoreProductId { get; set; }
    [Key(2)] public string Placement { get; set; }
    [Key(3)] public string TrackingPrice { get; set; }
    [Key(4)] public string TrackingCurrencyCode { get; set; }

    /// <summary>0 when nobody has said it.</summary>
    public double GetTrackingPrice() => double.TryParse(TrackingPrice, System.Globalization.CultureInfo.InvariantCulture, out var price) ? price : 0;
}

[UnionKey(0)]
[MessagePackObject]
public class IapGemBundle : IapStoreProduct
{
    [Key(5)] public int Amount { get; set; }
    [Key(6)] public int BonusAmount { get; set; }
    /// <summary>
    /// In the unit of the command timestamp it is compared with. The bonus counts up to and
    /// including this moment; 0 means no bonus.
    /// </summary>
    [Key(7)] public long BonusEndTimeEpoch { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class IapMultiEntry : IapStoreProduct
{
    [Key(5)] public List<RewardBlueprint> RewardBlueprints { get; set; } = [];
    [Key(6)] public int StackSize { get; set; }
}

[UnionKey(2)]
[MessagePackObject]
public class IapSubscription : IapStoreProduct
{
    [Key(5)] public SubscriptionType SubscriptionType { get; set; }
}

[UnionKey(3)]
[MessagePackObject]
public class IapCarnivalRewardPass : IapStoreProduct;
