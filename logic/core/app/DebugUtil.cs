/*
 * Gathers independent static helpers for finding faults: stopwatches that log their laps, outlines
 * drawn with DebugLines, collections turned into text, and a report about the device and the
 * current run. The global stopwatch is the one piece of shared state; the rest works on its
 * arguments or reads the services at the moment of the call.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine;

namespace App;

/// <summary>What somebody who looks for a fault wants to know.</summary>
public static class DebugUtil
{
    /// <summary>
    /// It stands still until StartGlobalStopwatch or the first lap starts it; a first lap without a
    /// start therefore reports 0.
    /// </summary>
    static readonly Stopwatch s_globalStopwatch = new();

    public static Stopwatch StartStopwatch() => Stopwatch.StartNew();
    public static void StartGlobalStopwatch() => s_globalStopwatch.Restart();
    public static void LapGlobalStopwatch(string message) => LapStopwatch(s_globalStopwatch, message);

    /// <summary>Tells how long something took, where a developer has asked for it, and begins anew.</summary>
    public static void LapStopwatch(Stopwatch stopwatch, string message)
    {
        if (ConfigTech.LogDebugStopwatchEnabled) Binder.Log.Debug($"Ms elapsed ({message}): {stopwatch.ElapsedMilliseconds}");
        // Restarts even when logging is off, so each lap measures from the previous one and not
        // from the start.
        stopwatch.Restart();
    }

    /// <param name="space">Whose own coordinates the box has; null for the world's.</param>
    public static void DrawBounds(Bounds box, Color color, Transform? space = null)
    {
        // The three bits of a corner's number choose minimum or maximum for X (1), Y (2) and Z
        // (4). Setting one unset bit leads to a neighbour, so each of the 12 edges is drawn once:
        // corner 0 draws to 1, 2 and 4, corner 6 only to 7, and corner 7 draws none.
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis <<= 1)
                if ((corner & axis) == 0) DebugLines.Draw(Place(corner), Place(corner | axis), color);

        Vector3 Place(int corner)
        {
            var place = new Vector3((corner & 1) == 0 ? box.Min.X : box.Max.X, (corner & 2) == 0 ? box.Min.Y : box.Max.Y, (corner & 4) == 0 ? box.Min.Z : box.Max.Z);
            return space == null ? place : space.Point(place);
        }
    }

    /// <param name="rect">In pixels from the lower left corner of the screen.</param>
    public static void DrawRect(Rect rect, Color color)
    {
        if (Camera.Main is not { } camera) return;

        // The corners must run around the rectangle, because each is joined to the next and the
        // remainder joins the last to the first.
        Vector2[] corners = [new(rect.X, rect.Y), new(rect.Right, rect.Y), new(rect.Right, rect.Top), new(rect.X, rect.Top)];
        for (var i = 0; i < corners.Length; i++) DebugLines.Draw(Place(corners[i]), Place(corners[(i + 1) % corners.Length]), color);

        // Twice the near distance puts the lines a little beyond the near plane, where the camera
        // can still show them.
        Vector3 Place(Vector2 pixel) => camera.ScreenToWorld(new(pixel, camera.Near * 2));
    }

    /// <summary>Rays on the ground, ten degrees apart.</summary>
    public static void DebugDrawCircleXz(Vector3 center, float radius, Color color)
    {
        // Draws 36 spokes from the centre, at 0 to 350 degrees around the Y axis, and no outline.
        for (var angle = 0; angle < 360; angle += 10) DebugLines.Draw(center, center + Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, angle, 0)) * radius, color);
    }

    /// <summary>
    /// Two entries give "{a:1},{b:2}"; an empty dictionary gives an empty text.
    /// </summary>
    public static string DictionaryToOneLineString<K, V>(Dictionary<K, V> dictionary) =>
        string.Join(",", dictionary.Select(entry => $"{{{entry.Key}:{entry.Value}}}"));

    /// <summary>
    /// Joins all items into a single log message, so the list passes the level filter and the
    /// repeat count as one line.
    /// </summary>
    public static void PrintList<T>(IEnumerable<T> list) => Binder.Log.Debug(string.Concat(list.Select(item => $"{item}\n")));

    /// <summary>The machine on which it happened, and the floor. One thing a line.</summary>
    public static string GetDeviceDebugData()
    {
        // The manifest, the game state, the run and the room may each be missing, for instance
        // before login or outside a dungeon. The room is reached through the run, so checking the
        // room for null below covers the run as well.
        var build = Binder.BuildResources.BuildManifest;
        var (device, vendor, version) = Screen.GraphicsDevice;
        var state = GameLogic.Binder.GameState;
        var (run, room) = (state?.ActiveDungeon, state?.ActiveDungeon?.ActiveRoom);
        (string Name, object? Value)[] lines =
        [
            ("PlayerId", state?.Player?.Id), ("Timestamp", Binder.Time?.LogTimestamp), ("BuildHash", build?.GitHash), ("BuildName", build?.FullBuildName), ("Server", ServerSelection.SelectedServer.Name),
            ("OperatingSystem", RuntimeInformation.OSDescription), ("DeviceModel", null), ("DeviceName", null), ("DeviceType", "Desktop"), ("DeviceUniqueIdentifier", null),
            ("GraphicsDeviceID", null), ("GraphicsDeviceName", device), ("GraphicsDeviceType", "OpenGL"), ("GraphicsDeviceVendor", vendor), ("GraphicsDeviceVersion", version),
            ("GraphicsMemorySize", null), ("GraphicsMultiThreaded", false), ("GraphicsShaderLevel", null), ("MaxTextureSize", null),
            ("ProcessorCount", Environment.ProcessorCount), ("ProcessorType", RuntimeInformation.ProcessArchitecture), ("SupportedRenderTargetCount", null),
            ("SystemMemorySize", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
            ("UDI", run == null ? null : Udi.Create(run.Node, run.Floor)),
            ("DungeonGeneratorRandom", room == null ? null : $"layout={room.DungeonLayout} n={room.Islands.Count} theme={run.Theme} seed={room.DungeonGeneratorRandom?.GetSeed().ToString() ?? "n/a"}"),
        ];
        // A missing value still gets its line, with "n/a", so the report keeps the same names in
        // the same order. The memory size was shifted by 20 bits from bytes to mebibytes:
        // 8589934592 becomes 8192.
        return string.Join('\n', lines.Select(static line => $"{line.Name}: {line.Value ?? "n/a"}"));
    }
}
