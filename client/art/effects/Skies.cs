/*
 * Fills the view with weather made of particles. Find joins up to three layers per type: Fall
 * spreads specks through a wide box, Frame adds large ones near the eye at both sides, and Vortex
 * makes them circle. The layers share no state; each adds its own particle systems to the effect
 * when the recipe runs.
 */
using static GameLogic.EffectType;
using static View.Hue;

namespace View;

/// <summary>Weather, which hangs in front of the room's camera and fills what it sees.</summary>
static class Skies
{
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Weather_Snowstorm => Fall(Stamps.Soft, Gradient.Of(Frost.Light, Color.White), 90, 0.2f, new(0.3f, -4.5f, -3))
            + Fall(Stamps.Flake, Gradient.Of(Frost.Light), 12, 0.22f, new(0.2f, -3.4f, -2.4f)) + Frame(Stamps.Flake, Gradient.Of(Frost.Light), 3, 0.34f),
        Weather_Confetti => Fall(Stamps.Square, new((0, Fire.Main), (0.25f, Gold.Main), (0.5f, Life.Main), (0.75f, Frost.Main), (1, Love.Main)), 24, 0.26f, new(0.2f, -2, 0)),
        Weather_ThroneRoom => Fall(Stamps.Soft, Gradient.Of(Gold.Light, Gold.Main), 22, 0.24f, new(0.1f, 0.35f, 0), 0.9f) + Fall(Stamps.Spark, Gradient.Of(Gold.Light), 3, 0.5f, new(0, 0.2f, 0), 0.9f),
        Weather_BambooLeaves => Fall(Stamps.Leaf, Gradient.Of(Life.Main, Life.Deep, Gold.Main), 16, 0.26f, new(0.1f, -1.4f, -1.2f))
            + Frame(Stamps.Leaf, Gradient.Of(Life.Main, Life.Deep), 1.6f, 0.36f),
        Weather_VortexDefault => Vortex(Storm),
        Weather_VortexFire => Vortex(Fire),
        Weather_VortexFrost => Vortex(Frost),
        Weather_VortexVoid => Vortex(Hue.Void),
        _ => null,
    };

    /// <summary>
    /// Specks start without speed, and the wind alone pulls them along, so its sign decides the
    /// way: -4.5 falls as snow, 0.35 rises as the motes of the throne room.
    /// </summary>
    static Recipe Fall(Sprite sprite, Gradient colors, float rate, float size, Vector3 wind, float additive = 0) => effect =>
    {
        // The rate times the longest life must stay below MaxParticles, or births would stall: the
        // thickest snow has 90 times 4, which is 360 of 400. Starting warm fills the sky from the
        // first moment. Specks are born and die in plain view, so they fade in over the first
        // fifth of their life and out over the last.
        var sky = effect.Add("Sky", sprite, rate: rate);
        (sky.Emitter, sky.ShapeSize, sky.Life, sky.StartSize, sky.StartSpeed, sky.StartsWarm, sky.MaxParticles) = (Emitter.Box, new(15, 9, 7), (2.6f, 4), (size * 0.5f, size), 0, true, 400);
        (sky.Pull, sky.Drag, sky.Wander, sky.StartRotation, sky.Spin, sky.Additive) = (wind, 1, 0.6f, (0, 360), (-120, 120), additive);
        (sky.StartColors, sky.ColorOverLife, sky.Order) = (colors, new(
            (0, Color.White.WithAlpha(0)),
            (0.2f, Color.White.WithAlpha(0.85f)),
            (0.8f, Color.White.WithAlpha(0.85f)),
            (1, Color.White.WithAlpha(0))), 1);
    };

    /// <summary>Large ones close to the eye, at the edges of the picture alone: nobody fights there.</summary>
    static Recipe Frame(Sprite sprite, Gradient colors, float rate, float size) => effect =>
    {
        // One emitter for each side, so the rate counts twice: 3 for snow gives 6 in all.
        foreach (var side in new[] { -1, 1 })
        {
            var near = effect.Add("Near", sprite, rate: rate);
            // Added to the place that the effect gave it, not put in its stead. The 1.75 to either
            // side keeps the middle of the picture free.
            near.Transform.LocalPosition += new Vector3(1.75f * side, 1.4f, -5);
            (near.Emitter, near.ShapeSize, near.Life, near.StartSize, near.StartSpeed, near.StartsWarm) = (Emitter.Box, new(0.5f, 3, 0.4f), (1.4f, 2.2f), (size * 0.6f, size), 0, true);
            (near.Pull, near.Drag, near.StartRotation, near.Spin, near.StartColors, near.Order) = (new(0, -2.2f, 0), 1, (0, 360), (-90, 90), colors, 1);
            // So close to the eye a sudden birth would catch it, hence a fade over a whole quarter
            // of the life at both ends.
            near.ColorOverLife = new((0, Color.White.WithAlpha(0)), (0.25f, Color.White.WithAlpha(0.8f)), (0.75f, Color.White.WithAlpha(0.8f)), (1, Color.White.WithAlpha(0)));
        }
    };

    /// <summary>Specks that circle the whole room.</summary>
    static Recipe Vortex(Hue tone) => effect =>
    {
        // Many small dots and a few large wisps share the same motion; a further kind of speck
        // needs only another row here.
        foreach (var (sprite, rate, size) in new[] { (Stamps.Dot, 30f, 0.14f), (Stamps.Wisp, 6f, 0.5f) })
        {
            // Sizes run from half to full, so wisps measure 0.25 to 0.5. Orbit carries them around
            // while the pull lifts them slowly, and the tone's Breathe colours them over their
            // life.
            var wind = effect.Add("Wind", sprite, rate: rate);
            (wind.Emitter, wind.ShapeRadius, wind.Life, wind.StartSize, wind.StartSpeed, wind.Orbit, wind.StartsWarm) = (Emitter.Disc, 8, (2, 3.4f), (size * 0.5f, size), (0, 0.3f), 45, true);
            (wind.Pull, wind.Additive, wind.ColorOverLife, wind.Order) = (new(0, 0.8f, 0), 0.5f, tone.Breathe, 1);
        }
    };
}
