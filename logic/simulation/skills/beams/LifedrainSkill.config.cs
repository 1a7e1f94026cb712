/*
 * Holds the tuning values of the drain that links several enemies into a chain.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(195)] public Lifedrain LifedrainDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Lifedrain : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public BeamType BeamType { get; set; }
        public float BeamRadius { get; set; }
        /// <summary>
        /// Indexed by the beam's place in the chain, so it needs an entry for each of
        /// TargetCountMax targets, and at least one.
        /// </summary>
        public float[] DamageFactorsPerConnection { get; set; }
        public float DamageFactorOnFullHealth { get; set; }
        public float DefaultDuration { get; set; }
        /// <summary>
        /// Used as a divisor, so it must not be zero; 5 rebuilds the chain at ticks 0, 5 and 10.
        /// </summary>
        public int ForceRetargetTickCount { get; set; }
        public int HealthRegenPctPerSecond { get; set; }
        public int MissingHealthPctSlowModifier { get; set; }
        public float PrimaryTargetRange { get; set; }
        public float SecondaryTargetRange { get; set; }
        public int TargetCountMax { get; set; }
    }
}
