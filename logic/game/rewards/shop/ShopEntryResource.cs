/*
 * A shop entry for a stated amount of one resource type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class ShopEntryResource : ShopEntry
{
    [Key(1)] public ShopCardConfigResourceType ResourceType { get; set; }
    [Key(2)] public long Amount { get; set; }
}
