namespace GameLogic;

/// <summary>The mind of one character.</summary>
public abstract class AiBehaviour
{
    public Character Character { get; private set; }

    public virtual void Initialize(Character character) => Character = character;
}
