using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ConquestSystem ConquestSystem { get; set; }
}

/// <summary>Opens the daily conquest, and sees when it is over.</summary>
public sealed class ConquestSystem : Component;
