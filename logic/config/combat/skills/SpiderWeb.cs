/*
 * Holds the tuning values of a thrown skill and of the area effect it leaves, stored by
 * MessagePack under the property names. ProjectileCount is a float, so code that needs a whole
 * number has to convert it.
 */
using MessagePack;

namespace App;

partial class ConfigSkills
{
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
