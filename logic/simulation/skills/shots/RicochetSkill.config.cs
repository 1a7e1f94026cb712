/*
 * Defines how many targets RicochetSkill's shield gets, the radius they come from and the repeats
 * allowed per enemy.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(136)] public Ricochet RicochetDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Ricochet : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int BaseTargetCount { get; set; }
        public float Radius { get; set; }
        public int DuplicateTargetCount { get; set; }
    }
}
