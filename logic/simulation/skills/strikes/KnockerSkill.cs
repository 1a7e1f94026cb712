/*
 * Waits out a leap, strikes the target with an attack that a buff may strengthen, then stuns and
 * panics enemies nearby. ExecuteRoutine runs the sequence and gives up if the target is gone or
 * dead when the leap ends. StunAround goes by the caster's perk upgrades to decide how many
 * besides the target are stunned.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Jumps and strikes with a hammer: the target is stunned, and those around it run.</summary>
[Skill(SkillType.Knocker)]
public static class KnockerSkill
{
    const int OthersStunned = 3;

    public static void PreExecute(Character c, SkillExecutionParameters ep) { }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter is not { } target) yield break;

        var config = Config<ConfigSkills.Knocker>(SkillType.Knocker, c);
        c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        Stand(c);
        yield return TimeUtil.WaitForFixedSeconds(config.LeapDuration);
        // The target from before the leap stays the one to stun. Losing c.TargetCharacter ends the
        // skill, but a change to another does not.
        if (c.TargetCharacter == null || target.IsDead) yield break;

        Binder.EventBus.SpecialPerkProcced(c, PerkType.HammerKnocker, target.Position, null);
        var strength = config.WeaponDamageBonusModifier > 0 ? Strengthen(c, BaseStatType.WeaponDamage, config.WeaponDamageBonusModifier) : null;
        yield return Attack(c, SkillType.Knocker);
        // Ended as soon as the attack is done, so that the bonus serves this blow only.
        if (strength != null) Binder.BuffSystem.EndBuff(strength);

        StunAround(c, target);
        // This radius is separate from the cleave range used for stunning, so an enemy inside both
        // gets both conditions.
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, ConfigPerks.HammerKnocker.PanicRadius, lineOfSight: false, c))
            if (enemy != target) Affliction.Start(CharacterConditionType.Panicked, enemy, c, fromPerk: PerkType.HammerKnocker);
    }

    static void StunAround(Character c, Character target)
    {
        // The second upgrade is tested first, so a caster with both gets the larger number. It
        // sets practically no limit, the first allows 3 others, and the plain perk none.
        var (perk, others) = c.Has(PerkType.HammerKnockerUpgrade2) ? (PerkType.HammerKnockerUpgrade2, int.MaxValue)
            : c.Has(PerkType.HammerKnockerUpgrade1) ? (PerkType.HammerKnockerUpgrade1, OthersStunned)
            : (PerkType.HammerKnocker, 0);
        Affliction.Start(CharacterConditionType.Stun, target, c, fromPerk: perk);
        if (others == 0) return;

        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, c.GetCleaveRange(), lineOfSight: false, c))
        {
            if (enemy == target) continue;
            // The target was skipped before this countdown and uses up no place. From 3, three
            // enemies pass and the fourth meets 0.
            if (others-- == 0) break;
            Affliction.Start(CharacterConditionType.Stun, enemy, c, fromPerk: PerkType.HammerKnocker);
        }
    }
}
