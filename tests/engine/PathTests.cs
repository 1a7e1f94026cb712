/*
 * Checks path finding on a grid scanned from physics colliders. The constructor lays a floor and a
 * wall, scans the grid and sets what the agent may cross and what it avoids; each test then
 * changes the scene or the tags and asks for a route. Routes arrive by callback, so Ask steps the
 * world before it returns one. After colliders change, the grid must be refreshed or scanned again
 * to know of it.
 */
using System.Numerics;
using Engine;

public class PathTests
{
    const int Ground = 2, Wall = 3, Monster = 25, Tower = 31;

    readonly PathGrid m_grid = new SceneObject().Add<PathGrid>();
    readonly PathAgent m_agent = new SceneObject().Add<PathAgent>();

    /// <summary>A floor of 30 by 30 with a wall across that leaves one gap at the right.</summary>
    public PathTests()
    {
        // The top of the floor lies at height 0: centre -0.5, half a unit up.
        Box(Ground, new Vector3(0, -0.5f, 0), new Vector3(30, 1, 30));
        // Reaches from x -15 to 9, while the floor ends at 15: the gap is 6 wide.
        Box(Wall, new Vector3(-3, 1, 0), new Vector3(24, 2, 1));
        (m_grid.GroundLayers, m_grid.ObstacleLayers) = (1 << Ground, 1 << Wall);
        m_grid.Resize(Vector3.Zero, 40, 40);
        for (var half = 0; half < 2; half++) m_grid.Scan(half, 2);
        // All tags but Tower may be crossed. Monster may be too, at a price, which makes a detour
        // cheaper.
        m_agent.CrossableTags = ~(1 << Tower);
        m_agent.Penalties[Monster] = 100000;
    }

    static BoxCollider Box(int layer, Vector3 at, Vector3 size)
    {
        var box = new SceneObject { Layer = layer }.Add<BoxCollider>();
        (box.Transform.Position, box.Size) = (at, size);
        return box;
    }

    Route Ask(Vector3 from, Vector3 to)
    {
        Route? answer = null;
        m_agent.Request(m_grid, from, to, route => answer = route);
        // The answer must not come within the request. If it is still missing after two steps, the
        // caller gets null and its test fails.
        Assert.Null(answer);
        for (var i = 0; i < 2; i++) Host.Step(Time.DefaultFixedStep);
        return answer!;
    }

    [Fact]
    public void A_path_goes_round_walls_and_opens_when_they_go()
    {
        var (from, to) = (new Vector3(-10, 0, -5), new Vector3(-10, 0, 5));
        var round = Ask(from, to);
        Assert.False(round.IsFailed);
        // From x -10 to the wall's end at x 9 is about 19.5, the same back, and 1 past the wall:
        // 40 in all.
        Assert.InRange(round.Length, 38, 46);
        Assert.True(Vector3.Distance(to, round.Points[^1]) < 0.01f);
        foreach (var point in round.Points)
            Assert.False(Physics.SphereOverlap(point + new Vector3(0, 1, 0), 0.2f, 1 << Wall), $"{point} is in the wall");

        var gate = Box(Wall, new Vector3(12, 1, 0), new Vector3(6, 2, 1));
        m_grid.Refresh(gate.Bounds);
        // With the gap shut, the route leads as near as it can get and ends by the wall, instead
        // of failing.
        Assert.Equal(0, Ask(from, to).Points[^1].Z, 2f);
        // Taken before the collider goes, since Refresh has to know which place to look at again.
        var bounds = gate.Bounds;
        gate.Object.DestroyNow();
        m_grid.Refresh(bounds);
        Assert.InRange(Ask(from, to).Length, 38, 46);
    }

    [Fact]
    public void Neither_a_path_nor_a_walker_enters_a_gap_that_is_too_narrow()
    {
        const float gapX = 12.375f, gap = 0.8f, knee = 0.25f;
        // The inner edges lie 0.4 to either side of gapX, and the boxes are only knee-high.
        foreach (var side in (float[])[-1, 1])
            Box(Wall, new Vector3(gapX + side * (gap + 4) / 2, knee / 2, 0), new Vector3(4, knee, 1));
        m_grid.Scan();
        Assert.True(Ask(new(gapX, 0, -5), new(gapX, 0, 5)).Points[^1].Z < 0);

        Physics.SetBlocking(Monster, 1 << Wall);
        var walker = new SceneObject { Layer = Monster }.Add<Mover>();
        walker.Transform.Position = new(gapX - 0.2f, 0, -2);
        // 60 times 0.2 is 12 units, far past the boxes if nothing held the walker.
        for (var i = 0; i < 60; i++) walker.Move(new(0, 0, 0.2f));
        Assert.InRange(walker.Transform.Position.Z, -1.2f, -0.5f);
    }

    [Fact]
    public void A_path_avoids_crowds_and_ends_beside_a_tower()
    {
        var (from, to) = (new Vector3(-10, 0, -10), new Vector3(10, 0, -10));
        Assert.InRange(Ask(from, to).Length, 19.9f, 20.1f);
        var crowd = m_grid.NearestNode(new Vector3(0, 0, -10));
        // Adding Width goes one row on in the same column, so eleven nodes across the straight way
        // are tagged.
        for (var row = -5; row <= 5; row++) m_grid.SetTag(crowd + row * m_grid.Width, Monster);
        var round = Ask(from, to);
        Assert.True(round.Points.Max(point => point.Z) > -6.5f, "It walks through the crowd");

        m_grid.SetTag(m_grid.NearestNode(to), Tower);
        Assert.InRange(Vector3.Distance(Ask(from, to).Points[^1], to), 0.1f, 0.8f);
    }

    [Fact]
    public void Nothing_to_stand_on_is_a_failure_that_is_told()
    {
        // The grid now lies far from the floor and finds no ground.
        m_grid.Resize(new Vector3(500, 0, 0), 10, 10);
        m_grid.Scan();
        Assert.True(Ask(Vector3.Zero, Vector3.One).IsFailed);
        Assert.False(m_agent.IsBusy);
    }
}
