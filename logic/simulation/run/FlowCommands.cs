#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>Starts a run on one floor of a dungeon.</summary>
public sealed class CmdStartGameplay(
    DungeonNode node, int floor, bool seamlessTransition = false, List<Guid> companionPlayerIds = null, CmdStartGameplay.ProgressCallback progressCallback = null,
    bool forceCmdEnterDungeon = false, bool skipHeroRepositioning = false) : IGameplayCommand
{
    /// <param name="progress">From 0 to 1.</param>
    public delegate void ProgressCallback(float progress);

    public IEnumerator ExecuteRoutine() { yield break; }
}

public static class CmdChangeGameplayState
{
    public static void ExecuteStatic(GameplayState newState) { }
}

public static class CmdTriggerBossEncounter
{
    public static void ExecuteStatic() { }
}

public static class CmdTriggerWildBossEncounter
{
    public static void ExecuteStatic() { }
}

public sealed class CmdCompleteRoom(RoomEndCondition endCondition) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}

public sealed class CmdEndGameplay(ActiveDungeon finishedDungeon, bool seamlessTransition = false) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}

/// <summary>Pauses the fight, or lets it go on.</summary>
public static class CmdPause
{
    public static void ExecuteStatic() { }
}
