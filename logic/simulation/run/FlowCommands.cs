using System.Collections;

namespace GameLogic;

/// <summary>Leads the run into its next phase. All that follows from it has happened when this returns.</summary>
public static class CmdChangeGameplayState
{
    public static void ExecuteStatic(GameplayState newState)
    {
        if (Binder.GameState.ActiveDungeon is not { } dungeon) return;

        var previousState = dungeon.CurrentGameplayState;
        Binder.EventBus.GameplayStateChangeStarted(previousState, newState, transitionDelay: 0);
        dungeon.CurrentGameplayState = newState;
        if (dungeon.ActiveRoom is { } room)
            for (var i = 0; i < room.ActiveCharacters.Count; i++) CmdInterruptCharacter.ExecuteStatic(room.ActiveCharacters[i], stopSkills: false);
        Binder.EventBus.GameplayStateChanged(previousState, dungeon.CurrentGameplayState);
    }
}

/// <summary>Clears the room for the boss of the floor. Its encounter is started by the caller.</summary>
public static class CmdTriggerBossEncounter
{
    public static void ExecuteStatic() => Execute(new CmdChallengeBoss { Udi = GetUdi() });

    internal static string GetUdi() => Udi.Create(Binder.GameState.ActiveDungeon.Node, Binder.GameState.ActiveDungeon.Floor);

    internal static void Execute(BasePlayerCommand challenge)
    {
        var dungeon = Binder.GameState.ActiveDungeon;
        dungeon.ActiveRoom.BossEncounterTriggered = true;
        dungeon.PlayerCharacter.ResetDynamicRuntimeState();
        Binder.PlayerCommandProcessor.Execute(challenge);
        CmdChangeGameplayState.ExecuteStatic(GameplayState.BOSS_ENCOUNTER_START);
    }
}

/// <summary>The same for a boss that stands in the way: after it the run goes on.</summary>
public static class CmdTriggerWildBossEncounter
{
    public static void ExecuteStatic()
    {
        Binder.GameState.ActiveDungeon.ActiveRoom.WildBossEncounterTriggered = true;
        CmdTriggerBossEncounter.Execute(new CmdChallengeWildBoss { Udi = CmdTriggerBossEncounter.GetUdi() });
    }
}

/// <summary>Closes the room once its end has come, and books a victory.</summary>
public sealed class CmdCompleteRoom(RoomEndCondition endCondition) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine()
    {
        var dungeon = Binder.GameState.ActiveDungeon;
        var room = dungeon.ActiveRoom;
        if (room.CompletionTriggered)
        {
            Engine.Log.Warning("Room completion already marked as triggered, skipping..");
            yield break;
        }
        (room.CompletionTriggered, room.EndCondition) = (true, endCondition);
        CmdChangeGameplayState.ExecuteStatic(GameplayState.ROOM_COMPLETION);
        Binder.EventBus.RoomCompletionStarted(room);
        RunTransitions.BringToRest(room);
        room.DestroyAllProjectiles();
        room.DestroyAllBeams();
        room.DestroyAllAreaEffects();
        while (Binder.EventBus.ProcessingQueuedEvents) yield return null;
        // The player may have left for another run meanwhile.
        if (dungeon.CurrentGameplayState == GameplayState.ENDED) yield break;

        if (!room.PlayerCharacter.IsDead) KillEnemies(room);
        if (endCondition == RoomEndCondition.Victory || dungeon.ShouldExitDungeonRegardlessOfRoomEndCondition)
        {
            ExitDungeon(dungeon, endCondition == RoomEndCondition.Victory);
            if (dungeon.Node.IsLastFloor(dungeon.Floor)) Binder.EventBus.LastFloorLeft(endCondition == RoomEndCondition.Victory);
        }
        Binder.EventBus.RoomCompleted(room);
    }

    /// <summary>A champion gets the time to fall.</summary>
    static void KillEnemies(Room room)
    {
        for (var i = room.ActiveCharacters.Count - 1; i >= 0; i--)
        {
            if (i >= room.ActiveCharacters.Count || room.ActiveCharacters[i] is not { CharacterType: CharacterType.Minion or CharacterType.Champion } enemy) continue;
            Binder.DeathSystem.KillCharacter(enemy, null, critted: false, instantDestruction: !enemy.IsChampion, DamageSource.NONE);
        }
    }

    /// <summary>Who closes the game or goes elsewhere in the instant after the last blow has won all the same.</summary>
    public static void BookUnfinishedVictory()
    {
        if (Binder.GameState is not { Player.ActiveDungeonSynced: not null, ActiveDungeon: { ActiveRoom: { } room } dungeon }) return;

        var end = room.CompletionTriggered ? room.EndCondition : room.BossEncounterTriggered ? dungeon.ShouldCompleteRoom() : RoomEndCondition.NONE;
        if (end == RoomEndCondition.Victory) ExitDungeon(dungeon, wasVictory: true);
    }

    /// <summary>Whoever gives up a duel has lost it before its end is shown: there he may ask for a rematch.</summary>
    public static void BookForfeitedDuel(ActiveDungeon dungeon)
    {
        if (!dungeon.ShouldExitDungeonRegardlessOfRoomEndCondition) return;

        BookUnfinishedVictory();
        if (Binder.GameState.Player.ActiveDungeonSynced != null) ExitDungeon(dungeon, wasVictory: false);
    }

    static void ExitDungeon(ActiveDungeon dungeon, bool wasVictory)
    {
        HeroStatsCacheUtils.TryFlush();
        if (dungeon.IsLeaderboardNode && (wasVictory || !dungeon.Node.Kind.ReportsItself)) Binder.EventBus.DungeonExitedInitiated();
        Binder.PlayerCommandProcessor.Execute(new CmdExitDungeon
        {
            WasVictory = wasVictory,
            ActivePlaytimeSeconds = (int)MathF.Round(dungeon.ActivePlaytimeSeconds),
            CombatLog = App.Binder.DynamicConfig.KillSwitches.IsActionLoggable(dungeon.Udi) ? App.Binder.ActionLog.FlushLog() : null,
        });
    }
}

/// <summary>Ends a run. A seamless end only makes way for the next room of it.</summary>
public sealed class CmdEndGameplay(ActiveDungeon finishedDungeon, bool seamlessTransition = false) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine()
    {
        finishedDungeon.SeamlessTransition = seamlessTransition;
        Binder.EventBus.GameplayEndingStarted(finishedDungeon);
        Binder.EncounterSystem.EndActiveEncounter(wasVictory: false);
        if (!seamlessTransition) CmdCompleteRoom.BookUnfinishedVictory();
        if (finishedDungeon.CurrentGameplayState != GameplayState.ENDED) CmdChangeGameplayState.ExecuteStatic(GameplayState.ENDED);
        if (!seamlessTransition && !finishedDungeon.IsDebugDungeon && Binder.GameState.Player.ActiveDungeonSynced != null)
        {
            HeroStatsCacheUtils.TryFlush();
            Binder.PlayerCommandProcessor.Execute(new CmdExitDungeon { ActivePlaytimeSeconds = (int)MathF.Round(finishedDungeon.ActivePlaytimeSeconds) });
        }
        if (finishedDungeon.ActiveRoom is { } room) yield return Binder.CommandProcessor.Execute(new CmdCleanupRoom(room, seamlessTransition));
        if (!seamlessTransition) Binder.GameState.ActiveDungeon = null;
        Binder.EventBus.GameplayEnded(finishedDungeon);
    }
}

/// <summary>Pauses the fight, or lets it go on.</summary>
public static class CmdPause
{
    public static void ExecuteStatic() => Binder.TimeSystem.Pause(!Binder.TimeSystem.IsPaused);
}
