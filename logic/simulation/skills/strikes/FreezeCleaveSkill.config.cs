/*
 * Carries only the shared skill data, as the skill has no values of its own.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(207)] public FreezeCleave FreezeCleaveDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FreezeCleave : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
