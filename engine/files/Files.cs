namespace Engine;

/// <summary>
/// What the game writes for the player: settings, saves, downloads. All of it lies in one folder of the player's own, and
/// a file is either the old one or the new one, whenever the power goes.
/// </summary>
public static class Files
{
    const int MostAttempts = 5, MillisecondsBetweenAttempts = 30;

    /// <summary>Where the files lie. The variable TORVANE2_DATA names another folder, for tests and for second players.</summary>
    public static string Folder { get; set; } = Environment.GetEnvironmentVariable("TORVANE2_DATA") is { Length: > 0 } chosen
        ? Path.GetFullPath(chosen)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Torvane2");

    /// <summary>For what may vanish at any time and can be made again.</summary>
    public static string CacheFolder { get; } = Path.Combine(FindCache(), "Torvane2");

    static string FindCache()
    {
        if (Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } chosen && Path.IsPathRooted(chosen)) return chosen;
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        return OperatingSystem.IsWindows() || home == "" ? Path.GetTempPath() : Path.Combine(home, ".cache");
    }

    public static bool Exists(string name) => File.Exists(PathOf(name));

    /// <summary>Null when there is no such file. Throws when there is one and it cannot be read just now.</summary>
    public static byte[]? Read(string name)
    {
        for (var attempt = 1; ; attempt++)
        {
            try { return File.ReadAllBytes(PathOf(name)); }
            catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException) { return null; }
            // Who looks for viruses or makes a backup holds a file for a moment.
            catch (IOException) when (attempt < MostAttempts) { Thread.Sleep(MillisecondsBetweenAttempts); }
        }
    }

    /// <summary>Replaces the file as a whole. The new one is on the disk before it takes the place of the old one.</summary>
    /// <param name="previous">The name under which the old one is kept.</param>
    public static void Write(string name, ReadOnlySpan<byte> bytes, string? previous = null)
    {
        var path = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = path + ".new";
        try
        {
            using var file = File.Create(draft);
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            // Half a file would take the last of a full disk from smaller ones.
            File.Delete(draft);
            throw;
        }
        if (previous != null && File.Exists(path)) File.Replace(draft, path, PathOf(previous), ignoreMetadataErrors: true);
        else File.Move(draft, path, overwrite: true);
    }

    public static void Append(string name, ReadOnlySpan<byte> bytes)
    {
        var path = PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.AppendAllBytes(path, bytes);
    }

    public static void Rename(string name, string newName, bool overwrite = false) => File.Move(PathOf(name), PathOf(newName), overwrite);
    public static void Delete(string name) => File.Delete(PathOf(name));

    /// <summary>The names of the files in a folder, without it. None where there is no such folder.</summary>
    public static string[] NamesIn(string folder) =>
        Directory.Exists(PathOf(folder)) ? [.. Directory.GetFiles(PathOf(folder)).Select(path => Path.GetFileName(path))] : [];

    /// <summary>A name can come from outside, and must not lead out of the folder.</summary>
    static string PathOf(string name)
    {
        var folder = Path.TrimEndingDirectorySeparator(Folder);
        var path = Path.GetFullPath(Path.Combine(folder, name));
        if (path != folder && !path.StartsWith(folder + Path.DirectorySeparatorChar)) throw new UnauthorizedAccessException($"\"{name}\" leads out of the game's own folder.");
        return path;
    }
}
