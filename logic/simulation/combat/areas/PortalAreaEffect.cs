/*
 * Keeps a portal at a fixed offset from its owner, turns it towards the strongest enemy in sight
 * and throws volleys of random junk from it. OnFixedUpdate does this in a set order: it finds the
 * target, moves, turns by a limited angle, and shoots if the interval has passed. It needs an
 * owner throughout, since its place, its search and its shots all go out from him.
 */
using Engine;

namespace GameLogic;

/// <summary>It hangs near its owner and throws at the strongest enemy whatever comes out of it.</summary>
public sealed class PortalAreaEffect : AreaEffect<PortalAreaEffect.CustomProperties>
{
    const float DegreesPerSecond = 40, SpawnDepth = 0.2f;
    static readonly MinMax s_width = new(-0.5f, 0.5f), s_height = new(1, 3);
    static readonly ProjectileType[] s_junk = [ProjectileType.Shovel, ProjectileType.Ham, ProjectileType.BigAxe, ProjectileType.BucketHelmet, ProjectileType.SiegeBomb];

    public struct CustomProperties
    {
        /// <summary>At once.</summary>
        public float ProjectileNumber;
        public float ProjectileSpeedMin;
        public float ProjectileSpeedMax;
        public float ProjectileGravityFactor;
        public double ProjectileDamage;
        public ElementType ElementType;
        public float ProjectileShootInterval;
        public float ProjectileMaxLifetime;

        /// <summary>How far around its owner it looks.</summary>
        public float Radius;

        /// <summary>From its owner.</summary>
        public Vector3 PositionOffset;
    }

    // It runs on from one use to the next.
    float m_sinceLastShot;

    [AreaEffectKind(AreaEffectType.Portal)] static AreaEffect Make() => new PortalAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Tm.Position = OwningCharacter.Position + Own.PositionOffset;
        Tm.LookAt(OwningCharacter.Position);
    }

    protected override void OnFixedUpdate(float dt)
    {
        var owner = OwningCharacter;
        var target = Room.GetClosestEnemyCharacterWithHighestLife(owner.Position, owner, lineOfSight: true, Own.Radius);
        Tm.Position = owner.Position + Own.PositionOffset;
        // Counted even without a target, so an enemy who turns up after a long pause is shot at in
        // that same step.
        m_sinceLastShot += dt;
        Turn((target ?? owner).Position, DegreesPerSecond * dt);
        if (target == null || m_sinceLastShot <= Own.ProjectileShootInterval || Own.ProjectileNumber <= 0) return;

        m_sinceLastShot = 0;
        var from = Tm.Position + new Vector3(s_width.GetRandom(Binder.EngineRandom), s_height.GetRandom(Binder.EngineRandom), SpawnDepth);
        // Who is further away gets the faster throw.
        var throwDirection = target.Position - Tm.Position;
        // ProjectileNumber is a float, so 2.5 gives three throws, for i = 0, 1 and 2. They share
        // place and direction; Shoot draws type and speed anew for each.
        for (var i = 0; i < Own.ProjectileNumber; i++) Shoot(from, throwDirection);
    }

    void Turn(Vector3 towards, float degrees)
    {
        var (from, to) = (Tm.Rotation, Rotations.Look(towards - Tm.Position, Tm.Rotation));
        // The dot product of two unit quaternions is the cosine of half the angle between them.
        // Abs treats q and -q as the same rotation, and Min keeps a rounding error above 1 from
        // turning Acos into NaN.
        var angle = 2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(from, to)), 1)) * 180 / MathF.PI;
        // With dt = 0.02 a step allows 0.8 degrees, so 90 degrees still to go give a fraction of
        // about 0.009. An angle of 0 takes the first branch and is not divided by.
        Tm.Rotation = angle <= degrees ? to : Quaternion.Slerp(from, to, degrees / angle);
    }

    void Shoot(Vector3 from, Vector3 direction)
    {
        var random = Binder.EngineRandom;
        var path = new ProjectilePath.Vector { Direction = direction, GravityFactor = Own.ProjectileGravityFactor, SpawnWorlPt = from };
        Projectile.Throw(OwningCharacter, path, new()
        {
            Type = s_junk[random.Range(0, s_junk.Length)], Speed = random.Range(Own.ProjectileSpeedMin, Own.ProjectileSpeedMax), Damage = Own.ProjectileDamage,
            MaxLifetime = Own.ProjectileMaxLifetime, ElementType = Own.ElementType, DestroyAfterContact = true, ContactsWithGround = true,
        });
    }
}
