using System.Text.RegularExpressions;

namespace App;

/// <summary>Files that designers edit. They lie beside the game, below content/.</summary>
public static class ContentFile
{
    public static bool Exists(string path) => File.Exists(PathOf(path));
    public static byte[] Read(string path) => File.ReadAllBytes(PathOf(path));
    public static IEnumerable<string> ReadLines(string path) => File.ReadLines(PathOf(path));

    /// <summary>Without their endings; none when there is no such folder.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        Directory.Exists(PathOf(folder)) ? Directory.GetFiles(PathOf(folder)).Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal) : [];

    /// <summary>The first line that names a thing, such as "content/World/Resources.csv(3)". Null when there is none.</summary>
    public static string? FindLine(string name)
    {
        var word = new Regex($@"\b{Regex.Escape(name)}\b");
        foreach (var file in Directory.EnumerateFiles(PathOf(""), "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".csv" or ".json").Order())
            foreach (var (index, line) in File.ReadLines(file).Index())
                if (word.IsMatch(line)) return $"content/{Path.GetRelativePath(PathOf(""), file)}({index + 1})";
        return null;
    }

    public static string PathOf(string path) => Path.Combine(System.AppContext.BaseDirectory, "content", path);
}
