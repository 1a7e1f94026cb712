using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BossSurvivalSystem BossSurvivalSystem { get; set; }
}

/// <summary>Counts the damage that survival bosses take.</summary>
public sealed class BossSurvivalSystem : Component;
