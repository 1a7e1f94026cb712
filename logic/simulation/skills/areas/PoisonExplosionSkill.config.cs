/*
 * Holds the settings of the poison explosion; the fire explosion takes its radius from here too.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(202)] public PoisonExplosion PoisonExplosionDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class PoisonExplosion : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Radius { get; set; }
    }
}
