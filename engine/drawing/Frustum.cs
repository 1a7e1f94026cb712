/*
 * Takes six planes out of a camera's matrix and tests balls against them.
 */
namespace Engine;

/// <summary>The part of the world that a camera sees.</summary>
readonly struct Frustum
{
    readonly Plane m_left, m_right, m_low, m_high, m_near, m_far;

    public Frustum(in Matrix4x4 m)
    {
        // These are the matrix's columns. A point is in view while -w <= x <= w, so w + x and w -
        // x are both at least 0; y and z go alike.
        var (x, y, z, w) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42), new Vector4(m.M13, m.M23, m.M33, m.M43), new Vector4(m.M14, m.M24, m.M34, m.M44));
        (m_left, m_right, m_low, m_high, m_near, m_far) = (Side(w + x), Side(w - x), Side(w + y), Side(w - y), Side(w + z), Side(w - z));
    }

    public bool Sees(in Sphere ball) =>
        float.IsPositiveInfinity(ball.Radius) ||
        (IsInside(m_left, ball) && IsInside(m_right, ball) && IsInside(m_low, ball) && IsInside(m_high, ball) && IsInside(m_near, ball) && IsInside(m_far, ball));

    /// <summary>
    /// Planes have unit normals, so this is a true distance: -2 passes with radius 3.
    /// </summary>
    static bool IsInside(in Plane side, in Sphere ball) => Plane.DotCoordinate(side, ball.Center) >= -ball.Radius;
    static Plane Side(Vector4 side) => Plane.Normalize(new Plane(side));
}
