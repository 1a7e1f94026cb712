/*
 * Holds the tuning numbers of the lunge in two sets, one for pets and one for the rest.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(162)] public ZombieDash ZombieDashDefault, ZombieDashPet;

    [MessagePackObject(keyAsPropertyName: true)]
    public class ZombieDash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float PreWaitDuration { get; set; }
        public float DragPerSecond { get; set; }
        public float LeapDuration { get; set; }
        public float MovementForce { get; set; }
        /// <summary>
        /// Checked only when the AI decides; a lunge under way ignores it.
        /// </summary>
        public MinMax TriggerRange { get; set; }
    }
}
