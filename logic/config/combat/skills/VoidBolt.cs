/*
 * Holds the line radius, range and pull force of a skill, stored by MessagePack under property
 * names.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class VoidBolt : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float LineRadius { get; set; }
        public float PullForce { get; set; }
        public float Range { get; set; }
    }
}
