/*
 * Timing, reach and effect values for the skills that fall on an enemy. The shared Fall class
 * reads only the IFall part, so both records run through the same phases, while radii, stun and
 * pull are read by the skill they belong to.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    /// <summary>The caster jumps, glides over to somebody, and falls on him.</summary>
    public interface IFall : IShakingSkill
    {
        float JumpDuration { get; }
        /// <summary>
        /// Limits both the search for an enemy and the length of the glide.
        /// </summary>
        float MaxRepositionDistance { get; }

        /// <summary>Of the glide.</summary>
        float RepositionDuration { get; }
        /// <summary>
        /// Includes the time after the impact: at 1.0 with an impact point of 0.3, the blow comes
        /// after 0.3 seconds and 0.7 follow.
        /// </summary>
        float FallDuration { get; }

        /// <summary>When he hits the ground, as a share of the fall.</summary>
        float FallImpactPointNormalized { get; }
    }

    [Key(192)] public Frostfall FrostfallDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Frostfall : IFall
    {
        public SharedData SharedData { get; set; }
        public float JumpDuration { get; set; }
        public float MaxRepositionDistance { get; set; }
        public float RepositionDuration { get; set; }
        public float FallDuration { get; set; }
        public float FallImpactPointNormalized { get; set; }
        public float Radius { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        /// <summary>
        /// Counts only while SetHarbinger is active; otherwise the skill uses a chance of 0.
        /// </summary>
        public int UpgradeShatterChancePct { get; set; }
    }

    [Key(223)] public GatheringFall GatheringFallDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class GatheringFall : IFall
    {
        public SharedData SharedData { get; set; }
        public float JumpDuration { get; set; }
        public float MaxRepositionDistance { get; set; }
        public float RepositionDuration { get; set; }
        public float FallDuration { get; set; }
        public float FallImpactPointNormalized { get; set; }
        public float DamageRadius { get; set; }
        public float CameraShakeDecay { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float StunDuration { get; set; }
        public float PullForce { get; set; }
        /// <summary>
        /// Enemies beyond half of this radius feel the full force, those beyond a quarter half of
        /// it, the nearest a quarter. At a radius of 8 the bounds are 4 and 2.
        /// </summary>
        public float PullRadius { get; set; }
        public float PullDuration { get; set; }
    }
}
