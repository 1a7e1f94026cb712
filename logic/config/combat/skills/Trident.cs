/*
 * Adds a movement force to the shared skill data, stored under property names.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Trident : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MovementForce { get; set; }
    }
}
