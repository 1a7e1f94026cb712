/*
 * Defines how long the leap lasts and where and how widely the landing strikes.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(100)] public Klonk KlonkDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Klonk : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// When true, at most one enemy is struck, and the current target is preferred to others in
        /// the circle.
        /// </summary>
        public bool SingleTargetMode { get; set; }
        public float CastDistance { get; set; }
        public float MultiTargetRadius { get; set; }
        public float LeapDuration { get; set; }
        public float LeapTargetHeight { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
    }
}
