/*
 * Tells melee from ranged attacks; an unset field reads as UNSPECIFIED.
 */
namespace GameLogic;

public enum AttackType
{
    UNSPECIFIED = 0,
    Melee = 1,
    Ranged = 2,
}
