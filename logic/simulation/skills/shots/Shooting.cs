using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>What skills that throw and shoot have in common.</summary>
static class Shooting
{
    /// <summary>Above the point that something falls on.</summary>
    public const float FallHeight = 8;

    /// <summary>A direction turned about the upright axis, to the right.</summary>
    public static Vector3 Turn(Vector3 direction, float degrees) => Vector3.Transform(direction, Rotations.Euler(0, degrees, 0));

    /// <summary>The directions of a fan, from its right edge to the left; the last stays one place short of the edge.</summary>
    public static Vector3 Fan(Vector3 ahead, float arcDegrees, float count, int index) => Turn(ahead, arcDegrees / 2 - arcDegrees / count * index);

    /// <summary>How a kind of projectile usually flies, from a skill.</summary>
    public static Projectile.ProjectileProperties Usual(ProjectileType type, SkillType skill)
    {
        var props = ConfigGameplay.PROJECTILE_PROTOTYPE_PROPERTIES[type];
        props.FromSkill = skill;
        return props;
    }

    /// <summary>Lets something heavy fall.</summary>
    public static void Drop(Character c, Vector3 from, in Projectile.ProjectileProperties props) =>
        Projectile.Throw(c, new ProjectilePath.Vector { SpawnWorlPt = from, Direction = -Vector3.UnitY, GravityFactor = 20 }, props);

    /// <summary>In a bow, as high as it is far.</summary>
    /// <param name="height">For each metre of the way.</param>
    public static void Lob(Character c, Vector3 from, Vector3 to, float height, in Projectile.ProjectileProperties props) => Projectile.Throw(
        c, new ProjectilePath.Curve { SpawnWorlPt = from, TargetWorldPt = to, Height = height * Vector3.Distance(from, to) }, props);

    /// <summary>Straight ahead, or hopping along the ground.</summary>
    public static ProjectilePath.Vector BouncingPath(
        Vector3 from, Vector3 direction, float distance, float height, int bounces, float lift, float gravity, bool onlyOverGround)
    {
        var path = new ProjectilePath.Vector { SpawnWorlPt = (from + direction * distance) with { Y = height }, Direction = direction };
        if (bounces > 0)
        {
            path.Direction += Vector3.UnitY * lift;
            (path.BounceCountMax, path.BounceRestitution, path.GravityFactor, path.BounceRequiresGroundTouch) = (bounces, 1, gravity, onlyOverGround);
        }
        return path;
    }

    public static float BouncingLifetime(int bounces) => bounces > 0 ? 0.3f * bounces : 0.22f;

    /// <summary>One roll for a whole shot.</summary>
    public static (double Damage, bool Critted) RollCrit(Character c, double damage)
    {
        var critted = AttackUtils.Roll(c.GetCriticalHitChancePct());
        return (critted ? damage * c.GetCriticalHitMultiplier() : damage, critted);
    }

    public static Vector3 ManualOrForward(Character c) =>
        c.ManualTargetPos.LengthSquared() >= 1e-10f ? GroundDirection(c.Position, c.ManualTargetPos) : c.PhysicsBody.Tm.Forward;
}
