/*
 * Holds the settings of the roar in three sets, for pets, for champions and for the rest.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(122)] public Roar RoarDefault, RoarBoss, RoarCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Roar : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDelay { get; set; }
        public float PostCastDelay { get; set; }
        public float AnimationDuration { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
        /// <summary>
        /// Switches the mark on or off for each set, though the mark itself is given with
        /// RoarDefault.
        /// </summary>
        public bool MarkedEnabled { get; set; }
        public int StaggerProcChance { get; set; }
    }
}
