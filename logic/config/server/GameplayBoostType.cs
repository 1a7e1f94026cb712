/*
 * Numbers the kinds of gameplay boost. GameplayBoostTemplate is serialized with these values, so a
 * number must keep its meaning once data holds it.
 */
namespace GameLogic;

public enum GameplayBoostType
{
    CriticalDamage = 0,
    ManaRegeneration = 1,
    Immunity = 2,
    SkillDamage = 3,
    WeaponDamage = 4,
    FrostDamage = 5,
    FireDamage = 6,
    VoidDamage = 7,
    PhysicalDamage = 8,
    DebuffResistance = 9,
    UltimateReset = 10,
    MagnetEffect = 11,
    Pulverize = 12,
    SureRoar = 13,
    SureClone = 14,
    SureBane = 15,
    SureTornado = 16,
    SureElectricStorm = 17,
    SureFireball = 18,
}
