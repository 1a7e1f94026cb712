using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Gives back what nobody needs any more, aside, so that no frame waits.</summary>
public static partial class Memory
{
    /// <summary>For moments in which much has just ended, such as a fight with its floor.</summary>
    public static void ClearUp()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        if (OperatingSystem.IsLinux()) Task.Run(GiveBackLeavings);
    }

    /// <summary>What the graphics driver has freed stays with the process on Linux until somebody asks.</summary>
    static void GiveBackLeavings()
    {
        try { _ = Trim(0); }
        catch (EntryPointNotFoundException) { } // Other C libraries give it back by themselves.
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
