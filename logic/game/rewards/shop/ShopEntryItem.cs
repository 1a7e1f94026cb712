/*
 * A shop entry for one definite item, given by id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class ShopEntryItem : ShopEntry
{
    [Key(1)] public string ItemId { get; set; }
}
