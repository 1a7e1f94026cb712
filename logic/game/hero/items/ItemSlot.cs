using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ItemSlot
{
    [Key(0)] public ItemType CompatibleItemType { get; set; }
    [Key(1)] public ItemInstance ItemInstance { get; set; }
    [Key(2)] public int? Uid { get; set; }
}
