/*
 * Defines the values of the hammer leap: its length and height, its cooldowns, its damage bonus
 * and the camera shake.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(59)] public Knocker KnockerDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Knocker : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        public float MinionFightCooldownSeconds { get; set; }
        public float BossFightCooldownSeconds { get; set; }
        /// <summary>
        /// Added to weapon damage for the one blow. At zero or less no buff is started.
        /// </summary>
        public int WeaponDamageBonusModifier { get; set; }
        public float LeapDuration { get; set; }
        public float LeapTargetHeight { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
    }
}
