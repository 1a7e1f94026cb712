/*
 * Reclaims a charm for a WishItem instead of an item id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(160)]
[MessagePackObject]
public class CmdReclaimLuckyCharmWishList : ClientInitiatedPlayerCommand
{
    [Key(6)] public WishItem Item { get; set; }
}
