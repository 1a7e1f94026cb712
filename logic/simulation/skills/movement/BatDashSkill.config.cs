/*
 * Settings for the bat's dash, one set per element with a default for the rest. The way out and
 * the way back have separate force and drag.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(157)] public BatDash BatDashDefault, BatDashFire, BatDashFrost, BatDashVoid;

    [MessagePackObject(keyAsPropertyName: true)]
    public class BatDash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DragPerSecond { get; set; }
        public float MovementForce { get; set; }
        /// <summary>
        /// Gives the size of the turn only; the skill picks its side at random.
        /// </summary>
        public MinMax ReturnAngle { get; set; }
        public float ReturnDragPerSecond { get; set; }
        public float ReturnMovementForce { get; set; }
        public float TriggerRange { get; set; }
    }
}
