using Engine;

namespace GameLogic;

/// <summary>Finds a character's way to its target, and anew whenever the target has moved.</summary>
public sealed class PathPlanner : Component
{
    public enum ApproachVectorMethod { Direct = 0, Flank = 1, FrontArc = 2, Surrounding = 3 }

    /// <summary>So near a point of the way counts as reached.</summary>
    public const float MoveNextDist = 1.2f;

    public PhysicsBody PhysicsBody { get; private set; }
    public ApproachVectorMethod ApproachMethod { get; set; }
    public List<Vector3> ActiveVectorPath { get; } = [];
    public int ActiveWaypointIndex { get; private set; }

    public void Initialize(PhysicsBody physicsBody) => (PhysicsBody, ApproachMethod) = (physicsBody, ApproachVectorMethod.Direct);

    public void ClearActivePath(bool cancelCurrentPathRequest) { }

    /// <summary>Zero without a path.</summary>
    public Vector3 GetCurrentWaypoint() => Vector3.Zero;
    public void SetNextWaypoint() { }
    public bool IsFinished() => true;
}
