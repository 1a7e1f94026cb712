using Engine;

namespace GameLogic;

/// <summary>The ground of the room: its islands, the way from the first to the last, and free places to stand.</summary>
partial class Room
{
    const float GroundSampleStep = 0.5f;

    /// <summary>Whether one can walk straight from one to the other without a step over an edge.</summary>
    public static bool StraightGroundPathCharacterToCharacter(Character fromCharacter, Character toCharacter) =>
        fromCharacter != null && toCharacter != null && HasGroundBetween(fromCharacter.Position, toCharacter.Position);

    static bool HasGroundBetween(Vector3 from, Vector3 to)
    {
        var way = (to - from).ToXzVector3();
        var direction = PhysicsUtil.Direction(Vector3.Zero, way);
        var start = from + new Vector3(0, 0.5f, 0);
        for (var walked = 0f; walked <= way.Length(); walked += GroundSampleStep)
            if (!PhysicsUtil.IsAboveGround(start + direction * walked)) return false;
        return true;
    }

    /// <summary>Whether neither a wall nor a gap lies between two points.</summary>
    public static bool IsSameHall(Vector3 from, Vector3 to) => HasGroundBetween(from, to) && PhysicsUtil.LineOfSightToWorldPos(from, to);

    public Vector3 AdjustToNearestGridPoint(Vector3 worldPt) => Pathfinder.NearestPoint(worldPt);

    /// <summary>Looks around a point in growing circles for a place where nobody stands; the point itself when there is none.</summary>
    public Vector3 CalculateNearestEmptySpot(
        Vector3 worldPt, Vector3? preferredFallbackDirection = null, float emptySpotRadius = 1, float fallbackStep = 1, float maxFallbackDistance = 6, int? mask = null)
    {
        var wanted = preferredFallbackDirection ?? new Vector3(Chance.InDisc().X, 0, Chance.InDisc().Y);
        var direction = PhysicsUtil.Direction(Vector3.Zero, wanted.ToXzVector3());
        var spot = worldPt;
        for (var distance = 0f; distance < maxFallbackDistance; distance += fallbackStep)
            for (var angle = 0; angle < 360; angle += 45)
            {
                // Each place is sought from the last one, so a round of eight ends near where it began.
                spot = AdjustToNearestGridPoint(spot + Vector3.Transform(direction * distance, Rotations.Euler(0, angle, 0)));
                if (!Physics.SphereOverlap(spot, emptySpotRadius, mask ?? Layers.EmptySpotLayerMask)) return spot;
                if (distance == 0) break;
            }
        return worldPt;
    }

    /// <summary>In a duel: the gates shut behind the rivals, and the tunnels are gone.</summary>
    public void CloseArena()
    {
        if (ArenaGates == null) return;

        foreach (var gate in ArenaGates)
        {
            gate.CloseAndDisable();
            gate.GateCollider.ActiveSelf = true;
        }
        foreach (var floor in ArenaTunnelFloorColliders) floor.Transform.LocalScale = Vector3.Zero;
        // Who is still in a tunnel has no ground under his feet, and is soon put onto the nearest that is left: inside.
        Pathfinder.Scan();
    }

    public DungeonIsland? GetClosestIsland(Vector3 worldPt)
    {
        DungeonIsland closest = null;
        var least = float.PositiveInfinity;
        foreach (var island in Islands)
        {
            var distance = Vector3.Distance(island.GetCenterWorldPt(), worldPt);
            if (distance < least) (closest, least) = (island, distance);
        }
        return closest;
    }

    public int GetIslandIndex(DungeonIsland island) => Islands.IndexOf(island);

    public DungeonIsland? GetNextNonBridgeIsland(int fromIdx)
    {
        for (var i = fromIdx; i >= 0 && i < Islands.Count; i++)
            if (Islands[i].Type != DungeonIslandType.Bridge) return Islands[i];
        return null;
    }

    /// <summary>The way through the floor, from island to island, at its point nearest to another; that other when there is no way.</summary>
    public Vector3 GetClosestDungeonPathPoint(Vector3 worldPt, out DungeonIsland closestIsland, out int closestIslandPathIndex)
    {
        (closestIsland, closestIslandPathIndex) = (null, -1);
        var (closest, least) = (worldPt, float.PositiveInfinity);
        foreach (var island in Islands)
        {
            if (island.PathToNextIsland is not { } path) continue;
            for (var i = 0; i < path.Points.Count; i++)
            {
                var distance = Vector3.Distance(path.Points[i], worldPt);
                if (distance < least) (closest, least, closestIsland, closestIslandPathIndex) = (path.Points[i], distance, island, i);
            }
        }
        return closest;
    }

    /// <summary>Walks on from the nearest point of the way, to the first of its points that is far enough or to its end.</summary>
    public Vector3 TravelAlongDungeonPath(Vector3 worldPt, float distance)
    {
        var reached = GetClosestDungeonPathPoint(worldPt, out var island, out var index);
        while (distance > 0 && island?.PathToNextIsland is { Points.Count: > 0 } path)
        {
            if (index == path.Points.Count - 1)
            {
                // From one island's way to the next costs nothing.
                (island, index) = (GetNextNonBridgeIsland(GetIslandIndex(island) + 1), 0);
                if (island?.PathToNextIsland is { Points.Count: > 0 } next) reached = next.Points[0];
                continue;
            }
            distance -= Vector3.Distance(path.Points[index], path.Points[index + 1]);
            reached = path.Points[++index];
        }
        return reached;
    }
}
