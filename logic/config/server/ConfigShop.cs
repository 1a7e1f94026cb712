using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigShop
{
    [Key(0)] public Dictionary<string, GachaConfig> GachaConfigs { get; set; }
    [Key(1)] public Dictionary<string, FixedShopCardConfig> FixedResourceCards { get; set; }
    [Key(2)] public long VendorRefreshInterval { get; set; }
    [Key(3)] public int MaxVendorSlotsEnabled { get; set; }
    [Key(4)] public int DefaultPricePerCard { get; set; }
    [Key(5)] public List<VendorSlotConfig> VendorSlotConfigs { get; set; }
    [Key(6)] public int VendorCoinMysteryItemCostMultiplier { get; set; }
    [Key(7)] public int VendorNewCardOverrideCost { get; set; }
    [Key(8)] public int VendorNewCardOverrideAmount { get; set; }
    [Key(9)] public Dictionary<ShopOffers.IngamePlacement, int> PlacementCaps { get; set; }
    [Key(10)] public int VendorViewRecordInterval { get; set; }
    [Key(11)] public bool ForceOneDayForExpiredPromotions { get; set; }
    [Key(12)] public int CarnivalPremiumRewardsPopupCount { get; set; }
    [Key(13)] public int CarnivalFreeRewardsPopupCount { get; set; }
}
