/*
 * Names the layouts of a dungeon, each with a fixed number.
 */
namespace GameLogic;

public enum DungeonLayoutType
{
    Corridors = 0,
    Islands = 1,
    Arena = 2,
    SquareHalls = 3,
    Development = 4,
    BossSurvival = 5,
}
