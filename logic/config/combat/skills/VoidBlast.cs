/*
 * Gives a skill its own config type carrying only SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class VoidBlast : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
