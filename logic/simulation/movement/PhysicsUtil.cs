using Engine;

namespace GameLogic;

/// <summary>Distances, directions, ground and sight between the things of a fight.</summary>
public static class PhysicsUtil
{
    const float SightRadius = 0.2f;

    /// <summary>From centre to centre, or from edge to edge: less than 0 where two overlap. 0 when one is missing.</summary>
    public static float DistBetween(Character a, Character b, bool includeRadiuses = false)
    {
        if (a == null || b == null) return 0;

        var distance = Vector3.Distance(a.Position, b.Position);
        return includeRadiuses ? distance - a.GetRadius() - b.GetRadius() : distance;
    }

    public static float DistBetween(Character a, Vector3 worldPt) => Vector3.Distance(a.Position, worldPt);
    public static float DistBetween(Vector3 worldPt, Character a) => Vector3.Distance(a.Position, worldPt);
    public static float DistBetween(Character a, Toy b) => Vector3.Distance(a.Position, b.Tm.Position);
    public static float DistBetween(Vector3 worldPt, Toy a) => Vector3.Distance(worldPt, a.Tm.Position);
    public static float DistBetween(Character a, DungeonDeco b) => Vector3.Distance(a.Position, b.Tm.Position);
    public static float DistBetweenCenterToTargetEdge(Character a, Character b) => Vector3.Distance(a.Position, b.Position) - b.GetRadius();

    public static Vector3 DirectionTo(Character from, Character to) => Direction(from.Position, to.Position);
    public static Vector3 DirectionTo(Character from, Vector3 toWorldPt) => Direction(from.Position, toWorldPt);

    /// <summary>Of length 1, or zero when the two points are one.</summary>
    public static Vector3 Direction(Vector3 from, Vector3 to)
    {
        var way = to - from;
        var length = way.Length();
        return length > 1e-5f ? way / length : Vector3.Zero;
    }

    public static bool CharactersOverlap(Character c1, Character c2, float slack) =>
        c1 != null && c2 != null && Vector3.Distance(c1.Position, c2.Position) < c1.GetRadius() + c2.GetRadius() + slack;

    public static Vector3 ClosestPointOnLine(Vector3 fromPt, Vector3 lineStartPt, Vector3 lineEndPt)
    {
        var way = lineEndPt - lineStartPt;
        var length = way.LengthSquared();
        return length == 0 ? lineStartPt : lineStartPt + way * Math.Clamp(Vector3.Dot(fromPt - lineStartPt, way) / length, 0, 1);
    }

    /// <summary>Whether something lies below; a mask of -1 is every layer.</summary>
    public static bool IsOnSurface(Vector3 pos, float distDown, int layerMask = -1) => Physics.Ray(pos, -Vector3.UnitY, distDown, layerMask);

    public static bool IsOnSurface(Transform tm, Collider collider, float maxDist, int layerMask = -1) =>
        IsOnSurface(tm.Position, collider.Bounds.Size.Y / 2 + maxDist, layerMask);

    public static bool IsOnSurfaceSphereCast(Vector3 pos, float distDown, float sphereRadius, int layerMask) =>
        Physics.SphereSweep(pos, sphereRadius, -Vector3.UnitY, distDown, layerMask, out _);

    /// <summary>Whether there is ground at any depth.</summary>
    public static bool IsAboveGround(Vector3 pos) => IsOnSurface(pos, float.MaxValue, Layers.GroundLayerMask);

    /// <summary>Whether nothing meets a ball that flies there; what it touches from the start does not count.</summary>
    public static bool LineOfSightToWorldPos(Vector3 fromWorldPos, Vector3 toWorldPos, int? layerMask = null, float radius = SightRadius) =>
        !Sweep(fromWorldPos, toWorldPos, layerMask, out _, radius);

    /// <summary>Where the mask holds characters too, the first thing on the way must be the one that is looked for.</summary>
    public static bool LineOfSightToCharacter(Vector3 fromWorldPos, Character toCharacter, int? layerMask = null) =>
        toCharacter != null
        && (!Sweep(fromWorldPos, toCharacter.Position, layerMask, out var first) || first.Collider == toCharacter.PhysicsBody.CharacterController);

    public static bool LineOfSightCharacterToCharacter(Character fromCharacter, Character toCharacter, int? layerMask = null) =>
        fromCharacter != null && LineOfSightToCharacter(fromCharacter.Position, toCharacter, layerMask);

    /// <summary>Slows a motion down; it never speeds up or turns.</summary>
    public static void ApplyDrag(ref Vector3 vel, float dragPerSecond, float dt) => vel *= Math.Clamp(1 - dragPerSecond * dt, 0, 1);

    public static float CalculateSpeedFromDistanceAndTime(float d, float t) => d / t;
    public static float CalculateDistanceFromSpeedAndTime(float v, float t) => v * t;
    public static float CalculateTimeFromSpeedAndDistance(float v, float d) => d / v;

    static bool Sweep(Vector3 from, Vector3 to, int? layerMask, out Contact first, float radius = SightRadius)
    {
        first = default;
        var distance = Vector3.Distance(from, to);
        return distance > 1e-5f && Physics.SphereSweep(from, radius, to - from, distance, layerMask ?? Layers.ObstacleLayerMask, out first);
    }
}
