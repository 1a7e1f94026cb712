/*
 * Writes a report of the player, build, machine and current dungeon as lines of "name: value".
 * GetDeviceDebugData gathers the pairs into one array and joins them at the end. It reads without
 * changing the game, except that it creates BuildResources when there are none yet.
 */
using System.Runtime.InteropServices;

namespace View;

/// <summary>What somebody who looks for a fault wants to know of the machine on which it happened.</summary>
static class DebugUtil
{
    /// <summary>One thing a line.</summary>
    public static string GetDeviceDebugData()
    {
        var build = (App.Binder.BuildResources ??= new()).BuildManifest;
        var (device, vendor, version) = Screen.GraphicsDevice;
        // A report may be wanted before the game has a state, so what hangs on it is asked with
        // "?." and may be null.
        var state = GameLogic.Binder.GameState;
        // A room comes only from a run, so the check for a room below also vouches for run.
        var (run, room) = (state?.ActiveDungeon, state?.ActiveDungeon?.ActiveRoom);
        (string Name, object? Value)[] lines =
        [
            ("PlayerId", state?.Player?.Id), ("Timestamp", App.Binder.Time?.LogTimestamp), ("BuildHash", build?.GitHash), ("BuildName", build?.FullBuildName), ("Server", ServerSelection.SelectedServer.Name),
            ("OperatingSystem", RuntimeInformation.OSDescription), ("DeviceModel", null), ("DeviceName", null), ("DeviceType", "Desktop"), ("DeviceUniqueIdentifier", null),
            ("GraphicsDeviceID", null), ("GraphicsDeviceName", device), ("GraphicsDeviceType", "OpenGL"), ("GraphicsDeviceVendor", vendor), ("GraphicsDeviceVersion", version),
            ("GraphicsMemorySize", null), ("GraphicsMultiThreaded", false), ("GraphicsShaderLevel", null), ("MaxTextureSize", null),
            ("ProcessorCount", Environment.ProcessorCount), ("ProcessorType", RuntimeInformation.ProcessArchitecture), ("SupportedRenderTargetCount", null),
            ("SystemMemorySize", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
            ("UDI", run == null ? null : Udi.Create(run.Node, run.Floor)),
            ("DungeonGeneratorRandom", room == null ? null : $"layout={room.DungeonLayout} n={room.Islands.Count} theme={run!.Theme} seed={room.DungeonGeneratorRandom?.GetSeed().ToString() ?? "n/a"}"),
        ];
        // Null becomes "n/a" instead of dropping the line, so each report has the same names in
        // the same order, even for values that are never known here.
        return string.Join('\n', lines.Select(static line => $"{line.Name}: {line.Value ?? "n/a"}"));
    }
}
