/*
 * Holds the serialized settings of the fire explosion; MessagePack stores them by property name,
 * so renaming one cuts it off from stored data.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(203)] public FireExplosion FireExplosionDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FireExplosion : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float Radius { get; set; }
    }
}
