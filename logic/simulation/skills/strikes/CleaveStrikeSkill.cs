/*
 * Settles damage and critical hit once for the whole cast, dashes at the closest enemy if it is
 * out of reach, and then hits what stands in a frontal arc. ExecuteRoutine runs these stages in
 * order, with CloseIn moving the caster step by step and Sweep dealing the hits. Sweep counts its
 * hits in ep.EnemiesAround, which ExecuteRoutine reads afterwards to decide on the recoil.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Closes in on the nearest enemy and sweeps through all in front.</summary>
[Skill(SkillType.CleaveStrike)]
public static class CleaveStrikeSkill
{
    const float LeastSpeedSquared = 15, Margin = 0.1f, RecoilBonus = 3, RecoilDuration = 0.1f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.CleaveStrike>(SkillType.CleaveStrike, c);
        ep.Critted = AttackUtils.Roll(c.GetCriticalHitChancePct());
        var damage = c.GetSkillDamage(SkillType.CleaveStrike) * (ep.Critted ? c.GetCriticalHitMultiplier() : 1);

        var enemy = CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: true, withinRadius: config.Range * 2, requireStraightGroundPath: true);
        // With no enemy found, the way is the facing scaled by twice the range, which sends the
        // caster forward all the same.
        var way = enemy != null ? enemy.Position - c.Position : c.Facing * config.Range * 2;
        Face(c, c.Position + way);
        // The margin brings the caster slightly inside its reach: with a range of 3, it dashes
        // when the enemy is more than 2.9 away.
        if (way.Length() > config.Range - Margin)
        {
            TellMidpoint(c, SkillType.CleaveStrike, ep, phase: 0);
            yield return CloseIn(c, GroundDirection(default, way) * config.GapClosingForce, config);
        }
        TellMidpoint(c, SkillType.CleaveStrike, ep, phase: 1);
        yield return TimeUtil.WaitForFixedSeconds(config.AnimationDuration * config.ContactPointNormalized);

        Sweep(c, ep, config, damage);
        // Toys count here too, so a sweep that hits only toys also pushes the caster.
        if (ep.EnemiesAround > 0)
        {
            var recoil = c.PhysicsBody.Tm.Forward * (c.GetKnockback() + RecoilBonus);
            Binder.CommandProcessor.ExecuteCharacterSpecific(c, new CmdPushCharacter(c, recoil, explosion: true));
            yield return TimeUtil.WaitForFixedSeconds(RecoilDuration);
        }
        yield return TimeUtil.WaitForFixedSeconds(config.PostWaitTime);
    }

    /// <summary>
    /// Drag slows the dash until the squared speed is down to 15, a speed of about 3.9. Coming
    /// within reach of c.TargetCharacter ends it sooner; without such a target only the drag does.
    /// </summary>
    static IEnumerator CloseIn(Character c, Vector3 velocity, ConfigSkills.CleaveStrike config)
    {
        while (velocity.LengthSquared() > LeastSpeedSquared && (c.TargetCharacter == null || PhysicsUtil.DistBetween(c, c.TargetCharacter) > config.Range - Margin))
        {
            c.ExternallyControlled = true;
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, velocity, c.Facing);
            PhysicsUtil.ApplyDrag(ref velocity, config.GapClosingDrag, Time.FixedStep);
            yield return Wait.FixedStep;
        }
        Stand(c);
    }

    static void Sweep(Character c, SkillExecutionParameters ep, ConfigSkills.CleaveStrike config, double damage)
    {
        var source = SourceOf(c, SkillType.CleaveStrike);
        var stunChance = c.Has(PerkType.RoaringCleave) ? ConfigPerks.GetPerkConfig(PerkType.RoaringCleave).ProcChance : 0;
        foreach (var enemy in CurrentRoom.GetEnemyCharactersInFrontalArc(c, config.ConeArcDegrees, config.Range))
        {
            // Only the first enemy sets the position, and only if the cast came without one.
            ep.TargetWorldPos ??= enemy.Position;
            ep.EnemiesAround++;
            Hit(c, enemy, damage, source, ep, ep.Critted);
            // The dead are neither stunned nor pushed, but they have already been counted for
            // focus.
            if (enemy.IsDead) continue;

            if (AttackUtils.Roll(stunChance)) Affliction.Start(CharacterConditionType.Stun, enemy, c);
            Push(c, enemy, c.GetKnockback());
        }
        TellMidpoint(c, SkillType.CleaveStrike, ep, phase: 2);
        // Focus must be given before the toys are added to the same counter, or they would pay as
        // well. Three enemies at 5 each give 15.
        if (ep.EnemiesAround > 0) CmdGainFocus.ExecuteStatic(c, ep.EnemiesAround * config.FocusGainOnEnemyHit, PerkType.NONE);
        foreach (var toy in CurrentRoom.GetToysInFrontalArc(c, config.ConeArcDegrees, config.Range))
        {
            ep.EnemiesAround++;
            Hit(c, toy, damage, source);
            PushToy(c, toy, c.GetKnockback());
        }
    }
}
