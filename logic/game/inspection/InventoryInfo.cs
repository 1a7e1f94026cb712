/*
 * Sums up the six worn items of a hero, one property for each. Inject then adds what each item
 * looks up in the tables.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class InventoryInfo
{
    public InventoryInfo() { }

    public InventoryInfo(ItemInventory items)
    {
        // Gives an ItemInfo even for an empty place, so Inject needs no null checks.
        ItemInfo Find(ItemType type) => new(items.GetEquippedItemOfType(type));
        (Weapon, Helmet, Chest, Gloves, Legs, Cloak) = (Find(ItemType.Weapon), Find(ItemType.Helmet), Find(ItemType.Chest), Find(ItemType.Bracers), Find(ItemType.Legs), Find(ItemType.Cloak));
    }

    [Key(0)] public ItemInfo Weapon { get; set; }
    [Key(1)] public ItemInfo Helmet { get; set; }
    [Key(2)] public ItemInfo Chest { get; set; }
    [Key(3)] public ItemInfo Gloves { get; set; }
    [Key(4)] public ItemInfo Legs { get; set; }
    [Key(5)] public ItemInfo Cloak { get; set; }

    public void Inject(StaticConfiguration sc)
    {
        foreach (var item in new[] { Weapon, Helmet, Chest, Gloves, Legs, Cloak }) item.Inject(sc);
    }
}
