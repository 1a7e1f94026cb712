/*
 * Cuts the meshes that cover forearms and hands. Gear hands Cut or CutOne a pattern name and a new
 * Tailor; Find turns the name into a pattern method, which adds painted shapes to the tailor's
 * mesh builder, and Gear builds the mesh afterwards. Every pattern starts with a sleeve and lays
 * wider cuffs over it, then adds a hand or a fist, placed from bones of the hero's rig. The side
 * picks the bone, and way, 1 for "Right", flips x and the turns so that one pattern serves both
 * arms.
 */
namespace View;

/// <summary>What covers forearms and hands, in place of the hero's own sleeves and gloves.</summary>
static class Gloves
{
    /// <summary>
    /// The common hand size. Patterns pass it scaled, such as 1.05 for a gauntlet, which gives
    /// 0.1344.
    /// </summary>
    const float Size = 0.128f;

    static Rig Rig => HeroBody.Rig;

    /// <summary>
    /// The pattern is looked up before the builder is touched, so an unknown kind throws with
    /// nothing made. Pair then supplies way and side to the same pattern.
    /// </summary>
    public static void Cut(string kind, Tailor t)
    {
        var cut = Find(kind);
        t.B.IsOpen = true;
        t.B.Pair((way, side) => cut(t, t.B, way, side));
    }

    /// <summary>One alone: worn, the two are an arm's length apart.</summary>
    public static void CutOne(string kind, Tailor t)
    {
        // Set before the pattern runs, as in Cut, so that it holds for its shapes. Gear stores
        // this mesh under a name ending in "_one", apart from the pair.
        t.B.IsOpen = true;
        Find(kind)(t, t.B, 1, "Right");
    }

    static Action<Tailor, MeshBuilder, int, string> Find(string kind) => kind switch
    {
        "glove-bracer" => Bracer,
        "glove-cloth" => Cloth,
        "glove-wraps" => Wraps,
        "glove-gauntlet" => Gauntlet,
        "glove-mitt" => Mitt,
        "glove-claws" => Claws,
        "glove-fist" => IronFist,
        "glove-tentacles" => Tentacles,
        _ => throw new KeyNotFoundException($"Nobody makes a \"{kind}\" for the hands."),
    };

    /// <summary>
    /// Offsets and radii are multiples of size, so a scaled hand keeps its proportions. The thumb
    /// reuses the frame and paint of the palm: at 0.128 and way 1 it sits at x -0.064, on the inner
    /// side.
    /// </summary>
    static void Hand(MeshBuilder b, Color color, int way, string side, float size = Size)
    {
        b.On(Rig, $"Hand_{side}_001", new(0, -0.55f * size, 0.1f * size)).Paint(color).Ball(default, new Vector3(0.95f, 1, 1.05f) * size, 7, 4);
        b.Ball(new Vector3(-0.5f * way, 0.1f, 0.75f) * size, new Vector3(0.38f, 0.54f, 0.38f) * size, 4, 3);
    }

    /// <summary>A sleeve from the elbow down.</summary>
    static void Sleeve(MeshBuilder b, Color color, int way, string side, float width = 0.085f) => b.Paint(color).Tube(Rig, 6,
        ($"Arm_{side}_001", new(0.05f * way, -0.15f, 0), 0.08f), ($"Arm_{side}_002", width), ($"Hand_{side}_001", new(0, 0.01f, 0), width * 0.95f));

    /// <summary>A cuff on the forearm: its width at the elbow and at the wrist.</summary>
    static void Cuff(MeshBuilder b, Color color, int way, string side, float upper, float lower, float from = -0.03f, float to = -0.19f) => b.Paint(color).Tube(Rig, 7,
        ($"Arm_{side}_002", new(-from * 0.15f * way, from, 0), upper), ($"Arm_{side}_002", new(-to * 0.15f * way, to, 0), lower));

    /// <summary>
    /// The frame must be set first, because the tailor's sign is placed within it. Width tells how
    /// far out it stands: 0.128 gives x 0.133, and the turn of 78 degrees makes it face away from
    /// the arm.
    /// </summary>
    static void Sign(Tailor t, int way, string side, float width, float size = 0.13f)
    {
        t.B.On(Rig, $"Arm_{side}_002", new((width + 0.005f) * way, -0.1f, 0.02f), new(0, 78 * way, 0));
        t.Sign(new(0, 0, 0.012f), size);
    }

    static void Bracer(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Second.Shade(-0.1f), way, side, 0.08f);
        Cuff(b, t.Main, way, side, 0.135f, 0.105f, -0.02f, -0.185f);
        // Trim has to be wider than the cuff beneath or it would vanish inside: 0.145 against at
        // most 0.135 at the elbow, 0.12 against about 0.108 at the wrist.
        Cuff(b, t.Trim, way, side, 0.145f, 0.145f, -0.005f, -0.04f);
        Cuff(b, t.Trim, way, side, 0.12f, 0.118f, -0.17f, -0.2f);
        Hand(b, Tailor.Leather, way, side, Size * 0.95f);
        Sign(t, way, side, 0.11f);
    }

    static void Cloth(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Main.Shade(-0.08f), way, side);
        Cuff(b, t.Trim, way, side, 0.118f, 0.115f, -0.05f, -0.18f);
        // Wider than the trim cuff but shorter, so the trim still shows above and below it.
        Cuff(b, t.Second, way, side, 0.124f, 0.123f, -0.09f, -0.14f);
        Hand(b, t.Main, way, side, Size);
    }

    static void Wraps(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Main.Shade(-0.1f), way, side, 0.088f);
        // Four rings lie 0.043 apart but are only 0.035 long: the first runs from -0.02 to -0.055,
        // the next from -0.063. The narrower sleeve shows through the gaps.
        for (var i = 0; i < 4; i++) Cuff(b, i % 2 == 0 ? t.Main : t.Main.Shade(-0.18f), way, side, 0.108f - i % 2 * 0.006f, 0.1f, -0.02f - i * 0.043f, -0.055f - i * 0.043f);
        Hand(b, t.Main, way, side, Size);
        b.On(Rig, $"Hand_{side}_001", new(0.1f * way, 0.04f, -0.03f), new(0, 90, 30))
            .Paint(t.Trim).Plate(0.025f, 0.01f, new(-0.03f, 0.02f), new(0.03f, 0.02f), new(0.05f, -0.16f), new(0, -0.12f), new(-0.03f, -0.18f));
    }

    static void Gauntlet(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Second.Shade(-0.1f), way, side, 0.08f);
        Cuff(b, t.Main, way, side, 0.165f, 0.105f, -0.02f, -0.19f);
        Cuff(b, t.Trim, way, side, 0.176f, 0.168f, 0, -0.035f);
        Hand(b, t.Main.Shade(0.05f), way, side, Size * 1.05f);
        b.On(Rig, $"Hand_{side}_001", new(0, -0.075f, 0.115f)).Paint(t.Trim).Box(default, new(0.2f, 0.05f, 0.07f));
        Sign(t, way, side, 0.128f);
    }

    static void Mitt(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Second, way, side, 0.085f);
        // Cuff takes two widths only; this one swells from 0.1 to 0.145 and narrows again, so it
        // needs a tube of its own.
        b.Paint(t.Trim).Tube(Rig, 7,
            ($"Arm_{side}_002", new(0.015f * way, -0.07f, 0), 0.1f),
            ($"Arm_{side}_002", new(0.02f * way, -0.12f, 0), 0.145f),
            ($"Arm_{side}_002", new(0.03f * way, -0.19f, 0), 0.12f));
        b.On(Rig, $"Hand_{side}_001", new(0, -0.09f, 0.02f)).Paint(t.Main).Ball(default, new(0.14f, 0.155f, 0.15f), 7, 4).Ball(new(-0.07f * way, 0.01f, 0.12f), new(0.05f, 0.08f, 0.055f), 4, 3);
        // The frame moves out by 0.14, the radius of the mitten, so the sign needs no offset of
        // its own.
        b.On(Rig, $"Hand_{side}_001", new(0.14f * way, -0.08f, 0.02f), new(0, 88 * way, 0));
        t.Sign(default, 0.12f);
    }

    static void Claws(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Second, way, side, 0.088f);
        Cuff(b, t.Second, way, side, 0.14f, 0.11f, -0.02f, -0.18f);
        Cuff(b, t.Trim, way, side, 0.148f, 0.146f, -0.005f, -0.035f);
        Hand(b, t.Main, way, side, Size * 1.05f);
        // Tips spread by 1.3, from x 0.07 to 0.091, while the middle claw stays straight. The end
        // radius of 0 makes a point.
        foreach (var x in new[] { -0.07f, 0, 0.07f }) b.On(Rig, $"Hand_{side}_001").Paint(t.Trim).Bar(new(x, -0.09f, 0.11f), new(x * 1.3f, -0.17f, 0.3f), 0.035f, 0, 4);
    }

    static void IronFist(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Second, way, side, 0.08f);
        Cuff(b, t.Second, way, side, 0.14f, 0.14f, -0.04f, -0.17f);
        for (var i = 0; i < 2; i++)
        {
            // Way turns the sign of the sine but not of the cosine, so the studs are mirrored. The
            // first on the right sits at x 0.015 + 0.054 and z 0.129.
            var (sin, cos) = MathF.SinCos(way * (0.4f + i));
            b.On(Rig, $"Arm_{side}_002", new(0.015f * way + sin * 0.14f, -0.105f, cos * 0.14f)).Paint(t.Trim, 0.5f).Ball(default, new(0.026f, 0.026f, 0.026f), 4, 3);
        }
        b.On(Rig, $"Hand_{side}_001", new(0, -0.09f, 0.02f)).Paint(t.Main).Box(default, new(0.26f, 0.24f, 0.24f), 0.95f, 0.035f);
        // On is not called again: knuckles and thumb are measured from the middle of the fist.
        foreach (var x in new[] { -0.08f, 0, 0.08f }) b.Paint(t.Main.Shade(0.12f)).Box(new(x, -0.03f, 0.13f), new(0.065f, 0.14f, 0.07f), 1, 0);
        b.Paint(t.Main.Shade(-0.12f)).Box(new(-0.13f * way, 0.02f, 0.07f), new(0.07f, 0.09f, 0.15f), 1, 0);
    }

    static void Tentacles(Tailor t, MeshBuilder b, int way, string side)
    {
        Sleeve(b, t.Second, way, side, 0.09f);
        Cuff(b, t.Second, way, side, 0.13f, 0.125f, -0.03f, -0.18f);
        Cuff(b, t.Trim, way, side, 0.137f, 0.135f, -0.02f, -0.045f);
        Hand(b, t.Main, way, side, Size);
        for (var i = 0; i < 4; i++)
        {
            // The half step puts the tentacles at 45, 135, 225 and 315 degrees. Those places
            // mirror each other in x, so way is not needed. Both bars share the bend and its
            // radius of 0.038, which closes the joint.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / 4);
            Vector3 from = new(sin * 0.08f, -0.02f, cos * 0.08f), bend = new(sin * 0.19f, -0.1f, cos * 0.19f), tip = new(sin * 0.17f, -0.24f, cos * 0.17f + 0.03f);
            b.On(Rig, $"Hand_{side}_001").Paint(t.Main.Shade(i % 2 * 0.1f)).Bar(from, bend, 0.045f, 0.038f, 4).Bar(bend, tip, 0.038f, 0.01f, 4);
        }
    }
}
