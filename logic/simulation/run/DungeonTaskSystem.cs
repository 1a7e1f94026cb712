using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonTaskSystem DungeonTaskSystem { get; set; }
}

/// <summary>Gives the goals of a floor and sees when they are reached.</summary>
public sealed class DungeonTaskSystem : Component
{
    public void StartPersistentTaskChain(List<(DungeonTaskType Type, string Param)> tasks) { }
    public void StartQuickTask(DungeonTaskType type, string param) { }
    public void TryTriggerDefaultPersistentTasks(ActiveDungeon activeDungeon) { }
    public void CompleteTask(DungeonTask task) { }
    public void RemoveTask(DungeonTask task) { }
    public void RemoveQuickTasks() { }
    public void RemovePersistentTasks() { }
    public void RemoveAllTasks() { }
}
