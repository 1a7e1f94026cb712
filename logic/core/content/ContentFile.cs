namespace App;

/// <summary>Files that designers edit. They lie beside the game, below content/.</summary>
public static class ContentFile
{
    public static bool Exists(string path) => File.Exists(PathOf(path));
    public static byte[] Read(string path) => File.ReadAllBytes(PathOf(path));
    public static IEnumerable<string> ReadLines(string path) => File.ReadLines(PathOf(path));

    public static string PathOf(string path) => Path.Combine(System.AppContext.BaseDirectory, "content", path);
}
