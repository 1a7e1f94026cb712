/*
 * Data of a dynamic shop card for an item, described by type, power and rarity limits; the limits
 * and the drop power override may be null.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class ShopCardMysteryItemConfig : DynamicShopCardConfig
{
    [Key(2)] public ItemType ItemType { get; set; }
    [Key(3)] public bool IsPremium { get; set; }
    [Key(4)] public ItemRarity? FixedMinRarity { get; set; }
    [Key(5)] public int BasePowerUpgrade { get; set; }
    [Key(6)] public bool SwitchItemTypeOnPurchase { get; set; }
    [Key(7)] public int? OverrideItemMaxDropPower { get; set; }
    [Key(8)] public ItemRarity? FixedMaxRarity { get; set; }
}
