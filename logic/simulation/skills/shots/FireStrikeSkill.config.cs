/*
 * Holds the numbers that FireStrikeSkill reads for choosing targets and for its falling
 * projectiles. Several are ranges sampled by how far the cast was charged.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(168)] public FireStrike FireStrikeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FireStrike : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float AnimationDuration { get; set; }
        public float AreaEffectRadius { get; set; }
        public MinMax BuildupDamageMultiplierFactor { get; set; }
        public float CameraShakeDecayAtFullBuildup { get; set; }
        public float CameraShakeIntensityAtFullBuildup { get; set; }
        public MinMax EffectSizeMultiplier { get; set; }
        public MinMax KnockbackForce { get; set; }
        public float Radius { get; set; }
        public float Range { get; set; }
        /// <summary>
        /// Upper limit on enemies struck in one cast; each gets one projectile.
        /// </summary>
        public int ProjectileCount { get; set; }
        /// <summary>
        /// Zero makes the projectile vanish at its first contact; more also turns gravity on.
        /// </summary>
        public int ProjectileBounceCount { get; set; }
        public int BurnChance { get; set; }
        /// <summary>
        /// Distance ahead for a strike whose enemy is out of reach. Its lower end also limits the
        /// sideways scatter.
        /// </summary>
        public MinMax RangeWithoutTargetCharacter { get; set; }
    }
}
