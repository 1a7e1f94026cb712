/*
 * Waits out the leap, then damages and stuns either the current target or the enemies in a circle
 * ahead of the caster.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Jumps, and stuns whom it lands on.</summary>
[Skill(SkillType.Klonk)]
public static class KlonkSkill
{
    const float ExtraReach = 0.1f;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => FaceOrStand(c, ep.TargetWorldPos);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Klonk>(SkillType.Klonk, c);
        Stand(c);
        // Whom the landing strikes is decided after this wait, so enemies can leave or enter the
        // area during the leap.
        yield return TimeUtil.WaitForFixedSeconds(config.LeapDuration);

        // If the target is out of reach, the circle below is searched instead, and the first enemy
        // it returns is struck.
        if (config.SingleTargetMode && c.TargetCharacter is { } target && Room.CharacterWithinAttackRange(c, target, ExtraReach))
        {
            Land(c, target);
            yield break;
        }
        // For a facing of length one, a CastDistance of 2 and a radius of 1.5 cover 0.5 to 3.5
        // straight ahead.
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position + c.Facing * config.CastDistance, config.MultiTargetRadius, lineOfSight: false, c))
        {
            Land(c, enemy);
            if (config.SingleTargetMode) break;
        }
    }

    static void Land(Character c, Character target)
    {
        Hit(c, target, SkillDamage(c, SkillType.Klonk), SourceOf(c, SkillType.Klonk));
        Affliction.Start(CharacterConditionType.Stun, target, c);
    }
}
