/*
 * Settings of the FishySpawnerSpawn skill, with the spawn distance limits held as two separate
 * floats.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class FishySpawnerSpawn : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MinDistanceToSpawn { get; set; }
        public float MaxDistanceToSpawn { get; set; }
    }
}
