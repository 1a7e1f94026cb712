/*
 * Defines the values of two hook skills, which have the same properties and meet in one interface,
 * so that the shared throwing code can serve both.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(220)] public Hook HookDefault;

    /// <summary>A hook that is thrown, and draws in whom it catches.</summary>
    public interface IHook : ISkillConfig
    {
        float PreWaitDuration { get; }
        /// <summary>
        /// Time between aiming and the check whether the target is caught.
        /// </summary>
        float ShootDuration { get; }
        /// <summary>
        /// Farthest the target may have moved from the aimed spot and still be caught.
        /// </summary>
        float StickyRadius { get; }
        /// <summary>
        /// Longest time the pull may take. After a miss the caster waits all of it.
        /// </summary>
        float PullDuration { get; }
        /// <summary>
        /// Distance from the caster at which the pull ends early.
        /// </summary>
        float PullToRange { get; }
        float PullForce { get; }
    }

    [MessagePackObject(keyAsPropertyName: true)]
    public class Hook : IHook
    {
        public SharedData SharedData { get; set; }
        public MinMax DistanceWindow { get; set; }
        public float PreWaitDuration { get; set; }
        public float PullDuration { get; set; }
        public float PullForce { get; set; }
        public float PullToRange { get; set; }
        public float ShootDuration { get; set; }
        public float StickyRadius { get; set; }
    }

    [Key(208)] public Pull PullDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Pull : IHook
    {
        public SharedData SharedData { get; set; }
        public MinMax DistanceWindow { get; set; }
        public float PreWaitDuration { get; set; }
        public float PullDuration { get; set; }
        public float PullForce { get; set; }
        public float PullToRange { get; set; }
        public float ShootDuration { get; set; }
        public float StickyRadius { get; set; }
    }
}
