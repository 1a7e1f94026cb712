using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplayStateMachine GameplayStateMachine { get; set; }
}

/// <summary>Leads a run from phase to phase.</summary>
public sealed class GameplayStateMachine : Component
{

}
