using Engine;

namespace GameLogic;

static partial class Binder
{
    public static PathingSystem PathingSystem { get; set; }
}

/// <summary>Marks where somebody stands, so that others find a way around.</summary>
public sealed class PathingSystem : Component
{
    // What stands on a node of the grid.
    public const int ASTAR_TAG_FREE = 0;
    public const int ASTAR_TAG_DEFAULT_CHARACTER = 25;
    public const int ASTAR_TAG_COMPANION = 26;
    public const int ASTAR_TAG_HERO = 27;
    public const int ASTAR_TAG_SUPPORT = 28;
    public const int ASTAR_TAG_DANGER_TEAM0 = 29;
    public const int ASTAR_TAG_DANGER_TEAM1 = 30;
    public const int ASTAR_TAG_TOWER = 31;
}
