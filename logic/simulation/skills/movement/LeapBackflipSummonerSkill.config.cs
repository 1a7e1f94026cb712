/*
 * Holds the tunable numbers for a summoner's backward leap, with the push it gives on the way and
 * the buff its creatures get.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(137)] public LeapBackflipSummoner LeapBackflipSummonerDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class LeapBackflipSummoner : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BackflipLeapDuration { get; set; }
        public float BackflipLeapLandingPauseDuration { get; set; }
        public float BackflipLeapMovementForce { get; set; }
        public float BackflipLeapTargetHeight { get; set; }
        public float BuffDurationSeconds { get; set; }
        /// <summary>
        /// One value for both stats of the buff, movement speed and weapon damage.
        /// </summary>
        public int BuffModifier { get; set; }
        public MinMax FlightKnockbackForce { get; set; }
        public float FlightKnockbackRadius { get; set; }
    }
}
