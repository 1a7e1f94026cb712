/*
 * A shop entry that describes an item by type, rarity limits and power settings instead of an id;
 * either rarity limit may be null.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class ShopEntryRandomItem : ShopEntry
{
    [Key(1)] public ItemType FixedItemType { get; set; }
    [Key(2)] public ItemRarity? FixedMinRarity { get; set; }
    [Key(3)] public ItemRarity? FixedMaxRarity { get; set; }
    [Key(4)] public bool IsPremium { get; set; }
    [Key(5)] public int BasePowerUpgrade { get; set; }
    [Key(6)] public bool SwitchItemTypeOnPurchase { get; set; }
    [Key(7)] public bool UseFixedPower { get; set; }
}
