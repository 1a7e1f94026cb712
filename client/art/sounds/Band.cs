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
        var played = new Dictionary<(string, float, float, int), Sound>();
        for (var i = 0; i < score.Notes.Count; i++)
        {
            var note = score.Notes[i];
            var key = (note.Part.Instrument, note.Pitch, MathF.Round(note.Length, 3), i % Takes);
            if (!played.TryGetValue(key, out var sound)) played[key] = sound = Play(note, random);
            // Nobody plays like a clock.
            var late = 0.002f + random.NextSingle() * 0.007f;
            Add(sound.Samples, output, (int)((note.Time + late) * Sound.Rate), note.Level * (0.93f + random.NextSingle() * 0.14f), note.Part.Side);
        }
        Hall.AddTo(output, isEndless);
        Brighten(output);
        return output;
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

/// <summary>A wooden hall with an audience: eight ways that sound takes between its walls.</summary>
static class Hall
{
    const float Seconds = 1.5f;
    const float Amount = 0.16f;

    static readonly int[] s_ways = [1687, 1931, 2213, 2473, 2711, 3001, 3323, 3613];

    public static void AddTo(float[] stereo, bool isEndless)
    {
        var lines = s_ways.Select(length => new float[length]).ToArray();
        var keeps = s_ways.Select(length => MathF.Pow(10, -3f * length / Sound.Rate / Seconds)).ToArray();
        var (places, dull, now) = (new int[8], new float[8], new float[8]);
        var dry = stereo.ToArray();
        // An endless piece has been ringing all the time: its last seconds come before the first.
        for (var i = isEndless ? -Math.Min(2 * Sound.Rate, dry.Length / 2) * 2 : 0; i < dry.Length; i += 2)
        {
            for (var way = 0; way < 8; way++) now[way] = dull[way] += (lines[way][places[way]] - dull[way]) * 0.55f;
            if (i >= 0)
            {
                stereo[i] += (now[0] - now[2] + now[4] - now[6]) * Amount;
                stereo[i + 1] += (now[1] - now[3] + now[5] - now[7]) * Amount;
            }
            var at = i < 0 ? i + dry.Length : i;
            Scatter(now);
            for (var way = 0; way < 8; way++)
            {
                lines[way][places[way]] = now[way] * keeps[way] + dry[at + way % 2];
                if (++places[way] == s_ways[way]) places[way] = 0;
            }
        }
    }

    /// <summary>Every wall throws some of what it hears to every other.</summary>
    static void Scatter(float[] ways)
    {
        for (var span = 1; span < 8; span *= 2)
            for (var i = 0; i < 8; i++)
                if ((i & span) == 0) (ways[i], ways[i + span]) = ((ways[i] + ways[i + span]) * 0.70710678f, (ways[i] - ways[i + span]) * 0.70710678f);
    }
}
