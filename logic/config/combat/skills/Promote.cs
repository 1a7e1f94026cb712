/*
 * Settings of the Promote skill, fully described by SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Promote : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
