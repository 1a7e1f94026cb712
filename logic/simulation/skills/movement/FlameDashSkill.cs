/*
 * Carries the caster from enemy to enemy and strikes after each jump. PreExecute marks the cast as
 * failed when nobody is in range, and ExecuteRoutine then gathers its targets around the closest
 * enemy rather than around the caster, so the chain can reach farther than the radius from where
 * it began. Fuel sets how many jumps it tries, and JumpTo does the moving and turning before the
 * blow falls.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Jumps from enemy to enemy; the more fuel, the more of them.</summary>
[Skill(SkillType.FlameDash)]
public static class FlameDashSkill
{
    const float LandingDistance = 1.85f;

    static ConfigSkills.FlameDash ConfigOf(Character c) => Config<ConfigSkills.FlameDash>(SkillType.FlameDash, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep) =>
        ep.PreExecuteFailed = CurrentRoom.CountEnemyCharactersWithinRadius(c.Position, ConfigOf(c).Radius, lineOfSight: false, c) == 0;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        var center = CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false, withinRadius: config.Radius)?.Position ?? c.Position;
        var enemies = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(center, config.Radius, lineOfSight: false, c);
        ep.EnemiesAround = enemies.Count;
        // Read once, before the first jump, so fuel that changes during the chain doesn't alter
        // its length.
        var jumps = config.TargetCount.Sample(c.CurrentFuelNormalized);
        for (int i = 0, cursor = 0; i < jumps && enemies.Count > 0; i++)
        {
            // Steps before it picks, so of three enemies it takes 1, 2, 0, 1 and so on: the one
            // nearest the centre comes last. With a single enemy left, the remainder is 0 and it
            // strikes the same one again.
            cursor = (cursor + 1) % enemies.Count;
            var target = enemies[cursor];
            if (target.IsDead) continue;

            JumpTo(c, target);
            var damage = SkillDamage(c, SkillType.FlameDash) * (target.Burning.IsActive ? config.BurningDamageMultiplierFactor : 1);
            Hit(c, target, damage, SourceOf(c, SkillType.FlameDash), ep);
            if (target.IsDead)
            {
                enemies.RemoveAt(cursor);
                Aim(c, null);
            }
            TellMidpoint(c, SkillType.FlameDash, ep);
            yield return TimeUtil.WaitForFixedSeconds(config.DelayBetweenTargets);
        }
    }

    static void JumpTo(Character c, Character target)
    {
        Aim(c, target);
        // A random direction along the ground, so it lands on a different side of the target from
        // jump to jump.
        var side = PhysicsUtil.Direction(Vector3.Zero, new(Rand.Range(-1f, 1f), 0, Rand.Range(-1f, 1f)));
        c.PhysicsBody.Tm.Position = CurrentRoom.CalculateNearestEmptySpot(target.Position.ToXzVector3() + side * LandingDistance);
        Face(c, target.Position);
    }
}
