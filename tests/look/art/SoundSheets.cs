/*
 * Draws sounds as waveforms that play when pressed, and writes sound to a WAV file. All groups the
 * numbered takes of a sound into one cell, while Show presents a single source and keeps it in
 * s_shown, which Save falls back on when the mixer has no recording. Clips become ready on their
 * own time, so Ready blocks before samples are read and AwaitAll blocks until every prepared sound
 * is there.
 */
using System.Text;
using SkiaSharp;

namespace Look;

/// <summary>Sounds as one sees them. In a window a click plays the next take.</summary>
[Hall("Sounds")]
static class SoundSheets
{
    const string Folder = "Assets/AudioSources/";

    /// <summary>
    /// Set by Show alone; while it is null, Save needs a recording or returns false.
    /// </summary>
    static SoundSource? s_shown;

    [Exhibit("sounds")]
    static void All() => Ui.Show(() =>
    [
        Ui.Backdrop(),
        Ui.Scroll(0, Ui.Grid(5, new(196, 104), 14, [.. Resources.PathsIn<Template>(Folder).GroupBy(path => path[Folder.Length..].TrimEnd("0123456789".ToCharArray()))
            .Where(takes => !IsLong(takes.Key)).Select(takes => Cell([.. takes.Select(Make)]))])).Fill(34, 20, 34, 20),
    ]);

    /// <summary>One sound alone, large, with a picture of its whole length.</summary>
    public static void Show(SoundSource source)
    {
        s_shown = source;
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(20, Ui.Label(source.Object.Name), Ui.Pressable(() => source.Play(), Ui.Image(Wave(Ready(source), 960, 420), 960)), Ui.Caption($"{source.Clip!.Length:0.00} s")).At(Align.Center),
        ]);
        source.Play();
    }

    /// <summary>Writes what is shown as a file that other programs can play and measure; false when nothing is heard there.</summary>
    public static bool Save(string file)
    {
        // A recording goes before the shown sound. Its values are scaled to 16 bits, so 0.5
        // becomes 16383; they are written as two channels.
        if (Mixer.Main.Recording is { } heard) Write(file, [.. heard.Select(value => (short)(value * short.MaxValue))], 2, Mixer.Rate);
        else if (s_shown != null && Ready(s_shown) is var clip) Write(file, clip.Samples, clip.Channels, clip.Rate);
        else return false;
        return true;
    }

    /// <summary>
    /// The samples are interleaved and their length counts all channels, so twice the length is the
    /// size in bytes. An existing file is overwritten.
    /// </summary>
    static void Write(string file, ReadOnlySpan<short> samples, int channels, int rate)
    {
        using var output = new BinaryWriter(File.Create(file));
        output.Write(Encoding.ASCII.GetBytes("RIFF"));
        // The size leaves out the first eight bytes of the 44 byte header: 100 samples give 36 +
        // 200 = 236.
        output.Write(36 + samples.Length * 2);
        output.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        // The format chunk is 16 bytes long: plain PCM, channels, rate, bytes per second, bytes
        // per frame and bits per sample, in this order and with these widths.
        output.Write(16);
        output.Write((short)1);
        output.Write((short)channels);
        output.Write(rate);
        output.Write(rate * channels * 2);
        output.Write((short)(channels * 2));
        output.Write((short)16);
        output.Write(Encoding.ASCII.GetBytes("data"));
        output.Write(samples.Length * 2);
        foreach (var sample in samples) output.Write(sample);
    }

    static bool IsLong(string name) => name.StartsWith("Music_") || name.StartsWith("Ambience_");
    static SoundSource Make(string path) => Resources.Instantiate(path).Get<SoundSource>()!;

    static Element Cell(SoundSource[] takes)
    {
        // Captured by the click below, so each cell counts its own turns: three takes play as 0,
        // 1, 2, 0. The picture stays that of the first take.
        var turn = 0;
        var name = takes[0].Object.Name.Replace("SfxGameplay_", "").Replace("SfxUi_", "Ui ").TrimEnd("0123456789".ToCharArray());
        return Ui.Stack(
            Ui.Pressable(() => takes[turn++ % takes.Length].Play(), Ui.Image(Wave(Ready(takes[0]), 190, 84)).Size(190, 84)).At(Align.Up),
            Ui.Caption(takes.Length > 1 ? $"{name} {takes.Length}" : name).Sized(14).At(Align.Down));
    }

    /// <summary>Until everything can be heard.</summary>
    public static void AwaitAll()
    {
        Sounds.Prepare();
        // Polls without a time limit, so a sound that does not arrive holds the caller here.
        foreach (var name in Sounds.InOrder())
            while (!SoundShelf.Has(name)) Thread.Sleep(1);
    }

    /// <summary>
    /// Blocks the calling thread until the clip can be read. The source must have a clip.
    /// </summary>
    static SoundClip Ready(SoundSource source)
    {
        while (!source.Clip!.IsReady) Thread.Sleep(1);
        return source.Clip;
    }

    /// <summary>How far it swings, on a line of its own length: short sounds are short here, up to 1.2 seconds.</summary>
    static Sprite Wave(SoundClip clip, int width, int height) => new(clip.Name, new(width, height), canvas =>
    {
        using var ink = new SKPaint { Color = SKColor.Parse(clip.Name.StartsWith("SfxUi") ? "f7b731" : "7fd4ff"), StrokeWidth = 1.2f };
        using var ground = new SKPaint { Color = SKColor.Parse("0c1638") };
        canvas.DrawRoundRect(0, 0, width, height, 8, 8, ground);
        var samples = clip.Samples;
        // Samples to a pixel. A mono clip at 44100 measures at least 52920 samples, which over 190
        // pixels is 278 each; a clip of 0.6 seconds thus fills half the width. Longer clips
        // stretch over the whole of it.
        var perPixel = Math.Max(samples.Length, clip.Rate * clip.Channels * 12 / 10) / width;
        for (var x = 0; x < width; x++)
        {
            var from = x * perPixel;
            if (from >= samples.Length) break;
            // Starting from zero makes each stroke touch the middle line, even where the samples
            // lie on one side of it.
            int low = 0, high = 0;
            foreach (var sample in samples[from..Math.Min(from + perPixel, samples.Length)]) (low, high) = (Math.Min(low, sample), Math.Max(high, sample));
            // The canvas counts downwards, so the high value is subtracted to lie on top. The half
            // pixel at both ends keeps silence visible as a thin line.
            canvas.DrawLine(x, height / 2f - high / 32768f * height / 2 - 0.5f, x, height / 2f - low / 32768f * height / 2 + 0.5f, ink);
        }
    });
}
