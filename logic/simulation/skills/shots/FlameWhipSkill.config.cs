/*
 * Holds the numbers that FlameWhipSkill reads for its single flame, along with camera shake
 * settings.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(144)] public FlameWhip FlameWhipDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FlameWhip : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        /// <summary>
        /// Sampled by the caster's fuel, then divided by the speed to get the flame's lifetime.
        /// </summary>
        public MinMax ProjectileDistanceTraveled { get; set; }
        public float ProjectileRadius { get; set; }
        public float ProjectileSpeed { get; set; }
    }
}
