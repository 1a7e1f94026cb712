/*
 * Settings of the Friends skill: a lifetime next to the common SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Friends : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Lifetime { get; set; }
    }
}
