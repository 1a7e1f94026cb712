/*
 * Settings of the AutoDash skill, serialized under their property names, so renaming a property
 * breaks data already written.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class AutoDash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public MinMax DistanceWindow { get; set; }
        public float MovementForce { get; set; }
        public float DragPerSecond { get; set; }
    }
}
