/*
 * Holds the tuning values of the fire beam, whose cost and damage both follow a strength that
 * rises from 0 to 1 during a cast.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(145)] public FireBeam FireBeamDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FireBeam : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public BeamType BeamType { get; set; }
        public float BeamRadius { get; set; }
        public MinMax DamageMultiplierFactor { get; set; }
        public float DefaultDuration { get; set; }
        public MinMaxInt ManaCostPerTick { get; set; }
        public float MultipleTargetsConeArcDegrees { get; set; }
        public float PushForce { get; set; }
        public float Range { get; set; }
        /// <summary>
        /// Added after each tick: 0.25 reaches full strength after four ticks.
        /// </summary>
        public float StrengthIncreasePerTick { get; set; }
        public int UpgradeNumTargetsMax { get; set; }
        /// <summary>
        /// Applies to the beams after the first, as UpgradeNumTargetsMax does only with the upgrade
        /// perk.
        /// </summary>
        public float UpgradeSecondaryBeamRadiusMultiplier { get; set; }
    }
}
