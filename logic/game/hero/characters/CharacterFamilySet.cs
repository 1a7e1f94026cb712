/*
 * Lists sets of character families, with 0 for none given.
 */
namespace GameLogic;

public enum CharacterFamilySet
{
    UNSPECIFIED = 0,
    Bat = 1,
    Craven = 2,
    Fish = 3,
    Gobbo = 4,
    Goo = 5,
    Spider = 6,
    Zombie = 7,
    Snake = 8,
}
