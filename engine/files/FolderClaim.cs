namespace Engine;

/// <summary>
/// Two games on one folder would write over each other's saves. The first holds a file open for as long as it runs; the
/// system lets go of it even when the game is killed.
/// </summary>
public static class FolderClaim
{
    const string FileName = "running";

    /// <summary>How Windows, Linux and macOS say that another holds the file.</summary>
    static readonly int[] s_heldByAnother = [unchecked((int)0x80070020), 11, 35];

    static FileStream? s_held;

    /// <summary>False while another game runs on the folder. Where nothing can be written, nothing needs to be kept apart.</summary>
    public static bool TryTake()
    {
        if (s_held != null) return true;

        try
        {
            Directory.CreateDirectory(Files.Folder);
            s_held = new FileStream(Path.Combine(Files.Folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (s_heldByAnother.Contains(fault.HResult)) { return false; }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, $"Nothing can be written to {Files.Folder}"); }
        return true;
    }

    public static void Release()
    {
        s_held?.Dispose();
        s_held = null;
    }
}
