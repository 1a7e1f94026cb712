/*
 * Loads a room step by step, as a routine that its caller advances. ExecuteRoutine drives Load and
 * turns a failure into a message that names the floor. Load cleans up the room before, loads the
 * scene, lays out the islands and hands over to Furnish, which places blocks and decorations and
 * then scans the grid for ways. A seamless load skips the scene, the layout and Furnish, and only
 * renews the background and the ground height. The steps share the Room, and each relies on what
 * earlier ones put there.
 */
using System.Collections;
using System.Diagnostics;
using Engine;

namespace GameLogic;

/// <summary>
/// Brings the room of a floor into being: its scene, its islands, blocks and decorations, and the ways through it. A
/// seamless load goes on in the room that is there.
/// </summary>
public sealed class CmdLoadRoom(bool seamlessTransition, Action<float> progressCallback) : IGameplayCommand
{
    /// <summary>On weak devices.</summary>
    const int MAX_BLOCK_INSTANTIATIONS_PER_FRAME = 75;

    /// <summary>The load ends when the first ways are known; the others follow while the fight begins.</summary>
    const int PathsToWaitFor = 2;

    /// <summary>For tools: the floor of this number instead of a new one each time.</summary>
    public static uint DungeonGeneratorRandomSeed { get; set; }

    /// <summary>Why there is no room, for whoever waited for it; null when it stands.</summary>
    public Exception Fault { get; private set; }

    /// <summary>A floor that cannot be built says which it is, so that anybody can make it again.</summary>
    public IEnumerator ExecuteRoutine()
    {
        // Nothing of Load runs yet; its body starts with the first MoveNext, inside the try below.
        var load = Load();
        while (true)
        {
            // C# allows no yield return in a try that has a catch, so only the step itself is
            // guarded and its result is handed on afterwards.
            try
            {
                if (!load.MoveNext()) yield break;
            }
            catch (Exception fault)
            {
                // Set before either throw, so that whoever waits finds the cause in both cases.
                Fault = fault;
                // Without a dungeon and a room there is no floor to describe, and the first
                // exception goes on unchanged.
                if (Binder.GameState.ActiveDungeon is not { ActiveRoom: { } room } dungeon) throw;
                var floor = $"theme {dungeon.Theme}, layout {room.DungeonLayout}, seed {room.DungeonGeneratorRandom.GetSeed()}";
                throw new InvalidOperationException($"The floor cannot be built: {floor}. {fault.GetBaseException().Message}", fault);
            }
            yield return load.Current;
        }
    }

    IEnumerator Load()
    {
        Report(0);
        var stopwatch = DebugUtil.StartStopwatch();
        var dungeon = Binder.GameState.ActiveDungeon;
        // Who ended the fight before has cleaned up already.
        if (dungeon is { ActiveRoom: not null, CurrentGameplayState: not GameplayState.ENDED })
        {
            yield return Binder.CommandProcessor.Execute(new CmdCleanupRoom(dungeon.ActiveRoom, seamlessTransition));
            yield return null;
        }
        Report(0.1f);
        if (!seamlessTransition) yield return null;
        Report(0.2f);
        // From here on a dungeon must be active; the check above lets null pass.
        var stage = dungeon.Node.GetStage(dungeon.Floor);
        if (!seamlessTransition)
        {
            yield return Scenes.Load(stage.Scene);
            yield return null;
        }

        Report(0.3f);
        // A room that is still there keeps its random source; only a new one gets a seed.
        var room = dungeon.ActiveRoom ??= new Room { DungeonGeneratorRandom = new SynchronizedRandom(ChooseSeed()) };
        (room.ActiveDungeon, room.IsRandomlyGenerated) = (dungeon, stage.IsGenerated);
        if (!seamlessTransition) LayOut(room, stage);
        AddBackground(room);
        // Needs at least one island, so it has to follow the layout.
        room.WorldGroundPosY = room.Islands[0].GetCenterWorldPt().Y;
        if (seamlessTransition)
        {
            Report(1);
            yield return null;
            yield break;
        }

        DebugUtil.LapStopwatch(stopwatch, "The floor is laid out");
        // Stepped by hand instead of yielded whole, so that a fault in Furnish comes out of Load's
        // own MoveNext and reaches the catch in ExecuteRoutine.
        for (var steps = Furnish(room, stage, stopwatch); steps.MoveNext();) yield return steps.Current;
    }

    /// <summary>Fills the floor, and finds the ways through it.</summary>
    IEnumerator Furnish(Room room, DungeonStage stage, Stopwatch stopwatch)
    {
        // Must come first: it empties the list of blocks that is filled below, and sets up the
        // grid that is scanned later.
        CollectMarkers(room);
        yield return null;
        room.LayoutRoot.GetAllInChildren(room.DungeonBlocks);
        for (var blocks = RefreshDungeonBlocks(room.DungeonBlocks, room.ActiveDungeon.Theme, room.DungeonGeneratorRandom); blocks.MoveNext();) yield return null;
        yield return null;
        Report(0.4f);
        // Furniture and paths take longest: two frames for either.
        for (var (decos, island) = (Binder.DecoSpawningSystem.LoadAllDecosAsync(room, room.DungeonGeneratorRandom), 0); decos.MoveNext();)
            if (++island == (room.Islands.Count + 1) / 2) yield return null;
        yield return null;
        DebugUtil.LapStopwatch(stopwatch, "It is furnished");
        Report(0.5f);
        room.Pathfinder.Scan(0, 2);
        yield return null;
        Report(0.6f);
        // The second of two scan calls, a frame after the first; ways are asked for only once both
        // are through.
        room.Pathfinder.Scan(1, 2);
        var paths = ListPool<Route>.Get();
        if (stage.SpawnPoints == null) ConnectIslands(room, paths);
        Report(0.7f);
        yield return null;
        Report(0.8f);
        Binder.ToyPool.DestroySurplus();
        Memory.ClearUp();
        Report(0.9f);
        var isDone = false;
        // With fixed spawn points the list is empty, TrueForAll is true at once, and the loop
        // costs a single frame.
        while (!isDone)
        {
            isDone = paths.TrueForAll(static path => path.IsDone);
            yield return null;
        }
        // Only after the wait, since the loop above still reads the list.
        ListPool<Route>.Return(paths);
        DebugUtil.LapStopwatch(stopwatch, "Its ways are known");
        Report(1);
        yield return null;
    }

    /// <summary>Fills the places in the floor; on a weak device it waits now and then.</summary>
    public static IEnumerator RefreshDungeonBlocks(List<DungeonBlock> dungeonBlocks, DungeonThemeType themeType, IRandom rand)
    {
        // On better devices the limit is never reached, and all blocks load in one step.
        var most = ConfigDevice.DeviceQuality < DeviceQualityType.Med ? MAX_BLOCK_INSTANTIATIONS_PER_FRAME : int.MaxValue;
        var count = 0;
        foreach (var block in dungeonBlocks)
        {
            block.Load(themeType, rand);
            if (count++ < most) continue;
            count = 0;
            yield return null;
        }
    }

    static uint ChooseSeed()
    {
        // 0 means that no number was asked for.
        if (DungeonGeneratorRandomSeed > 0) return DungeonGeneratorRandomSeed;
        var time = unchecked((int)App.Binder.Time.ServerSynchronizedTimeMs);
        // The narrowed time can be negative, and its sign is dropped: -5 becomes 5. The lowest int
        // has no positive twin; unchecked leaves it as it is, and the cast makes it 2147483648
        // instead of throwing.
        return unchecked((uint)(time < 0 ? -time : time));
    }

    static void LayOut(Room room, DungeonStage stage)
    {
        var dungeon = room.ActiveDungeon;
        room.LayoutRoot = Scenes.Find(ConfigGameplay.LAYOUT_ROOT) ?? throw new InvalidOperationException($"The scene \"{stage.Scene}\" has no {ConfigGameplay.LAYOUT_ROOT}.");
        room.CharacterSpawnpoints.Clear();
        if (stage.IsGenerated) Generate(room);
        else TakeIslands(room);
        // Without a layout of its own, the stage gets one spawn point per island, in the order of
        // the islands.
        if (stage.SpawnPoints == null)
            foreach (var island in room.Islands) room.CharacterSpawnpoints.Add(new(island.GetCenterWorldPt(), Quaternion.Identity));
        else TakeSpawnPoints(room, stage.SpawnPoints);

        if (dungeon.IsDuel)
        {
            room.ArenaGates = [.. room.LayoutRoot.GetAllInChildren<GateWidget>()];
            room.ArenaTunnelFloorColliders = [room.LayoutRoot.FindSecurely("ArenaTunnelFloorCollider1", true), room.LayoutRoot.FindSecurely("ArenaTunnelFloorCollider2", true)];
            foreach (var gate in room.ArenaGates) gate.GateCollider.ActiveSelf = false;
        }
        Array.Clear(room.GravityWellActive);
        Array.Clear(room.GravityWellWorldPos);
    }

    static void Generate(Room room)
    {
        // Runs backwards, because destroying a child shortens the list and would shift those still
        // to come. Whatever holds a PathGrid stays, for CollectMarkers throws without one.
        var root = room.LayoutRoot.Transform;
        // At once: what is left would be found again by the searches that follow.
        for (var i = root.Children.Count - 1; i >= 0; i--)
            if (root.Children[i].Object.Get<PathGrid>() == null) root.Children[i].Object.DestroyNow();

        var dungeon = room.ActiveDungeon;
        room.DungeonLayout = dungeon.Node.GetDungeonLayout();
        var count = ConfigDungeons.GetDungeonLayoutConfig(room.DungeonLayout).IslandCount;
        DungeonGenerator.GenerateDungeon(room.DungeonLayout, dungeon.Theme, dungeon.Node.IsFestive, count, root, room.Islands, room.DungeonGeneratorRandom);
    }

    static void TakeIslands(Room room)
    {
        foreach (var marker in room.LayoutRoot.GetAllInChildren<MarkerIsland>())
        {
            // The marker sits on a child; the island is its parent.
            var island = marker.Tm.Parent.Object.GetOrAdd<DungeonIsland>();
            island.TryInitialize();
            room.Islands.Add(island);
        }
    }

    static void TakeSpawnPoints(Room room, string layoutId)
    {
        var root = Scenes.Find(ConfigGameplay.CHARACTER_SPAWNPOINT_ROOT)
            ?? throw new InvalidOperationException($"The scene \"{Scenes.Current}\" has no {ConfigGameplay.CHARACTER_SPAWNPOINT_ROOT}.");
        var layout = room.FixedSpawnPointLayout = root.GetOrAdd<SpawnPointLayout>();
        layout.Id = layoutId;
        // The id has to be set before, and the children are read only after.
        layout.Load();
        foreach (var child in root.Transform.Children)
        {
            // Other children may lie under the root; only marked ones are spawn points.
            if (child.Object.Get<MarkerSpawnPoint>() == null) continue;
            // The origin of the world stands for "nowhere" in many places.
            var point = child.Position.LengthSquared() < 1e-10f ? new Vector3(0.001f, 0, 0) : child.Position;
            room.CharacterSpawnpoints.Add(new(point, child.Rotation));
        }
    }

    void AddBackground(Room room)
    {
        var dungeon = room.ActiveDungeon;
        if (dungeon.Mood is not { IsBackgroundEffectAssetBased: true } mood || dungeon.HasDungeonModifier(DungeonModifierType.Nightmare)) return;
        // A seamless load keeps the background that is already there instead of laying a second
        // over it.
        if (room.DungeonBackgroundEffect != null && seamlessTransition) return;
        room.DungeonBackgroundEffect = AssetUtil.Instantiate(mood.BackgroundEffect);
    }

    static void CollectMarkers(Room room)
    {
        var root = room.LayoutRoot;
        var grid = room.Pathfinder = root.GetInChildren<PathGrid>(Search.All) ?? throw new InvalidOperationException($"The scene \"{Scenes.Current}\" has no {nameof(PathGrid)}.");
        (grid.GroundLayers, grid.ObstacleLayers) = (Layers.GroundLayerMask, Layers.ObstacleLayerMask);
        // The grid is fitted to the islands next, so their bounds must be fresh.
        foreach (var island in room.Islands) island.RefreshBounds();
        DungeonGenerator.ResetAstarGridGraphToCoverIslands(grid, room.Islands);

        if (root.GetInChildren<MarkerControlPoint>() is { } controlPoint) room.ControlPoint = controlPoint.Object.GetOrAdd<DungeonControlPoint>();
        room.ToySpawnpoints.Clear();
        root.GetAllInChildren(room.ToySpawnpoints);
        room.DungeonBlocks.Clear();
    }

    static void ConnectIslands(Room room, List<Route> paths)
    {
        // Stops before the last island, which has no next one to lead to. Bridges start no way of
        // their own: in the row island, bridge, island only the first asks for one.
        for (var i = 0; i < room.Islands.Count - 1; i++)
        {
            if (room.Islands[i].Type == DungeonIslandType.Bridge || room.GetNextNonBridgeIsland(i + 1) is not { } next) continue;
            var path = room.Islands[i].ConnectToWorldPt(room.Pathfinder, next.GetCenterWorldPt());
            // Ways beyond the first two are asked for as well, but Furnish does not wait for them.
            if (paths.Count < PathsToWaitFor) paths.Add(path);
        }
    }

    void Report(float progress) => progressCallback?.Invoke(progress);
}
