/*
 * Holds the tuning numbers of three thrown skills that share the values of the throw and differ in
 * what happens at the landing: a blast, a blast after a fuse, or healing.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(91)] public Bomb BombDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Bomb : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Shifts the landing along with the start: with 1 here and a MoveDistance of 5, a throw at
        /// a chosen point lands 6 from the caster.
        /// </summary>
        public float SpawnDistance { get; set; }
        public float MoveDuration { get; set; }
        public float MoveDistance { get; set; }
        public float CurveHeight { get; set; }
        public float ExplosionRadius { get; set; }
        public float KnockbackForceOnHit { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
    }

    [Key(101)] public FuseBomb FuseBombDefault, FuseBombBoss, FuseBombCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FuseBomb : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
        public float MoveDuration { get; set; }
        /// <summary>
        /// Without a chosen point this is measured from the caster, so 5 lands at 5, whatever
        /// SpawnDistance is. Together with ExplosionRadius it also limits the search for an enemy.
        /// </summary>
        public float MoveDistance { get; set; }
        public float CurveHeight { get; set; }
        /// <summary>
        /// Becomes the contact delay of the projectile.
        /// </summary>
        public float FuseDuration { get; set; }
        public float ExplosionRadius { get; set; }
        public float KnockbackForceOnHit { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
    }

    [Key(105)] public HealingBomb HealingBombDefault;

    /// <summary>
    /// Has no values for shaking the camera, unlike the two bombs that explode.
    /// </summary>
    [MessagePackObject(keyAsPropertyName: true)]
    public class HealingBomb : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
        public float MoveDuration { get; set; }
        public float MoveDistance { get; set; }
        public float CurveHeight { get; set; }
        public float AllyHealingRadius { get; set; }
        public float AllyHealingPct { get; set; }
    }
}
