/*
 * Settings of the FreezeCleave skill, made up of SharedData alone.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class FreezeCleave : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
