/*
 * Settings for SpiderSpawnerSkill, where GetConfig picks the variant by the caster's element and
 * falls back to SpiderSpawnerDefault.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(172)] public SpiderSpawner SpiderSpawnerDefault, SpiderSpawnerFire, SpiderSpawnerFrost, SpiderSpawnerVoid;

    [MessagePackObject(keyAsPropertyName: true)]
    public class SpiderSpawner : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMaxInt SummonCount { get; set; }
        [MonsterId] public string SummonCharacterId { get; set; }
        /// <summary>
        /// Limits the burst to an arc around its direction, in place of Burst's default of 360.
        /// </summary>
        public float BurstSpawnMaxArcDegrees { get; set; }
    }
}
