/*
 * Settings of the BossBackLeap skill, which adds nothing to SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class BossBackLeap : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
