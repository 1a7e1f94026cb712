/*
 * Measures curves by their keys or by samples, and reshapes them in place. Changes to a single key
 * go through Replace, while changes to the whole curve take a copy of the keys, empty the curve
 * and add the changed keys again. Whatever such a change needs to know of the old curve must
 * therefore be read before it is emptied. TransformAnimationTask uses GetValueAt to bend its
 * progress and SnapKeyToValue to fix the ends.
 */
using Engine;

/// <summary>Measures and reshapes curves.</summary>
public static class AnimationCurveExtensions
{
    public static float GetLowestTime(this Curve curve) => Lowest(curve, key => key.Time);
    public static float GetHighestTime(this Curve curve) => Highest(curve, key => key.Time);
    public static float GetTimeAmplitude(this Curve curve) => curve.GetHighestTime() - curve.GetLowestTime();
    public static float GetLowestKeyframeValue(this Curve curve) => Lowest(curve, key => key.Value);
    public static float GetHighestKeyframeValue(this Curve curve) => Highest(curve, key => key.Value);
    public static float GetKeyframeValueAmplitude(this Curve curve) => curve.GetHighestKeyframeValue() - curve.GetLowestKeyframeValue();

    /// <summary>
    /// Without keys this gives positive infinity, and Highest negative infinity.
    /// </summary>
    static float Lowest(Curve curve, Func<CurveKey, float> of)
    {
        var lowest = float.PositiveInfinity;
        foreach (var key in curve.Keys) lowest = MathF.Min(lowest, of(key));
        return lowest;
    }

    /// <summary>
    /// Negating twice turns the search round: of 2 and 5 the lowest negated value is -5, which
    /// gives 5.
    /// </summary>
    static float Highest(Curve curve, Func<CurveKey, float> of) => -Lowest(curve, key => -of(key));

    /// <summary>Of the curve itself, which may swing beyond its keys, looked at so many times.</summary>
    public static float GetLowestValue(this Curve curve, int steps) => curve.Samples(steps).Min();
    public static float GetHighestValue(this Curve curve, int steps) => curve.Samples(steps).Max();
    public static float GetValueAmplitude(this Curve curve, int steps) => curve.GetHighestValue(steps) - curve.GetLowestValue(steps);

    static IEnumerable<float> Samples(this Curve curve, int steps) => Enumerable.Range(0, steps + 1).Select(i => curve.At(curve.GetTimeAmplitude() / steps * i));

    /// <summary>0 is the first key's time, 1 the last one's.</summary>
    public static float GetValueAt(this Curve curve, float relative) => curve.At(curve.Start + Math.Clamp(relative, 0, 1) * (curve.End - curve.Start));

    /// <summary>
    /// Leaves out the start and includes the end: from 0 to 3 with a count of 3 it looks at 1, 2
    /// and 3.
    /// </summary>
    public static float[] GetValuesInRange(this Curve curve, float startTime, float endTime, int count) =>
        [.. Enumerable.Range(1, count).Select(i => curve.At(startTime + (endTime - startTime) / count * i))];

    public static CurveKey Front(this Curve curve) => curve.Keys[0];
    public static CurveKey Back(this Curve curve) => curve.Keys[curve.LastIndex()];
    /// <summary>
    /// Gives -1 for a curve without keys, so Back throws there.
    /// </summary>
    public static int LastIndex(this Curve curve) => curve.Keys.Count - 1;

    public static int GetNearestKeyframe(this Curve curve, float time)
    {
        var nearest = 0;
        // Only a strictly nearer key wins, so of two equally near ones the earlier is kept: keys
        // at 0 and 1 with a time of 0.5 give index 0.
        for (var i = 1; i < curve.Keys.Count; i++)
            if (MathF.Abs(curve.Keys[i].Time - time) < MathF.Abs(curve.Keys[nearest].Time - time)) nearest = i;
        return nearest;
    }

    public static void SetTangents(this Curve curve, int index, float inTangent, float outTangent) =>
        curve.Replace(index, curve.Keys[index] with { SlopeIn = inTangent, SlopeOut = outTangent });
    public static void SnapKeyToValue(this Curve curve, int keyIndex, float value) => curve.Replace(keyIndex, curve.Keys[keyIndex] with { Value = value });
    public static void SnapKeyToTime(this Curve curve, int keyIndex, float time) => curve.Replace(keyIndex, curve.Keys[keyIndex] with { Time = time });
    public static void SetValue(this Curve curve, int index, float value) => curve.SnapKeyToValue(index, value);

    public static void RemoveKeys(this Curve curve)
    {
        while (curve.Keys.Count > 0) curve.RemoveAt(curve.LastIndex());
    }

    /// <summary>Puts other keys behind the last one, their times counted from it.</summary>
    public static void Append(this Curve curve, params CurveKey[] keys)
    {
        // Read once, before End moves with the added keys: with an end of 2, keys at 0.5 and 1
        // land at 2.5 and 3.
        var end = curve.End;
        foreach (var key in keys) curve.Add(key with { Time = key.Time + end });
    }

    public static void Reverse(this Curve curve)
    {
        var (start, end) = (curve.Start, curve.End);
        // Times are mirrored within the old span: from 1 to 5, a key at 2 goes to 4. Run
        // backwards, a rise is a fall and the way in is the way out, so the slopes change both
        // sign and place.
        Reshape(curve, key => new(end - (key.Time - start), key.Value, -key.SlopeOut, -key.SlopeIn));
    }

    /// <summary>Stretches from the first time and the lowest value on. A side without length stays as it is.</summary>
    public static void ScaleBy(this Curve curve, float timeScale, float valueScale)
    {
        // Taken before Reshape empties the curve, as these are the fixed points of the stretch:
        // with a start of 1 and a timeScale of 2, a key at 3 goes to 5.
        var (time, value) = (curve.Start, curve.GetLowestKeyframeValue());
        if (curve.GetTimeAmplitude() <= 0) timeScale = 1;
        if (curve.GetKeyframeValueAmplitude() <= 0) valueScale = 1;
        Reshape(curve, key => key with { Time = time + (key.Time - time) * timeScale, Value = value + (key.Value - value) * valueScale });
    }

    /// <summary>
    /// Turns wanted lengths into factors: a curve 2 long that should be 4 gets a timeScale of 2. A
    /// time length of 0 makes the division useless, but ScaleBy then puts 1 in its place.
    /// </summary>
    public static void ScaleTo(this Curve curve, float timeAmplitude, float valueAmplitude) =>
        curve.ScaleBy(timeAmplitude / curve.GetTimeAmplitude(), valueAmplitude / curve.GetValueAmplitude(10));

    /// <summary>Keeps the keys between two values; with their tangents, also what the curve does between them.</summary>
    public static void ClampValues(this Curve curve, float low, float high, bool clampTangents)
    {
        var keys = curve.Keys.ToArray();
        // Entry i stands for the stretch from key i to key i + 1, so the last entry stays false.
        var swings = new bool[keys.Length];
        // Must run before RemoveKeys, as it samples the old curve at one third, two thirds and the
        // end of each stretch.
        for (var i = 0; clampTangents && i + 1 < keys.Length; i++)
            swings[i] = Array.Exists(curve.GetValuesInRange(keys[i].Time, keys[i + 1].Time, 3), value => value < low || value > high);

        curve.RemoveKeys();
        // A stretch that left the range gets flat slopes at both its ends: the way out of its
        // first key and the way into its second. low must not be above high, or Math.Clamp throws.
        for (var i = 0; i < keys.Length; i++)
            curve.Add(new(keys[i].Time, Math.Clamp(keys[i].Value, low, high), i > 0 && swings[i - 1] ? 0 : keys[i].SlopeIn, swings[i] ? 0 : keys[i].SlopeOut));
    }

    static void Reshape(Curve curve, Func<CurveKey, CurveKey> change)
    {
        // The copy is needed because the next line empties the list that is being read.
        var keys = curve.Keys.ToArray();
        curve.RemoveKeys();
        foreach (var key in keys) curve.Add(change(key));
    }
}
