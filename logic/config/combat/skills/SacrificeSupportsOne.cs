/*
 * Settings of the SacrificeSupportsOne skill, which adds camera shake to a ranged delay between
 * activations.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class SacrificeSupportsOne : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public MinMax DelayBetweenActivations { get; set; }
    }
}
