/*
 * Settings of the ShadowLeash skill, holding SharedData and no more.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class ShadowLeash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
