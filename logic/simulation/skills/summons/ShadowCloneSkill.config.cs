/*
 * Settings for the shadow clone and the burst of its arrival. TargetRange limits the search for an
 * enemy to appear beside, and DefaultSpawnDistance counts only when none is found.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(197)] public ShadowClone ShadowCloneDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class ShadowClone : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DefaultSpawnDistance { get; set; }
        public float ExplosinRadius { get; set; }
        public int HealthPctCostOnLinkedKill { get; set; }
        public int SpawnLimit { get; set; }
        public float TargetRange { get; set; }
        public float ThreatMultiplier { get; set; }
        public float WaitAfterSummon { get; set; }
    }
}
