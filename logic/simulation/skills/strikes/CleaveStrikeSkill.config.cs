/*
 * Defines the reach, timing, dash and camera values of the sweeping strike.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(191)] public CleaveStrike CleaveStrikeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class CleaveStrike : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float AnimationDuration { get; set; }
        /// <summary>
        /// Fraction of AnimationDuration that passes before the sweep lands: 0.4 of 0.5 seconds is
        /// a wait of 0.2 seconds.
        /// </summary>
        public float ContactPointNormalized { get; set; }
        public int FocusGainOnEnemyHit { get; set; }
        public float GapClosingForce { get; set; }
        public float GapClosingDrag { get; set; }
        public float ConeArcDegrees { get; set; }
        /// <summary>
        /// Reach of the sweep. The search for an enemy to close in on goes twice as far.
        /// </summary>
        public float Range { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CritCameraShakeDecay { get; set; }
        public float CritCameraShakeIntensity { get; set; }
        public float PostWaitTime { get; set; }
        public int UpgradeStunChance { get; set; }
    }
}
