/*
 * Channels a drain on one enemy without casting a beam: each tick hits the target directly and
 * heals the caster. PreExecute aims at an enemy in range, and ExecuteRoutine gives Channel a
 * lambda that finds a target if there is none, calls Drink and takes mana. The tick count lives in
 * that lambda and only decides which healing numbers are shown.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Channeling;

namespace GameLogic;

/// <summary>Drinks the life of one enemy.</summary>
[Skill(SkillType.Lifedrinker)]
public static class LifedrinkerSkill
{
    /// <summary>The number is shown for one tick of three.</summary>
    const int LoudTick = 3;

    static ConfigSkills.Lifedrinker Config => ConfigSkills.Instance.LifedrinkerDefault;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // A target already in range is kept. If no enemy is found, the cast still goes ahead.
        if (!IsInRange(c) && GetNewTargetCharacter(c) is { } enemy) Aim(c, enemy);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        Stand(c);
        var (ticks, mana) = (0, ManaPerTick(c, SkillType.Lifedrinker));
        yield return Channel(c, SkillType.Lifedrinker, Config.DefaultDuration, () =>
        {
            ticks++;
            // Only a missing target is replaced here. One that has stepped out of range is kept
            // but not drained, and the tick still costs mana.
            if (c.TargetCharacter == null && GetNewTargetCharacter(c) is { } enemy) Aim(c, enemy);
            // The count is raised first, so ticks 3, 6 and 9 show their number.
            if (IsInRange(c)) Drink(c, c.TargetCharacter, ep, isSilent: ticks % LoudTick != 0);
            PayMana(c, ep, mana);
            return !c.IsHero || c.CurrentMana > 0;
        });
    }

    static Character? GetNewTargetCharacter(Character c) => CurrentRoom.GetClosestEnemyCharacterWithinRadius(c.Position, Config.Range, lineOfSight: false, c);
    static bool IsInRange(Character c) => c.TargetCharacter is { } target && PhysicsUtil.DistBetween(c, target) <= Config.Range;

    static void Drink(Character c, Character target, SkillExecutionParameters ep, bool isSilent)
    {
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, c.Velocity, PhysicsUtil.DirectionTo(c, target));
        var interval = TickInterval(SkillType.Lifedrinker);
        var strength = c.CurrentHpNormalized == 1 ? Config.DamageFactorAtFullHealth : 1;
        Hit(c, target, c.GetSkillDamage(SkillType.Lifedrinker) * interval * strength, SourceOf(c, SkillType.Lifedrinker));
        // The dead get no debuff. For the living it outlasts the interval by Grace, so it doesn't
        // lapse just before the next tick renews it.
        if (target.IsDead) ep.KillCount++;
        else RefreshDebuff(c, target, interval + Grace);
        if (c.CurrentHpNormalized < 1) Heal(c, Config.HealthRegenPctPerSecond, interval, isSilent);
    }

    /// <summary>Only marks whom it drinks from.</summary>
    static void RefreshDebuff(Character c, Character target, float duration)
    {
        // Looked up by the same source that StartBuff sets below; if the two differed, each tick
        // would start another buff.
        if (Binder.BuffSystem.GetBuffFromSource(target, BuffId.Lifedrink) is { } buff) Binder.BuffSystem.RefreshBuffDuration(buff, duration);
        else
            Binder.BuffSystem.StartBuff(target, new()
            {
                Id = BuffId.Lifedrink, Source = new() { Object = BuffId.Lifedrink }, FromSkill = SkillType.Lifedrinker, SourceCharacter = c, DurationSeconds = duration,
            });
    }
}
