using static GameLogic.EffectType;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>Weather, which hangs in front of the room's camera and fills what it sees.</summary>
static class Skies
{
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Weather_Snowstorm => Fall(Stamps.Soft, Gradient.Of(Frost.Light, Color.White), 70, 0.26f, new(-3, -4.5f, 0.6f)) + Fall(Stamps.Flake, Gradient.Of(Frost.Light), 10, 0.5f, new(-2.4f, -3.4f, 0.4f)),
        Weather_Confetti => Fall(Stamps.Square, new((0, Fire.Main), (0.25f, Gold.Main), (0.5f, Life.Main), (0.75f, Frost.Main), (1, Love.Main)), 24, 0.26f, new(0.2f, -2, 0)),
        Weather_ThroneRoom => Fall(Stamps.Soft, Gradient.Of(Gold.Light, Gold.Main), 22, 0.24f, new(0.1f, 0.35f, 0), 0.9f) + Fall(Stamps.Spark, Gradient.Of(Gold.Light), 3, 0.5f, new(0, 0.2f, 0), 0.9f),
        Weather_BambooLeaves => Fall(Stamps.Leaf, Gradient.Of(Life.Main, Life.Deep, Gold.Main), 14, 0.5f, new(-1.2f, -1.4f, 0.3f)),
        Weather_VortexDefault => Vortex(Storm),
        Weather_VortexFire => Vortex(Fire),
        Weather_VortexFrost => Vortex(Frost),
        Weather_VortexVoid => Vortex(Hue.Void),
        _ => null,
    };

    static Recipe Fall(Sprite sprite, Gradient colors, float rate, float size, Vector3 wind, float additive = 0) => effect =>
    {
        var sky = effect.Add("Sky", sprite, rate: rate);
        (sky.Emitter, sky.ShapeSize, sky.Life, sky.StartSize, sky.StartSpeed, sky.StartsWarm, sky.MaxParticles) = (Emitter.Box, new(15, 9, 16), (2.6f, 4), (size * 0.5f, size), 0, true, 400);
        (sky.Pull, sky.Drag, sky.Wander, sky.StartRotation, sky.Spin, sky.Additive) = (wind, 1, 0.6f, (0, 360), (-120, 120), additive);
        (sky.StartColors, sky.ColorOverLife, sky.Order) = (colors, new((0, Color.White.WithAlpha(0)), (0.2f, Color.White.WithAlpha(0.85f)), (0.8f, Color.White.WithAlpha(0.85f)), (1, Color.White.WithAlpha(0))), 1);
    };

    /// <summary>Specks that circle the whole room.</summary>
    static Recipe Vortex(Hue tone) => effect =>
    {
        foreach (var (sprite, rate, size) in new[] { (Stamps.Dot, 30f, 0.14f), (Stamps.Wisp, 6f, 0.5f) })
        {
            var wind = effect.Add("Wind", sprite, rate: rate);
            (wind.Emitter, wind.ShapeRadius, wind.Life, wind.StartSize, wind.StartSpeed, wind.Orbit, wind.StartsWarm) = (Emitter.Disc, 8, (2, 3.4f), (size * 0.5f, size), (0, 0.3f), 45, true);
            (wind.Pull, wind.Additive, wind.ColorOverLife, wind.Order) = (new(0, 0.8f, 0), 0.5f, tone.Breathe, 1);
        }
    };
}
