/*
 * Holds the numbers for the whirlwind and its three variants, with separate sets for ordinary
 * casters, minions, champions and pets. WhirlwindSkill.GetConfig picks the set.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(24)] public Whirlwind WhirlwindDefault, WhirlwindMinion, WhirlwindBoss, WhirlwindCompanion;

    /// <summary>
    /// Property names are the keys in the stored data, so renaming one cuts it off from values
    /// saved under the old name.
    /// </summary>
    [MessagePackObject(keyAsPropertyName: true)]
    public class Whirlwind : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float MovementForce { get; set; }
        public float MovementDrag { get; set; }
        public float DurationPerSpin { get; set; }
        public float Radius { get; set; }
        public int SpinCount { get; set; }
        public float VacuumWhirlContinuousKnockbackForce { get; set; }
        public float VacuumRadius { get; set; }
        public float KnockbackForce { get; set; }
        public float ShieldKnockbackForce { get; set; }
        public float TyphoonWhirlProjectileContactStepIntervalSeconds { get; set; }
        public float TyphoonWhirlProjectileContinuousKnockbackForce { get; set; }
        /// <summary>
        /// A fraction of the skill damage, not a percentage: 0.5 deals half of it per second. The
        /// contact interval is multiplied in, so contacts that come more often each hurt less.
        /// </summary>
        public float TyphoonWhirlProjectileDamagePctPerSecond { get; set; }
        public float TyphoonWhirlProjectileSpeed { get; set; }
        public float TyphoonWhirlRadius { get; set; }
        public int TyphoonWhirlSpinCount { get; set; }
        public float ScatterWhirlProjectileArc { get; set; }
        public float ScatterWhirlProjectileBlastRadius { get; set; }
        public float ScatterWhirlProjectileDamagePct { get; set; }
        public float ScatterWhirlProjectileKnockbackForce { get; set; }
        public int ScatterWhirlProjectileNum { get; set; }
        public float ScatterWhirlRadius { get; set; }
        public int ScatterWhirlSpinCount { get; set; }
        /// <summary>
        /// Also a fraction: 0.1 gives back 3 life for a blow of 30.
        /// </summary>
        public float LifestealPctOfDamageDealt { get; set; }
    }
}
