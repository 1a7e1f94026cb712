/*
 * Holds the items of a hero's wish list, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class WishList
{
    [Key(0)] public List<WishItem> luckyCharmedItem { get; set; } = [];
}
