using Engine;

namespace GameLogic;

/// <summary>Goes where it was sent, whoever stands by the way.</summary>
public sealed class DefaultMoveToTargetIgnoringEnemiesState() : CharacterState(AiStateType.MoveToTargetIgnoringEnemies)
{
    /// <summary>Who comes no nearer for so long gives up: the spot is taken, or lies across a gap.</summary>
    const float Patience = 3;

    float m_leastDistance, m_waited;

    public override void OnEnter()
    {
        (m_leastDistance, m_waited) = (float.PositiveInfinity, 0);
        Steering.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
    }

    public override void OnUpdate(float dt)
    {
        if (!IsSet(Character.ManualTargetPos)) return;

        var distance = PhysicsUtil.DistBetween(Character, Character.ManualTargetPos);
        m_waited = distance < m_leastDistance - 0.1f ? 0 : m_waited + dt;
        m_leastDistance = MathF.Min(distance, m_leastDistance);
        if (distance <= 1 || m_waited >= Patience) SendTo(Vector3.Zero);
    }
}

/// <summary>Goes where it was sent, unless it meets an enemy.</summary>
public sealed class DefaultMoveToTargetSpottingEnemiesState() : CharacterState(AiStateType.MoveToTargetSpottingEnemies)
{
    const float SightPerAttackRange = 1.25f;

    public Vector3 TargetWorldPt { get; set; }

    /// <summary>Share of its speed.</summary>
    public float ThrottleMovementSpeed { get; set; } = 1;

    public override void OnEnter()
    {
        CmdSetCharacterTarget.ExecuteStatic(Character, null, TargetWorldPt);
        Character.MovementSpeedThrottlingNormalized = ThrottleMovementSpeed;
        Steering.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
    }

    public override void OnUpdate(float dt)
    {
        if (!IsSet(Character.ManualTargetPos)) return;

        if (PhysicsUtil.DistBetween(Character, Character.ManualTargetPos) <= 1) SendTo(Vector3.Zero);
        if (Room.GetEnemyCharacterWithHighestThreat(Character, lineOfSight: false, withinRadius: Character.GetAttackRange() * SightPerAttackRange) is { } enemy)
            CmdSetCharacterTarget.ExecuteStatic(Character, enemy, Vector3.Zero);
    }

    public override void OnExit() => Character.MovementSpeedThrottlingNormalized = 1;
}

/// <summary>Strolls about until an enemy comes. No mind has it yet.</summary>
public sealed class DefaultPatrolState() : CharacterState(AiStateType.Patrol)
{
    public override bool AllowTargeting => true;

    public override void OnEnter() => Steering.SetBehaviourActive(SteeringBehaviourType.Wander, true);
}

/// <summary>Keeps its place in the formation of its kind. No mind has it yet.</summary>
public sealed class DefaultFollowLeaderState() : CharacterState(AiStateType.FollowLeader)
{
    public bool NoLeaderFound { get; private set; }
    public override bool AllowTargeting => true;

    public override void OnEnter()
    {
        NoLeaderFound = false;
        Steering.OffsetPursuitLocalOffset = Formation.GetFormationLocalOffset(Character.OrderNumberWithinPack);
        Steering.SetBehaviourActive(SteeringBehaviourType.OffsetPursuit, true);
    }

    public override void OnUpdate(float dt)
    {
        Steering.OffsetPursuitLeader = Room.GetFirstAliveLeader(Character.Team, Character.Asset);
        if (Steering.OffsetPursuitLeader == null) NoLeaderFound = true;
    }
}

/// <summary>Flees from who frightened it, in a zigzag.</summary>
public sealed class DefaultPanicState() : CharacterState(AiStateType.Panic)
{
    const float FleeDistance = 3.2f, ArrivalDistance = 2;

    static readonly float[] s_swings = [55, 0, -55, 0];

    int m_oscillator;

    public override void OnEnter() => Steering.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
    public override void OnExit() => SendTo(Vector3.Zero);

    public override void OnUpdate(float dt)
    {
        if (IsSet(Character.ManualTargetPos) && PhysicsUtil.DistBetween(Character, Character.ManualTargetPos) >= ArrivalDistance) return;

        var direction = Vector3.Transform(GetDirection(), Rotations.Euler(0, s_swings[m_oscillator], 0));
        m_oscillator = (m_oscillator + 1) % s_swings.Length;
        SendTo(Room.CalculateNearestEmptySpot(Character.Position + PhysicsUtil.Direction(Vector3.Zero, direction) * FleeDistance));
    }

    Vector3 GetDirection()
    {
        var source = Binder.BuffSystem.GetFirstBuffWithAfflictionCondition(Character, CharacterConditionType.Panicked)?.SourceCharacter
            ?? Room.GetFirstAliveHeroLeader(Room.GetEnemyTeam(Character.Team));
        return source != null ? PhysicsUtil.DirectionTo(source, Character) : Character.Facing;
    }
}

/// <summary>A small fish that a big one of its own side is about to eat looks at it.</summary>
public sealed class FishyToBeEatenState() : CharacterState(AiStateType.FishyToBeEaten)
{
    public override void OnUpdate(float dt)
    {
        if (Character.TargetCharacter != null) FaceTarget(Character.Velocity);
    }
}
