namespace View;

/// <summary>What covers trunk and upper arms. It takes the place of the hero's own shirt, so it has no holes.</summary>
static class Armour
{
    const int Sides = 10;

    static Rig Rig => HeroBody.Rig;

    public static void Cut(string kind, Tailor t)
    {
        Action<Tailor, MeshBuilder> cut = kind switch
        {
            "armor-shirt" => Shirt,
            "armor-patched" => Patched,
            "armor-vest" => Vest,
            "armor-robe" => Robe,
            "armor-mail" => Mail,
            "armor-coat" => Coat,
            "armor-spiked" => Spiked,
            "armor-overalls" => Overalls,
            "armor-plate" => Plate,
            "armor-apron" => Apron,
            "armor-hull" => Hull,
            "armor-suit" => Suit,
            _ => throw new KeyNotFoundException($"Nobody makes a \"{kind}\" for the chest."),
        };
        t.B.IsOpen = true;
        cut(t, t.B);
    }

    /// <summary>The trunk from hips to neck, wider than the bare one by a distance.</summary>
    static void Trunk(Tailor t, Color color, float wider = 0.015f)
    {
        var (hip, waist, middle, chest) = t.IsFemale ? (0.262f, 0.235f, 0.238f, 0.262f) : (0.25f, 0.27f, 0.288f, 0.305f);
        t.B.Paint(color).Tube(Rig, Sides, ("Hip", new(0, -0.06f, 0), hip + wider, 0.86f), ("LowerBack", new(0, 0.05f, 0), (waist + middle) / 2 + wider, 0.86f),
            ("UpperBack", new(0, 0.03f, 0), chest + wider, 0.84f), ("UpperBack", new(0, 0.13f, 0), 0.2f + wider, 0.9f), ("UpperBack", new(0, 0.19f, 0), 0.11f + wider, 1));
    }

    static void Sleeves(Tailor t, Color color, float width = 1, float low = 0.17f)
    {
        t.B.IsOpen = false;
        t.B.Pair((way, side) => t.B.Paint(color).Tube(Rig, 6, ($"Arm_{side}_001", new(-0.08f * way, 0.035f, 0), 0.1f),
            ($"Arm_{side}_001", new(0.01f * way, 0, 0), 0.135f * width), ($"Arm_{side}_001", new(0.045f * way, -low, 0), 0.115f * width)));
        t.B.IsOpen = true;
    }

    static void Belt(Tailor t, Color color, Color buckle)
    {
        var waist = t.IsFemale ? 0.275f : 0.3f;
        t.B.Paint(color).Tube(Rig, Sides, ("LowerBack", new(0, -0.035f, 0), waist, 0.88f), ("LowerBack", new(0, 0.045f, 0), waist + 0.005f, 0.88f));
        t.B.On(Rig, "LowerBack").Paint(buckle).Box(new(0, 0.005f, waist * 0.88f), new(0.12f, 0.1f, 0.05f), 0.9f);
    }

    /// <summary>What hangs below the belt all around.</summary>
    static void Skirt(Tailor t, Color color, float length, float flare) =>
        t.B.Paint(color).Tube(Rig, Sides, ("Hip", new(0, -length, 0), 0.27f + flare, 0.92f), ("Hip", new(0, 0.06f, 0), 0.285f, 0.88f));

    static void Sign(Tailor t, float height = 0.09f, float size = 0.2f, float lift = 0)
    {
        t.B.On(Rig, "MiddleBack");
        t.Badge(new(0, height, (t.IsFemale ? 0.245f : 0.268f) + lift), size, new(t.IsFemale ? 8 : 3, 0, 0));
    }

    static void Collar(Tailor t, Color color, float width = 0.2f) =>
        t.B.Paint(color).Tube(Rig, 8, ("UpperBack", new(0, 0.09f, 0), width + 0.08f, 0.88f), ("UpperBack", new(0, 0.205f, 0), width - 0.02f, 0.95f));

    static void Shirt(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Main);
        Skirt(t, t.Second, 0.1f, 0);
        Sleeves(t, t.Main.Shade(-0.05f), 1.05f);
        b.On(Rig, "UpperBack", new(0, 0.1f, 0.2f), new(-38, 0, 0)).Paint(t.Trim).Plate(0.03f, 0.01f, new(-0.08f, 0.06f), new(0.08f, 0.06f), new(0, -0.09f));
        Belt(t, Tailor.Leather, t.Trim);
        Sign(t);
    }

    static void Patched(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Main);
        t.Hem(t.Main.Shade(-0.1f), 8, 0.1f, 0.06f);
        Sleeves(t, t.Main.Shade(-0.06f), 1.08f, 0.14f);
        Belt(t, t.Second.Shade(-0.2f), t.Trim);
        foreach (var (x, y, turn, color) in new[] { (0.1f, 0.12f, 22f, t.Second), (-0.12f, 0.03f, -24f, t.Trim), (0.02f, -0.02f, 3f, t.Second) })
            b.On(Rig, "MiddleBack", new(x, y, 0.262f - MathF.Abs(x) * 0.25f), new(0, turn, turn / 3)).Paint(color).Box(default, new(0.12f, 0.1f, 0.03f), 0.95f);
        b.On(Rig, "MiddleBack", new(0.05f, 0.1f, -0.25f), new(0, 190, 8)).Paint(t.Second).Box(default, new(0.17f, 0.14f, 0.03f), 0.95f);
    }

    static void Vest(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Trim.Shade(-0.06f), 0.005f);
        Sleeves(t, t.Trim, 0.96f);
        t.Pair(way =>
        {
            // Two open halves over the shirt.
            b.On(Rig, "MiddleBack", new(0.145f * way, 0.03f, 0.215f), new(2, 30 * way, 0)).Paint(t.Main);
            b.Box(default, new(0.2f, 0.37f, 0.07f), 0.92f);
            b.On(Rig, "MiddleBack", new(0.25f * way, 0.03f, -0.01f)).Box(default, new(0.11f, 0.36f, 0.36f), 0.95f);
        });
        b.On(Rig, "MiddleBack", new(0, 0.03f, -0.23f)).Box(default, new(0.42f, 0.38f, 0.08f), 0.95f);
        Belt(t, t.Second, Tailor.Steel);
        foreach (var y in new[] { 0.14f, 0.05f }) b.On(Rig, "MiddleBack", new(0, y, 0.265f)).Paint(t.Second).Box(default, new(0.13f, 0.025f, 0.03f));
        b.On(Rig, "MiddleBack");
        t.Sign(new(0.15f, 0.09f, 0.255f), 0.12f, new(0, 30, 0));
    }

    static void Robe(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Main, 0.02f);
        Skirt(t, t.Main.Shade(-0.06f), 0.26f, 0.06f);
        b.Paint(t.Trim).Tube(Rig, Sides, ("Hip", new(0, -0.28f, 0), 0.34f, 0.92f), ("Hip", new(0, -0.23f, 0), 0.335f, 0.92f));
        Sleeves(t, t.Main, 1.15f, 0.19f);
        b.Pair((way, side) => b.Paint(t.Trim).Tube(Rig, 7, ($"Arm_{side}_002", new(0, 0.0f, 0), 0.14f), ($"Arm_{side}_001", new(0.04f * way, -0.14f, 0), 0.125f)));
        Collar(t, t.Trim, 0.24f);
        Belt(t, t.Trim.Shade(-0.1f), t.Second);
        Sign(t, 0.07f, 0.19f, 0.005f);
    }

    static void Mail(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Main);
        // Rows of scales, darker every other one.
        foreach (var (bone, y, width) in new[] { ("LowerBack", 0.075f, 0.292f), ("MiddleBack", 0.05f, t.IsFemale ? 0.272f : 0.31f), ("UpperBack", 0.0f, t.IsFemale ? 0.3f : 0.325f) })
            b.Paint(t.Second).Tube(Rig, Sides, (bone, new(0, y - 0.022f, 0), width, 0.86f), (bone, new(0, y + 0.018f, 0), width - 0.006f, 0.86f));
        t.Hem(t.Main.Shade(-0.08f), 6, 0.11f, 0.09f);
        Sleeves(t, t.Main.Shade(0.06f), 1.12f, 0.13f);
        Collar(t, t.Trim, 0.22f);
        Belt(t, t.Second, t.Trim);
        b.On(Rig, "UpperBack", new(0, 0.05f, 0.245f), new(-20, 0, 0)).Paint(t.Trim).Plate(0.04f, 0.015f, new(-0.15f, 0.07f), new(0.15f, 0.07f), new(0, -0.1f));
    }

    static void Coat(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Main);
        b.Paint(t.Main.Shade(-0.07f)).Tube(Rig, Sides, ("Hip", new(0, -0.22f, -0.02f), 0.33f, 0.92f), ("Hip", new(0, 0.08f, 0), 0.29f, 0.88f));
        Sleeves(t, t.Main, 1.1f, 0.19f);
        b.On(Rig, "UpperBack", new(0, 0.02f, 0.252f), new(-10, 0, 0)).Paint(t.Second).Plate(0.03f, 0.01f, new(-0.09f, 0.12f), new(0.09f, 0.12f), new(0, -0.13f));
        t.Pair(way =>
        {
            b.On(Rig, "UpperBack", new(0.085f * way, 0.02f, 0.262f), new(-10, 14 * way, 24 * way)).Paint(t.Trim).Box(default, new(0.065f, 0.25f, 0.035f), 1.3f);
            foreach (var y in new[] { 0.015f, -0.075f }) b.On(Rig, "MiddleBack", new(0.07f * way, y, 0.285f)).Ball(default, new(0.028f, 0.028f, 0.02f), 4, 3);
        });
        Collar(t, t.Trim.Shade(-0.05f), 0.2f);
        b.On(Rig, "Hip", new(0, -0.08f, 0.29f), new(-10, 0, 0)).Paint(t.Second.Shade(-0.25f)).Box(default, new(0.05f, 0.28f, 0.03f), 0.4f);
        b.On(Rig, "UpperBack");
        t.Sign(new(0.19f, -0.04f, 0.235f), 0.11f, new(0, 34, 0));
    }

    /// <summary>A breastplate with pauldrons, a belt and a skirt.</summary>
    static void Plate(Tailor t, MeshBuilder b) => Plated(t, b, 0.19f);

    static void Plated(Tailor t, MeshBuilder b, float pads)
    {
        Trunk(t, t.Main, 0.025f);
        t.Hem(t.Second, 7, 0.12f, 0.06f, 0.07f);
        Sleeves(t, t.Second.Shade(-0.1f), 0.95f);
        b.Pair((way, side) =>
        {
            b.On(Rig, $"Arm_{side}_001", new(0.03f * way, 0.05f, 0), new(0, 0, -18 * way)).Paint(t.Main.Shade(0.05f)).Lathe(7, (pads, -0.06f), (pads * 0.8f, 0.07f), (0, 0.13f));
            b.Paint(t.Trim).Lathe(7, (pads + 0.015f, -0.12f), (pads + 0.005f, -0.06f));
        });
        Collar(t, t.Trim, 0.2f);
        Belt(t, t.Trim, t.Second);
        Sign(t, 0.1f, 0.21f, 0.012f);
    }

    static void Spiked(Tailor t, MeshBuilder b)
    {
        Plated(t, b, 0.17f);
        b.Pair((way, side) =>
        {
            b.On(Rig, $"Arm_{side}_001").Paint(t.Trim).Bar(new(0.03f * way, 0.14f, 0), new(0.16f * way, 0.4f, 0), 0.07f, 0, 5);
            b.Bar(new(0.13f * way, 0.07f, 0), new(0.33f * way, 0.2f, 0), 0.06f, 0, 5);
        });
    }

    static void Overalls(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Second);
        Sleeves(t, t.Second.Shade(-0.05f), 1.06f);
        Skirt(t, t.Main, 0.1f, 0);
        b.Paint(t.Main).Tube(Rig, Sides, ("LowerBack", new(0, -0.06f, 0), 0.293f, 0.88f), ("LowerBack", new(0, 0.07f, 0), 0.298f, 0.88f));
        b.On(Rig, "MiddleBack", new(0, 0.05f, 0.262f)).Box(default, new(0.3f, 0.25f, 0.05f), 0.85f);
        b.Paint(t.Main.Shade(-0.15f)).Box(new(0, 0, 0.03f), new(0.14f, 0.1f, 0.02f));
        t.Pair(way =>
        {
            b.On(Rig, "UpperBack").Paint(t.Main.Shade(-0.08f)).Bar(new(0.12f * way, 0, 0.26f), new(0.15f * way, 0.14f, 0.06f), 0.035f, 0.035f, 4).Bar(new(0.15f * way, 0.14f, 0.06f), new(0.1f * way, -0.08f, -0.27f), 0.035f, 0.035f, 4);
            b.Paint(t.Trim).Ball(new(0.12f * way, 0.02f, 0.275f), new(0.035f, 0.035f, 0.025f), 5, 3);
        });
    }

    static void Apron(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Second);
        Sleeves(t, t.Second.Shade(0.08f), 1.08f, 0.14f);
        b.On(Rig, "MiddleBack", new(0, 0.05f, 0.258f), new(-2, 0, 0)).Paint(t.Main).Box(default, new(0.34f, 0.3f, 0.06f), 0.72f);
        b.On(Rig, "Hip", new(0, -0.04f, 0.262f), new(-8, 0, 0)).Paint(t.Main.Shade(-0.05f)).Box(default, new(0.42f, 0.36f, 0.05f), 0.9f);
        Belt(t, t.Trim.Shade(-0.25f), t.Trim);
        t.Pair(way => b.On(Rig, "UpperBack").Paint(t.Trim.Shade(-0.25f)).Bar(new(0.11f * way, 0.05f, 0.25f), new(0.07f * way, 0.19f, 0.04f), 0.025f, 0.025f, 4));
        Sign(t, 0.06f, 0.18f, 0.025f);
    }

    static void Hull(Tailor t, MeshBuilder b)
    {
        b.On(Rig, "MiddleBack", new(0, 0.02f, 0)).Paint(t.Main).Lathe(Sides, (0.24f, -0.3f), (0.34f, -0.16f), (0.375f, 0.02f), (0.34f, 0.2f), (0.2f, 0.31f));
        b.Paint(t.Second).Lathe(Sides, (0.383f, -0.02f), (0.383f, 0.05f));
        b.On(Rig, "MiddleBack", new(0, 0.04f, 0.32f), new(90, 0, 0)).Paint(t.Second).Lathe(8, (0.17f, 0), (0.17f, 0.09f), (0.12f, 0.11f))
            .Paint(t.Trim, 0.55f).Lathe(8, (0.12f, 0.1f), (0.06f, 0.13f), (0, 0.135f));
        Sleeves(t, t.Second.Shade(-0.1f), 0.95f);
        b.Pair((way, side) => b.On(Rig, $"Arm_{side}_001", new(0.02f * way, 0.03f, 0)).Paint(t.Second).Ball(default, new(0.18f, 0.15f, 0.18f), 7, 4));
        b.On(Rig, "UpperBack").Paint(t.Second).Lathe(8, (0.26f, 0.1f), (0.24f, 0.19f));
        for (var i = -1; i <= 1; i++)
        {
            var (sin, cos) = MathF.SinCos(i);
            b.On(Rig, "MiddleBack", new(sin * 0.35f, -0.13f, cos * 0.35f)).Paint(t.Second.Shade(0.3f)).Ball(default, new(0.025f, 0.025f, 0.025f), 4, 3);
        }
    }

    static void Suit(Tailor t, MeshBuilder b)
    {
        Trunk(t, t.Main, 0.02f);
        Skirt(t, t.Main.Shade(-0.08f), 0.1f, 0.01f);
        Sleeves(t, t.Main.Shade(0.04f), 1.15f, 0.19f);
        b.Paint(t.Trim).Tube(Rig, 9, ("UpperBack", new(0, 0.07f, 0), 0.27f, 0.95f), ("UpperBack", new(0, 0.14f, 0), 0.29f, 0.95f), ("UpperBack", new(0, 0.2f, 0), 0.2f, 0.95f));
        t.Pair(way => b.On(Rig, "MiddleBack").Paint(t.Second).Bar(new(0.2f * way, 0.17f, 0.2f), new(-0.16f * way, -0.1f, 0.25f), 0.03f, 0.03f, 4));
        Belt(t, t.Second, t.Trim);
        Sign(t, 0.04f, 0.17f, 0.03f);
    }
}
