using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A recorded or computed sound, left and right in turn where it has two channels. One may still be in the making: who
/// plays it waits unheard until it is delivered.
/// </summary>
public sealed class SoundClip(string name, int channels = 1, int rate = Mixer.Rate)
{
    internal const float Full = 32768;

    volatile StrongBox<ReadOnlyMemory<short>>? m_samples;

    /// <param name="samples">Numbers from -1 to 1.</param>
    public SoundClip(string name, float[] samples, int channels = 1, int rate = Mixer.Rate) : this(name, channels, rate) => Deliver(samples);

    public string Name => name;
    public int Channels => channels;
    public int Rate => rate;
    public bool IsReady => m_samples != null;
    public ReadOnlySpan<short> Samples => m_samples is { } delivered ? delivered.Value.Span : default;
    public int Frames => (m_samples?.Value.Length ?? 0) / channels;
    public float Length => (float)Frames / rate;

    /// <summary>Moments, in seconds, at which somebody may join in: a piece of music has several.</summary>
    public IReadOnlyList<float> Entries { get; set; } = [0];

    /// <summary>Any thread may deliver.</summary>
    public void Deliver(ReadOnlySpan<float> samples) => Deliver(Round(samples));

    public void Deliver(ReadOnlyMemory<short> samples) => m_samples = new(samples);

    /// <summary>In the fineness of a compact disc, which takes half the memory.</summary>
    public static short[] Round(ReadOnlySpan<float> samples)
    {
        var kept = new short[samples.Length];
        for (var i = 0; i < kept.Length; i++) kept[i] = (short)Math.Clamp(MathF.Round(samples[i] * Full), short.MinValue, short.MaxValue);
        return kept;
    }
}
