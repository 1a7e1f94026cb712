/*
 * Runs two skills, CravenCleave and Swipe, through one shared routine. Each reads its own config
 * and hands arc, range and a lowest damage to SweepSkill.Sweep. That turns the caster, picks the
 * enemies, waits for contact, hits those still alive and waits out the attack.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>One sweep of fire through all who stood in front when the arm was raised.</summary>
[Skill(SkillType.CravenCleave, Rank = 2, Needs = SkillNeeds.Target)]
public static class CravenCleaveSkill
{
    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget < Config<ConfigSkills.CravenCleave>(SkillType.CravenCleave, chase.Character).Range;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => FaceTarget(c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.CravenCleave>(SkillType.CravenCleave, c);
        // Returns Sweep's iterator, so the config is read at the call and the sweep starts when
        // the routine is advanced.
        return SweepSkill.Sweep(SkillType.CravenCleave, c, ep, config.ConeArcDegrees, config.Range, leastDamage: 0);
    }
}

/// <summary>The same with a claw.</summary>
[Skill(SkillType.Swipe)]
public static class SwipeSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Swipe>(SkillType.Swipe, c);
        // Swipe deals at least 1: a skill damage of 0.4 is raised to 1, which CravenCleave would
        // leave at 0.4.
        return SweepSkill.Sweep(SkillType.Swipe, c, ep, config.ConeArcDegrees, config.Range, leastDamage: 1);
    }
}

static class SweepSkill
{
    public static IEnumerator Sweep(SkillType skill, Character c, SkillExecutionParameters ep, float arcDegrees, float range, double leastDamage)
    {
        // Must come before the search, because the arc lies along the caster's facing.
        FaceOrStand(c, ep.TargetWorldPos);
        var enemies = CurrentRoom.GetEnemyCharactersInFrontalArc(c, arcDegrees, range);
        var (contact, rest) = AttackTiming(c);
        yield return TimeUtil.WaitForFixedSeconds(contact);

        foreach (var enemy in enemies)
        {
            // May have died during the wait.
            if (enemy.IsDead) continue;
            Hit(c, enemy, Math.Max(c.GetSkillDamage(skill), leastDamage), SourceOf(c, skill));
            // Added to what ep already holds, and without the dead who were skipped.
            ep.EnemiesAround++;
        }
        // Told after the hits, so that the count is complete, and also when nobody was hit.
        TellMidpoint(c, skill, ep);
        yield return TimeUtil.WaitForFixedSeconds(rest);
    }
}
