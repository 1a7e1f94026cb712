using Engine;

namespace GameLogic;

static partial class Binder
{
    public static AiSystem AiSystem { get; set; }
}

/// <summary>Gives each character its mind, and lets all minds think.</summary>
public sealed class AiSystem : Component
{
    /// <summary>Null for who has no mind.</summary>
    public AiBehaviour GetBehaviour(Character character) => null;
}
