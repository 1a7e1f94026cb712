/*
 * Holds the settings of the special modes in one nested static class per mode, followed by the
 * pool of boosts. The nested classes share no base type or interface, so equal names such as
 * NumEncounters are independent, and a mode lacks whatever it doesn't declare. Pools pair each
 * entry with a weight through ConfigValues.Weighted; their totals differ, so a weight has meaning
 * only relative to its own pool.
 */
namespace App;

/// <summary>Special modes of a dungeon node: farming one resource, and surviving waves.</summary>
public static class ConfigGameplayModes
{
    public static class Farm
    {
        public static readonly bool FirstEntryFree = true;
        public const long OpeningCostKeys = 3;
        public const int TimeLimitSeconds = 120;

        /// <summary>Kills over which the resource pool is spread.</summary>
        public const int ReferenceMinionKills = 130;
        public const int PowerIncreaseStepIntervalSeconds = 20;
        /// <summary>
        /// With a step every 20 seconds, the limit of 120 seconds has room for six steps, so power
        /// rises by 6 at most.
        /// </summary>
        public const int PowerIncreasePerStep = 1;
    }

    public static class Survival
    {
        public static readonly bool FirstEntryFree = false;
        public const long OpeningCostKeys = 0;
        public const int NumEncounters = 5;
        /// <summary>
        /// Zero keeps power level between encounters, which leaves the minion count below as the
        /// value that grows.
        /// </summary>
        public const int PowerIncreasePerEncounter = 0;
        public const int MinionCountMultiplierPctIncreasePerEncounter = 2;
        /// <summary>
        /// Equal weights give each encounter one chance in three.
        /// </summary>
        public static readonly LootTable<string> EncounterPool = ConfigValues.Weighted(("Survival001", 100), ("Survival002", 100), ("Survival003", 100));
    }

    public static class TowerSurvival
    {
        public const int MinionCountMultiplierPctIncreasePerEncounter = 10;
        public const int NumEncounters = 1;
        public const int PowerIncreasePerEncounter = 1;
        public const int TowerSlotCount = 2;
        /// <summary>
        /// With a single entry the weight has no influence; it starts to matter once a second entry
        /// is added.
        /// </summary>
        public static readonly LootTable<string> EncounterPool = ConfigValues.Weighted(("TowerSurvival001", 100));
    }

    public static class BossSurvival
    {
        public const int NumEncounters = 100;
        public const int PowerIncreasePerEncounter = 3;
        public const int MinionCountMultiplierPctIncreasePerEncounter = 5;
        public const int TimeLimitSeconds = 180;
        public static readonly LootTable<string> EncounterPool = ConfigValues.Weighted(("BossSurvival001", 100));
    }
}

/// <summary>Short bonuses that a hero wins in the middle of a run.</summary>
public static class ConfigGameplayBoosts
{
    /// <summary>
    /// The weights add up to 10000, so 100 is one percent: WeaponDamage has 10 percent and SureRoar
    /// 1 percent. Adding an entry or raising a weight lowers the share of all the others.
    /// </summary>
    public static readonly LootTable<GameplayBoostType> GameplayBoostsPool = ConfigValues.Weighted(
        (GameplayBoostType.CriticalDamage, 900),
        (GameplayBoostType.ManaRegeneration, 500),
        (GameplayBoostType.Immunity, 300),
        (GameplayBoostType.SkillDamage, 500),
        (GameplayBoostType.WeaponDamage, 1000),
        (GameplayBoostType.FireDamage, 500),
        (GameplayBoostType.FrostDamage, 500),
        (GameplayBoostType.VoidDamage, 500),
        (GameplayBoostType.PhysicalDamage, 500),
        (GameplayBoostType.MagnetEffect, 600),
        (GameplayBoostType.Pulverize, 600),
        (GameplayBoostType.SureRoar, 100),
        (GameplayBoostType.SureClone, 500),
        (GameplayBoostType.SureBane, 500),
        (GameplayBoostType.SureTornado, 500),
        (GameplayBoostType.SureElectricStorm, 500),
        (GameplayBoostType.SureFireball, 500),
        (GameplayBoostType.DebuffResistance, 500),
        (GameplayBoostType.UltimateReset, 500));
}
