/*
 * Puts three magic effects into the scene: a rune circle on the ground, a flying ball with a
 * ribbon, and floating dust. Each public method creates its own object, sets up its particles and
 * returns nothing, so the effects run on by themselves. Circle and Orb add further particle layers
 * as children through Props.Add, which makes these follow the main object.
 */
using System.Numerics;
using Engine;

namespace Look;

/// <summary>Magic to try particles, trails and beams on.</summary>
static class Spells
{
    public static void Circle(Vector3 position, Color color)
    {
        var spell = new SceneObject("Circle");
        spell.Transform.Position = position;
        // Half a rune a second with a life of two seconds keeps about one in view, and each turns
        // by 60 degrees before it fades.
        var rune = spell.Add<ParticleSystem>();
        (rune.Sprite, rune.Look, rune.MovesWithObject, rune.Order) = (Stamps.Rune, ParticleLook.Flat, true, -4);
        (rune.Rate, rune.Life, rune.StartSpeed, rune.StartSize, rune.Spin, rune.Additive) = (0.5f, 2, 0, 3.6f, 30, 0.9f);
        rune.ColorOverLife = Gradient.Fade(color.WithAlpha(0.75f), 0.5f);
        // The ring's radius of 1.65 lies just inside the rune, which is 3.6 across. The streaks
        // start almost at rest and Pull draws them upwards.
        Props.Add(spell, "Rising", rising =>
        {
            (rising.Sprite, rising.Emitter, rising.ShapeRadius, rising.Look) = (Stamps.Streak, Emitter.Ring, 1.65f, ParticleLook.Stretched);
            (rising.Rate, rising.Life, rising.StartSpeed, rising.StartSize, rising.Pull) = (26, (0.5f, 0.9f), 0.01f, 0.07f, new(0, 3.2f, 0));
            (rising.Additive, rising.Stretch) = (1, 0.28f);
            rising.ColorOverLife = Gradient.Fade(color.Shade(0.3f), 0.3f);
        });
    }

    /// <summary>A ball that flies around and leaves a ribbon and sparks.</summary>
    public static void Orb(Color color)
    {
        var orb = new SceneObject("Orb");
        // The ball has no start position of its own; Flyer sets it each frame, and the trail and
        // the children follow.
        orb.Add<Flyer>();
        var trail = orb.Add<TrailRenderer>();
        (trail.Time, trail.Width, trail.Additive) = (0.7f, 0.34f, 0.9f);
        trail.ColorAlong = new((0, Color.White), (0.2f, color.Shade(0.3f)), (1, color.WithAlpha(0)));
        Props.Add(orb, "Core", core =>
        {
            (core.MovesWithObject, core.Rate, core.Life, core.StartSpeed, core.StartSize, core.Additive) = (true, 12, 0.3f, 0, (0.9f, 1.2f), 1);
            core.ColorOverLife = Gradient.Fade(color.Shade(0.35f).WithAlpha(0.8f), 0.4f);
        });
        // With Rate at 0 and five sparks per unit of distance, sparks come only from movement, and
        // a faster ball leaves more of them.
        Props.Add(orb, "Sparks", sparks =>
        {
            (sparks.Sprite, sparks.Emitter, sparks.ShapeRadius, sparks.RateOverDistance, sparks.Rate) = (Stamps.Spark, Emitter.Ball, 0.12f, 5, 0);
            (sparks.Life, sparks.StartSpeed, sparks.StartSize, sparks.Spin, sparks.Pull) = ((0.4f, 0.9f), (0.2f, 0.9f), (0.18f, 0.4f), (-180, 180), new(0, -1.5f, 0));
            (sparks.StartColor, sparks.Additive, sparks.SizeOverLife) = (color.Shade(0.4f), 1, Ramp.Shrink);
        });
    }

    /// <summary>Dust that floats in the light.</summary>
    public static void Motes(Color color)
    {
        var air = new SceneObject("Motes");
        air.Transform.Position = new(0, 1.6f, 0);
        // Sixteen a second, living five seconds at most, makes about 80 motes, so the limit of 90
        // leaves some room.
        var motes = air.Add<ParticleSystem>();
        (motes.Sprite, motes.Emitter, motes.ShapeSize, motes.MaxParticles) = (Stamps.Soft, Emitter.Box, new(11, 3, 16), 90);
        (motes.Rate, motes.Life, motes.StartSpeed, motes.StartSize, motes.Wander, motes.Additive) = (16, (3, 5), (0.05f, 0.2f), (0.06f, 0.15f), 0.25f, 1);
        motes.ColorOverLife = Gradient.Fade(color.Shade(0.5f).WithAlpha(0.7f), 0.3f);
    }

    sealed class Flyer : Component
    {
        protected override void OnFrame()
        {
            var t = Time.Now * 2.1f;
            // The place follows from the clock alone, so frame length adds no error. Height swings
            // between 1 and 2. The three speeds differ, so the path closes only after t has grown
            // by 20 pi, about 30 seconds.
            Transform.Position = new(MathF.Sin(t) * 2.7f, 1.5f + MathF.Sin(t * 1.7f) * 0.5f, MathF.Cos(t * 0.8f) * 2.4f);
        }
    }
}
