using System.Collections;
using Engine;

/// <summary>
/// Passes from state to state. A change can wait for a delay and for routines that the old state leaves and the new one
/// enters with; until then the old state goes on.
/// </summary>
public class FiniteStateMachine(Component owner)
{
    Routine m_changeRoutine;

    public State CurrentState { get; private set; }
    public State PreviousState { get; private set; }
    public State QueuedState { get; private set; }

    /// <summary>Is updated before the current state, whichever that is.</summary>
    public State GlobalState { get; set; }
    public Action OnPreStateChange { private get; set; }
    public Action OnStateChanged { private get; set; }

    /// <summary>Without a delay and without routines, the change is done when this call returns.</summary>
    public void changeState(State targetState, float delay = 0)
    {
        if (EngineUtils.RoutineRunning(m_changeRoutine))
        {
            App.Binder.Log.Error("FSM state change already ongoing, aborting previous..");
            EngineUtils.StopRoutine(owner, ref m_changeRoutine);
        }
        m_changeRoutine = owner.StartRoutine(Change(targetState, delay));
    }

    public void update(float dt)
    {
        GlobalState?.UpdateMethod?.Invoke(dt);
        CurrentState?.UpdateMethod?.Invoke(dt);
    }

    public bool isInState(State state) => CurrentState == state;
    public void clear() => CurrentState = PreviousState = GlobalState = QueuedState = null;

    IEnumerator Change(State target, float delay)
    {
        QueuedState = target;
        if (delay > 0)
        {
            var timer = new ManualTimer(delay);
            while (!timer.Idle)
            {
                timer.Tick(Time.FixedStep);
                yield return null;
            }
        }

        OnPreStateChange?.Invoke();
        PreviousState = CurrentState;
        if (Run(CurrentState?.ExitMethod, CurrentState?.ExitRoutine) is { } leaving) yield return leaving;

        CurrentState = target;
        if (Run(target.EnterMethod, target.EnterRoutine) is { } entering) yield return entering;

        OnStateChanged?.Invoke();
        m_changeRoutine = null;
    }

    /// <summary>A method goes before a routine. Gives what there is to wait for.</summary>
    Routine Run(Action method, Func<IEnumerator> routine)
    {
        if (method == null) return routine == null ? null : owner.StartRoutine(routine());

        method();
        return null;
    }

    public class State(string name, int id)
    {
        public State(Action enterMethod, Action<float> updateMethod, Action exitMethod, string name, int id) : this(updateMethod, name, id) =>
            (EnterMethod, ExitMethod) = (enterMethod, exitMethod);

        public State(Action<float> updateMethod, string name, int id) : this(name, id) => UpdateMethod = updateMethod;

        public string Name => name;
        public int ID => id;
        public Action EnterMethod { get; set; }
        public Action<float> UpdateMethod { get; set; }
        public Action ExitMethod { get; set; }
        public Func<IEnumerator> EnterRoutine { get; set; }
        public Func<IEnumerator> ExitRoutine { get; set; }
    }
}

/// <summary>Changes its state at once. The states say themselves what happens in them.</summary>
public class SimpleFiniteStateMachine
{
    public State CurrentState { get; set; }
    public State PreviousState { get; set; }

    public void ChangeState(State newState)
    {
        PreviousState = CurrentState;
        CurrentState?.OnExit();
        CurrentState = newState;
        newState?.OnEnter();
    }

    public void Reset()
    {
        PreviousState = CurrentState;
        CurrentState?.OnExit();
        CurrentState = PreviousState = null;
    }

    public void Update(float dt) => CurrentState?.OnUpdate(dt);

    public abstract class State
    {
        public abstract int Id { get; }
        public virtual void OnEnter() { }
        public virtual void OnUpdate(float dt) { }
        public virtual void OnExit() { }
    }
}
