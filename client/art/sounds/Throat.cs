namespace View;

/// <summary>
/// A creature's voice, a row of content/Sounds/Voices.csv. It says syllables: vowels, "m n l w r", the breaths "h s f c",
/// the stops "k g t d p b", and "-" for a pause. A letter that stands twice lasts twice as long.
/// </summary>
sealed class Throat
{
    const float Grain = 0.008f;
    /// <summary>Grains that the hollows of a mouth look ahead and back.</summary>
    const int Tongue = 7;

    static readonly Dictionary<string, Throat> s_all = ContentTable.Load<string, Throat>("Sounds/Voices");

    /// <summary>How a letter shapes the mouth, and what comes through it.</summary>
    readonly record struct Letter(float First, float Second, float Third, float Voice = 1, float Hiss = 0, float HissPitch = 3000, float Weight = 1, bool Stops = false);

    static readonly Dictionary<char, Letter> s_letters = new()
    {
        ['a'] = new(780, 1250, 2600), ['e'] = new(480, 1850, 2600), ['i'] = new(310, 2250, 3000), ['o'] = new(470, 860, 2500), ['u'] = new(330, 700, 2400),
        ['m'] = new(260, 1000, 2200, 0.35f, Weight: 0.6f), ['n'] = new(280, 1500, 2400, 0.4f, Weight: 0.5f),
        ['l'] = new(380, 1300, 2700, 0.6f, Weight: 0.4f), ['w'] = new(320, 640, 2300, 0.6f, Weight: 0.5f), ['r'] = new(430, 1150, 1700, 0.6f, 0.1f, Weight: 0.6f),
        ['h'] = new(650, 1300, 2600, 0.1f, 0.5f, 1300, 0.5f), ['s'] = new(320, 1700, 2600, 0, 0.45f, 5500, 0.6f), ['f'] = new(320, 1200, 2500, 0, 0.3f, 2600, 0.5f), ['c'] = new(320, 1700, 2500, 0, 0.5f, 2700, 0.5f),
        ['k'] = new(350, 1800, 2600, 0, 0.8f, 1800, 0.35f, true), ['g'] = new(300, 1600, 2500, 0.3f, 0.4f, 1500, 0.35f, true),
        ['t'] = new(350, 1800, 2700, 0, 0.7f, 4000, 0.3f, true), ['d'] = new(300, 1700, 2600, 0.3f, 0.4f, 3200, 0.3f, true),
        ['p'] = new(300, 900, 2300, 0, 0.7f, 800, 0.3f, true), ['b'] = new(280, 850, 2300, 0.3f, 0.4f, 700, 0.3f, true),
        ['-'] = new(400, 1300, 2500, 0, Weight: 0.6f),
    };

    public string Voice { get; set; } = "";
    /// <summary>Of the vocal cords, in hertz.</summary>
    public float Pitch { get; set; } = 200;
    /// <summary>Of the head: 1 is a person's.</summary>
    public float Size { get; set; } = 1;
    /// <summary>From 0, clear, to 1, a monster's roar.</summary>
    public float Growl { get; set; }
    public float Breath { get; set; } = 0.1f;
    /// <summary>Nothing higher than that many hertz is heard; without it, the size of the head decides.</summary>
    public float Top { get; set; }
    public float Vibrato { get; set; }
    /// <summary>The pitch on its way through a word: "1;1.3;0.8" rises and falls.</summary>
    public List<float> Melody { get; set; } = [1];

    public static Throat Find(string name) =>
        s_all.TryGetValue(name, out var found) ? found : throw new KeyNotFoundException($"content/Sounds/Voices.csv has no voice \"{name}\".");

    public Sound Say(Take take, string word, float seconds, Bend? melody = null)
    {
        var mouth = Mouth(word, seconds);
        var pitch = (melody ?? new Bend([.. Melody])) * Pitch;
        var cords = take.Tone(Wave.Saw, pitch, seconds, Vibrato + 0.006f, 6.3f).Flutter(take.Random, 45, 0.15f + 0.5f * Growl).Ring(pitch * (0.5f * take.Pitch), Growl * 0.45f)
            + take.Noise(seconds) * (Breath + Growl * 0.2f);
        cords.Shape(Path(mouth, letter => letter.Voice));
        // Large heads are dull ones.
        return (Resonate(cords, mouth) + Hiss(take, mouth, seconds)).Low(Top > 0 ? Top : 6500 / Size).High(90);
    }

    Sound Resonate(Sound cords, Letter[] mouth)
    {
        // Each further hollow of the head answers more softly.
        var (size, sharpness) = (1 / Size, 5 - 2 * Growl);
        Sound Hollow(Func<Letter, float> pitch, float level) => new Sound([.. cords.Samples]).Band(Path(mouth, pitch, Tongue) * size, sharpness) * level;
        return Hollow(letter => letter.First, 1) + Hollow(letter => letter.Second, 0.6f) + Hollow(letter => letter.Third, 0.3f) + cords.Low(250 * size) * 0.25f;
    }

    Sound Hiss(Take take, Letter[] mouth, float seconds) =>
        take.Noise(seconds).Band(Path(mouth, letter => letter.HissPitch) * (0.5f + 0.5f / Size), 1.2f).Shape(Path(mouth, letter => letter.Hiss)) * (0.5f + Breath);

    /// <summary>The mouth moment by moment.</summary>
    static Letter[] Mouth(string word, float seconds)
    {
        var letters = word.Select(letter => s_letters.TryGetValue(letter, out var found) ? found : throw new KeyNotFoundException($"No throat can say '{letter}' in \"{word}\".")).ToArray();
        var (moments, total, done) = (new List<Letter>(), letters.Sum(letter => letter.Weight), 0f);
        foreach (var letter in letters)
        {
            var (from, to) = ((int)(done / total * seconds / Grain), (int)((done += letter.Weight) / total * seconds / Grain));
            for (var i = from; i < to; i++)
                // A stop closes the mouth and then bursts open.
                moments.Add(!letter.Stops ? letter : i < to - 2 ? letter with { Voice = letter.Voice * 0.3f, Hiss = 0 } : letter);
        }
        return [.. moments];
    }

    /// <summary>Lips and breath change at once, but a tongue takes its time.</summary>
    static Bend Path(Letter[] mouth, Func<Letter, float> what, int reach = 1)
    {
        var points = new float[mouth.Length + 2];
        for (var i = 0; i < mouth.Length; i++)
        {
            for (var way = -reach; way <= reach; way++)
                points[i + 1] += what(mouth[Math.Clamp(i + way, 0, mouth.Length - 1)]) * (reach + 1 - Math.Abs(way)) / ((reach + 1) * (reach + 1));
        }
        (points[0], points[^1]) = (points[1], points[^2]);
        return new(points);
    }
}
