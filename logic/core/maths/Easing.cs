/*
 * Maps the progress of a motion to an eased progress, by formulas without state. Apply picks one
 * by its enum value and calls it with the default strength; callers who need another factor,
 * amplitude or number of iterations call the formula directly. Most Out forms are their In form
 * mirrored, so a change to an In form changes both.
 */
namespace App;

/// <summary>How motions (tweens) begin and end. Progress runs from 0 to 1 and is not clamped.</summary>
public static class Easing
{
    const float BackFactor = 1.70158f;
    /// <summary>
    /// BackFactor times 1.525, the same scaling that InOutBack applies to a factor of the caller's.
    /// </summary>
    const float InOutBackFactor = 2.5949094f;

    /// <summary>
    /// A new entry also needs its own arm in Apply, or it falls to the default there.
    /// </summary>
    public enum Function
    {
        LINEAR = 0,
        SMOOTHSTEP = 1,
        IN_QUAD = 2,
        OUT_QUAD = 3,
        IN_CUBIC = 4,
        OUT_CUBIC = 5,
        IN_QUART = 6,
        OUT_QUART = 7,
        IN_QUINT = 8,
        OUT_QUINT = 9,
        SIN = 10,
        INV_SIN = 11,
        WEIGHTED_AVERAGE = 12,
        OVERSHOOT = 13,
        OUT_BACK = 14,
        OUT_BOUNCE = 15,
        IN_BACK = 16,
        IN_OUT_BACK = 17,
        OUT_ELASTIC = 18,
        IN_EXPO = 19,
        OUT_EXPO = 20,
        IN_OUT_EXPO = 21,
    }

    /// <summary>
    /// An unknown value gives 0 at all times, so the motion stays at its start instead of failing.
    /// </summary>
    public static float Apply(float v, Function func) => func switch
    {
        Function.LINEAR => v,
        Function.SMOOTHSTEP => Smoothstep(v),
        Function.IN_QUAD => InQuad(v),
        Function.OUT_QUAD => OutQuad(v),
        Function.IN_CUBIC => InCubic(v),
        Function.OUT_CUBIC => OutCubic(v),
        Function.IN_QUART => InQuart(v),
        Function.OUT_QUART => OutQuart(v),
        Function.IN_QUINT => InQuint(v),
        Function.OUT_QUINT => OutQuint(v),
        Function.SIN => Sin(v),
        Function.INV_SIN => InvSin(v),
        Function.WEIGHTED_AVERAGE => WeightedAverage(v),
        Function.OVERSHOOT => Overshoot(v),
        Function.OUT_BACK => OutBack(v),
        Function.OUT_BOUNCE => OutBounce(v),
        Function.IN_BACK => InBack(v),
        Function.IN_OUT_BACK => InOutBack(v),
        Function.OUT_ELASTIC => OutElastic(v),
        Function.IN_EXPO => InExpo(v),
        Function.OUT_EXPO => OutExpo(v),
        Function.IN_OUT_EXPO => InOutExpo(v),
        _ => 0,
    };

    /// <summary>
    /// Each pass feeds the last result in again and steepens the middle: 0.25 becomes 0.156 after
    /// one pass and 0.066 after two. The count is held between 1 and 5.
    /// </summary>
    public static float Smoothstep(float v, int iterations = 1)
    {
        for (var i = Math.Clamp(iterations, 1, 5); i > 0; i--) v = v * v * (3 - 2 * v);
        return v;
    }

    public static float InQuad(float v) => v * v;
    public static float InCubic(float v) => v * v * v;
    public static float InQuart(float v) => v * v * v * v;
    public static float InQuint(float v) => v * v * v * v * v;
    /// <summary>
    /// The Out forms turn the In curve around both ends: OutQuad(0.25) is 1 - 0.75 * 0.75 = 0.4375,
    /// fast at first and slow at the end.
    /// </summary>
    public static float OutQuad(float v) => 1 - InQuad(1 - v);
    public static float OutCubic(float v) => 1 - InCubic(1 - v);
    public static float OutQuart(float v) => 1 - InQuart(1 - v);
    public static float OutQuint(float v) => 1 - InQuint(1 - v);

    public static float Sin(float v) => (float)Math.Sin(v * Math.PI / 2);
    /// <summary>
    /// Runs backwards, from 1 down to 0.
    /// </summary>
    public static float InvSin(float v) => (float)(1 - Math.Sin(v * Math.PI / 2));

    /// <summary>
    /// A straight line that starts at 1 / factor, not at 0, and ends at 1: with factor 2, progress
    /// 0 gives 0.5.
    /// </summary>
    public static float WeightedAverage(float v, int factor = 2)
    {
        factor = Math.Clamp(factor, 2, 5);
        return ((factor - 1) * v + 1) / factor;
    }

    /// <summary>
    /// Ends at 1 for every factor. With the default it climbs without passing 1; only a factor
    /// above 2 carries it past 1 before the end.
    /// </summary>
    public static float Overshoot(float v, float factor = 1)
    {
        factor = Math.Max(factor, 0.01f);
        return v * v * (factor + 1) - v * v * v * factor;
    }

    /// <summary>A factor of 1 or less gives the usual swing.</summary>
    public static float InBack(float v, float factor = 0)
    {
        var s = factor > 1 ? factor : BackFactor;
        return v * v * ((s + 1) * v - s);
    }

    public static float OutBack(float v, float factor = 0) => 1 - InBack(1 - v, factor);

    public static float InOutBack(float v, float factor = 0)
    {
        // Both halves give 0.5 at the middle whatever s is, so the curve has no jump there.
        var s = factor > 1 ? factor * 1.525f : InOutBackFactor;
        var e = 2 * v;
        if (e < 1) return e * e * ((s + 1) * e - s) / 2;

        e -= 2;
        return (e * e * ((s + 1) * e + s) + 2) / 2;
    }

    public static float OutBounce(float v)
    {
        // The steepness is 2.75 squared, which makes each parabola reach exactly 1 where the next
        // begins. The added heights are the low points of the three rebounds.
        const float steepness = 7.5625f;
        if (v < 1 / 2.75f) return steepness * v * v;
        if (v < 2 / 2.75f) return steepness * (v - 1.5f / 2.75f) * (v - 1.5f / 2.75f) + 0.75f;
        if (v < 2.5f / 2.75f) return steepness * (v - 2.25f / 2.75f) * (v - 2.25f / 2.75f) + 0.9375f;
        return steepness * (v - 2.625f / 2.75f) * (v - 2.625f / 2.75f) + 0.984375f;
    }

    public static float OutElastic(float v, float amplitude = 1, float period = 0.3f)
    {
        // The formula leaves a small remainder of the swing at 1, so both ends are returned
        // exactly.
        if (v is 0 or 1) return v;
        if (period == 0) period = 0.3f;

        var shift = period / 4.0;
        // Below 1 the arcsine would have no result. The shift makes the wave start at exactly 0;
        // for amplitude 1 both ways of computing it give a quarter of the period.
        if (amplitude < 1) amplitude = 1;
        else shift = period / Math.Tau * Math.Asin(1 / amplitude);
        return (float)(amplitude * Math.Pow(2, -10 * v) * Math.Sin((v - shift) * Math.Tau / period) + 1);
    }

    /// <summary>
    /// The power never reaches 0: at the start it would still give 2^-10, about 0.001. Progress at
    /// or beyond the ends is therefore returned as it is.
    /// </summary>
    public static float InExpo(float v) => IsInside(v) ? (float)Math.Pow(2, 10 * (v - 1)) : v;
    public static float OutExpo(float v) => IsInside(v) ? (float)(1 - Math.Pow(2, -10 * v)) : v;

    public static float InOutExpo(float v)
    {
        if (!IsInside(v)) return v;

        return (float)(v < 0.5f ? Math.Pow(2, 20 * v - 10) / 2 : 1 - Math.Pow(2, 10 - 20 * v) / 2);
    }

    static bool IsInside(float v) => v > 0 && v < 1;
}
