/*
 * Gives a skill its own config type with nothing beyond SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonBuffSacrifice : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
