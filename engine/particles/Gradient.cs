using System.Collections.Concurrent;

namespace Engine;

/// <summary>A colour that changes from 0 to 1.</summary>
public sealed class Gradient
{
    const int Steps = 32;

    /// <summary>Each effect is made many times, always with the same colours.</summary>
    static readonly ConcurrentDictionary<Color[], Color[]> s_known = new(new SameColors());

    readonly Color[] m_colors = new Color[Steps + 1];

    public Gradient(params ReadOnlySpan<(float At, Color Color)> keys)
    {
        for (int i = 0, next = 0; i <= Steps; i++)
        {
            var at = (float)i / Steps;
            while (next < keys.Length && keys[next].At <= at) next++;
            m_colors[i] = next == 0 ? keys[0].Color : next == keys.Length ? keys[^1].Color
                : Color.Lerp(keys[next - 1].Color, keys[next].Color, (at - keys[next - 1].At) / (keys[next].At - keys[next - 1].At));
        }
        m_colors = s_known.GetOrAdd(m_colors, m_colors);
    }

    /// <summary>Colours at even distances.</summary>
    public static Gradient Of(params ReadOnlySpan<Color> colors)
    {
        var keys = new (float, Color)[colors.Length];
        for (var i = 0; i < colors.Length; i++) keys[i] = ((float)i / Math.Max(1, colors.Length - 1), colors[i]);
        return new(keys);
    }

    /// <summary>One colour that appears quickly and fades away.</summary>
    public static Gradient Fade(Color color, float full = 0.15f) => new((0, color.WithAlpha(0)), (full, color), (1, color.WithAlpha(0)));

    /// <summary>The colour of the nearest step: exact enough for what lives a second.</summary>
    public Color At(float part) => m_colors[(int)(Math.Clamp(part, 0, 1) * Steps + 0.5f)];

    sealed class SameColors : EqualityComparer<Color[]>
    {
        public override bool Equals(Color[]? a, Color[]? b) => a.AsSpan().SequenceEqual(b);
        public override int GetHashCode(Color[] colors) => HashCode.Combine(colors[0], colors[Steps / 4], colors[Steps / 2], colors[^1]);
    }
}

/// <summary>A number that changes from 0 to 1, through values at even distances.</summary>
public sealed class Ramp(params float[] values)
{
    public static readonly Ramp One = new(1);
    public static readonly Ramp Shrink = new(1, 0.85f, 0);
    /// <summary>Grows quickly, then shrinks to nothing.</summary>
    public static readonly Ramp Pop = new(0.3f, 1, 0.9f, 0.6f, 0);

    public float At(float part)
    {
        if (values.Length == 1) return values[0];
        var exact = Math.Clamp(part, 0, 1) * (values.Length - 1);
        var first = Math.Min((int)exact, values.Length - 2);
        return values[first] + (values[first + 1] - values[first]) * (exact - first);
    }
}

/// <summary>A number drawn anew each time, between two ends.</summary>
public readonly record struct Spread(float Low, float High)
{
    public float Middle => (Low + High) / 2;
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float Low, float High) ends) => new(ends.Low, ends.High);
    public static Spread operator *(Spread spread, float factor) => new(spread.Low * factor, spread.High * factor);
}
