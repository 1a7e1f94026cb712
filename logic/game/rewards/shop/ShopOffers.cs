using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class ShopOffers
{
    [Key(0)] public Dictionary<ShopOffers.IngamePlacement, MultiEntryOfferInstance> Instances { get; set; }
    [Key(1)] public Dictionary<string, int> TriggerCountsPerProduct { get; set; } = [];
    [Key(2)] public Dictionary<ShopOffers.IngamePlacement, List<MultiEntryOfferInstance>> ActiveInstances { get; set; } = [];
    [Key(3)] public HashSet<string> OfferedProducts { get; set; } = [];
    [Key(4)] public HashSet<string> PurchasedProducts { get; set; } = [];
    [Key(5)] public HashSet<string> ExpiredProducts { get; set; } = [];
    [Key(6)] public HashSet<string> OfferedProductPromotions { get; set; } = [];
    [Key(7)] public HashSet<string> ExpiredProductPromotions { get; set; } = [];
    [Key(8)] public HashSet<string> PurchasedProductPromotions { get; set; } = [];
}
