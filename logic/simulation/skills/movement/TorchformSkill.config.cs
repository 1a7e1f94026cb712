/*
 * Holds the tuning numbers of the torch form in two sets, one for champions and one for the rest,
 * covering dash, buff and pulses.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(89)] public Torchform TorchformDefault, TorchformBoss;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Torchform : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public float BuffDuration { get; set; }
        public float BuffDurationUpgraded { get; set; }
        public int BuffModifier { get; set; }
        /// <summary>
        /// Counts only when the caller gives no point to dash to.
        /// </summary>
        public float DefaultDashDistance { get; set; }
        public float ClosestEnemyDistanceThreshold { get; set; }
        public float DashDragPerSecond { get; set; }
        public float DashMovementForce { get; set; }
        /// <summary>
        /// Also a factor in the damage of a pulse, so changing it changes the strength of each one.
        /// </summary>
        public float PulseInterval { get; set; }
        public float PulseRadius { get; set; }
        public int UpgradePulseBurningProcChance { get; set; }
    }
}
