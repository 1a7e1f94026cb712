using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonTrackingSystem DungeonTrackingSystem { get; set; }
}

/// <summary>Sums up what was dealt, taken and spent during a run.</summary>
public sealed class DungeonTrackingSystem : Component
{

}
