using MessagePack;

namespace Network;

[MessagePackObject]
public class InventoryInfo
{
    [Key(0)] public ItemInfo Weapon { get; set; }
    [Key(1)] public ItemInfo Helmet { get; set; }
    [Key(2)] public ItemInfo Chest { get; set; }
    [Key(3)] public ItemInfo Gloves { get; set; }
    [Key(4)] public ItemInfo Legs { get; set; }
    [Key(5)] public ItemInfo Cloak { get; set; }
}
