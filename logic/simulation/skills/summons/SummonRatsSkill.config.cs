/*
 * Settings for the rats. SummonTime is for the whole pack and is shared out among them, while
 * PostWaitTime follows once after the last.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(215)] public SummonRats SummonRatsDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonRats : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DefaultSummonDistance { get; set; }
        public float PostWaitTime { get; set; }
        public string SummonCharacterId { get; set; }
        public float SummonTime { get; set; }
    }
}
