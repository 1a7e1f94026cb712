/*
 * Settings of the Hurricane skill, joining a pull within a radius to mana regeneration per second.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Hurricane : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Duration { get; set; }
        public float ManaRegenPerSecond { get; set; }
        public float PullForce { get; set; }
        public float Radius { get; set; }
    }
}
