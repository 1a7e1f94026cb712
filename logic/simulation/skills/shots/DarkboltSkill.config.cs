/*
 * Holds the numbers that DarkboltSkill reads for its two bolts, for the burst where they meet and
 * for the bomb a perk leaves there. MessagePack stores them under their property names, so
 * renaming a property changes the stored format.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(201)] public Darkbolt DarkboltDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Darkbolt : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float ExplosionDamageFactor { get; set; }
        public float ExplosionKnockbackForce { get; set; }
        public float ExplosionRadius { get; set; }
        public float ProjectileCurveHeight { get; set; }
        public float ProjectileDamageFactor { get; set; }
        public float ProjectileRadius { get; set; }
        public float ProjectileSpeed { get; set; }
        /// <summary>
        /// Serves as travel time, lifetime of the bolts and wait before the burst, which keeps the
        /// three in step.
        /// </summary>
        public float ProjectileTime { get; set; }
        public float Range { get; set; }
        public float UpgradeBombDelay { get; set; }
        public float UpgradeBombRadius { get; set; }
    }
}
