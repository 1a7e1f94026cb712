/*
 * Throws one ball straight ahead that carries a burst radius and knockback. PreExecute turns the
 * caster, and ExecuteRoutine then waits, reads the facing anew and throws along it, so what is
 * fixed beforehand is the look and not a target.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A ball of fire that flies where the caster looks and bursts.</summary>
[Skill(SkillType.Fireball)]
public static class FireballSkill
{
    /// <summary>
    /// The aim distance only gives the throw a direction; how far the ball flies depends on speed
    /// and lifetime.
    /// </summary>
    const float AimDistance = 10, ShortestCast = 0.2f;

    static ConfigSkills.Fireball ConfigOf(Character c) => Config<ConfigSkills.Fireball>(SkillType.Fireball, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // A given point wins, then the most threatening visible enemy, then the closest one even
        // out of sight. The threat search reaches just past the ball's flight: speed 15 and
        // lifetime 2 give 31.
        FaceOrStand(c, ep.TargetWorldPos
            ?? CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.ProjectileSpeed * config.MaxLifetime + 1)?.Position
            ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false)?.Position);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        yield return TimeUtil.WaitForFixedSeconds(config.ProjectileSpawnDelaySeconds);

        var props = Usual(ProjectileType.Fireball, SkillType.Fireball);
        (props.Damage, props.Speed, props.MaxLifetime) = (c.GetSkillDamage(SkillType.Fireball), config.ProjectileSpeed, config.MaxLifetime);
        (props.AreaEffectRadius, props.KnockbackForceOnHit) = (config.ExplosionRadius, config.KnockbackForceOnHit);
        var aim = c.Position + c.Facing * AimDistance;
        // The spawn point may lie beside the body, so the direction is taken from there to the
        // aim, and the ball still crosses the caster's line of sight.
        var from = ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, aim);
        Projectile.Throw(c, new ProjectilePath.Vector { SpawnWorlPt = from, Direction = GroundDirection(from, aim) }, props);
        // Fills the cast up to its shortest length: after a delay of 0.05, another 0.15 seconds.
        yield return TimeUtil.WaitForFixedSeconds(ShortestCast - config.ProjectileSpawnDelaySeconds);
    }
}
