/*
 * Settings of the ShadowTentacle skill: a spawn distance and a whole-number spawn limit.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class ShadowTentacle : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
        public int SpawnLimit { get; set; }
    }
}
