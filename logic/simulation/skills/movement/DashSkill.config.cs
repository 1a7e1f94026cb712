/*
 * Settings for the dash through a crowd.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(28)] public Dash DashDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Dash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float DragPerSecond { get; set; }
        public float HitRadius { get; set; }
        public float MovementForce { get; set; }
        /// <summary>
        /// Multiplied by the current speed, so pushes weaken as the dash slows.
        /// </summary>
        public float PushForcePerVelocity { get; set; }
        /// <summary>
        /// Its upper end is the radius in which the skill looks for an enemy.
        /// </summary>
        public MinMax TriggerRange { get; set; }
    }
}
