/*
 * Staggers the target, charges at it with the routine of FishSnackSkill, then pushes and hits it,
 * ending at once if there is no target.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Runs its target down and throws it far away.</summary>
[Skill(SkillType.FishPunch, SameForAll = true, Rank = 3)]
public static class FishPunchSkill
{
    const float Rest = 0.5f;

    /// <summary>
    /// Call this only while the character has a target. A target that is no hero rules the skill
    /// out at any distance.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) =>
        chase.Character.TargetCharacter.IsHero && chase.DistanceToTarget <= Config<ConfigSkills.FishPunch>(SkillType.FishPunch, chase.Character).Range;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter is not { } target) yield break;

        var (config, charge) = (Config<ConfigSkills.FishPunch>(SkillType.FishPunch, c), FishSnackSkill.GetConfig(c));
        // The stagger starts before the charge, so it has to last through both: a charge of 1
        // second and a flight of 0.5 give 1.5.
        Affliction.Start(CharacterConditionType.Staggered, target, c, config.FlightDuration + charge.ChargeDuration);
        yield return FishSnackSkill.ChargeRoutine(c, charge, ep);

        TellMidpoint(c, SkillType.FishPunch, ep);
        Push(c, target, config.KnockbackForce);
        Hit(c, target, SkillDamage(c, SkillType.FishPunch), SourceOf(c, SkillType.FishPunch));
        yield return TimeUtil.WaitForFixedSeconds(Rest);
    }
}
