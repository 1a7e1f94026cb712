using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class WishItem
{
    [Key(0)] public string Item { get; set; }
    [Key(1)] public WishType ItemType { get; set; }
}
