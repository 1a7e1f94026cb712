/*
 * Holds the tunable numbers for a blink past an enemy: how it seeks its target, how far beyond it
 * lands, and how the burning trail and the upgrade's hops behave.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(84)] public Flashfire FlashfireDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Flashfire : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float PostWaitTime { get; set; }
        public float DefaultMovementDistance { get; set; }
        public float MeleeAttackerDistanceToTarget { get; set; }
        /// <summary>
        /// Multiplied by the attack range, so 0.5 with a range of 8 lands 4 beyond the enemy.
        /// </summary>
        public float RangedAttackerDistanceToTargetInterval { get; set; }
        public float TargetedCharacterDistanceMax { get; set; }
        /// <summary>
        /// The whole arc; the search turns by half of it, to one side or the other.
        /// </summary>
        public float TargetingOriginOffsetAngleArc { get; set; }
        public float TrailDuration { get; set; }
        public float TrailLineRadius { get; set; }
        public float UpgradeBounceDelayBetweenTargets { get; set; }
        public float UpgradeBounceTargetRange { get; set; }
        public int BurnProcChancePerSecondPct { get; set; }
    }
}
