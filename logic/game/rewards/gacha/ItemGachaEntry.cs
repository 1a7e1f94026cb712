/*
 * Describes an item of a gacha either by rarity and type or by a fixed id, with the union key
 * telling which.
 */
using MessagePack;

namespace GameLogic;

public abstract class ItemGachaEntry : UnionBase;

[UnionKey(0)]
[MessagePackObject]
public class ItemGachaEntryRandomizedItem : ItemGachaEntry
{
    [Key(0)] public ItemRarity Rarity { get; set; }
    [Key(1)] public ItemType ItemType { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class ItemGachaEntryFixedItem : ItemGachaEntry
{
    [Key(0)] public string ItemId { get; set; }
}
