namespace View;

/// <summary>Plays scores: left and right in turn, in a hall.</summary>
static class Band
{
    const int Takes = 3;
    const float Loudness = -20;

    /// <param name="isEndless">Whether what still rings at the end rings on over the start.</param>
    public static float[] Play(Score score, Random random, bool isEndless)
    {
        var frames = (int)(score.Length * Sound.Rate);
        var output = new float[(isEndless ? frames : frames + 3 * Sound.Rate) * 2];
        // The same note comes back often: a few takes of each are enough, and most of the work is saved.
        foreach (var same in score.Notes.Select((note, number) => (note, number)).GroupBy(n => (n.note.Part.Instrument, n.note.Pitch, MathF.Round(n.note.Length, 3), n.number % Takes), n => n.note))
        {
            var sound = Play(same.First(), random);
            foreach (var note in same)
            {
                // Nobody plays like a clock.
                var late = 0.002f + random.NextSingle() * 0.007f;
                Add(sound.Samples, output, (int)((note.Time + late) * Sound.Rate), note.Level * (0.93f + random.NextSingle() * 0.14f), note.Part.Side);
            }
        }
        Brighten(output);
        Echo(output, isEndless);
        return output;
    }

    static void Echo(float[] stereo, bool isEndless)
    {
        var (hall, dry) = (new Hall(1.5f), new float[Sound.Rate]);
        // An endless piece has been ringing all the time: its last seconds come before the first.
        for (var i = isEndless ? -4 * dry.Length : 0; i < stereo.Length; i += dry.Length)
        {
            var part = stereo.AsSpan(i < 0 ? stereo.Length + i : i);
            if (part.Length > dry.Length) part = part[..dry.Length];
            part.CopyTo(dry);
            hall.AddTo(i < 0 ? new float[part.Length] : part, dry.AsSpan(0, part.Length), 0.16f);
        }
    }

    /// <summary>Opens the curtain a little: computed instruments are duller than real ones.</summary>
    static void Brighten(float[] stereo)
    {
        for (var side = 0; side < 2; side++)
        {
            var dull = stereo[^(2 - side)];
            for (var i = side; i < stereo.Length; i += 2)
            {
                dull += (stereo[i] - dull) * 0.23f;
                stereo[i] += (stereo[i] - dull) * 0.5f;
            }
        }
    }

    /// <summary>All notes come equally loud, so that the score alone decides who is heard.</summary>
    static Sound Play(Note note, Random random)
    {
        var sound = Instruments.Play(new Take { Random = random }, note.Part.Instrument, note.Pitch, note.Length);
        return sound * MathF.Pow(10, (Loudness - Mastering.Measure(sound.Samples, 1, false)) / 20);
    }

    static void Add(float[] sound, float[] output, int frame, float level, float side)
    {
        var (left, right) = (level * MathF.Sqrt((1 - side) / 2), level * MathF.Sqrt((1 + side) / 2));
        var at = frame * 2 % output.Length;
        foreach (var sample in sound)
        {
            output[at] += sample * left;
            output[at + 1] += sample * right;
            if ((at += 2) == output.Length) at = 0;
        }
    }
}
