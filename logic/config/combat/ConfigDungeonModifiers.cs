/*
 * Loads the dungeon modifiers from their table, lists them, and holds the strengths of single
 * modifiers as constants. The table says which modifiers exist and which count as vortex
 * modifiers; the nested classes keep numbers that are compiled in.
 */
namespace App;

/// <summary>Rules that a dungeon switches on for a run: the rows of content/Combat/DungeonModifiers.csv.</summary>
public static class ConfigDungeonModifiers
{
    /// <summary>
    /// Must stay first, because the vortex list below reads it during initialisation.
    /// </summary>
    public static readonly Dictionary<DungeonModifierType, DungeonModifierConfig> Configs =
        ContentTable.Load<DungeonModifierType, DungeonModifierConfig>("Combat/DungeonModifiers");

    /// <summary>
    /// Comes from the enum and not from the table.
    /// </summary>
    public static readonly List<DungeonModifierType> AllModifiers = LangUtil.GetEnumValuesWithException(DungeonModifierType.NONE);
    /// <summary>
    /// Indexes Configs for each modifier but NONE, so an enum value without a row in the table
    /// throws here and keeps the class from initialising.
    /// </summary>
    public static readonly List<DungeonModifierType> AllVortexModifiers = AllModifiers.FindAll(type => Configs[type].IsVortex);

    public static DungeonModifierConfig GetDungeonModifierConfig(DungeonModifierType type) => Configs[type];

    /// <summary>
    /// Whole numbers named as bonuses or modifiers are percentages, while those named Multiplier
    /// are factors.
    /// </summary>
    public static class MintBonus { public const int WeaponDamage = 50; public const int SkillDamage = 25; public const int MaxHealth = 25; }
    public static class Ranger { public const int DamageMultiplier = 5; public const float SkillCostMultiplier = 2.0f; }
    public static class Brawl { public const int DamageMultiplier = 5; public const float SkillCostMultiplier = 2.0f; }
    public static class Badlands { public const int MonsterMovementSpeedModifier = 50; public const int ChampionAttackSpeedModifier = 25; }
    public static class Companion { public const double MonsterDamageMultiplier = 1.5; public const double MonsterHpMultiplier = 1.5; }

    public static class Horde
    {
        /// <summary>
        /// An exception to plain factors: 175 percent is 1.75 times, so 4 minions become 7, and 200
        /// doubles the elites.
        /// </summary>
        public const int MinionCountMultiplierPercentage = 175;
        public const int EliteCountMultiplierPercentage = 200;
        /// <summary>
        /// A factor below 1 shortens the wait: 10 seconds become 8.
        /// </summary>
        public const float ReinforcementSpawnIntervalMultiplier = 0.8f;
    }

    public static class ChampionArcane { public const int ChampionAttackSpeedModifier = 25; }
    public static class ChampionDurable { public const int ChampionHpModifier = 25; }

    public static class ChampionHyperactive
    {
        public const int ChampionAttackSpeedModifier = 25;
        public const int ChampionMovementSpeedModifier = 25;
        /// <summary>
        /// Brings a cooldown of 8 seconds down to 6.
        /// </summary>
        public const float ChampionSkillCooldownMultiplier = 0.75f;
    }

    public static class Nightmare { public const float AuraOfLightRadius = 3.5f; public const int DamagePct = 50; }

    public static class Paranormal
    {
        /// <summary>
        /// Halves cooldowns, while the next value doubles the mana gained.
        /// </summary>
        public const float SkillCooldownMultiplier = 0.5f;
        public const float ManaGainMultiplier = 2.0f;
        public const int MonsterAbilityUsageChanceMultiplier = 5;
        public const int MonsterStaggerChance = 100;
    }

    public static class TowerSurvival
    {
        public const int MonsterAttackAndMovementSpeedModifierBonus = 20;
        public const int MonsterMovementSpeedModifier = 20;
    }
}
