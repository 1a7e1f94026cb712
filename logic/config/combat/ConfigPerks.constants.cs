/*
 * Keeps the numbers of a perk that don't vary between its instances, while strength and the other
 * table values come from the rows loaded in the other part of this partial class. Code reads them
 * by nested class name; no lookup links these classes to PerkType, so a new class has no effect
 * until some code refers to it. Scales differ from value to value: names with Pct mostly hold
 * whole percents, whereas multipliers and normalized values are fractions around or below one.
 * Check the scale before copying a number from one perk to another.
 */
namespace App;

/// <summary>Fixed values of single perks, each in a class named after its perk.</summary>
partial class ConfigPerks
{
    public static class SkillUpgradeWhirlwindFocus { public const int BleedChancePct = 25; }
    public static class Heatsink { public const int PanicChancePct = 25; }
    public static class SkillUpgradeBlazingNovaBurnSustain { public const int BurnChancePct = 40; public const int ExplodeOnHitPct = 5; }
    public static class UltimateMastery { public const int BonusSplit = 2; }
    public static class PanicBoom { public const int ProcChance = 20; }
    public static class SupportDominance { public const int SupportDamageBoost = 40; public const int MaxModifier = 1000; }
    public static class Showoff { public const float BonusFrozenDuration = 0.25f; }

    public static class MonkeyMagic
    {
        public const int BonusCleaveDamage = 100;
        public const int AttackCountTrigger = 3;
        public const int KnockbackForce = 20;
    }

    /// <summary>
    /// The lifetime is twice the cooldown, so summons can overlap: one called at 0 seconds still
    /// stands when the next arrives at 10.
    /// </summary>
    public static class SetSunWukong { public const float Cooldown = 10; public const float SummonLifetime = 20; }
    public static class SetSScourge { public const float Cooldown = 10; public const float SummonLifetime = 20; }
    public static class BloodLust { public const int ManaGain = 50; }

    public static class Ranger
    {
        public const int RangeAttackSpeedBonus = 1;
        /// <summary>
        /// Cleave and primary hits have chances of their own. If each cleaved target rolls
        /// separately, three targets at 15 percent give about 39 percent for at least one success.
        /// </summary>
        public const int ProcChanceCleave = 15;
        public const int ProcChancePrimary = 30;
    }

    public static class BloodOfLegEnds { public const int ProcChanceCleave = 30; }
    /// <summary>
    /// A range can't be a constant, so this one is built when the nested class is initialised.
    /// </summary>
    public static class AtkProcKnockback { public static readonly MinMax KnockbackForce = new(24, 26); }
    public static class AttackSpecialZap { public const float CooldownSeconds = 3; }
    /// <summary>
    /// Freeze, poison and burn auras have equal radii in separate constants; to keep them alike,
    /// change all three.
    /// </summary>
    public static class AuraFreeze { public const float AuraRadius = 2; }
    public static class AuraPoisen { public const float AuraRadius = 2; }
    public static class AuraBurn { public const float AuraRadius = 2; }
    /// <summary>
    /// Staying below 100 keeps debuffs from vanishing: at 80 percent, one of 10 seconds still lasts
    /// 2.
    /// </summary>
    public static class DebuffDurationReduction { public const float MaxReduction = 80; }
    public static class AuraDamageSteal { public const float AuraRadius = 3.5f; }
    /// <summary>
    /// The sign carries the reduction: at -40 percent, a heal of 100 becomes 60. A positive number
    /// would strengthen healing.
    /// </summary>
    public static class AuraHealReduction { public const int HpGainModifier = -40; public const float Radius = 2.5f; }
    public static class Arrogance { public const int ManaBonusPct = -30; }
    public static class BossAuras { public const float Radius = 5; }
    public static class BossAuraHarvest { public const int HpGainPct = 5; public const int WeaponDamagePct = 30; }
    public static class BossThorns { public const int PanicDebuffProcChance = 25; }
    public static class ClassWarriorPassive { public const float KnockbackForce = 5; public const int TriggerFrequency = 5; }
    public static class ColdHearted { public const int HealthRegenPct = 3; }
    /// <summary>
    /// The unit depends on the perk's row. Where ModifierUsesScaledLootPercentage is set, one
    /// percent is written as 100 and this cap means 500 percent; otherwise it means 50000 percent.
    /// </summary>
    public static class CompanionUnityBonusDamage { public const int MaxModifier = 50000; }
    public static class ControllingLeash { public const int ManaGainPct = 5; }

    public static class Corruption
    {
        /// <summary>
        /// Limit and lifetime work together: with two summons alive, a place opens only when one
        /// dies or its 8 seconds run out.
        /// </summary>
        public const int SummonCountLimit = 2;
        public const float SummonLifetime = 8;
        public const int SummonProcChance = 50;
    }

    public static class CritExplosion { public const float Radius = 3; }
    public static class CursedSlash { public const int ProcChanceCleave = 15; public const int ProcChancePrimary = 35; }
    public static class ElementalFlux { public const int ProcChanceCleave = 18; public const int ProcChancePrimary = 42; }
    public static class ExplodingSmashables { public const float KnockbackForce = 36; public const float Radius = 6; }
    public static class FieryTemper { public const int AttackSpeedBonusModifier = 5; }
    public static class Firewood { public const float DurationSeconds = 8; public const int Modifier = 100; }
    /// <summary>
    /// The empty list excludes no skill. It is a shared, changeable list, so readers must not add
    /// to it.
    /// </summary>
    public static class FuelRegenPyromancer { public const int RegenPerProc = 5; public static readonly List<SkillType> RegenSkillExclude = []; }
    /// <summary>
    /// The four fuel bonuses each have their own threshold, equal for now, so one can be tuned
    /// without moving the others.
    /// </summary>
    public static class FuelAttackSpeedBonus { public const int FuelThreshold = 50; }
    public static class FuelDodgeBonus { public const int FuelThreshold = 50; }
    public static class FuelManaRegenBonus { public const int FuelThreshold = 50; }
    public static class FuelMovementBonus { public const int FuelThreshold = 50; }
    public static class HammerKnocker { public const float PanicRadius = 5; }
    public static class Inspiration { public const int CritManaRegenPct = 5; }
    /// <summary>
    /// A fraction of full health, not a percentage: a hero with 200 health returns with 100.
    /// </summary>
    public static class InstantReviveFuel { public const float NormalizedReviveHp = 0.5f; }
    public static class OnCriticalHitPiranha { public const int SummonCount = 2; public const int BonusCriticalHitPct = 10; }
    public static class OnDebuffInvulnerability { public const float Duration = 2; public const int TriggerFrequency = 10; }
    public static class OnSupportDeathHealth { public const int HealthGainPct = 5; }
    public static class Overheat { public const float Cooldown = 1; public const int DamagePercent = 10; }

    public static class BurnHealthRegen
    {
        public const float Cooldown = 1;
        public const int SupportDamageBoost = 100;
        /// <summary>
        /// A boost of 100 percent and a factor of 2 both describe a doubling. Applying both to the
        /// same damage would make it four times as large.
        /// </summary>
        public const int SupportDamageMultiplier = 2;
    }

    public static class PoisonHealthRegen { public const float Cooldown = 1; public const int PanicDebuffProcChance = 25; }
    public static class Parasitic { public const int HealthRegenPct = 3; }
    public static class PrimalTactics { public const int MeleeStunChancePct = 5; }
    public static class QuillAura { public const float AuraRadius = 2.5f; }
    public static class Reach { public const int KnockbackAttackRangePct = 50; public const float KnockbackForce = 33; }
    public static class Ruthless { public const int AttackSpeedBonusModifier = 20; }

    public static class SetBucket
    {
        public const int EliteDamageReductionBonusPct = 10;
        public const int ProjectileBlockChance = 50;
        public const int SlowDebuffResistChance = 50;
    }

    public static class SetChef
    {
        /// <summary>
        /// Below one it is a saving: a skill that costs 50 mana costs 40.
        /// </summary>
        public const float FireSkillManaCostMultiplier = 0.8f;
        public const int OnEncounterEndedManaGain = 20;
        public const int SwordAttackSpeedModifier = 10;
    }

    public static class SetCraven { public const float CharmAuraRadius = 3.75f; public const int CharmChancePct = 30; }
    public static class SetDreddWarrior { public const int PanicDebuffProcChance = 25; }
    public static class SetFirstBlood { public const int DamageReductionBonusPct = 8; public const float WeaponDamageMultiplier = 1.2f; }
    /// <summary>
    /// A chance of 100 percent can't fail, so the cooldown of one second is what limits how often
    /// this happens.
    /// </summary>
    public static class SetIgnito { public const int ProcChance = 100; public const float ProcCooldown = 1; public const int ManaGainPct = 20; }

    public static class SetMariner
    {
        /// <summary>
        /// Zero is neutral for an added modifier, so this constant leaves the block chance as it
        /// is.
        /// </summary>
        public const int BlockChancePctModifier = 0;
        public const int OnBlockSkillCastChancePct = 100;
        public const float OnBlockSkillCastCooldown = 1;
    }

    public static class StickyFeet { public const int BlockChancePctModifier = 20; }
    public static class SetMiasma { public const int MaxPoisonExplosionEnemyCount = 3; }

    public static class SetNightmare
    {
        public const float Cooldown = 4;
        /// <summary>
        /// One second of effect in a cooldown of four; a duration above the cooldown would let two
        /// effects overlap.
        /// </summary>
        public const float Duration = 1;
        public const int ImplosionDamagePct = 150;
        public const float ImplosionKnockbackForce = 33;
        public const float PullForce = 12;
        public const float Radius = 4;
        /// <summary>
        /// If each use leaves one summon, a lifetime of 8 and a cooldown of 4 keep about two alive,
        /// so the limit of five matters only when a use leaves several.
        /// </summary>
        public const int SummonCountLimit = 5;
        public const float SummonLifetime = 8;
        public const float TargetingRange = 6;
    }

    public static class SetSkybound
    {
        public const float Cooldown = 10;
        public const float SummonLifetime = 20;
        public const int CloneShatterProcPct = 5;
    }

    public static class SetHeroOfTime
    {
        public const float Cooldown = 7;
        /// <summary>
        /// One second longer than the cooldown, so a new effect can begin before the last one ends.
        /// </summary>
        public const float Duration = 8;
        public const int ModifierBaseDurationPct = 50;
        public const int ModifierBaseDamagePct = 60;
        public const float Radius = 6;
        /// <summary>
        /// The offset is about 7.4 long, more than the Radius of 6, so a circle around the shifted
        /// point doesn't reach back to the starting point.
        /// </summary>
        public static readonly Vector3 PositionOffset = new(3.5f, 0, 6.5f);
        public const int ProjectileNumber = 1;
        /// <summary>
        /// Must not exceed the maximum below, since the two form a range.
        /// </summary>
        public const float ProjectileSpeedMin = 0.9f;
        public const float ProjectileSpeedMax = 1.3f;
        public const float ProjectileGravityFactor = 0.2f;
        /// <summary>
        /// One shot every 0.4 seconds makes about 20 over the duration of 8 seconds. With a
        /// lifetime of 5 seconds, up to about 13 can be in flight together.
        /// </summary>
        public const float ProjectileShootInterval = 0.4f;
        public const float ProjectileMaxLifetime = 5;
    }

    public static class SetRuzaveduzUzadad
    {
        public const int SprintCriticalHitChancePctBonusMax = 20;
        public const int SprintCriticalHitMultiplierBonusPct = 20;
    }

    public static class SetPyromancer
    {
        /// <summary>
        /// The thresholds rise from minion to elite to champion; keep that order so that stronger
        /// enemies hold out longer.
        /// </summary>
        public const int BurnPanicThresholdMinion = 2;
        public const int BurnPanicThresholdElite = 3;
        public const int BurnPanicThresholdChampion = 5;
        public const float BurnSpreadRange = 1.2f;
    }

    public static class SetRegal
    {
        public const float OnBlockHealthRegenCooldown = 1;
        public const int DmgIncreasePct = 5;
        public const int MaxDmgReduction = 25;
    }

    public static class RiseAndShine { public const float Cooldown = 20; }

    public static class SetSpartan
    {
        /// <summary>
        /// Lies inside the low health range below: at 0.15 both conditions are true, so code that
        /// picks only one must test this one first.
        /// </summary>
        public const float CriticalHealthThreshold = 0.2f;
        public const int CriticalHealthCriticalHitChancePctBonus = 20;
        public const float LowHealthThreshold = 0.5f;
        public const float LowHealthWeaponDamageMultiplier = 1.2f;
    }

    public static class SetBeamsson { public const int DamageCapMultiplier = 10; }
    public static class SetBoreal { public const int BonusAttackSpeedModifierRatio = 2; }
    public static class SetTibet { public const float AuraRadius = 2; }

    public static class SummonGoblins
    {
        /// <summary>
        /// The wait grows by one second for each living summon up to IntervalMax: none gives 1, two
        /// give 3, and four or more give 5.
        /// </summary>
        public const float BaseInterval = 1;
        /// <summary>
        /// Looked up as text, so the compiler can't notice if the character is renamed in the
        /// content.
        /// </summary>
        public const string CharacterId = "Support003";
        public const string DebuffId = "SUMMON_GOBLINS_DEBUFF";
        public const float DebuffDuration = 20;
        public const float IntervalDelayPerSummonAlive = 1;
        public const float IntervalMax = 5;
    }

    public static class SupportMastery { public const int SummonLifetimeBonusPct = 50; }
    public static class TaxCollector { public const int MaxModifierPct = 100000; }
    public static class TowerAuras { public const float BaseRadius = 2; }
    public static class WeaponMatchstickWand { public const float WeaponAttackFuelGainMultiplier = 4; }
    public static class WeaponPoisonBranches { public const float CriticalHitPoisonRadius = 5; public const int PoisonedTargetWeaponDamageBonus = 20; }

    public static class WeaponBloodSword
    {
        /// <summary>
        /// Ordered by falling health and rising lifesteal. Read as upper limits, 0.6 health meets
        /// the first two entries but not the third and gives 3, so the last match counts. A search
        /// that stops at the first match would stay at 1.
        /// </summary>
        public static readonly List<(float Health, int Lifesteal)> LifestealHealthThresholds = [(1, 1), (0.75f, 3), (0.5f, 6), (0.25f, 10)];
    }

    public static class Swashbuckler
    {
        public const float Cooldown = 4;
        /// <summary>
        /// Negative because it shortens the wait: a dodge takes a cooldown of 4 seconds down to 3.
        /// </summary>
        public const float OnDodgeCooldownModifier = -1;
        public const int NumGuaranteedCriticalHits = 1;
    }

    public static class Frenzy { public const float DurationDecayInterval = 0.2f; }
    public static class FreezeCleave { public const int TriggerFrequency = 3; }
    public static class Duelist { public const float CleaveDamageMultiplier = 0.5f; }
    public static class SetBlackguard { public const int DamageCapMultiplier = 10; }
    public static class Nightmare { public const float Radius = 6; }
    public static class SureBurn { public const int TriggerFrequency = 3; }
    public static class PetCleave { public const int CleaveDamagePct = 20; public const float CleaveRange = 1.85f; }
    public static class Pincushion { public const int TriggerFrequency = 3; }
    public static class Pulverize { public const float InstantKillHpNormalThreshold = 0.5f; }
    public static class SetDragonscale { public const int ShieldPctModifier = 25; }
    public static class Plague { public const int ModifierBonusPerRatCritter = 10; public const float Radius = 10; }

    public static class SetSiegemaster
    {
        public const float BounceTargetDistanceMax = 8;
        public const float ProjectileKnockbackForceOnHit = 8;
        /// <summary>
        /// Minus 75 percent leaves a quarter: a hit of 200 does 50 to a secondary target.
        /// </summary>
        public const int ProjectileSecondaryTargetDamageModifier = -75;
        public const int MaxProjectileTargetCount = 10;
        /// <summary>
        /// At one chance in two, chains end early: nine bounces in a row, enough for ten targets,
        /// happen about once in 512 shots.
        /// </summary>
        public const int ProjectileBounceChancePct = 50;
    }

    /// <summary>
    /// A whole percentage, unlike the fractions in SetSpartan: half health is 50 here and 0.5
    /// there.
    /// </summary>
    public static class Regroup { public const int HealthPctThreshold = 50; public const int Cooldown = 7; }
    public static class RegroupBlink { public const int HealthPctThreshold = 75; }

    public static class Bullseye
    {
        public const int MarkProcChanceChampion = 50;
        public const int MarkProcChanceHero = 40;
        /// <summary>
        /// Multiplied by dungeon points, so it needs an upper bound in mind: 8 points give 40,
        /// equal to a hero, and 20 points reach 100.
        /// </summary>
        public const int MarkProcChanceMinionPerDungeonPointMultiplier = 5;
    }

    public static class AttackProcLifesteal { public const int PctOfMaxHealth = 3; }

    public static class ShatterSurge
    {
        public const float StackCooldown = 2;
        public const int MaxStack = 5;
        /// <summary>
        /// Five stacks of 20 give 100 percent at most, so raising MaxStack raises the peak as well.
        /// </summary>
        public const int DamageBonusPerStackPct = 20;
    }

    /// <summary>
    /// If each cooldown yields one stack, filling all five takes 80 seconds.
    /// </summary>
    public static class WeaponThornsStaff { public const float SoulsCooldown = 16; public const int MaxStack = 5; public const int DamageBonus = 100; }
    public static class LivingWeapon { public const float Duration = 1.5f; public const int JumpToEnemiesCount = 2; }
}
