/*
 * Groups tower abilities; UNSPECIFIED makes GetActiveTowerAbilities skip its filter.
 */
namespace GameLogic;

public enum TowerAbilityCategory
{
    UNSPECIFIED = 0,
    AttackType = 1,
    Boost = 2,
}
