/*
 * Settings of the Pull skill, an IHook, with separate durations for the wait beforehand, the shot
 * and the pull.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Pull : IHook
    {
        public SharedData SharedData { get; set; }
        public MinMax DistanceWindow { get; set; }
        public float PreWaitDuration { get; set; }
        public float PullDuration { get; set; }
        public float PullForce { get; set; }
        /// <summary>
        /// A target range for the pull, distinct from DistanceWindow.
        /// </summary>
        public float PullToRange { get; set; }
        public float ShootDuration { get; set; }
        public float StickyRadius { get; set; }
    }
}
