using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class VendorShopCard
{
    [Key(0)] public int VendorRefreshId { get; set; }
    [Key(1)] public int CardSlot { get; set; }
    [Key(2)] public ShopEntry ShopEntry { get; set; }
    [Key(3)] public KeyValuePair<ResourceType, long> BaseCost { get; set; }
    [Key(4)] public int MaxStackSize { get; set; }
    [Key(5)] public int CurrentStackSize { get; set; }
    [Key(6)] public ShopPaymentType ShopPaymentMethod { get; set; }
    [Key(7)] public PriceIncreaseFunction PriceIncreaseFunction { get; set; }
    [Key(8)] public RewardBlueprint RewardBlueprint { get; set; }
    [Key(9)] public bool SwitchItemTypeOnPurchase { get; set; }
    [Key(10)] public int NumStacksPurchased { get; set; }
    [Key(11)] public string Name { get; set; }
    [Key(12)] public string Description { get; set; }
    [Key(13)] public WeekDay? WeeklyResetDay { get; set; }
    [Key(14)] public string CreationHash { get; set; }
}
