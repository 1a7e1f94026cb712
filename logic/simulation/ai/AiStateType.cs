/*
 * Numbers the states of a mind; CharacterState passes the number on as its state machine Id.
 */
namespace GameLogic;

/// <summary>What a mind is busy with.</summary>
public enum AiStateType
{
    Attack = 0,
    Chase = 1,
    EnemySpotted = 2,
    ExecuteSkill = 3,
    FishyToBeEaten = 4,
    FollowLeader = 5,
    Idle = 6,
    MoveToTargetIgnoringEnemies = 7,
    MoveToTargetSpottingEnemies = 8,
    Panic = 9,
    Patrol = 10,
}
