using Engine;

namespace GameLogic;

static partial class Binder
{
    public static LteSystem LteSystem { get; set; }
}

/// <summary>Starts the timed modes and keeps them up to date.</summary>
public sealed class LteSystem : Component;
