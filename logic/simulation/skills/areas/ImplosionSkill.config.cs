/*
 * Holds the settings of the implosion in three sets, for pets, for champions and for the rest.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(29)] public Implosion ImplosionDefault, ImplosionBoss, ImplosionCompanion;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Implosion : IShakingSkill
    {
        public SharedData SharedData { get; set; }
        /// <summary>
        /// How far ahead of the leader a follower blinks, not how far away an implosion appears.
        /// </summary>
        public float DefaultSpawnDistance { get; set; }
        /// <summary>
        /// Caps the way to the aimed spot before scatter is added, so a later implosion may land
        /// beyond it. Without any victim it is the distance used.
        /// </summary>
        public float MaxSpawnDistance { get; set; }
        public int SpawnCount { get; set; }
        public float DelayBetweenSpawns { get; set; }
        public float SpawnAreaRandomness { get; set; }
        public float Radius { get; set; }
        public float PullDuration { get; set; }
        public float PullForce { get; set; }
        public float KnockbackForce { get; set; }
        public float LeapDuration { get; set; }
        public float LeapTargetHeight { get; set; }
        public float CameraShakeIntensity { get; set; }
        public float CameraShakeDecay { get; set; }
        public int InstantDeathChance { get; set; }
    }
}
