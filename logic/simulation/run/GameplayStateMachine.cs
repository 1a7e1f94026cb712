using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplayStateMachine GameplayStateMachine { get; set; }
}

/// <summary>
/// Follows a run from phase to phase. Only the fight itself has something to do here; whoever plays the ceremonies leads
/// on from one phase to the next.
/// </summary>
public sealed class GameplayStateMachine : Component
{
    readonly Dictionary<GameplayState, FiniteStateMachine.State> m_fsmStates = [];
    FiniteStateMachine m_fsm;

    protected override void OnCreate()
    {
        m_fsm = new(this);
        for (var state = GameplayState.START_CEREMONY_STEP1; state <= GameplayState.ENDED; state++)
            m_fsmStates[state] = state == GameplayState.ACTION ? new GameplayActionState(this) : new FiniteStateMachine.State(state.ToString(), (int)state);
    }

    protected override void OnEnable() => Hear(On.GameplayStateChanged, OnGameplayStateChanged);

    void OnGameplayStateChanged(GameplayState previousState, GameplayState currentState)
    {
        if (m_fsm.CurrentState?.ID == (int)currentState) Log.Error($"Trying to switch into same FSM state: {currentState}");
        else m_fsm.changeState(m_fsmStates[currentState]);
    }

    [LogicService(LogicStep.Fight, 1)] static void Make(Transform parent) => Binder.GameplayStateMachine = Context.CreatePersistentSceneObject<GameplayStateMachine>(parent);
}

/// <summary>Counts the time of the fight, and ends the room when its end has come.</summary>
sealed class GameplayActionState : FiniteStateMachine.State
{
    readonly Component m_owner;
    Routine m_masterRoutine;

    public GameplayActionState(Component owner) : base(nameof(GameplayState.ACTION), (int)GameplayState.ACTION)
    {
        m_owner = owner;
        (EnterMethod, ExitMethod) = (Enter, Exit);
    }

    void Enter()
    {
        Exit();
        m_masterRoutine = m_owner.StartRoutine(MasterRoutine());
    }

    void Exit() => EngineUtils.StopRoutine(m_owner, ref m_masterRoutine);

    /// <summary>Waits first: a change of phase in its first step could not stop it.</summary>
    static IEnumerator MasterRoutine()
    {
        while (true)
        {
            yield return Wait.FixedStep;
            if (Binder.GameState.ActiveDungeon is not { ActiveRoom: { } room } dungeon || !IsCounting(dungeon, room)) continue;

            if (dungeon.IsContest || dungeon.IsEncounterActive && !room.BossEncounterTriggered)
                dungeon.ActivePlaytimeSeconds += Time.FixedStep;
            if (room.WildBossEncounterTriggered && !dungeon.IsEncounterActive) CmdChangeGameplayState.ExecuteStatic(GameplayState.BOSS_ENCOUNTER_END);
            else if (dungeon.ShouldCompleteRoom() is not RoomEndCondition.NONE and var condition) yield return Binder.CommandProcessor.Execute(new CmdCompleteRoom(condition));
        }
    }

    /// <summary>The first lesson ends when its teacher says so, and the developers' room never.</summary>
    static bool IsCounting(ActiveDungeon dungeon, Room room) =>
        dungeon.CurrentGameplayState == GameplayState.ACTION && !room.CompletionTriggered && !dungeon.IsDebugDungeon
        && !(dungeon.IsTutorialDungeon && dungeon.Floor == 1) && dungeon.Node.Kind.HasBegun(room);
}
