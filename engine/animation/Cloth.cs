namespace Engine;

/// <summary>
/// A cloak, a tail or a lock of hair that swings after its figure: a chain of bones, each the only child of the one
/// before. Weak machines go without.
/// </summary>
public sealed class Cloth : Component
{
    const float LongestStep = 1f / 60;

    /// <summary>Who is farther away after a frame did not walk there.</summary>
    const float FarthestWay = 2;

    Transform[] m_bones = [];
    Vector3[] m_rest = [], m_points = [], m_speeds = [];
    Quaternion[] m_restTurns = [];
    bool m_isFresh;

    public bool UsesGravity { get; set; } = true;

    /// <summary>Part of its speed that it loses each second.</summary>
    public float Damping { get; set; } = 4;

    /// <summary>How strongly it wants back to the shape in which it rests.</summary>
    public float Stiffness { get; set; } = 40;
    public Vector3 ExternalAcceleration { get; set; }
    public Vector3 RandomAcceleration { get; set; }

    /// <summary>How much of the figure's way it feels: 0 moves along as if tied to it.</summary>
    public float WorldVelocityScale { get; set; } = 0.6f;
    public float WorldAccelerationScale { get; set; } = 1;

    /// <summary>The first bone of the chain; by default, the object's own.</summary>
    public Transform? Root { get; set; }

    protected internal override void OnEnable() => m_isFresh = true;

    protected internal override void OnDisable()
    {
        for (var i = 0; i < m_bones.Length; i++) m_bones[i].LocalRotation = m_restTurns[i];
    }

    protected internal override void OnAfterFrame()
    {
        if (m_bones.Length == 0) FindChain();
        if (m_isFresh) Settle();
        var way = m_bones[0].Position - m_points[0];
        if (way.LengthSquared() > FarthestWay * FarthestWay)
        {
            Settle();
            way = default;
        }
        var time = MathF.Min(Time.Step, 0.1f);
        var steps = (int)MathF.Ceiling(time / LongestStep);
        for (var i = 0; i < steps; i++) Swing(time / steps, way / steps);
        Follow();
    }

    void FindChain()
    {
        var bones = new List<Transform>();
        for (var bone = Root ?? Transform; bone != null; bone = bone.Children.Count > 0 ? bone.Children[0] : null) bones.Add(bone);
        m_bones = [.. bones];
        m_restTurns = [.. bones.Select(b => b.LocalRotation)];
        // The last bone is as long as the one before it.
        m_rest = [.. bones.Select((_, i) => i + 1 < bones.Count ? bones[i + 1].LocalPosition : i > 0 ? bones[i].LocalPosition : new(0, -0.3f, 0))];
        (m_points, m_speeds) = (new Vector3[bones.Count + 1], new Vector3[bones.Count + 1]);
    }

    /// <summary>Hangs still in its new place.</summary>
    void Settle()
    {
        m_isFresh = false;
        for (var i = 0; i < m_bones.Length; i++) m_bones[i].LocalRotation = m_restTurns[i];
        for (var i = 0; i < m_bones.Length; i++) m_points[i] = m_bones[i].Position;
        m_points[^1] = m_bones[^1].Point(m_rest[^1]);
        Array.Clear(m_speeds);
    }

    void Swing(float step, Vector3 way)
    {
        var tied = way * (1 - WorldVelocityScale);
        var pull = (UsesGravity ? new Vector3(0, -6, 0) : default) + ExternalAcceleration;
        if (RandomAcceleration != default) pull += RandomAcceleration * new Vector3(Gust(0), Gust(2), Gust(4));
        var kept = MathF.Max(0, 1 - Damping * step);
        m_points[0] += way;
        var turn = m_bones[0].Parent?.Rotation ?? Quaternion.Identity;
        var scale = m_bones[0].WorldScale.Y;
        for (var i = 0; i < m_bones.Length; i++)
        {
            turn *= m_restTurns[i];
            ref var point = ref m_points[i + 1];
            ref var speed = ref m_speeds[i + 1];
            var start = point + tied;
            var home = m_points[i] + Vector3.Transform(m_rest[i], turn) * scale - point;
            speed = speed * kept + (pull * scale * WorldAccelerationScale + home * Stiffness) * step;
            point = start + speed * step;
            // A bone keeps its length.
            var along = point - m_points[i];
            var length = along.Length();
            if (length > 1e-5f) point = m_points[i] + along * (m_rest[i].Length() * scale / length);
            speed = (point - start) / step;
            turn = Between(Vector3.Transform(m_rest[i], turn), point - m_points[i]) * turn;
        }
    }

    void Follow()
    {
        for (var i = 0; i < m_bones.Length; i++)
        {
            m_bones[i].LocalRotation = m_restTurns[i];
            m_bones[i].Rotation = Between(m_bones[i].Direction(m_rest[i]), m_points[i + 1] - m_points[i]) * m_bones[i].Rotation;
        }
    }

    static float Gust(float phase) => MathF.Sin(Time.Now * 5.3f + phase) * 0.6f + MathF.Sin(Time.Now * 8.9f + phase * 2) * 0.4f;

    /// <summary>The shortest turn from one direction to another.</summary>
    static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        var half = 1 + Vector3.Dot(from, to);
        return half < 1e-4f || float.IsNaN(half) ? Quaternion.Identity : Quaternion.Normalize(new(Vector3.Cross(from, to), half));
    }
}
