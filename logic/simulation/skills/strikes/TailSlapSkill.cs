/*
 * Delivers a blow at half the pace of an attack, with a stagger at either end of the raised arm.
 * The target is looked up anew at contact: damage needs it in reach, while the push needs only
 * that there is one.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A slow slap that throws back even who has stepped aside.</summary>
[Skill(SkillType.TailSlap, Rank = 1)]
public static class TailSlapSkill
{
    /// <summary>
    /// Stretches the time before and after contact alike: an attack of 1 second with contact at 0.4
    /// becomes 0.8 and 1.2.
    /// </summary>
    public const float DurationAsNormalAttackFactor = 2;

    /// <summary>
    /// Both limits must hold, MaxRange and the attack range with its extra reach.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget < Config<ConfigSkills.TailSlap>(SkillType.TailSlap, chase.Character).MaxRange
        && Room.CharacterWithinAttackRange(chase.Character, chase.Character.TargetCharacter, ExtraReach);

    public static void PreExecute(Character c, SkillExecutionParameters ep) => FaceTarget(c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.TailSlap>(SkillType.TailSlap, c);
        // This first roll has no reach check, and its target may not be the one struck later.
        if (c.TargetCharacter is { } aimedAt) AttackUtils.TryStagger(config.StaggerProcChance, c, aimedAt, Dungeon);
        var (contact, rest) = AttackTiming(c, DurationAsNormalAttackFactor);
        yield return TimeUtil.WaitForFixedSeconds(contact);

        if (c.TargetCharacter is { } target)
        {
            if (Room.CharacterWithinAttackRange(c, target, ExtraReach))
            {
                AttackUtils.TryStagger(config.StaggerProcChance, c, target, Dungeon);
                Hit(c, target, SkillDamage(c, SkillType.TailSlap), SourceOf(c, SkillType.TailSlap));
            }
            // Stands outside the reach check on purpose of the rule above: a target out of reach
            // is still pushed, though unhurt.
            Push(c, target, config.KnockbackForce);
        }
        yield return TimeUtil.WaitForFixedSeconds(rest);
    }
}
