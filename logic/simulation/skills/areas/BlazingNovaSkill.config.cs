/*
 * Tuning values for the fire nova by kind of caster. AnimationDuration includes PreWaitDuration:
 * at 1.0 and 0.4 the burst comes after 0.4 seconds and 0.6 remain.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(113)] public BlazingNova BlazingNovaDefault, BlazingNovaMinion, BlazingNovaBoss, BlazingNovaCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class BlazingNova : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float PreWaitDuration { get; set; }
        public float AnimationDuration { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CastDistance { get; set; }
        public float KnockbackForce { get; set; }
        public float KnockbackForceUpgraded { get; set; }
        public float Radius { get; set; }
    }
}
