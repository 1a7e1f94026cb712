/*
 * Holds the tuning values of a skill that sacrifices summons, stored by MessagePack under the
 * property names.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonBlastSacrifice : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax DelayBetweenActivations { get; set; }
        public int SacrificeCountMax { get; set; }
    }
}
