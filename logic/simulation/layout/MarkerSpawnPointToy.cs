using Engine;

namespace GameLogic;

/// <summary>A place for a toy of a certain kind.</summary>
public partial class MarkerSpawnPointToy : Component
{
    public ToyType ToyType { get; set; }
}
