/*
 * Defines how far from its owner TurretSkill tries to set up the turret.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(93)] public Turret TurretDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Turret : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
    }
}
