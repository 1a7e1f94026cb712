/*
 * Joins the common states into one mind and decides when it passes from one to the next. The usual
 * round is idle, enemy spotted, chase, then attack or skill, and back to idle; moving to a spot
 * interrupts it. States do not switch themselves: they raise flags such as PendingSkillExecution,
 * which TickStateTransitionTable reads. Derived minds put their own rules before this table and
 * change state through the protected helpers.
 */
namespace GameLogic;

/// <summary>See an enemy, go to it, strike it: what all minds have in common.</summary>
public class DefaultAiBehaviour : AiBehaviour
{
    readonly DefaultIdleState m_idleState;
    readonly DefaultEnemySpottedState m_enemySpottedState = new();
    readonly DefaultAttackState m_attackState = new();
    readonly DefaultExecuteSkillState m_executeSkillState = new();
    readonly DefaultMoveToTargetIgnoringEnemiesState m_moveToTargetState = new();

    /// <summary>
    /// Chase and idle can be replaced by derived states; the other states are the same for all who
    /// build on this class.
    /// </summary>
    public DefaultAiBehaviour(DefaultChaseState? chase = null, DefaultIdleState? idle = null) => (ChaseState, m_idleState) = (chase ?? new(), idle ?? new());

    public DefaultChaseState ChaseState { get; }

    /// <summary>It sees through nothing.</summary>
    public bool NeedsLineOfSight { get; init; }

    /// <summary>How it comes up to its target.</summary>
    public PathPlanner.ApproachVectorMethod? Approach { get; init; }

    protected bool IsIdle => State == m_idleState;
    protected bool HasSpottedEnemy => State == m_enemySpottedState;
    protected bool IsStriking => State == m_attackState || State == m_executeSkillState;
    protected bool IsExecutingSkillState => State == m_executeSkillState;
    protected bool IsMovingToTarget => State == m_moveToTargetState;
    protected SkillActivation CurrentSkill => m_executeSkillState.SkillActivation;

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        foreach (var state in (CharacterState[])[m_idleState, m_enemySpottedState, ChaseState, m_attackState, m_executeSkillState, m_moveToTargetState]) state.Initialize(this);
        // A character with a beam needs a clear line even when its mind is not set up to need one.
        Sensors.LineOfSightSensorEnabled = NeedsLineOfSight || character.HasSkill(SkillType.Beam);
        if (Approach is { } approach) character.PhysicsBody.PathPlanner.ApproachMethod = approach;
    }

    protected override void TickTargeting() => Targeting.Simple(Character);

    protected void ChangeState(CharacterState target)
    {
        // Asking for the current state does nothing, so it is not entered again and its timers and
        // steering go on. Callers may therefore repeat the same request each tick.
        if (target == State) return;

        if (Character.PhysicsBody.ShowDebugInfo) Character.PhysicsBody.Trace($"DefaultAiBehaviour.ChangeState() targetState={target.Type}");
        // Clears the steering of the old state first; done after the change, it would also wipe
        // what the new state switches on as it enters.
        Character.PhysicsBody.SteeringBehaviours.SetAllBehavioursInactive();
        Fsm.ChangeState(target);
    }

    protected void GoIdle() => ChangeState(m_idleState);
    protected void SpotEnemy() => ChangeState(m_enemySpottedState);
    protected void Chase() => ChangeState(ChaseState);
    protected void MoveToTarget() => ChangeState(m_moveToTargetState);

    protected void ExecuteSkill(SkillActivation activation)
    {
        // Set before the change, so that the state finds its skill when it is entered.
        m_executeSkillState.SkillActivation = activation;
        ChangeState(m_executeSkillState);
    }

    /// <summary>After a blow it looks for another place to strike from.</summary>
    protected bool TryRepositionAfterStrike()
    {
        // The order matters: Positioning is asked only after a blow, since a yes from it must be
        // followed by MoveToTarget.
        if (!IsStriking || !Positioning.RepositionAfterAttack(Character)) return false;

        MoveToTarget();
        return true;
    }

    /// <summary>
    /// Makes at most one change per call. A mind that is idle and has a target spots it in one call
    /// and can chase in the next at the earliest.
    /// </summary>
    protected override void TickStateTransitionTable()
    {
        if (State == null) GoIdle();
        else if (IsIdle)
        {
            if (m_idleState.MoveToControlPoint) MoveToTarget();
            else if (Character.TargetCharacter != null) SpotEnemy();
        }
        else if (HasSpottedEnemy)
        {
            if (!m_enemySpottedState.WaitingForVanguardAction) Chase();
        }
        else if (State == ChaseState)
        {
            // A chosen skill comes before a plain attack, and both before giving up a lost target.
            // Those who strike with a skill get no plain attack here; their blow arrives as
            // PendingSkillExecution.
            if (ChaseState.PendingSkillExecution is { } skill) ExecuteSkill(skill);
            else if (!Character.UsesSkillAttack && ChaseState.IsReadyToAttack()) ChangeState(m_attackState);
            else if (ChaseState.IsStuckAtCorner && Positioning.RepositionAfterAttack(Character)) MoveToTarget();
            else if (!Character.HasTarget) GoIdle();
        }
        else if (State == m_attackState)
        {
            if (m_attackState.ProcSpecialAttackAsSkill is { } skill) ExecuteSkill(skill);
            else if (!Character.IsAttacking) GoIdle();
        }
        else if (State == m_executeSkillState)
        {
            if (!Character.IsExecutingSkill()) GoIdle();
        }
        else if (State is DefaultMoveToTargetSpottingEnemiesState && Character.TargetCharacter != null) Chase();
        else if (State is DefaultMoveToTargetSpottingEnemiesState or DefaultMoveToTargetIgnoringEnemiesState && Character.ManualTargetPos.LengthSquared() < 1e-10f) GoIdle();
    }
}
