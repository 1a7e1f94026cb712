/*
 * Springs for a number, a place and a turn. A caller sets a target, calls Tick for each time step
 * and reads the value; the two classes keep one FloatSpring per component, and these do not
 * influence each other.
 */
namespace App.Utils;

/// <summary>A number that swings to its target.</summary>
public struct FloatSpring(float value)
{
    public float TargetValue = value, Value = value, Velocity;

    /// <summary>
    /// Changes Value and Velocity in place, so tick the stored variable: on a copy of this struct
    /// the step would be lost.
    /// </summary>
    public void Tick(float timestep, float stiffness, float damping, float precision) =>
        MathUtil.Spring(timestep, ref Value, ref Velocity, TargetValue, stiffness, damping, precision);

    internal void Rest(float at) => TargetValue = Value = at;
}

/// <summary>A place that swings to its target, each direction by itself.</summary>
public sealed class Vector3Spring
{
    FloatSpring x, y, z;

    public Vector3Spring(Vector3 value = default) => SetValue(value);

    /// <summary>
    /// Moves value and target together, leaving no distance between them, while SetTarget moves
    /// only the target and leaves the way there to Tick.
    /// </summary>
    public void SetValue(Vector3 value)
    {
        x.Rest(value.X);
        y.Rest(value.Y);
        z.Rest(value.Z);
    }

    public void SetTarget(Vector3 value) => (x.TargetValue, y.TargetValue, z.TargetValue) = (value.X, value.Y, value.Z);

    public Vector3 GetValue() => new(x.Value, y.Value, z.Value);

    public void Tick(float timestep, float stiffness, float damping, float precision)
    {
        x.Tick(timestep, stiffness, damping, precision);
        y.Tick(timestep, stiffness, damping, precision);
        z.Tick(timestep, stiffness, damping, precision);
    }
}

/// <summary>A turn that swings to its target. On its way it is not of unit length.</summary>
public sealed class QuaternionSpring
{
    FloatSpring x, y, z, w;

    public QuaternionSpring(Quaternion value = default) => SetValue(value);

    public void SetValue(Quaternion value)
    {
        x.Rest(value.X);
        y.Rest(value.Y);
        z.Rest(value.Z);
        w.Rest(value.W);
    }

    public void SetTarget(Quaternion value) => (x.TargetValue, y.TargetValue, z.TargetValue, w.TargetValue) = (value.X, value.Y, value.Z, value.W);

    /// <summary>
    /// Normalize it before turning anything with it: halfway from (0, 0, 0, 1) to (0, 1, 0, 0) it
    /// is (0, 0.5, 0, 0.5), about 0.71 long.
    /// </summary>
    public Quaternion GetValue() => new(x.Value, y.Value, z.Value, w.Value);

    public void Tick(float timestep, float stiffness, float damping, float precision)
    {
        x.Tick(timestep, stiffness, damping, precision);
        y.Tick(timestep, stiffness, damping, precision);
        z.Tick(timestep, stiffness, damping, precision);
        w.Tick(timestep, stiffness, damping, precision);
    }
}
