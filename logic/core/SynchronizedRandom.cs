namespace App;

/// <summary>Whoever draws by chance is handed one of these.</summary>
public interface IRandom
{
    uint GetSeed();

    /// <summary>From min up to, but not including, max.</summary>
    int Range(int min, int max);

    float Range(float min, float max);
}

/// <summary>
/// A generator whose whole sequence follows from its seed. The server repeats the draws of every player command, so the
/// number and the order of the draws matter.
/// </summary>
public sealed class SynchronizedRandom : IRandom
{
    readonly uint m_seed;
    uint m_state;

    public SynchronizedRandom(uint seed) => m_seed = m_state = seed;

    public SynchronizedRandom(uint seed, long timestamp)
    {
        m_seed = seed;
        m_state = (uint)((timestamp % uint.MaxValue + seed) % uint.MaxValue);
    }

    public uint GetSeed() => m_seed;

    /// <summary>An empty range gives its lower bound without a draw.</summary>
    public int Range(int inclusiveMin, int exclusiveMax)
    {
        var span = checked((int)((long)exclusiveMax - inclusiveMin));
        if (span < 1) return inclusiveMin;

        m_state ^= m_state << 13;
        m_state ^= m_state >> 17;
        m_state ^= m_state << 5;
        return inclusiveMin + (int)(m_state % (uint)span);
    }

    public float Range(float min, float max) => throw new NotImplementedException("Fractions differ between machines.");
}
