using Engine;

namespace GameLogic;

/// <summary>A place that towers hold.</summary>
public sealed class DungeonControlPoint : Component
{
    public MarkerControlPoint Marker { get; private set; }
    public Transform Tm => Transform;

    public void TryInitialize() => Marker ??= Object.GetInChildren<MarkerControlPoint>(Search.AsIfActive);

    public Vector3 GetCenterWorldPt() => (Marker?.Tm ?? Tm).Position;
    public float GetRadius() => Marker?.Radius ?? 0;

    /// <summary>For as long as a tower stands in it.</summary>
    public bool IsActive(Room room) => room.CountTowersAlive(GetCenterWorldPt().ToXzVector3(), GetRadius()) > 0;

    protected override void OnCreate() => TryInitialize();
}
