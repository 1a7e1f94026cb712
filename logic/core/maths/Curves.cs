/*
 * Computes points on Bezier, Hermite and Catmull-Rom curves, straight from the arguments and
 * without state. The cubic Bezier blends two quadratic ones, and Catmull-Rom derives its tangents
 * from neighbouring points and hands them to Hermite.
 */
namespace App;

/// <summary>Paths through points. The parameter runs from 0 to 1 and is not clamped.</summary>
static partial class MathUtil
{
    public static Vector3 QuadraticBezier(float v, Vector3 p0, Vector3 p1, Vector3 p2)
    {
        var u = 1 - v;
        return u * (u * p0 + v * p1) + v * (u * p1 + v * p2);
    }

    public static Vector3 CubicBezier(float v, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        (1 - v) * QuadraticBezier(v, p0, p1, p2) + v * QuadraticBezier(v, p1, p2, p3);

    /// <summary>The last point counts twice.</summary>
    public static Vector3 QuarticBezier(float v, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4)
    {
        // The weights are those of a curve of degree five, 1 5 10 10 5 1; p4 takes the last two,
        // so the curve is drawn more strongly towards its end.
        var u = 1 - v;
        var (u2, v2) = (u * u, v * v);
        return u2 * u2 * u * p0 + 5 * u2 * u2 * v * p1 + 10 * u2 * u * v2 * p2 + 10 * u2 * v2 * v * p3 + (5 * u * v2 * v2 + v2 * v2 * v) * p4;
    }

    public static Vector3 Hermite(float v, Vector3 a, Vector3 at, Vector3 b, Vector3 bt)
    {
        var (v2, v3) = (v * v, v * v * v);
        return (2 * v3 - 3 * v2 + 1) * a + (v3 - 2 * v2 + v) * at + (3 * v2 - 2 * v3) * b + (v3 - v2) * bt;
    }

    /// <summary>
    /// Runs from p1 to p2 only; p0 and p3 just shape the tangents. The next segment computes the
    /// same tangent at p2, so the two join without a kink.
    /// </summary>
    public static Vector3 CatmullRom(float v, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        Hermite(v, p1, CatmullRomTangent(p0, p2), p2, CatmullRomTangent(p1, p3));

    public static Vector3 CatmullRomTangent(Vector3 a, Vector3 b) => (b - a) * 0.5f;
}
