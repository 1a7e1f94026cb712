/*
 * Holds the settings for two hammer skills: a shower of several hammers and a single giant one.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(75)] public Hammerfall HammerfallDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Hammerfall : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Rolled once per cast.
        /// </summary>
        public MinMaxInt ProjectileCount { get; set; }
        public float ProjectileSpawnAreaRadius { get; set; }
        /// <summary>
        /// Rolled anew after each hammer, so the rhythm is uneven.
        /// </summary>
        public MinMax ProjectileSpawnInterval { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public float DefaultTargetDistance { get; set; }
    }

    [Key(74)] public GiantHammer GiantHammerDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class GiantHammer : ISkillConfig
    {
        /// <summary>
        /// Carries only the shared data; reach, damage multiplier and rest are constants in
        /// GiantHammerSkill.
        /// </summary>
        public SharedData SharedData { get; set; }
    }
}
