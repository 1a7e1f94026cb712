/*
 * Names the base statistics. BaseStatUtil looks values up by these member names, so a renamed
 * member no longer matches its key and reads 0.
 */
namespace GameLogic;

public enum BaseStatType
{
    UNSPECIFIED = 0,
    AttackRange = 1,
    AttacksPerSecond = 2,
    BlockChancePct = 3,
    CleaveDamagePct = 4,
    CleaveRange = 5,
    CriticalHitChancePct = 6,
    CriticalHitMultiplier = 7,
    DamageReduction = 8,
    DodgeChancePct = 9,
    Hp = 10,
    HpRegen = 11,
    Knockback = 12,
    MovementSpeed = 13,
    Radius = 14,
    Recoil = 15,
    SkillDamage = 16,
    Sp = 17,
    Threat = 18,
    WeaponDamage = 19,
}
