/*
 * Holds the tuning numbers of the cannon salvo: its delays, the spread of its targets and the
 * flight of its balls.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(216)] public CannonStrike CannonStrikeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class CannonStrike : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float AreaEffectRadius { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float FirstImpactTime { get; set; }
        /// <summary>
        /// Lies between strikes, not launches, as all balls are launched in one step.
        /// </summary>
        public float ImpactTimeInterval { get; set; }
        public float TargetingRadius { get; set; }
        public float VisualAngle { get; set; }
        /// <summary>
        /// Also sets how far back a ball begins, so a higher speed does not make it strike earlier.
        /// </summary>
        public float VisualSpeed { get; set; }
        public float PreCastDelay { get; set; }
        public float PostCastDelay { get; set; }
    }
}
