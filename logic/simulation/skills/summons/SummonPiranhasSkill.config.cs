/*
 * Settings for the piranha swarm. SummonDistance counts only without an aimed point, otherwise
 * SharedData.TargetingRange sets the distance.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(98)] public SummonPiranhas SummonPiranhasDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonPiranhas : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int SummonCount { get; set; }
        public float SummonDistance { get; set; }
    }
}
