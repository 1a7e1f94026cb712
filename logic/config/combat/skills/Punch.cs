/*
 * Knockback and stagger chance of Punch, which, like FireExplosion, does not implement
 * ISkillConfig.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Punch
    {
        public SharedData SharedData { get; set; }
        public float KnockbackForce { get; set; }
        public int StaggerProcChance { get; set; }
    }
}
