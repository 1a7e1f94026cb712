/*
 * Tunes the Spillage skill: the flight of its two projectiles and the burning area each leaves
 * behind.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(219)] public Spillage SpillageDefault;

    [MessagePackObject(keyAsPropertyName: true)]
    public class Spillage : ISkillConfig
    {
        public SharedData SharedData { get; set; }
        public int AreaEffectDebuffProcChancePerSecond { get; set; }
        public float AreaEffectDurationSeconds { get; set; }
        public float AreaEffectRadius { get; set; }
        public float ProjectileCurveHeight { get; set; }
        public float ProjectilePrimaryRange { get; set; }
        /// <summary>
        /// The whole arc in which the second puddle may fall, half of it to either side.
        /// </summary>
        public float ProjectileSecondaryArc { get; set; }
        public MinMax ProjectileSecondaryRange { get; set; }
        public float ProjectileSpeed { get; set; }
    }
}
