/*
 * Sets the durations and strengths of conditions, and the names of buffs that other code refers
 * to. Each condition with fixed numbers has a nested class of constants, and
 * GetAfflictedConditionBaseDuration picks the duration from them by type. A type without a case
 * there gets 0, so a new condition needs both its constants and a case, unless it brings its own
 * duration.
 */
namespace App;

/// <summary>How long burning, frost and the like last, and what they do meanwhile.</summary>
public static class ConfigConditions
{
    /// <summary>
    /// A hero staggers for 0.15 seconds and a monster for 0.25. Staggered has no case in the method
    /// below, which returns 0 for it.
    /// </summary>
    public const float StaggerDurationAgainstHero = 0.15f;
    public const float StaggerDurationAgainstMonsters = 0.25f;

    /// <summary>
    /// Built from the enum without NONE, so new conditions join by themselves.
    /// </summary>
    public static readonly List<CharacterConditionType> AllCharacterConditions =
        LangUtil.GetEnumValuesWithException(CharacterConditionType.NONE);

    /// <summary>For whoever afflicts a condition without a duration of its own. Conditions that always bring one have 0.</summary>
    public static float GetAfflictedConditionBaseDuration(CharacterConditionType conditionType) => conditionType switch
    {
        CharacterConditionType.Burning => GlobalBurningCondition.Duration,
        CharacterConditionType.Confusion => GlobalConfusedCondition.DurationSeconds,
        CharacterConditionType.Frozen or CharacterConditionType.Invulnerable => GlobalFrozenCondition.Duration,
        CharacterConditionType.Panicked => GlobalPanickedCondition.DurationSeconds,
        CharacterConditionType.Poisoned => GlobalPoisonedCondition.Duration,
        CharacterConditionType.Slowed => GlobalSlowedCondition.Duration,
        CharacterConditionType.Stun => GlobalStunCondition.StunDurationSeconds,
        CharacterConditionType.Taunted => GlobalTauntCondition.Duration,
        CharacterConditionType.Silenced => GlobalSilencedCondition.Duration,
        CharacterConditionType.Bleeding => GlobalBleedingCondition.Duration,
        _ => 0,
    };

    public static class GlobalBleedingCondition
    {
        public const float Duration = 3;
        public const EffectType EffectType = GameLogic.EffectType.Debuff_Bleed;
        /// <summary>
        /// Percent of skill damage for each second: over the full 3 seconds, 50 a second comes to
        /// 150. Burning and poison use the same numbers.
        /// </summary>
        public const int SkillDamagePerSecondPct = 50;
    }

    public static class GlobalBurningCondition
    {
        public const float Duration = 3;
        public const EffectType EffectType = GameLogic.EffectType.Debuff_Burn;
        public const int SkillDamagePerSecondPct = 50;
        public const ElementType Element = ElementType.Fire;
    }

    public static class GlobalFrozenCondition
    {
        /// <summary>
        /// Invulnerable takes its base duration from here too, so a change to this value moves both
        /// conditions.
        /// </summary>
        public const float Duration = 4;
        public const EffectType EffectType = GameLogic.EffectType.Debuff_Ice;
        /// <summary>
        /// Negative values slow: -25 here and for silence, against -10 for the slowed condition.
        /// </summary>
        public const int SpeedModifier = -25;
        public const ElementType Element = ElementType.Frost;
    }

    public static class GlobalPoisonedCondition
    {
        public const float Duration = 3;
        public const EffectType EffectType = GameLogic.EffectType.Debuff_Poison;
        public const int SkillDamagePerSecondPct = 50;
        public const ElementType Element = ElementType.Void;
    }

    public static class GlobalConfusedCondition { public const float DurationSeconds = 3; }
    /// <summary>
    /// GetAfflictedConditionBaseDuration has no case for Marked and returns 0, so changing this
    /// value does not change its result.
    /// </summary>
    public static class GlobalMarkedCondition { public const float DurationSeconds = 3; }
    public static class GlobalPanickedCondition { public const float DurationSeconds = 3; }
    public static class GlobalSilencedCondition { public const float Duration = 2; public const int SpeedModifier = -25; }
    /// <summary>
    /// One stack is weak and short, but GetCharacterCondtionBuffStackSizeMax allows 20 of them,
    /// against 3 for frost.
    /// </summary>
    public static class GlobalSlowedCondition { public const float Duration = 1; public const int SpeedModifier = -10; }
    public static class GlobalStunCondition { public const float StunDurationSeconds = 2; }
    public static class GlobalTauntCondition { public const float Duration = 2; }
}

/// <summary>Buffs that rules and screens recognise by name.</summary>
public static class BuffId
{
    /// <summary>
    /// Each constant in this class has its own name as its text. Renaming only the identifier
    /// leaves the text that buffs are recognised by unchanged.
    /// </summary>
    public const string AuraHealReduction = "AuraHealReduction";
    public const string Blackguard = "Blackguard";
    public const string Firewood = "Firewood";
    public const string Lifedrink = "Lifedrink";
    public const string Overheat = "Overheat";
    public const string OvertimePenalty = "OvertimePenalty";
    public const string Plague = "Plague";
    public const string Sprint = "Sprint";
    public const string Stagger = "Stagger";
    public const string Vortex = "Vortex";
    public const string Web = "Web";
    public const string SupportDominance = "SupportDominance";
}
