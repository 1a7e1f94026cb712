using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonScoringSystem DungeonScoringSystem { get; set; }
}

/// <summary>Awards badges for feats in a fight.</summary>
public sealed class DungeonScoringSystem : Component
{

}
