/*
 * Describes one goal of a run and decides from the state of the dungeon whether it is reached.
 * DungeonTaskSystem links goals into chains through ParentTask and ChildTask, asks CanBeCompleted
 * of each on every fixed step, and sets Completed. The tests here only read, so progress can be
 * asked for at any time without changing the goal.
 */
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
public sealed class DungeonTask
{
    public DungeonTaskType Type { get; init; }

    /// <summary>What exactly: a number of points or encounters, a pack, the boss's encounter.</summary>
    public string Param { get; init; }
    public bool IsQuickTask { get; init; }
    /// <summary>
    /// DungeonTaskSystem.CompleteTask sets this together with its event; setting it directly tells
    /// no listener.
    /// </summary>
    public bool Completed { get; set; }
    /// <summary>
    /// Without this a later goal may be completed before the one ahead of it.
    /// </summary>
    public bool RequiresParentToBeCompleted { get; init; }
    public DungeonTask ParentTask { get; set; }
    public DungeonTask ChildTask { get; set; }

    public bool ContributesToDungeonProgression => !IsQuickTask && Type != DungeonTaskType.BossEncounter;

    /// <summary>
    /// When this goal is done and its child is open, the answer is true without child tasks and
    /// false with them.
    /// </summary>
    public bool IsCompleted(bool includeChildTasks) => Completed && (!includeChildTasks || GetFirstNonCompletedTask() == null);

    /// <summary>
    /// Looks from this goal onwards, not from the head of the chain, and gives null when all of
    /// these are done. In a chain of done, open, done, the head answers with the second.
    /// </summary>
    public DungeonTask GetFirstNonCompletedTask()
    {
        var task = this;
        while (task is { Completed: true }) task = task.ChildTask;
        return task;
    }

    /// <summary>It is this one, or one that follows.</summary>
    public bool ContainsTask(DungeonTask other)
    {
        // Compares references and never looks back: an earlier goal gives false, and so does null.
        var task = this;
        while (task != null && task != other) task = task.ChildTask;
        return task != null;
    }

    public bool CanBeCompleted(ActiveDungeon activeDungeon)
    {
        // A goal without a parent passes, because the pattern does not match null.
        if (Completed || RequiresParentToBeCompleted && ParentTask is { Completed: false }) return false;
        if (activeDungeon is not { ActiveRoom: not null, ActiveDungeonSynced: not null, CurrentGameplayState: GameplayState.WAITING or GameplayState.ACTION }) return false;
        // Must come before the test for a living hero, since a hero who has fallen can still have
        // beaten his rival.
        if (Type == DungeonTaskType.BeatRivalHero) return IsRivalBeaten(activeDungeon);

        // Points and encounters count only once the fight is over: reaching the requirement in the
        // middle of an encounter waits for its end. For SurviveAllEncounters, Param must be a
        // whole number, or parsing throws.
        return !activeDungeon.PlayerCharacter.IsDead && Type switch
        {
            DungeonTaskType.FarmResources => GetRemainingResources(activeDungeon) < 1,
            DungeonTaskType.KillElitePack => IsPackDead(activeDungeon.ActiveRoom),
            DungeonTaskType.BossEncounter => IsBossDefeated(activeDungeon),
            DungeonTaskType.CollectDungeonPoints => activeDungeon.DungeonPoints >= activeDungeon.GetDungeonPointRequirement(activeDungeon.Floor) && !activeDungeon.IsEncounterActive,
            DungeonTaskType.SurviveAllEncounters => activeDungeon.NumEncountersTriggered >= int.Parse(Param) && !activeDungeon.IsEncounterActive,
            _ => false,
        };
    }

    /// <summary>From 0 to 1.</summary>
    public float GetProgressNormalized01(ActiveDungeon activeDungeon)
    {
        // A completed goal stays at 1, whatever the figures do later.
        if (Completed) return 1;
        if (activeDungeon is not { ActiveRoom: not null, ActiveDungeonSynced: not null }) return 0;

        // Full progress is not yet completion: with 3 of 3 encounters triggered this gives 1,
        // while CanBeCompleted waits for the third to end. A node without farm parameters falls
        // through to 0.
        return Type switch
        {
            DungeonTaskType.CollectDungeonPoints => Share(activeDungeon.DungeonPoints, activeDungeon.GetDungeonPointRequirement(activeDungeon.Floor)),
            DungeonTaskType.FarmResources when activeDungeon.Node.FarmDungeonParameters is { } farm => Share(farm.ResourcesCollected, GetPoolSize(activeDungeon)),
            DungeonTaskType.SurviveAllEncounters => Share(activeDungeon.NumEncountersTriggered, int.Parse(Param)),
            DungeonTaskType.BossEncounter => IsBossDefeated(activeDungeon) ? 1 : 0,
            DungeonTaskType.KillElitePack => IsPackDead(activeDungeon.ActiveRoom) ? 1 : 0,
            DungeonTaskType.BeatRivalHero => IsRivalBeaten(activeDungeon) ? 1 : 0,
            _ => 0,
        };
    }

    /// <summary>
    /// Nothing wanted counts as done, which also avoids dividing by zero. The cast keeps the
    /// fraction: 30 of 120 gives 0.25, and 150 of 120 is cut to 1.
    /// </summary>
    static float Share(long reached, long wanted) => wanted <= 0 ? 1 : Math.Clamp((float)reached / wanted, 0, 1);
    /// <summary>
    /// The trigger alone is not enough, as it is set while the boss still fights; without it, the
    /// quiet before the encounter would pass for a victory.
    /// </summary>
    static bool IsBossDefeated(ActiveDungeon dungeon) => dungeon.ActiveRoom.BossEncounterTriggered && !dungeon.IsEncounterActive;

    /// <summary>Who falls together with his rival has won.</summary>
    static bool IsRivalBeaten(ActiveDungeon dungeon) =>
        dungeon.RivalHero is { IsDead: true } rival && (!dungeon.PlayerCharacter.IsDead || dungeon.PlayerCharacter.TimeOfDeath >= rival.TimeOfDeath);

    bool IsPackDead(Room room)
    {
        // Param holds the number of the pack here and must parse as an integer.
        var pack = int.Parse(Param);
        return (float)(room.GetCumulativeEliteHp(pack) / room.GetCumulativeEliteMaxHp(pack)) <= 0;
    }

    /// <summary>
    /// Needs a node with farm parameters, so a FarmResources goal belongs only on such a node.
    /// </summary>
    static long GetRemainingResources(ActiveDungeon dungeon) => dungeon.Node.FarmDungeonParameters.GetRemainingResources(
        App.Binder.DynamicConfig, dungeon.BasePower, dungeon.ActiveDungeonSynced.DungeonStartTimestamp);

    static long GetPoolSize(ActiveDungeon dungeon) => dungeon.Node.FarmDungeonParameters.GetResourcePoolSize(
        App.Binder.DynamicConfig, dungeon.BasePower, dungeon.ActiveDungeonSynced.DungeonStartTimestamp);
}
