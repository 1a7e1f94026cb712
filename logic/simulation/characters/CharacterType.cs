/*
 * Sorts characters into kinds, by which spawning picks a RuntimeId prefix and a body tag.
 */
namespace GameLogic;

public enum CharacterType
{
    UNSPECIFIED = 0,
    Champion = 1,
    Hero = 2,
    Minion = 3,
    Pet = 4,
    Support = 5,
    Tower = 6,
}
