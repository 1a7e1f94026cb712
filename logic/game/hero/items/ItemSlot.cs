/*
 * Pairs an item type with the item worn there, or null when empty. Copying a slot copies its item
 * too, so the two can change apart. Assigning an item does not check its type.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Where a hero wears an item of one type.</summary>
[MessagePackObject]
public class ItemSlot : INamesContent
{
    public ItemSlot() { }

    public ItemSlot(ItemSlot prototype)
    {
        Uid = prototype.Uid;
        CompatibleItemType = prototype.CompatibleItemType;
        if (prototype.ItemInstance != null) ItemInstance = new(prototype.ItemInstance);
    }

    [Key(0)] public ItemType CompatibleItemType { get; set; }
    [Key(1)] public ItemInstance? ItemInstance { get; set; }
    [Key(2)] public int? Uid { get; set; }

    /// <summary>
    /// False for a number that ItemType does not define; UNSPECIFIED is defined and passes.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => Enum.IsDefined(CompatibleItemType);
}
