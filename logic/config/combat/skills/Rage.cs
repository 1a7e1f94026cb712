/*
 * Settings of the Rage skill: cast timing, a knockback within a radius, and a timed buff with base
 * and upgraded modifiers.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [MessagePackObject(keyAsPropertyName: true)]
    public class Rage : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float CastDelay { get; set; }
        public float PostCastDelay { get; set; }
        public float AnimationDuration { get; set; }
        public float KnockbackForce { get; set; }
        public float Radius { get; set; }
        public float BuffDuration { get; set; }
        public int BonusModifierWeaponDamage { get; set; }
        public int BonusModifierSkillDamage { get; set; }
        public int BonusModifierSkillCooldowns { get; set; }
        /// <summary>
        /// Weapon damage has both a base and an upgraded value; attack speed and maximum health
        /// appear just among the upgraded ones.
        /// </summary>
        public int UpgradedBonusModifierWeaponDamage { get; set; }
        public int UpgradedBonusModifierAttacksPerSecond { get; set; }
        public int UpgradedBonusModifierMaxHp { get; set; }
    }
}
