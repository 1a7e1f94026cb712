/*
 * Holds the tuning numbers of the charge in two sets of one shape, one for champions and one for
 * everyone else, between which the skill's GetConfig picks.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(188)] public GreenieVuvuziCharge GreenieVuvuziChargeDefault, GreenieVuvuziChargeBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class GreenieVuvuziCharge : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MinCooldown { get; set; }
        public float MaxCooldown { get; set; }
        public float ChargeDuration { get; set; }
        public float ChargeSpeed { get; set; }
        /// <summary>
        /// Applied once per fixed step, so it compounds: at 1.02 a speed of 10 is 10.2 after one
        /// step.
        /// </summary>
        public float ChargeSpeedMultiplierPerFrame { get; set; }
        public float ChargeBystanderKnockoffForce { get; set; }
        public float ChargeHeroKnockOffMultiplier { get; set; }
        public float KnockbackStaggerDuration { get; set; }
        /// <summary>
        /// Must not exceed MaxHeroKnockOffForce, because Math.Clamp throws when its lower bound is
        /// above the upper one.
        /// </summary>
        public float MinHeroKnockOffForce { get; set; }
        public float MaxHeroKnockOffForce { get; set; }
        public float SelfStaggerDuration { get; set; }
        public float SelfStaggerKnockbackForce { get; set; }
        public float MinChargeDistanceToHero { get; set; }
        public float MaxChargeDistanceToHero { get; set; }
    }
}
