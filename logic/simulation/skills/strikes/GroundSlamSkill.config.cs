/*
 * Defines the slam's values, with sets for fire, frost and void and a default for the rest;
 * TriggerRange governs its choice, Radius its reach.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(164)] public GroundSlam GroundSlamDefault, GroundSlamFire, GroundSlamFrost, GroundSlamVoid;

    [MessagePackObject(keyAsPropertyName: true)]
    public class GroundSlam : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
        public float StaggerDuration { get; set; }
        public float TriggerRange { get; set; }
    }
}
