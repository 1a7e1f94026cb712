/*
 * Sorts islands into kinds; DungeonIslandResources matches these names against template names in
 * ascending order of value.
 */
namespace GameLogic;

public enum DungeonIslandType
{
    UNSPECIFIED = 0,
    Bridge = 1,
    Corridor = 2,
    Hall = 3,
    RoomSmall = 4,
    RoomLarge = 5,
}
