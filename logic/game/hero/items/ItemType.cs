/*
 * Decides which slot suits an item and which stat it strengthens.
 */
namespace GameLogic;

public enum ItemType
{
    /// <summary>
    /// Several filters in ItemInventory read this as any type.
    /// </summary>
    UNSPECIFIED = 0,
    Weapon = 1,
    Bracers = 2,
    Helmet = 3,
    Chest = 4,
    Legs = 5,
    Cloak = 6,
}
