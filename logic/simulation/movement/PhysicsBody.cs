using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>The half of a character that stands in the world and moves.</summary>
public sealed partial class PhysicsBody : Component
{
    /// <summary>How characters jump back.</summary>
    public static class LeapBackParameters
    {
        public const float MovementForce = 35;
        public const float DragPerSecond = 5;
        public const float LeapDuration = 0.25f;
        public const float LeapTargetHeight = 1.4f;
        public const float PostLeapWaitTime = 0.1f;
    }

    public Transform Tm => Transform;

    /// <summary>Switched off for who is dead or not there.</summary>
    public Mover CharacterController { get; private set; }
    public Character AttachedCharacter { get; private set; }
    public PathAgent PathRequester { get; private set; }
    public PathPlanner PathPlanner { get; private set; }
    public SteeringBehaviours SteeringBehaviours { get; } = new();

    /// <summary>It came from outside the pool, and goes with its character.</summary>
    public bool SkipObjectPooling { get; set; }

    public void Initialize(Character attachedToCharacter)
    {
        AttachedCharacter = attachedToCharacter;
        SteeringBehaviours.Initialize(attachedToCharacter);
        PathPlanner.Initialize(this);
    }

    public bool IsRotatedEnoughForMovement() => true;
    public bool IsRotatedEnoughForAttack() => true;
    public IEnumerator LeapBackRoutine(float postLeapWaitTime) { yield break; }
    public IEnumerator SpinAroundRoutine(int totalSpinCount, float totalDuration, Easing.Function easing, bool counterclockwise) { yield break; }

    protected override void OnCreate()
    {
        CharacterController = Object.GetOrAdd<Mover>();
        PathRequester = Object.GetOrAdd<PathAgent>();
        PathPlanner = Object.GetOrAdd<PathPlanner>();
    }
}
