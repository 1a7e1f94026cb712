/*
 * Defines the beam that ZapSkill casts; Duration sets how long it stays, not how often it strikes.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(23)] public Zap ZapDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Zap : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BeamRadius { get; set; }
        public BeamType BeamType { get; set; }
        public float Duration { get; set; }
    }
}
