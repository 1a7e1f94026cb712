/*
 * Settings of the Decoy skill: two summon distances, one of them for placing it behind, a wait
 * afterwards and a health multiplier.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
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
