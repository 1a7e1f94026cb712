namespace View;

enum Wave { Sine, Triangle, Saw, Square }

/// <summary>What a recipe is told about one recording, and the raw sounds that it starts from.</summary>
sealed record Take
{
    /// <summary>The element, the material, the ground or the voice, as the recipe knows it.</summary>
    public string Kind { get; init; } = "";
    public float Length { get; init; } = 0.4f;
    /// <summary>1 for the recipe's own pitch; 0.5 is an octave lower and sounds twice as large.</summary>
    public float Pitch { get; init; } = 1;
    /// <summary>How much force is behind it: 1 is ordinary.</summary>
    public float Power { get; init; } = 1;
    /// <summary>Notes of a phrase, or the syllables of a voice.</summary>
    public string Words { get; init; } = "";
    /// <summary>0 for the first take of a group.</summary>
    public int Number { get; init; }
    public required Random Random { get; init; }

    /// <summary>A factor around 1. Neighbouring takes lie far apart.</summary>
    public float Vary(float spread) => 1 + spread * ((0.3f + Number * 0.618f) % 1 * 2 - 1);

    public float Between(float from, float to) => from + (to - from) * Random.NextSingle();

    public Sound Noise(float seconds)
    {
        var sound = Sound.Silence(seconds);
        foreach (ref var sample in sound.Samples.AsSpan()) sample = Random.NextSingle() * 2 - 1;
        return sound;
    }

    /// <summary>Single clicks of any loudness, some a second: fire, breaking things, small feet.</summary>
    public Sound Crackle(float seconds, Bend rate)
    {
        var sound = Sound.Silence(seconds);
        for (var time = 0f; time < 1;)
        {
            time += -MathF.Log(1 - Random.NextSingle() * 0.999f) / rate.At(time) / seconds;
            var at = (int)(time * sound.Samples.Length);
            var (level, width) = (MathF.Pow(Random.NextSingle(), 2) * (Random.Next(2) * 2 - 1), Random.Next(3, 30));
            for (var i = 0; i < width && at + i < sound.Samples.Length; i++) sound.Samples[at + i] += level * (1 - (float)i / width);
        }
        return sound;
    }

    public Sound Tone(Wave wave, Bend pitch, float seconds, float vibrato = 0, float vibratoRate = 5.5f)
    {
        var samples = new float[(int)(seconds * Sound.Rate)];
        var (phase, step) = (wave == Wave.Sine ? 0 : 0.25f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Sound.Stride == 0)
            {
                var time = (float)i / Sound.Rate;
                // Players and animals settle on a note before they let it swing.
                var swing = vibrato * MathF.Min(1, time * 4) * MathF.Sin(time * vibratoRate * MathF.Tau);
                step = pitch.At((float)i / samples.Length) * Pitch * (1 + swing) / Sound.Rate;
            }
            phase += step;
            phase -= MathF.Floor(phase);
            samples[i] = wave switch
            {
                Wave.Sine => MathF.Sin(phase * MathF.Tau),
                Wave.Triangle => 1 - 4 * MathF.Abs(phase - 0.5f),
                Wave.Saw => 2 * phase - 1 - Corner(phase, step),
                _ => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner((phase + 0.5f) % 1, step),
            };
        }
        return new(samples);
    }

    /// <summary>Rounds the corner of a wave, which would else whistle.</summary>
    static float Corner(float phase, float step)
    {
        if (phase < step) return -(1 - phase / step) * (1 - phase / step);
        if (phase > 1 - step) return (1 - (1 - phase) / step) * (1 - (1 - phase) / step);
        return 0;
    }

    /// <summary>A struck thing that rings by itself in the manner of its material.</summary>
    public Sound Struck(string material, float pitch, float seconds)
    {
        var sound = Sound.Silence(seconds);
        foreach (var (ratio, level, ring) in Substance.Find(material))
        {
            // No two things are quite alike, but their lowest tone stays in tune.
            var frequency = pitch * Pitch * ratio * (ratio == 1 ? 1 : Between(0.99f, 1.01f));
            if (frequency > 16000) continue;
            var (turn, keep) = (frequency / Sound.Rate * MathF.Tau, MathF.Exp(-5.5f / (seconds * ring * Sound.Rate)));
            var (now, before, twice, back) = (MathF.Sin(turn) * level, 0f, 2 * keep * MathF.Cos(turn), -keep * keep);
            foreach (ref var sample in sound.Samples.AsSpan())
            {
                sample += before;
                (now, before) = (twice * now + back * before, now);
            }
        }
        return sound;
    }

    /// <summary>A string: noise runs round a loop and loses its edge.</summary>
    /// <param name="bright">From 0, a soft thumb, to 1, a hard nail.</param>
    public Sound Pluck(float pitch, float seconds, float bright)
    {
        var samples = new float[(int)(seconds * Sound.Rate)];
        var period = Sound.Rate / (pitch * Pitch) + 0.4f;
        var line = new float[(int)period];
        // What the loop cannot hold of a period, a short detour adds: else high notes would be out of tune.
        var detour = (0.9f - (period - line.Length)) / (1.1f + period - line.Length);
        float soft = 0, lastIn = 0, lastOut = 0, sum = 0;
        for (var i = 0; i < line.Length; i++) sum += line[i] = soft += (Random.NextSingle() * 2 - 1 - soft) * (0.1f + 0.9f * bright);
        for (var i = 0; i < line.Length; i++) line[i] -= sum / line.Length;
        var keep = MathF.Pow(10, -3 / (pitch * Pitch) / seconds);
        for (int i = 0, at = 0; i < samples.Length; i++, at = at + 1 == line.Length ? 0 : at + 1)
        {
            var next = line[at + 1 == line.Length ? 0 : at + 1];
            var heard = line[at] + (next - line[at]) * 0.5f;
            samples[i] = heard;
            lastOut = detour * (heard - lastOut) + lastIn;
            lastIn = heard;
            line[at] = lastOut * keep;
        }
        return new(samples);
    }
}
