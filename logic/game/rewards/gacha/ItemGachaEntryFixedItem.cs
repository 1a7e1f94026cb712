/*
 * Names one certain item by its id, under union key 1.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class ItemGachaEntryFixedItem : ItemGachaEntry
{
    [Key(0)] public string ItemId { get; set; }
}
