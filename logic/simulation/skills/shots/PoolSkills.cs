/*
 * Throws lobbed projectiles in a fan, one after another, and each is set to leave an area effect
 * where it lands. Two skills share this and differ in projectile, area and settings. Their
 * PreExecute settles the aim point through PoolThrow.Aim, and ExecuteRoutine hands over to
 * PoolThrow.Throw, which reads that point from the same execution parameters. PreExecute must
 * therefore come first, since Throw takes the point's value without a fallback.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Throws frost that stays on the ground, and hurts and slows who stands in it.</summary>
[Skill(SkillType.FrozenPools)]
public static class FrozenPoolsSkill
{
    static ConfigSkills.FrozenPools ConfigOf(Character c) => Config<ConfigSkills.FrozenPools>(SkillType.FrozenPools, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // Serves twice: as the search radius, and as the distance of the aim point when nobody is
        // found.
        var range = ConfigOf(c).TriggerRange;
        PoolThrow.Aim(c, ep, CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: range), range);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // The lambda runs once per projectile with the radius rolled for that one, so skill damage
        // is read anew at each throw.
        return PoolThrow.Throw(SkillType.FrozenPools, c, ep, config, ProjectileType.SkyboundCloneBolt, AreaEffectType.FrozenPool, radius => new FrozenPoolAreaEffect.CustomProperties
        {
            FromSkill = SkillType.FrozenPools, Radius = radius, DamagePerSecond = c.GetSkillDamage(SkillType.FrozenPools),
            DebuffProcChancePerSecond = config.DebuffProcChancePerSecond,
        });
    }
}

/// <summary>Throws webs that hold whoever walks into them.</summary>
[Skill(SkillType.SpiderWeb, Rank = 1)]
public static class SpiderWebSkill
{
    static ConfigSkills.SpiderWeb ConfigOf(Character c) => Config<ConfigSkills.SpiderWeb>(SkillType.SpiderWeb, c);

    /// <summary>
    /// Distance is tested first, so out of range the proc is not even tried.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) =>
        chase.DistanceToTarget <= ConfigOf(chase.Character).TriggerRange && chase.ProcSkillExecution(SkillType.SpiderWeb, 25);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // Searches as far as a projectile can fly, plus 1: speed 10 and lifetime 2 give 21. With
        // nobody in sight there, the closest enemy is taken, seen or not.
        PoolThrow.Aim(c, ep, CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.ProjectileSpeed * config.ProjectileMaxLifetime + 1)
            ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false), config.TriggerRange);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => PoolThrow.Throw(
        SkillType.SpiderWeb, c, ep, ConfigOf(c), ProjectileType.Web, AreaEffectType.Web, static radius => new WebAreaEffect.CustomProperties { FromSkill = SkillType.SpiderWeb, Radius = radius });
}

static class PoolThrow
{
    const float Rest = 0.2f;

    public static void Aim(Character c, SkillExecutionParameters ep, Character enemy, float range)
    {
        // A position that is already set stays. Otherwise the enemy's is used, and without an
        // enemy the point at the given range straight ahead.
        ep.TargetWorldPos ??= enemy?.Position ?? c.Position + c.Facing * range;
        Face(c, ep.TargetWorldPos.Value);
    }

    /// <summary>One after another, in a fan; each leaves something where it lands.</summary>
    /// <param name="leaves">The properties of that, by its radius.</param>
    public static IEnumerator Throw(
        SkillType skill, Character c, SkillExecutionParameters ep, ConfigSkills.IPoolThrow config, ProjectileType type, AreaEffectType left, Func<float, object> leaves)
    {
        var (count, sinceThrow) = (config.ProjectileCount, 0f);
        for (var thrown = 0; thrown < count;)
        {
            sinceThrow += Time.FixedStep;
            // The throws share the cast duration evenly: 3 in 0.6 seconds come 0.2 apart, and the
            // first also waits its 0.2. A duration of zero still gives one throw per fixed step,
            // and a count of zero skips the loop.
            if (sinceThrow >= config.CastDuration / count)
            {
                // Rolled once per throw, so that the danger zone and the effect's own properties
                // agree on the size.
                var radius = config.AreaEffectRadius.GetRandom(App.Binder.EngineRandom);
                var props = Usual(type, skill);
                (props.Damage, props.Speed, props.MaxLifetime) = (c.GetSkillDamage(skill), config.ProjectileSpeed, config.ProjectileMaxLifetime);
                props.RequireGroundTouch = props.ContactsWithGround = props.IgnoreNonGroundContacts = true;
                props.AreaEffectSpawnType = left;
                props.AreaEffectSpawnProperties = new() { MaxLifetime = config.AreaEffectLifetime, DangerZoneRadius = radius, CustomProperties = leaves(radius) };
                var from = ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, ep.TargetWorldPos!.Value);
                // The index is passed before it is raised, so the first landing point gets 0.
                Lob(c, from, LandingPoint(from, ep.TargetWorldPos.Value, config, thrown++), config.ProjectileCurveHeight, props);
                sinceThrow = 0;
            }
            yield return Wait.FixedStep;
        }
        yield return TimeUtil.WaitForFixedSeconds(Rest);
    }

    static Vector3 LandingPoint(Vector3 from, Vector3 aim, ConfigSkills.IPoolThrow config, int index)
    {
        // An arc of 60 with 3 projectiles gives -30, -10 and 10 degrees; the last stays one share
        // short of the edge.
        var angle = config.ProjectileArc / config.ProjectileCount * index - config.ProjectileArc / 2;
        // Only ever shortens the way: a maximum of 0.2 lands it at 80 to 100 percent of the
        // distance.
        var shorter = App.Binder.EngineRandom.Range(0f, config.ProjectileDistanceOffsetVariationMax);
        return (from + Turn(aim - from, angle) * (1 - shorter)).ToXzVector3();
    }
}
