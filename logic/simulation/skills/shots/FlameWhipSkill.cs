/*
 * Throws a single flame straight ahead after a short stand, with its reach set by the caster's
 * fuel and enforced through its lifetime.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>One flame straight ahead that reaches farther the fuller the gauge is.</summary>
[Skill(SkillType.FlameWhip)]
public static class FlameWhipSkill
{
    const float PreWait = 0.5f, SpawnDistance = 0.5f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.FlameWhip>(SkillType.FlameWhip, c);
        // Both are read before the wait, so fuel or damage that changes during it makes no
        // difference.
        var (damage, reach) = (SkillDamage(c, SkillType.FlameWhip), config.ProjectileDistanceTraveled.Sample(c.CurrentFuelNormalized));
        Stand(c);
        yield return TimeUtil.WaitForFixedSeconds(PreWait);

        // Read after the wait, so a turn made in the meantime still steers the flame.
        var ahead = c.PhysicsBody.Tm.Forward;
        // The path has no end point; reach over speed gives the lifetime, so 10 at 20 lasts half a
        // second.
        Projectile.Throw(c, new ProjectilePath.Vector { Direction = ahead, SpawnWorlPt = c.Position + ahead * SpawnDistance }, new()
        {
            Type = ProjectileType.FlameWhip,
            ProjectileRadius = config.ProjectileRadius,
            Speed = config.ProjectileSpeed,
            Damage = damage,
            MaxLifetime = reach / config.ProjectileSpeed,
            FromSkill = SkillType.FlameWhip,
        });
    }
}
