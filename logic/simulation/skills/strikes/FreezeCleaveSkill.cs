/*
 * Raises the caster's cleave damage for one attack, then freezes the target and the enemies within
 * cleave range.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>An attack that cleaves as much as any can, and freezes all around.</summary>
[Skill(SkillType.FreezeCleave)]
public static class FreezeCleaveSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => StrikeWith(SkillType.FreezeCleave, c, ep, target => Blow(c, target));

    static IEnumerator Blow(Character c, Character target)
    {
        // The bonus is as large as the balance cap for this stat. It has to end right after the
        // attack, or later attacks would profit too.
        var strength = Strengthen(c, BaseStatType.CleaveDamagePct, App.Binder.DynamicConfig.Balance.StatsCapCleaveDamagePct);
        yield return Attack(c, SkillType.FreezeCleave);
        Binder.BuffSystem.EndBuff(strength);

        if (!target.IsDead) Affliction.Start(CharacterConditionType.Frozen, target, c);
        // The circle lies around the caster and may miss the target, which is therefore frozen
        // separately and skipped here.
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, c.GetCleaveRange(), lineOfSight: false, c))
            if (enemy != target) Affliction.Start(CharacterConditionType.Frozen, enemy, c);
    }
}
