/*
 * Settings of the LeapSupports skill, with one fixed delay where DashSupports takes a range.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class LeapSupports : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ClosestEnemyDistanceThreshold { get; set; }
        public float DelayBetweenActivations { get; set; }
    }
}
