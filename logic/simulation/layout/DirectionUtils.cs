/*
 * Names the four compass directions and turns a transform's forward vector into the nearest of
 * them. Layout code uses this to find exits that face each other.
 */
using Engine;

namespace GameLogic;

/// <summary>The compass of the dungeon. North is the world's z axis; its x axis points west.</summary>
public enum Direction { UNSPECIFIED = 0, North = 1, East = 2, South = 3, West = 4 }

public static class DirectionUtils
{
    /// <summary>
    /// Includes UNSPECIFIED; CardinalDirections holds the four real ones.
    /// </summary>
    public static readonly List<Direction> AllDirections = [.. Enum.GetValues<Direction>()];
    public static readonly List<Direction> CardinalDirections = [Direction.North, Direction.East, Direction.South, Direction.West];

    public static Direction FlipDirection(Direction dir) => dir switch
    {
        Direction.North => Direction.South,
        Direction.South => Direction.North,
        Direction.East => Direction.West,
        Direction.West => Direction.East,
        _ => Direction.UNSPECIFIED,
    };

    public static Direction GetDirectionFromRotation(Transform tm)
    {
        if (!tm.Exists()) return Direction.UNSPECIFIED;

        // X is negated because the x axis points west: a forward of (-1, 0, 0) gives 90 degrees
        // and East, (1, 0, 0) gives -90 and West. After rounding, -45 is West, 45 is East, and 135
        // and -135 are both South.
        var forward = tm.Forward;
        return MathF.Round(MathF.Atan2(-forward.X, forward.Z) * (180 / MathF.PI)) switch
        {
            < -134 or > 134 => Direction.South,
            <= -45 => Direction.West,
            < 45 => Direction.North,
            _ => Direction.East,
        };
    }
}
