/*
 * Settings of the BlinkVanish skill, where the vanish time is a range but distance and wait are
 * single values.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class BlinkVanish : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DefaultMovementDistance { get; set; }
        public float PostExecuteWaitTime { get; set; }
        public MinMax VanishTime { get; set; }
    }
}
