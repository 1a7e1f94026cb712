namespace GameLogic;

public enum DungeonTaskType
{
    NONE = 0,
    CollectDungeonPoints = 1,
    FarmResources = 2,
    BossEncounter = 3,
    KillElitePack = 4,
    SurviveAllEncounters = 5,
    BeatRivalHero = 6,
}

/// <summary>A goal of a dungeon run. Goals stand in chains; a quick one stands alone beside them.</summary>
public partial class DungeonTask
{
    public DungeonTaskType Type { get; set; }
    public bool IsQuickTask { get; set; }
    public bool Completed { get; set; }
    public DungeonTask ParentTask { get; set; }
    public DungeonTask ChildTask { get; set; }

    public bool ContributesToDungeonProgression => !IsQuickTask && Type != DungeonTaskType.BossEncounter;

    public bool IsCompleted(bool includeChildTasks) => Completed && (!includeChildTasks || GetFirstNonCompletedTask() == null);

    public DungeonTask GetFirstNonCompletedTask()
    {
        var task = this;
        while (task is { Completed: true }) task = task.ChildTask;
        return task;
    }

    /// <summary>From 0 to 1.</summary>
    public float GetProgressNormalized01(ActiveDungeon activeDungeon) => Completed ? 1 : 0;
}
