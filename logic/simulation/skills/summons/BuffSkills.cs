/*
 * Runs four separate skills that share no state of their own. BlastBuff and Hype collect allies in
 * a borrowed list and start a buff on each, Rage buffs only its caster, and Mark puts an
 * affliction on one enemy. Binder.BuffSystem keeps the buffs; the routines only start or refresh
 * them. Mark needs its PreExecute to run first, since that is where the target is chosen.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>All other supports run faster and hit harder. It costs the caster's life.</summary>
[Skill(SkillType.BlastBuff)]
public static class BlastBuffSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.IsDead) yield break;

        var config = ConfigSkills.Instance.BlastBuffDefault;
        var supports = ListPool<Character>.Get();
        CurrentRoom.GetAllFriendlySupportCharacters(c, supports);
        // A support that still has this buff gets its time renewed instead of a second buff. That
        // works because the config object looked up here is the same one set as Source below.
        foreach (var support in supports)
            if (Binder.BuffSystem.GetBuffFromSource(support, config) is { } buff) Binder.BuffSystem.RefreshBuffDuration(buff, config.BuffDurationSeconds);
            else Binder.BuffSystem.StartBuff(support, new()
            {
                BaseStat1 = BaseStatType.MovementSpeed, BaseStat2 = BaseStatType.WeaponDamage, Modifier = config.BuffModifier,
                DurationSeconds = config.BuffDurationSeconds, Source = new() { Object = config },
            });
        ListPool<Character>.Return(supports);
    }
}

/// <summary>Cheers its friends up: they hit harder and can take more.</summary>
[Skill(SkillType.Hype, Rank = 1, Needs = SkillNeeds.Cooldown)]
public static class HypeSkill
{
    /// <summary>
    /// Kinds of caster not named here, such as heroes, get the default set.
    /// </summary>
    public static ConfigSkills.Hype GetConfig(Character c) => c.CharacterType switch
    {
        CharacterType.Pet => ConfigSkills.Instance.HypeCompanion,
        CharacterType.Champion => ConfigSkills.Instance.HypeBoss,
        CharacterType.Minion => ConfigSkills.Instance.HypeMinion,
        _ => ConfigSkills.Instance.HypeDefault,
    };

    public static bool IsWanted(DefaultChaseState chase) => true;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        Stand(c);
        var friends = ListPool<Character>.Get();
        CurrentRoom.GetFriendlyCharactersWithinRadius(c.Position, config.SharedData.TargetingRange, c, friends);
        // All casters give the same source, HypeDefault, so buffs from a pet and from a champion
        // count as coming from one place. Both stats get the same modifier.
        foreach (var friend in friends)
            Binder.BuffSystem.StartBuff(friend, new()
            {
                BaseStat1 = BaseStatType.WeaponDamage, BaseStat2 = BaseStatType.Hp, Modifier = config.BuffModifier, DurationSeconds = config.BuffDurationSeconds,
                Source = new() { Object = ConfigSkills.Instance.HypeDefault },
            });
        // Given back before the wait, so the list isn't held while other routines run.
        ListPool<Character>.Return(friends);
        yield return WaitPastMidpoint(c, SkillType.Hype, ep, config.WaitDuration);
    }
}

/// <summary>Throws back whoever stands near, and rages for a while.</summary>
[Skill(SkillType.Rage)]
public static class RageSkill
{
    public static ConfigSkills.Rage GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.RageCompanion : c.IsChampion ? ConfigSkills.Instance.RageBoss : ConfigSkills.Instance.RageDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // The strength counts as a fraction: 0.5 makes a buff of 10 seconds last 15.
        var duration = config.BuffDuration * (1 + c.Strength(PerkType.SkillUpgradeRageDuration));
        // Sets skill and duration on each buff of this cast, overwriting what the caller put
        // there.
        void Start(Buff buff)
        {
            (buff.FromSkill, buff.DurationSeconds) = (SkillType.Rage, duration);
            Binder.BuffSystem.StartBuff(c, buff);
        }
        void Raise(BaseStatType stat, int percent) => Start(new() { BaseStat1 = stat, Modifier = percent });

        // Raises no stat. It starts before the cast delay, and as it has the same duration as the
        // bonuses, it ends earlier than they do by that delay.
        Start(new() { SourceCharacter = c });
        Stand(c);
        yield return TimeUtil.WaitForFixedSeconds(config.CastDelay);

        KnockBack(c, config.Radius, config.KnockbackForce);
        var isUpgraded = c.Has(PerkType.SkillUpgradeRagePower);
        // With the perk, both bonuses go into a single buff as a sum. The attack speed and life
        // below come only with the perk.
        Raise(BaseStatType.WeaponDamage, config.BonusModifierWeaponDamage + (isUpgraded ? config.UpgradedBonusModifierWeaponDamage : 0));
        Raise(BaseStatType.SkillDamage, config.BonusModifierSkillDamage);
        Start(new() { AllSkillsCooldownBonus = config.BonusModifierSkillCooldowns });
        if (isUpgraded)
        {
            Raise(BaseStatType.AttacksPerSecond, config.UpgradedBonusModifierAttacksPerSecond);
            Raise(BaseStatType.Hp, config.UpgradedBonusModifierMaxHp);
        }
        TellMidpoint(c, SkillType.Rage, ep);
        yield return TimeUtil.WaitForFixedSeconds(config.PostCastDelay);
    }
}

/// <summary>Marks the strongest enemy in sight, champions and elites before all others.</summary>
[Skill(SkillType.Mark)]
public static class MarkSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // The second search runs only if the first finds no champion or elite. If both fail, the
        // caster keeps the target and facing it had.
        if ((FindTarget(c, requireChampionOrElite: true) ?? FindTarget(c, requireChampionOrElite: false)) is not { } target) return;

        Aim(c, target);
        Face(c, target.Position);
    }

    static Character FindTarget(Character c, bool requireChampionOrElite) => CurrentRoom.GetClosestEnemyCharacterWithHighestLife(
        c.Position, c, lineOfSight: true, Config<ConfigSkills.Mark>(SkillType.Mark, c).MaxRange, requireChampionOrElite);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Checked again here, because the target may have died since PreExecute. A missing or dead
        // target gets no mark, and the skill simply ends.
        if (c.TargetCharacter is { IsDead: false } target) Affliction.Start(CharacterConditionType.Marked, target, c);
        yield break;
    }
}
