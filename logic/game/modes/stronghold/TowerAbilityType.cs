/*
 * Lists the abilities towers can have, attacks by element first and added effects after.
 * TowerAbilityInstance is serialised with these numbers, so existing ones must keep their meaning.
 */
namespace GameLogic;

public enum TowerAbilityType
{
    UNSPECIFIED = 0,
    AttackArrowsFire = 1,
    AttackArrowsFrost = 2,
    AttackArrowsVoid = 3,
    AttackBeamFire = 4,
    AttackBeamFrost = 5,
    AttackBeamVoid = 6,
    AttackBombsFire = 7,
    AttackBombsFrost = 8,
    AttackBombsVoid = 9,
    AttackAuraFire = 10,
    AttackAuraFrost = 11,
    AttackAuraVoid = 12,
    MarkArrows = 13,
    PanicBeam = 14,
    StunBombs = 15,
    BurnAura = 16,
    FreezeAura = 17,
    PoisonAura = 18,
}
