/*
 * Holds the tuning numbers of the shift in a single set, covering the leap, the vacuum, the decoy
 * and its explosion.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(204)] public Shift ShiftDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Shift : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DecoyLifetime { get; set; }
        public float ExplosionKnockbackForce { get; set; }
        public float ExplosionRadius { get; set; }
        public float LeapDuration { get; set; }
        /// <summary>
        /// A range from which each leap draws one random value.
        /// </summary>
        public MinMax LeapFlightKnockbackForce { get; set; }
        public float LeapFlightKnockbackRadius { get; set; }
        public float LeapMovementForce { get; set; }
        public float LeapTargetHeight { get; set; }
        public float VacuumDuration { get; set; }
        public float VacuumPullForce { get; set; }
        /// <summary>
        /// Used both for the pull and for the danger zone of the area effect, so the two match.
        /// </summary>
        public float VacuumRadius { get; set; }
    }
}
