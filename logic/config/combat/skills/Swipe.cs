/*
 * Holds the cone of a melee skill, its arc in degrees, stored under property names.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Swipe : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ConeArcDegrees { get; set; }
        public float Range { get; set; }
    }
}
