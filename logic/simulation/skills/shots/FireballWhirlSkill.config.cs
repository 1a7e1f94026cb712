/*
 * Holds the numbers that FireballWhirlSkill reads for its spin and its fan of balls. Arc and count
 * are ranges sampled by the caster's fuel.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(149)] public FireballWhirl FileballWhirlDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class FireballWhirl : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Multiplied by the ball count, this gives the length of the spin.
        /// </summary>
        public float DurationPerProjectile { get; set; }
        public MinMax ProjectileArc { get; set; }
        public float ProjectileAreaEffectRadius { get; set; }
        public MinMaxInt ProjectileCount { get; set; }
        public float ProjectileKnockbackForce { get; set; }
        public bool UpgradeArcEnabled { get; set; }
        /// <summary>
        /// Degrees of extra arc that bring one more ball; it is a divisor.
        /// </summary>
        public float UpgradeArcExtraProjectilePerArcIncrease { get; set; }
    }
}
