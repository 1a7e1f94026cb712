using Engine;

namespace GameLogic;

/// <summary>A ray that strikes for as long as it is held.</summary>
public partial class Beam : Component
{
    public Character OwningCharacter { get; set; }

    public void Destroy()
    {
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveBeams.Remove(this);
        Object.Destroy();
    }
}
