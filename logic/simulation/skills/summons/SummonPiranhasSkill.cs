/*
 * Spawns a set number of piranhas, one per fixed step, around a single place that the caster is
 * turned to. Place and kind are settled before the loop, so the swarm stays together even if the
 * caster moves meanwhile.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>A swarm of piranhas, ahead or where the player points.</summary>
[Skill(SkillType.SummonPiranhas)]
public static class SummonPiranhasSkill
{
    const float SwimmingHeight = 0.2f, PostWaitTime = 0.5f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.SummonPiranhas>(SkillType.SummonPiranhas, c);
        // The aimed point gives only the direction: with a TargetingRange of 6, points 2 and 20
        // away on the same line both lead to the place 6 from the caster.
        var place = ep.TargetWorldPos is { } wanted
            ? c.Position + GroundDirection(c.Position, wanted) * config.SharedData.TargetingRange
            : Ahead(c, config.SummonDistance);
        Face(c, place);

        var id = CharacterSpawningSystem.GetPiranhaId(c);
        for (var i = 0; i < config.SummonCount; i++)
        {
            var spot = CurrentRoom.CalculateNearestEmptySpot(place, emptySpotRadius: 0.5f) with { Y = SwimmingHeight };
            CmdSpawnCharacter.ExecuteStatic(Support(c, id, spot, Rotations.Look(AnyDirection())) with { LimitedLifetimeSeconds = TemplateOf(id).LimitedLifetimeSeconds });
            yield return Wait.FixedStep;
        }
        yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }
}
