namespace Engine;

/// <summary>Cuts what is drawn along straight lines; textures and colours go on as they were.</summary>
static class Cutting
{
    const int MostCorners = 8;

    static FlatVertex[] s_corners = new FlatVertex[64];

    /// <summary>Keeps what lies beyond a line: the points whose product with the normal is at least that distance.</summary>
    public static void Keep(QuadList quads, Vector2 normal, float distance)
    {
        Span<FlatVertex> kept = stackalloc FlatVertex[MostCorners];
        var corners = Take(quads);
        for (var i = 0; i < corners.Length; i += 4) Add(quads, kept[..Cut(corners.Slice(i, 4), kept, normal, distance)]);
    }

    /// <summary>Keeps a sector that begins at the top.</summary>
    public static void Sweep(QuadList quads, Vector2 center, float share, bool anticlockwise)
    {
        Span<FlatVertex> half = stackalloc FlatVertex[MostCorners];
        Span<FlatVertex> kept = stackalloc FlatVertex[MostCorners];
        var corners = Take(quads);
        if (share <= 0) return;
        var side = anticlockwise ? -1 : 1;
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        var edge = new Vector2(-cos * side, sin);
        // Two half planes bound a sector up to half a turn; a larger one is a whole half and a part of the other.
        for (var i = 0; i < corners.Length; i += 4)
        {
            var quad = corners.Slice(i, 4);
            var first = half[..Cut(quad, half, new(side, 0), center.X * side)];
            if (share >= 0.5f)
            {
                Add(quads, first);
                first = half[..Cut(quad, half, new(-side, 0), -center.X * side)];
            }
            Add(quads, kept[..Cut(first, kept, edge, Vector2.Dot(edge, center))]);
        }
    }

    /// <summary>Adds a strip of light in the shape of what is there, from one colour to another.</summary>
    public static void AddBand(QuadList quads, int first, int end, Vector2 normal, float from, float to, Color start, Color stop)
    {
        Span<FlatVertex> half = stackalloc FlatVertex[MostCorners];
        Span<FlatVertex> kept = stackalloc FlatVertex[MostCorners];
        for (var i = first; i < end; i += 4)
        {
            var count = Cut(quads.Corners.Slice(i, 4), half, normal, from);
            var band = kept[..Cut(half[..count], kept, -normal, -to)];
            foreach (ref var corner in band)
            {
                var alpha = (corner.Color >> 24) / 255f;
                var color = Color.Lerp(start, stop, (Height(corner, normal) - from) / (to - from));
                corner.Color = (color with { A = color.A * alpha }).Packed;
                corner.Look |= FlatLook.Additive;
                if (corner.Look >> 24 == 0) corner.Look |= FlatLook.Silhouette;
            }
            Add(quads, band);
        }
    }

    static Span<FlatVertex> Take(QuadList quads)
    {
        var count = quads.Count;
        if (count > s_corners.Length) s_corners = new FlatVertex[count * 2];
        quads.Corners.CopyTo(s_corners);
        quads.Shrink(0);
        return s_corners.AsSpan(0, count);
    }

    static int Cut(ReadOnlySpan<FlatVertex> shape, Span<FlatVertex> kept, Vector2 normal, float distance)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            ref readonly var a = ref shape[i];
            ref readonly var b = ref shape[(i + 1) % shape.Length];
            var (da, db) = (Height(a, normal) - distance, Height(b, normal) - distance);
            if (da >= 0) kept[count++] = a;
            if (da >= 0 != db >= 0) kept[count++] = Between(a, b, da / (da - db));
        }
        return count;
    }

    static float Height(in FlatVertex corner, Vector2 normal) => corner.Position.X * normal.X + corner.Position.Y * normal.Y;

    static void Add(QuadList quads, ReadOnlySpan<FlatVertex> shape)
    {
        for (var i = 1; i + 1 < shape.Length; i += 2)
        {
            var room = quads.Add(1);
            (room[0], room[1], room[2], room[3]) = (shape[0], shape[i], shape[i + 1], shape[Math.Min(i + 2, shape.Length - 1)]);
        }
    }

    public static FlatVertex Between(in FlatVertex a, in FlatVertex b, float t) =>
        new(Vector3.Lerp(a.Position, b.Position, t), Vector2.Lerp(a.Uv, b.Uv, t), Color.Lerp(Color.FromPacked(a.Color), Color.FromPacked(b.Color), t).Packed, a.Look);
}
