using Engine;

namespace GameLogic;

/// <summary>One piece of a floor, joined to the next by its links.</summary>
public sealed class DungeonIsland : Component
{
    const string LinksName = "LINKS";

    readonly Dictionary<Direction, List<MarkerSpawnPointDeco>> m_removableWallDecoMarkersByDirection = [];
    readonly List<Collider> m_colliders = [];
    bool m_initialized;

    public Transform Tm => Transform;
    public DungeonIslandType Type { get; set; }
    public IReadOnlyList<Collider> Colliders => m_colliders;
    public MarkerIsland CenterMarker { get; private set; }
    public PathAgent DungeonPathSeeker { get; private set; }

    /// <summary>Where other islands join; each looks outwards. Null for an island that stands alone.</summary>
    public Transform[] Links { get; private set; }
    public List<MarkerSpawnPointDeco> DecoMarkers { get; } = [];
    public Bounds Bounds { get; private set; }
    public HashSet<Transform> OccupiedLinks { get; } = [];

    /// <summary>From here to the centre of the next island that is no bridge; null for the last.</summary>
    public Route PathToNextIsland { get; set; }

    public void TryInitialize()
    {
        if (m_initialized) return;
        m_initialized = true;

        CenterMarker = Object.GetInChildren<MarkerIsland>(Search.AsIfActive);
        // The origin of the world stands for "nowhere" in many places.
        if (CenterMarker != null && CenterMarker.Tm.Position.LengthSquared() < 1e-10f) CenterMarker.Tm.Position = new Vector3(0.001f, 0, 0);
        DungeonPathSeeker = Object.GetOrAdd<PathAgent>();
        if (Tm.Find(LinksName) is { } links)
        {
            Links = new Transform[links.Children.Count];
            for (var i = 0; i < Links.Length; i++) Links[i] = links.Children[i];
        }
        Object.GetAllInChildren(m_colliders, Search.AsIfActive);
        Object.GetAllInChildren(DecoMarkers, Search.AsIfActive);
        foreach (var direction in DirectionUtils.AllDirections) m_removableWallDecoMarkersByDirection[direction] = [];
        foreach (var marker in DecoMarkers)
            if (marker.IsRemovableWall) m_removableWallDecoMarkersByDirection[marker.Direction].Add(marker);
    }

    /// <summary>Only what is active has bounds.</summary>
    public void RefreshBounds()
    {
        var bounds = Bounds.Empty;
        foreach (var collider in m_colliders)
            if (collider.Exists()) bounds = bounds.Union(collider.Bounds);
        Bounds = bounds.IsEmpty ? default : bounds;
    }

    public Vector3 GetCenterWorldPt() => (CenterMarker.Exists() ? CenterMarker.Tm : Tm).Position;
    public Transform GetLink(int idx) => Links != null && (uint)idx < (uint)Links.Length ? Links[idx] : null;

    public void OccupyLink(int idx)
    {
        if (GetLink(idx) is { } link) OccupiedLinks.Add(link);
    }

    public void GetFreeLinkIndicesInRandomOrder(IRandom rand, List<int> @out)
    {
        AddFreeLinks(null, @out);
        LangUtil.Shuffle(@out, rand);
    }

    /// <summary>Shuffled among those of one direction; the directions keep their order.</summary>
    public void GetFreeLinkIndicesInRandomOrder(List<Direction> directionalPriorities, IRandom rand, List<int> @out)
    {
        var group = ListPool<int>.Get();
        foreach (var direction in directionalPriorities)
        {
            group.Clear();
            AddFreeLinks(direction, group);
            LangUtil.Shuffle(group, rand);
            @out.AddRange(group);
        }
        ListPool<int>.Return(group);
    }

    /// <summary>-1 when every link of that direction is taken.</summary>
    public int GetRandomFreeLinkIndex(Direction direction, IRandom rand)
    {
        var free = ListPool<int>.Get();
        AddFreeLinks(direction, free);
        var chosen = free.Count == 0 ? -1 : LangUtil.GetRandomValueFromList(free, rand);
        ListPool<int>.Return(free);
        return chosen;
    }

    public int CountOccupiedLinksWithinRadius(Vector3 worldPt, float radius)
    {
        var count = 0;
        foreach (var link in OccupiedLinks)
            if (Vector3.Distance(link.Position, worldPt) < radius) count++;
        return count;
    }

    public List<MarkerSpawnPointDeco> GetRemovableWallDecoMarkersForDirection(Direction dir) => m_removableWallDecoMarkersByDirection[dir];

    /// <summary>Looks for the way to the next island. It is found some steps later.</summary>
    public Route ConnectToWorldPt(PathGrid grid, Vector3 targetWorldPt)
    {
        var height = new Vector3(0, 0.5f, 0);
        return PathToNextIsland = DungeonPathSeeker.Request(grid, GetCenterWorldPt() + height, targetWorldPt + height);
    }

    protected override void OnCreate() => TryInitialize();

    void AddFreeLinks(Direction? direction, List<int> indices)
    {
        for (var i = 0; i < (Links?.Length ?? 0); i++)
            if (!OccupiedLinks.Contains(Links[i]) && (direction == null || DirectionUtils.GetDirectionFromRotation(Links[i]) == direction)) indices.Add(i);
    }
}
