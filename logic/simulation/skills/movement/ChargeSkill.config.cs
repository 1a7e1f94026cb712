/*
 * Settings for the pet's charge: whom it may pick, how fast it runs and brakes, and what the
 * impact does.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(211)] public Charge ChargeDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Charge : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// Multiplied straight into the skill damage, so 1.5 means half as much again.
        /// </summary>
        public float DamagePct { get; set; }
        public float MovementForce { get; set; }
        public float PushForce { get; set; }
        public int ShatterChancePct { get; set; }
        public float SlowdownDragPerSecond { get; set; }
        public CharacterConditionType TargetConditionRequirement { get; set; }
        public float TargetingRange { get; set; }
    }
}
