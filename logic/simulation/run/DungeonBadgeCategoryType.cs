/*
 * Names four categories of dungeon badge, with 0 for unspecified.
 */
namespace GameLogic;

public enum DungeonBadgeCategoryType
{
    UNSPECIFIED = 0,
    Multikill = 1,
    Timer = 2,
    Completion = 3,
    Skill = 4,
}
