/*
 * Checks that each picture the game or its tables ask for can be found, and that faulty drawings
 * are refused with a useful message. Names come from a list of wanted icons, from atlas paths
 * found in the content files, and from table columns that hold a bare name. The lookups collect
 * what is missing and assert at the end.
 */
using System.Text.RegularExpressions;
using SkiaSharp;

public partial class IconTests
{
    /// <summary>Every icon that the game asks for by name. Whoever asks for a new one adds it to the list.</summary>
    [Fact]
    public void Every_icon_is_drawn()
    {
        var (missing, misread) = (new List<string>(), new List<string>());
        foreach (var line in File.ReadLines(Path.Combine(System.AppContext.BaseDirectory, "art", "wanted-icons.tsv")))
        {
            // A line must be exactly an atlas, a tab and a name; anything else stops the test
            // instead of being skipped.
            var (atlas, name) = line.Split('\t') is [var a, var n] ? (a, n) : throw new InvalidDataException(line);
            // The second half applies only where Icons has a drawing of its own, so a sprite from
            // elsewhere just has to exist.
            if (Sprites.Find(atlas, name) == null || Icons.Find(atlas, name) is { } drawing && IsEmpty(drawing)) missing.Add($"{atlas}/{name}");
            // Whoever writes a name wrong shall hear of it.
            foreach (var wrong in new[] { name + "x", "x" + name })
                if (Sprites.Find(atlas, wrong) != null) misread.Add($"{atlas}/{wrong}");
        }
        Assert.True(missing.Count == 0, $"{missing.Count} icons are still placeholders: {string.Join(", ", missing)}");
        Assert.True(misread.Count == 0, $"{misread.Count} names that nobody drew give a picture: {string.Join(", ", misread)}");
    }

    /// <summary>Tables name a picture as "Menu/icon_coin", or by its name alone where a column has an atlas of its own.</summary>
    [Fact]
    public void Every_picture_that_a_table_names_is_drawn()
    {
        var missing = new List<string>();
        var content = ContentFile.PathOf("");
        // Files directly inside a folder called Loca are left out, as are other extensions.
        foreach (var file in Directory.EnumerateFiles(content, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".csv" or ".json" && Path.GetFileName(Path.GetDirectoryName(file)) != "Loca"))
            foreach (var (index, line) in File.ReadLines(file).Index())
                foreach (Match entry in Entry().Matches(line)) Find(entry.Groups[1].Value, entry.Groups[2].Value, $"{Path.GetRelativePath(content, file)}({index + 1})");

        // Both tables and columns are split at spaces, so "Icon Snapshot" means two columns. Cells
        // without text are passed over.
        foreach (var (tables, columns, atlas) in new[]
        {
            ("Campaign/Acts-v1 Campaign/Acts-v2", "Icon Snapshot", "Map"),
            ("Campaign/Nodes-v1 Campaign/Nodes-v2", "Taunt", "Map"),
            ("Database/Items-Weapons Database/Items-Bracers Database/Items-Helmets Database/Items-Chest Database/Items-Legs Database/Items-Cloaks Database/Items-Cosmetics", "Sprite", "Items"),
            ("Database/Characters-Pets Database/Characters-Pets-Cosmetics", "Sprite", "Menu"),
        })
            foreach (var row in tables.Split(' ').SelectMany(table => ContentTable.Load(table).Rows))
                foreach (var column in columns.Split(' '))
                    if (row.Text(column) is { } name) Find(atlas, name, row.Fault(column, "").Message);
        Assert.True(missing.Count == 0, $"{missing.Count} pictures are not drawn: {string.Join(", ", missing)}");

        void Find(string atlas, string name, string place)
        {
            if (Sprites.Find(atlas, name) == null) missing.Add($"{place} {atlas}/{name}");
        }
    }

    /// <summary>
    /// "Menu/icon_coin" gives Menu and icon_coin. In "Assets/Materials/Wool" the start is refused
    /// by name, and Materials is refused because a slash stands before it, so a longer path gives
    /// no false match.
    /// </summary>
    [GeneratedRegex(@"(?<![\w/])(?!Assets/|Loca/)([A-Z]\w+)/(\w+)")]
    private static partial Regex Entry();

    /// <summary>
    /// Paints the drawing into 16 by 16 pixels; if each is fully transparent, nothing was drawn.
    /// </summary>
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
    public void A_wrong_drawing_says_where(string shape, string problem)
    {
        // The shape stands on the second line of the file, hence the (2) that the message must
        // contain.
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
