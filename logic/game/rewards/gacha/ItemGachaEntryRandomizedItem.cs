/*
 * Describes an item by rarity and type only, under union key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class ItemGachaEntryRandomizedItem : ItemGachaEntry
{
    [Key(0)] public ItemRarity Rarity { get; set; }
    [Key(1)] public ItemType ItemType { get; set; }
}
