/*
 * Keeps timed values in a ring buffer and turns them into rates per second for each kind.
 * AddDatapoint stamps a value with the clock that Tick advances, Tick drops what has grown too
 * old, and GetStats sums the rest, so the window moves only while Tick is called.
 */
namespace View;

/// <summary>How much of three kinds came each second, over the last seconds. When more comes than it can hold, the oldest is forgotten.</summary>
public sealed class RealtimeStatsWindow(int maxCapacity, float windowWidthSeconds)
{
    public enum DatapointType { A, B, C }

    readonly (float Time, double Value, DatapointType Type)[] m_datapoints = new (float, double, DatapointType)[maxCapacity];
    /// <summary>
    /// The live entries are m_count slots from m_oldest on, wrapping at the end: with capacity 4,
    /// oldest 3 and count 2 they are slots 3 and 0.
    /// </summary>
    int m_oldest, m_count;
    float m_totalTimeElapsed;

    public void AddDatapoint(double value, DatapointType type)
    {
        if (maxCapacity == 0) return;
        if (m_count == maxCapacity) Forget();
        m_datapoints[(m_oldest + m_count++) % maxCapacity] = (m_totalTimeElapsed, value, type);
    }

    public void Tick(float step)
    {
        m_totalTimeElapsed += step;
        while (m_count > 0 && m_totalTimeElapsed - m_datapoints[m_oldest].Time >= windowWidthSeconds) Forget();
    }

    public (double A, double B, double C) GetStats()
    {
        double a = 0, b = 0, c = 0;
        for (var i = 0; i < m_count; i++)
        {
            var (_, value, type) = m_datapoints[(m_oldest + i) % maxCapacity];
            if (type == DatapointType.A) a += value;
            else if (type == DatapointType.B) b += value;
            else c += value;
        }
        // Until a whole window has passed, the time so far divides the sums: 30 after 2 s of a 10
        // s window is 15 a second. Before the first Tick the full width stands in, which avoids
        // dividing by zero.
        var seconds = m_totalTimeElapsed <= 0 ? windowWidthSeconds : MathF.Min(m_totalTimeElapsed, windowWidthSeconds);
        return (a / seconds, b / seconds, c / seconds);
    }

    public void Reset() => (m_oldest, m_count, m_totalTimeElapsed) = (0, 0, 0);

    void Forget() => (m_oldest, m_count) = ((m_oldest + 1) % maxCapacity, m_count - 1);
}
