using System.Runtime.CompilerServices;

/// <summary>Tests write into a folder of their own, never into the player's.</summary>
static class OwnFiles
{
    [ModuleInitializer]
    internal static void Begin()
    {
        var folder = Directory.CreateTempSubdirectory("torvane2-tests-").FullName;
        Engine.Files.Folder = folder;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            // A save that is still being written brings a file back into the folder.
            for (var tries = 5; tries > 0 && Directory.Exists(folder); tries--)
            {
                try { Directory.Delete(folder, recursive: true); }
                catch (IOException) { Thread.Sleep(20); }
            }
        };
    }
}
