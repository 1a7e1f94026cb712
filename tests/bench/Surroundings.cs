/*
 * Writes to the console the next points of a character's way, the bodies that he touches, and a
 * map of the path grid around him. The map works with node numbers, which are row times width plus
 * column.
 */
using Binder = GameLogic.Binder;

namespace Bench;

/// <summary>Draws where somebody cannot get on: who asks why sees the ground, the bodies he touches, and his way.</summary>
static class Surroundings
{
    const int Reach = 12;
    const float Touch = 0.1f;

    public static void Tell(Character who)
    {
        var (room, planner) = (Binder.GameState.ActiveDungeon.ActiveRoom, who.PhysicsBody.PathPlanner);
        var (grid, ways) = (room.Pathfinder, planner.ActiveVectorPath);
        Console.WriteLine($"   way, from point {planner.ActiveWaypointIndex} on: {string.Join(" ", ways.Skip(planner.ActiveWaypointIndex).Take(8).Select(Write))}");
        var touched = new Collider[16];
        // Slightly wider than he is, so that bodies right beside him count too. The array has room
        // for 16.
        var count = Physics.SphereOverlap(who.Position, who.PhysicsBody.CharacterController.Radius + Touch, Layers.EmptySpotLayerMask, touched);
        foreach (var body in touched.Take(count))
            if (body.Object != who.PhysicsBody.Object)
                Console.WriteLine($"   touches {body.Object.Transform.Parent?.Object.Name}/{body.Object.Name}, {Write(body.Bounds.Min)} to {Write(body.Bounds.Max)}");

        Console.WriteLine("   the ground, far above: . free, + his way, @ himself, # closed");
        var own = grid.NearestNode(who.Position);
        // Holds the nodes at the points of the way, not those between them, and includes points
        // before the active one.
        var onWay = ways.Select(point => grid.NearestNode(point)).ToHashSet();
        // The highest row comes first. For node 1234 on a grid 100 wide he stands in row 12,
        // column 34, and rows 24 down to 0 are written.
        for (var row = own / grid.Width + Reach; row >= own / grid.Width - Reach; row--)
            Console.WriteLine("   " + string.Concat(Enumerable.Range(own % grid.Width - Reach, 2 * Reach + 1).Select(column => SignOf(column, row))));

        char SignOf(int column, int row)
        {
            // Without this check, column -1 of row 3 would show the last node of row 2.
            if (column < 0 || column >= grid.Width || row < 0 || row >= grid.Depth) return ' ';
            var node = row * grid.Width + column;
            return node == own ? '@' : onWay.Contains(node) ? '+' : float.IsNaN(grid.PositionOf(node).Y) ? '#' : '.';
        }
    }

    static string Write(Vector3 point) => $"{point.X:0.0}/{point.Z:0.0}";
}
