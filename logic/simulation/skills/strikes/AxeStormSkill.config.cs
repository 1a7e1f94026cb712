/*
 * Holds the tuning values of the axe skill for MessagePack, which keys the container by number and
 * the nested class by property name.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(212)] public AxeStorm AxeStormDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class AxeStorm : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ProjectileCurveSize { get; set; }
        public float ProjectileSpeed { get; set; }
        public float ProjectileTime { get; set; }
    }
}
