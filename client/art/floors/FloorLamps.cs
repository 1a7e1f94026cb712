/*
 * Builds the mesh of a floor lamp, tells where its light sits, and lights a particle fire on it.
 * Build and LightOf both choose the lamp through KindOf, so the same style and number give a
 * matching shape and light. The positions in LightOf are written by hand to fit the shapes in
 * Build, so moving a bowl or a lantern means changing both. Burn does not check the kind; the
 * caller goes by the Burns value from LightOf.
 */
namespace View;

/// <summary>What gives a floor its light, and the fire in it.</summary>
static class FloorLamps
{
    /// <summary>
    /// Numbers count from 1 and wrap around: with three lamps, number 4 gives (4 - 1) % 3 = 0, the
    /// first again. The style needs at least one lamp.
    /// </summary>
    public static Lamp KindOf(FloorStyle style, int number) => style.Lamps[(number - 1) % style.Lamps.Length];

    public static Mesh Build(FloorStyle style, string name, int number)
    {
        var sketch = new Sketch(style, name);
        var stone = style.Stone.Shade(-0.12f);
        sketch.At();
        switch (KindOf(style, number))
        {
            case Lamp.Torch:
                // Each pair is a radius and a height, from the foot up. The last two share the
                // height 1.5, which makes a flat rim, and the glowing plug below fills the hole of
                // 0.19.
                sketch.Paint(style.Cliff.Shade(0.05f), foot: 0.2f).Lathe(6, (0.3f, 0), (0.12f, 0.14f), (0.07f, 0.3f), (0.065f, 1.15f), (0.2f, 1.3f), (0.25f, 1.5f), (0.19f, 1.5f));
                sketch.Paint(style.Gold).Lathe(6, (0.24f, 1.38f), (0.27f, 1.42f), (0.26f, 1.47f));
                sketch.Paint(style.Glow, 1).Lathe(6, (0.19f, 1.46f), (0.1f, 1.54f));
                break;
            case Lamp.Brazier:
                // A bowl no higher than a knee: it stands amid fights.
                for (var leg = 0; leg < 3; leg++) sketch.Paint(style.Cliff).At(default, new(0, leg * 120, 0)).Bar(new(0, 0, 0.5f), new(0, 0.26f, 0.24f), 0.08f, 0.06f);
                // The empty At drops the turn left by the last leg.
                sketch.Paint(style.Cliff.Shade(0.12f), foot: 0.3f).At().Lathe(8, (0.2f, 0.12f), (0.5f, 0.3f), (0.56f, 0.46f), (0.44f, 0.46f));
                sketch.Paint(style.Gold).Lathe(8, (0.55f, 0.38f), (0.59f, 0.42f), (0.57f, 0.49f), (0.44f, 0.49f));
                // The embers peak at 0.54, above the rim at 0.49, and that is the height where
                // LightOf places the fire.
                sketch.Paint(style.Glow, 1).Lathe(8, (0.44f, 0.38f), (0.2f, 0.52f), (0, 0.54f));
                break;
            case Lamp.Crystal:
                sketch.Paint(stone, foot: 0.3f).Box(new(0, 0.14f, 0), new(0.9f, 0.3f, 0.9f), 0.85f, 0.05f).Lathe(6, (0.3f, 0.28f), (0.2f, 0.5f), (0.32f, 0.66f));
                sketch.Crystals(new(0, 0.62f, 0), 0.95f, style.Glow);
                break;
            case Lamp.Lantern:
                sketch.Paint(style.Wood.Shade(-0.2f), foot: 0.2f).Lathe(6, (0.2f, 0), (0.09f, 0.16f), (0.075f, 2.1f));
                sketch.Bar(new(0, 1.98f, 0), new(-0.62f, 2.1f, 0), 0.05f).Bar(new(0, 1.6f, 0), new(-0.36f, 2.02f, 0), 0.035f);
                // The roof of the case ends at 1.62 + 0.42 = 2.04, where it meets the underside of
                // the arm.
                Case(new(-0.56f, 1.62f, 0), 1);
                break;
            case Lamp.StoneLantern:
                sketch.Paint(stone, foot: 0.3f).Lathe(6, (0.42f, 0), (0.36f, 0.18f), (0.17f, 0.26f), (0.15f, 0.8f), (0.38f, 0.94f), (0.36f, 1));
                sketch.Paint(style.Glow, 1).Box(new(0, 1.2f, 0), new(0.36f, 0.36f, 0.36f), 1, 0);
                sketch.Paint(stone.Shade(-0.1f));
                // Four posts around the glowing box; each covers one of its upright edges.
                foreach (var x in stackalloc[] { -0.2f, 0.2f })
                    foreach (var z in stackalloc[] { -0.2f, 0.2f }) sketch.Box(new(x, 1.2f, z), new(0.1f, 0.42f, 0.1f), 1, 0.01f);
                sketch.Paint(stone.Shade(0.06f)).Lathe(6, (0.52f, 1.38f), (0.54f, 1.44f), (0.2f, 1.68f), (0.1f, 1.72f), (0.13f, 1.82f), (0, 1.94f));
                break;
            case Lamp.Mushrooms:
                for (var cap = 0; cap < 5; cap++)
                {
                    // The first mushroom stands in the middle at full size, and the other four are
                    // smaller and scattered.
                    var (size, at) = cap == 0 ? (1f, Vector3.Zero) : (sketch.Any(0.35f, 0.6f), new Vector3(sketch.Any(-0.5f, 0.5f), 0, sketch.Any(-0.5f, 0.5f)));
                    sketch.Paint(Color.Hex("f0ead0"), 0.15f, 0.3f).At(at, new(sketch.Any(-8, 8), 0, sketch.Any(-8, 8)), size).Lathe(7, (0.15f, 0), (0.1f, 0.5f), (0.14f, 0.85f));
                    sketch.Paint(style.Glow, 0.6f, 0.35f).Lathe(8, (0.2f, 0.78f), (0.5f, 0.8f), (0.42f, 1.02f), (0.2f, 1.2f), (0, 1.25f));
                    sketch.Paint(Color.White, 0.5f);
                    // The dots sit a quarter turn apart. At height 1.08 the cap is about 0.35 wide
                    // from its axis, so a dot at 0.32 with a radius of 0.07 stands out of it.
                    for (var dot = 0; dot < 4; dot++) sketch.Ball(Vector3.Transform(new(0, 1.08f, 0.32f), Rotations.Euler(0, dot * 90 + 20, 0)), new(0.07f), 5, 3);
                }
                break;
        }
        return sketch.Build();

        // Heights here are relative to the given point, the middle of the glowing pane.
        void Case(Vector3 at, float size)
        {
            sketch.Paint(style.Glow, 1).At(at, default, size).Lathe(6, (0.12f, -0.16f), (0.15f, 0), (0.12f, 0.16f));
            sketch.Paint(style.Cliff.Shade(-0.15f)).Lathe(6, (0.14f, -0.24f), (0.18f, -0.16f)).Lathe(6, (0.2f, 0.16f), (0.08f, 0.3f), (0.03f, 0.42f));
        }
    }

    /// <summary>Where the light comes from, and whether it burns.</summary>
    public static (Vector3 Place, bool Burns) LightOf(FloorStyle style, int number) => KindOf(style, number) switch
    {
        Lamp.Torch => (new(0, 1.55f, 0), true),
        Lamp.Brazier => (new(0, 0.54f, 0), true),
        Lamp.Lantern => (new(-0.56f, 1.62f, 0), false),
        Lamp.StoneLantern => (new(0, 1.2f, 0), false),
        _ => (new(0, 0.9f, 0), false),
    };

    /// <summary>Flames and a few sparks.</summary>
    public static void Burn(SceneObject lamp, Vector3 place, Color color, float size)
    {
        // The heart of the fire is the lamp's colour drawn 60 percent towards pale yellow; the
        // flames fade back to the plain colour.
        var core = Color.Lerp(color, Color.Hex("fff0b0"), 0.6f);
        // The particle limits leave room for the rates: 14 flames a second living up to 0.6
        // seconds make about 8 of 16, and 4 sparks living up to 1.5 seconds make 6 of 8.
        var flames = new SceneObject("Fire", lamp.Transform).Add<ParticleSystem>();
        flames.Transform.LocalPosition = place;
        flames.Transform.LocalScale = new(size);
        (flames.Sprite, flames.Emitter, flames.ShapeRadius, flames.ShapeAngle) = (Stamps.Flame, Emitter.Cone, 0.1f, 10);
        (flames.Rate, flames.Life, flames.StartSpeed, flames.StartSize) = (14, (0.35f, 0.6f), (0.5f, 1), (0.32f, 0.5f));
        (flames.StartRotation, flames.Additive, flames.SizeOverLife, flames.MaxParticles) = ((-14, 14), 0.55f, Ramp.Pop, 16);
        // Holds the bright core for the first 40 percent of a flame's life, then fades it out.
        flames.ColorOverLife = new((0, core.WithAlpha(0.9f)), (0.4f, core.WithAlpha(0.9f)), (1, color.WithAlpha(0)));

        // A child of the flames, so it takes over their position and size.
        var sparks = new SceneObject("Sparks", flames.Transform).Add<ParticleSystem>();
        (sparks.Sprite, sparks.Emitter, sparks.ShapeRadius) = (Stamps.Dot, Emitter.Cone, 0.12f);
        (sparks.Rate, sparks.Life, sparks.StartSpeed, sparks.StartSize, sparks.Wander) = (4, (0.7f, 1.5f), (0.8f, 1.5f), (0.03f, 0.055f), 1.6f);
        (sparks.StartColor, sparks.Additive, sparks.SizeOverLife, sparks.MaxParticles) = (core, 1, Ramp.Shrink, 8);
    }
}
