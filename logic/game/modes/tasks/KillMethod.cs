/*
 * Lists the ways of killing a task can ask for; numbering starts at 1, so an unset value of 0
 * matches no member.
 */
namespace GameLogic;

public enum KillMethod
{
    With_Weapons = 1,
    With_Skills = 2,
    With_Pets = 3,
    With_Fire_Damage = 4,
    With_Fire_Weapon = 5,
    With_Frost_Damage = 6,
    With_Frost_Weapon = 7,
    With_Void_Damage = 8,
    With_Void_Weapon = 9,
    With_Ranged_Weapon = 10,
}
