using static GameLogic.EffectType;

namespace View;

// How characters come, suffer, gain and go.
partial class EffectSystem
{
    const float ChampionBuffSize = 2.25f, GainDuration = 1, NearestBlow = 1.1f, BossDeathSize = 1.8f, CriticalSize = 1.9f;

    /// <summary>The player never loses sight of his hero.</summary>
    const float SizeOnHero = 0.6f;

    static readonly object s_eliteChampion = Color.Hex("ff820080"), s_elite = Color.Hex("00ffff80"), s_decoy = ConfigGameplay.CLONE_DECOY_MATERIAL_COLOR, s_manaGain = 6.66f, s_critical = Hue.Gold.Deep;

    static CharacterView? ViewOf(Character character) => Binder.RoomView?.GetCharacterViewForCharacter(character);

    void OnCharacterSpawned(Character c)
    {
        var (ground, body) = (c.GetGroundLevelWorldPos(), c.PhysicsBody.Tm);
        if (ArrivalOf(c) is var arrival and not NONE) PlayEffectStatic(ground, arrival);
        if (c.Asset == CharacterAsset.SkyboundClone) PlayEffectFollow(body, SnowSmoke);
        if (c.Asset == CharacterAsset.MonkeyKingClone && ViewOf(c)?.FireFx is { } fire && !fire.IsAlive()) Restart(fire);
        if (c.IsClone || c.IsCorrupted) PlayEffectFollow(body, VoidSmoke);
        // Elites of a pack stand together, and know each other by their shields.
        if (c is { IsElite: true, IsMinion: false })
        {
            var size = ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, c) * c.Template.TelegraphSize;
            PlayEffectFollow(body, WildEncounterReticule, startSizeMultiplier: size, dynamicParams: c.IsChampion ? s_eliteChampion : s_elite);
        }
        RefreshCharacterAuraEffects(c);
    }

    static EffectType ArrivalOf(Character c) => c.Asset switch
    {
        CharacterAsset.RatCritter or CharacterAsset.RatCritterLunar => CritterSummon,
        CharacterAsset.SolarSentry => SolarSentrySummon,
        CharacterAsset.SkyboundClone => FrozenCloneSummon,
        CharacterAsset.MonkeyKingClone => MonkeyKingCloneSummon,
        _ when c.IsClone => CloneSummon,
        CharacterAsset.SquireVuvuziGreen or CharacterAsset.SquireVuvuziRed => CritterSummon,
        _ => NONE,
    };

    static void Restart(PoolableParticleSystem effect)
    {
        effect.ParticleSystem.Stop();
        effect.ParticleSystem.Clear();
        effect.ParticleSystem.Play();
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        StopAllFollowing(target.PhysicsBody.Tm, ViewOf(target)?.Transform);
        if (fromSource.PerkType == PerkType.Pulverize) PlayEffectStatic(target.GetGroundLevelWorldPos(), ForgingHammer_Hit);
        TryPlayDeathEffect(target, killer, fromSource);
    }

    void TryPlayDeathEffect(Character target, Character killer, DamageSource from)
    {
        if (target.IsHero || from.SkillType is SkillType.Escape or SkillType.GooSplit || from.SkillType is SkillType.Blast or SkillType.BlastBuff && target == killer) return;
        if (ViewOf(target)?.FliesFrom(killer) == true) return;

        var at = target.GetGroundLevelWorldPos();
        if (killer != null && from.SkillType == SkillType.FishSnack)
            // It is swallowed.
            at = killer.GetHeadLevelWorldPos() * new Vector3(1, 0.69f, 1);
        else if (killer != null && !target.IsChampion) at += killer.Position.XzVector3DirectionTo(target.Position) * CharacterView.FlightWay;
        if (DeathOf(target) is var death and not NONE)
            PlayEffectStatic(at, death, startSizeMultiplier: target is { IsChampion: true, IsKing: false } ? BossDeathSize : 1, dynamicParams: death == Death ? DeathColorOf(target) : null);
    }

    static EffectType DeathOf(Character c) => c.IsKing ? Death_Champion : c.IsPet ? NONE : c.CharacterId switch
    {
        "Support008" => FrozenCloneSummon,
        "Support009" or "Support0010" => MonkeyKingCloneSummon,
        "GobboRoyal006" => ConfettiExplosionCarnival,
        _ => ConfigCharacters.DeathEffectPerCharacterFamily.GetValueOrDefault(c.Template.Family, Death),
    };

    static object? DeathColorOf(Character c) => c.IsClone || c.IsCorrupted ? s_decoy : c.Template.Element != ElementType.NONE ? ColorOf(c.Template.Element) : ViewOf(c)?.GetColor();

    /// <summary>A champion's body lies there for a while; then it goes up in smoke.</summary>
    internal void OnViewRemoved(CharacterView view)
    {
        // The next character may take over the body in the same moment.
        if (view.Character?.PhysicsBody is { } body) StopAllFollowing(body.Tm, view.Transform);
        if (!view.IsVisible || view.Character is not { IsChampion: true } champion) return;

        PlayEffectStatic(view.Transform.Position, Death, dynamicParams: champion.Template.Element != ElementType.NONE ? ColorOf(champion.Template.Element) : view.GetColor());
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk)
    {
        if (fromPerk == PerkType.InstantReviveBoss) PlayEffectStatic(character.GetGroundLevelWorldPos(), Richard_Resurrection);
        PlayEffectStatic(character.GetGroundLevelWorldPos(), CharacterRevive);
        RefreshCharacterAuraEffects(character);
    }

    void OnCharacterMoved(Character c, Vector3 target) => PlayEffectStatic(c.GetGroundLevelWorldPos(), Blink);

    // ---- Blows.

    void OnCharacterMeleeAttackContact(Character source, Vector3 contactWorldPos, bool critted)
    {
        if (source.CharacterId == "Support006") PlayBlow(source, contactWorldPos, OnTentacleHit);
        if (source.IsPet) PlayBlow(source, contactWorldPos, OnPetHit, source.GetElement() == ElementType.NONE ? null : ColorOf(source.GetElement()));
        if (!source.IsHero) return;

        if (critted) PlayBlow(source, contactWorldPos, OnWeaponHit, s_critical, CriticalSize);
        PlayBlow(source, contactWorldPos, OnWeaponHit);
        switch (source.CharacterInstance.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.Template.Id)
        {
            case "Weapon021": PlayEffectStatic(contactWorldPos, ForgingHammer_Hit); break;
            case "Weapon022": PlayEffectStatic(contactWorldPos, WhaleKnocker_Hit); break;
        }
    }

    /// <summary>Never on who strikes, however near they stand.</summary>
    void PlayBlow(Character source, Vector3 at, EffectType type, object? color = null, float size = 1)
    {
        var way = at - source.Position;
        var distance = way.Length();
        if (distance < NearestBlow) at = source.Position + (distance < 0.1f ? source.Facing : way / distance) * NearestBlow;
        TurnAs(source, PlayEffectStatic(at + Vector3.UnitY * Raised, type, startSizeMultiplier: size, dynamicParams: color));
    }

    void OnCharacterRangedAttackStarted(Character source, Vector3 targetWorldPt, bool crit)
    {
        if (!source.IsHero || source.CharacterInstance.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) != null) return;

        if (ViewOf(source)?.AccessorySockets?.GetValueOrDefault(AccessorySocketType.WeaponOffhand) is { } hand) PlayEffectFollow(hand, Projectile_Orb_Birth, 0.4f);
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        var (source, target, skill) = (hit.Source, hit.Target, hit.From.SkillType);
        if (source != null)
        {
            if (skill is SkillType.BatDash or SkillType.CravenCleave or SkillType.CravenDash or SkillType.ZombieDash)
                PlayBlow(source, hit.Position, OnWeaponHit, ColorOf(source.GetElement()), target.IsMainHero ? SizeOnHero : 1);
            else if (skill == SkillType.CleaveStrike) PlayBlow(source, target.Position, OnWeaponHit);
        }
        if (target.Has(PerkType.SetBoreal)) RefreshCharacterAuraEffects(target);
    }

    // ---- Conditions and buffs.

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
        if (EffectOf(c, conditionType) is var effect and not NONE && c.GetCondition(conditionType).ActiveCount <= 1) PlayEffectFollow(c.PhysicsBody.Tm, effect);
    }

    void OnCharacterConditionPopped(Character c, CharacterConditionType conditionType)
    {
        if (c.GetCondition(conditionType).ActiveCount < 1) StopFollowEffect(GetFollowParticleSystem(c, EffectOf(c, conditionType)));
    }

    void OnBuffStarted(Character c, Buff buff)
    {
        if (ConfigUi.GetEffectTypeForBuff(buff) is var effect and not NONE)
        {
            StopFollowEffect(GetFollowParticleSystem(c, effect));
            PlayBuff(c, buff, effect);
        }
        RefreshAurasAround(c, buff);
    }

    void PlayBuff(Character c, Buff buff, EffectType effect)
    {
        if (ViewOf(c) is { } view) PlayEffectFollow(view.Transform, effect, buff.TimeRemaining, c.IsChampion ? ChampionBuffSize : 1);
    }

    void OnBuffRefreshed(Character c, Buff buff)
    {
        if (ConfigUi.GetEffectTypeForBuff(buff) is not (var effect and not NONE)) return;

        if (GetFollowParticleSystem(c, effect) is { } playing) playing.ManualDurationTimer = buff.TimeRemaining;
        else PlayBuff(c, buff, effect);
    }

    void OnBuffPreEnd(Character c, Buff buff) => StopFollowEffect(GetFollowParticleSystem(c, ConfigUi.GetEffectTypeForBuff(buff)));

    void OnBuffEnded(Character c, Buff buff)
    {
        if (!c.IsDead && buff.Source.Object != null && buff.Source.Object == ConfigSkills.Instance.LiftDefault) PlayEffectStatic(c.GetGroundLevelWorldPos(), PoofArea);
        RefreshAurasAround(c, buff);
    }

    void RefreshAurasAround(Character c, Buff buff)
    {
        RefreshCharacterAuraEffects(c);
        if (buff.SourceCharacter is { } source && source != c) RefreshCharacterAuraEffects(source);
    }

    void OnGameplayBoost(Character c, GameplayBoost boost) => PlayEffectFollow(c.PhysicsBody.Tm, Effect_Boosts);
    void OnGameplayBoostInstantActivation(Character c, GameplayBoostTemplate boost) => PlayEffectFollow(c.PhysicsBody.Tm, Effect_Boosts);

    // ---- Gains.

    void PlayGain(Character c, EffectType type, float seconds = -1, object? strength = null) =>
        PlayEffectFollow(c.PhysicsBody.Tm, type, seconds, dynamicParams: strength).FollowLift = c.GetHeadLevelWorldPos().Y / 2;

    void OnCharacterHpGained(Character c, double amount, double initHealth, bool silent)
    {
        if (!silent && !c.IsInvisible) PlayGain(c, HpGain, GainDuration, MathF.Max((float)Math.Clamp(amount / c.GetMaxHp(), 0, 1) * 20, 2));
        if (c.Has(PerkType.SetBoreal)) RefreshCharacterAuraEffects(c);
    }

    void OnCharacterManaGained(Character c, int amount, int amountOverflow, bool silent, PerkType fromPerk)
    {
        if (amount > 0 && !silent && !c.IsInvisible && c.CurrentManaNormalized < 1) PlayGain(c, ManaRegain, GainDuration, s_manaGain);
    }

    void OnCharacterSpGained(Character c, double amount, bool silent)
    {
        if (c.Has(PerkType.SetDragonscale)) RefreshCharacterAuraEffects(c);
    }

    void OnSpecialDungeonModifierProcced(Character c, DungeonModifierType type, Vector3 worldPos, object payload)
    {
        if (type is DungeonModifierType.Badlands or DungeonModifierType.Alchemist) PlayGain(c, HpGainSingle);
    }
}
