using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonTaskSystem DungeonTaskSystem { get; set; }
}

/// <summary>Gives the goals of a floor and sees when they are reached.</summary>
public sealed class DungeonTaskSystem : Component
{
    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;

    /// <summary>Only the head of a chain stands in the dungeon's list; the others follow from it.</summary>
    public void StartPersistentTaskChain(List<(DungeonTaskType Type, string Param)> tasks)
    {
        DungeonTask head = null, last = null;
        foreach (var (type, param) in tasks)
        {
            var task = new DungeonTask { Type = type, Param = param, ParentTask = last, RequiresParentToBeCompleted = type == DungeonTaskType.BossEncounter };
            head ??= task;
            if (last != null) last.ChildTask = task;
            last = task;
        }
        if (head != null) Start(head);
    }

    public void StartQuickTask(DungeonTaskType type, string param) => Start(new() { Type = type, Param = param, IsQuickTask = true });

    /// <summary>What the floor is for. Nothing when it has its goals already; in the tutorial its teacher gives them.</summary>
    public void TryTriggerDefaultPersistentTasks(ActiveDungeon activeDungeon)
    {
        if (!activeDungeon.IsTutorialDungeon) TryTriggerTasksOfNode(activeDungeon);
    }

    /// <summary>A new room of a floor keeps the goals of the last one.</summary>
    public void TryTriggerTutorialTasks(ActiveDungeon activeDungeon)
    {
        if (activeDungeon.IsTutorialDungeon) TryTriggerTasksOfNode(activeDungeon);
    }

    void TryTriggerTasksOfNode(ActiveDungeon activeDungeon)
    {
        if (activeDungeon.DungeonTasks.Count == 0) StartPersistentTaskChain(activeDungeon.Node.Kind.GetTasks(activeDungeon));
    }

    public void CompleteTask(DungeonTask task)
    {
        task.Completed = true;
        Binder.EventBus.DungeonTaskCompleted(task);
    }

    public void RemoveTask(DungeonTask task)
    {
        Dungeon.DungeonTasks.Remove(task);
        Binder.EventBus.DungeonTaskRemoved(task);
    }

    public void RemoveQuickTasks() => RemoveTasks(areQuick: true);
    public void RemovePersistentTasks() => RemoveTasks(areQuick: false);

    public void RemoveAllTasks()
    {
        RemoveQuickTasks();
        RemovePersistentTasks();
    }

    void RemoveTasks(bool areQuick)
    {
        var tasks = Dungeon.DungeonTasks;
        for (var i = tasks.Count - 1; i >= 0; i--)
            if (tasks[i].IsQuickTask == areQuick) RemoveTask(tasks[i]);
    }

    static void Start(DungeonTask task)
    {
        Dungeon.DungeonTasks.Add(task);
        Binder.EventBus.DungeonTaskStarted(task);
    }

    /// <summary>One goal that is reached can let the next one be reached in the same step.</summary>
    protected override void OnFixedStep()
    {
        if (Dungeon is not { } dungeon) return;

        for (var i = 0; i < dungeon.DungeonTasks.Count; i++)
            for (var task = dungeon.DungeonTasks[i]; task != null; task = task.ChildTask)
                if (task.CanBeCompleted(dungeon)) CompleteTask(task);
    }

    [LogicService(LogicStep.Encounters, 3)] static void Make(Transform parent) => Binder.DungeonTaskSystem = Context.CreatePersistentSceneObject<DungeonTaskSystem>(parent);
}
