/*
 * Tunes the Punch skill in three versions, among which PunchSkill.GetConfig chooses by the
 * caster's champion state and CharacterId.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(107)] public Punch PunchDefault, PunchBoss, PunchBossZombie;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Punch : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float KnockbackForce { get; set; }
        public int StaggerProcChance { get; set; }
    }
}
