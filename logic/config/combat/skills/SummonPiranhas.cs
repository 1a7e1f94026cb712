/*
 * Holds the count and distance for a summoning skill, stored by MessagePack under property names.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class SummonPiranhas : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int SummonCount { get; set; }
        public float SummonDistance { get; set; }
    }
}
