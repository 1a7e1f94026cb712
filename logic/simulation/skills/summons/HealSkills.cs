/*
 * Four skills that restore health or mana. HealingSpray and Protect gather friends around the
 * caster and heal each by a share of that friend's own maximum. Renewal first moves the caster
 * away from danger and then heals him in ticks, while ManaRestore gives mana to the target it is
 * handed. Between two yields the rest of the simulation can run, so health and positions may have
 * changed when a routine goes on.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Heals the caster and its friends in a cone before it.</summary>
[Skill(SkillType.HealingSpray)]
public static class HealingSpraySkill
{
    const float PostWaitTime = 0.5f;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (ep.TargetWorldPos is { } point) Face(c, point);
        else Stand(c);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.HealingSpray>(SkillType.HealingSpray, c);
        var healed = ListPool<Character>.Get();
        CurrentRoom.GetFriendlyCharactersInFrontalArc(c, config.ConeArcDegrees, config.Range, healed);
        // Added here so that the spray heals the caster along with the friends in the arc.
        healed.Add(c);
        foreach (var friend in healed)
            if (!friend.IsDead) CmdGainHp.ExecuteStatic(friend, friend.GetMaxHp() * config.HealingPct, silent: false);
        // Returned before the wait, so that a routine dropped while waiting doesn't keep the
        // pooled list.
        ListPool<Character>.Return(healed);
        yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }
}

/// <summary>The caster and its friends can take more for a while, and are healed.</summary>
[Skill(SkillType.Protect)]
public static class ProtectSkill
{
    public static ConfigSkills.Protect GetData(Character c) => ConfigSkills.Instance.ProtectDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetData(c);
        Stand(c);
        // A list of its own and not a pooled one, as it must last beyond the yield below. It
        // starts with the caster, and this relies on the query adding to it without clearing it.
        List<Character> shielded = [c];
        CurrentRoom.GetFriendlyCharactersWithinRadius(c.Position, config.SharedData.TargetingRange, c, shielded);
        foreach (var friend in shielded)
            Binder.BuffSystem.StartBuff(friend, new()
            {
                BaseStat1 = BaseStatType.Hp, Modifier = config.BuffModifier, DurationSeconds = config.BuffDurationSeconds, Source = new() { Object = config },
            });
        // The Hp buffs are started a step before the heal, whose amount is read from GetMaxHp
        // afterwards. Turned round, the heal would be reckoned without them.
        yield return Wait.FixedStep;

        foreach (var friend in shielded) CmdGainHp.ExecuteStatic(friend, friend.GetMaxHp() * config.HpGainPct, silent: false);
        yield return WaitPastMidpoint(c, SkillType.Protect, ep, config.CastDuration);
    }
}

/// <summary>Gets away from danger in no time, and heals until it is struck.</summary>
[Skill(SkillType.Renewal, Rank = 11)]
public static class RenewalSkill
{
    /// <summary>
    /// Health is compared as a share of the maximum: with a TriggerHealthPct of 0.3 the skill is
    /// wanted at 30 percent and below.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.Character.CurrentHpNormalized <= Config<ConfigSkills.Renewal>(SkillType.Renewal, chase.Character).TriggerHealthPct;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Renewal>(SkillType.Renewal, c);
        yield return BlinkAway(c, config.BlinkMovementDistance);
        yield return TimeUtil.WaitForFixedSeconds(config.BlinkPostExecuteWaitTime);
        yield return Heal(c, config);
    }

    static IEnumerator BlinkAway(Character c, float distance)
    {
        var danger = c.TargetCharacter ?? CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false);
        // With no danger known, the distances are measured from the caster's own position.
        var (from, way) = (danger?.Position ?? c.Position, c.PhysicsBody.Tm.Forward * distance);
        // Both landing spots are moved to empty ground before they are compared, since a wall can
        // shorten either way. With an enemy 3 ahead and a distance of 5 in the open, ahead lies 2
        // from the enemy and back lies 8, so back wins. A tie goes to back as well.
        var (ahead, back) = (CurrentRoom.CalculateNearestEmptySpot(c.Position + way), CurrentRoom.CalculateNearestEmptySpot(c.Position - way));
        var spot = Vector3.Distance(ahead, from) > Vector3.Distance(back, from) ? ahead : back;

        // Raised while the caster still stands at the old position. CharacterBlinked follows one
        // step after the move.
        Binder.EventBus.CharacterPreBlink(c, spot);
        Stand(c);
        c.PhysicsBody.Tm.Position = spot;
        Face(c, danger?.Position ?? spot);
        yield return Wait.FixedStep;
        Binder.EventBus.CharacterBlinked(c, spot);
    }

    static IEnumerator Heal(Character c, ConfigSkills.Renewal config)
    {
        // Cut to whole ticks: 5 seconds with an interval of 2 give 2 ticks, each worth half of the
        // heal. If the interval is longer than the duration there are none, and the loop below
        // doesn't run.
        var ticks = (int)(config.HealDuration / config.HealTickInterval);
        var (amount, hp, timer) = (c.GetMaxHp() * config.HealPct / ticks, c.CurrentHp, 0f);
        while (ticks > 0 && !(config.HealInterruptOnDamage && c.CurrentHp < hp))
        {
            // Taken anew in each step and before the tick's heal, so the loop condition compares
            // health with the step before and not with the start of the heal.
            hp = c.CurrentHp;
            timer += Time.FixedStep;
            if (timer >= config.HealTickInterval)
            {
                CmdGainHp.ExecuteStatic(c, amount, silent: false);
                (timer, ticks) = (0, ticks - 1);
            }
            yield return Wait.FixedStep;
        }
    }
}

/// <summary>A pet does it for its owner.</summary>
[Skill(SkillType.ManaRestore)]
public static class ManaRestoreSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var percent = Config<ConfigSkills.ManaRestore>(SkillType.ManaRestore, c).ManaGainPct;
        // A missing or dead target gets nothing. The amount is cut to a whole number: 25 percent
        // of 130 is 32.5 and gives 32.
        if (ep.TargetCharacter is { IsDead: false } target) CmdGainMana.ExecuteStatic(target, (int)(percent * 0.01 * target.GetMaxMana()), silent: false, PerkType.NONE);
        yield break;
    }
}
