using System.Collections.Concurrent;
using SkiaSharp;

namespace View;

/// <summary>
/// Marks a static function that draws the icons of one atlas by their names, or answers null for a name it does not know.
/// The atlas "*" stands for all, and then the name comes as "atlas/name".
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class IconFamilyAttribute(string atlas) : MarkAttribute
{
    public string Atlas => atlas;
}

/// <summary>Every icon by atlas and name: a designer's file in content/Icons first, then a family's recipe, last a marked placeholder.</summary>
static class Icons
{
    public static readonly string Folder = Path.Combine(System.AppContext.BaseDirectory, "content", "Icons");

    static readonly ConcurrentDictionary<string, Drawing> s_pieces = new();
    static readonly Lazy<ILookup<string, Func<string, Drawing?>>> s_families = new(() =>
        Marked.With<IconFamilyAttribute>().ToLookup(family => family.Mark.Atlas, family => family.Function.CreateDelegate<Func<string, Drawing?>>()));

    public static Drawing? Find(string atlas, string name)
    {
        var file = Path.Combine(Folder, atlas, name + ".svg");
        if (File.Exists(file)) return DrawingFile.Read(file, Piece).Fit();
        foreach (var family in s_families.Value[atlas])
            if (family(name) is { } drawing) return drawing.Fit();
        foreach (var family in s_families.Value["*"])
            if (family($"{atlas}/{name}") is { } drawing) return drawing.Fit();
        return null;
    }

    /// <summary>Of "stone_7" the 7, for a recipe that draws some grades of one thing. Null for any other name.</summary>
    public static int? GradeIn(string name, string beginning, int first, int last)
    {
        for (var grade = first; grade <= last; grade++)
            if (name == beginning + grade) return grade;
        return null;
    }

    /// <summary>A shared part: content/Icons/Pieces/flame.svg is "flame".</summary>
    public static Drawing Piece(string name) => s_pieces.GetOrAdd(name, piece => DrawingFile.Read(Path.Combine(Folder, "Pieces", piece + ".svg"), Piece));

    /// <summary>What stands for an icon that nobody drew.</summary>
    public static Drawing Placeholder() => new Drawing()
        .Add("M20 12H108Q116 12 116 20V108Q116 116 108 116H20Q12 116 12 108V20Q12 12 20 12Z", Palette.Pink)
        .Next().Add("M46 50Q46 30 64 30Q84 30 84 48Q84 60 70 66V78H58V58Q70 56 70 48Q70 42 64 42Q58 42 58 50ZM58 86H70V98H58Z", Palette.White);

    /// <summary>Draws one icon of each sort aside, so that the first screen finds the code and its tables ready.</summary>
    public static Task WarmUp() => Task.Run(() =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(8, 8));
        foreach (var (atlas, name) in new[] { ("Menu", "icon_stat_attack"), ("Menu", "uiz_button_gold"), ("Items", "Armor001") })
            if (Find(atlas, name) is { } drawing) Draw(surface.Canvas, drawing, new(0, 0, 8, 8));
    });

    public static void Draw(SKCanvas canvas, Drawing drawing, SKRect target)
    {
        canvas.Save();
        canvas.Translate(target.Left, target.Top);
        canvas.Scale(target.Width / drawing.Width, target.Height / drawing.Height);
        Ink.Draw(canvas, drawing);
        canvas.Restore();
    }
}
