using Engine;

namespace GameLogic;

/// <summary>Finds a character's way to its target, and anew whenever the target has moved.</summary>
public sealed class PathPlanner : Component
{
    public enum ApproachVectorMethod { Direct = 0, Flank = 1, FrontArc = 2, Surrounding = 3 }

    /// <summary>So near a point of the way counts as reached.</summary>
    public const float MoveNextDist = 1.2f;

    const float SecondsToSee = 0.3f;
    const float ApproachDistance = 4, FlankFromDistance = 7, SampleStep = 0.72f, FarthestStart = 3, Touch = 0.01f;

    readonly Action<Route> m_onPathComplete;
    float m_autoRepathTimer;
    bool m_queuedRepath;

    public PathPlanner() => m_onPathComplete = OnPathComplete;

    public PhysicsBody PhysicsBody { get; private set; }
    public ApproachVectorMethod ApproachMethod { get; set; }
    public List<Vector3> ActiveVectorPath { get; } = new(64);
    public int ActiveWaypointIndex { get; private set; }
    public bool HasPath => ActiveVectorPath.Count > 0;

    Character Character => PhysicsBody?.AttachedCharacter;

    public void Initialize(PhysicsBody physicsBody) => (PhysicsBody, ApproachMethod) = (physicsBody, ApproachVectorMethod.Direct);

    /// <summary>A way that was asked for and is no longer wanted is asked for anew, once somebody wants to walk.</summary>
    public void ClearActivePath(bool cancelCurrentPathRequest)
    {
        ActiveVectorPath.Clear();
        ActiveWaypointIndex = 0;
        if (!cancelCurrentPathRequest || PhysicsBody?.PathRequester is not { IsBusy: true } requester) return;

        requester.Cancel();
        m_queuedRepath = true;
    }

    /// <summary>Zero without a path.</summary>
    public Vector3 GetCurrentWaypoint() => HasPath ? ActiveVectorPath[ActiveWaypointIndex] : Vector3.Zero;
    public void SetNextWaypoint() => ActiveWaypointIndex = Math.Min(ActiveWaypointIndex + 1, Math.Max(ActiveVectorPath.Count - 1, 0));
    public bool IsFinished() => HasPath && ActiveWaypointIndex == ActiveVectorPath.Count - 1;

    public void QueueRepath() => m_queuedRepath = true;

    protected override void OnDisable() => ClearActivePath(cancelCurrentPathRequest: true);

    protected override void OnFixedStep()
    {
        if (Character is not { } character || !PhysicsBody.CharacterController.Enabled) return;

        m_autoRepathTimer -= Time.FixedStep;
        if (m_autoRepathTimer <= 0) QueueRepath();
        if (!m_queuedRepath || PhysicsBody.PathRequester.IsBusy) return;

        if (character.ManualTargetPos.LengthSquared() >= 1e-10f) RecalculatePath(character.ManualTargetPos);
        else if (character.TargetCharacter is { } target) RecalculatePath(GetApproachTargetWorldPos(character, target));
    }

    void RecalculatePath(Vector3 targetWorldPt)
    {
        m_autoRepathTimer = Chance.Range(0.3f, 0.4f);
        if (PhysicsBody.ShowDebugInfo) PhysicsBody.Trace($"RecalculatePath() targetWorldPt={targetWorldPt}");
        if (Binder.GameState.ActiveDungeon?.ActiveRoom?.Pathfinder is not { } grid || !grid.Exists()) return;

        PhysicsBody.PathRequester.Request(grid, FindStart(grid), targetWorldPt, m_onPathComplete);
    }

    /// <summary>A little ahead, for he walks on meanwhile. But ground that is near may lie behind a wall or a narrow gap: then the nearest that he can walk to.</summary>
    Vector3 FindStart(PathGrid grid)
    {
        var (position, radius) = (PhysicsBody.Tm.Position, PhysicsBody.CharacterController.Radius);
        var ahead = position + PhysicsBody.Tm.Forward * radius;
        if (IsOpen(ahead, radius - Touch)) return ahead;
        // Whoever touches a corner slides around it.
        return Look(radius - Touch) ?? Look(radius / 2) ?? ahead;

        Vector3? Look(float width)
        {
            for (var distance = 0f; distance <= FarthestStart; distance += grid.NodeSize)
                for (var angle = 0; angle < 360; angle += distance == 0 ? 360 : 45)
                    if (position + Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, angle, 0)) * distance is var spot && IsOpen(spot, width)) return spot;
            return null;
        }

        bool IsOpen(Vector3 spot, float width) =>
            grid.NearestNode(spot) is >= 0 and var node && PhysicsUtil.LineOfSightToWorldPos(position, grid.PositionOf(node), radius: width);
    }

    void OnPathComplete(Route route)
    {
        if (PhysicsBody.ShowDebugInfo) PhysicsBody.Trace($"PathPlanner.OnPathComplete() error={route.IsFailed}");
        ClearActivePath(cancelCurrentPathRequest: false);
        // Who helps another does not go a long way round: its owner will come back.
        if (route.IsFailed || Character is { IsSupport: true, Template: not null } support && route.Length > 2 * support.CalculateDistanceToTarget()) return;

        foreach (var point in route.Points) ActiveVectorPath.Add(point);
        SkipPassedWaypoints(route.Start);
        m_queuedRepath = false;
    }

    /// <summary>The character walked on while the way was sought.</summary>
    void SkipPassedWaypoints(Vector3 start)
    {
        var walked = (PhysicsBody.Tm.Position - start).ToXzVector3();
        var distance = walked.Length();
        for (var t = 0f; t <= distance; t += SampleStep)
            PassWaypoints(start + walked * t);
    }

    /// <summary>Whoever comes near a point of the way goes on to the next, unless a corner hides that: he would run against it.</summary>
    public void PassWaypoints(Vector3 from)
    {
        while (HasPath && !IsFinished() && (GetCurrentWaypoint() - from).ToXzVector3().Length() is < MoveNextDist and var distance
            && (distance < PhysicsBody.CharacterController.Radius || PhysicsUtil.LineOfSightToWorldPos(PhysicsBody.Tm.Position, ActiveVectorPath[ActiveWaypointIndex + 1])))
            SetNextWaypoint();
    }

    /// <summary>A free point beside, before or behind the target, as the character likes it; from nearby the target itself.</summary>
    Vector3 GetApproachTargetWorldPos(Character character, Character target)
    {
        var (position, distance) = (target.Position, PhysicsUtil.DistBetween(character, target));
        var direction = PhysicsUtil.DirectionTo(target, character).ToXzVector3();
        switch (ApproachMethod)
        {
            case ApproachVectorMethod.Flank when distance >= FlankFromDistance:
                var side = ((int)character.Template.GetDefaultCosmetic().Asset + character.Team) % 2;
                for (var angle = 30; angle <= 180; angle += 30)
                {
                    if (side == 0 && IsFree(angle, out var right)) return right;
                    if (IsFree(-angle, out var left)) return left;
                }
                break;
            case ApproachVectorMethod.FrontArc when distance >= ApproachDistance:
                for (var angle = 0; angle <= 180; angle += 30)
                    if (IsFree(angle, out var spot) || angle > 0 && IsFree(-angle, out spot)) return spot;
                break;
            case ApproachVectorMethod.Surrounding when distance >= ApproachDistance:
                for (var angle = 180; angle <= 360; angle += 30)
                    if (IsFree(angle, out var spot) || IsFree(-angle, out spot)) return spot;
                break;
        }
        return position;

        bool IsFree(int angle, out Vector3 spot)
        {
            spot = position + Vector3.Transform(direction, Rotations.Euler(0, angle, 0)) * ApproachDistance;
            var isFree = !Physics.SphereOverlap(spot, character.GetRadius(), Layers.EmptySpotLayerMask);
            if (PhysicsBody.ShowDebugInfo) DebugLines.Draw(position, spot, isFree ? new(0, 1, 0) : new(1, 0, 0), SecondsToSee);
            return isFree;
        }
    }
}
