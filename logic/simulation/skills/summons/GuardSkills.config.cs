/*
 * Settings for the two skills that set up a standing guard: how far ahead it is placed and how
 * many of its kind the caster may keep. The sentry adds the knockback of its arrival and a perk
 * for the summon.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(94)] public SolarSentry SolarSentryDefault;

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

    [Key(206)] public ShadowTentacle ShadowTentacleDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class ShadowTentacle : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float SpawnDistance { get; set; }
        public int SpawnLimit { get; set; }
    }
}
