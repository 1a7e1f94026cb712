/*
 * Settings of the GooSplit skill: a health threshold, a proc chance, the resulting character's id
 * and two switches for bosses and for spawning instead.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class GooSplit : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float HealthThreshold { get; set; }
        public string SplitResultCharacterId { get; set; }
        public bool DoBossesSplit { get; set; }
        public bool SpawnInsteadOfSplit { get; set; }
        public int ProcChance { get; set; }
    }
}
