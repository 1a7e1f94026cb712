namespace Engine;

/// <summary>A body that queries find. It follows its object; a change is seen by the next query, even within one call.</summary>
public abstract class Collider : Component
{
    Vector3 m_center;
    Action? m_onMoved;

    /// <summary>Found by queries like any other, but stops nobody.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Layers whose bodies this trigger reports to the components of its object. None at first.</summary>
    public int SensedLayers
    {
        get;
        set { field = value; if (value != 0 && IsLive) Triggers.Add(this); }
    }

    /// <summary>Relative to the object.</summary>
    public Vector3 Center { get => m_center; set { m_center = value; Reshape(); } }

    /// <summary>The box around it in the world; empty while it is not active.</summary>
    public Bounds Bounds
    {
        get
        {
            if (!IsLive) return Bounds.Empty;
            if (IsStale) Refit();
            return Box;
        }
    }

    internal bool IsStale { get; private set; }
    internal Bounds Box { get; private set; }
    internal bool IsWaiting { get; set; }
    internal int LastQuery { get; set; }
    internal CellRange Cells { get; set; }
    internal List<Collider>? Sensed { get; set; }
    internal int PlaceAmongTriggers { get; set; } = -1;

    /// <summary>The point of the body nearest to a point; the point itself when it is inside.</summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>Where a ball that moves along a direction first touches the body. False when it touches it from the start.</summary>
    public abstract bool Sweep(Vector3 from, Vector3 direction, float radius, float length, out float distance);

    /// <summary>The shortest way out along the ground for a point inside.</summary>
    internal abstract Vector3 WayOut(Vector3 inside);

    /// <summary>Reads the object's place and answers the box around the body.</summary>
    protected abstract Bounds Fit();

    public bool Touches(Vector3 center, float radius) => Vector3.DistanceSquared(ClosestPoint(center), center) <= radius * radius;

    public bool Touches(Collider other)
    {
        if (this is SphereCollider ball) return other.Touches(ball.WorldCenter, ball.WorldRadius);
        // Going to and fro between the nearest points of two rounded bodies ends at their shortest distance.
        var point = ClosestPoint(other.Bounds.Center);
        for (var i = 0; i < 6; i++)
        {
            var there = other.ClosestPoint(point);
            point = ClosestPoint(there);
            if (Vector3.DistanceSquared(point, there) < 1e-6f) return true;
        }
        return false;
    }

    internal void Refit()
    {
        IsStale = false;
        Box = Fit();
    }

    protected void Reshape()
    {
        if (IsStale || !IsLive) return;
        IsStale = true;
        Physics.OnChanged(this);
    }

    protected internal override void OnEnable()
    {
        Transform.Moved += m_onMoved ??= Reshape;
        IsStale = true;
        Physics.OnChanged(this);
        if (SensedLayers != 0) Triggers.Add(this);
    }

    protected internal override void OnDisable()
    {
        Transform.Moved -= m_onMoved;
        Physics.Remove(this);
        Triggers.Remove(this);
    }
}

public sealed class BoxCollider : Collider
{
    /// <summary>A ball that passes close along a wall comes near it in many short steps.</summary>
    const int MostSteps = 400;

    Vector3 m_half, m_middle;
    Quaternion m_turn, m_back;

    public Vector3 Size { get; set { field = value; Reshape(); } } = Vector3.One;

    protected override Bounds Fit()
    {
        m_turn = Transform.Rotation;
        m_back = Quaternion.Conjugate(m_turn);
        m_middle = Transform.Point(Center);
        m_half = Vector3.Abs(Size * Transform.WorldScale) / 2;
        var reach = Vector3.Abs(Vector3.Transform(new Vector3(m_half.X, 0, 0), m_turn))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, m_half.Y, 0), m_turn))
            + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, m_half.Z), m_turn));
        return new Bounds(m_middle - reach, m_middle + reach);
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        if (IsStale) Refit();
        var local = ToLocal(point);
        var clamped = Vector3.Clamp(local, -m_half, m_half);
        return clamped == local ? point : ToWorld(clamped);
    }

    public override bool Sweep(Vector3 from, Vector3 direction, float radius, float length, out float distance)
    {
        var start = ToLocal(from);
        var way = Vector3.Transform(direction, m_back);
        var reach = m_half + new Vector3(radius);
        var (enter, exit) = (0f, length);
        distance = 0;
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > reach[axis]) return false;
                continue;
            }
            var (near, far) = ((-reach[axis] - start[axis]) / way[axis], (reach[axis] - start[axis]) / way[axis]);
            if (near > far) (near, far) = (far, near);
            enter = MathF.Max(enter, near);
            exit = MathF.Min(exit, far);
            if (enter > exit) return false;
        }
        distance = enter;
        if (radius == 0) return enter > 0;

        // The box grown by the radius has sharp edges, the true shape has round ones: feel the way in from here.
        var isTouchingAtStart = Gap(start, radius) <= 0;
        if (isTouchingAtStart) return false;
        for (var i = 0; i < MostSteps; i++)
        {
            var gap = Gap(start + way * distance, radius);
            if (gap < 0.0005f) return true;
            distance += gap;
            if (distance > exit) return false;
        }
        return true;
    }

    internal override Vector3 WayOut(Vector3 inside)
    {
        var local = ToLocal(inside);
        var (toSide, toFront) = (m_half.X - MathF.Abs(local.X), m_half.Z - MathF.Abs(local.Z));
        var step = toSide < toFront
            ? new Vector3(local.X < 0 ? -toSide : toSide, 0, 0)
            : new Vector3(0, 0, local.Z < 0 ? -toFront : toFront);
        return Vector3.Transform(step, m_turn);
    }

    float Gap(Vector3 local, float radius) => Vector3.Max(Vector3.Abs(local) - m_half, Vector3.Zero).Length() - radius;
    Vector3 ToLocal(Vector3 world) => Vector3.Transform(world - m_middle, m_back);
    Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, m_turn) + m_middle;
}

public sealed class SphereCollider : Collider
{
    public float Radius { get; set { field = value; Reshape(); } } = 0.5f;

    internal Vector3 WorldCenter { get; private set; }
    internal float WorldRadius { get; private set; }

    protected override Bounds Fit()
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        WorldCenter = Transform.Point(Center);
        WorldRadius = Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return new Bounds(WorldCenter - new Vector3(WorldRadius), WorldCenter + new Vector3(WorldRadius));
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        if (IsStale) Refit();
        var way = point - WorldCenter;
        var distance = way.Length();
        return distance <= WorldRadius ? point : WorldCenter + way * (WorldRadius / distance);
    }

    public override bool Sweep(Vector3 from, Vector3 direction, float radius, float length, out float distance) =>
        SweepBall(from - WorldCenter, direction, radius + WorldRadius, length, out distance);

    internal override Vector3 WayOut(Vector3 inside) => WayOutOfDisc(inside - WorldCenter, WorldRadius);

    internal static bool SweepBall(Vector3 start, Vector3 direction, float radius, float length, out float distance)
    {
        distance = 0;
        var b = Vector3.Dot(start, direction);
        var c = start.LengthSquared() - radius * radius;
        if (c <= 0 || b >= 0) return false;
        // The nearest point of the line tells more exactly than the formula's root whether a long ray meets a small ball.
        var nearest = start - direction * b;
        var depth = radius * radius - nearest.LengthSquared();
        if (depth < 0) return false;
        distance = -b - MathF.Sqrt(depth);
        return distance <= length;
    }

    internal static Vector3 WayOutOfDisc(Vector3 fromCenter, float radius)
    {
        var flat = fromCenter with { Y = 0 };
        var distance = flat.Length();
        return distance < 1e-5f ? new Vector3(0, 0, radius) : flat * ((radius - distance) / distance);
    }
}
