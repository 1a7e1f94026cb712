/*
 * Settings of the Escape skill, with SharedData as its whole content.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Escape : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
