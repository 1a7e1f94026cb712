using Engine;

namespace App;

/// <summary>Whoever draws by chance is handed one of these, so that the same code runs on repeatable and on free numbers.</summary>
public interface IRandom
{
    uint GetSeed();

    /// <summary>The upper bound never comes.</summary>
    int Range(int min, int max);
    float Range(float min, float max);
}

/// <summary>The generator that the server repeats: step, start and range are part of the agreement with it.</summary>
public sealed class SynchronizedRandom : IRandom
{
    readonly uint m_seed;
    readonly XorShift m_xorShift;

    public SynchronizedRandom(uint seed) => (m_seed, m_xorShift) = (seed, new XorShift(seed));

    public SynchronizedRandom(uint seed, long timestamp) =>
        (m_seed, m_xorShift) = (seed, new XorShift((uint)((timestamp % uint.MaxValue + seed) % uint.MaxValue)));

    public uint GetSeed() => m_seed;

    /// <summary>An empty range gives its lower bound and draws nothing.</summary>
    public int Range(int inclusiveMin, int exclusiveMax)
    {
        var span = checked(exclusiveMax - inclusiveMin);
        return span < 1 ? inclusiveMin : inclusiveMin + (int)(m_xorShift.Next() % (uint)span);
    }

    public float Range(float min, float max) => throw new NotImplementedException();
}

public sealed class XorShift(uint seed)
{
    uint m_state = seed;

    public uint Next()
    {
        m_state ^= m_state << 13;
        m_state ^= m_state >> 17;
        m_state ^= m_state << 5;
        return m_state;
    }
}

/// <summary>Free numbers, for everything that is never repeated.</summary>
public sealed class EngineRandom : IRandom
{
    public uint GetSeed() => 0;
    public int Range(int min, int max) => Chance.Range(min, max);
    public float Range(float min, float max) => Chance.Range(min, max);
}
