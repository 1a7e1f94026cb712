/*
 * Hits and staggers hostile characters around the caster, pushes friend and foe alike, and does
 * the same to toys without the stagger. GetConfig picks the values by the caster's element.
 * IsWanted and ExecuteRoutine both use it, so the choice of the skill and its effect rest on the
 * same set.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A shock wave that hurts enemies and pushes everybody away.</summary>
[Skill(SkillType.GroundSlam, Rank = 2)]
public static class GroundSlamSkill
{
    public static ConfigSkills.GroundSlam GetConfig(Character c) => c.GetElement() switch
    {
        ElementType.Fire => ConfigSkills.Instance.GroundSlamFire,
        ElementType.Frost => ConfigSkills.Instance.GroundSlamFrost,
        ElementType.Void => ConfigSkills.Instance.GroundSlamVoid,
        _ => ConfigSkills.Instance.GroundSlamDefault,
    };

    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget <= GetConfig(chase.Character).TriggerRange;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        var (damage, source) = (c.GetSkillDamage(SkillType.GroundSlam), SourceOf(c, SkillType.GroundSlam));
        foreach (var other in CurrentRoom.GetCharactersWithinRadius(c.Position, config.Radius))
        {
            if (!other.IsFriendlyTowards(c))
            {
                Hit(c, other, damage, source);
                Affliction.Start(CharacterConditionType.Staggered, other, c, config.StaggerDuration);
                ep.EnemiesAround++;
            }
            // This stands outside the check for friends, so they are pushed without being hurt.
            Push(c, other, config.KnockbackForce);
        }
        Hit(c, CurrentRoom.GetToysWithinRadius(c.Position, config.Radius), damage, source, config.KnockbackForce);
        // Nothing above waits, so the slam happens in one step. This line makes the method an
        // iterator, whose body runs only once the routine is advanced.
        yield break;
    }
}
