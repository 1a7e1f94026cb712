/*
 * Turns the text of a score into a flat list of notes with pitch in hertz and times in seconds.
 * Parse first collects settings, parts and sections from the lines, and only then writes the
 * sections in the order asked for, so a setting may stand anywhere in the text. Write uses Length
 * as the start of the section in hand and moves it on when all its lines are done. WriteLine walks
 * through the tokens of a line, Strike adds notes and Hold lengthens the latest ones. Notes are
 * therefore grouped by section and line, not sorted by time.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace View;

/// <param name="Pitch">In hertz.</param>
/// <param name="Time">When it begins, in seconds.</param>
readonly record struct Note(ScorePart Part, float Pitch, float Time, float Length, float Level);

/// <param name="Side">From -1, left, to 1.</param>
/// <param name="Lowest">Where the numbers of chord tones begin, as a key of the piano.</param>
sealed record ScorePart(string Name, string Instrument, float Level, float Side, int Lowest);

/// <summary>Music as content/Music/README.md describes it.</summary>
sealed class Score
{
    /// <summary>Seconds that a grace note takes, half of them from the note before.</summary>
    const float Grace = 0.07f;

    readonly record struct Line(string Part, string[][] Bars, int Number);

    /// <summary>
    /// Half tones above the root, for the root, third, fifth and seventh in that order. ChordTone
    /// reads all four places, so each chord needs four numbers even if its name has no seventh; "5"
    /// puts a second fifth where the third would be.
    /// </summary>
    static readonly Dictionary<string, int[]> s_chords = new()
    {
        [""] = [0, 4, 7, 10], ["m"] = [0, 3, 7, 10], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
        ["sus4"] = [0, 5, 7, 10], ["sus2"] = [0, 2, 7, 10], ["dim"] = [0, 3, 6, 9], ["5"] = [0, 7, 7, 10],
    };

    readonly string m_name;
    readonly Dictionary<string, ScorePart> m_parts = [];
    readonly Dictionary<string, List<Line>> m_sections = [];
    string[] m_order = [];
    /// <summary>
    /// Seconds in a bar; 2 is what a tempo of 120 gives.
    /// </summary>
    float m_bar = 2;

    Score(string name) => m_name = name;

    public List<Note> Notes { get; } = [];
    /// <summary>In seconds.</summary>
    public float Length { get; private set; }
    /// <summary>When each section begins.</summary>
    public List<float> Sections { get; } = [];

    public static Score Load(string name) => Parse($"content/Music/{name}.txt", ContentFile.ReadLines($"Music/{name}.txt"));

    public static Score Parse(string name, IEnumerable<string> lines)
    {
        var score = new Score(name);
        var (number, section) = (0, new List<Line>());
        foreach (var line in lines)
        {
            number++;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The order of the tests matters: an empty line has no first character to look at.
            if (words.Length == 0 || line[0] == '#') continue;
            try
            {
                // A name used twice makes Add throw, which is reported with its line.
                if (words.Length == 1) score.m_sections.Add(words[0], section = []);
                else if (words[1] == "|") section.Add(new(words[0], Bars(words), number));
                else score.Set(words);
            }
            catch (Exception fault) when (fault is FormatException or KeyNotFoundException or ArgumentException or IndexOutOfRangeException) { throw score.Fault(number, fault.Message); }
        }
        // Writing leaves the lines untouched, so a section can be named several times: "A B A"
        // writes A twice and gives three entries in Sections.
        foreach (var next in score.m_order) score.Write(score.m_sections[next]);
        return score;
    }

    InvalidDataException Fault(int line, string problem) => new($"{m_name}({line}): {problem}");

    void Set(string[] words)
    {
        switch (words[0])
        {
            // A bar has four beats, so its seconds are 4 * 60 / tempo: 96 makes 2.5.
            case "Tempo": m_bar = 240 / float.Parse(words[1], CultureInfo.InvariantCulture); break;
            case "Order": m_order = words[1..]; break;
            // Level and side are written in hundredths: "Part Tune Flute 80 -30 C4" plays at 0.8,
            // a little to the left. The lowest key is C4, or 60, when left out.
            case "Part": m_parts.Add(words[1], new(words[1], words[2], int.Parse(words[3]) / 100f, int.Parse(words[4]) / 100f, words.Length > 5 ? Key(words[5]) : 60)); break;
            default: throw new FormatException($"\"{words[0]}\" is no setting, and a line of notes needs bars: \"{words[0]} | ...\"");
        }
    }

    /// <summary>
    /// The words begin with the part and the first "|", hence the 2. A bar counts only when a "|"
    /// closes it: "Tune | 1 3 | 5 . |" gives two bars of two tokens.
    /// </summary>
    static string[][] Bars(string[] words)
    {
        var bars = new List<string[]>();
        for (int from = 2, i = 2; i < words.Length; i++)
        {
            if (words[i] != "|") continue;
            bars.Add(words[from..i]);
            from = i + 1;
        }
        return [.. bars];
    }

    void Write(List<Line> section)
    {
        // Find returns an empty Line when nothing matches, and its Bars are then null.
        var chords = section.Find(line => line.Part == "Chords").Bars ?? throw new InvalidDataException($"{m_name}: a section has no chords.");
        Sections.Add(Length);
        foreach (var line in section)
        {
            if (line.Part == "Chords") continue;
            if (!m_parts.TryGetValue(line.Part, out var part)) throw Fault(line.Number, $"there is no part \"{line.Part}\"");
            // Patterns must come out even: over eight bars of chords a line may have 1, 2, 4 or 8.
            if (chords.Length % line.Bars.Length != 0) throw Fault(line.Number, $"{line.Bars.Length} bars do not fill the section's {chords.Length}");
            try { WriteLine(part, line.Bars, chords); }
            catch (Exception fault) when (fault is FormatException or KeyNotFoundException or IndexOutOfRangeException) { throw Fault(line.Number, fault.Message); }
        }
        Length += chords.Length * m_bar;
    }

    /// <summary>A line with fewer bars than the section is a pattern that repeats.</summary>
    void WriteLine(ScorePart part, string[][] bars, string[][] chords)
    {
        // From first to the end of Notes stand the notes that a "." lengthens. It outlives the bar
        // line, so notes can be held across it, but not the section; a "." at the very start holds
        // nothing.
        var (first, last) = (Notes.Count, "");
        for (var bar = 0; bar < chords.Length; bar++)
        {
            var tokens = bars[bar % bars.Length];
            var step = m_bar / tokens.Length;
            for (var i = 0; i < tokens.Length; i++)
            {
                var beat = (float)i / tokens.Length;
                // Chords share their bar evenly: in "Am F" the third of four tokens has beat 0.5
                // and gets F. The beat stays below 1, so the index stays in range.
                var chord = chords[bar][(int)(beat * chords[bar].Length)];
                var token = tokens[i];
                // Whoever holds the whole chord moves with it.
                if (token == "." && last.StartsWith('c') && last != $"c{chord}") token = "c";
                if (token == ".")
                {
                    Hold(first, step);
                    continue;
                }
                // The chord is kept with the token, so that a later "." can tell "cAm" from "cF".
                last = token + chord;
                // A rest points first past the last note, so a "." after it only prolongs the
                // silence. A part at 0.8, in the middle of a section's third bar, plays at 0.8 *
                // 0.94 * 0.9875, about 0.74.
                first = token == "-" ? Notes.Count : Strike(part, token, chord, Length + bar * m_bar + i * step, step, part.Level * Weight(beat) * Swell(bar + beat));
            }
        }
    }

    void Hold(int first, float longer)
    {
        // Note cannot be changed in place, so each is replaced through the span. Nothing may be
        // added to the list meanwhile, or the span would point at old memory.
        foreach (ref var note in CollectionsMarshal.AsSpan(Notes)[first..]) note = note with { Length = note.Length + longer };
    }

    /// <summary>Players lean on the strong beats.</summary>
    static float Weight(float beat) => beat == 0 ? 1 : beat == 0.5f ? 0.94f : beat * 4 % 1 == 0 ? 0.88f : 0.78f;

    /// <summary>A phrase of four bars begins softly and grows.</summary>
    static float Swell(float bar) => 0.8f + 0.3f * (bar % 4 / 4);

    /// <summary>Adds what sounds together and returns where it begins, so that it can be held.</summary>
    int Strike(ScorePart part, string token, string chord, float time, float length, float level)
    {
        // Raised before the grace note is made, so that the accent reaches both.
        if (token.EndsWith('!')) level *= 1.35f;
        // "B4~C5" at 1 second puts B4 from 0.965 to 1.035 and starts C5 there, at its full length.
        // The grace must be a named note, because it goes straight to Key.
        if (token.Split('~') is [var grace, _])
        {
            Notes.Add(new(part, Pitch(Key(grace)), MathF.Max(0, time - Grace / 2), Grace, level * 0.8f));
            time += Grace / 2;
        }
        // Taken after the grace note, which is thus never held.
        var first = Notes.Count;
        foreach (var key in Keys(token[(token.IndexOf('~') + 1)..].TrimEnd('!'), chord, part.Lowest)) Notes.Add(new(part, Pitch(key), time, length, level));
        return first;
    }

    static IEnumerable<int> Keys(string token, string chord, int lowest)
    {
        if (token == "x") return [lowest];
        // Each tone is moved by itself into the octave above lowest: Am over 60 gives 69, 60 and
        // 64. Distinct drops the doubled fifth of a "5" chord.
        if (token == "c") return Tones(chord).Take(3).Select(tone => Above(lowest, Root(chord) + tone)).Distinct();
        if (int.TryParse(token, out var number)) return [ChordTone(number, chord, lowest)];
        return token.Split('+').Select(Key);
    }

    /// <summary>As musicians count: 1 is the root, 3 the third, 8 the root an octave higher; 0 is the bass below the stroke of "C/E".</summary>
    static int ChordTone(int number, string chord, int lowest)
    {
        var root = Above(lowest, Root(chord));
        if (number == 0) return Above(lowest, chord.IndexOf('/') is var slash and > 0 ? Key(chord[(slash + 1)..] + "4") : Root(chord));
        // Seven steps make an octave: 10 is one octave and the third, 16 half tones above the root
        // of C and 15 above that of Cm. Second, fourth and sixth are the same over all chords: 2,
        // 5 and 9.
        return root + (number - 1) / 7 * 12 + ((number - 1) % 7) switch { 0 => 0, 2 => Tones(chord)[1], 4 => Tones(chord)[2], 6 => Tones(chord)[3], 1 => 2, 5 => 9, _ => 5 };
    }

    /// <summary>
    /// The same note name within the twelve keys from lowest up. The remainder of a negative number
    /// is negative, hence the second + 12: key 57 over 60 gives -3, then 9, and so 69.
    /// </summary>
    static int Above(int lowest, int key) => lowest + ((key - lowest) % 12 + 12) % 12;
    static int Root(string chord) => Key(chord[..RootLength(chord)] + "4");
    /// <summary>
    /// What stands between root and stroke: "Bbm7/F" looks up "m7". An unknown kind of chord throws
    /// and is reported with the line.
    /// </summary>
    static int[] Tones(string chord) => s_chords[chord.Split('/')[0][RootLength(chord)..]];
    static int RootLength(string chord) => chord.Length > 1 && chord[1] is 'b' or '#' ? 2 : 1;

    /// <summary>"Bb4" as a key of the piano: 69 is A4.</summary>
    public static int Key(string name)
    {
        // The place in the text is the number of half tones above C, and the blanks stand for the
        // black keys, which is why a blank must be refused as a name.
        var step = "C D EF G A B".IndexOf(name[0]);
        if (step < 0 || name[0] == ' ') throw new FormatException($"\"{name}\" is no note");
        var bend = name[1] switch { 'b' => -1, '#' => 1, _ => 0 };
        // "Bb4" is 11 - 1 + 12 * 5 = 70.
        return step + bend + 12 * (int.Parse(name[(bend == 0 ? 1 : 2)..]) + 1);
    }

    public static float Pitch(int key) => 440 * MathF.Pow(2, (key - 69) / 12f);
}
