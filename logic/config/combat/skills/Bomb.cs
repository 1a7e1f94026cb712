/*
 * Settings of the Bomb skill, from its curved flight to the explosion with its radius and
 * knockback.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Bomb : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
        public float MoveDuration { get; set; }
        public float MoveDistance { get; set; }
        public float CurveHeight { get; set; }
        public float ExplosionRadius { get; set; }
        public float KnockbackForceOnHit { get; set; }
        /// <summary>
        /// Intensity and decay come with IShakingSkill here; HealingBomb, a plain ISkillConfig, has
        /// neither.
        /// </summary>
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
    }
}
