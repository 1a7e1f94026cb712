/*
 * Strikes the living enemies along a line ahead of the character, pulls the survivors onto it and
 * makes them bleed. The routine turns the character, waits briefly, does all its hits in one step
 * and waits again. A second skill here ends at once without any effect.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Strikes all along a line and draws them onto it.</summary>
[Skill(SkillType.VoidBolt)]
public static class VoidBoltSkill
{
    const float PreWait = 0.1f, PostWait = 0.3f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.VoidBolt>(SkillType.VoidBolt, c);
        var (damage, source) = (SkillDamage(c, SkillType.VoidBolt), SourceOf(c, SkillType.VoidBolt));
        FaceTargetOrStand(c);
        yield return TimeUtil.WaitForFixedSeconds(PreWait);

        TellMidpoint(c, SkillType.VoidBolt, ep);
        // Taken after the wait, so the line starts where the character stands and looks by then.
        var (from, direction) = (c.Position, PhysicsUtil.Direction(default, c.Facing));
        foreach (var enemy in CurrentRoom.GetEnemyCharactersAlongLineSegment(from, direction, config.Range, config.LineRadius, c))
        {
            if (enemy.IsDead) continue;
            // Raised before Hit, which gets the same parameters, so the count includes the enemy
            // being struck.
            ep.EnemiesAround++;
            Hit(c, enemy, damage, source, ep);
            // The hit may have killed it, and the dead are neither pulled nor made to bleed.
            if (enemy.IsDead) continue;

            var onLine = PhysicsUtil.ClosestPointOnLine(enemy.Position, from, from + direction * config.Range);
            // The minus turns the push into a pull: a force of 2 at a distance of 1.5 gives -3.
            AttackUtils.TryPush(enemy, onLine, -config.PullForce * PhysicsUtil.DistBetween(enemy, onLine), Dungeon);
            Binder.BuffSystem.StartBuff(enemy, new Buff
            {
                AfflictsCondition = CharacterConditionType.Bleeding, DurationSeconds = c.GetAfflictedConditionDuration(CharacterConditionType.Bleeding), SourceCharacter = c,
            });
        }
        yield return TimeUtil.WaitForFixedSeconds(PostWait);
    }
}

/// <summary>Perks and costs make it what it is; by itself it does nothing.</summary>
[Skill(SkillType.VoidBlast)]
public static class VoidBlastSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) { yield break; }
}
