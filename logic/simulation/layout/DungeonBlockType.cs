/*
 * Sorts floor blocks into kinds, whose names form part of asset paths.
 */
namespace GameLogic;

public enum DungeonBlockType
{
    UNSPECIFIED = 0,
    FloorSmall = 100,
    FloorBig = 200,
    FloorBridge = 300,
    FloorSpecial = 400,
}
