/*
 * Turns to the target and hits it once through StrikeTarget, whose callback works out the damage
 * when the blow lands.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A plain blow.</summary>
[Skill(SkillType.MeleeHit, Rank = 8)]
public static class MeleeHitSkill
{
    /// <summary>
    /// At exactly RangeActivate the blow is not yet chosen.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget < Config<ConfigSkills.MeleeHit>(SkillType.MeleeHit, chase.Character).RangeActivate;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => FaceTarget(c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => StrikeTarget(
        c, static (c, target) => Hit(c, target, SkillDamage(c, SkillType.MeleeHit), SourceOf(c, SkillType.MeleeHit)));
}
