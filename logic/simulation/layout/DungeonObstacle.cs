using Engine;

namespace GameLogic;

/// <summary>Something in the way. When it moves, the ways through the room change with it.</summary>
public sealed class DungeonObstacle : Component
{
    const float UpdateError = 1, RefreshRate = 5, FirstRefreshWithin = 1.5f;

    Bounds m_prevBounds;
    float m_nextRefresh;

    public Collider Collider { get; set; }

    protected override void OnStart()
    {
        Collider ??= Object.GetInChildren<Collider>();
        if (Collider == null) Enabled = false;
        else if (Collider.Object.Layer != Layers.GROUND) Collider.Object.Layer = Layers.OBSTACLES;
    }

    protected override void OnEnable() => m_prevBounds = default;

    protected override void OnFrame()
    {
        if (Time.Now < m_nextRefresh || Binder.GameState.ActiveDungeon?.ActiveRoom?.Pathfinder is not { IsScanned: true } grid || !grid.Exists()) return;
        var bounds = Collider.Bounds;
        if (m_nextRefresh == 0)
        {
            // The floor's own scan has seen it here. To look again would open the walls around it, which are away while out of sight.
            m_prevBounds = bounds;
            // They take turns.
            m_nextRefresh = Time.Now + Chance.Range(0, FirstRefreshWithin);
            return;
        }

        if (IsFar(bounds.Min, m_prevBounds.Min) || IsFar(bounds.Max, m_prevBounds.Max)) UpdateGraphs(grid, bounds);
        m_nextRefresh = Time.Now + RefreshRate * Chance.Range(0.75f, 1.25f);
    }

    void UpdateGraphs(PathGrid grid, Bounds bounds)
    {
        var both = bounds.Union(m_prevBounds);
        if (BoundsVolume(both) < BoundsVolume(bounds) + BoundsVolume(m_prevBounds)) grid.Refresh(both);
        else
        {
            if (m_prevBounds != default) grid.Refresh(m_prevBounds);
            grid.Refresh(bounds);
        }
        m_prevBounds = bounds;
    }

    static bool IsFar(Vector3 a, Vector3 b)
    {
        var gap = Vector3.Abs(a - b);
        return MathF.Max(gap.X, MathF.Max(gap.Y, gap.Z)) > UpdateError;
    }

    static float BoundsVolume(Bounds bounds) => MathF.Abs(bounds.Size.X * bounds.Size.Y * bounds.Size.Z);
}
