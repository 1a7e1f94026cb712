/*
 * Settings of the Protect skill: a cast time, a health gain in percent, and a buff with modifier
 * and duration.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Protect : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDuration { get; set; }
        public float HpGainPct { get; set; }
        public float BuffDurationSeconds { get; set; }
        public int BuffModifier { get; set; }
    }
}
