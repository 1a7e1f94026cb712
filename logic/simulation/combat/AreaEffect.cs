using Engine;

namespace GameLogic;

/// <summary>Something that acts on all who stand in its place.</summary>
public partial class AreaEffect : Component
{
    public int Id { get; set; }
    public AreaEffectType Type { get; set; }
    public Character OwningCharacter { get; set; }
    public AreaEffectProperties Properties { get; set; }
    /// <summary>From 0 to 1, how strong it looks.</summary>
    public float Intensity { get; set; }
    public Transform Tm => Transform;

    public Vector3 GetDangerZoneCenter() => Tm.Position;

    public void Destroy()
    {
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveAreaEffects.Remove(this);
        Object.Destroy();
    }
}
