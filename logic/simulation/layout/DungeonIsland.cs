using Engine;

namespace GameLogic;

/// <summary>One piece of a floor, joined to the next by its links.</summary>
public partial class DungeonIsland : Component
{
    public Transform Tm => Transform;
    public DungeonIslandType Type { get; set; }
    public Transform CenterMarker { get; set; }
    public List<MarkerSpawnPointDeco> DecoMarkers { get; } = [];

    /// <summary>From here to the centre of the next island that is no bridge; null for the last.</summary>
    public Route PathToNextIsland { get; set; }

    public Vector3 GetCenterWorldPt() => (CenterMarker.Exists() ? CenterMarker : Tm).Position;
}
