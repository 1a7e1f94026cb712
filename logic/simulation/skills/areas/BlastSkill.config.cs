/*
 * Tuning values for the blast, one record per kind of caster, chosen by BlastSkill.GetConfig.
 * DamagePctFromMaxHp is a plain fraction: 0.1 takes a tenth.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(60)] public Blast BlastDefault, BlastMinion, BlastMinionFire, BlastMinionFrost, BlastMinionVoid, BlastBoss, BlastCompanion, BlastSupport;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Blast : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public double DamagePctFromMaxHp { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
    }
}
