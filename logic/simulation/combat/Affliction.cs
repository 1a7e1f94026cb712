using static App.ConfigConditions;
using static GameLogic.CharacterConditionType;

namespace GameLogic;

/// <summary>Burning, frost and the like as every attack lays them on others: as strong and as long as the attacker makes them.</summary>
static class Affliction
{
    /// <param name="source">May be null.</param>
    /// <param name="duration">In seconds; less than 0 is the usual one.</param>
    /// <param name="from">What lays it on, when that is to know its own again.</param>
    public static void Start(
        CharacterConditionType condition, Character target, Character source, float duration = -1, SkillType fromSkill = SkillType.NONE,
        PerkType fromPerk = PerkType.NONE, object? from = null, string? id = null) =>
        Binder.BuffSystem.StartBuff(target, Create(condition, source, duration, fromSkill, fromPerk, from, id));

    /// <summary>As strong as it is itself, but nobody is to blame.</summary>
    public static void StartOnSelf(CharacterConditionType condition, Character c)
    {
        var buff = Create(condition, c);
        buff.SourceCharacter = null;
        Binder.BuffSystem.StartBuff(c, buff);
    }

    static Buff Create(
        CharacterConditionType condition, Character source, float duration = -1, SkillType fromSkill = SkillType.NONE, PerkType fromPerk = PerkType.NONE,
        object? from = null, string? id = null)
    {
        var speedModifier = condition switch
        {
            Frozen => GlobalFrozenCondition.SpeedModifier,
            Silenced => GlobalSilencedCondition.SpeedModifier,
            Slowed => GlobalSlowedCondition.SpeedModifier,
            _ => 0,
        };
        return new()
        {
            Id = id,
            Source = new() { Object = from },
            AfflictsCondition = condition,
            SourceCharacter = source,
            FromSkill = fromSkill,
            FromPerk = fromPerk,
            DurationSeconds = duration >= 0 ? duration : DurationOf(condition, source),
            DamagePerSecond = DamagePerSecond(condition, source),
            BaseStat1 = speedModifier != 0 ? BaseStatType.AttacksPerSecond : BaseStatType.UNSPECIFIED,
            BaseStat2 = speedModifier != 0 ? BaseStatType.MovementSpeed : BaseStatType.UNSPECIFIED,
            Modifier = speedModifier,
        };
    }

    /// <summary>Renews what already comes from there, so that one thing never afflicts somebody twice.</summary>
    public static void Keep(
        CharacterConditionType condition, Character target, Character source, object from, float duration, SkillType fromSkill = SkillType.NONE, string? id = null)
    {
        if (Binder.BuffSystem.GetBuffFromSource(target, from) is { } buff) Binder.BuffSystem.RefreshBuffDuration(buff, duration);
        else Start(condition, target, source, duration, fromSkill, from: from, id: id);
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
