/*
 * Defines the values of the lift; Radius serves both to choose the skill and to find its victims.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(139)] public Lift LiftDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Lift : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float LiftDuration { get; set; }
        public float LiftHeight { get; set; }
        public float Radius { get; set; }
        /// <summary>
        /// Limits the enemies lifted, nearest first. Toys do not count towards it.
        /// </summary>
        public int TargetCountMax { get; set; }
    }
}
