/*
 * Holds the numbers that FireballSkill reads for the timing, flight and burst of its ball.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(104)] public Fireball FireballDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Fireball : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ProjectileSpawnDelaySeconds { get; set; }
        public float ProjectileSpeed { get; set; }
        /// <summary>
        /// Multiplied by the speed, this also sets how far the skill looks for a threatening enemy.
        /// </summary>
        public float MaxLifetime { get; set; }
        public float ExplosionRadius { get; set; }
        public float KnockbackForceOnHit { get; set; }
    }
}
