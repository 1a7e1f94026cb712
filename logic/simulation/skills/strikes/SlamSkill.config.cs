/*
 * Tunes the ways the ground can be slammed, in four versions for different casters. The properties
 * fall into groups by the shape of the rocks: line, cone, concentration and ring.
 * SlamSkill.GetConfig chooses the version, and the spawning methods copy a group into a projectile
 * or an area effect. The groups are not fully apart, since one cone borrows values of the ring.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(52)] public Slam SlamDefault, SlamMinion, SlamBoss, SlamCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Slam : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public int ActiveVariant { get; set; }
        public float CastDuration { get; set; }
        public float LeapTargetHeight { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public float RockLineSpeed { get; set; }
        /// <summary>
        /// Divided by RockLineSpeed to give the lifetime of the rock: 12 at speed 6 lasts 2
        /// seconds.
        /// </summary>
        public float RockLineDistanceTraveled { get; set; }
        public float RockLineRadius { get; set; }
        public float RockLineVisualScale { get; set; }
        public int RockConeProjectileCount { get; set; }
        public float RockConeProjectileRadius { get; set; }
        public float RockConeProjectileLifetime { get; set; }
        public float RockConeProjectileVisualScale { get; set; }
        public float RockConeArcDegrees { get; set; }
        /// <summary>
        /// Read by SpawnConeVariant only; ConeFrom starts its cone at RockRingStartRadius, and
        /// takes the waves from the ring as well.
        /// </summary>
        public float RockConeStartSpawnDistance { get; set; }
        public float RockConeEndSpawnDistance { get; set; }
        public int RockConeWaveCount { get; set; }
        public float RockConeWaveInterval { get; set; }
        public float RockConcentrationRadius { get; set; }
        public float RockConcentrationProjectileRadius { get; set; }
        /// <summary>
        /// Multiplies the damage as it is, so 0.5 means half.
        /// </summary>
        public float RockConcentrationDamagePct { get; set; }
        public float RockConcentrationProjectileVisualScale { get; set; }
        public float RockConcentrationProjectileLifetime { get; set; }
        public float RockConcentrationProjectileSpawnRate { get; set; }
        /// <summary>
        /// Counts only when the skill has no target position.
        /// </summary>
        public float RockConcentrationCenterDistance { get; set; }
        public int RockRingProjectileCount { get; set; }
        public int RockRingWaveCount { get; set; }
        public float RockRingWaveInterval { get; set; }
        public float RockRingStartRadius { get; set; }
        public float RockRingEndRadius { get; set; }
        public float RockRingProjectileRadius { get; set; }
        public float RockRingProjectileVisualScale { get; set; }
        public float RockRingProjectileLifetime { get; set; }
    }
}
