/*
 * Holds what BossSummonerSkill reads: how many minions come, how far off, with which attack type,
 * and whether the caster leaps back afterwards.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(190)] public BossSummoner BossSummonerDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class BossSummoner : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int SummonCount { get; set; }
        public float SummonRadius { get; set; }
        public BossSummonerMinionType MinionType { get; set; }
        public bool LeapBackAfterExecuting { get; set; }
    }
}
