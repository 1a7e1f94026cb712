/*
 * Spawns a random number of squires, one per fixed step, at a set distance from the caster.
 * PreExecute picks the point, turns the caster and leaves the point in ep.TargetWorldPos, where
 * ExecuteRoutine finds it. If ep holds no point, they gather at the caster's own position.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>Squires, on the way to whom the caster wants to strike.</summary>
[Skill(SkillType.SummonGoblins)]
public static class SummonGoblinsSkill
{
    const string SquireId = "Support003";
    const float LifetimeSpread = 6, PostWaitTime = 0.5f;

    static ConfigSkills.SummonGoblins ConfigOf(Character c) => Config<ConfigSkills.SummonGoblins>(SkillType.SummonGoblins, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // The present target comes first, then the closest enemy, even out of sight. With neither,
        // the caster's facing gives the direction.
        var enemy = c.TargetCharacter ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false);
        var direction = GroundDirection(Vector3.Zero, enemy != null ? enemy.Position - c.Position : c.Facing);
        ep.TargetWorldPos = c.Position + direction * ConfigOf(c).CastDistance;
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var (place, lifetime) = (ep.TargetWorldPos ?? c.Position, TemplateOf(SquireId).LimitedLifetimeSeconds);
        for (var left = ConfigOf(c).SummonCount.GetRandom(Rand); left > 0; left--)
        {
            // Searched again for each squire from the same point, as the ones before may have
            // taken the nearest spot.
            var spot = CurrentRoom.CalculateNearestEmptySpot(place, emptySpotRadius: 0.5f);
            // Each squire's lifetime is up to 6 seconds shorter or longer than the template's, so
            // 30 becomes 24 to 36 and they don't all vanish at once.
            CmdSpawnCharacter.ExecuteStatic(Support(c, SquireId, spot, Rotations.Look(AnyDirection())) with
            {
                LimitedLifetimeSeconds = lifetime + Chance.Range(-LifetimeSpread, LifetimeSpread),
            });
            yield return Wait.FixedStep;
        }
        yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }
}
