/*
 * Radius and SharedData of FireExplosion, which does not implement ISkillConfig.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class FireExplosion
    {
        public SharedData SharedData { get; set; }
        public float Radius { get; set; }
    }
}
