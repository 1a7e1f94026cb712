/*
 * Holds the numbers DecoySkill reads: how far off the decoy appears, its share of starting health
 * and the wait after the summon.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(35)] public Decoy DecoyDefault, DecoyMinion, DecoyBoss, DecoyCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Decoy : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BehindSummonDistance { get; set; }
        public float DefaultSummonDistance { get; set; }
        public float WaitAfterSummon { get; set; }
        public float HealthMultiplier { get; set; }
    }
}
