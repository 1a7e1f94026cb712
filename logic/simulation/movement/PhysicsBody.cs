using Engine;

namespace GameLogic;

/// <summary>The half of a character that stands in the world and moves.</summary>
public partial class PhysicsBody : Component
{
    public Transform Tm => Transform;

    /// <summary>Switched off for who is dead or not there.</summary>
    public Mover CharacterController { get; private set; }
    public Character AttachedCharacter { get; private set; }

    public void Initialize(Character attachedToCharacter) => AttachedCharacter = attachedToCharacter;

    protected override void OnCreate() => CharacterController = Object.GetOrAdd<Mover>();
}
