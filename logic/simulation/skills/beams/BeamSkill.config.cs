/*
 * Holds the tuning values of the beam skill, with one set for each kind of caster;
 * BeamSkill.GetConfig picks the set.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(14)] public Beam BeamDefault, BeamHero, BeamCompanionFire, BeamCompanionFrost, BeamCompanionVoid, BeamMinionFire, BeamMinionFrost, BeamMinionVoid,
        BeamSnakeKing;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Beam : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public BeamType BeamType { get; set; }
        /// <summary>
        /// Sampled at elapsed time divided by Duration, from 0 up to just below 1.
        /// </summary>
        public MinMax DamageMultiplierOverTime { get; set; }
        public float DamageTickInterval { get; set; }
        /// <summary>
        /// Zero afflicts in the first step, a negative value never.
        /// </summary>
        public float DebuffAfterSeconds { get; set; }
        public float Duration { get; set; }
        public bool JumpToNextTarget { get; set; }
        public float MaxRange { get; set; }
        public float Radius { get; set; }
    }
}
