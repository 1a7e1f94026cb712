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

/// <summary>A line through points of the world: beams, chains, lightning.</summary>
public sealed class LineRenderer : Renderer
{
    Vector3[] m_points = [];

    public int PointCount { get; private set; }
    public float Width { get; set; } = 0.1f;
    public float WidthMultiplier { get; set; } = 1;
    /// <summary>Of the width, from the first point to the last.</summary>
    public Ramp WidthAlong { get; set; } = Ramp.One;
    public Color Color { get; set; } = Color.White;
    public Gradient? ColorAlong { get; set; }
    public float Additive { get; set; }

    public void SetPointCount(int count)
    {
        if (count > m_points.Length) Array.Resize(ref m_points, count);
        PointCount = count;
    }

    public void SetPoint(int index, Vector3 world) => m_points[index] = world;
    public Vector3 GetPoint(int index) => m_points[index];

    public void SetPoints(params ReadOnlySpan<Vector3> world)
    {
        SetPointCount(world.Length);
        world.CopyTo(m_points);
    }

    protected internal override void Draw(Batch batch)
    {
        var points = Strips.Room(PointCount);
        var color = Color * (SharedMaterial?.Color ?? Color.White);
        for (var i = 0; i < PointCount; i++)
        {
            var part = PointCount < 2 ? 0 : i / (PointCount - 1f);
            points[i] = new()
            {
                Position = m_points[i], Width = Width * WidthMultiplier * WidthAlong.At(part),
                Color = (ColorAlong == null ? color : color * ColorAlong.At(part)).Packed,
            };
        }
        Strips.Draw(batch, points, FlatLook.Of(additive: Additive, fog: batch.Camera == null ? 0 : 1), SharedMaterial);
    }
}

/// <summary>A band that its object leaves behind as it moves.</summary>
public sealed class TrailRenderer : Renderer
{
    const float Gap = 0.05f;

    readonly Queue<(Vector3 Place, float Born)> m_points = new();
    Vector3 m_last;
    float m_now;

    /// <summary>Seconds after which the band's end fades.</summary>
    public float Time { get; set; } = 0.4f;
    public bool Emits { get; set; } = true;
    public float Width { get; set; } = 0.3f;
    /// <summary>Of the width, from the object to the band's end.</summary>
    public Ramp WidthAlong { get; set; } = Ramp.Shrink;
    public Color Color { get; set; } = Color.White;
    public Gradient? ColorAlong { get; set; }
    public float Additive { get; set; }

    public void Clear() => m_points.Clear();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Clear();
    }

    protected internal override void OnAfterFrame()
    {
        m_now += Engine.Time.Step;
        while (m_points.TryPeek(out var oldest) && m_now - oldest.Born > Time) m_points.Dequeue();
        var place = Transform.Position;
        if (!Emits || (m_points.Count > 0 && Vector3.DistanceSquared(place, m_last) < Gap * Gap)) return;
        m_points.Enqueue((m_last = place, m_now));
    }

    protected internal override void Draw(Batch batch)
    {
        if (m_points.Count == 0) return;
        var points = Strips.Room(m_points.Count + (Emits ? 1 : 0));
        var (at, width) = (0, Width * Transform.WorldScale.X);
        foreach (var (place, born) in m_points) points[at++] = Point(place, (m_now - born) / Time, width);
        if (Emits) points[at] = Point(Transform.Position, 0, width);
        Strips.Draw(batch, points, FlatLook.Of(additive: Additive, fog: 1), SharedMaterial);
    }

    StripPoint Point(Vector3 place, float age, float width) => new()
    {
        Position = place, Width = width * WidthAlong.At(age),
        Color = (ColorAlong == null ? Color.WithAlpha(Color.A * (1 - age)) : Color * ColorAlong.At(age)).Packed,
    };
}
