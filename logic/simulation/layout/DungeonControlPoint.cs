using Engine;

namespace GameLogic;

/// <summary>A place that towers hold.</summary>
public partial class DungeonControlPoint : Component
{
    public float Radius { get; set; }

    public Vector3 GetCenterWorldPt() => Transform.Position;
    public float GetRadius() => Radius;

    /// <summary>For as long as a tower stands in it.</summary>
    public bool IsActive(Room room) => room.CountTowersAlive(GetCenterWorldPt().ToXzVector3(), GetRadius()) > 0;
}
