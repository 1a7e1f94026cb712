/*
 * Ties effects to conditions, buffs and gains of health or mana. A condition's effect lasts from
 * its first stack to its last; a buff's effect takes its duration from the time remaining and is
 * stopped before the buff ends. When a buff starts or ends, the auras of its bearer and its source
 * are refreshed as well, since they may depend on it. Gains are short effects lifted to half the
 * height of the head.
 */
using static GameLogic.EffectType;

namespace View;

// What ails somebody or makes him strong, and what he gains.
partial class EffectSystem
{
    const float ChampionBuffSize = 2.25f, GainDuration = 1;

    /// <summary>
    /// Boxed once, so that a gain of mana does not allocate a new object for the number.
    /// </summary>
    static readonly object s_manaGain = 6.66f;

    /// <summary>
    /// The hero's own case for Frozen must stand before the general one, or it would never be
    /// reached.
    /// </summary>
    static EffectType EffectOf(Character c, CharacterConditionType condition) => condition switch
    {
        CharacterConditionType.Charm => Charmed,
        CharacterConditionType.Burning => ConfigConditions.GlobalBurningCondition.EffectType,
        CharacterConditionType.Frozen when c.IsHero => Debuff_Ice_Hero,
        CharacterConditionType.Frozen => ConfigConditions.GlobalFrozenCondition.EffectType,
        CharacterConditionType.Poisoned => ConfigConditions.GlobalPoisonedCondition.EffectType,
        CharacterConditionType.Bleeding => ConfigConditions.GlobalBleedingCondition.EffectType,
        _ => NONE,
    };

    void OnCharacterConditionPushed(Character c, CharacterConditionType conditionType)
    {
        // Further stacks find the count above 1 and add no second effect.
        if (EffectOf(c, conditionType) is var effect and not NONE && c.GetCondition(conditionType).ActiveCount <= 1) PlayEffectFollow(c.PhysicsBody.Tm, effect);
    }

    void OnCharacterConditionPopped(Character c, CharacterConditionType conditionType)
    {
        // Losing one of several stacks leaves the effect running; it stops when none is left.
        if (c.GetCondition(conditionType).ActiveCount < 1) StopFollowEffect(GetFollowParticleSystem(c, EffectOf(c, conditionType)));
    }

    void OnBuffStarted(Character c, Buff buff)
    {
        if (ConfigUi.GetEffectTypeForBuff(buff) is var effect and not NONE)
        {
            // Two buffs may share an effect, so one still playing is stopped first and the new one
            // starts with its own duration.
            StopFollowEffect(GetFollowParticleSystem(c, effect));
            PlayBuff(c, buff, effect);
        }
        RefreshAurasAround(c, buff);
    }

    void PlayBuff(Character c, Buff buff, EffectType effect)
    {
        // Hangs on the view, not on the physics body, so a character without a view shows nothing.
        if (ViewOf(c) is { } view) PlayEffectFollow(view.Transform, effect, buff.TimeRemaining, c.IsChampion ? ChampionBuffSize : 1);
    }

    void OnBuffRefreshed(Character c, Buff buff)
    {
        if (ConfigUi.GetEffectTypeForBuff(buff) is not (var effect and not NONE)) return;

        // A refreshed buff only has its timer set anew, which avoids a visible restart; if the
        // effect is no longer there, it is played again.
        if (GetFollowParticleSystem(c, effect) is { } playing) playing.ManualDurationTimer = buff.TimeRemaining;
        else PlayBuff(c, buff, effect);
    }

    void OnBuffPreEnd(Character c, Buff buff) => StopFollowEffect(GetFollowParticleSystem(c, ConfigUi.GetEffectTypeForBuff(buff)));

    void OnBuffEnded(Character c, Buff buff)
    {
        // Only the end of a buff from LiftDefault leaves a puff at the feet, and only if its
        // bearer still lives.
        if (!c.IsDead && buff.Source.Object != null && buff.Source.Object == ConfigSkills.Instance.LiftDefault) PlayEffectStatic(c.GetGroundLevelWorldPos(), PoofArea);
        RefreshAurasAround(c, buff);
    }

    void RefreshAurasAround(Character c, Buff buff)
    {
        RefreshCharacterAuraEffects(c);
        // The source is skipped when it is the bearer, who has just been refreshed.
        if (buff.SourceCharacter is { } source && source != c) RefreshCharacterAuraEffects(source);
    }

    void OnGameplayBoost(Character c, GameplayBoost boost) => PlayEffectFollow(c.PhysicsBody.Tm, Effect_Boosts);
    void OnGameplayBoostInstantActivation(Character c, GameplayBoostTemplate boost) => PlayEffectFollow(c.PhysicsBody.Tm, Effect_Boosts);

    void PlayGain(Character c, EffectType type, float seconds = -1, object? strength = null) =>
        PlayEffectFollow(c.PhysicsBody.Tm, type, seconds, dynamicParams: strength).FollowLift = c.GetHeadLevelWorldPos().Y / 2;

    void OnCharacterHpGained(Character c, double amount, double initHealth, bool silent)
    {
        // The strength grows with the share of full health gained: 25% gives 0.25 * 20 = 5, and
        // anything below 10% is raised to 2 so that it stays noticeable.
        if (!silent && !c.IsInvisible) PlayGain(c, HpGain, GainDuration, MathF.Max((float)Math.Clamp(amount / c.GetMaxHp(), 0, 1) * 20, 2));
        if (c.Has(PerkType.SetBoreal)) RefreshCharacterAuraEffects(c);
    }

    void OnCharacterManaGained(Character c, int amount, int amountOverflow, bool silent, PerkType fromPerk)
    {
        // Shown only while the mana is still below full when this is called.
        if (amount > 0 && !silent && !c.IsInvisible && c.CurrentManaNormalized < 1) PlayGain(c, ManaRegain, GainDuration, s_manaGain);
    }

    void OnCharacterSpGained(Character c, double amount, bool silent)
    {
        // Dragonscale's aura needs CurrentSp above 0, so a gain may bring it back; this holds for
        // silent gains too.
        if (c.Has(PerkType.SetDragonscale)) RefreshCharacterAuraEffects(c);
    }

    void OnSpecialDungeonModifierProcced(Character c, DungeonModifierType type, Vector3 worldPos, object payload)
    {
        if (type is DungeonModifierType.Badlands or DungeonModifierType.Alchemist) PlayGain(c, HpGainSingle);
    }
}
