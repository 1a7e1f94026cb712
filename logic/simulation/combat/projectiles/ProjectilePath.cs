using Engine;

namespace GameLogic;

/// <summary>The way that a projectile takes.</summary>
public interface IProjectilePath
{
    ProjectilePath.Type Type { get; }

    /// <summary>Puts the projectile at its start and gives it its speed.</summary>
    void Start(Projectile projectile);

    /// <summary>Lets go of a target that is gone; the way leads to where it was.</summary>
    void TryDisengage(Transform targetTm, Vector3 targetWorldPos) { }

    /// <summary>Whether it can strike only this one.</summary>
    bool TryGetExclusiveTargetTm(out Transform targetTm)
    {
        targetTm = null;
        return false;
    }

    /// <param name="destroy">It has come to its end.</param>
    void Update(Projectile projectile, float deltaTime, out bool destroy);
    void OnProjectileCollided(Vector3 worldPos) { }
}

public static partial class ProjectilePath
{
    public enum Type { Curve = 0, Vector = 1, Tracked = 2, TrackedMultiple = 3, Folow = 4 }

    /// <summary>A bow from one point over another, in a fixed time.</summary>
    readonly struct Arc
    {
        const float LookAhead = 0.01f;

        readonly Vector3 m_start, m_control;
        readonly Easing.Function m_easing;

        public Arc(Vector3 start, Vector3 end, Vector3? control, float height, float duration, float speed, Easing.Function easing)
        {
            (m_start, m_easing) = (start, easing);
            m_control = control ?? ((start + end) / 2) with { Y = MathF.Max(start.Y, end.Y) + height };
            Duration = duration > 0 ? duration : Vector3.Distance(start, end) / speed;
        }

        public float Duration { get; }

        public void Place(Projectile projectile, float time, Vector3 end)
        {
            projectile.Transform.Position = At(time, end);
            if (time < Duration) projectile.Transform.LookAt(At(Math.Clamp(time + LookAhead, 0, Duration), end));
        }

        Vector3 At(float time, Vector3 end)
        {
            var t = Easing.Apply(time < Duration ? Math.Clamp(time / Duration, 0, 1) : 1, m_easing);
            return (1 - t) * (1 - t) * m_start + 2 * (1 - t) * t * m_control + t * t * end;
        }
    }

    /// <summary>Thrown in a bow to a fixed point, where it waits for its end.</summary>
    public struct Curve : IProjectilePath
    {
        /// <summary>Above the higher end.</summary>
        public float Height;
        public Vector3? CustomControlPoint;

        /// <summary>In seconds; 0 comes from the speed.</summary>
        public float CustomTravelDuration;
        public Vector3 SpawnWorlPt;
        public Vector3 TargetWorldPt;
        public Easing.Function Easing;
        Arc m_arc;

        public readonly Type Type => Type.Curve;

        public void Start(Projectile projectile)
        {
            m_arc = new(SpawnWorlPt, TargetWorldPt, CustomControlPoint, Height, CustomTravelDuration, projectile.Properties.Speed, Easing);
            projectile.Rigidbody.IsKinematic = true;
            m_arc.Place(projectile, 0, TargetWorldPt);
        }

        public readonly void Update(Projectile projectile, float deltaTime, out bool destroy)
        {
            m_arc.Place(projectile, projectile.GetLifetime(), TargetWorldPt);
            destroy = false;
        }
    }

    /// <summary>Thrown in a bow to somebody who may move meanwhile. It ends when it arrives.</summary>
    public struct Follow : IProjectilePath
    {
        public float Height;
        public Vector3? CustomControlPoint;
        public float CustomTravelDuration;
        public Vector3 SpawnWorlPt;
        public Character Target;
        public Easing.Function Easing;

        /// <summary>Where on that character it arrives.</summary>
        public Func<Character, Vector3> TargetPosition;
        Arc m_arc;
        float m_lifetime;

        public readonly Type Type => Type.Folow;
        readonly Vector3 End => TargetPosition?.Invoke(Target) ?? Vector3.Zero;

        public void Start(Projectile projectile)
        {
            m_arc = new(SpawnWorlPt, End, CustomControlPoint, Height, CustomTravelDuration, projectile.Properties.Speed, Easing);
            m_lifetime = 0;
            projectile.Rigidbody.IsKinematic = true;
            Update(projectile, 0, out _);
        }

        public void Update(Projectile projectile, float deltaTime, out bool destroy)
        {
            destroy = true;
            if (Target.IsDead) return;

            m_lifetime += deltaTime;
            m_arc.Place(projectile, m_lifetime, End);
            destroy = m_lifetime >= m_arc.Duration;
        }
    }

    /// <summary>Thrown straight ahead; it may fall and bounce.</summary>
    public struct Vector : IProjectilePath
    {
        const float FarAbove = 100;

        /// <summary>0 is no limit.</summary>
        public int BounceCountMax;

        /// <summary>Where it would come down over a gap, it ends.</summary>
        public bool BounceRequiresGroundTouch;

        /// <summary>The share of its fall that it keeps; 0 does not bounce.</summary>
        public float BounceRestitution;

        /// <summary>Its length counts.</summary>
        public Vector3 Direction;
        public float GravityFactor;
        public bool OnlyApplyGravityAfterFirstBounce;
        public Vector3 SpawnWorlPt;

        /// <summary>For the eye only.</summary>
        public Vector3 VisualTargetWorldPt;
        int m_bounceCount;
        bool m_destroyNextFrame;

        public readonly Type Type => Type.Vector;

        public void Start(Projectile projectile)
        {
            m_bounceCount = 0;
            projectile.Launch(SpawnWorlPt, Direction * projectile.Properties.Speed);
        }

        public void Update(Projectile projectile, float deltaTime, out bool destroy)
        {
            destroy = m_destroyNextFrame;
            if (destroy) return;

            var body = projectile.Rigidbody;
            if (GravityFactor != 0 && (!OnlyApplyGravityAfterFirstBounce || m_bounceCount > 0)) body.Velocity += Physics.Gravity * GravityFactor * deltaTime;
            if (BounceRestitution == 0 || body.Velocity.Y > 0 || projectile.Transform.Position.Y > projectile.SphereCollider.Radius) return;

            if (BounceCountMax > 0 && ++m_bounceCount > BounceCountMax) m_destroyNextFrame = true;
            else if (BounceRequiresGroundTouch && !PhysicsUtil.IsAboveGround(projectile.Transform.Position + Vector3.UnitY * FarAbove)) destroy = true;
            else body.Velocity = body.Velocity with { Y = -BounceRestitution * body.Velocity.Y };
        }
    }
}
