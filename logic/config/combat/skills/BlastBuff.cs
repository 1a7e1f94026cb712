/*
 * Settings of the BlastBuff skill: a modifier and the seconds for which it lasts, beside
 * SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class BlastBuff : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BuffDurationSeconds { get; set; }
        public int BuffModifier { get; set; }
    }
}
