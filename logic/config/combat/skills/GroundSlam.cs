/*
 * Settings of the GroundSlam skill, which keeps the range that triggers it apart from the radius
 * it uses.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class GroundSlam : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
        public float StaggerDuration { get; set; }
        public float TriggerRange { get; set; }
    }
}
