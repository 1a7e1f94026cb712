/*
 * Defines the values for both forms of the skill, with separate sets for pets, champions and other
 * casters.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(56)] public Omnislash OmnislashDefault, OmnislashBoss, OmnislashCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Omnislash : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int SlashCount { get; set; }
        public float DelayBetweenSlashes { get; set; }
        /// <summary>
        /// Applied once for each earlier hit on the same enemy: 0.5 leaves a quarter for the third.
        /// </summary>
        public double SameTargetDamageMultiplier { get; set; }
        public float Radius { get; set; }
        public float DashHitRadius { get; set; }
        public float DashMovementForce { get; set; }
        public float DashClosestEnemyDistanceThreshold { get; set; }
        /// <summary>
        /// Used as a plain factor: 1.5 makes the dash hit for one and a half times a slash.
        /// </summary>
        public float DashDamagePct { get; set; }
        public float DashDragPerSecond { get; set; }
        public float DashPushForcePerVelocity { get; set; }
    }
}
