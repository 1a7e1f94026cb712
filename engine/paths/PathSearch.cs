/*
 * Runs an A* search over the walkable nodes of a PathGrid and writes the outcome into the route
 * its agent wants. Run picks the two end nodes, Find spreads from the start until the end is taken
 * out of its bucket, Trace walks back along the recorded ways, and Smooth rounds the points and
 * measures them. Trace needs what Find left in m_cameBy and m_offsets. The arrays are kept from
 * one run to the next, so an instance can serve only one run at a time.
 */
namespace Engine;

/// <summary>
/// One thread's room for searching a grid. Costs are small whole numbers, so what is open lies in buckets by its cost, and
/// the cheapest is found without comparing.
/// </summary>
sealed class PathSearch
{
    const int Straight = 12, Slanting = 17;
    /// <summary>
    /// The buckets form a ring, so open costs must span less than 8192. One step adds at most 17,
    /// the penalty and 17 more of guess: 8124 + 34 = 8158, which still fits.
    /// </summary>
    const int Buckets = 8192, HighestPenalty = Buckets - 4 * Slanting;

    struct Open
    {
        /// <summary>
        /// Next links entries of a bucket or of the free list; 0 ends either, so entry 0 is never
        /// used.
        /// </summary>
        public int Node, Next;
    }

    readonly int[] m_buckets = new int[Buckets];
    readonly int[] m_penalties = new int[32];
    readonly int[] m_offsets = new int[8];
    Open[] m_open = new Open[1024];
    int m_openCount, m_free;

    // By the numbers that the grid gives its walkable nodes.
    int[] m_cost = [], m_seen = [];
    byte[] m_cameBy = [];
    int m_search;

    public void Run(PathAgent agent)
    {
        var (grid, route) = (agent.Grid!, agent.Wanted);
        var start = grid.NearestNode(route.Start);
        // Stands until a way is found, so each early return leaves a failed route.
        route.IsFailed = true;
        if (start < 0) return;
        // Whoever is chased stands on a node that may be closed: go as near as one can.
        var end = grid.Nearest(route.End, 100, agent.CrossableTags, grid.AreaOf(start));
        if (end < 0 || !Find(grid, agent, start, end)) return;

        route.IsFailed = false;
        Trace(grid, route, start, end);
        route.Length = Smooth(route.Waypoints);
    }

    bool Find(PathGrid grid, PathAgent agent, int start, int end)
    {
        Prepare(grid, agent);
        var links = grid.Links;
        var tags = grid.Tags;
        var numbers = grid.Numbers;
        var width = grid.Width;
        var (endX, endZ) = (end % width, end / width);
        var crossable = agent.CrossableTags;

        m_cost[numbers[start]] = 0;
        m_seen[numbers[start]] = m_search;
        var cheapest = Guess(start % width - endX, start / width - endZ);
        Push(start, cheapest);
        var left = 1;
        // Counts the entries in the buckets, stale ones too; without it the walk round an empty
        // ring would not end.
        while (left > 0)
        {
            ref var bucket = ref m_buckets[cheapest & Buckets - 1];
            if (bucket == 0)
            {
                // Going only upwards is enough, as no step lowers cost plus guess.
                cheapest++;
                continue;
            }
            var (node, entry) = (m_open[bucket].Node, bucket);
            bucket = m_open[entry].Next;
            m_open[entry].Next = m_free;
            m_free = entry;
            left--;
            // Tested on taking out, not on reaching: a cheaper way to the end may still turn up
            // before.
            if (node == end) return true;

            var (x, z, cost) = (node % width, node / width, m_cost[numbers[node]]);
            // It was reached more cheaply since, and has had its turn.
            if (cost + Guess(x - endX, z - endZ) < cheapest) continue;
            for (var ways = (uint)links[node]; ways != 0; ways &= ways - 1)
            {
                var way = BitOperations.TrailingZeroCount(ways);
                var next = node + m_offsets[way];
                var tag = tags[next];
                if ((crossable & 1 << tag) == 0) continue;
                // The last node costs every way there the same, so its penalty would only make the search wander.
                var nextCost = cost + ((way & 1) == 0 ? Straight : Slanting) + (next == end ? 0 : m_penalties[tag]);
                var number = numbers[next];
                if (m_seen[number] == m_search && m_cost[number] <= nextCost) continue;
                m_seen[number] = m_search;
                m_cost[number] = nextCost;
                m_cameBy[number] = (byte)way;
                Push(next, nextCost + Guess(next % width - endX, next / width - endZ));
                left++;
            }
        }
        return false;
    }

    void Prepare(PathGrid grid, PathAgent agent)
    {
        var (width, count) = (grid.Width, grid.WalkableCount);
        if (m_cost.Length < count) (m_cost, m_seen, m_cameBy, m_search) = (new int[count], new int[count], new byte[count], 0);
        // A new stamp makes all older costs void without clearing them.
        m_search++;
        (m_openCount, m_free) = (1, 0);
        Array.Clear(m_buckets);
        // Same order as the ways in PathGrid, whose link bits index this; odd ones are slanting.
        ReadOnlySpan<int> offsets = [1, width + 1, width, width - 1, -1, -width - 1, -width, -width + 1];
        offsets.CopyTo(m_offsets);
        // With nodes of 0.75, a penalty of 3000 is 3 metres, or 4 nodes, and so 48.
        for (var tag = 0; tag < 32; tag++)
            m_penalties[tag] = (int)Math.Min(agent.Penalties[tag] / 1000f / grid.NodeSize * Straight, HighestPenalty);
    }

    void Push(int node, int cost)
    {
        var entry = m_free;
        if (entry != 0) m_free = m_open[entry].Next;
        else
        {
            if (m_openCount == m_open.Length) Array.Resize(ref m_open, m_openCount * 2);
            entry = m_openCount++;
        }
        ref var bucket = ref m_buckets[cost & Buckets - 1];
        m_open[entry] = new Open { Node = node, Next = bucket };
        bucket = entry;
    }

    static int Guess(int x, int z)
    {
        (x, z) = (Math.Abs(x), Math.Abs(z));
        // For 5 by 2 nodes: 60 + 10 = 70, the same as two slanting and three straight steps.
        return Straight * Math.Max(x, z) + (Slanting - Straight) * Math.Min(x, z);
    }

    void Trace(PathGrid grid, Route route, int start, int end)
    {
        var points = route.Waypoints;
        points.Add(grid.PointOn(end, route.End));
        for (var node = end; node != start;)
        {
            node -= m_offsets[m_cameBy[grid.Numbers[node]]];
            points.Add(node == start ? grid.PointOn(start, route.Start) : grid.PositionOf(node));
        }
        points.Reverse();
    }

    /// <summary>Puts a point between each two, then rounds the corners. Answers the length.</summary>
    static float Smooth(List<Vector3> points)
    {
        var count = points.Count;
        for (var i = 0; i < count - 1; i++) points.Add(default);
        // Runs backwards so that no point is overwritten before it is read; 3 points become 5.
        for (var i = count - 1; i > 0; i--)
        {
            points[2 * i] = points[i];
            points[2 * i - 1] = (points[i] + points[i - 1]) / 2;
        }
        for (var round = 0; round < 8; round++)
        {
            // Keeps the neighbour's value from before this round, since its place in the list is
            // already changed. The first and last points never move.
            var before = points[0];
            for (var i = 1; i < points.Count - 1; i++)
            {
                var here = points[i];
                points[i] = Vector3.Lerp(here, (before + points[i + 1]) / 2, 0.5f);
                before = here;
            }
        }
        var length = 0f;
        for (var i = 1; i < points.Count; i++) length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }
}
