namespace Engine;

/// <summary>A way from one point to another, smoothed for walking.</summary>
public sealed class Route
{
    internal readonly List<Vector3> Waypoints = new(64);

    /// <summary>As it was asked for.</summary>
    public Vector3 Start { get; internal set; }
    public Vector3 End { get; internal set; }

    /// <summary>There is no way.</summary>
    public bool IsFailed { get; internal set; }
    public bool IsDone { get; internal set; }
    public float Length { get; internal set; }
    public ListView<Vector3> Points => new(Waypoints);
}

/// <summary>
/// Asks for paths, one at a time. A search runs beside the game and is answered on the main thread within the next fixed
/// step, so that a fight goes the same way however fast the machine is. An answer stays as it is until the next but one.
/// </summary>
public sealed class PathAgent : Component
{
    readonly Route[] m_routes = [new(), new()];
    int m_next;
    Action<Route>? m_onDone;

    /// <summary>Which tags the agent may walk over, as bits.</summary>
    public int CrossableTags { get; set; } = -1;

    /// <summary>What a node of each tag costs on top, where a metre of way costs 1000. At most 300,000.</summary>
    public int[] Penalties { get; } = new int[32];
    public bool IsBusy => m_onDone != null;

    /// <summary>Null when nothing is wanted.</summary>
    internal PathGrid? Grid { get; private set; }
    internal Route Wanted => m_routes[m_next];

    /// <summary>Asks for a path, in place of one that is still open. The answer comes later, even when there is no way.</summary>
    public Route Request(PathGrid grid, Vector3 start, Vector3 end, Action<Route>? onDone = null)
    {
        Cancel();
        (Grid, m_onDone) = (grid, onDone ?? (static _ => { }));
        var route = Wanted;
        (route.Start, route.End, route.IsDone, route.IsFailed, route.Length) = (start, end, false, false, 0);
        route.Waypoints.Clear();
        PathSearches.Add(this);
        return route;
    }

    /// <summary>Finds a path before it returns: for loading and tools, where nothing else goes on.</summary>
    public Route Find(PathGrid grid, Vector3 start, Vector3 end)
    {
        Request(grid, start, end);
        PathSearches.RunNow(this);
        return m_routes[1 - m_next];
    }

    public void Cancel()
    {
        if (m_onDone == null) return;
        PathSearches.Remove(this);
        (Grid, m_onDone) = (null, null);
        (Wanted.IsDone, Wanted.IsFailed) = (true, true);
    }

    internal void Answer()
    {
        var (route, onDone) = (Wanted, m_onDone!);
        m_next = 1 - m_next;
        (Grid, m_onDone) = (null, null);
        route.IsDone = true;
        try { onDone(route); }
        catch (Exception fault) { Log.Exception(fault, Describe(), Object); }
    }

    protected internal override void OnDisable() => Cancel();
}
