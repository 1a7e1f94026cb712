/*
 * Defines the settings of RollingFlameSkill, in one set for champions and one for the rest.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(150)] public RollingFlame RollingFlameDefault, RollingFlameBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class RollingFlame : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDistance { get; set; }
        public float OnCriticalHitProcCooldown { get; set; }
        public float PreWaitDuration { get; set; }
        public float ProjectileArcBase { get; set; }
        /// <summary>
        /// Counted for each fireball, the first included: a base of 10 and 5 extra make an arc of
        /// 25 degrees for three.
        /// </summary>
        public float ProjectileArcExtraPerProjectile { get; set; }
        /// <summary>
        /// At zero the fireballs fly flat and live 0.22 seconds.
        /// </summary>
        public int ProjectileBounceCount { get; set; }
        public int ProjectileCount { get; set; }
        public int ProjectileCountUpgraded { get; set; }
        public float ProjectileCritShakeDecay { get; set; }
        public float ProjectileCritShakeIntensity { get; set; }
        public bool ProjectileDestroyAfterContact { get; set; }
        public float ProjectileKnockbackForce { get; set; }
        /// <summary>
        /// Rolled for each fireball separately.
        /// </summary>
        public MinMax ProjectileSpeedRange { get; set; }
        public float SelfKnockbackForce { get; set; }
    }
}
