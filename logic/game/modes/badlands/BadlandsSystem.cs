using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BadlandsSystem BadlandsSystem { get; set; }
}

/// <summary>The place of the Badlands among the systems. That a season is over, LteSystem sees.</summary>
public sealed class BadlandsSystem : Component
{
    [LogicService(LogicStep.Rules, 17)] static void Make(Transform parent) => Binder.BadlandsSystem = Context.CreatePersistentSceneObject<BadlandsSystem>(parent);
}
