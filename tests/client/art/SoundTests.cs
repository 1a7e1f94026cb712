/// <summary>
/// Renders the game's sounds and measures their samples, checks that finished ones survive storage,
/// and reads small scores to compare their notes. Sounds are judged by Check, which returns null
/// when all is well and otherwise the first fault it meets.
/// </summary>
public class SoundTests
{
    [Fact]
    public void Every_sound_can_be_made_and_neither_clicks_nor_cuts()
    {
        // The first enum value is skipped, and so are music and ambience.
        var names = Enum.GetNames<AudioSourceType>().Skip(1).Where(name => !name.StartsWith("Music_") && !name.StartsWith("Ambience_"));
        // The checks run in parallel and finish in any order, so the faults are sorted to keep the
        // report steady.
        var faults = names.AsParallel().Select(name => (name, Fault: Check(name))).Where(found => found.Fault != null).Order();
        Assert.Empty(faults);
    }

    static string? Check(string name)
    {
        if (Sounds.FindRow(name) is not { } row) return "has no row";
        var samples = Sounds.Render(name);
        var peak = samples.Max(MathF.Abs);
        if (peak is < 0.15f or > 0.96f) return $"peaks at {peak}";
        if (MathF.Abs(samples.Average()) > 0.005f) return "pulls the loudspeaker to one side";
        // A loop's seam is no greater step than those that it is made of.
        var step = samples.Zip(samples.Skip(1)).Max(pair => MathF.Abs(pair.First - pair.Second));
        // The jump from the last sample back to the first. A loop whose greatest inner step is 0.1
        // may have a seam of 0.12; other sounds may differ by only 0.002.
        var seam = MathF.Abs(samples[0] - samples[^1]);
        return seam > (row.Loops ? step * 1.2f : 0.002f) ? $"clicks by {seam}" : null;
    }

    /// <summary>The right foot sounds 0.28 seconds after the left, and the next pair when both are silent.</summary>
    [Theory]
    [InlineData("SfxGameplay_HeroStepL01")]
    [InlineData("SfxGameplay_HeroStepGrassR06")]
    [InlineData("SfxGameplay_HeroStepIceR03")]
    public void Steps_last_as_long_as_the_hero_takes_for_one(string name) => Assert.InRange(Sounds.Render(name).Length / 48000f, 0.25f, 0.28f);

    [Fact]
    public void A_finished_sound_comes_back_from_the_disk_as_it_was()
    {
        short[] sound = [0, 1, -1, short.MaxValue, short.MinValue];
        Assert.True(SoundShelf.Put("Test", sound));
        Assert.Equal(sound, SoundShelf.Take("Test")?.ToArray());
        Assert.Null(SoundShelf.Take("Unheard"));
        // A folder that does not exist makes Put return false rather than throw.
        Assert.False(SoundShelf.Put("No such folder/Test", sound));
    }

    [Fact]
    public void A_score_says_who_plays_what_and_when()
    {
        var score = Score.Parse("Song", ["# A song", "Tempo 60", "Part Tune Flute 50 0", "Part Low Bass 100 0 D3", "Part All Strings 20 0 F3", "Order Verse", "", "Verse",
            "Chords | Dm A7 | C/E |", "Tune | A4 . - Bb4+D5 | Bb4~C5 . . . |", "Low | 1 3 | 0 8 |", "All | c . |"]);

        // Two bars of four beats at tempo 60 last eight seconds.
        Assert.Equal(8, score.Length);
        // A dot holds a note, a dash is silence, and a plus sounds two together. Before a tilde
        // stands a short note that begins just ahead of the beat, so whole numbers show it at 3
        // with length 0. In Low the digits choose from the chord: 3 of A7 is C#, 0 of C/E is the
        // bass E. The single bar of All serves both bars, and its held chord is struck anew where
        // the harmony changes.
        Assert.Equal(
        [
            ("Tune", "A4", 0, 2), ("Tune", "Bb4", 3, 1), ("Tune", "D5", 3, 1), ("Tune", "Bb4", 3, 0), ("Tune", "C5", 4, 4),
            ("Low", "D3", 0, 2), ("Low", "C#4", 2, 2), ("Low", "E3", 4, 2), ("Low", "C5", 6, 2),
            ("All", "D4", 0, 2), ("All", "F3", 0, 2), ("All", "A3", 0, 2), ("All", "A3", 2, 2), ("All", "C#4", 2, 2), ("All", "E4", 2, 2), ("All", "C4", 4, 4), ("All", "E4", 4, 4), ("All", "G3", 4, 4),
        ], score.Notes.Select(note => (note.Part.Name, NameOf(note.Pitch), (int)note.Time, (int)note.Length)));
    }

    /// <summary>
    /// Picks the nearest named pitch from octave 2 to 6, so small rounding in the float does no
    /// harm.
    /// </summary>
    static string NameOf(float pitch) =>
        (from octave in Enumerable.Range(2, 5) from step in "C C# D Eb E F F# G Ab A Bb B".Split(' ') select $"{step}{octave}").MinBy(name => MathF.Abs(Score.Pitch(Score.Key(name)) - pitch))!;

    [Theory]
    [InlineData("Tune | A4 | B4 |", "2 bars do not fill")]
    [InlineData("Tune | H4 | B4 | C4 |", "\"H4\" is no note")]
    [InlineData("Flute | A4 |", "there is no part \"Flute\"")]
    public void A_wrong_line_of_a_score_is_named(string line, string fault)
    {
        // Four good lines come first, so the wrong one is the fifth.
        var thrown = Assert.Throws<InvalidDataException>(() => Score.Parse("Song", ["Part Tune Flute 50 0", "Order Verse", "Verse", "Chords | C | F | C |", line]));
        Assert.StartsWith("Song(5): ", thrown.Message);
        Assert.Contains(fault, thrown.Message);
    }
}
