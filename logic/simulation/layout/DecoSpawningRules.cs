using Engine;

namespace GameLogic;

/// <summary>Where islands meet, one wall is enough, and an entrance that leads nowhere is closed.</summary>
public static class DecoSpawningRules
{
    const float SingleWallRay = 1.5f, CornerRay = 1, EntranceRay = 1.5f;

    /// <summary>An exit this near to an entrance's end is its own.</summary>
    const float ExitWithin = 3.15f;

    /// <summary>The two posts of an entrance, along it.</summary>
    const float FirstPost = 0.1f, LastPost = 5.4999995f;

    /// <summary>How far a corner's second arm is from its pivot.</summary>
    const float WallDepth = 1.125f;

    public readonly record struct LoadParams()
    {
        public bool ShouldLoad { get; init; } = true;

        /// <summary>What stands there instead; NONE for nothing else.</summary>
        public DungeonDecoCategoryType OverrideCategory { get; init; }

        /// <summary>Both in the decoration's own space; degrees about the upward axis.</summary>
        public Vector3 Offset { get; init; }
        public float RotationalOffset { get; init; }
    }

    public static LoadParams GetLoadParameters(MarkerSpawnPointDeco marker, DungeonIsland island, DungeonLayoutType layoutType, bool isRandomlyGenerated)
    {
        if (!isRandomlyGenerated) return new();
        var config = marker.GetConfig();
        var load = config.IsRemovableWall && !config.IsEntranceWall && ConfigDungeons.GetDungeonLayoutConfig(layoutType).RemoveDoubleWalls
            ? config.IsCornerWall ? BesideCorner(marker) : new() { ShouldLoad = !IsWallAt(marker, 0.5f, -0.5f, marker.Tm.Right, SingleWallRay) }
            : new();
        return load.ShouldLoad && config.IsEntranceWall ? AtEntrance(marker, island, load) : load;
    }

    static LoadParams BesideCorner(MarkerSpawnPointDeco marker)
    {
        var straight = marker.GetDecoWidth() == 1 ? DungeonDecoCategoryType.Wall1B : DungeonDecoCategoryType.Wall2B;
        var isBeside = IsWallAt(marker, 0.1f, -0.35f, marker.Tm.Right, CornerRay);
        var isBehind = IsWallAt(marker, 0.35f, -0.1f, -marker.Tm.Forward, CornerRay);
        return (isBeside, isBehind) switch
        {
            (true, true) => new() { ShouldLoad = false },
            (true, false) => new() { OverrideCategory = straight, Offset = new Vector3(0, 0, WallDepth), RotationalOffset = 270 },
            (false, true) => new() { OverrideCategory = straight },
            _ => new(),
        };
    }

    static LoadParams AtEntrance(MarkerSpawnPointDeco marker, DungeonIsland island, LoadParams load)
    {
        if (IsWallAt(marker, FirstPost, -0.6f, marker.Tm.Right, EntranceRay) && IsWallAt(marker, LastPost, -0.6f, marker.Tm.Right, EntranceRay))
            return load with { ShouldLoad = false };
        return island.CountOccupiedLinksWithinRadius(marker.Tm.Position, ExitWithin) > 0 ? load : load with { OverrideCategory = marker.ReplacementDeco };
    }

    /// <summary>Looks from a point near the marker for what stands already.</summary>
    static bool IsWallAt(MarkerSpawnPointDeco marker, float forward, float right, Vector3 direction, float length)
    {
        var from = marker.Tm.Position + marker.Tm.Forward * forward + marker.Tm.Right * right + new Vector3(0, 0.1f, 0);
        return Physics.Ray(from, direction, length, Layers.ObstacleLayerMask);
    }
}
