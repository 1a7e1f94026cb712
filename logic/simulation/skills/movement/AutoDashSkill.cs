/*
 * Two dashes that end in a weapon strike, each with its own effects on the victim. PreExecute
 * stores a direction and a force in the execution parameters, and ExecuteRoutine multiplies them
 * into the dash velocity, so it depends on PreExecute having run. The strike follows only if the
 * target came within attack range. The arctic skill borrows the aiming, the reach test, the strike
 * and the closing pause from the first one.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A hero leaps at whom it wants to strike.</summary>
[Skill(SkillType.AutoDash)]
public static class AutoDashSkill
{
    internal const float Pause = 0.2f;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => AimDash(c, ep, Config<ConfigSkills.AutoDash>(SkillType.AutoDash, c).MovementForce);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var hasHit = false;
        // The assignment is also the callback's return value, so hasHit holds the answer of the
        // latest reach test, not of an earlier one.
        yield return Dash(c, ep.MovementDir * ep.MovementForce, Config<ConfigSkills.AutoDash>(SkillType.AutoDash, c).DragPerSecond, (_, _) => hasHit = IsInReach(c));
        if (!hasHit) yield break;

        StrikeWithWeapon(c, SkillType.AutoDash);
        if (c.TargetCharacter is { } target && c.Has(PerkType.AutoDashUpgradeStun))
        {
            Binder.EventBus.SpecialPerkProcced(c, PerkType.AutoDashUpgradeStun, target.Position, null);
            Binder.BuffSystem.StartBuff(target, new()
            {
                AfflictsCondition = CharacterConditionType.Stun, DurationSeconds = ConfigPerks.GetPerkConfig(PerkType.AutoDashUpgradeStun).DurationSeconds, SourceCharacter = c,
            });
        }
        Stand(c);
        // The blast runs inside this routine and gets parameters of its own, so it does not write
        // into those of the dash.
        yield return IceBlastSkill.Blast(c, new(), instant: true);
        yield return TimeUtil.WaitForFixedSeconds(Pause);
    }

    internal static void AimDash(Character c, SkillExecutionParameters ep, float force)
    {
        // Without a target the hero dashes the way it already faces.
        ep.MovementDir = c.TargetCharacter is { } target ? GroundDirection(c.Position, target.Position) : c.Facing;
        ep.MovementForce = force;
    }

    /// <summary>
    /// Having no target counts as out of reach. StrikeWithWeapon makes no such test itself, so its
    /// callers ask here first.
    /// </summary>
    internal static bool IsInReach(Character c) => c.TargetCharacter != null && Room.CharacterWithinAttackRange(c, c.TargetCharacter);

    internal static void StrikeWithWeapon(Character c, SkillType skill)
    {
        var weapon = c.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon);
        // The equipped weapon's template gives the element of the damage. Without an inventory or
        // a weapon, the source is built from the character instead.
        Hit(c, c.TargetCharacter, c.GetWeaponDamage(), weapon == null ? SourceOf(c, skill) : new() { SkillType = skill, ElementType = weapon.Template.Element });
    }
}

/// <summary>The same, and it freezes.</summary>
[Skill(SkillType.AutoDashArctic)]
public static class AutoDashArcticSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep) =>
        AutoDashSkill.AimDash(c, ep, Config<ConfigSkills.AutoDashArctic>(SkillType.AutoDashArctic, c).MovementForce);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.AutoDashArctic>(SkillType.AutoDashArctic, c);
        // A missing or dead target also makes the callback answer true, not only one within reach.
        yield return Dash(c, ep.MovementDir * ep.MovementForce, config.DragPerSecond, (_, _) => c.TargetCharacter is not { IsDead: false } || AutoDashSkill.IsInReach(c));
        // Since the dash may have ended for either reason, both are tested again. The local target
        // also makes sure that the freeze below goes to the one that was struck.
        if (c.TargetCharacter is not { IsDead: false } target || !AutoDashSkill.IsInReach(c)) yield break;

        AutoDashSkill.StrikeWithWeapon(c, SkillType.AutoDashArctic);
        Stand(c);
        // The strike may have killed it, and only a survivor is frozen.
        if (!target.IsDead)
            Binder.BuffSystem.StartBuff(target, new()
            {
                AfflictsCondition = CharacterConditionType.Frozen, BaseStat1 = BaseStatType.AttacksPerSecond, BaseStat2 = BaseStatType.MovementSpeed,
                Modifier = ConfigConditions.GlobalFrozenCondition.SpeedModifier, DurationSeconds = c.GetAfflictedConditionDuration(CharacterConditionType.Frozen), SourceCharacter = c,
            });
        TellMidpoint(c, SkillType.AutoDashArctic, ep);
        yield return TimeUtil.WaitForFixedSeconds(AutoDashSkill.Pause);
    }
}
