/*
 * Turns and measures vectors, turns rotations and switches camera layers. Both signed angles take
 * their size from Vector3Extensions.Angle and their side from the sign of a cross product, but one
 * counts from 0 to 360 and the other from -180 to 180. The ground helpers drop the height y before
 * they measure.
 */
using Engine;

public static class Vector2Extensions
{
    /// <summary>Against the clock.</summary>
    public static Vector2 Rotate(this Vector2 vector, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    /// <summary>From 0 to 360, with the clock.</summary>
    public static float SignedAngle(this Vector2 from, Vector2 to)
    {
        var angle = Vector3Extensions.Angle(new(from, 0), new(to, 0));
        // A positive cross product means that the shorter way runs against the clock, so the rest
        // of the circle is returned: from (1, 0) to (0, 1) gives 270, to (0, -1) gives 90.
        return from.X * to.Y - from.Y * to.X > 0 ? 360 - angle : angle;
    }
}

/// <summary>On the ground, x is right and z is forward.</summary>
public static class Vector3Extensions
{
    public static Vector3 ToXzVector3(this Vector3 vector) => new(vector.X, 0, vector.Z);
    public static Vector2 ToXzVector2(this Vector3 vector) => new(vector.X, vector.Z);
    public static float XzDistanceTo(this Vector3 from, Vector3 to) => Vector2.Distance(from.ToXzVector2(), to.ToXzVector2());

    /// <summary>Zero when one point stands above the other.</summary>
    public static Vector3 XzVector3DirectionTo(this Vector3 from, Vector3 to)
    {
        var way = (to - from).ToXzVector3();
        var length = way.Length();
        return length > 1e-5f ? way / length : Vector3.Zero;
    }

    /// <summary>Positive towards the right.</summary>
    public static float SignedAngle(this Vector3 from, Vector3 to) => Vector3.Cross(from, to).Y >= 0 ? Angle(from, to) : -Angle(from, to);

    internal static float Angle(Vector3 from, Vector3 to)
    {
        var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        // Rounding can push the quotient just past 1, where Acos gives NaN, hence the clamp. A
        // vector without length has no direction and gives 0.
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)) * 180 / MathF.PI;
    }
}

public static class QuaternionExtensions
{
    public static Quaternion RotateTowardsPoint(this Quaternion rotation, Vector3 from, Vector3 to, float t) =>
        Quaternion.Lerp(rotation, Rotations.Look(to - from, rotation), Math.Clamp(t, 0, 1));
}

public static class CameraExtensions
{
    /// <summary>
    /// The shift goes before the or: layer 3 sets or clears the bit worth 8 and leaves the others.
    /// </summary>
    public static void SetCullingMaskLayerActive(this Camera camera, int layer, bool active) =>
        camera.CullingMask = active ? camera.CullingMask | 1 << layer : camera.CullingMask & ~(1 << layer);
}
