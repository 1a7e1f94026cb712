/*
 * Holds the general number and vector helpers of a static class that is continued by the chance
 * rolls and the curves. Nothing is kept between calls: results come from the arguments, while the
 * chunk methods fill the caller's list and Spring updates the caller's value and velocity. The
 * vector clamps and Midpoint rely on Direction to survive vectors of no length, and the three
 * chunk methods only split the total and leave the filling to Distribute. Integer versions cut
 * fractions off, and not every Lerp clamps its parameter, so check the overload before swapping
 * types.
 */
using Engine;

namespace App;

/// <summary>Clamps, mappings, rounding, curves, and the chance rolls that the server repeats exactly.</summary>
public static partial class MathUtil
{
    const int HASH_PRIME = 31;

    /// <summary>Shorter vectors have no direction.</summary>
    const float ShortestLength = 1e-5f;

    /// <summary>
    /// The lower bound is tested first and the bounds are not compared, so crossed bounds do not
    /// throw. In the floating versions NaN passes through, as both comparisons fail.
    /// </summary>
    public static int Clamp(int v, int min, int max) => v < min ? min : v > max ? max : v;
    public static long Clamp(long v, long min, long max) => v < min ? min : v > max ? max : v;
    public static float Clamp(float v, float min, float max) => v < min ? min : v > max ? max : v;
    public static double Clamp(double v, double min, double max) => v < min ? min : v > max ? max : v;
    public static float Clamp01(float v) => Clamp(v, 0, 1);
    public static float Clamp01(double v) => (float)Clamp(v, 0, 1);
    public static int Clamp0100(int v) => Clamp(v, 0, 100);
    public static long Clamp0100(long v) => Clamp(v, 0, 100);
    public static double ClampMin(double v, double min) => v < min ? min : v;

    public static Vector2 ClampComponents(Vector2 source, float min, float max) => new(Clamp(source.X, min, max), Clamp(source.Y, min, max));
    public static Vector3 ClampComponents(Vector3 source, float min, float max) =>
        new(Clamp(source.X, min, max), Clamp(source.Y, min, max), Clamp(source.Z, min, max));
    public static Vector2 ClampComponents01(Vector2 source) => ClampComponents(source, 0, 1);
    public static Vector3 ClampComponents01(Vector3 source) => ClampComponents(source, 0, 1);

    /// <summary>Keeps the direction and clamps the length.</summary>
    public static Vector2 Clamp(Vector2 source, float min, float max) => Direction(source) * Clamp(source.Length(), min, max);
    /// <summary>
    /// A vector too short to have a direction becomes zero, even when min is above 0.
    /// </summary>
    public static Vector3 Clamp(Vector3 source, float min, float max) => Direction(source) * Clamp(source.Length(), min, max);

    /// <summary>
    /// Normalizing a zero vector would divide by zero and spread NaN into everything computed from
    /// it.
    /// </summary>
    static Vector2 Direction(Vector2 source) => source.Length() > ShortestLength ? Vector2.Normalize(source) : Vector2.Zero;
    static Vector3 Direction(Vector3 source) => source.Length() > ShortestLength ? Vector3.Normalize(source) : Vector3.Zero;

    /// <summary>Moves a value from between the bounds to the nearer one.</summary>
    public static float InverseClamp(float value, float min, float max) =>
        value <= min || value >= max ? value : value - min < max - value ? min : max;

    public static float Lerp(float a, float b, float t) => (b - a) * Clamp01(t) + a;
    public static double Lerp(double a, double b, double t) => (b - a) * Clamp01(t) + a;
    /// <summary>
    /// Unlike the float version this does not clamp t, and the cast cuts towards zero: from 0 to
    /// 10, 0.59 gives 5 and 1.5 gives 15.
    /// </summary>
    public static int Lerp(int a, int b, float t) => a + (int)((b - a) * t);
    public static int Lerp(int a, int b, FixedPoint t) => a + (int)(long)((b - a) * t);
    /// <summary>
    /// Multiplies before dividing, so that the percentage survives integer division; the span times
    /// 100 has to fit in an int.
    /// </summary>
    public static int Lerp0100(int a, int b, int t) => a + (b - a) * Clamp0100(t) / 100;
    /// <summary>
    /// Equal ends divide by zero and give an infinity or NaN. InverseLerp01 turns the infinities
    /// into 0 or 1, but NaN stays.
    /// </summary>
    public static float InverseLerp(float a, float b, float value) => (value - a) / (b - a);
    public static float InverseLerp01(float a, float b, float value) => Clamp01(InverseLerp(a, b, value));
    public static float Normalize(float v, float min, float max) => (v - min) / (max - min);
    /// <summary>
    /// An empty range gives 0 instead of a division by zero. Fractions are cut: 3 between 0 and 8
    /// is 300 / 8 = 37.
    /// </summary>
    public static int Normalize0100(int v, int min, int max) => min == max ? 0 : Clamp0100((v - min) * 100 / (max - min));

    public static float MapToRange(float value, float inputRangeStart, float inputRangeEnd, float outputRangeStart, float outputRangeEnd)
    {
        var mapped = (value - inputRangeStart) / (inputRangeEnd - inputRangeStart) * (outputRangeEnd - outputRangeStart) + outputRangeStart;
        // NaN arises when the input range is empty and the value lies on it, 0 / 0; this counts as
        // having arrived at the end.
        return float.IsNaN(mapped) ? outputRangeEnd : mapped;
    }

    /// <summary>
    /// Points closer than ShortestLength have no direction between them, and the result is a
    /// itself.
    /// </summary>
    public static Vector3 Midpoint(Vector3 a, Vector3 b) => a + Direction(b - a) * (Vector3.Distance(a, b) * 0.5f);
    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Vector3 angles) =>
        pivot + Vector3.Transform(point - pivot, Rotations.Euler(angles));

    public static Vector2 MultiplyComponents(Vector2 a, Vector2 b) => a * b;
    public static Vector3 MultiplyComponents(Vector3 a, Vector3 b) => a * b;
    /// <summary>
    /// The default threshold is the smallest positive double, so in practice only equal numbers
    /// match; computed values need a threshold of their own.
    /// </summary>
    public static bool EqualsApprox(double a, double b, double threshold = double.Epsilon) => Math.Abs(a - b) <= threshold;
    public static bool EqualsApprox(float a, float b, float threshold = float.Epsilon) => Math.Abs(a - b) <= threshold;
    public static bool EqualsApprox(Vector2 a, Vector2 b, float threshold = float.Epsilon) =>
        EqualsApprox(a.X, b.X, threshold) && EqualsApprox(a.Y, b.Y, threshold);
    public static int ManhattanDistance(int x1, int y1, int x2, int y2) => Math.Abs(x2 - x1) + Math.Abs(y2 - y1);
    public static bool IsInRange<T>(T value, T min, T max) where T : IComparable<T> => value.CompareTo(min) >= 0 && value.CompareTo(max) <= 0;

    /// <summary>Beyond one end the other follows.</summary>
    public static T Loop<T>(T value, T min, T max) where T : IComparable<T> =>
        value.CompareTo(max) > 0 ? min : value.CompareTo(min) < 0 ? max : value;

    /// <summary>Like the hours of a clock; both ends can stand.</summary>
    public static int Wrap(int value, int min, int max)
    {
        if (min == max) return min;
        if (max < min) throw new InvalidOperationException("Wrap MAX needs to be greater that MIN.");

        // The ends count as the same place, so the period is max - min without 1 added. Between 0
        // and 24, 25 becomes 1 and -1 becomes 23, while 48 stops at 24 and -24 at 0, because whole
        // periods are added or taken only until the value is inside.
        var period = max - min;
        if (value < min) return value + (min - value + period - 1) / period * period;
        if (value > max) return value - (value - max + period - 1) / period * period;
        return value;
    }

    /// <summary>A dividend of 0 gives 1.</summary>
    public static long DivideRoundUp(long quotient, long divisor) => (quotient - 1) / divisor + 1;

    public static long RoundToGranularity(long v, long granularity, bool roundUpIfBelowGranularity = false, bool roundUpValue = false)
    {
        // Small values are not rounded down to 0. With granularity 10, 7 stays 7 or becomes 10 by
        // the first flag, and 25 becomes 20 or, by the second, 30.
        if (v <= granularity) return roundUpIfBelowGranularity ? granularity : v;

        return granularity * (roundUpValue ? (long)Math.Ceiling((double)v / granularity) : v / granularity);
    }

    public static double RoundToNumDecimals(float value, int numDecimals)
    {
        var factor = Math.Pow(10, numDecimals);
        // Halves go to the even neighbour: 0.125 to two decimals is 0.12.
        return Math.Round(value * factor) / factor;
    }

    public static double RoundToSignificantDigits(double d, int digits)
    {
        // Zero has no logarithm.
        if (d == 0) return 0;

        // The power of ten just above the number brings it below 1, where digits and decimals are
        // the same: 1234 to two digits is 0.1234, then 0.12, then 1200.
        var scale = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(d))) + 1);
        return scale * Math.Round(d / scale, digits);
    }

    public static uint BinomialCoefficient(uint n, uint k)
    {
        if (n < k) return 0;

        uint result = 1;
        // Multiplying before dividing keeps each step whole, since after step i the result is the
        // coefficient of n over i: for 5 over 2 it is 5, then 5 * 4 / 2 = 10. The product before
        // the division must fit in a uint.
        for (uint i = 1; i <= k; i++) result = result * (n - i + 1) / i;
        return result;
    }

    /// <summary>
    /// Exact powers stay and 5 gives 4. Zero is handled apart because Log2 answers 0 for it, which
    /// would give 1.
    /// </summary>
    public static uint LowerPowerOfTwo(uint v) => v == 0 ? 0 : 1u << BitOperations.Log2(v);
    /// <summary>
    /// 5 gives 8. Zero gives 0, and so does a value above 2^31, whose next power does not fit.
    /// </summary>
    public static uint UpperPowerOfTwo(uint v) => BitOperations.RoundUpToPowerOf2(v);

    /// <summary>Fills the list with equal parts; the last one also takes what is left.</summary>
    public static void DistributeValuesIntoChunksInt(int totalAmount, int numChunks, List<double> targetList)
    {
        // 10 in 3 chunks gives 3, 3, 4. Without chunks the list keeps its old content.
        if (numChunks > 0) Distribute(totalAmount / numChunks, totalAmount % numChunks, numChunks, targetList);
    }

    public static void DistributeValuesIntoChunksLong(long totalAmount, long numChunks, List<long> targetList)
    {
        if (numChunks > 0) Distribute(totalAmount / numChunks, totalAmount % numChunks, numChunks, targetList);
    }

    public static void DistributeValuesIntoChunksDouble(double totalAmount, int numChunks, List<double> targetList)
    {
        if (numChunks <= 0) return;

        // Parts are whole numbers and the fraction of the total is dropped: 10.5 in 3 gives 3, 3,
        // 4.
        var part = Math.Floor(totalAmount / numChunks);
        var rest = Math.Floor(totalAmount - part * numChunks);
        // An infinite total makes the rest infinity minus infinity, which is NaN; with 0 instead,
        // all parts stay infinite.
        Distribute(part, double.IsNaN(rest) ? 0 : rest, numChunks, targetList);
    }

    static void Distribute<T>(T part, T rest, long count, List<T> target) where T : INumber<T>
    {
        target.Clear();
        // Starts at 1 to leave room for the last part, which is added with the rest.
        for (long i = 1; i < count; i++) target.Add(part);
        target.Add(part + rest);
    }

    public static int GetHashCode(int a) => a;
    /// <summary>
    /// Order counts: (1, 2) gives 33 and (2, 1) gives 63. Overflow wraps around instead of
    /// throwing.
    /// </summary>
    public static int GetHashCode(int a, int b) => unchecked(a * HASH_PRIME + b);
    public static int GetHashCode(int a, int b, int c) => unchecked((a * HASH_PRIME + b) * HASH_PRIME + c);

    /// <summary>
    /// A length close enough to 1 is left alone, so repeated calls do not keep altering the
    /// components.
    /// </summary>
    public static Quaternion Normalize(Quaternion q) => q.LengthSquared() is > 0.9999f and < 1.0001f ? q : Quaternion.Normalize(q);

    /// <summary>What does to every vector the same as a function that only turns, stretches and skews.</summary>
    public static Matrix4x4 MatrixFromFunction(Func<Vector4, Vector4> function) =>
        Matrix4x4.Create(function(Vector4.UnitX), function(Vector4.UnitY), function(Vector4.UnitZ), function(Vector4.UnitW));
    /// <summary>
    /// The images of the axes become the rows; the fourth row and column stay those of the
    /// identity, so nothing is moved.
    /// </summary>
    public static Matrix4x4 MatrixFromFunction(Func<Vector3, Vector3> function) =>
        Matrix4x4.Create(new(function(Vector3.UnitX), 0), new(function(Vector3.UnitY), 0), new(function(Vector3.UnitZ), 0), Vector4.UnitW);

    /// <summary>One step of a damped spring; close to its target it comes to rest there.</summary>
    public static void Spring(float timestep, ref float value, ref float velocity, float targetValue, float stiffness, float damping, float precision = 0.01f)
    {
        // Velocity is updated first and the new one moves the value; the other order would make
        // the spring gain energy and swing wider.
        velocity += ((targetValue - value) * stiffness - velocity * damping) * timestep;
        value += velocity * timestep;
        // Both must be small: a spring rushing through its target is near it but fast, and one at
        // its turning point is slow but far away.
        if (Math.Abs(velocity) >= precision || Math.Abs(targetValue - value) >= precision) return;

        value = targetValue;
        velocity = 0;
    }
}
