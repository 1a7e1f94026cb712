/*
 * Settings for the cravens' joint dash, covering the way to their places, the wait there and the
 * dash itself.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(161)] public CravenDash CravenDashDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class CravenDash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Limits how far victim and partners may be, and also sets how far from the victim each
        /// craven takes its place.
        /// </summary>
        public float TriggerRange { get; set; }
        public float RepositionMaxDistance { get; set; }
        public float RepositionDuration { get; set; }
        public float WaitAfterReposition { get; set; }
        public float MovementForce { get; set; }
        public float DragPerSecond { get; set; }
        public float PushForce { get; set; }
        public int StaggerProcChance { get; set; }
    }
}
