/*
 * Settings of the Mark skill: a maximum range on top of SharedData.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Mark : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MaxRange { get; set; }
    }
}
