/*
 * Defines the distance, speed and size of the arrow that PowerShotSkill shoots, for MessagePack to
 * serialize by property name.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(194)] public PowerShot PowerShotDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class PowerShot : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDistance { get; set; }
        public float ProjectileSpeed { get; set; }
        public float ProjectileRadius { get; set; }
    }
}
