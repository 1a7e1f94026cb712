namespace Engine;

/// <summary>Turns in degrees. Euler angles apply about z, then x, then y; positive yaw turns forward towards the right.</summary>
public static class Rotations
{
    const float Degrees = MathF.PI / 180;

    public static Quaternion Euler(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degrees, angles.X * Degrees, angles.Z * Degrees);

    public static Quaternion Euler(float x, float y, float z) => Euler(new Vector3(x, y, z));

    public static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Degrees);

    /// <summary>Angles in [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        // With row vectors, the third row is where forward points.
        var pitch = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        float yaw, roll;
        if (MathF.Abs(m.M32) < 0.99999f)
        {
            yaw = MathF.Atan2(m.M31, m.M33);
            roll = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            yaw = MathF.Atan2(-m.M13, m.M11);
            roll = 0;
        }
        return new Vector3(Wrap(pitch / Degrees), Wrap(yaw / Degrees), Wrap(roll / Degrees));
    }

    /// <summary>The turn that looks along a direction; a direction of no length leaves the turn as it was.</summary>
    public static Quaternion Look(Vector3 forward, Quaternion otherwise)
    {
        if (forward.LengthSquared() < 1e-10f) return otherwise;
        forward = Vector3.Normalize(forward);
        var yaw = MathF.Atan2(forward.X, forward.Z);
        var pitch = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    public static Quaternion Look(Vector3 forward) => Look(forward, Quaternion.Identity);

    /// <summary>Turns upright into one direction, and forward as near as can be to another.</summary>
    public static Quaternion Stand(Vector3 up, Vector3 forward)
    {
        up = Vector3.Normalize(up);
        forward -= up * Vector3.Dot(forward, up);
        forward = forward.LengthSquared() < 1e-8f ? Vector3.Transform(Vector3.UnitZ, Look(up)) : Vector3.Normalize(forward);
        var right = Vector3.Cross(up, forward);
        return Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    internal static Quaternion Normalise(Quaternion turn)
    {
        var length = turn.LengthSquared();
        if (length < 1e-12f) return Quaternion.Identity;
        return MathF.Abs(length - 1) < 1e-6f ? turn : Quaternion.Normalize(turn);
    }

    static float Wrap(float degrees)
    {
        degrees %= 360;
        if (degrees < 0) degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }
}
