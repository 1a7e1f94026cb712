/*
 * Brings the player into a run and the run into a loaded room. ExecuteRoutine first enters or
 * resumes the run through player commands, then fills Binder.GameState.ActiveDungeon, loads the
 * room, and finally spawns and places the party. A refusal or a failed load ends the routine early
 * with Fault set, so callers should read Fault once it has finished. A seamless start reuses the
 * ActiveDungeon that exists, which must therefore not be null.
 */
using System.Collections;

namespace GameLogic;

/// <summary>
/// Starts a run on one floor of a dungeon. A seamless start goes on with the run and the heroes that are there, and leaves
/// it to its caller to begin the ceremony.
/// </summary>
public sealed class CmdStartGameplay(
    DungeonNode node, int floor, bool seamlessTransition = false, List<Guid> companionPlayerIds = null, CmdStartGameplay.ProgressCallback progressCallback = null,
    bool forceCmdEnterDungeon = false, bool skipHeroRepositioning = false) : IGameplayCommand
{
    const int DebugMinionSpawnCount = 5;

    /// <param name="progress">From 0 to 1.</param>
    public delegate void ProgressCallback(float progress);

    /// <summary>Why the run did not start, for whoever waited for it; null when it did.</summary>
    public Exception Fault { get; private set; }

    static Player Player => Binder.GameState.Player;

    public IEnumerator ExecuteRoutine()
    {
        // Forcing wins over both other tests: it enters even on a seamless start or a debug node.
        if (forceCmdEnterDungeon || !seamlessTransition && !node.IsDebugNode) Fault = EnterDungeon();
        if (Fault != null) yield break;

        var dungeon = PrepareDungeon();
        Binder.EventBus.GameplayLoadingStarted(dungeon);
        // The lambda turns one delegate type into the other; a missing callback stays null.
        var load = new CmdLoadRoom(seamlessTransition, progressCallback == null ? null : progress => progressCallback(progress));
        yield return Binder.CommandProcessor.Execute(load);
        Fault = load.Fault;
        if (Fault != null)
        {
            // Without a room the prepared dungeon is of no use, so it is dropped for a seamless
            // start as well.
            Binder.GameState.ActiveDungeon = null;
            yield break;
        }

        if (dungeon.ActiveDungeonSynced.HasPlayerCompanions()) CollectCompanions(dungeon);
        if (!seamlessTransition) RunParty.Spawn(dungeon);
        RunParty.PlaceAndRefresh(dungeon, skipHeroRepositioning);
        // Listeners are told only after the party stands in its place.
        Binder.EventBus.GameplayStarted(dungeon);
        if (!seamlessTransition) CmdChangeGameplayState.ExecuteStatic(GameplayState.START_CEREMONY_STEP1);
    }

    /// <summary>A run on this floor goes on; one elsewhere is lost.</summary>
    Exception EnterDungeon()
    {
        // Either a different node or a different floor is enough to leave the old run. Its
        // statistics are flushed while it is still the active one.
        if (Player.ActiveDungeonSynced is { } other && (other.Node != node || other.Floor != floor))
        {
            HeroStatsCacheUtils.TryFlush();
            Binder.PlayerCommandProcessor.Execute(new CmdExitDungeon { ActivePlaytimeSeconds = other.ActivePlaytimeSeconds });
        }
        // A run that is still here is resumed, with no second entry.
        if (Player.ActiveDungeonSynced != null) return null;

        // The result is examined here, since a refusal has to end up in Fault.
        var entry = Binder.PlayerCommandProcessor.Execute(
            new CmdEnterDungeon { Udi = Udi.Create(node, floor), CompanionPlayerIds = companionPlayerIds }, customValidationHandling: true);
        if (!entry.IsOk)
        {
            Binder.Log.Error($"The run on {Udi.Create(node, floor)} cannot start. {entry.Exception?.Message}");
            // The result may carry no exception. One is made then, because null would tell
            // ExecuteRoutine that the entry succeeded.
            return (Exception)entry.Exception ?? new InvalidOperationException("A command was refused before, and the player has not been told yet.");
        }
        // Reached only after a new entry, so a resumed run does not gain these points again.
        if (ConfigApp.CheatsEnabled && PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevTurboMode))
            Binder.PlayerCommandProcessor.Execute(new CmdCheatGainDungeonPoints { Amount = App.Binder.DynamicConfig.Balance.DefaultDungeonPointRequirement });
        return null;
    }

    ActiveDungeon PrepareDungeon()
    {
        if (!seamlessTransition) Binder.GameState.ActiveDungeon = new();
        var dungeon = Binder.GameState.ActiveDungeon;
        dungeon.SeamlessTransition = seamlessTransition;
        // A debug node gets a run that hangs on the dungeon alone; otherwise dungeon and player
        // share one object, and changes to it show in both.
        dungeon.ActiveDungeonSynced = node.IsDebugNode ? CreateDebugRun(dungeon) : Player.ActiveDungeonSynced;
        var run = dungeon.ActiveDungeonSynced;
        RestorePoints(run);
        // Rewards of an earlier boss encounter must not show up in this start.
        run.BossEncounterFlyToStashRewards = run.BossEncounterFlyToHudRewards = run.BossEncounterLootCeremonyRewards = null;
        // The clock goes on from the run's own time, so resuming does not reset it. A seamless
        // start leaves both values as they are.
        if (!seamlessTransition) (dungeon.TimeLimit, dungeon.ActivePlaytimeSeconds) = (node.GetActivePlaytimeLimit(), run.ActivePlaytimeSeconds);
        dungeon.Mood = RunMood.Choose(dungeon);
        return dungeon;
    }

    /// <summary>The developers' room needs no player, and is never saved.</summary>
    ActiveDungeonSynced CreateDebugRun(ActiveDungeon dungeon)
    {
        dungeon.DebugMinionSpawnCount = DebugMinionSpawnCount;
        var run = new ActiveDungeonSynced();
        run.Inject(Player, App.Binder.DynamicConfig, node);
        run.MinionCountMultiplierPctBase = 100;
        return run;
    }

    /// <summary>Points that were won before the game was closed in the middle of the run. Who only looked away has won more since.</summary>
    static void RestorePoints(ActiveDungeonSynced run)
    {
        var saved = PlayerPreferences.GetString(PlayerPreferencesStringKey.TransientDungeonPoints);
        // Deleted before any test, so saved points are offered to one start only, even if that
        // start cannot use them.
        PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.TransientDungeonPoints);
        if (Player.ActiveDungeonSynced is not { FullySynchronizedLoot: false, Node.KeepsPoints: true }) return;
        // Missing or malformed text changes nothing. The larger number wins: 40 saved against 55
        // in the run leaves 55, and 70 saved would give 70.
        if (int.TryParse(saved, out var points)) run.UnsynchronizedDungeonPoints = Math.Max(points, run.UnsynchronizedDungeonPoints);
    }

    static void CollectCompanions(ActiveDungeon dungeon)
    {
        // A seamless start can come here again with the same dungeon, and would otherwise list its
        // companions twice.
        dungeon.PlayerCompanionData.Clear();
        foreach (var id in dungeon.CompanionPlayerIds)
        {
            // Companions without data are passed over, so the list can be shorter than the list of
            // ids.
            if (Binder.GameState.PlayerState.ServerControlledState?.GetPlayerCompanionData(id, dungeon.Node.NodeId) is not { } companion) continue;
            companion.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
            dungeon.PlayerCompanionData.Add(companion);
        }
    }
}
