/*
 * Turns the behaviours switched on for a character into one steering force. Initialize must come
 * first, since the rest reads Character. SetBehaviourActive then keeps a bit per behaviour, and
 * CalculateSteeringForce adds up the forces whose bits are set. Pursuit and path following go
 * through Seek, which gives the change from the present velocity to the wished one, while
 * wandering gives the offset to a point ahead.
 */
using Engine;

namespace GameLogic;

public enum SteeringBehaviourType
{
    FollowPath = 0,
    OffsetPursuit = 1,
    Wander = 2,
}

/// <summary>The wishes that pull a character along: its path, the leader of its pack, or nothing in particular.</summary>
public sealed class SteeringBehaviours
{
    /// <summary>Who has no path yet heads straight for a target that is nearer than this.</summary>
    const float StraightDistance = 3;
    public enum DecelerationType { None = 0, Fast = 1, Normal = 2, Slow = 3 }

    const float WanderJitter = 40, WanderRadius = 3, WanderDistance = 20;

    /// <summary>
    /// One bit per behaviour, at the position of its enum value: OffsetPursuit and Wander together
    /// are 2 | 4 = 6.
    /// </summary>
    int m_active;

    public Character Character { get; private set; }
    public Character OffsetPursuitLeader { get; set; }

    /// <summary>Its place in the formation, as the leader sees it.</summary>
    public Vector3 OffsetPursuitLocalOffset { get; set; }
    public Vector3 WanderTarget { get; set; }

    Vector3 Position => Character.Position;

    public void Initialize(Character character)
    {
        (Character, OffsetPursuitLeader) = (character, null);
        OffsetPursuitLocalOffset = WanderTarget = Vector3.Zero;
        SetAllBehavioursInactive();
    }

    public void SetBehaviourActive(SteeringBehaviourType type, bool active) => m_active = active ? m_active | 1 << (int)type : m_active & ~(1 << (int)type);
    public bool IsActive(SteeringBehaviourType type) => (m_active & 1 << (int)type) != 0;
    public void SetAllBehavioursInactive() => m_active = 0;

    public Vector3 CalculateSteeringForce()
    {
        if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION } || Character.Stunned.IsActive || Character.Staggered.IsActive)
            return Vector3.Zero;

        var force = Vector3.Zero;
        if (IsActive(SteeringBehaviourType.OffsetPursuit)) force += OffsetPursuit(OffsetPursuitLeader, OffsetPursuitLocalOffset);
        if (IsActive(SteeringBehaviourType.FollowPath)) force += FollowPath();
        if (IsActive(SteeringBehaviourType.Wander)) force += Wander();
        return force;
    }

    /// <summary>
    /// At the target the direction is zero, so minus the velocity remains: a full brake.
    /// </summary>
    Vector3 Seek(Vector3 target) => PhysicsUtil.Direction(Vector3.Zero, (target - Position).ToXzVector3()) * Character.GetMovementSpeed() - Character.Velocity;

    /// <summary>As Seek, but it brakes before it is there.</summary>
    public Vector3 Arrive(Vector3 target, DecelerationType deceleration)
    {
        const float brakingSeconds = 0.3f;
        if (deceleration == DecelerationType.None) return Seek(target);

        var way = (target - Position).ToXzVector3();
        var distance = way.Length();
        if (distance == 0) return Vector3.Zero;
        // The wished speed is the distance over the braking time, capped at the movement speed.
        // Normal takes 2 * 0.3 = 0.6 s, so at a movement speed of 5 braking starts 3 units away.
        return way * (MathF.Min(distance / ((int)deceleration * brakingSeconds), Character.GetMovementSpeed()) / distance) - Character.Velocity;
    }

    Vector3 OffsetPursuit(Character leader, Vector3 localOffset)
    {
        if (leader == null) return Vector3.Zero;

        var slot = leader.PhysicsBody.Tm.Point(localOffset).ToXzVector3();
        var distance = (slot - Position).ToXzVector3().Length();
        var speed = Character.GetMovementSpeed() + leader.GetCurrentSpeed();
        // Aims ahead by the time both speeds together need for the distance: 6 units at speeds 4
        // and 2 give 1 second.
        return Seek(speed > 0 ? slot + leader.Velocity * (distance / speed) : slot);
    }

    Vector3 FollowPath()
    {
        var planner = Character.PhysicsBody.PathPlanner;
        if (planner.HasPath)
        {
            planner.PassWaypoints(Position);
            return Seek(planner.GetCurrentWaypoint());
        }
        // Without a path or a near target the force is zero, which does not brake either.
        return Character.TargetCharacter is { } target && PhysicsUtil.DistBetween(Character, target) < StraightDistance ? Seek(target.Position) : Vector3.Zero;
    }

    Vector3 Wander()
    {
        // The shaken point is put back on its circle, so only its direction drifts; from zero, the
        // first step picks one at random.
        WanderTarget = PhysicsUtil.Direction(Vector3.Zero, WanderTarget + Chance.InSphere().ToXzVector3() * (WanderJitter * Time.FixedStep)) * WanderRadius;
        return Character.PhysicsBody.Tm.Point(WanderTarget + new Vector3(0, 0, WanderDistance)).ToXzVector3() - Position;
    }
}
