using SkiaSharp;

namespace Client.Tests.Art;

public class IconTests
{
    /// <summary>Every icon that the game asks for by name. Whoever asks for a new one adds it to the list.</summary>
    [Fact]
    public void EveryIconIsDrawn()
    {
        var missing = new List<string>();
        foreach (var line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "art", "wanted-icons.tsv")))
        {
            var (atlas, name) = line.Split('\t') is [var a, var n] ? (a, n) : throw new InvalidDataException(line);
            if (Sprites.Find(atlas, name) == null || Icons.Find(atlas, name) is { } drawing && IsEmpty(drawing)) missing.Add($"{atlas}/{name}");
        }
        Assert.True(missing.Count == 0, $"{missing.Count} icons are still placeholders: {string.Join(", ", missing)}");
    }

    static bool IsEmpty(Drawing drawing)
    {
        using var bitmap = new SKBitmap(16, 16);
        using var canvas = new SKCanvas(bitmap);
        Icons.Draw(canvas, drawing, new(0, 0, 16, 16));
        return bitmap.Pixels.All(pixel => pixel.Alpha == 0);
    }

    [Theory]
    [InlineData("<path fill='red-ish' d='M0 0L9 9'/>", "red-ish")]
    [InlineData("<path d='M0 0L9'/>", "path")]
    [InlineData("<g transform='skewX(3)'/>", "skewX")]
    [InlineData("<circle r='5' class='shiny'/>", "shiny")]
    public void AWrongDrawingSaysWhere(string shape, string problem)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $"<svg viewBox='0 0 10 10'>\n{shape}\n</svg>");
        try
        {
            var fault = Assert.Throws<InvalidDataException>(() => DrawingFile.Read(file, Icons.Piece));
            Assert.Contains($"{file}(2)", fault.Message);
            Assert.Contains(problem, fault.Message);
        }
        finally { File.Delete(file); }
    }
}
