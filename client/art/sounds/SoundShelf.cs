using System.Buffers;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace View;

/// <summary>Finished sounds on the disk, so that a player's machine makes each only once. Another version of the game makes its own.</summary>
static class SoundShelf
{
    static readonly string s_top = Path.Combine(Files.CacheFolder, "Sounds");
    static readonly Lazy<string> s_folder = new(Open);

    public static bool Has(string name) => File.Exists(PathOf(name));

    /// <summary>Stays in its file, and in memory only while the system has room for it. Null when it cannot be read.</summary>
    public static ReadOnlyMemory<short>? Take(string name)
    {
        try
        {
            using var file = MemoryMappedFile.CreateFromFile(PathOf(name), FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
            var samples = new Recording(file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read), new FileInfo(PathOf(name)).Length);
            samples.Fetch();
            return samples.Memory;
        }
        // An empty file cannot be opened like this.
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException) { return null; }
    }

    /// <summary>Samples in a file. They go when nobody holds them any more.</summary>
    sealed unsafe class Recording(MemoryMappedViewAccessor view, long bytes) : MemoryManager<short>
    {
        short* Start => (short*)view.SafeMemoryMappedViewHandle.DangerousGetHandle();

        public override Span<short> GetSpan() => new(Start, (int)(bytes / sizeof(short)));
        public override MemoryHandle Pin(int elementIndex = 0) => new(Start + elementIndex);
        public override void Unpin() { }
        protected override void Dispose(bool disposing) => view.Dispose();

        /// <summary>Whoever plays it shall not wait for the disk.</summary>
        public void Fetch()
        {
            var samples = GetSpan();
            var sum = 0;
            for (var i = 0; i < samples.Length; i += Environment.SystemPageSize / sizeof(short)) sum += samples[i];
            GC.KeepAlive(sum);
        }
    }

    /// <summary>False where the disk is full or closed to us: the sound then lives in memory only.</summary>
    public static bool Put(string name, short[] samples)
    {
        try
        {
            // Somebody may tidy up his disk while he plays.
            Directory.CreateDirectory(s_folder.Value);
            var draft = PathOf($"{name}.{Environment.ProcessId}");
            using (var file = File.Create(draft)) file.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
            File.Move(draft, PathOf(name), overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return false; }
    }

    static string PathOf(string name) => Path.Combine(s_folder.Value, name);

    /// <summary>Everything that sounds are made from names the folder: the code, the table and the scores.</summary>
    static string Open()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(SoundShelf).Module.ModuleVersionId.ToByteArray());
        foreach (var folder in (ReadOnlySpan<string>)["Sounds", "Music"])
            foreach (var file in Directory.GetFiles(ContentFile.PathOf(folder)).Order(StringComparer.Ordinal)) hash.AppendData(File.ReadAllBytes(file));
        var mine = Path.Combine(s_top, Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 8)));
        try { Directory.CreateDirectory(mine); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Warning($"Finished sounds cannot be kept in {mine}: {fault.Message}"); }
        if (Directory.Exists(s_top))
            foreach (var old in Directory.GetDirectories(s_top))
                if (old != mine) Forget(old);
        return mine;
    }

    /// <summary>Another version of the game may still be playing from it.</summary>
    static void Forget(string old)
    {
        try { Directory.Delete(old, recursive: true); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Info($"The sounds of another version stay in {old}: {fault.Message}"); }
    }
}
