using MessagePack;

namespace GameLogic;

public abstract class IapStoreProduct : UnionBase
{
    [Key(0)] public string QuorvProductId { get; set; }
    [Key(1)] public string StoreProductId { get; set; }
    [Key(2)] public string Placement { get; set; }
    [Key(3)] public string TrackingPrice { get; set; }
    [Key(4)] public string TrackingCurrencyCode { get; set; }
}
