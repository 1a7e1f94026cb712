namespace Engine;

/// <summary>The echo of a room: eight ways that sound takes between its walls, each a little duller at every turn.</summary>
public sealed class Hall
{
    static readonly int[] s_ways = [1687, 1931, 2213, 2473, 2711, 3001, 3323, 3613];

    readonly float[][] m_lines = [.. s_ways.Select(length => new float[length])];
    readonly int[] m_places = new int[s_ways.Length];
    readonly float[] m_keeps = new float[s_ways.Length], m_dull = new float[s_ways.Length], m_now = new float[s_ways.Length];
    int m_tail;

    public Hall(float seconds) => Seconds = seconds;

    /// <summary>After that time a thousandth is left.</summary>
    public float Seconds
    {
        get;
        set
        {
            field = MathF.Max(value, 0.1f);
            for (var way = 0; way < s_ways.Length; way++) m_keeps[way] = MathF.Pow(10, -3f * s_ways[way] / Mixer.Rate / field);
        }
    }

    /// <summary>Adds the room's answer to what it hears; both are left and right in turn.</summary>
    public void AddTo(Span<float> output, ReadOnlySpan<float> heard, float level)
    {
        // Silence that has rung out costs nothing.
        if (heard.IndexOfAnyExcept(0) >= 0) m_tail = (int)(Seconds * 1.5f * Mixer.Rate);
        if (m_tail <= 0) return;
        m_tail -= heard.Length / 2;
        var now = m_now;
        for (var i = 0; i < heard.Length; i += 2)
        {
            for (var way = 0; way < now.Length; way++) now[way] = m_dull[way] += (m_lines[way][m_places[way]] - m_dull[way]) * 0.55f;
            output[i] += (now[0] - now[2] + now[4] - now[6]) * level;
            output[i + 1] += (now[1] - now[3] + now[5] - now[7]) * level;
            Scatter(now);
            for (var way = 0; way < now.Length; way++)
            {
                m_lines[way][m_places[way]] = now[way] * m_keeps[way] + heard[i + way % 2];
                if (++m_places[way] == s_ways[way]) m_places[way] = 0;
            }
        }
    }

    /// <summary>Every wall throws some of what it hears to every other.</summary>
    static void Scatter(float[] ways)
    {
        for (var span = 1; span < ways.Length; span *= 2)
            for (var i = 0; i < ways.Length; i++)
                if ((i & span) == 0) (ways[i], ways[i + span]) = ((ways[i] + ways[i + span]) * 0.70710678f, (ways[i] - ways[i + span]) * 0.70710678f);
    }
}
