using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BadlandsSystem BadlandsSystem { get; set; }
}

/// <summary>Sees when a season of the Badlands is over.</summary>
public sealed class BadlandsSystem : Component
{
    [LogicService(LogicStep.Rules, 17)] static void Make(Transform parent) => Binder.BadlandsSystem = Context.CreatePersistentSceneObject<BadlandsSystem>(parent);
}
