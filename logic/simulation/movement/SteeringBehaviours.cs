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
    public Character Character { get; private set; }
    public Character OffsetPursuitLeader { get; set; }

    /// <summary>Its place in the formation, as the leader sees it.</summary>
    public Vector3 OffsetPursuitLocalOffset { get; set; }
    public Vector3 WanderTarget { get; set; }

    public void Initialize(Character character)
    {
        (Character, OffsetPursuitLeader) = (character, null);
        OffsetPursuitLocalOffset = WanderTarget = Vector3.Zero;
        SetAllBehavioursInactive();
    }

    public void SetBehaviourActive(SteeringBehaviourType type, bool active) { }
    public bool IsActive(SteeringBehaviourType type) => false;
    public void SetAllBehavioursInactive() { }
    public Vector3 CalculateSteeringForce() => Vector3.Zero;
}
