/*
 * Holds the numbers that FlameBreathSkill reads for its duration, fuel use, flames and growing
 * reach, with one set for champions and one for everybody else.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(146)] public FlameBreath FlameBreathDefault, FlameBreathBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FlameBreath : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Arc { get; set; }
        /// <summary>
        /// Limits only casters who are not heroes; heroes breathe until their fuel is gone.
        /// </summary>
        public float DefaultDuration { get; set; }
        public int ProjectileCount { get; set; }
        /// <summary>
        /// Sampled by the growing strength, and divided by the speed to give a flame's lifetime.
        /// </summary>
        public MinMax ProjectileDistanceTraveled { get; set; }
        public float ProjectileRadius { get; set; }
        public float ProjectileSpeed { get; set; }
        public int FuelCostStart { get; set; }
        public MinMaxInt FuelCostPerTick { get; set; }
        /// <summary>
        /// Added after each breath until strength reaches 1: at 0.25, the fifth breath is the first
        /// at full reach.
        /// </summary>
        public float StrengthIncreasePerTick { get; set; }
        public float TargetingRange { get; set; }
        /// <summary>
        /// Sets how often flames hurt and also scales the damage of one hit, so changing it leaves
        /// damage over time roughly the same.
        /// </summary>
        public float DamageTickInterval { get; set; }
        public int ProjectileBurningChancePct { get; set; }
        public float PreWaitDuration { get; set; }
        public float UpgradeArcExtraProjectilePerArcIncrease { get; set; }
        public int UpgradeProjectileBurningChancePct { get; set; }
    }
}
