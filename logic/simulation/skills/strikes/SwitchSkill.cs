/*
 * Waits until the landing point of a jump, reports it, pushes the enemies around and waits out the
 * rest.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Jumps, and throws back all around where it lands.</summary>
[Skill(SkillType.Switch)]
public static class SwitchSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Switch>(SkillType.Switch, c);
        // A jump of 0.8 seconds with a point of 0.75 lands after 0.6 and leaves 0.2.
        var landing = config.JumpDuration * config.JumpHitNormalizedTimePoint;
        yield return TimeUtil.WaitForFixedSeconds(landing);

        TellMidpoint(c, SkillType.Switch, ep);
        // Measured from where the caster is now, after the wait, and without asking for line of
        // sight.
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.Radius, lineOfSight: false, c)) Push(c, enemy, config.KnockbackForce);
        yield return TimeUtil.WaitForFixedSeconds(config.JumpDuration - landing);
    }
}
