/*
 * Holds the tuning numbers of two skills: the tackle, with sets for pets, champions and the rest,
 * and the trident, which brings its own force and leaves radius, drag and push to the tackle's
 * set.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(32)] public Tackle TackleDefault, TackleBoss, TackleCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Tackle : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DamagePct { get; set; }
        public float HitRadius { get; set; }
        public float MovementForce { get; set; }
        /// <summary>
        /// Limits only an enemy picked by threat; a point given by the caller is not measured.
        /// </summary>
        public float ClosestEnemyDistanceThreshold { get; set; }
        public float DragPerSecond { get; set; }
        /// <summary>
        /// Multiplied by the current speed: at 0.5 a speed of 12 pushes with 6.
        /// </summary>
        public float PushForcePerVelocity { get; set; }
    }

    [Key(73)] public Trident TridentDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Trident : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MovementForce { get; set; }
    }
}
