namespace View;

/// <summary>The last hand: nothing hums, clicks or hurts, and all sounds of the game are about equally loud.</summary>
static class Mastering
{
    const float Loudness = -17;
    /// <summary>Effects that go on are played at a fraction of their loudness.</summary>
    const float SteadyLoudness = -13;
    /// <summary>What the second ear adds to an effect that has two sides; one with a single side is measured alone.</summary>
    const float SecondEar = 3;
    const int Window = Sound.Rate * 3 / 20, Hop = Sound.Rate / 40;

    /// <param name="samples">Left and right in turn where there are two channels.</param>
    /// <param name="least">Seconds that it lasts at least, silent or not.</param>
    public static float[] Finish(float[] samples, int channels, bool isEndless, float least = 0, bool isEffect = false)
    {
        for (var side = 0; side < channels; side++) TakeOutHum(samples, side, channels);
        SetLoudness(samples, channels, isEndless, Loudness + (isEffect ? SecondEar : 0));
        if (isEndless) return samples;

        var end = samples.Length;
        while (end > 0 && MathF.Abs(samples[end - 1]) < 0.0012f) end--;
        end = Math.Max((end + channels - 1) / channels * channels, (int)(least * Sound.Rate) * channels);
        Array.Resize(ref samples, end);
        SoftenEnds(samples, channels);
        return samples;
    }

    /// <summary>What is too low to hear only shakes the loudspeaker. It runs round once before, so that loops stay whole.</summary>
    static void TakeOutHum(float[] samples, int side, int channels)
    {
        const float keep = 0.9967f;
        float slow = 0, slower = 0;
        for (var i = Math.Max(0, samples.Length / channels - Sound.Rate / 4) * channels + side; i < samples.Length; i += channels) Next(samples[i]);
        for (var i = side; i < samples.Length; i += channels) samples[i] = Next(samples[i]);

        float Next(float sample)
        {
            slow += (sample - slow) * (1 - keep);
            var without = sample - slow;
            slower += (without - slower) * (1 - keep);
            return without - slower;
        }
    }

    static void SetLoudness(float[] samples, int channels, bool isEndless, float loudness)
    {
        var peak = 1e-6f;
        foreach (var sample in samples) peak = MathF.Max(peak, MathF.Abs(sample));
        var gain = MathF.Pow(10, ((isEndless && channels == 1 ? SteadyLoudness : loudness) - Measure(samples, channels, isEndless)) / 20);
        // Short blows may lean on the ceiling a little, but not flatten themselves on it.
        gain = MathF.Min(gain, 1.25f / peak);
        for (var i = 0; i < samples.Length; i++) samples[i] = Ceiling(samples[i] * gain);
    }

    static float Ceiling(float sample)
    {
        const float soft = 0.6f, room = 0.34f;
        var over = MathF.Abs(sample) - soft;
        return over <= 0 ? sample : MathF.CopySign(soft + room * MathF.Tanh(over / room), sample);
    }

    /// <summary>In decibels as the ear weighs them: the loudest moment of a short sound, the whole of a long one.</summary>
    public static float Measure(ReadOnlySpan<float> samples, int channels, bool isWhole)
    {
        var hops = new double[samples.Length / channels / Hop + 1];
        for (var side = 0; side < channels; side++)
        {
            float low = 0, treble = 0;
            for (var i = side; i < samples.Length; i += channels)
            {
                low += (samples[i] - low) * 0.0105f;
                treble += (samples[i] - treble) * 0.18f;
                // Little weight below 80 Hz, more above 1500.
                var heard = samples[i] - low + (samples[i] - treble) * 0.58f;
                hops[i / channels / Hop] += heard * heard;
            }
        }
        if (isWhole) return Decibels(hops.Sum() / (samples.Length / channels));
        var loudest = 0.0;
        for (var i = 0; i < hops.Length; i++) loudest = Math.Max(loudest, hops.Skip(i).Take(Window / Hop).Sum());
        return Decibels(loudest / Window);
    }

    static float Decibels(double power) => 10 * MathF.Log10((float)power + 1e-12f);

    static void SoftenEnds(float[] samples, int channels)
    {
        var (rise, fall, frames) = (Sound.Rate / 1000, Sound.Rate / 120, samples.Length / channels);
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= MathF.Min(1, MathF.Min((float)(i / channels) / rise, (float)(frames - 1 - i / channels) / fall));
    }
}
