namespace View;

/// <summary>
/// A round head or belly with a face on it. What sits there is placed by the way in which it looks out, so nothing floats
/// or drowns. Eyes hang on the bone "Eyes", where there is one, and so can close.
/// </summary>
readonly record struct Globe(Rig Rig, string Bone, Vector3 Center, Vector3 Radii)
{
    public static readonly Color Ink = Color.Hex("241c30");

    public MeshBuilder Carve(MeshBuilder b, Color color, int sides = 12, int rings = 8, Func<Vector3, Color?>? pattern = null, float glow = 0)
    {
        (b.IsRound, b.Pattern) = (true, pattern);
        b.On(Rig, Bone).Paint(color, glow).Ball(Center, Radii, sides, rings);
        (b.IsRound, b.Pattern) = (false, null);
        return b;
    }

    /// <summary>Stands the builder on the surface: z looks out, y up. Angles in degrees, outward from ahead and up from level.</summary>
    public MeshBuilder At(MeshBuilder b, float outward, float up, float roll = 0, float lift = 0)
    {
        var way = Motion.Way(outward, up, 1);
        b.On(Rig, Bone);
        b.Place = Matrix4x4.CreateFromQuaternion(Rotations.Look(Vector3.Normalize(way / Radii)) * Rotations.Euler(0, 0, roll)) * Matrix4x4
            .CreateTranslation(Rig.PlaceOf(Bone) + Center + way * (Radii + new Vector3(lift)));
        return b;
    }

    /// <summary>The same for what closes with the eyes.</summary>
    public MeshBuilder AtEye(MeshBuilder b, float outward, float up)
    {
        At(b, outward, up);
        if (Rig.Has("Eyes")) b.Bone = Rig["Eyes"];
        return b;
    }

    /// <summary>A pair of dark, wet eyes.</summary>
    public MeshBuilder Beads(MeshBuilder b, float outward, float up, float size, float tall = 1.25f)
    {
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            AtEye(b, outward * way, up).Paint(Ink).Dome(default, new(size, size * tall, size * 0.5f), 9);
            b.Paint(Color.White, 1).Dome(new(size * 0.3f, size * tall * 0.42f, size * 0.32f), new(size * 0.36f, size * 0.4f, size * 0.22f), 5);
            b.Dome(new(-size * 0.32f, -size * tall * 0.4f, size * 0.32f), new Vector3(size * 0.17f), 4);
        }
        return b;
    }

    /// <summary>A pair of white eyes that look ahead.</summary>
    public MeshBuilder Eyes(MeshBuilder b, float outward, float up, float size, Color? iris = null, float tall = 1.15f, float inward = 0.16f, float glow = 0.25f)
    {
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            var x = -inward * way * size;
            AtEye(b, outward * way, up).Paint(Color.White, glow).Dome(default, new(size, size * tall, size * 0.5f), 10);
            if (iris is { } color) b.Paint(color, 0.2f).Dome(new(x, 0, size * 0.24f), new(size * 0.7f, size * 0.8f * tall, size * 0.36f), 8);
            b.Paint(Ink).Dome(new(x, 0, size * 0.34f), new(size * 0.5f, size * 0.6f * tall, size * 0.3f), 8);
            b.Paint(Color.White, 1).Dome(new(x + size * 0.2f, size * 0.3f * tall, size * 0.55f), new(size * 0.2f, size * 0.22f, size * 0.14f), 5);
        }
        return b;
    }

    /// <summary>Brows or lids over a pair of eyes: above 0 they slope down to the nose and look cross.</summary>
    public MeshBuilder Brows(MeshBuilder b, float outward, float up, float slope, Vector3 size, Color color)
    {
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) At(b, outward * way, up, slope * way).Paint(color).Box(default, size, 0.85f);
        return b;
    }

    public MeshBuilder Blush(MeshBuilder b, float outward, float up, float size, Color? color = null)
    {
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) At(b, outward * way, up, 0, -0.004f).Paint(color ?? Color.Hex("ff8fa6"), 0.15f).Dome(default, new(size, size * 0.6f, size * 0.22f), 7);
        return b;
    }

    /// <summary>A mouth as a line: its corners lie above its middle by a rise, or below it in a frown.</summary>
    public MeshBuilder Mouth(MeshBuilder b, float wide, float up, float rise, float width = 0.008f, Color? color = null)
    {
        b.Paint(color ?? Ink);
        var last = default(Vector3);
        for (var i = -2; i <= 2; i++)
        {
            At(b, wide * i / 2, up + rise * i * i / 4);
            var here = b.Place.Translation;
            b.At(default);
            if (i > -2) b.Bar(last, here, width, width, 4);
            last = here;
        }
        return b;
    }

    public MeshBuilder Whiskers(MeshBuilder b, float outward, float up, float length, Color color)
    {
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
            for (var i = -1; i <= 1; i += 2) At(b, outward * way, up + 5 * i).Paint(color, 0.2f).Bar(default, new(length * way * 0.96f, length * 0.16f * i, length * 0.1f), 0.011f, 0.005f, 3);
        return b;
    }
}
