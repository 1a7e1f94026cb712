/*
 * Numbers the mood sets of dungeons separately from DungeonThemeType, so values don't carry over:
 * JungleDefault is 8, Jungle 4.
 */
namespace GameLogic;

public enum DungeonMoodSetType
{
    CastleDefault = 0,
    CastleClouds = 1,
    VoidCastleDefault = 2,
    VoidCastleFog = 3,
    WinterCastleDefault = 4,
    WinterCastleWater = 5,
    ForgeDefault = 6,
    ForgeLava = 7,
    JungleDefault = 8,
    DesertDefault = 9,
    ShipwreckDefault = 10,
    OasisDefault = 11,
    GardenCastle = 12,
    SnowDen = 13,
    BambooForest = 14,
}
