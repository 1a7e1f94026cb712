/*
 * Builds each named scene in code. The drawn scenes go through AddIslands, which makes the layout
 * root with its path grid and sets under it the islands whose plan names carry the scene's prefix;
 * AddFixedFloor adds a root for character spawn points. RumbleArena then works on the finished
 * islands to add gates and carried floors.
 */
using Engine;

namespace GameLogic;

/// <summary>The scenes in which dungeons are played. All but one have a fixed floor, drawn in content/World/Scenes.txt.</summary>
static class RoomScenes
{
    const float GateDepth = 4.2f;

    /// <summary>
    /// Read once, on first use, for all scenes together: a fault in one plan fails every drawn
    /// scene, and Lazy throws the same exception again on later uses.
    /// </summary>
    static readonly Lazy<List<IslandPlan>> s_plans = new(() => IslandPlan.Load("World/Scenes.txt"));

    /// <summary>The loader fills it with a new floor.</summary>
    [Scene("Randomized")]
    static void Randomized() => AddRoot();

    [Scene("Empty")]
    static void Empty() { }

    [Scene("TutorialFloor1")]
    static void TutorialFloor1() => AddIslands("TutorialFloor1");

    [Scene("Debug")]
    static void Debug() => AddFixedFloor("Debug");

    [Scene("TowerSurvival")]
    static void TowerSurvival() => AddFixedFloor("TowerSurvival");

    [Scene("BossSurvival")]
    static void BossSurvival() => AddFixedFloor("BossSurvival");

    /// <summary>Two tunnels lead into it, each behind a gate.</summary>
    [Scene("RumbleArena")]
    static void RumbleArena()
    {
        var root = AddFixedFloor("RumbleArena");
        var tunnel = 0;
        foreach (var island in root.Object.GetAllInChildren<DungeonIsland>(Search.AsIfActive))
        {
            // Tunnels are recognised by the name of their object, so renaming them leaves them
            // without a gate.
            if (!island.Object.Name.Contains("Tunnel")) continue;
            var place = island.Tm.LocalPosition;
            var gate = Resources.Instantiate("Assets/Dungeon/ArenaGate", root).Transform;
            // Moves the gate from the tunnel's middle towards X = 0: a tunnel at X = 20 gets its
            // gate at 15.8, one at -20 at -15.8.
            gate.LocalPosition = place with { X = place.X - MathF.Sign(place.X) * GateDepth };
            CarryWithOneFloor(island, $"ArenaTunnelFloorCollider{++tunnel}");
        }
    }

    /// <summary>All of an island's ground goes when this one object is taken away.</summary>
    static void CarryWithOneFloor(DungeonIsland island, string name)
    {
        // Looked up by name and then renamed, so this can run just once for an island.
        var floor = island.Tm.Find("GROUND");
        floor.Object.Name = name;
        floor.LocalPosition -= new Vector3(0, IslandBuilder.SubfloorTop, 0);
        foreach (var block in island.Object.GetAllInChildren<DungeonBlock>(Search.AsIfActive)) block.IsCarried = true;
    }

    /// <summary>The widget goes to sleep when the gate has shut for good, so it stands beside what stays.</summary>
    [Template("Assets/Dungeon/ArenaGate")]
    static SceneObject ArenaGate()
    {
        const float width = 2 * IslandPlan.Block, height = 2.4f;
        var root = new SceneObject("ArenaGate");
        var widget = new SceneObject("Widget", root.Transform) { Layer = Layers.DECOS };
        widget.Add<BoxCollider>().Size = new Vector3(5, 4, width);
        var gate = new SceneObject("Gate", root.Transform);
        var barrier = new SceneObject("GateCollider", root.Transform) { Layer = Layers.OBSTACLES };
        // The centre lies at half the height, so the box stands on the ground and reaches from 0
        // to 2.4. MoveDistance below is the same height, which moves the gate by its full size.
        var bars = barrier.Add<BoxCollider>();
        (bars.Center, bars.Size) = (new Vector3(0, height / 2, 0), new Vector3(0.5f, height, width));
        widget.Add(new GateWidget
        {
            LayerMask = Layers.RegularCharactersLayerMask, Gate = gate.Transform, GateCollider = barrier, MoveDistance = height,
            OpenDuration = 0.5f, OpenEasing = Easing.Function.OUT_CUBIC, CloseDuration = 0.4f, CloseEasing = Easing.Function.IN_CUBIC, CloseDelay = 1,
        });
        return root;
    }

    static Transform AddRoot()
    {
        var root = new SceneObject(ConfigGameplay.LAYOUT_ROOT).Transform;
        new SceneObject("Pathfinder", root).Add<PathGrid>();
        return root;
    }

    static Transform AddFixedFloor(string scene)
    {
        var root = AddIslands(scene);
        // Has no parent, so it stands beside the layout root and not under it.
        _ = new SceneObject(ConfigGameplay.CHARACTER_SPAWNPOINT_ROOT);
        return root;
    }

    /// <summary>Places the islands whose names begin with the scene's.</summary>
    static Transform AddIslands(string scene)
    {
        var root = AddRoot();
        foreach (var plan in s_plans.Value)
        {
            // The slash keeps a scene from taking the islands of another whose name merely begins
            // the same: "Debug/" does not match "Debug2/A". If nothing matches, the root stays
            // without islands.
            if (!plan.Name.StartsWith(scene + "/")) continue;
            var island = IslandBuilder.Build(plan);
            island.Transform.SetParent(root, keepWorld: false);
            // Offset counts blocks away from the camera and to the right, and right is negative Z
            // here: an offset of (3, 2) becomes (3, 0, -2) times the block size.
            island.Transform.LocalPosition = new Vector3(plan.Offset.X, 0, -plan.Offset.Y) * IslandPlan.Block;
        }
        return root;
    }
}
