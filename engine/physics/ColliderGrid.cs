/*
 * Narrows a query to the colliders worth testing exactly, by listing each one in the ground cells
 * under its bounding box. Refile only queues a changed body; Along files the queue, then hands out
 * a ColliderSearch that walks columns of cells along X and, within each, the run of cells along Z
 * near the line. Next yields candidates, not hits: the caller tests them and may shorten Length as
 * it goes. The cells' lists share one pool of entries linked by index.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Cells of the ground that a body covers; none when <see cref="Width"/> is 0, too many to list when it is -1.</summary>
readonly record struct CellRange(int X, int Z, int Width, int Depth)
{
    public static readonly CellRange TooMany = new(0, 0, -1, -1);
}

/// <summary>
/// Bodies filed by the squares of ground that they cover. The squares repeat like tiles, so that the world has no edge:
/// far places share a cell, and the exact test that follows tells them apart.
/// </summary>
sealed class ColliderGrid
{
    /// <summary>
    /// A power of two, since Index masks with Side - 1, and more than MostCells, so that no body
    /// meets the same cell twice where the squares repeat.
    /// </summary>
    const int Side = 128;
    const float CellSize = 2;
    const int MostCells = 64;
    const int LeastRoom = 1024;

    struct Entry
    {
        public Collider? Collider;
        public int Next;
    }

    readonly int[] m_cells = new int[Side * Side];
    readonly List<Collider> m_changed = [];
    readonly List<Collider> m_large = [];
    Entry[] m_entries = new Entry[LeastRoom];
    /// <summary>
    /// Entry 0 is never handed out, so that 0 can mean an empty cell, the end of a list or no free
    /// entry; hence m_used starts at 1.
    /// </summary>
    int m_free, m_used = 1, m_count;
    int m_query;
    /// <summary>
    /// Only grows: a body that moves or goes leaves its old box counted in.
    /// </summary>
    Bounds m_extent = Bounds.Empty;

    /// <summary>Files a body anew before the next search.</summary>
    public void Refile(Collider collider)
    {
        if (collider.IsWaiting) return;
        collider.IsWaiting = true;
        m_changed.Add(collider);
    }

    public void Remove(Collider collider) => Take(collider);

    /// <summary>Searches for what lies near a line; for what is near a point, the line has no length.</summary>
    public ColliderSearch Along(Vector3 from, Vector3 direction, float length, float radius)
    {
        if (m_changed.Count > 0) FileChanged();
        return new ColliderSearch(this, from, direction, length, radius, ++m_query, m_extent);
    }

    void FileChanged()
    {
        foreach (var collider in m_changed)
        {
            collider.IsWaiting = false;
            if (!collider.IsLive) continue;
            // Bounds refits a stale body, so even one that stays in its cells gets a fresh Box for
            // the sweeps that read it directly.
            var box = collider.Bounds;
            m_extent = m_extent.Union(box);
            var cells = Covered(box);
            if (cells == collider.Cells) continue;
            Take(collider);
            Put(collider, cells);
        }
        m_changed.Clear();
    }

    static CellRange Covered(Bounds box)
    {
        var (x, z) = (Cell(box.Min.X), Cell(box.Min.Z));
        var (width, depth) = (Cell(box.Max.X) - x + 1, Cell(box.Max.Z) - z + 1);
        // A side can reach 1000001 cells, so the product needs a long. A side from 1 to 5 covers
        // cells 0 to 2, a width of 3.
        return (long)width * depth > MostCells ? CellRange.TooMany : new CellRange(x, z, width, depth);
    }

    void Put(Collider collider, CellRange cells)
    {
        collider.Cells = cells;
        if (cells.Width < 0) m_large.Add(collider);
        for (var x = cells.X; x < cells.X + cells.Width; x++)
            for (var z = cells.Z; z < cells.Z + cells.Depth; z++)
            {
                ref var cell = ref m_cells[Index(x, z)];
                var entry = NewEntry();
                m_entries[entry] = new Entry { Collider = collider, Next = cell };
                cell = entry;
            }
    }

    void Take(Collider collider)
    {
        var cells = collider.Cells;
        // Width 0 now marks the body as not filed, so a second Take does nothing.
        collider.Cells = default;
        if (cells.Width < 0) m_large.Remove(collider);
        for (var x = cells.X; x < cells.X + cells.Width; x++)
            for (var z = cells.Z; z < cells.Z + cells.Depth; z++)
            {
                // Points at whatever leads to the entry, the cell's head or the previous entry's
                // Next, so one assignment unlinks either. The walk has no end check: Cells must be
                // exactly what Put listed.
                ref var link = ref m_cells[Index(x, z)];
                while (m_entries[link].Collider != collider) link = ref m_entries[link].Next;
                var entry = link;
                link = m_entries[entry].Next;
                m_entries[entry] = new Entry { Next = m_free };
                m_free = entry;
                m_count--;
            }
        // With no entry in use each cell holds 0, so the grown array and its free list can go
        // together.
        if (m_count == 0 && m_entries.Length > LeastRoom) (m_entries, m_free, m_used) = (new Entry[LeastRoom], 0, 1);
    }

    int NewEntry()
    {
        m_count++;
        if (m_free != 0)
        {
            var entry = m_free;
            m_free = m_entries[entry].Next;
            return entry;
        }
        if (m_used == m_entries.Length) Array.Resize(ref m_entries, m_used * 2);
        return m_used++;
    }

    /// <summary>
    /// Floor, unlike a bare cast, keeps the squares even across zero: -0.5 gives cell -1, not 0.
    /// </summary>
    public static int Cell(float coordinate) => (int)MathF.Floor(Math.Clamp(coordinate, -1e6f, 1e6f) / CellSize);
    public static float Edge(int cell) => cell * CellSize;
    /// <summary>
    /// The mask wraps negative cells too: -1 becomes 127, and 128 shares a place with 0.
    /// </summary>
    static int Index(int x, int z) => (x & Side - 1) * Side + (z & Side - 1);

    public int First(int x, int z) => m_cells[Index(x, z)];
    public Collider At(int entry, out int next)
    {
        ref var found = ref m_entries[entry];
        next = found.Next;
        return found.Collider!;
    }

    public List<Collider> Large => m_large;
}

/// <summary>Goes through the bodies near a line, nearer cells first, each body once.</summary>
ref struct ColliderSearch
{
    readonly ColliderGrid m_grid;
    readonly Vector3 m_from, m_direction;
    readonly float m_radius;
    readonly int m_query, m_step;
    int m_x, m_columnsLeft, m_z, m_lastZ, m_entry, m_large;

    public ColliderSearch(ColliderGrid grid, Vector3 from, Vector3 direction, float length, float radius, int query, in Bounds extent)
    {
        m_grid = grid;
        m_from = from;
        m_direction = direction;
        m_radius = radius;
        m_query = query;
        Length = length;
        // Beyond the last body there is nothing to search.
        var reach = ReachWithin(extent);
        var (first, last) = (from.X, from.X + direction.X * reach);
        m_step = last >= first ? 1 : -1;
        // From X 1 along +X with a reach of 4 and radius 0.5, the columns run from cell 0 to cell
        // 2, three in all.
        m_x = ColliderGrid.Cell(first - m_step * radius);
        m_columnsLeft = (ColliderGrid.Cell(last + m_step * radius) - m_x) * m_step + 1;
        (m_z, m_lastZ) = (0, -1);
        // NextColumn steps before it reads, so this starts one column early; the empty Z range
        // makes Next call it first.
        m_x -= m_step;
    }

    /// <summary>What lies farther along the line is of no interest; searches for the nearest shorten it as they go.</summary>
    public float Length { get; set; }

    public bool Next(int layers, [NotNullWhen(true)] out Collider? found)
    {
        // Large bodies come first, whatever their distance, and need no stamp, as m_large holds
        // each once.
        while (m_large < m_grid.Large.Count)
        {
            found = m_grid.Large[m_large++];
            if ((layers & 1 << found.Object.Layer) != 0) return true;
        }
        while (true)
        {
            while (m_entry != 0)
            {
                found = m_grid.At(m_entry, out m_entry);
                // A body can be listed in up to 64 cells; the query number stamped on it stops a
                // second report.
                if (found.LastQuery == m_query || (layers & 1 << found.Object.Layer) == 0) continue;
                found.LastQuery = m_query;
                return true;
            }
            if (m_z > m_lastZ && !NextColumn())
            {
                found = null;
                return false;
            }
            m_entry = m_grid.First(m_x, m_z++);
        }
    }

    /// <summary>Steps to the next column of cells, and works out which of them the line comes near.</summary>
    bool NextColumn()
    {
        if (m_columnsLeft-- <= 0) return false;
        m_x += m_step;
        var (enter, leave) = (0f, Length);
        if (MathF.Abs(m_direction.X) > 1e-6f)
        {
            var (near, far) = m_step > 0 ? (m_x, m_x + 1) : (m_x + 1, m_x);
            enter = MathF.Max(0, (ColliderGrid.Edge(near) - m_step * m_radius - m_from.X) / m_direction.X);
            leave = MathF.Min(Length, (ColliderGrid.Edge(far) + m_step * m_radius - m_from.X) / m_direction.X);
            // Columns follow the line, so once one begins past Length, the later ones do too. From
            // X 1 along +X with radius 0.5, column 2 begins at 4 - 0.5 - 1 = 2.5, so a hit at 2
            // ends the search.
            if (enter > Length) return false;
        }
        var (a, b) = (m_from.Z + m_direction.Z * enter, m_from.Z + m_direction.Z * leave);
        m_z = ColliderGrid.Cell(MathF.Min(a, b) - m_radius);
        m_lastZ = ColliderGrid.Cell(MathF.Max(a, b) + m_radius);
        return true;
    }

    /// <summary>
    /// Zero when the line starts past the extent and leads away. An axis that the line hardly moves
    /// along sets no limit, as the division would blow up.
    /// </summary>
    readonly float ReachWithin(in Bounds extent)
    {
        var reach = Length;
        if (m_direction.X > 1e-6f) reach = MathF.Min(reach, (extent.Max.X + m_radius - m_from.X) / m_direction.X);
        if (m_direction.X < -1e-6f) reach = MathF.Min(reach, (extent.Min.X - m_radius - m_from.X) / m_direction.X);
        if (m_direction.Z > 1e-6f) reach = MathF.Min(reach, (extent.Max.Z + m_radius - m_from.Z) / m_direction.Z);
        if (m_direction.Z < -1e-6f) reach = MathF.Min(reach, (extent.Min.Z - m_radius - m_from.Z) / m_direction.Z);
        return MathF.Max(reach, 0);
    }
}
