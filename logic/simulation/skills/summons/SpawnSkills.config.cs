/*
 * Settings for two monster skills that bring more monsters into the room.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(187)] public FishySpawnerSpawn FishySpawnerSpawnDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FishySpawnerSpawn : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MinDistanceToSpawn { get; set; }
        public float MaxDistanceToSpawn { get; set; }
    }

    [Key(176)] public GooSplit GooSplitDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class GooSplit : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float HealthThreshold { get; set; }
        /// <summary>
        /// May be null, and then the goo's own character id is used.
        /// </summary>
        public string SplitResultCharacterId { get; set; }
        public bool DoBossesSplit { get; set; }
        /// <summary>
        /// True leaves the goo alive and adds one beside it, false kills it and brings two.
        /// </summary>
        public bool SpawnInsteadOfSplit { get; set; }
        public int ProcChance { get; set; }
    }
}
