/*
 * Tunes the Switch jump, its landing and its knockback.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(112)] public Switch SwitchDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Switch : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float JumpDuration { get; set; }
        /// <summary>
        /// Fraction of JumpDuration at which the landing comes, so meant to lie between 0 and 1.
        /// </summary>
        public float JumpHitNormalizedTimePoint { get; set; }
        public float Radius { get; set; }
        public float KnockbackForce { get; set; }
    }
}
