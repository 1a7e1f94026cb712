/*
 * Settings slots for the two backward leaps. Neither class adds a number to the shared block, as
 * the skills take their timings from constants in code.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(193)] public BossBackLeap BossBackLeapDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class BossBackLeap : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }

    [Key(97)] public Escape EscapeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Escape : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
