using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ObjectPool<Projectile> ProjectilePool { get; set; }
}

/// <summary>The way that a projectile takes.</summary>
public interface IProjectilePath
{
    ProjectilePath.Type Type { get; }

    /// <summary>Puts the projectile at its start and gives it its speed.</summary>
    void Start(Projectile projectile);

    /// <summary>Lets go of a target that is gone; the way leads to where it was.</summary>
    void TryDisengage(Transform targetTm, Vector3 targetWorldPos);

    /// <summary>Whether it can strike only this one.</summary>
    bool TryGetExclusiveTargetTm(out Transform targetTm);

    /// <param name="destroy">It has come to its end.</param>
    void Update(Projectile projectile, float deltaTime, out bool destroy);
    void OnProjectileCollided(Vector3 worldPos);
}

public static partial class ProjectilePath
{
    public enum Type { Curve = 0, Vector = 1, Tracked = 2, TrackedMultiple = 3, Folow = 4 }
}

/// <summary>Something that flies and strikes.</summary>
public sealed partial class Projectile : Component, IPoolable
{
    public int Id { get; set; }

    /// <summary>May be none, when the shooter has died.</summary>
    public Character OwningCharacter { get; set; }
    public ProjectileProperties Properties { get; set; }

    /// <summary>Characters that died of it.</summary>
    public int KillCounter { get; set; }

    /// <summary>It is the copy that flies back.</summary>
    public bool IsOnReturn { get; set; }

    /// <summary>Where it will strike.</summary>
    public Vector3 GetDangerZoneCenter() => Transform.Position;

    /// <summary>Sets a projectile from the pool on its way. Whoever calls also makes its object active.</summary>
    public void Initialize(Character owner, IProjectilePath path, ProjectileProperties props) { }

    /// <summary>In seconds.</summary>
    public float GetLifetime() => 0;
    public IProjectilePath GetActivePath() => null;

    /// <param name="onGameplayAction">It ended by what it did, not because the room is cleared.</param>
    public void Destroy(bool onGameplayAction)
    {
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveProjectiles.Remove(this);
        Object.Destroy();
    }

    public void CleanUpForReuse() { }
}

public sealed class ProjectileProvider(int layer) : ComponentProvider<Projectile>("Projectile", layer);
