using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    /// <summary>Null before the first run.</summary>
    public static TransitionSystem TransitionSystem { get; set; }
}

/// <summary>
/// Leads a run from phase to phase. Without a player it also decides where he would be asked. One thing at a time, and never
/// inside the event that asks for it.
/// </summary>
public sealed class TransitionSystem : Component
{
    /// <summary>What follows from a phase is of no use to another run than its own; null is any.</summary>
    readonly Queue<(IEnumerator Steps, ActiveDungeon Run)> m_transitions = [];
    Routine m_transition;

    /// <summary>What goes on now leads nowhere any more: it ends after the scene that is being shown.</summary>
    bool m_isAborted;

    /// <summary>Defeats after which the player gives up.</summary>
    public int Patience { get; set; } = 3;

    /// <summary>A won floor leads to the next one, up to the last.</summary>
    public bool PlaysAllFloors { get; set; } = true;

    /// <summary>Somebody sits before the screen: he casts the skills and calls the boss.</summary>
    public bool IsPlayed
    {
        get;
        set
        {
            field = value;
            if (Object.Get<HeadlessPlayer>() is { } substitute) substitute.Enabled = !value;
        }
    }
    public int FloorsWon { get; private set; }
    public int Defeats { get; private set; }

    /// <summary>Something between two phases goes on.</summary>
    public bool InTransition => m_transition is { IsRunning: true } || m_transitions.Count > 0;

    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;

    /// <summary>Plays a floor, and what follows from it, in place of the run that is there and of all that goes on in it.</summary>
    public void StartGameplay(DungeonNode node, int floor, List<Guid>? companionPlayerIds = null)
    {
        (FloorsWon, Defeats) = (0, 0);
        Abort();
        m_transitions.Enqueue((Enter(node, floor, companionPlayerIds), null));
    }

    /// <summary>The player gives the run up: what is being shown ends, and nothing follows from it.</summary>
    public void EnqueueDungeonEnd()
    {
        Abort();
        m_transitions.Enqueue((End(), null));
    }

    /// <summary>All foes go, the heroes gather their strength, and others come.</summary>
    public void EnqueueHeroWaiting() => m_transitions.Enqueue((Rest(), Dungeon));

    void Abort()
    {
        m_transitions.Clear();
        m_isAborted = m_transition is { IsRunning: true };
    }

    protected override void OnCreate() => Binder.TransitionSystem = this;

    protected override void OnEnable()
    {
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
        Hear(On.RoomCompleted, OnRoomCompleted);
    }

    protected override void OnFrame()
    {
        if (m_transition is { IsRunning: true }) return;

        if (m_transitions.TryDequeue(out var next))
        {
            m_isAborted = false;
            if (next.Run == null || next.Run == Dungeon) m_transition = StartRoutine(Run(next.Steps));
        }
        else if (!IsPlayed && Dungeon is { CurrentGameplayState: GameplayState.ACTION } dungeon && dungeon.CanChallengeBoss()) Binder.EncounterSystem.ChallengeBoss();
    }

    /// <summary>A transition that fails leads nowhere, so the run ends with it.</summary>
    IEnumerator Run(IEnumerator transition)
    {
        var steps = new GuardedSteps(transition, "A transition of the run");
        while (steps.MoveNext()) yield return steps.Current;
        if (steps.Fault != null) yield return Retreat();
    }

    /// <summary>Shows a scene to whoever watches, for as long as it matters.</summary>
    IEnumerator Watch(Func<IRunShow, IEnumerator> scene)
    {
        if (!IsPlayed || Binder.RunShow is not { } show) yield break;

        var routine = StartRoutine(scene(show));
        while (routine is { IsRunning: true } && !m_isAborted) yield return null;
        if (!m_isAborted) yield break;

        StopRoutine(routine);
        show.Abort();
    }

    void OnGameplayStateChanged(GameplayState previousState, GameplayState currentState)
    {
        var transition = currentState switch
        {
            GameplayState.START_CEREMONY_STEP1 => Change(GameplayState.START_CEREMONY_STEP2),
            GameplayState.START_CEREMONY_STEP2 => BeginFight(),
            GameplayState.BOSS_ENCOUNTER_START => MeetBoss(),
            GameplayState.BOSS_ENCOUNTER_FIGHT => Change(GameplayState.ACTION),
            GameplayState.BOSS_ENCOUNTER_END => LeaveWildBoss(),
            _ => null,
        };
        if (transition != null) m_transitions.Enqueue((transition, Dungeon));
    }

    void OnRoomCompleted(Room room)
    {
        var transition = room.EndCondition switch
        {
            RoomEndCondition.CloudTransition => PassClouds(),
            RoomEndCondition.Victory => Win(),
            RoomEndCondition.Defeat => Lose(),
            RoomEndCondition.KickOut => End(),
            _ => null,
        };
        if (transition != null) m_transitions.Enqueue((transition, Dungeon));
    }

    static IEnumerator Change(GameplayState state)
    {
        if (Dungeon is { ActiveRoom: not null } dungeon && dungeon.CurrentGameplayState != state) CmdChangeGameplayState.ExecuteStatic(state);
        yield break;
    }

    IEnumerator Enter(DungeonNode node, int floor, List<Guid> companionPlayerIds)
    {
        yield return Watch(static show => show.LeavePlace());
        if (m_isAborted) yield break;

        if (Dungeon is { CurrentGameplayState: not GameplayState.END_CEREMONY }) Dungeon.Node.Kind.Report(Dungeon);
        if (Dungeon != null) yield return Binder.CommandProcessor.Execute(new CmdEndGameplay(Dungeon));
        yield return Binder.CommandProcessor.Execute(new CmdStartGameplay(node, floor, companionPlayerIds: companionPlayerIds));
        if (Dungeon is { CurrentGameplayState: not GameplayState.UNDETERMINED }) yield return Watch(static show => show.EnterPlace());
        else yield return Retreat();
    }

    /// <summary>Back to where one can choose: the place did not open, or what was to follow failed.</summary>
    IEnumerator Retreat()
    {
        if (Dungeon is { ActiveRoom: not null }) yield return Binder.CommandProcessor.Execute(new CmdEndGameplay(Dungeon));
        Binder.GameState.ActiveDungeon = null;
        yield return Watch(static show => show.GoHome(null));
    }

    IEnumerator BeginFight()
    {
        Binder.DungeonTaskSystem.TryTriggerDefaultPersistentTasks(Dungeon);
        Binder.DungeonTaskSystem.TryTriggerTutorialTasks(Dungeon);
        yield return null;
        yield return Watch(static show => show.BeginFight(Dungeon));
        if (m_isAborted) yield break;

        yield return Change(GameplayState.ACTION);
        if (FirstLesson.IsIn(Dungeon)) StartRoutine(FirstLesson.Play(Dungeon));
    }

    IEnumerator MeetBoss()
    {
        if (!Dungeon.ActiveRoom.WildBossEncounterTriggered)
        {
            RunTransitions.RefillHeroes(Dungeon);
            yield return Watch(static show => show.MeetBoss(Dungeon));
        }
        yield return Change(GameplayState.BOSS_ENCOUNTER_FIGHT);
    }

    IEnumerator Rest()
    {
        Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: false, instantDestruction: false);
        Binder.EncounterSystem.EndActiveEncounter(wasVictory: false);
        yield return Change(GameplayState.WAITING);
        RunTransitions.RestHeroes(Dungeon);
        yield return Watch(static show => show.Rest());
        if (!m_isAborted) yield return Change(GameplayState.ACTION);
    }

    IEnumerator LeaveWildBoss()
    {
        yield return Watch(static show => show.LeaveWildBoss(Dungeon));
        RunTransitions.ForgetWildBoss(Dungeon.ActiveRoom);
        yield return Change(GameplayState.ACTION);
    }

    IEnumerator PassClouds()
    {
        yield return Change(GameplayState.END_CEREMONY);
        yield return Watch(static show => show.LeaveRoom(Dungeon));
        if (m_isAborted) yield break;

        yield return RunTransitions.EnterNextRoom(Dungeon);
        yield return Watch(static show => show.EnterRoom(Dungeon));
        if (!m_isAborted) yield return Change(GameplayState.START_CEREMONY_STEP1);
    }

    IEnumerator Win()
    {
        FloorsWon++;
        yield return Change(GameplayState.END_CEREMONY);
        if (Dungeon.IsDuel) RunTransitions.DismissFollowers(Dungeon.ActiveRoom.RivalHero);
        yield return Watch(static show => show.Win(Dungeon));
        if (m_isAborted) yield break;

        var (dungeon, run) = (Dungeon, Dungeon.ActiveDungeonSynced);
        // Whoever plays himself has opened his chest already.
        if (!IsPlayed)
        {
            HeadlessPlayer.TakeRewards(Binder.GameState.Player);
            HeadlessPlayer.PutOnTheBest(Binder.GameState.Player.Characters.ActiveCharacter);
        }
        run.BossEncounterFlyToStashRewards = run.BossEncounterFlyToHudRewards = run.BossEncounterLootCeremonyRewards = null;
        if (!PlaysAllFloors || !run.TorvaneModeActive && run.Node.IsLastFloor(run.Floor)) yield return End();
        else if (run.TorvaneModeActive)
        {
            yield return RunTransitions.EnterNextTorvaneFloor(dungeon);
            yield return Change(GameplayState.START_CEREMONY_STEP1);
            Binder.DungeonTaskSystem.RemoveAllTasks();
            dungeon.SeamlessTransition = false;
        }
        else yield return Enter(run.Node, run.Floor + 1, run.CompanionPlayerIds);
    }

    /// <summary>Nobody but a player pays for a revival.</summary>
    IEnumerator Lose()
    {
        yield return Change(GameplayState.REVIVAL);
        var dungeon = Dungeon;
        if (RunTransitions.TryUseInstantRevive(dungeon, out var perk, out var hp))
        {
            yield return Watch(static show => show.AwaitRevival());
            if (m_isAborted) yield break;

            RunTransitions.ReviveHeroes(dungeon, hp, perk, localHeroOnly: perk == PerkType.InstantReviveBoss);
            yield return Change(GameplayState.ACTION);
            yield break;
        }
        RunTransitions.EndTeam(dungeon);
        yield return Watch(show => show.Lose(dungeon));
        if (m_isAborted) yield break;

        if (IsPlayed && Binder.RunShow is { Revives: true })
        {
            RunTransitions.ReviveHeroes(dungeon, 1, PerkType.NONE, localHeroOnly: false);
            yield return Change(GameplayState.ACTION);
            yield break;
        }
        Defeats++;
        if (!Binder.GameState.Player.GetHeroStats().KnockedDownAtLeastOnce) Binder.PlayerCommandProcessor.Execute(new CmdMarkFirstKnockdown());
        if (!IsPlayed && Defeats >= Patience || RunTransitions.DefeatEndsRun(dungeon)) yield return End();
        else
        {
            yield return Watch(static show => show.LeaveFloor());
            if (m_isAborted) yield break;

            yield return RunTransitions.ReloadFloor(dungeon);
            yield return Watch(static show => show.ReenterFloor());
            if (!m_isAborted) yield return Change(GameplayState.START_CEREMONY_STEP1);
        }
    }

    IEnumerator End()
    {
        if (Dungeon is not { } dungeon)
        {
            // The way home may have been broken off.
            yield return Retreat();
            yield break;
        }
        yield return Change(GameplayState.END_CEREMONY);
        if (dungeon.ActiveRoom is { CompletionTriggered: false } room) RunTransitions.BringToRest(room);
        dungeon.Node.Kind.Report(dungeon);
        CmdCompleteRoom.BookForfeitedDuel(dungeon);
        yield return Watch(show => show.End(dungeon));
        if (m_isAborted) yield break;

        yield return Binder.CommandProcessor.Execute(new CmdEndGameplay(dungeon));
        yield return Watch(show => show.GoHome(dungeon));
    }
}
