/*
 * Settings for the skills that restore health or mana. Their percentages differ in scale:
 * HealingPct, HpGainPct and HealPct are multiplied straight with maximum health, so 0.25 gives a
 * quarter, while ManaGainPct is multiplied by 0.01 first, so a quarter is 25.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(106)] public HealingSpray HealingSprayDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class HealingSpray : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ConeArcDegrees { get; set; }
        public float Range { get; set; }
        public float HealingPct { get; set; }
    }

    [Key(92)] public Protect ProtectDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Protect : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDuration { get; set; }
        public float HpGainPct { get; set; }
        public float BuffDurationSeconds { get; set; }
        public int BuffModifier { get; set; }
    }

    [Key(213)] public Renewal RenewalDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Renewal : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BlinkMovementDistance { get; set; }
        public float BlinkPostExecuteWaitTime { get; set; }
        public float HealDuration { get; set; }
        /// <summary>
        /// Share of maximum health for the whole heal, divided evenly over its ticks.
        /// </summary>
        public float HealPct { get; set; }
        public bool HealInterruptOnDamage { get; set; }
        /// <summary>
        /// Seconds between ticks. HealDuration is divided by it, so it must not be zero, and a
        /// remainder too short for a tick is dropped.
        /// </summary>
        public float HealTickInterval { get; set; }
        public float TriggerHealthPct { get; set; }
    }

    [Key(210)] public ManaRestore ManaRestoreDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class ManaRestore : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int ManaGainPct { get; set; }
        public float TargetManaPctThreshold { get; set; }
    }
}
