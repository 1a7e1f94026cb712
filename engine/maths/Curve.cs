namespace Engine;

/// <summary>A point of a curve, with the slopes at which the curve comes and goes.</summary>
public record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>A value that changes smoothly through given points. Before the first and after the last it stays level.</summary>
public sealed class Curve
{
    readonly List<CurveKey> m_keys;

    public Curve(params IEnumerable<CurveKey> keys)
    {
        m_keys = [.. keys];
        m_keys.Sort(static (a, b) => a.Time.CompareTo(b.Time));
    }

    public ListView<CurveKey> Keys => new(m_keys);
    public float Start => m_keys.Count == 0 ? 0 : m_keys[0].Time;
    public float End => m_keys.Count == 0 ? 0 : m_keys[^1].Time;

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Line(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
            keys[i] = new CurveKey(points[i].Time, points[i].Value, Slope(points, i - 1), Slope(points, i));
        return new Curve(keys);

        static float Slope(ReadOnlySpan<(float Time, float Value)> points, int from) =>
            from < 0 || from + 1 >= points.Length || points[from + 1].Time == points[from].Time
                ? 0 : (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
    }

    public void Add(CurveKey key)
    {
        var at = m_keys.FindIndex(k => k.Time > key.Time);
        m_keys.Insert(at < 0 ? m_keys.Count : at, key);
    }

    /// <summary>Puts a key in the place of another; it moves to where its time belongs.</summary>
    public void Replace(int index, CurveKey key)
    {
        m_keys.RemoveAt(index);
        Add(key);
    }

    public void RemoveAt(int index) => m_keys.RemoveAt(index);

    public float At(float time)
    {
        if (m_keys.Count == 0) return 0;
        if (time <= m_keys[0].Time) return m_keys[0].Value;
        if (time >= m_keys[^1].Time) return m_keys[^1].Value;

        var next = 1;
        while (m_keys[next].Time <= time) next++;
        var (a, b) = (m_keys[next - 1], m_keys[next]);
        var length = b.Time - a.Time;
        // An endless slope is a jump: the value stays until the next key.
        if (!float.IsFinite(a.SlopeOut) || !float.IsFinite(b.SlopeIn)) return a.Value;

        var t = (time - a.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.SlopeIn;
    }
}
