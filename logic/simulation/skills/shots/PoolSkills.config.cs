/*
 * Describes skills that throw several things in a fan and leave pools behind. IPoolThrow lists the
 * settings such skills share, so one piece of code can serve them all, and FrozenPools and
 * SpiderWeb supply them. The classes add settings of their own, which are reached only through the
 * concrete type.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
    [Key(171)] public FrozenPools FrozenPoolsDefault;

    /// <summary>Several things that are thrown in a fan and leave a pool where they land.</summary>
    public interface IPoolThrow : ISkillConfig
    {
        /// <summary>
        /// The interface offers getters only, so code that works through it can read the settings
        /// but not change them. The classes keep setters, through which MessagePack fills them.
        /// </summary>
        float CastDuration { get; }
        float ProjectileArc { get; }
        /// <summary>
        /// A float although it counts things, so code that loops over it must decide how to round.
        /// Implementing classes have to declare the same type.
        /// </summary>
        float ProjectileCount { get; }
        float ProjectileCurveHeight { get; }

        /// <summary>How much shorter a throw can be, as a share.</summary>
        float ProjectileDistanceOffsetVariationMax { get; }
        float ProjectileSpeed { get; }
        float ProjectileMaxLifetime { get; }
        float AreaEffectLifetime { get; }
        /// <summary>
        /// A range and not one radius, so whoever places a pool has to choose a value from it.
        /// </summary>
        MinMax AreaEffectRadius { get; }
    }

    /// <summary>
    /// Adds a debuff chance and a trigger range to the shared settings. Property names are the
    /// storage keys, so a rename here must match the stored data as well as the interface.
    /// </summary>
    [MessagePackObject(keyAsPropertyName: true)]
    public class FrozenPools : IPoolThrow
    {
        public SharedData SharedData { get; set; }
        public int DebuffProcChancePerSecond { get; set; }
        public float CastDuration { get; set; }
        /// <summary>
        /// Not part of IPoolThrow, so code that holds only the interface cannot read it.
        /// </summary>
        public float TriggerRange { get; set; }
        public float ProjectileArc { get; set; }
        public float ProjectileCount { get; set; }
        public float ProjectileCurveHeight { get; set; }
        public float ProjectileDistanceOffsetVariationMax { get; set; }
        public float ProjectileSpeed { get; set; }
        public float ProjectileMaxLifetime { get; set; }
        public float AreaEffectLifetime { get; set; }
        public MinMax AreaEffectRadius { get; set; }
    }

    [Key(170)] public SpiderWeb SpiderWebDefault;

    /// <summary>
    /// Has the same settings as FrozenPools except for the debuff chance. The two share no base
    /// class, so a setting added to IPoolThrow must be added to both before the code compiles.
    /// </summary>
    [MessagePackObject(keyAsPropertyName: true)]
    public class SpiderWeb : IPoolThrow
    {
        public SharedData SharedData { get; set; }
        public float CastDuration { get; set; }
        public float TriggerRange { get; set; }
        public float ProjectileArc { get; set; }
        public float ProjectileCount { get; set; }
        public float ProjectileCurveHeight { get; set; }
        public float ProjectileDistanceOffsetVariationMax { get; set; }
        public float ProjectileSpeed { get; set; }
        public float ProjectileMaxLifetime { get; set; }
        public float AreaEffectLifetime { get; set; }
        public MinMax AreaEffectRadius { get; set; }
    }
}
