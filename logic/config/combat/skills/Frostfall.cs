/*
 * Settings of the Frostfall skill, with separate durations for jump, reposition and fall, an
 * impact radius and camera shake values.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Frostfall : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float JumpDuration { get; set; }
        public float MaxRepositionDistance { get; set; }
        public float RepositionDuration { get; set; }
        public float FallDuration { get; set; }
        /// <summary>
        /// A normalized point, not a time in seconds like FallDuration.
        /// </summary>
        public float FallImpactPointNormalized { get; set; }
        public float Radius { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public int UpgradeShatterChancePct { get; set; }
    }
}
