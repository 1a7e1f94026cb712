/*
 * Builds hair and beards as scene objects with an Accessory. BuildHair asks Front, Back and Top
 * for the cut of each piece, where null means that the piece stays empty, and a ponytail gets a
 * swinging tail on a Drape besides. BuildBeard makes one mesh on a bone of the hero's rig. Meshes
 * go through Gear.Shared, so the cutting methods run only when no mesh of that name is stored yet.
 */
namespace View;

/// <summary>
/// Hair and beards, in white: their colour comes from their material. The middle of the head is the origin of hair, which
/// comes in three pieces, so that it fits under hats; beards hang on the hero's bones.
/// </summary>
static class Hair
{
    /// <summary>
    /// Two shades that differ by 0.13, so that neighbouring locks stay apart when a material lends
    /// them one colour.
    /// </summary>
    static readonly Color s_light = Color.White, s_dark = Color.White.Shade(-0.13f);

    /// <summary>
    /// The array holds front, back and top in this order, even where a piece has no mesh. An
    /// unknown kind does not throw here, unlike a beard: it gets the middle cap from Back and
    /// nothing else.
    /// </summary>
    public static SceneObject BuildHair(string name, string kind)
    {
        var hair = new SceneObject(name);
        var accessory = hair.Add<Accessory>();
        accessory.ExtraMeshFilters = [Piece("front", Front(kind)), Piece("back", Back(kind)), Piece("top", Top(kind))];
        if (kind != "hair-ponytail") return hair;

        accessory.SocketId = nameof(AccessorySocketType.HairTop);
        var drape = new Drape(new(0, 0.26f, -0.3f), new(0, -0.15f, -0.06f));
        // The mesh is bent to the drape of the hair that first needs it, then shared. Later hair
        // has a drape of its own, which fits only because top and step are the same constants.
        accessory.Renderer = drape.Show(hair, Gear.Shared(name + "_tail", null, () => Tail(drape)));
        return hair;

        MeshRenderer Piece(string part, Action<Tailor>? cut)
        {
            // The part belongs to the name in the store; without it the three pieces would get one
            // mesh.
            var piece = Gear.Show(new(part, hair.Transform), cut == null ? null : Gear.Shared($"{name}_{part}", null, () =>
            {
                // The tailor is needed for its builder and its shells; the maker's colours are not
                // used by the cuts below.
                var tailor = new Tailor(Maker.Find("Hair"));
                cut(tailor);
                return tailor.B.Build(name);
            }));
            // This renderer does not draw. The mesh is reached through ExtraMeshFilters.
            piece.Enabled = false;
            return piece;
        }
    }

    static Action<Tailor>? Front(string kind) => kind switch
    {
        "hair-classic" => t => Fringe(t.B),
        "hair-bun" or "hair-ponytail" => t => Parting(t.B),
        _ => null,
    };

    /// <summary>
    /// The two numbers are how low the nape lies and how wide the cap is: classic hair reaches down
    /// to -0.27, short hair only to -0.1.
    /// </summary>
    static Action<Tailor>? Back(string kind) => kind switch
    {
        "hair-bald" or "hair-mohawk" => null,
        "hair-classic" => t => Cap(t, -0.27f, 0.365f),
        "hair-short" or "hair-spiky" => t => Cap(t, -0.1f, 0.352f),
        _ => t => Cap(t, -0.16f, 0.355f),
    };

    static Action<Tailor>? Top(string kind) => kind switch
    {
        "hair-bun" => t => t.B.Paint(s_light).Ball(new(0, 0.41f, -0.1f), new(0.15f, 0.14f, 0.15f), 8, 5).Paint(s_dark).Lathe(8, (0.1f, 0.3f), (0.12f, 0.34f)),
        "hair-ponytail" => t => t.B.Paint(s_dark).Ball(new(0, 0.24f, -0.31f), new(0.08f, 0.08f, 0.07f), 7, 4),
        "hair-spiky" => t => Spikes(t.B),
        "hair-mohawk" => t => Mohawk(t.B),
        _ => null,
    };

    /// <summary>Hair over the skull, from the brow to the nape.</summary>
    static void Cap(Tailor t, float nape, float radius)
    {
        // The hairline rises towards the brow: rings lean back.
        t.B.At(new(0, 0.02f, -0.012f), new(-24, 0, 0), new Vector3(1, 1, 0.97f));
        // Rings scale with the radius but their heights are fixed. The last has radius 0, which
        // closes the crown.
        t.B.Paint(s_light).Lathe(10, (radius * 0.93f, 0.02f), (radius, 0.09f), (radius * 0.86f, 0.22f), (radius * 0.5f, 0.325f), (0, 0.355f));
        // Down the back and behind the ears.
        t.B.At(new(0, 0, -0.015f));
        t.Shell(s_dark, s_dark, 8, (radius * 0.97f, nape, 104), (radius * 1.02f, (nape + 0.12f) / 2, 98), (radius * 0.98f, 0.13f, 84));
        // Locks that thin out towards the neck.
        foreach (var (turn, length) in new[] { (-46f, 0.1f), (-16f, 0.17f), (16f, 0.14f), (46f, 0.11f) })
        {
            // Zero degrees looks along z, so 180 is straight back and turn swings to either side
            // of it.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(180 + turn));
            var root = new Vector3(sin * radius * 0.86f, nape + 0.06f, cos * radius * 0.86f);
            // The root starts 0.06 above the nape and the tip takes that back, so length is what
            // hangs below the nape: -0.27 + 0.06 - 0.17 - 0.06 gives -0.44.
            t.B.Paint(turn < 0 ? s_dark : s_dark.Shade(0.06f)).Bar(root, root * new Vector3(0.6f, 1, 0.74f) - new Vector3(0, length + 0.06f, 0), 0.11f, 0.012f, 5);
        }
        t.B.At(default);
    }

    /// <summary>A wave that sweeps over the brow to one side.</summary>
    static void Fringe(MeshBuilder b)
    {
        b.Paint(s_light).At(new(0.05f, 0.25f, 0.235f), new(-34, 6, -13)).Box(default, new(0.5f, 0.17f, 0.17f), 0.72f, 0.05f);
        b.Paint(s_dark).At(new(-0.21f, 0.2f, 0.2f), new(-26, -38, 30)).Box(default, new(0.22f, 0.14f, 0.12f), 0.7f, 0.035f);
        b.At(default);
    }

    static void Parting(MeshBuilder b)
    {
        foreach (var way in new[] { 1, -1 })
        {
            b.Paint(way > 0 ? s_light : s_dark).At(new(0.15f * way, 0.215f, 0.2f), new(-30, 30 * way, -24 * way)).Ball(default, new(0.2f, 0.085f, 0.1f), 8, 4);
            // The tilted frame of the ball must go first: the strand is measured from the middle
            // of the head.
            b.At(default).Bar(new(0.315f * way, 0.15f, 0.12f), new(0.335f * way, -0.12f, 0.12f), 0.06f, 0.01f, 5);
        }
    }

    static void Spikes(MeshBuilder b)
    {
        foreach (var (x, y, z, length) in new[] { (0f, 0.3f, 0.14f, 0.3f), (0.16f, 0.27f, 0.1f, 0.26f), (-0.16f, 0.27f, 0.1f, 0.26f), (0f, 0.33f, -0.08f, 0.32f), (0.2f, 0.24f, -0.1f, 0.28f), (-0.2f, 0.24f, -0.1f, 0.28f), (0.1f, 0.2f, -0.25f, 0.26f), (-0.1f, 0.2f, -0.25f, 0.26f) })
        {
            var root = new Vector3(x, y, z);
            // Starting at 0.8 of the root hides the foot inside the cap. The tip goes outwards and
            // a little up: root (0, 0.3, 0.14) with length 0.3 ends near (0, 0.575, 0.26).
            b.Paint(x >= 0 ? s_light : s_dark).Bar(root * 0.8f, root + Vector3.Normalize(root + new Vector3(0, 0.16f, 0.06f)) * length, 0.12f, 0, 5);
        }
    }

    static void Mohawk(MeshBuilder b)
    {
        for (var i = 0; i < 7; i++)
        {
            // Angles run from 42 degrees over the brow to 168 at the back. The spikes at i 2 and 3
            // are longest, reaching 0.6075; the last reaches 0.5325.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(42 + i * 21));
            var way = new Vector3(0, sin, cos);
            b.Paint(i % 2 == 0 ? s_light : s_dark).Bar(way * 0.27f, way * (0.62f - MathF.Abs(i - 2.5f) * 0.025f), 0.085f, 0.012f, 5);
        }
    }

    static Mesh Tail(Drape drape)
    {
        var b = new MeshBuilder();
        // Must come before the first shape, since only shapes made afterwards are bound to the
        // bones.
        drape.Hang(b);
        // A unit vector, so the numbers below are plain lengths. The tip at 0.52 lies over three
        // steps down, where Hang's clamp still binds it to the last two bones.
        Vector3 way = Vector3.Normalize(drape.Step), from = drape.Top + new Vector3(0, 0.01f, -0.04f);
        b.Paint(s_dark).Bar(from, from + way * 0.14f, 0.05f, 0.11f, 6)
            .Paint(s_light).Bar(from + way * 0.14f, from + way * 0.3f, 0.11f, 0.1f, 6).Bar(from + way * 0.3f, from + way * 0.52f, 0.1f, 0.01f, 6);
        return b.Build("Tail");
    }

    public static SceneObject BuildBeard(string name, string kind)
    {
        var beard = new SceneObject(name);
        beard.Add<Accessory>().SocketId = nameof(AccessorySocketType.FacialHair);
        Gear.Show(beard, Gear.Shared(name, null, () =>
        {
            var builder = new MeshBuilder { Foot = 0.15f };
            // Called once: no beard shape calls At or On, so their coordinates count from this
            // bone.
            builder.On(HeroBody.Rig, "Helmet");
            Beard(builder, kind);
            return builder.Build(name);
        })).Enabled = false;
        return beard;
    }

    static void Beard(MeshBuilder b, string kind)
    {
        switch (kind)
        {
            case "beard-chops":
                Cheeks(b, 0.105f);
                break;
            case "beard-full":
                Cheeks(b, 0.1f);
                Chin(b, new(0, -0.31f, 0.15f), new(0.24f, 0.15f, 0.19f));
                Moustache(b, 0.17f, -0.03f, 0.05f);
                break;
            case "beard-goatee":
                Chin(b, new(0, -0.3f, 0.22f), new(0.09f, 0.1f, 0.08f));
                Moustache(b, 0.13f, -0.05f, 0.034f);
                break;
            case "beard-handlebar":
                Moustache(b, 0.19f, -0.02f, 0.045f);
                // The curl begins at y -0.115, where the moustache ends: -0.095 - 0.02. If the
                // drop changes, this has to move too. It sets no paint and keeps the last one.
                b.Pair((way, _) => b.Bar(new(0.18f * way, -0.115f, 0.29f), new(0.27f * way, -0.01f, 0.27f), 0.04f, 0.005f, 5));
                break;
            case "beard-pike":
                b.Paint(s_light).Bar(new(0, -0.24f, 0.22f), new(0, -0.6f, 0.3f), 0.13f, 0, 6);
                Moustache(b, 0.14f, -0.04f, 0.035f);
                break;
            case "beard-preacher":
                Cheeks(b, 0.08f);
                Chin(b, new(0, -0.33f, 0.14f), new(0.24f, 0.13f, 0.18f));
                break;
            case "beard-walrus":
                b.Pair((way, _) => b.Paint(way > 0 ? s_light : s_dark).Bar(new(0.01f * way, -0.1f, 0.34f), new(0.15f * way, -0.19f, 0.3f), 0.065f, 0.07f, 6).Bar(new(0.15f * way, -0.19f, 0.3f), new(0.18f * way, -0.33f, 0.26f), 0.07f, 0.01f, 6));
                break;
            // Thrown while the mesh is being made, so nothing is stored under the name and the
            // next attempt throws again.
            default: throw new KeyNotFoundException($"Nobody grows a \"{kind}\".");
        }
    }

    static void Cheeks(MeshBuilder b, float width) => b.Pair((way, _) => b.Paint(way > 0 ? s_light : s_dark)
        .Bar(new(0.31f * way, 0.08f, 0.08f), new(0.245f * way, -0.16f, 0.13f), 0.04f, width, 6).Bar(new(0.245f * way, -0.16f, 0.13f), new(0.15f * way, -0.29f, 0.18f), width, 0.05f, 6));

    static void Chin(MeshBuilder b, Vector3 place, Vector3 size) => b.Paint(s_light).Ball(place, size, 8, 5);

    /// <summary>
    /// The halves start 0.005 from the middle and thin to half. For 0.17, -0.03 and 0.05 the tip is
    /// at x 0.17, y -0.125, with radius 0.025.
    /// </summary>
    static void Moustache(MeshBuilder b, float wide, float drop, float thick) => b.Pair((way, _) => b.Paint(way > 0 ? s_light : s_dark)
        .Bar(new(0.005f * way, -0.095f, 0.335f), new(wide * way, -0.095f + drop, 0.285f), thick, thick * 0.5f, 5));
}
