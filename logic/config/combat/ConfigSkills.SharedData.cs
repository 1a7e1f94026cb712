/*
 * Holds the settings that the records of different skills have in common: costs, charges,
 * channeling, damage growth and what the buttons show. MessagePack writes each value under its
 * property name, so a rename changes the data format too. A value that is not supplied keeps its
 * initializer or the type's default. The methods in the other half of the class derive damage,
 * texts and upgrade perks from these values.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public partial class SharedData
    {
        public ElementType Element { get; set; }
        public float Cooldown { get; set; }
        public bool CooldownBlocksUi { get; set; } = true;
        public MinMax BuildupTime { get; set; }
        /// <summary>
        /// A key for ConfigLoca.Lookup, not a text to show; NameLoca gives the text.
        /// </summary>
        [TextKey] public string Name { get; set; }
        public SpriteAtlasEntry Icon { get; set; }
        public TargetingIndicatorType TargetingIndicator { get; set; }
        public float TargetingRange { get; set; }
        public bool Invulnerability { get; set; }
        public bool ExternalControl { get; set; }
        public bool DisengagesBeamsAndProjectiles { get; set; }
        public bool CanBeCancelled { get; set; }
        [TextKey] public string Description { get; set; }
        /// <summary>
        /// Applies unchanged at levels 0 and 1; the bonus per level begins with level 2.
        /// </summary>
        public double DamageMultiplier { get; set; } = 1;
        public double DamageMultiplierBonusPerLevelUp { get; set; }
        public int ManaCost { get; set; }
        public int ManaCostPerSecond { get; set; }
        public int SoulsCost { get; set; }
        public int BaseCharges { get; set; } = 1;
        public bool UsesChargeGauge { get; set; }
        public float GaugeMax { get; set; }
        public bool UsesChanneling { get; set; }
        public bool UsesChargeBuildup { get; set; }
        public float ChannelingTickInterval { get; set; }
        public int ChargeBuildupMaxManaCost { get; set; }
        public float ChargeBuildupMaxTime { get; set; }
        public int VanguardProcChance0100 { get; set; }
        public float VanguardTriggerProximityMeters { get; set; }
        public int FuelMin { get; set; }
        public bool DoesNotStopAttacking { get; set; }
        /// <summary>
        /// The default -1 matches none of the places in SkillSlot, which run from 0 to 2.
        /// </summary>
        public int Slot { get; set; } = -1;
        public bool ShowSprintTrailDuringExecution { get; set; }
        public bool ShowFuelMeterOnButton { get; set; }
        public bool BuffFromSkillBlocksCooldown { get; set; } = true;
        /// <summary>
        /// May be null. Matched by index with ConfigSkills.UpgradeUnlockLevels, so the order
        /// counts; the last one is the mastery upgrade.
        /// </summary>
        public List<PerkInstance> UpgradePerks { get; set; }
        public int HealthPctCost { get; set; }
        public bool ShowSoulsMeterOnButton { get; set; }
    }
}
