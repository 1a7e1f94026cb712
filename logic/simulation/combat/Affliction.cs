using static App.ConfigConditions;
using static GameLogic.CharacterConditionType;

namespace GameLogic;

/// <summary>Burning, frost and the like as every attack lays them on others: as strong and as long as the attacker makes them.</summary>
static class Affliction
{
    /// <param name="source">May be null.</param>
    /// <param name="duration">In seconds; less than 0 is the usual one.</param>
    public static void Start(
        CharacterConditionType condition, Character target, Character source, float duration = -1, SkillType fromSkill = SkillType.NONE,
        PerkType fromPerk = PerkType.NONE)
    {
        var speedModifier = condition switch
        {
            Frozen => GlobalFrozenCondition.SpeedModifier,
            Silenced => GlobalSilencedCondition.SpeedModifier,
            Slowed => GlobalSlowedCondition.SpeedModifier,
            _ => 0,
        };
        Binder.BuffSystem.StartBuff(target, new Buff
        {
            AfflictsCondition = condition,
            SourceCharacter = source,
            FromSkill = fromSkill,
            FromPerk = fromPerk,
            DurationSeconds = duration >= 0 ? duration : DurationOf(condition, source),
            DamagePerSecond = DamagePerSecond(condition, source),
            BaseStat1 = speedModifier != 0 ? BaseStatType.AttacksPerSecond : BaseStatType.UNSPECIFIED,
            BaseStat2 = speedModifier != 0 ? BaseStatType.MovementSpeed : BaseStatType.UNSPECIFIED,
            Modifier = speedModifier,
        });
    }

    static float DurationOf(CharacterConditionType condition, Character source) => condition switch
    {
        Stun or Frozen when source != null => source.GetAfflictedConditionDuration(condition),
        Marked => GlobalMarkedCondition.DurationSeconds,
        _ => GetAfflictedConditionBaseDuration(condition),
    };

    public static double DamagePerSecond(CharacterConditionType condition, Character source)
    {
        var percent = condition switch
        {
            Bleeding => GlobalBleedingCondition.SkillDamagePerSecondPct,
            Burning => GlobalBurningCondition.SkillDamagePerSecondPct,
            Poisoned => GlobalPoisonedCondition.SkillDamagePerSecondPct,
            _ => 0,
        };
        return percent == 0 ? 0 : source == null ? 1 : source.GetSkillDamage(SkillType.NONE) * percent * 0.01;
    }
}
