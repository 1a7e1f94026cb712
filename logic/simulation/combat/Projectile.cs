using Engine;

namespace GameLogic;

/// <summary>Something that flies and strikes.</summary>
public partial class Projectile : Component
{
    public int Id { get; set; }
    public Character OwningCharacter { get; set; }
    public ProjectileProperties Properties { get; set; }

    /// <summary>Where it will strike.</summary>
    public Vector3 GetDangerZoneCenter() => Transform.Position;

    /// <param name="onGameplayAction">It ended by what it did, not because the room is cleared.</param>
    public void Destroy(bool onGameplayAction)
    {
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveProjectiles.Remove(this);
        Object.Destroy();
    }
}
