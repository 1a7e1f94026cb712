/*
 * Base of the states that a mind's state machine switches between. Initialize ties a state to its
 * mind, and Character, Steering and the command helpers work only after that. Dungeon and Room are
 * looked up anew at each use, and Room needs an active dungeon.
 */
namespace GameLogic;

/// <summary>What a mind is busy with.</summary>
public abstract class CharacterState(AiStateType type) : SimpleFiniteStateMachine.State
{
    public AiStateType Type => type;
    public override int Id => (int)type;
    public AiBehaviour AiBehaviour { get; private set; }
    public Character Character => AiBehaviour.Character;

    /// <summary>It may choose another target meanwhile.</summary>
    public virtual bool AllowTargeting => false;

    protected SteeringBehaviours Steering => Character.PhysicsBody.SteeringBehaviours;
    protected static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;
    protected static Room Room => Dungeon.ActiveRoom;

    public virtual void Initialize(AiBehaviour behaviour) => AiBehaviour = behaviour;

    /// <summary>
    /// Compares squared length, so a point within 0.00001 of the origin counts as not set.
    /// </summary>
    protected static bool IsSet(Vector3 point) => point.LengthSquared() >= 1e-10f;
    /// <summary>
    /// Passes the current target along, so that walking to a spot does not drop it.
    /// </summary>
    protected void SendTo(Vector3 spot) => CmdSetCharacterTarget.ExecuteStatic(Character, Character.TargetCharacter, spot);

    /// <summary>Stands still, or goes on, and looks at its target.</summary>
    protected void FaceTarget(Vector3 velocity) => CmdSetCharacterVelocityAndFacing.ExecuteStatic(
        Character, velocity, (Character.TargetCharacter.Position - Character.Position).ToXzVector3());
}
