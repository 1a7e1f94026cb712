/*
 * Builds the body of a floor block from nothing but its name. Names lists the blocks in the
 * configs of the themes, and Build is the template method for them. TypeOf reads the kind from
 * words in the name and HasObstacle looks the whole name up in a fixed list, so a renamed block
 * can change its size, type and obstacle.
 */
using Engine;

namespace GameLogic;

/// <summary>The bodies of all floor blocks: ground that one walks on, and on a few something that stands in the way.</summary>
public static class FloorBlocks
{
    const float Thickness = 1;

    /// <summary>Blocks that carry a rock, a stump or a broken pillar.</summary>
    static readonly HashSet<string> s_withObstacle =
    [
        "Castle/FloorSmall-008", "Castle/FloorSmall-009", "VoidCastle/FloorSmall-008", "VoidCastle/FloorSmall-009",
        "WinterCastle/FloorSmall-008", "WinterCastle/FloorSmall-009", "Forge/FloorSmall-007", "Forge/FloorSmall-008", "Jungle/FloorSmall-003",
        "Desert/Egypt_FloorTileSand3", "GardenCastle/FloorSmall-004", "SnowDen/FloorSmall-006", "BambooForest/FloorSmall-006",
    ];

    /// <summary>
    /// Every key has to begin with this folder, as its length is cut off without a look at the
    /// text.
    /// </summary>
    static IEnumerable<string> Names =>
        from theme in ConfigThemes.THEME_CONFIGS
        from table in theme.Value.DungeonBlocks.Values
        from block in table.Keys
        select block["Assets/DungeonBlocks/".Length..];

    /// <summary>Name after the theme: "Castle/FloorSmall-001".</summary>
    [Template("Assets/DungeonBlocks/*", Names = nameof(Names))]
    static SceneObject Build(string name)
    {
        // The same word that TypeOf looks for first, so a block of double width is also a
        // FloorBig.
        var isBig = name.Contains("Big");
        var width = (isBig ? 2 : 1) * DungeonBlock.SNAP_RESOLUTION_METERS;
        var type = TypeOf(name);
        var isSpecial = type == DungeonBlockType.FloorSpecial;
        var block = new SceneObject(name).Add(new DungeonBlock
        {
            BlockType = type, LockRotation = isSpecial || type == DungeonBlockType.FloorBridge, DontSpawnDecosAbove = isSpecial,
        });

        block.Object.Layer = Layers.GROUND;
        // The top lies at height 0 and the thickness goes down from there: centre -0.5, size 1.
        var ground = block.Object.Add<BoxCollider>();
        (ground.Center, ground.Size) = (new(0, -Thickness / 2, 0), new(width, Thickness, width));
        if (!HasObstacle(name)) return block.Object;

        var obstacle = new SceneObject("Obstacle", block.Transform) { Layer = Layers.OBSTACLES };
        // Half of the box's height of 1.2, so that it stands on the ground and reaches from 0 to
        // 1.2.
        obstacle.Transform.LocalPosition = new Vector3(0, 0.6f, 0);
        obstacle.Add<BoxCollider>().Size = new Vector3(1.3f, 1.2f, 1.3f);
        obstacle.Add<DungeonObstacle>();
        return block.Object;
    }

    public static bool HasObstacle(string name) => s_withObstacle.Contains(name);

    /// <summary>
    /// The first match wins: a name with both Big and Bridge in it gives FloorBig, and one with
    /// none of these words FloorSmall.
    /// </summary>
    public static DungeonBlockType TypeOf(string name) =>
        name.Contains("Big") ? DungeonBlockType.FloorBig
        : name.Contains("Bridge") || name.Contains("Plank") ? DungeonBlockType.FloorBridge
        : name.Contains("Pit") || name.Contains("Special") ? DungeonBlockType.FloorSpecial : DungeonBlockType.FloorSmall;
}
