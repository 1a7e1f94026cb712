/*
 * Holds the tuning values of a summoning skill for MessagePack, which stores each one under its
 * property name, so renaming a property loses data saved under the old name.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class SolarSentry : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float KnockbackForce { get; set; }
        public float KnockbackRadius { get; set; }
        public float SpawnDistance { get; set; }
        public int SpawnLimit { get; set; }
        public PerkInstance UpgradeSummonPerk { get; set; }
    }
}
