/*
 * Tells the form of an item, from which ItemTemplate derives when an attack lands.
 */
namespace GameLogic;

public enum ItemSubType
{
    UNSPECIFIED = 0,
    RangedStaff = 1,
    Fists = 2,
    Blunt = 3,
    OneHandedSlash = 4,
    TwoHandedSlash = 5,
    Backpack = 6,
    OneHandedStab = 7,
    Axes = 8,
    Cannon = 9,
    Pistol = 10,
    Discs = 11,
    MonkeyStaff = 12,
}
