using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BountySystem BountySystem { get; set; }
}

/// <summary>Renews the board of bounties.</summary>
public sealed class BountySystem : Component;
