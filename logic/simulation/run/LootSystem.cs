using Engine;

namespace GameLogic;

static partial class Binder
{
    public static LootSystem LootSystem { get; set; }
}

/// <summary>Gives the player what the dead leave behind, and counts kills that come together.</summary>
public sealed class LootSystem : Component
{

}
