namespace GameLogic;

/// <summary>Points of a character's figure where its shots begin, as seen from the figure. Null where it has none.</summary>
public interface IShootingMarkers
{
    Vector3? Projectile { get; }

    /// <summary>For the left hand.</summary>
    Vector3? AlternateProjectile { get; }
    Vector3? Beam { get; }

    /// <summary>Where its left hand is now, in the world.</summary>
    Vector3? OffHand { get; }
}

partial class Character
{
    /// <summary>Set by the figure while there is one.</summary>
    public IShootingMarkers ShootingMarkers { get; set; }
}
