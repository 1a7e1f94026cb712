/*
 * Runs the Pincushion skill as a timed routine: turn to the target, wait, stab AttackCount times,
 * wait again. The damage is worked out once at the start and shared by the stabs, while Stab looks
 * afresh at who stands in the arc each time. What a stab finds is left in ep, which TellMidpoint
 * receives right after it.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A flurry of stabs, all critical, into whoever stands in front at the time of each.</summary>
[Skill(SkillType.Pincushion)]
public static class PincushionSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Pincushion>(SkillType.Pincushion, c);
        ep.Critted = true;
        // The division spreads one multiplied attack over the flurry: 100 damage with a multiplier
        // of 3 and 5 stabs gives 60 a stab. Being computed before the first wait, it ignores later
        // changes to the caster.
        var damage = AttackUtils.CalculateAttackDamage(Dungeon, c, AttackType.Melee, critted: true, null) * config.SharedData.DamageMultiplier / config.AttackCount;
        FaceTargetOrStand(c);
        yield return TimeUtil.WaitForFixedSeconds(config.PreWaitDuration);

        for (var i = 0; i < config.AttackCount; i++)
        {
            Stab(c, ep, config, damage);
            // The first stab reports phase 0 and the later ones phase 1.
            TellMidpoint(c, SkillType.Pincushion, ep, phase: i == 0 ? 0 : 1);
            // Follows the last stab too, so the flurry fills TotalAttackDuration: 1 second and 5
            // stabs give 0.2 each.
            yield return TimeUtil.WaitForFixedSeconds(config.TotalAttackDuration / config.AttackCount);
        }
        yield return TimeUtil.WaitForFixedSeconds(config.PostWaitDuration);
    }

    static void Stab(Character c, SkillExecutionParameters ep, ConfigSkills.Pincushion config, double damage)
    {
        var source = SourceOf(c, SkillType.Pincushion);
        // Starts over with each stab, so the count never adds up across the flurry.
        ep.EnemiesAround = 0;
        foreach (var enemy in CurrentRoom.GetEnemyCharactersInFrontalArc(c, config.ConeArcDegrees, config.Range))
        {
            ep.EnemiesAround++;
            // Keeps the first position found, or one set beforehand, for the rest of the flurry.
            ep.TargetWorldPos ??= enemy.Position;
            // Rolled for each enemy at each stab; the perk goes into a copy of source, so toys are
            // hit with the plain one.
            var (dodgeable, resistable, piercePerk) = AttackUtils.ProcAttackPiercing(c);
            CmdDealDamageToCharacter.ExecuteStatic(
                c, enemy, damage, critted: true, silent: false, blockable: true, dodgeable, resistable, source with { PiercePerkType = piercePerk });
            CountKill(enemy, ep);
            Push(c, enemy, config.KnockbackForcePerAttack);
        }
        foreach (var toy in CurrentRoom.GetToysInFrontalArc(c, config.ConeArcDegrees, config.Range))
        {
            Hit(c, toy, damage, source);
            PushToy(c, toy, config.KnockbackForcePerAttack);
        }
    }
}
