/*
 * Tunes two sweeping skills, CravenCleave and Swipe, by the arc and range in which they hit.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(156)] public CravenCleave CravenCleaveDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class CravenCleave : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ConeArcDegrees { get; set; }
        /// <summary>
        /// Also the distance below which CravenCleaveSkill.IsWanted lets a chasing character use
        /// the skill.
        /// </summary>
        public float Range { get; set; }
    }

    [Key(99)] public Swipe SwipeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Swipe : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ConeArcDegrees { get; set; }
        public float Range { get; set; }
    }
}
