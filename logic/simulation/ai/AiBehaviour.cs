/*
 * Runs the thinking of a character at short random intervals. Initialize must come before Update,
 * because it alone sets Character, which Update uses at once. Each Update moves the timers,
 * refreshes the sensors and, once the timer has run out, changes state, picks targets and lets the
 * state act. Subclasses fill in the two Tick hooks.
 */
namespace GameLogic;

/// <summary>The mind of one character: it senses, chooses a state, and lets that state act.</summary>
public abstract class AiBehaviour
{
    float m_stateUpdateTickTimer, m_stateUpdateAccumulatedDeltaTime;

    public Character Character { get; private set; }
    public SimpleFiniteStateMachine Fsm { get; } = new();
    public CharacterSensors Sensors { get; } = new();

    protected CharacterState? State => (CharacterState)Fsm.CurrentState;

    public virtual void Initialize(Character character)
    {
        Character = character;
        Sensors.Initialize(character);
    }

    public virtual void Cleanup() { }

    /// <summary>One step of the fight. While something else moves the character, or it cannot think, time only gathers.</summary>
    public virtual void Update(float dt)
    {
        if (m_stateUpdateTickTimer > 0) m_stateUpdateTickTimer -= dt;
        m_stateUpdateAccumulatedDeltaTime += dt;
        if (Character.PhysicsBody.ShowDebugInfo) Character.PhysicsBody.Trace($"AiBehaviour.Update() state={State?.Type.ToString() ?? "none"}");
        if (Character.IsDead || Character.CurrentHp <= 0 || Character is { ExternallyControlled: true, DisabledWhileExternallyControlled: true }
            || Character.ManualJoystickControllingActive || Character.Stunned.IsActive || Character.Staggered.IsActive || Character.IsExecutingSkill()) return;

        Sensors.Update(m_stateUpdateAccumulatedDeltaTime);
        if (m_stateUpdateTickTimer > 0) return;

        // The transition comes first, so that targeting and the state machine already work with
        // the new state.
        TickStateTransitionTable();
        if (State is { AllowTargeting: true }) TickTargeting();
        Fsm.Update(m_stateUpdateAccumulatedDeltaTime);
        // Steps of 0.005 after a draw of 0.012 leave 0.007, 0.002 and -0.003, so the third step
        // thinks. A step longer than 0.015 thinks each time.
        m_stateUpdateTickTimer = Binder.EngineRandom.Range(0.01f, 0.015f);
        m_stateUpdateAccumulatedDeltaTime = 0;
    }

    protected virtual void TickTargeting() { }
    protected virtual void TickStateTransitionTable() { }

    public void Reset()
    {
        // With no time left to wait, the next Update that is not held back thinks at once.
        m_stateUpdateTickTimer = 0;
        Sensors.EndTimers();
        Fsm.Reset();
    }
}
