namespace Engine;

/// <summary>One point of a band that always shows its broad side.</summary>
struct StripPoint
{
    public Vector3 Position;
    public float Width;
    public uint Color;
}

/// <summary>What lines, trails and beams have in common: bands that turn to the camera.</summary>
static class Strips
{
    static StripPoint[] s_points = new StripPoint[64];

    /// <summary>Room for the points of the next band; whoever asks fills it and draws before anyone else asks.</summary>
    public static Span<StripPoint> Room(int count)
    {
        if (count > s_points.Length) Array.Resize(ref s_points, Math.Max(count, s_points.Length * 2));
        return s_points.AsSpan(0, count);
    }

    /// <summary>A texture of its own runs along the band from end to end, as often as its scale says; else the band is soft at its sides.</summary>
    public static void Draw(Batch batch, ReadOnlySpan<StripPoint> points, uint look, Material? material)
    {
        if (points.Length < 2) return;
        var texture = material?.Texture;
        var band = Stamps.Band;
        batch.Use(texture ?? band.Texture);
        var (scale, offset) = texture == null ? (0, band.UvLow.X) : (material!.TextureScale.X, material.TextureOffset.X);
        var (top, bottom) = texture == null ? (band.UvLow.Y, band.UvHigh.Y) : (0, 1);
        if (texture != null)
        {
            var length = 0f;
            for (var i = 1; i < points.Length; i++) length += Vector3.Distance(points[i - 1].Position, points[i].Position);
            scale /= MathF.Max(length, 0.001f);
        }
        var corners = batch.Quads(points.Length - 1);
        var along = offset;
        var side = Side(batch, points, 0);
        for (var i = 0; i + 1 < points.Length; i++)
        {
            ref readonly var from = ref points[i];
            ref readonly var to = ref points[i + 1];
            var next = Side(batch, points, i + 1);
            var alongNext = along + Vector3.Distance(from.Position, to.Position) * scale;
            corners[i * 4] = new(from.Position - side, new(along, bottom), from.Color, look);
            corners[i * 4 + 1] = new(from.Position + side, new(along, top), from.Color, look);
            corners[i * 4 + 2] = new(to.Position + next, new(alongNext, top), to.Color, look);
            corners[i * 4 + 3] = new(to.Position - next, new(alongNext, bottom), to.Color, look);
            (side, along) = (next, alongNext);
        }
    }

    static Vector3 Side(Batch batch, ReadOnlySpan<StripPoint> points, int i)
    {
        var way = points[Math.Min(i + 1, points.Length - 1)].Position - points[Math.Max(i - 1, 0)].Position;
        var toEye = batch.Camera is { IsOrthographic: false } ? batch.Eye - points[i].Position : -batch.Forward;
        if (batch.Camera == null) toEye = -Vector3.UnitZ;
        var side = Vector3.Cross(way, toEye);
        var length = side.Length();
        return length < 1e-6f ? default : side * (points[i].Width / 2 / length);
    }
}
