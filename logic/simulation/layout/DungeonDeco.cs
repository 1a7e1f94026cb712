using Engine;

namespace GameLogic;

/// <summary>A decoration that stands in the room and may break.</summary>
public partial class DungeonDeco : Component
{
    public Transform Tm => Transform;
    public double CurrentHp { get; set; } = 1;
    public bool IsBroken => CurrentHp <= 0;

    public float GetRadius() => 0.5f;
}
