using System.Runtime.CompilerServices;

/// <summary>Tests write into a folder of their own, never into the player's.</summary>
static class OwnFiles
{
    [ModuleInitializer]
    internal static void Begin()
    {
        var folder = Directory.CreateTempSubdirectory("torvane2-tests-").FullName;
        Engine.Files.Folder = folder;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }
}
