namespace Engine;

/// <summary>Tells when balls in the world come into a camera's view and when they leave it.</summary>
public sealed class VisibilityGroup : IDisposable
{
    static readonly List<VisibilityGroup> s_groups = [];

    readonly List<bool> m_seen = [];

    // After the last move of the camera, before it draws.
    static VisibilityGroup() => Host.Hook(Phase.Layout, static () =>
    {
        for (var i = 0; i < s_groups.Count; i++) s_groups[i].Look();
    });

    public VisibilityGroup() => s_groups.Add(this);

    public Camera? Camera { get; set; }
    public Sphere[] Spheres { get; set; } = [];

    /// <summary>How many of the balls count; nothing is known yet about those that come new.</summary>
    public int Count
    {
        get => m_seen.Count;
        set
        {
            if (value < m_seen.Count) m_seen.RemoveRange(value, m_seen.Count - value);
            while (m_seen.Count < value) m_seen.Add(false);
        }
    }

    /// <summary>Raised with a ball's index and whether it is in view now. Each starts out of view.</summary>
    public event Action<int, bool>? Changed;

    public bool IsVisible(int index) => m_seen[index];

    public void Dispose() => s_groups.Remove(this);

    void Look()
    {
        if (!Camera.Exists()) return;
        var frustum = new Frustum(Camera.View * Camera.Projection);
        for (var i = 0; i < m_seen.Count; i++)
        {
            var isSeen = frustum.Sees(Spheres[i]);
            if (isSeen == m_seen[i]) continue;
            m_seen[i] = isSeen;
            Changed?.Invoke(i, isSeen);
        }
    }
}

/// <summary>The part of the world that a camera sees.</summary>
readonly struct Frustum
{
    readonly Plane m_left, m_right, m_low, m_high, m_near, m_far;

    public Frustum(in Matrix4x4 m)
    {
        var (x, y, z, w) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42), new Vector4(m.M13, m.M23, m.M33, m.M43), new Vector4(m.M14, m.M24, m.M34, m.M44));
        (m_left, m_right, m_low, m_high, m_near, m_far) = (Side(w + x), Side(w - x), Side(w + y), Side(w - y), Side(w + z), Side(w - z));
    }

    public bool Sees(in Sphere ball) =>
        float.IsPositiveInfinity(ball.Radius) ||
        (IsInside(m_left, ball) && IsInside(m_right, ball) && IsInside(m_low, ball) && IsInside(m_high, ball) && IsInside(m_near, ball) && IsInside(m_far, ball));

    static bool IsInside(in Plane side, in Sphere ball) => Plane.DotCoordinate(side, ball.Center) >= -ball.Radius;
    static Plane Side(Vector4 side) => Plane.Normalize(new Plane(side));
}
