/*
 * Holds the settings of the lightning storm.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(141)] public LightningStorm LightningStormDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class LightningStorm : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float Duration { get; set; }
        /// <summary>
        /// A longer charge moves the number up this range. It divides Duration, so it has to stay
        /// above zero.
        /// </summary>
        public MinMaxInt NumStrikes { get; set; }
        public float PrimaryTargetSearchRadius { get; set; }
        public float Radius { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
    }
}
