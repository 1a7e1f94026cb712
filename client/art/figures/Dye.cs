namespace View;

/// <summary>The colours of a kind of creature, and what its element makes grow on it.</summary>
sealed record Dye(Color Skin, Color Light, Color Dark, Color Trim, Color Eye)
{
    public ElementType Element { get; init; }
    public float Glow { get; init; }

    public static readonly Dye Fire = Of("e8542a", "ffb347", "5a2028", "3a2430", "ffe27a", ElementType.Fire, 0.12f);
    public static readonly Dye Frost = Of("5ab4ea", "d4f4ff", "2a4a86", "e8f0fa", "eaffff", ElementType.Frost, 0.06f);
    public static readonly Dye Void = Of("8a4fd0", "d79cf5", "35204e", "241a3c", "ff7af0", ElementType.Void, 0.1f);

    public static Dye Of(string skin, string light, string dark, string trim, string eye, ElementType element = ElementType.NONE, float glow = 0) =>
        new(Color.Hex(skin), Color.Hex(light), Color.Hex(dark), Color.Hex(trim), Color.Hex(eye)) { Element = element, Glow = glow };

    /// <summary>The element stands in a creature's name; without one it has its own colours.</summary>
    public static Dye For(CharacterAsset asset, Dye own)
    {
        var name = asset.ToString();
        return name.Contains("Fire") ? Fire : name.Contains("Frost") ? Frost : name.Contains("Void") ? Void : own;
    }

    /// <summary>
    /// What tells an element by the outline alone: the top of the head burns, icicles stand on the shoulders, the void has
    /// horns. The top is seen from the bone of the head.
    /// </summary>
    public MeshBuilder Mark(MeshBuilder b, Rig rig, Vector3 top, float size)
    {
        if (Element != ElementType.Frost) return Grow(b.On(rig, "Head", top, new(Element == ElementType.Fire ? -14 : 0, 0, 0)), Element == ElementType.Void ? size * 1.2f : size);
        return b.Pair((way, side) =>
        {
            b.On(rig, $"Arm_{side}_001", new(0, 0.06f * size, 0), new(0, 0, -38 * way)).Paint(Color.Hex("c8f4ff"), 0.45f).Spike(new(0, 0, 0), new(0, size * 0.85f, 0), 0.22f * size, 4);
            b.Paint(Color.Hex("8ad8fa"), 0.35f).Spike(new(0, 0, 0.14f * size), new(0.2f * size * way, size * 0.5f, 0.3f * size), 0.16f * size, 4).Spike(new(0, 0, -0.14f * size), new(0.1f * size * way, size * 0.6f, -0.36f * size), 0.18f * size, 4);
        });
    }

    /// <summary>Icicles or rags around a hem; fire has none.</summary>
    public MeshBuilder Hem(MeshBuilder b, Rig rig, string bone, float radius, float height)
    {
        if (Element is ElementType.NONE or ElementType.Fire) return b;
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 7);
            b.On(rig, bone, new(0, height, 0)).Paint(Element == ElementType.Frost ? Color.Hex("c8f4ff") : Dark.Shade(i % 2 * 0.16f), Element == ElementType.Frost ? 0.4f : 0);
            b.Spike(new(sin * radius * 0.9f, 0.06f, cos * radius * 0.9f), new(sin * radius * 1.32f, -0.1f - i % 2 * 0.06f, cos * radius * 1.32f), 0.11f, 4);
        }
        return b;
    }

    /// <summary>Flames, ice or horns of the void on a place that the builder stands at, growing upwards.</summary>
    public MeshBuilder Grow(MeshBuilder b, float size)
    {
        switch (Element)
        {
            case ElementType.Fire:
                b.Paint(Color.Hex("ff6a1a"), 0.85f).Spike(new(0, -0.1f * size, 0), new(0.05f * size, size, -0.16f * size), 0.3f * size);
                b.Spike(new(0.22f * size, -0.1f * size, 0), new(0.4f * size, 0.62f * size, 0), 0.18f * size)
                    .Spike(new(-0.22f * size, -0.1f * size, 0), new(-0.36f * size, 0.72f * size, 0), 0.2f * size);
                return b.Paint(Color.Hex("ffe066"), 1).Spike(new(0, -0.05f * size, 0.1f * size), new(0.02f * size, 0.6f * size, 0.02f * size), 0.2f * size);
            case ElementType.Frost:
                b.Paint(Color.Hex("c8f4ff"), 0.45f).Spike(new(0, -0.1f * size, 0), new(0.04f * size, size, 0), 0.24f * size, 4);
                b.Paint(Color.Hex("8ad8fa"), 0.35f).Spike(new(0.16f * size, -0.1f * size, 0), new(0.5f * size, 0.6f * size, 0.1f * size), 0.18f * size, 4);
                return b.Spike(new(-0.16f * size, -0.1f * size, 0), new(-0.46f * size, 0.7f * size, -0.1f * size), 0.18f * size, 4);
            case ElementType.Void:
                foreach (var way in (ReadOnlySpan<int>)[1, -1])
                {
                    b.Paint(Color.Hex("2a1844")).Bar(new(0.16f * size * way, -0.1f * size, 0), new(0.48f * size * way, 0.34f * size, 0), 0.18f * size, 0.13f * size, 5);
                    b.Paint(Color.Hex("d65cff"), 0.8f).Spike(new(0.48f * size * way, 0.33f * size, 0), new(0.32f * size * way, 0.86f * size, 0.05f * size), 0.13f * size);
                }
                return b;
            default: return b;
        }
    }
}
