/*
 * Uses a charm on a WishItem instead of an item id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(159)]
[MessagePackObject]
public class CmdUseLuckyCharmWishList : ClientInitiatedPlayerCommand
{
    [Key(6)] public WishItem Item { get; set; }
}
