using Engine;

namespace GameLogic;

/// <summary>A place for a decoration.</summary>
public partial class MarkerSpawnPointDeco : Component
{
    public Transform Tm => Transform;
    public DungeonDecoCategoryType DecoCategoryType { get; set; }

    /// <summary>It has been furnished, even if chance left it empty.</summary>
    public bool IsLoaded { get; set; }
    public DungeonDeco ActiveDeco { get; set; }
}
