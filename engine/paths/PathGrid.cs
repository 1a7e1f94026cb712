namespace Engine;

/// <summary>
/// Where one can walk, as a grid of nodes over the ground: the navigation mesh of this game. A node is a number; -1 is
/// none. Each node carries a tag from 0 to 31 that says who stands there; agents differ in which tags they cross, and at
/// what price.
/// </summary>
public sealed class PathGrid : Component
{
    const float ProbeHeight = 50, HighestStep = 0.5f;

    /// <summary>So near to the ground low things are met as well.</summary>
    const float Ankle = 0.1f;

    public const int Ways = 8;

    static readonly (int X, int Z)[] s_ways = [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    readonly Queue<int> m_flood = [];
    Vector3 m_corner;
    byte[] m_links = [], m_tags = [];
    ushort[] m_areas = [];
    int[] m_numbers = [];
    float[] m_heights = [];

    public float NodeSize { get; set; } = 0.75f;
    public int Width { get; private set; }
    public int Depth { get; private set; }
    public Vector3 Center { get; private set; }
    public int GroundLayers { get; set; }
    public int ObstacleLayers { get; set; }

    /// <summary>How far from an obstacle the middle of a node must be: as far as a mover is wide, or ways lead through gaps in which it does not fit.</summary>
    public float Clearance { get; set; } = 0.45f;
    public bool IsScanned { get; private set; }

    internal ReadOnlySpan<byte> Links => m_links;
    internal ReadOnlySpan<byte> Tags => m_tags;

    /// <summary>Counts the walkable nodes alone: most of a grid is empty, and searches need room only for these.</summary>
    internal ReadOnlySpan<int> Numbers => m_numbers;
    internal int WalkableCount { get; private set; }

    /// <summary>Lays the grid out anew, with all nodes closed until the next scan.</summary>
    public void Resize(Vector3 center, int width, int depth)
    {
        PathSearches.Release();
        (Center, Width, Depth) = (center, Math.Max(width, 0), Math.Max(depth, 0));
        m_corner = center - new Vector3(Width, 0, Depth) * (NodeSize / 2);
        var count = Width * Depth;
        (m_links, m_tags, m_areas, m_numbers, m_heights) = (new byte[count], new byte[count], new ushort[count], new int[count], new float[count]);
        IsScanned = false;
    }

    /// <summary>Looks at the ground and the obstacles under every node. A large grid can be looked at in parts, each in a frame of its own.</summary>
    public void Scan(int part = 0, int parts = 1)
    {
        PathSearches.Finish();
        Probe(0, Depth * part / parts, Width - 1, Depth * (part + 1) / parts - 1);
        IsScanned = part == parts - 1;
    }

    /// <summary>Looks again where something was moved, added or taken away.</summary>
    public void Refresh(Bounds box)
    {
        if (box.IsEmpty || !IsScanned) return;
        PathSearches.Finish();
        var reach = Clearance + NodeSize;
        Probe(Column(box.Min.X - reach), Row(box.Min.Z - reach), Column(box.Max.X + reach), Row(box.Max.Z + reach));
    }

    public int GetTag(int node) => m_tags[node];

    public void SetTag(int node, int tag)
    {
        PathSearches.Finish();
        m_tags[node] = (byte)tag;
    }

    public Vector3 PositionOf(int node) =>
        m_corner with { Y = m_heights[node] } + new Vector3(node % Width + 0.5f, 0, node / Width + 0.5f) * NodeSize;

    /// <summary>The point of a node's square that is nearest to a point.</summary>
    public Vector3 PointOn(int node, Vector3 nearest)
    {
        var middle = PositionOf(node);
        var half = new Vector3(NodeSize / 2, 0, NodeSize / 2);
        return Vector3.Clamp(nearest, middle - half, middle + half);
    }

    /// <summary>The walkable node nearest to a point, or -1 when there is none within the distance.</summary>
    public int NearestNode(Vector3 point, float farthest = 100) => Nearest(point, farthest, -1, 0);

    /// <summary>The walkable point nearest to a point; the point itself when none is near.</summary>
    public Vector3 NearestPoint(Vector3 point, float farthest = 100)
    {
        var node = NearestNode(point, farthest);
        return node < 0 ? point : PointOn(node, point);
    }

    /// <summary>Adds the nodes that one can step to from a node.</summary>
    public void GetNeighbours(int node, List<int> neighbours)
    {
        for (var way = 0; way < Ways; way++)
            if (NeighbourTo(node, way) is >= 0 and var neighbour) neighbours.Add(neighbour);
    }

    /// <summary>The node that one can step to in one of the eight ways, odd ones are slanting; -1 when there is none.</summary>
    public int NeighbourTo(int node, int way) => (m_links[node] & 1 << way) != 0 ? node + s_ways[way].X + s_ways[way].Z * Width : -1;

    /// <summary>The nearest node whose tag is among the given ones and, unless it is 0, that belongs to an area.</summary>
    internal int Nearest(Vector3 point, float farthest, int tags, int area)
    {
        if (Width == 0 || Depth == 0) return -1;
        var (column, row) = (Column(point.X), Row(point.Z));
        var best = -1;
        var bestDistance = farthest * farthest;
        for (var ring = 0; ring <= Math.Max(Width, Depth); ring++)
        {
            // No square of this ring is nearer than this.
            var least = MathF.Max(ring - 1, 0) * NodeSize;
            if (least * least > bestDistance) break;
            for (var z = Math.Max(row - ring, 0); z <= Math.Min(row + ring, Depth - 1); z++)
            {
                var isEdge = Math.Abs(z - row) == ring;
                for (var x = column - ring; x <= column + ring; x += isEdge || ring == 0 ? 1 : 2 * ring)
                {
                    if ((uint)x >= (uint)Width) continue;
                    var node = z * Width + x;
                    if (float.IsNaN(m_heights[node]) || (tags & 1 << m_tags[node]) == 0 || area != 0 && m_areas[node] != area) continue;
                    var gap = (PointOn(node, point) - point) with { Y = 0 };
                    // Of squares that are equally near, the one whose middle is.
                    var distance = gap.LengthSquared() + 1e-4f * ((PositionOf(node) - point) with { Y = 0 }).LengthSquared();
                    if (distance >= bestDistance) continue;
                    (best, bestDistance) = (node, distance);
                }
            }
        }
        return best;
    }

    /// <summary>Nodes of one area can reach one another while nobody stands in the way.</summary>
    internal int AreaOf(int node) => m_areas[node];

    int Column(float x) => Math.Clamp((int)MathF.Floor((x - m_corner.X) / NodeSize), 0, Math.Max(Width - 1, 0));
    int Row(float z) => Math.Clamp((int)MathF.Floor((z - m_corner.Z) / NodeSize), 0, Math.Max(Depth - 1, 0));

    void Probe(int left, int front, int right, int back)
    {
        for (var z = front; z <= back; z++)
            for (var x = left; x <= right; x++) m_heights[z * Width + x] = HeightAt(x, z);
        for (var z = Math.Max(front - 1, 0); z <= Math.Min(back + 1, Depth - 1); z++)
            for (var x = Math.Max(left - 1, 0); x <= Math.Min(right + 1, Width - 1); x++) m_links[z * Width + x] = LinksOf(x, z);
        FindAreas();
    }

    /// <summary>NaN where nobody can stand.</summary>
    float HeightAt(int x, int z)
    {
        var above = new Vector3(m_corner.X + (x + 0.5f) * NodeSize, Center.Y + ProbeHeight, m_corner.Z + (z + 0.5f) * NodeSize);
        if (!Physics.Ray(above, -Vector3.UnitY, ProbeHeight * 2, GroundLayers | ObstacleLayers, out var contact)) return float.NaN;
        if ((1 << contact.Object.Layer & GroundLayers) == 0) return float.NaN;
        return Physics.SphereOverlap(contact.Point + new Vector3(0, Ankle, 0), Clearance, ObstacleLayers) ? float.NaN : contact.Point.Y;
    }

    byte LinksOf(int x, int z)
    {
        var links = 0;
        for (var way = 0; way < 8; way += 2)
            if (IsStep(x, z, s_ways[way])) links |= 1 << way;
        // No cutting of corners: a slanting step needs both ways around it.
        for (var way = 1; way < 8; way += 2)
            if ((links & 1 << way - 1) != 0 && (links & 1 << (way + 1) % 8) != 0 && IsStep(x, z, s_ways[way])) links |= 1 << way;
        return (byte)links;
    }

    bool IsStep(int x, int z, (int X, int Z) way)
    {
        var (toX, toZ) = (x + way.X, z + way.Z);
        if ((uint)toX >= (uint)Width || (uint)toZ >= (uint)Depth) return false;
        return MathF.Abs(m_heights[z * Width + x] - m_heights[toZ * Width + toX]) <= HighestStep;
    }

    void FindAreas()
    {
        Array.Clear(m_areas);
        ushort last = 0;
        WalkableCount = 0;
        for (var start = 0; start < m_areas.Length; start++)
        {
            // Between obstacles lie lone nodes: whoever began his way on one would never leave it.
            if (m_links[start] == 0) m_heights[start] = float.NaN;
            if (float.IsNaN(m_heights[start])) continue;
            m_numbers[start] = WalkableCount++;
            if (m_areas[start] != 0) continue;
            m_areas[start] = ++last;
            m_flood.Enqueue(start);
            while (m_flood.TryDequeue(out var node))
                for (var way = 0; way < 8; way += 2)
                {
                    if ((m_links[node] & 1 << way) == 0) continue;
                    var next = node + s_ways[way].X + s_ways[way].Z * Width;
                    if (m_areas[next] != 0) continue;
                    m_areas[next] = last;
                    m_flood.Enqueue(next);
                }
        }
    }
}
