/*
 * Settings of the RollStab skill, combining the force and drag of a roll with a hit radius and a
 * factor for marked damage.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class RollStab : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DragPerSecond { get; set; }
        public float HitRadius { get; set; }
        public float MarkedDamageFactor { get; set; }
        public float MovementForce { get; set; }
        public float Range { get; set; }
    }
}
