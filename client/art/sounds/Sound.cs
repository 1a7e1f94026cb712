namespace View;

/// <summary>A value that moves while a sound lasts: (200, 800, 300) passes these numbers in even steps.</summary>
readonly struct Bend
{
    readonly float[] m_points;

    public Bend(params float[] points) => m_points = points;

    public static implicit operator Bend(float steady) => new(steady);
    public static implicit operator Bend((float A, float B) p) => new(p.A, p.B);
    public static implicit operator Bend((float A, float B, float C) p) => new(p.A, p.B, p.C);
    public static implicit operator Bend((float A, float B, float C, float D) p) => new(p.A, p.B, p.C, p.D);
    public static implicit operator Bend((float A, float B, float C, float D, float E) p) => new(p.A, p.B, p.C, p.D, p.E);
    public static Bend operator *(Bend bend, float factor) => new([.. bend.m_points.Select(point => point * factor)]);

    /// <summary>The value at a share of the sound. Ears hear ratios, so it moves in ratios wherever it can.</summary>
    public float At(float share)
    {
        if (m_points.Length == 1) return m_points[0];
        var place = Math.Clamp(share, 0, 1) * (m_points.Length - 1);
        var index = Math.Min((int)place, m_points.Length - 2);
        var (from, to, part) = (m_points[index], m_points[index + 1], place - index);
        return from > 0 && to > 0 ? from * MathF.Pow(to / from, part) : from + (to - from) * part;
    }
}

/// <summary>
/// One channel of sound in the making. Each operation changes it and hands it on, so that a recipe reads in the order in
/// which the sound is treated; "+" lays one sound over another.
/// </summary>
sealed class Sound(float[] samples)
{
    public const int Rate = Mixer.Rate;

    /// <summary>Samples between two looks at a bend.</summary>
    public const int Stride = 32;

    public float[] Samples { get; private set; } = samples;
    public float Length => (float)Samples.Length / Rate;

    public static Sound Silence(float seconds) => new(new float[Math.Max(1, (int)(seconds * Rate))]);

    public static Sound operator +(Sound a, Sound b) => a.Lay(b, 0);

    public static Sound operator *(Sound sound, float level)
    {
        foreach (ref var sample in sound.Samples.AsSpan()) sample *= level;
        return sound;
    }

    /// <summary>Lays another sound over this one, from a moment on.</summary>
    public Sound Lay(Sound other, float seconds)
    {
        var first = (int)(seconds * Rate);
        if (Samples.Length < first + other.Samples.Length)
        {
            var longer = new float[first + other.Samples.Length];
            Samples.CopyTo(longer, 0);
            Samples = longer;
        }
        for (var i = 0; i < other.Samples.Length; i++) Samples[first + i] += other.Samples[i];
        return this;
    }

    /// <summary>Starts later.</summary>
    public Sound After(float seconds)
    {
        var late = new float[Samples.Length + (int)(seconds * Rate)];
        Samples.CopyTo(late, late.Length - Samples.Length);
        Samples = late;
        return this;
    }

    /// <summary>Like a tape that runs faster: shorter, and higher in everything.</summary>
    public Sound Faster(float pace)
    {
        if (pace == 1) return this;
        var run = new float[Math.Max(1, (int)((Samples.Length - 1) / pace))];
        for (var i = 0; i < run.Length; i++)
        {
            var place = i * pace;
            var at = (int)place;
            run[i] = Samples[at] + (Samples[at + 1] - Samples[at]) * (place - at);
        }
        Samples = run;
        return this;
    }

    /// <summary>Ends early, though not so suddenly that it clicks.</summary>
    public Sound Cut(float seconds)
    {
        const int soft = Rate / 200;
        var end = (int)(seconds * Rate);
        if (end >= Samples.Length) return this;
        Samples = Samples[..end];
        for (var i = Math.Max(0, end - soft); i < end; i++) Samples[i] *= (float)(end - i) / soft;
        return this;
    }

    /// <summary>Loudest after the attack, then dies away: after that many seconds hardly anything is left.</summary>
    public Sound Fade(float seconds, float attack = 0.001f)
    {
        var (rise, keep, level) = (Math.Max(1, (int)(attack * Rate)), MathF.Exp(-5.5f / (seconds * Rate)), 1f);
        for (var i = 0; i < Samples.Length; i++)
        {
            if (i < rise) Samples[i] *= (float)i / rise;
            else Samples[i] *= level *= keep;
        }
        return this;
    }

    /// <summary>Comes and goes softly, and is loudest at a share of its length.</summary>
    public Sound Arc(float peak)
    {
        for (var i = 0; i < Samples.Length; i++)
        {
            var share = (float)i / Samples.Length;
            var level = MathF.Sin(MathF.PI / 2 * (share < peak ? share / peak : (1 - share) / (1 - peak)));
            Samples[i] *= level * level;
        }
        return this;
    }

    /// <summary>Stays as loud as it is between a soft start and a soft end.</summary>
    public Sound Hold(float attack, float release)
    {
        var (rise, fall) = (attack * Rate, release * Rate);
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] *= Smooth(MathF.Min(i / rise, (Samples.Length - i) / fall));
        return this;
    }

    static float Smooth(float x) => x >= 1 ? 1 : x * x * (3 - 2 * x);

    public Sound Shape(Bend level) => Each(level, (sample, value) => sample * value);

    /// <summary>Swells and ebbs some times a second.</summary>
    public Sound Tremble(Bend rate, float depth)
    {
        var phase = 0f;
        return Each(rate, (sample, speed) =>
        {
            phase += speed / Rate;
            return sample * (1 - depth * (0.5f - 0.5f * MathF.Cos(phase * MathF.Tau)));
        });
    }

    /// <summary>Swells and ebbs without order, as flames and crowds do.</summary>
    public Sound Flutter(Random random, float rate, float depth)
    {
        float from = 1, to = 1, place = 1;
        for (var i = 0; i < Samples.Length; i++)
        {
            place += rate / Rate;
            if (place >= 1) (from, to, place) = (to, 1 - depth * random.NextSingle(), place % 1);
            Samples[i] *= from + (to - from) * Smooth(place);
        }
        return this;
    }

    /// <summary>Multiplied with a tone: bells become odd, voices become machines.</summary>
    public Sound Ring(Bend pitch, float depth = 1)
    {
        var phase = 0f;
        return Each(pitch, (sample, speed) =>
        {
            phase = (phase + speed / Rate) % 1;
            return sample * (1 - depth + depth * MathF.Sin(phase * MathF.Tau));
        });
    }

    /// <summary>Pushed against a soft wall: fuller, then rough.</summary>
    public Sound Drive(float power)
    {
        var loudest = MathF.Max(Peak(), 1e-6f);
        for (var i = 0; i < Samples.Length; i++) Samples[i] = MathF.Tanh(Samples[i] / loudest * power) * loudest;
        return this;
    }

    public Sound Low(Bend cutoff, float sharpness = 0.7f) => Filter(cutoff, sharpness, low: 1);
    public Sound High(Bend cutoff, float sharpness = 0.7f) => Filter(cutoff, sharpness, high: 1);
    public Sound Band(Bend centre, float sharpness = 1) => Filter(centre, sharpness, band: 1);

    /// <summary>Makes a region louder, or quieter with a negative amount.</summary>
    public Sound Lift(float centre, float amount, float sharpness = 1)
    {
        var region = new Sound([.. Samples]).Band(centre, sharpness) * amount;
        return this + region;
    }

    Sound Filter(Bend cutoff, float sharpness, float low = 0, float band = 0, float high = 0)
    {
        float first = 0, second = 0, g = 0, a1 = 0, damping = 1 / sharpness;
        for (var i = 0; i < Samples.Length; i++)
        {
            if (i % Stride == 0)
            {
                g = MathF.Tan(MathF.PI * Math.Clamp(cutoff.At((float)i / Samples.Length), 15, Rate * 0.45f) / Rate);
                a1 = 1 / (1 + g * (g + damping));
            }
            var input = Samples[i];
            var middle = a1 * (first + g * (input - second));
            var bottom = second + g * middle;
            first = 2 * middle - first;
            second = 2 * bottom - second;
            Samples[i] = low * bottom + band * damping * middle + high * (input - damping * middle - bottom);
        }
        return this;
    }

    /// <summary>Walls around it, which answer for some seconds.</summary>
    public Sound Room(float seconds, float amount)
    {
        var both = new float[(Samples.Length + (int)(seconds * Rate)) * 2];
        for (var i = 0; i < Samples.Length; i++) both[i * 2] = both[i * 2 + 1] = Samples[i];
        var wet = both.ToArray();
        new Hall(seconds).AddTo(wet, both, amount);
        Samples = new float[both.Length / 2];
        for (var i = 0; i < Samples.Length; i++) Samples[i] = wet[i * 2];
        return this;
    }

    /// <summary>Folds the last moments over the first ones, so that the end runs into the start.</summary>
    public Sound Endless(float overlap)
    {
        var shared = (int)(overlap * Rate);
        var kept = Samples[..^shared];
        for (var i = 0; i < shared; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * i / shared);
            kept[i] = kept[i] * sin + Samples[kept.Length + i] * cos;
        }
        Samples = kept;
        return this;
    }

    public float Peak()
    {
        var peak = 0f;
        foreach (var sample in Samples) peak = MathF.Max(peak, MathF.Abs(sample));
        return peak;
    }

    Sound Each(Bend bend, Func<float, float, float> change)
    {
        float value = 0, step = 0;
        for (var i = 0; i < Samples.Length; i++)
        {
            if (i % Stride == 0)
            {
                if (i == 0) value = bend.At(0);
                step = (bend.At((float)(i + Stride) / Samples.Length) - value) / Stride;
            }
            Samples[i] = change(Samples[i], value);
            value += step;
        }
        return this;
    }
}
