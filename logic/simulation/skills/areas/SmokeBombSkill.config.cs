/*
 * Holds the settings of the smoke bomb, for the smoke and for the leap that follows it.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(154)] public SmokeBomb SmokeBombDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SmokeBomb : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BackflipLeapDuration { get; set; }
        /// <summary>
        /// The pause after landing. The skill reads it from here, while the leap itself goes by
        /// LeapDuration and MovementForce.
        /// </summary>
        public float BackflipLeapLandingPauseDuration { get; set; }
        public float BackflipLeapMovementForce { get; set; }
        public float BackflipLeapTargetHeight { get; set; }
        public MinMax FlightKnockbackForce { get; set; }
        public float FlightKnockbackRadius { get; set; }
        public float MarkedDamageFactor { get; set; }
        /// <summary>
        /// Reach of the smoke; KnockbackRadius belongs to the leap.
        /// </summary>
        public float Radius { get; set; }
        public float LeapDuration { get; set; }
        public float MovementForce { get; set; }
        public float KnockbackForce { get; set; }
        public float KnockbackRadius { get; set; }
        public float LeapTargetHeight { get; set; }
    }
}
