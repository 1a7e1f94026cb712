/*
 * Waits, shouts once at everyone in the radius, and waits again. Between the two waits all happens
 * in one step: Frighten marks, staggers and hurts each enemy, toys are pushed, and then the
 * midpoint is told. With ep.SkipAnimation the caster is not made to stand and both waits are left
 * out.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A shout that marks, hurts and staggers all around.</summary>
[Skill(SkillType.Roar)]
public static class RoarSkill
{
    public static ConfigSkills.Roar GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.RoarCompanion : c.IsChampion ? ConfigSkills.Instance.RoarBoss : ConfigSkills.Instance.RoarDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        if (!ep.SkipAnimation)
        {
            Stand(c);
            yield return TimeUtil.WaitForFixedSeconds(config.CastDelay);
        }
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.Radius, lineOfSight: false, c)) Frighten(c, enemy, ep, config);
        foreach (var toy in CurrentRoom.GetToysWithinRadius(c.Position, config.Radius)) PushToy(c, toy, config.KnockbackForce);
        TellMidpoint(c, SkillType.Roar, ep);
        // At zero or below, not even an empty wait is made.
        if (!ep.SkipAnimation && config.PostCastDelay > 0) yield return TimeUtil.WaitForFixedSeconds(config.PostCastDelay);
    }

    static void Frighten(Character c, Character enemy, SkillExecutionParameters ep, ConfigSkills.Roar config)
    {
        // Whoever roars, it is the same mark.
        if (config.MarkedEnabled)
            Affliction.Keep(CharacterConditionType.Marked, enemy, c, ConfigSkills.Instance.RoarDefault, ConfigConditions.GlobalMarkedCondition.DurationSeconds);
        AttackUtils.TryStagger(config.StaggerProcChance, c, enemy, Dungeon);

        var damage = c.GetSkillDamage(SkillType.Roar);
        // Rolled anew for each enemy, so one roar can be critical for some and not for others.
        ep.Critted = AttackUtils.Roll(c.GetCriticalHitChancePct());
        // A damage of 10 with a multiplier of 1.5 becomes 15, and 30 with PhysicalRage.
        if (ep.Critted) damage *= c.GetCriticalHitMultiplier() * (c.Has(PerkType.PhysicalRage) ? 2 : 1);
        Hit(c, enemy, damage, SourceOf(c, SkillType.Roar));
    }
}
