/*
 * Settings of the Hype skill: a wait, then the same modifier and duration pair as BlastBuff.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Hype : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float WaitDuration { get; set; }
        public float BuffDurationSeconds { get; set; }
        public int BuffModifier { get; set; }
    }
}
