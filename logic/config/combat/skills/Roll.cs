/*
 * Settings of the Roll skill, with movement force as a range where AutoDash has a single value.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Roll : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax MovementForce { get; set; }
        public float DragPerSecond { get; set; }
        public float AnimationDuration { get; set; }
    }
}
