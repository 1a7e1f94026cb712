/*
 * Tunes the Pincushion flurry: its reach, timing, knockback and number of stabs. MessagePack
 * stores these properties by name, so renaming one breaks reading of data written before.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(218)] public Pincushion PincushionDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Pincushion : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float AnimationDuration { get; set; }
        /// <summary>
        /// Divides both the damage and TotalAttackDuration, so more stabs means weaker and quicker
        /// ones.
        /// </summary>
        public int AttackCount { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float ConeArcDegrees { get; set; }
        public float KnockbackForcePerAttack { get; set; }
        public float PostWaitDuration { get; set; }
        public float PreWaitDuration { get; set; }
        public float Range { get; set; }
        public float TotalAttackDuration { get; set; }
        public float VisualCastDistance { get; set; }
    }
}
