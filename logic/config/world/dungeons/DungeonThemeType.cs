/*
 * Numbers the dungeon themes explicitly, so reordering the members changes no value.
 */
namespace GameLogic;

public enum DungeonThemeType
{
    Castle = 0,
    VoidCastle = 1,
    WinterCastle = 2,
    Forge = 3,
    Jungle = 4,
    Desert = 5,
    Shipwreck = 6,
    OasisRuins = 7,
    GardenCastle = 8,
    SnowDen = 9,
    BambooForest = 10,
}
