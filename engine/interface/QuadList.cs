namespace Engine;

/// <summary>The corners of one element: four for each quad, in the order lower left, upper left, upper right, lower right.</summary>
public sealed class QuadList
{
    FlatVertex[] m_corners = [];
    readonly List<(Texture? Texture, int First)> m_runs = [];
    int m_atlasVersion;

    /// <summary>Number of corners.</summary>
    public int Count { get; private set; }

    /// <summary>The first corner that is no shadow and no outline.</summary>
    public int Body { get; set; }

    /// <summary>Set when a picture was not ready yet: the element tries again in the next frame.</summary>
    public bool IsUnfinished { get; set; }

    public Vector2 Min { get; private set; }
    public Vector2 Max { get; private set; }
    public Span<FlatVertex> Corners => m_corners.AsSpan(0, Count);

    internal bool IsCurrent => !IsUnfinished && m_atlasVersion == Atlas.Version;

    public void Clear()
    {
        Count = Body = 0;
        IsUnfinished = false;
        m_atlasVersion = Atlas.Version;
        m_runs.Clear();
    }

    /// <summary>The texture of what follows.</summary>
    public void Use(Texture? texture)
    {
        if (m_runs.Count == 0 || m_runs[^1].Texture != texture) m_runs.Add((texture, Count));
    }

    public Span<FlatVertex> Add(int quads)
    {
        var first = Count;
        Count += quads * 4;
        if (Count > m_corners.Length) Array.Resize(ref m_corners, Math.Max(Count, m_corners.Length * 2));
        return m_corners.AsSpan(first, quads * 4);
    }

    /// <summary>An upright quad; the picture's rectangle counts from its upper left.</summary>
    public void Add(Vector2 min, Vector2 max, Vector4 uv, uint color, uint look = 0)
    {
        var corners = Add(1);
        corners[0] = new(new(min.X, min.Y, 0), new(uv.X, uv.W), color, look);
        corners[1] = new(new(min.X, max.Y, 0), new(uv.X, uv.Y), color, look);
        corners[2] = new(new(max.X, max.Y, 0), new(uv.Z, uv.Y), color, look);
        corners[3] = new(new(max.X, min.Y, 0), new(uv.Z, uv.W), color, look);
    }

    /// <summary>Puts a moved copy of everything, in one colour, behind it.</summary>
    public void AddBehind(Vector2 offset, Color color, bool keepsAlpha)
    {
        var count = Count;
        Add(count / 4);
        m_corners.AsSpan(0, count).CopyTo(m_corners.AsSpan(count));
        for (var i = 0; i < count; i++)
        {
            ref var corner = ref m_corners[i];
            corner.Position += new Vector3(offset, 0);
            corner.Color = (keepsAlpha ? color with { A = color.A * (corner.Color >> 24) / 255f } : color).Packed;
            if (corner.Look >> 24 == 0) corner.Look |= FlatLook.Silhouette;
        }
        Body += count;
        for (int i = 0, runs = m_runs.Count; i < runs; i++) m_runs.Add((m_runs[i].Texture, m_runs[i].First + count));
    }

    /// <summary>Empties the list and gives its room back.</summary>
    internal void Release()
    {
        Clear();
        m_corners = [];
        m_runs.Capacity = 0;
    }

    /// <summary>Forgets all corners from this one on; the texture stays.</summary>
    internal void Shrink(int count) => Count = count;

    internal void Measure()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var corner in Corners)
        {
            min = Vector3.Min(min, corner.Position);
            max = Vector3.Max(max, corner.Position);
        }
        (Min, Max) = (new(min.X, min.Y), new(max.X, max.Y));
    }

    internal void Draw(Batch batch, in Matrix4x4 world, float alpha, Material? material)
    {
        var tint = (material?.FlatTint ?? Color.White) * new Color(1, 1, 1, alpha);
        var look = material?.Shader.FlatLook ?? 0;
        for (var i = 0; i < m_runs.Count; i++)
        {
            var first = m_runs[i].First;
            var end = i + 1 < m_runs.Count ? m_runs[i + 1].First : Count;
            if (end == first) continue;
            batch.Use(m_runs[i].Texture);
            Write(m_corners.AsSpan(first, end - first), batch.Quads((end - first) / 4), world, tint, look);
        }
    }

    static uint Share(float part) => (uint)(Math.Clamp(part, 0, 1) * 256);

    static void Write(ReadOnlySpan<FlatVertex> from, Span<FlatVertex> to, in Matrix4x4 world, Color tint, uint look)
    {
        for (var i = 0; i < from.Length; i++)
        {
            to[i] = from[i];
            to[i].Position = Vector3.Transform(from[i].Position, world);
        }
        if (look == 0 && tint == Color.White) return;
        var (r, g, b, a) = (Share(tint.R), Share(tint.G), Share(tint.B), Share(tint.A));
        for (var i = 0; i < to.Length; i++)
        {
            var color = to[i].Color;
            to[i].Color = (color & 255) * r >> 8 | (color >> 8 & 255) * g >> 8 << 8 | (color >> 16 & 255) * b >> 8 << 16 | (color >> 24) * a >> 8 << 24;
            to[i].Look |= look;
        }
    }
}
