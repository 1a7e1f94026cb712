/*
 * Tuning values for the water nova. They hold push, radius and camera shake but no damage factor,
 * since the skill takes that from SetMariner.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(117)] public DeepSeaNova DeepSeaNovaDefault, DeepSeaNovaBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class DeepSeaNova : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
    }
}
