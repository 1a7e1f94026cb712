/*
 * Decides in each fixed step what the active dungeon's fight does next: a boss that was called
 * comes first, then the running encounter is ticked, and only without one is a new one looked for.
 * The encounter, its center and the index of its step are kept on the ActiveDungeon, not here.
 * StartEncounter sets them, TickEncounter moves the index on, and EndActiveEncounter clears the
 * encounter. ChooseEncounter may return null, and the search is then repeated in the next fixed
 * step.
 */
using Engine;
using static GameLogic.Encounter;

namespace GameLogic;

static partial class Binder
{
    public static EncounterSystem EncounterSystem { get; set; }
}

/// <summary>Starts one encounter after another and leads each through its steps.</summary>
public sealed class EncounterSystem : Component
{
    const string DebugEncounterId = "DEBUG";

    /// <summary>
    /// Null until the first request for debug encounters.
    /// </summary>
    Dictionary<CharacterFamily, List<Encounter>> m_debugEncountersByCharacterFamily;

    /// <summary>No new one begins; the one that runs goes on. Screens that cover the fight ask for it.</summary>
    public bool EncountersPaused { get; set; }
    /// <summary>
    /// False, not a failure, when there is no dungeon.
    /// </summary>
    public bool IsEncounterActive => Binder.GameState.ActiveDungeon?.ActiveEncounter != null;

    /// <param name="encounter">Its random choices are made already. Null is none, and the fight goes on without.</param>
    public void StartEncounter(Encounter? encounter, Vector3 centerWorldPt)
    {
        if (encounter == null)
        {
            Binder.Log.Error("There is no encounter to start.");
            return;
        }
        // The step index -1 means that no step has begun; TickEncounter then begins step 0. The
        // instance is built before anything is assigned, so an unknown kind of step throws and
        // leaves the dungeon as it was. An encounter that still runs is replaced without
        // EncounterEnded.
        var dungeon = Binder.GameState.ActiveDungeon;
        (dungeon.ActiveEncounter, dungeon.EncounterCenterWorldPt, dungeon.EncounterStep) = (new(encounter), centerWorldPt, -1);
        dungeon.NumEncountersTriggered++;
        Binder.EventBus.EncounterStarted(encounter);
    }

    public void EndActiveEncounter(bool wasVictory)
    {
        // A second call does nothing, so the event is raised once for an encounter.
        if (!IsEncounterActive) return;

        Binder.GameState.ActiveDungeon.ActiveEncounter = null;
        Binder.EventBus.EncounterEnded();
    }

    /// <summary>The boss of the floor comes when the player calls it. Called on the way to the next room, it waits there.</summary>
    public void ChallengeBoss()
    {
        // Once the boss encounter of the room is triggered, further calls have no effect.
        if (Binder.GameState.ActiveDungeon is not { ActiveRoom: { BossEncounterTriggered: false } room } dungeon) return;

        var isFighting = dungeon.CurrentGameplayState is GameplayState.WAITING or GameplayState.ACTION;
        // Outside the fight the call is remembered only in a room that ends in clouds; OnFixedStep
        // repeats it when the action goes on. During the fight the flag is cleared, or OnFixedStep
        // would call again.
        dungeon.IsBossCalled = !isFighting && room.EndCondition == RoomEndCondition.CloudTransition;
        if (!isFighting) return;

        StartEncounter(dungeon.GetBossEncounter(), dungeon.Node.Kind.ChooseEncounterCenter(dungeon));
        CmdTriggerBossEncounter.ExecuteStatic();
    }

    protected override void OnFixedStep()
    {
        // In any other state, such as WAITING, the encounter is not ticked: its step and timers
        // stay where they are.
        if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom.CompletionTriggered: false } dungeon) return;

        if (dungeon.IsBossCalled) ChallengeBoss();
        else if (dungeon.IsEncounterActive) TickEncounter(dungeon, Time.FixedStep);
        else if (IsEncounterDue(dungeon) && ChooseEncounter(dungeon) is { } encounter) StartEncounter(encounter, dungeon.Node.Kind.ChooseEncounterCenter(dungeon));
    }

    /// <summary>All have come and all deaths are told before the next fight begins, so that each counts for its own.</summary>
    bool IsEncounterDue(ActiveDungeon dungeon)
    {
        if (EncountersPaused || Binder.EventBus.ProcessingQueuedEvents || dungeon.ActiveRoom.NumPacksArriving > 0) return false;
        // After the boss, or with the clouds about to come, the room gets no further encounter.
        if (dungeon.ActiveRoom.BossEncounterTriggered || dungeon.ShouldTriggerCloudTransition()) return false;
        // A duel does not wait for monsters to die.
        if (dungeon.IsDuel) return true;
        // With 2 as the number left behind, 3 living monsters hold the next encounter back and 2
        // do not.
        return dungeon.ActiveRoom.CountMonstersAlive() <= dungeon.Node.Kind.MonstersLeftBehind;
    }

    /// <summary>
    /// The first case that applies decides: debug and tutorial dungeons return before either boss
    /// is considered, a wild boss goes before the boss of the floor, and the synced frame comes
    /// last. Null means nothing starts in this fixed step.
    /// </summary>
    Encounter ChooseEncounter(ActiveDungeon dungeon)
    {
        // A negative index asks for an encounter built from a mere number of minions; any other
        // picks from the list of the family.
        if (dungeon.IsDebugDungeon) return Prepare(dungeon, dungeon.DebugEncounterIdx < 0
            ? CreateDebugEncounter(dungeon.DebugMinionSpawnCount) : GetDebugEncountersForCharacterFamily(dungeon.DebugMinionFamily)[dungeon.DebugEncounterIdx]);
        // The first tutorial floor gets no encounter from here.
        if (dungeon.IsTutorialDungeon) return dungeon.Floor == 1 ? null
            : Prepare(dungeon, ConfigEncounters.CreateEncounter(Summoning.LayoutOf(dungeon).EncounterPool.Roll(App.Binder.EngineRandom).Value));

        if (dungeon.ShouldAutoStartWildBossEncounter)
        {
            var wildBoss = dungeon.GetNextWildBossEncounter();
            CmdTriggerWildBossEncounter.ExecuteStatic();
            return wildBoss;
        }
        if (dungeon.ShouldAutoStartBossEncounter())
        {
            var boss = dungeon.GetBossEncounter();
            CmdTriggerBossEncounter.ExecuteStatic();
            return boss;
        }
        return StartNextOfFrame(dungeon);
    }

    /// <summary>
    /// Makes the random choices that StartEncounter expects to be made. Null passes through, and
    /// the object returned is the one given, not a copy.
    /// </summary>
    static Encounter Prepare(ActiveDungeon dungeon, Encounter encounter)
    {
        encounter?.InitializeSynced(dungeon.ActiveDungeonSynced, Binder.EngineRandom, App.Binder.DynamicConfig, App.Binder.StaticConfig);
        return encounter;
    }

    /// <summary>
    /// The second step is needed because the spawning step is complete as soon as its last pack is
    /// taken; without it the encounter would end with enemies still alive.
    /// </summary>
    static Encounter CreateDebugEncounter(int enemies) => new()
    {
        Id = DebugEncounterId,
        Steps =
        [
            new ContinuousMonsterSpawningStep
            {
                // Equal bounds leave nothing to chance: for 30 enemies both ranges are 30 to 30.
                TotalEnemyCountMinMax = new(enemies, enemies), InitialPackSize = new(enemies, enemies), SpawnerCount = 1, UseHeroAnchoredReinforcementSpawning = true,
            },
            new WaitAllEnemiesToBeKilledStep(),
        ],
    };

    /// <summary>The encounters of a frame are known to the server, which gives no new frame before its time.</summary>
    static Encounter StartNextOfFrame(ActiveDungeon dungeon)
    {
        var run = dungeon.ActiveDungeonSynced;
        // A refused refresh is only logged; the frame that is there, if any, is still used.
        if (run.ShouldTryToGenerateDungeonFrame(App.Binder.DynamicConfig, App.Binder.Time.ServerSynchronizedTime)
            && Binder.PlayerCommandProcessor.Execute(new CmdRefreshDungeonFrame(), customValidationHandling: true).Exception is { } refusal) Binder.Log.Error(refusal.Message);
        // Nothing is left at the last index: of 5 encounters, index 3 still allows a start and
        // index 4 does not.
        if (run.CurrentDungeonFrame is not { } frame || frame.EncounterIndex >= frame.Encounters.Count - 1) return null;

        var start = Binder.PlayerCommandProcessor.Execute(
            new CmdStartSyncedEncounter { ActivePlaytimeSeconds = (int)dungeon.ActivePlaytimeSeconds }, customValidationHandling: true);
        // The index is read again after the command, so that a change the command makes to it
        // counts. The check above leaves room for one more.
        if (start.IsOk) return frame.Encounters[frame.EncounterIndex];

        // The fight goes on without an encounter, and the next fixed step in which one is due
        // tries again.
        Binder.Log.Error(start.Exception?.Message ?? "Unknown validation error when starting synced encounter");
        return null;
    }

    /// <summary>
    /// Ticks one step of the encounter, and a looping step may have its predecessor ticked too. A
    /// step that completes hands over at once, but its successor is only initialized now and first
    /// ticked in the next fixed step: three immediate steps take three of them. An encounter
    /// without steps ends in its first tick.
    /// </summary>
    void TickEncounter(ActiveDungeon dungeon, float dt)
    {
        var steps = dungeon.ActiveEncounter.Steps;
        if (dungeon.EncounterStep < 0) Begin(0);
        if (dungeon.EncounterStep < steps.Count)
        {
            var step = steps[dungeon.EncounterStep];
            step.Tick(dungeon, dt);
            if (step is { LoopsPreviousStep: true, Timer: <= 0 })
            {
                // The step before is ticked without being initialized, so it acts on the state it
                // was left in; a spawning step whose packs are all taken does nothing more.
                if (dungeon.EncounterStep > 0) steps[dungeon.EncounterStep - 1].Tick(dungeon, dt);
                // Winds the timer up before completion is asked below, so a step that judges by
                // its timer sees the new value.
                step.Initialize(dungeon);
            }
            if (step.IsComplete(dungeon)) Begin(dungeon.EncounterStep + 1);
        }
        // Checked after the step has moved on, so the encounter ends in the same tick as its last
        // step.
        if (dungeon.EncounterStep >= steps.Count) EndActiveEncounter(wasVictory: false);

        void Begin(int index)
        {
            dungeon.EncounterStep = index;
            // One past the last step is a valid index; it only marks the end.
            if (index < steps.Count) steps[index].Initialize(dungeon);
        }
    }

    /// <summary>All fights with a boss of the family. They are made once, and prepared anew each time.</summary>
    public List<Encounter> GetDebugEncountersForCharacterFamily(CharacterFamily family)
    {
        m_debugEncountersByCharacterFamily ??= CollectDebugEncounters();
        // A family without a boss gives an empty list, since each family is entered beforehand.
        return m_debugEncountersByCharacterFamily[family];
    }

    static Dictionary<CharacterFamily, List<Encounter>> CollectDebugEncounters()
    {
        var database = App.Binder.StaticConfig.CharacterDatabase;
        // Names of an enum may share a value, and a repeated key would make ToDictionary throw;
        // Distinct prevents that.
        var byFamily = Enum.GetValues<CharacterFamily>().Distinct().ToDictionary(family => family, _ => new List<Encounter>());
        foreach (var id in database.GetAllChampionCharacters())
            byFamily[database.GetEntry(id).Family].Add(ConfigEncounters.CreateChampionBossFightEncounter(id, App.Binder.StaticConfig));
        // Each factory has to be run to learn its boss. Encounters with nobody but minions are
        // left out.
        foreach (var create in ConfigEncounters.EncounterFactory.Values.Concat(ConfigEncounters.BossEncounterFactory.Values))
            if (create() is var encounter && encounter.GetFirstNonMinionCharacterId() is { } boss) byFamily[database.GetEntry(boss).Family].Add(encounter);
        return byFamily;
    }

    [LogicService(LogicStep.Encounters, 2)] static void Make(Transform parent) => Binder.EncounterSystem = Context.CreatePersistentSceneObject<EncounterSystem>(parent);
}
