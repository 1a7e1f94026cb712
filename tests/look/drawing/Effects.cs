/*
 * Builds nine particle effects side by side from code. All makes an empty object for each, places
 * it and passes it to its method, which hangs parts below it through Part. Parts that go off once
 * call Burst first, which sets rate, loop, bursts and duration; the others set a Rate and keep
 * emitting. Layers within an effect are sorted by Order, with negative numbers for what lies flat
 * beneath.
 */
using System.Numerics;
using Engine;

namespace Look;

/// <summary>One effect of each kind, caught in the middle.</summary>
static class Effects
{
    /// <summary>
    /// Shared by several effects, so a change of one shade shows in more than one place.
    /// </summary>
    static readonly Color s_fire = Color.Hex("ffb040"), s_ember = Color.Hex("ff5020"), s_frost = Color.Hex("60dcff"), s_void = Color.Hex("a050ff");

    [Exhibit("drawing-effects")]
    static float All()
    {
        Stage.Set(Light.Castle, new(0, 0.3f, 0), 21, down: 50, fieldOfView: 36);
        Stage.Put(new MeshBuilder { Color = Color.Hex("9a97a8") }.Box(new(0, -0.25f, 0), new(12, 0.5f, 18), 1, 0.06f).Build("Floor"));
        // The order gives the place in the grid, row by row from the back. For i = 5, the slash,
        // that is x = 3.4, z = 0.
        Action<SceneObject>[] effects = [Blast, Nova, Lightning, Coins, Smoke, Slash, Vortex, Heal, Shield];
        for (var i = 0; i < effects.Length; i++)
        {
            var effect = new SceneObject(effects[i].Method.Name);
            // The place must be set before the effect is built: Lightning reads it for its points,
            // and Slash and Shield add their height to it.
            effect.Transform.Position = new((i % 3 - 1) * 3.4f, 0, (1 - i / 3) * 4.6f);
            effects[i](effect);
        }
        return 0.32f;
    }

    /// <summary>
    /// Puts one particle system on a child of its own, so that an effect can have several with
    /// different settings. The settings run once, at once, after the sprite is in place.
    /// </summary>
    static ParticleSystem Part(SceneObject effect, string name, Sprite sprite, Action<ParticleSystem> set)
    {
        var part = new SceneObject(name, effect.Transform).Add<ParticleSystem>();
        part.Sprite = sprite;
        set(part);
        return part;
    }

    /// <summary>Everything at once and never again.</summary>
    static void Burst(ParticleSystem part, int count, float at = 0) => (part.Rate, part.Loop, part.Bursts, part.Duration) = (0, false, [(at, count)], at + 0.1f);

    /// <summary>
    /// Four layers that go off together: a flat wave below at -2, smoke, a glow at 2 and sparks on
    /// top at 3.
    /// </summary>
    static void Blast(SceneObject effect)
    {
        Part(effect, "Wave", Stamps.Wave, p =>
        {
            // One particle at time zero, with no speed, so the wave spreads by its size ramp
            // alone. The last colour is the ember with alpha zero, which lets it fade without
            // changing hue.
            Burst(p, 1);
            (p.Look, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.Order) = (ParticleLook.Flat, 0.5f, 0, 4.6f, 0.8f, -2);
            (p.SizeOverLife, p.ColorOverLife) = (new(0.1f, 0.7f, 0.9f, 1), Gradient.Of(s_fire, s_ember.WithAlpha(0.6f), s_ember.WithAlpha(0)));
        });
        Part(effect, "Smoke", Stamps.Puff, p =>
        {
            // The puffs start fast and the drag of 4 soon slows them. Their colours cool from pale
            // yellow through fire to a dark grey violet while the size ramp ends at zero, so they
            // shrink away instead of fading.
            Burst(p, 20);
            (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Drag) = (Emitter.Dome, 0.5f, (0.5f, 1.1f), (1.5f, 4.5f), (0.5f, 1.3f), 4);
            (p.SizeOverLife, p.ColorOverLife, p.StartRotation) = (new(0.4f, 1, 0.9f, 0), Gradient.Of(Color.Hex("fff0a0"), s_fire, s_ember, Color.Hex("803048"), Color.Hex("40304a")), (-30, 30));
        });
        Part(effect, "Flash", Stamps.Soft, p =>
        {
            Burst(p, 3);
            (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.Order) = (Emitter.Dome, 0.3f, (0.3f, 0.6f), 0.5f, (3, 4.5f), 1, 2);
            p.ColorOverLife = Gradient.Of(s_fire, s_ember.WithAlpha(0.8f), s_ember.WithAlpha(0));
        });
        Part(effect, "Sparks", Stamps.Dot, p =>
        {
            Burst(p, 26);
            (p.Emitter, p.ShapeRadius, p.Look, p.Life, p.StartSpeed, p.StartSize) = (Emitter.Dome, 0.2f, ParticleLook.Stretched, (0.3f, 0.8f), (3, 8), (0.05f, 0.1f));
            (p.Pull, p.Stretch, p.Additive, p.StartColor, p.SizeOverLife, p.Order) = (new(0, -9, 0), 0.06f, 1, s_fire, Ramp.Shrink, 3);
        });
    }

    /// <summary>
    /// A flat ring with splinters and mist thrown outwards from a circle around the centre.
    /// </summary>
    static void Nova(SceneObject effect)
    {
        Part(effect, "Ring", Stamps.Ring, p =>
        {
            Burst(p, 1);
            (p.Look, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.Order) = (ParticleLook.Flat, 0.7f, 0, 4.4f, 0.7f, -2);
            (p.SizeOverLife, p.ColorOverLife) = (new(0.2f, 0.85f, 1), Gradient.Of(Color.White, s_frost, s_frost.WithAlpha(0)));
        });
        // Turned from four sides, with radius zero at both ends, so the splinter closes to a point
        // below and above; the longer half is the upper one.
        var splinter = new MeshBuilder().Paint(Color.Hex("b8f0ff"), 0.5f).Lathe(4, (0, -0.5f), (0.22f, 0), (0, 0.7f)).Build("Splinter");
        Part(effect, "Ice", Stamps.Dot, p =>
        {
            // The mesh gives these particles their shape; the sprite is passed because Part asks
            // for one.
            Burst(p, 16);
            (p.Mesh, p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed) = (splinter, Emitter.Ring, 0.6f, (0.6f, 1), (2.5f, 4));
            (p.StartSize, p.Spin, p.Pull, p.Drag, p.SizeOverLife, p.Floor) = ((0.3f, 0.6f), (-400, 400), new(0, 1, 0), 3, Ramp.Pop, 0.1f);
        });
        Part(effect, "Mist", Stamps.Soft, p =>
        {
            Burst(p, 14);
            (p.Emitter, p.ShapeRadius, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.Drag) = (Emitter.Ring, 0.5f, (0.5f, 1), (1.5f, 3), (0.9f, 1.6f), 0.6f, 2);
            p.ColorOverLife = Gradient.Fade(s_frost.WithAlpha(0.5f), 0.2f);
        });
    }

    /// <summary>
    /// Three jagged lines between the same two ends, with glow and sparks at the foot.
    /// </summary>
    static void Lightning(SceneObject effect)
    {
        // A fixed seed gives the same bolts on each run, so pictures can be compared. The three
        // share one generator and therefore differ from each other.
        var random = new Random(4);
        for (var i = 0; i < 3; i++)
        {
            // The first bolt is the wide white core, the other two are thin blue branches around
            // it.
            var bolt = new SceneObject("Bolt", effect.Transform).Add<LineRenderer>();
            (bolt.Width, bolt.Additive, bolt.Color) = (i == 0 ? 0.34f : 0.14f, 1, i == 0 ? Color.White : Color.Hex("80a0ff"));
            bolt.SetPointCount(14);
            for (var point = 0; point < 14; point++)
            {
                // Shifts a point by at most 0.35 sideways and in depth. Points 0 and 13 are not
                // shifted, so all bolts meet at both ends.
                var shake = new Vector3(random.NextSingle() - 0.5f, 0, random.NextSingle() - 0.5f) * (point is 0 or 13 ? 0 : 0.7f);
                // Fourteen points make thirteen steps, hence the division by 13: the last point
                // lies 0.8 to the left and 4 up. The effect's own place is added because the
                // points are not relative to it.
                bolt.SetPoint(point, effect.Transform.Position + new Vector3(-0.8f * point / 13, 4f * point / 13, 0.4f) + shake);
            }
        }
        Part(effect, "Glow", Stamps.Soft, p => (p.Rate, p.StartSpeed, p.StartSize, p.Life, p.Additive, p.StartColor) = (20, 0, (2, 3), 0.2f, 1, Color.Hex("5070ff").WithAlpha(0.5f)));
        Part(effect, "Sparks", Stamps.Spark, p =>
        {
            (p.Emitter, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Spin) = (Emitter.Dome, 50, (0.2f, 0.5f), (1, 4), (0.2f, 0.6f), (-300, 300));
            (p.Additive, p.StartColor, p.SizeOverLife, p.Pull) = (1, Color.Hex("b0c8ff"), Ramp.Shrink, new(0, -5, 0));
        });
    }

    static void Coins(SceneObject effect)
    {
        // The rim is 0.5 wide from the axis and bevelled to 0.4 above and below, which makes a
        // coin 0.14 thick.
        var coin = new MeshBuilder().Paint(Color.Hex("ffc830"), 0.25f).Lathe(10, (0.4f, -0.07f), (0.5f, -0.03f), (0.5f, 0.03f), (0.4f, 0.07f)).Build("Coin");
        Part(effect, "Coins", Stamps.Dot, p =>
        {
            // By speed and pull alone the fastest coin, 6 against 12, is back at its starting
            // height after one second. The shortest life is 1.6, so the coins come down before
            // they vanish.
            Burst(p, 22);
            (p.Mesh, p.Emitter, p.ShapeAngle, p.ShapeRadius, p.Life, p.StartSpeed) = (coin, Emitter.Cone, 28, 0.2f, (1.6f, 2.2f), (3, 6));
            (p.StartSize, p.Spin, p.Pull, p.Floor) = (0.34f, (-700, 700), new(0, -12, 0), 0.06f);
        });
        Part(effect, "Shine", Stamps.Spark, p => (p.Emitter, p.Rate, p.ShapeRadius, p.StartSpeed, p.StartSize, p.Life, p.Additive, p.StartColor, p.SizeOverLife) = (Emitter.Dome, 18, 1, 0.2f, (0.3f, 0.7f), 0.3f, 1, Color.Hex("fff0a0"), Ramp.Pop));
    }

    /// <summary>
    /// Rises by an upward pull rather than by its first speed, which the drag takes away. At 40 a
    /// second and lives of 0.8 to 1.4 there are 32 to 56 puffs at a time.
    /// </summary>
    static void Smoke(SceneObject effect) => Part(effect, "Smoke", Stamps.Puff, p =>
    {
        (p.Emitter, p.ShapeRadius, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Drag) = (Emitter.Disc, 0.4f, 40, (0.8f, 1.4f), (0.8f, 2), (0.4f, 0.9f), 2);
        (p.Pull, p.SizeOverLife, p.StartRotation) = (new(0, 2.4f, 0), new(0.3f, 1, 0.8f, 0), (-40, 40));
        p.ColorOverLife = Gradient.Of(Color.Hex("f0e8e0"), Color.Hex("b8b0c8"));
    });

    static void Slash(SceneObject effect) => Part(effect, "Slash", Stamps.Slash, p =>
    {
        // Lifts the whole effect to the height of a body. This adds to the place given by All, and
        // happens once because Part runs its settings once.
        effect.Transform.LocalPosition += new Vector3(0, 0.8f, 0);
        (p.Rate, p.Look, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.Spin) = (5, ParticleLook.Flat, 0.35f, 0, 3.4f, 0.7f, -260);
        p.ColorOverLife = Gradient.Of(Color.White, s_fire, s_ember.WithAlpha(0));
    });

    /// <summary>
    /// A dark disc at the bottom, turning arms over it and specks that are sucked in. Spin and
    /// orbit are both negative, so arms and specks are given the same sense of turning.
    /// </summary>
    static void Vortex(SceneObject effect)
    {
        // Additive is left alone here, unlike in the other two parts: so dark a colour added to
        // the picture would hardly show.
        Part(effect, "Dark", Stamps.Soft, p => (p.Look, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.StartColor, p.Order) = (ParticleLook.Flat, 8, 0.5f, 0, 3.6f, Color.Hex("14062a").WithAlpha(0.6f), -3));
        Part(effect, "Arms", Stamps.Slash, p =>
        {
            (p.Look, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Spin, p.Additive) = (ParticleLook.Flat, 14, 0.8f, 0, (1.4f, 3.6f), -360, 0.8f);
            (p.StartRotation, p.SizeOverLife, p.ColorOverLife) = ((0, 360), Ramp.Shrink, Gradient.Fade(s_void, 0.3f));
        });
        // The specks start 1.8 from the centre and cover 0.7 * 2 to 0.7 * 2.5, that is 1.4 to
        // 1.75, so they die just before they reach it. A longer life would carry them through to
        // the other side.
        Part(effect, "Drawn in", Stamps.Dot, p =>
        {
            (p.Emitter, p.ShapeRadius, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Orbit) = (Emitter.Inward, 1.8f, 50, 0.7f, (2, 2.5f), (0.06f, 0.14f), -220);
            (p.Additive, p.StartColor, p.SizeOverLife) = (1, Color.Hex("d8a0ff"), Ramp.Shrink);
        });
    }

    static void Heal(SceneObject effect)
    {
        // Five rings a second that live 0.8 seconds make about four at once; their fades overlap,
        // so the ring seems steady.
        Part(effect, "Ring", Stamps.Rune, p => (p.Look, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.ColorOverLife, p.Order) = (ParticleLook.Flat, 5, 0.8f, 0, 2.6f, 0.8f, Gradient.Fade(Color.Hex("60ff80").WithAlpha(0.6f), 0.4f), -2));
        // A cone with angle zero sends the rays straight up from a disc of radius 1 instead of
        // spreading them.
        Part(effect, "Rays", Stamps.Streak, p =>
        {
            (p.Emitter, p.ShapeRadius, p.ShapeAngle, p.Look, p.Rate, p.Life, p.StartSpeed, p.StartSize) = (Emitter.Cone, 1, 0, ParticleLook.Stretched, 40, (0.4f, 0.8f), (1.5f, 3), 0.16f);
            (p.Stretch, p.Additive, p.ColorOverLife) = (0.5f, 1, Gradient.Fade(Color.Hex("a0ffb0"), 0.3f));
        });
    }

    /// <summary>
    /// A bubble with plates circling it at the height of a body; the lift comes on top of the place
    /// given by All.
    /// </summary>
    static void Shield(SceneObject effect)
    {
        effect.Transform.LocalPosition += new Vector3(0, 0.9f, 0);
        Part(effect, "Bubble", Stamps.Bubble, p => (p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Additive, p.ColorOverLife) = (8, 0.5f, 0, 2.5f, 0.6f, Gradient.Fade(s_frost.WithAlpha(0.8f), 0.5f)));
        // The plates have no speed of their own and move by the orbit alone. Their ring of 1.3
        // lies just outside the bubble, which is 2.5 across.
        Part(effect, "Plates", Stamps.Diamond, p =>
        {
            (p.Emitter, p.ShapeRadius, p.Rate, p.Life, p.StartSpeed, p.StartSize, p.Orbit) = (Emitter.Ring, 1.3f, 14, 0.9f, 0, (0.25f, 0.5f), 160);
            (p.Additive, p.ColorOverLife) = (0.6f, Gradient.Fade(Color.Hex("c0f4ff"), 0.3f));
        });
    }
}
