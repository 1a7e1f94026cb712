/*
 * Holds the values of a charging skill, from movement and drag to hit radius and push, stored by
 * MessagePack under the property names, which therefore must stay stable.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Tackle : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DamagePct { get; set; }
        public float HitRadius { get; set; }
        public float MovementForce { get; set; }
        public float ClosestEnemyDistanceThreshold { get; set; }
        public float DragPerSecond { get; set; }
        public float PushForcePerVelocity { get; set; }
    }
}
