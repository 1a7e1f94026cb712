using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>The echo of a room, a reverb: eight ways that sound takes between its walls, each a little duller at every turn.</summary>
public sealed unsafe class Hall
{
    const int Ways = 8, Rows = 4096;
    const int A = 1687, B = 1931, C = 2213, D = 2473, E = 2711, F = 3001, G = 3323, H = 3613;

    static readonly Vector256<float>
        s_first = Vector256.Create(1f, -1, 1, -1, 1, -1, 1, -1), s_second = Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1), s_third = Vector256.Create(1f, 1, 1, 1, -1, -1, -1, -1),
        s_sides = Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1);

    // What entered the ways some samples ago stands that many rows back.
    readonly float[] m_past = new float[Rows * Ways];
    Vector256<float> m_dull, m_keep;
    int m_row, m_tail;

    public Hall(float seconds) => Seconds = seconds;

    /// <summary>After that time a thousandth is left.</summary>
    public float Seconds
    {
        get;
        set
        {
            field = MathF.Max(value, 0.1f);
            // Scattering makes everything louder by the root of eight.
            float Keep(int length) => MathF.Pow(10, -3f * length / Mixer.Rate / field) / MathF.Sqrt(Ways);
            m_keep = Vector256.Create(Keep(A), Keep(B), Keep(C), Keep(D), Keep(E), Keep(F), Keep(G), Keep(H));
        }
    }

    /// <summary>Adds the room's answer to what it hears; both are left and right in turn.</summary>
    public void AddTo(Span<float> output, ReadOnlySpan<float> heard, float level)
    {
        // Silence that has rung out costs nothing.
        if (heard.IndexOfAnyExcept(0) >= 0) m_tail = (int)(Seconds * 1.5f * Mixer.Rate);
        if (m_tail <= 0) return;
        m_tail -= heard.Length / 2;
        var (dull, keep, row) = (m_dull, m_keep, m_row);
        fixed (float* past = m_past)
        {
            for (var i = 0; i + 1 < heard.Length; i += 2, row = (row + 1) % Rows)
            {
                var arriving = Vector256.Create(
                    Past(past, row, A, 0), Past(past, row, B, 1), Past(past, row, C, 2), Past(past, row, D, 3),
                    Past(past, row, E, 4), Past(past, row, F, 5), Past(past, row, G, 6), Past(past, row, H, 7));
                dull += (arriving - dull) * 0.55f;
                var sides = dull * s_sides;
                var both = sides.GetLower() + sides.GetUpper();
                output[i] += (both[0] + both[2]) * level;
                output[i + 1] += (both[1] + both[3]) * level;
                var source = Vector128.Create(heard[i], heard[i + 1], heard[i], heard[i + 1]);
                (Scatter(dull) * keep + Vector256.Create(source, source)).Store(past + row * Ways);
            }
        }
        (m_dull, m_row) = (dull, row);
    }

    static float Past(float* past, int row, int length, int way) => past[((row - length) & (Rows - 1)) * Ways + way];

    /// <summary>Every wall throws some of what it hears to every other.</summary>
    static Vector256<float> Scatter(Vector256<float> ways)
    {
        ways = Vector256.Shuffle(ways, Vector256.Create(1, 0, 3, 2, 5, 4, 7, 6)) + ways * s_first;
        ways = Vector256.Shuffle(ways, Vector256.Create(2, 3, 0, 1, 6, 7, 4, 5)) + ways * s_second;
        return Vector256.Shuffle(ways, Vector256.Create(4, 5, 6, 7, 0, 1, 2, 3)) + ways * s_third;
    }
}
