/*
 * Holds the tunable numbers for a chain of jumps between enemies, stored by property name inside
 * the larger skill config, where the block has key 148.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(148)] public FlameDash FlameDashDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FlameDash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BurningDamageMultiplierFactor { get; set; }
        public float DelayBetweenTargets { get; set; }
        public float Radius { get; set; }
        public MinMaxInt TargetCount { get; set; }
    }
}
