/*
 * Settings of the GiantHammer skill, with no values besides SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class GiantHammer : ISkillConfig
    {
        public SharedData SharedData { get; set; }
    }
}
