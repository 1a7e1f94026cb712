/*
 * Holds the numbers that FanOfBladesSkill reads for its backward hop, its choice of targets and
 * its blades.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(155)] public FanOfBlades FanOfBladesDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FanOfBlades : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Time for the whole volley, shared out evenly among the targets.
        /// </summary>
        public float Duration { get; set; }
        public float MarkedDamageFactor { get; set; }
        public float ProjectileSpawnDistance { get; set; }
        public float ProjectileSpeed { get; set; }
        /// <summary>
        /// Unmarked enemies are dropped only while more than this many are left, so marked ones can
        /// exceed it.
        /// </summary>
        public int PreferredTargetCountMin { get; set; }
        public float Range { get; set; }
        public float UltimateCooldownReduction { get; set; }
        public float DragPerSecond { get; set; }
        public float StayWithinRange { get; set; }
        public float MovementForce { get; set; }
    }
}
