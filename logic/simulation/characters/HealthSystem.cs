using Engine;

namespace GameLogic;

static partial class Binder
{
    public static HealthSystem HealthSystem { get; set; }
}

/// <summary>Heals heroes between fights, and wears them down when a duel lasts too long.</summary>
public sealed class HealthSystem : Component
{

}
