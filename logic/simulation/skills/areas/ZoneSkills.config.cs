/*
 * Holds the tuning values of the two skills that lay a damaging zone, looked up per caster by
 * BaneSkill and FireWallSkill. With keyAsPropertyName the property names are the keys in the
 * MessagePack data, so renaming one loses the values stored under its old name.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(205)] public Bane BaneDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Bane : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int DebuffProcChancePerSecond { get; set; }
        public float LifetimeFadeDuration { get; set; }
        public float LifetimeMin { get; set; }
        public float PostWaitTime { get; set; }
        public float Radius { get; set; }
        /// <summary>
        /// Entry 0 serves a first zone, entry 1 the second stack, and the last entry each stack
        /// beyond; GrowingZone.Growth needs at least one.
        /// </summary>
        public float[] RadiusMultiplierPerStackCount { get; set; }
        public bool StackingEnabled { get; set; }
        public float TargetingRange { get; set; }
    }

    [Key(221)] public FireWall FireWallDefault, FireWallBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FireWall : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int DebuffProcChancePerSecond { get; set; }
        public float Duration { get; set; }
        public float LifetimeFadeDuration { get; set; }
        public float LifetimeMin { get; set; }
        public float PostWaitTime { get; set; }
        public float Radius { get; set; }
        public float[] RadiusMultiplierPerStackCount { get; set; }
        public bool StackingEnabled { get; set; }
        public float TargetingRange { get; set; }
    }
}
