/*
 * Gives a walker the shape of an upright capsule, a vertical segment thickened by Radius, and
 * moves it. Move cuts a step into pieces and lets Physics.Slide push each out of what blocks it.
 * Fit places the segment in the world without regard to the object's rotation or scale, and
 * ClosestPoint and Sweep measure against it.
 */
namespace Engine;

/// <summary>The upright body of whoever walks. It moves along the ground and slides along what blocks its layer.</summary>
public sealed class Mover : Collider
{
    const int Passes = 4;

    /// <summary>
    /// Half the segment between the centres of the round ends: 4 / 2 - 0.45 = 1.55 at first, and 0,
    /// a plain ball, when Height is at most twice Radius.
    /// </summary>
    float m_half;

    public float Radius { get; set { field = value; Reshape(); } } = 0.45f;
    public float Height { get; set { field = value; Reshape(); } } = 4;

    Vector3 Middle { get; set; }

    /// <summary>Takes a step as far as the way is free.</summary>
    public void Move(Vector3 step)
    {
        if (!IsLive)
        {
            Transform.Position += step;
            return;
        }
        // No piece is longer than half the radius, so that no wall is passed over.
        var pieces = Math.Clamp((int)MathF.Ceiling(step.Length() / (Radius * 0.5f)), 1, 1000);
        var position = Transform.Position;
        // A step of 1 at the default radius makes 5 pieces of 0.2. Slide works on the position
        // passed in and skips the mover itself, so the object need move only once, at the end.
        for (var i = 0; i < pieces; i++) position = Physics.Slide(this, position, step / pieces, Passes);
        Transform.Position = position;
    }

    protected override Bounds Fit()
    {
        Middle = Transform.Position + Center;
        m_half = MathF.Max(Height / 2 - Radius, 0);
        var reach = new Vector3(Radius, m_half + Radius, Radius);
        return new Bounds(Middle - reach, Middle + reach);
    }

    public override Vector3 ClosestPoint(Vector3 point)
    {
        if (IsStale) Refit();
        var axis = NearestOnAxis(point);
        var way = point - axis;
        var distance = way.Length();
        return distance <= Radius ? point : axis + way * (Radius / distance);
    }

    public override bool Sweep(Vector3 from, Vector3 direction, float radius, float length, out float distance)
    {
        // Uses Middle as last fitted: the grid refits changed bodies before a search hands them
        // out.
        var start = from - Middle;
        var reach = radius + Radius;
        distance = 0;
        if (Vector3.DistanceSquared(from, NearestOnAxis(from)) <= reach * reach) return false;

        var a = direction.X * direction.X + direction.Z * direction.Z;
        var c = start.X * start.X + start.Z * start.Z - reach * reach;
        if (a > 1e-9f && c > 0)
        {
            var b = start.X * direction.X + start.Z * direction.Z;
            var root = b * b - a * c;
            // The round ends are no wider than the side, so a ball that misses the endless upright
            // cylinder, or heads away from it, misses them too.
            if (root < 0 || b >= 0) return false;
            distance = (-b - MathF.Sqrt(root)) / a;
            if (MathF.Abs(start.Y + direction.Y * distance) <= m_half) return distance <= length;
        }
        // Past the straight side only a round end can be met.
        var end = new Vector3(0, m_half, 0);
        var meetsTop = SphereCollider.SweepBall(start - end, direction, reach, length, out var top);
        var meetsFoot = SphereCollider.SweepBall(start + end, direction, reach, length, out var foot);
        distance = meetsTop && (!meetsFoot || top < foot) ? top : foot;
        return meetsTop || meetsFoot;
    }

    internal override Vector3 WayOut(Vector3 inside) => SphereCollider.WayOutOfDisc(inside - Middle, Radius);

    Vector3 NearestOnAxis(Vector3 point) => Middle with { Y = Middle.Y + Math.Clamp(point.Y - Middle.Y, -m_half, m_half) };
}
