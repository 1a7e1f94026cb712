/*
 * Holds the settings of the lightning strike and its side bolts.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(140)] public LightningStrike LightningStrikeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class LightningStrike : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float PrimaryTargetSearchRadius { get; set; }
        /// <summary>
        /// A factor on the main damage: 0.5 turns 20 into 10. The skill raises the result to at
        /// least 1.
        /// </summary>
        public float SecondaryTargetDamageNormal { get; set; }
        public float SecondaryTargetRadius { get; set; }
        public MinMax StrikeTimeInterval { get; set; }
    }
}
