/*
 * Holds the tuning values of the drain on a single enemy, read by LifedrinkerSkill.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(196)] public Lifedrinker LifedrinkerDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Lifedrinker : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Multiplies the damage while the caster, not the target, has full health.
        /// </summary>
        public float DamageFactorAtFullHealth { get; set; }
        public float DefaultDuration { get; set; }
        public int HealthRegenPctPerSecond { get; set; }
        public float Range { get; set; }
    }
}
