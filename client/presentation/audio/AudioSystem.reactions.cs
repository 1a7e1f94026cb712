/*
 * Translates what happens in a fight into sounds. OnEnable binds a handler to each event; most
 * handlers choose a sound and pass it on with a place, volume and pitch. Skills are looked up in
 * SkillShow, whose sounds Play filters by cue and caster. What lasts is not played here: handlers
 * set flags, beam counts or seconds, which PlayLoops reads every frame. Starts and ends therefore
 * have to match, or a loop goes on too long.
 */
using static GameLogic.SkillType;
using static View.AudioGroupType;
using static View.AudioSourceType;

namespace View;

// What one hears of a fight. How skills sound, they say themselves.
partial class AudioSystem
{
    /// <summary>
    /// Seconds between two cries of pain, the share of health from which on he cries, and seconds
    /// between two smashed things.
    /// </summary>
    const float HERO_PAIN_MIN_DELAY = 10, HERO_PAIN_HP_THRESHOLD = 0.5f, DESTRUCTIBLE_MIN_DELAY = 0.1f;

    static readonly PlaybackParameters s_wide = PlaybackParameters.Pitched(0.9f, 1.1f), s_swing = PlaybackParameters.Pitched(0.95f, 1.05f);

    /// <summary>
    /// Times of the last cry and the last smashed thing, compared with Time.Now.
    /// </summary>
    float m_lastPlayerPainTime, m_lastDestructibleTime;

    /// <summary>
    /// Hear takes the handler first for events without arguments and the event first for the
    /// others.
    /// </summary>
    protected override void OnEnable()
    {
        m_lastPlayerPainTime = 0;
        Hear(OnGameStateInitialized, On.GameStateInitialized);
        Hear(On.GameplayLoadingStarted, OnGameplayLoadingStarted);
        Hear(On.GameplayEnded, OnGameplayEnded);
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
        Hear(On.CharacterMeleeAttackStarted, OnCharacterMeleeAttackStarted);
        Hear(On.CharacterMeleeAttackContact, OnCharacterMeleeAttackContact);
        Hear(On.CharacterRangedAttackStarted, OnCharacterRangedAttackStarted);
        Hear(On.CharacterRangedAttackEnded, OnCharacterRangedAttackEnded);
        Hear(On.CharacterRevived, OnCharacterRevived);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);
        Hear(On.SkillExecutionMidpoint, OnSkillExecutionMidpoint);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.SkillStopped, OnSkillStopped);
        Hear(On.BuffStarted, OnBuffStarted);
        Hear(On.ProjectileSpawned, OnProjectileSpawned);
        Hear(On.ProjectileCollided, OnProjectileCollided);
        Hear(On.ToyActivated, OnToyActivated);
        Hear(On.SpecialPerkProcced, OnSpecialPerkProcced);
        Hear(On.BeamSpawned, OnBeamSpawned);
        Hear(On.BeamPreDestroy, OnBeamPreDestroy);
        Hear(On.AreaEffectSpawned, OnAreaEffectSpawned);
        Hear(On.AreaEffectExecutionMidpoint, OnAreaEffectExecutionMidpoint);
        Hear(On.AreaEffectPreDestroy, OnAreaEffectPreDestroy);
        Hear(On.MenuChangeStarted, OnMenuChangeStarted);
        Hear(OnNavHudShown, On.NavHudShown);
        Hear(OnNavHudHidden, On.NavHudHidden);
    }

    /// <summary>The player's own hero is louder than those who came along.</summary>
    static PlaybackParameters Of(Character c) => new() { VolumeMultiplier = c.IsLocalPlayerCharacter ? 1 : 0.5f, FixedWorldPt = c.Position };
    /// <summary>
    /// Sets only the place; volume stays as given, so unlike the overload above it makes no
    /// difference between the player's own hero and others.
    /// </summary>
    static PlaybackParameters Of(Character c, PlaybackParameters how) => how with { FixedWorldPt = c.Position };

    void OnCharacterMeleeAttackStarted(Character source, Character target, bool crit, SkillType fromSkill)
    {
        if (source.IsHero) PlaySfxGrp(SfxGrpGameplay_HeroSwing, Of(source, s_swing));
    }

    void OnCharacterRangedAttackStarted(Character source, Vector3 targetWorldPt, bool crit)
    {
        if (source.IsHero)
        {
            // A cannon makes no swing; its sound comes with the projectile. Without a weapon there
            // is none either.
            if (source.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) is { } weapon && weapon.Template.SubType != ItemSubType.Cannon) PlaySfxGrp(SfxGrpGameplay_HeroSwing, Of(source));
        }
        else if (source.IsSupport && source.Template.RangedProjectileType == ProjectileType.Fireball) PlaySfxGrp(SfxGrpGameplay_SkillFireSentryShot, Of(source, default));
    }

    void OnCharacterMeleeAttackContact(Character source, Vector3 contactWorldPt, bool critted)
    {
        // The condition reads as: a hero, or a support whose asset is one of these two. Other
        // supports have bites and tentacles below, and the rest matter only when they hit the main
        // hero.
        if (source.IsHero || source.IsSupport && source.Asset is CharacterAsset.SquireVuvuzi or CharacterAsset.Vuvuzi) HitByFriend(source, critted);
        else if (source.IsSupport)
        {
            if (source.Asset is CharacterAsset.Piranha or CharacterAsset.PiranhaGold) PlaySfxGrp(SfxGrpGameplay_FishBite, Of(source, default));
            if (source.Asset == CharacterAsset.ShadowTentacle) PlaySfxGrp(SfxGrpGameplay_SkillVoidShadowTentacleAttack, Of(source, default));
        }
        else if (source.TargetCharacter is { IsMainHero: true }) Hurt(source);
    }

    void HitByFriend(Character source, bool critted)
    {
        // Supports sound higher, at 1.22 to 1.44 against 0.92 to 1.08, so their hits stand apart
        // from those of heroes.
        var how = Of(source) with { PitchMin = source.IsSupport ? 1.22f : 0.92f, PitchMax = source.IsSupport ? 1.44f : 1.08f };
        // A critical hit goes before the weapon, and the weapon before the asset; who matches none
        // of them makes no sound.
        if (critted) PlaySfx(SfxGameplay_HeroHitCrit, how);
        else if (source.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) is { } weapon)
            PlaySfxGrp(weapon.Template.SubType is ItemSubType.RangedStaff or ItemSubType.Fists or ItemSubType.Blunt ? SfxGrpGameplay_HeroHitWood : SfxGrpGameplay_HeroHitSword, how);
        else if (source.Asset == CharacterAsset.SquireVuvuzi) PlaySfxGrp(SfxGrpGameplay_HeroHitSword, how);
    }

    void OnCharacterRangedAttackEnded(Character source, Vector3 targetWorldPt)
    {
        if (source.TargetCharacter is { IsMainHero: true }) Hurt(source);
    }

    /// <summary>He cries out now and then, once it becomes serious.</summary>
    void Hurt(Character attacker)
    {
        // After a cry at 100 seconds the next can come only later than 110. Exactly half of his
        // health is already low enough.
        if (Time.Now - m_lastPlayerPainTime <= HERO_PAIN_MIN_DELAY || attacker.TargetCharacter is not { IsHero: true } hero || hero.CurrentHpNormalized > HERO_PAIN_HP_THRESHOLD) return;

        PlaySfxGrp(SfxGrpGameplay_HeroPain, Of(hero, default));
        m_lastPlayerPainTime = Time.Now;
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk)
    {
        // Both lines can apply: a main hero revived by this perk is heard with both sounds.
        if (fromPerk == PerkType.InstantReviveBoss) PlaySfx(SfxGameplay_PetRoosterVoice05);
        if (character.IsMainHero) PlaySfx(SfxUi_Revive);
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        // Who leaves a floor is taken off it like the dead.
        if (target.IsMainHero && GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ENDED)
        {
            // He has one mouth.
            StopAudioGroup(SfxGrpGameplay_HeroPain);
            PlaySfx(SfxGameplay_HeroDeath, Of(target));
        }
        // Only frost that came neither from a weapon nor from a projectile, and at most two at
        // once, since many can die together.
        if (fromSource is { ElementType: ElementType.Frost, Weapon: false, Projectile: false }) PlaySfxGrpLimitPolyphony(SfxGrpGameplay_HeroHitIce, Of(target, default), 2);
    }

    void OnSkillBuildupCompleted(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        if (character == null) return;

        Play(Cue.BuiltUp, character, skill, parameters);
        // The loops belong to the local player's hero alone; others are heard only through the cue
        // above.
        if (!character.IsHero || !character.IsLocalPlayerCharacter) return;

        // Can only switch on, so another skill that completes its build-up leaves a running loop
        // alone.
        m_fireBreathActive |= skill == FlameBreath;
        m_lifedrainActive |= skill == Lifedrain;
    }

    void OnSkillExecutionMidpoint(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        if (character != null) Play(Cue.Midpoint, character, skill, parameters);
    }

    void OnSkillExecuted(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        Play(Cue.Executed, character, skill, parameters);
        // A skill that ran to its end is over just like one that was stopped, so the loop ends in
        // both cases.
        OnSkillStopped(character, skill);
    }

    void Play(Cue cue, Character caster, SkillType skill, SkillExecutionParameters parameters)
    {
        foreach (var sound in SkillShow.Of(skill).Sounds)
            if (sound.OfMonsters != caster.IsHero && sound.IsAt(cue, new(caster, skill, parameters))) Play(sound, caster);
    }

    void Play(SkillSound sound, Character caster)
    {
        // Hero sounds carry their delay and the volume of their caster. Those of monsters get a
        // place only, and the voice of a champion is lowered to 0.6.
        var how = !sound.OfMonsters ? Of(caster) with { DelayMin = sound.Delay, DelayMax = sound.Delay }
            : Of(caster, sound.IsVoice && caster.IsChampion ? PlaybackParameters.Pitched(0.6f, 0.6f) : default);
        // Seconds come first: such a sound is only noted as lasting, and is heard if PlayLoops
        // asks for it. Otherwise a single sound goes before a group, and only the group has a
        // limit.
        if (sound.Seconds > 0) Last(sound.Single, sound.Seconds);
        else if (sound.Single != default) PlaySfx(sound.Single, how);
        else PlaySfxGrpLimitPolyphony(sound.Group, how, sound.AtMost);
    }

    void OnSkillStopped(Character character, SkillType skill)
    {
        if (character is not { IsHero: true, IsLocalPlayerCharacter: true }) return;

        // The counterpart of the build-up: false only for the skill that ended, so stopping
        // another one does not silence this loop.
        m_fireBreathActive &= skill != FlameBreath;
        m_lifedrainActive &= skill != Lifedrain;
    }

    void OnBuffStarted(Character character, Buff buff)
    {
        // The hidden buff on a hero stands for the whole tornado, so the loop lasts as long as the
        // buff.
        if (buff is { FromSkill: Tornado, IsHidden: true, Character.IsHero: true }) Last(SfxGameplay_SkillFrostTornadoLoop, buff.DurationSeconds);
        else if (buff.AfflictsCondition == CharacterConditionType.Charm) PlaySfx(SfxGameplay_SkillCharm, Of(character, default));
    }

    void OnSpecialPerkProcced(Character character, PerkType perk, Vector3 worldPos, object payload)
    {
        if (perk == PerkType.SkillUpgradeTorchformPulse && character.IsMainHero) PlaySfxGrp(SfxGrpGameplay_SkillFireTorch, Of(character, s_wide) with { VolumeMultiplier = 0.5f });
    }

    void OnProjectileSpawned(Projectile projectile)
    {
        var (props, from) = (projectile.Properties, s_wide with { FixedWorldPt = projectile.Transform.Position });
        // Weapons count only for projectiles of heroes. All others, and weapons without a case
        // here, go on to the choice by projectile type.
        switch (projectile.OwningCharacter is { IsHero: true } ? props.FromWeaponSubType : ItemSubType.UNSPECIFIED)
        {
            // Staff and cannon are given no place in the world, unlike the pistol.
            case ItemSubType.RangedStaff: PlaySfxGrp(SfxGrpGameplay_HeroAttackFireball); return;
            case ItemSubType.Cannon: PlaySfxGrp(SfxGrpGameplay_HeroAttackCannon); return;
            case ItemSubType.Pistol: PlaySfxGrp(SfxGrpGameplay_HeroAttackGunshot, from); return;
        }
        var sound = props.Type switch
        {
            ProjectileType.Arrow or ProjectileType.TowerArrow or ProjectileType.SkyboundCloneBolt or ProjectileType.SkyboundBolt => SfxGrpGameplay_GobboArrow,
            ProjectileType.BombRotating => SfxGrpGameplay_GobboThrow,
            ProjectileType.Ink => SfxGrpGameplay_BatSpit,
            _ => AudioGroupType.UNSPECIFIED,
        };
        // Volleys are held to two at once per group.
        if (sound != AudioGroupType.UNSPECIFIED) PlaySfxGrpLimitPolyphony(sound, from, 2);
    }

    void OnProjectileCollided(Projectile projectile, Vector3 worldPos, int contactCounter)
    {
        if (projectile.Properties.Type is ProjectileType.BombRotating or ProjectileType.BombStatic or ProjectileType.SiegeBomb)
            PlaySfxGrpLimitPolyphony(SfxGrpGameplay_GobboBomb, s_wide with { FixedWorldPt = worldPos }, 2);
    }

    void OnBeamSpawned(Beam beam)
    {
        // A beam without an owner lands here too, as null does not match the pattern.
        if (beam.OwningCharacter is not { IsHero: true })
        {
            CountBeam(beam, 1);
            return;
        }
        // Other beams of a hero get neither the ignition nor the loop.
        if (!beam.Properties.FromWeapon) return;

        PlaySfx(SfxGameplay_SkillFireBeamIgnite);
        m_fireBeamActive = true;
    }

    void OnBeamPreDestroy(Beam beam)
    {
        // Has to choose exactly as OnBeamSpawned does, so that each count up is followed by one
        // down.
        if (beam.OwningCharacter is not { IsHero: true }) CountBeam(beam, -1);
        else if (beam.Properties.FromWeapon) m_fireBeamActive = false;
    }

    void CountBeam(Beam beam, int change)
    {
        // Without an owner, or with an element not listed, nothing is counted.
        switch (beam.OwningCharacter?.CharacterInstance?.GetElement())
        {
            // Never below 0: StopAllLoopedSfx may reset the count while a beam still exists. Its
            // end would then make -1, and the next beam would only bring the count to 0 and stay
            // silent.
            case ElementType.Fire: m_enemyFireBeamCount = Math.Max(m_enemyFireBeamCount + change, 0); break;
            case ElementType.Frost: m_enemyIceBeamCount = Math.Max(m_enemyIceBeamCount + change, 0); break;
            case ElementType.Void: m_enemyVoidBeamCount = Math.Max(m_enemyVoidBeamCount + change, 0); break;
        }
    }

    void OnAreaEffectSpawned(AreaEffect effect)
    {
        var how = new PlaybackParameters { FixedWorldPt = effect.Transform.Position };
        switch (effect.Type)
        {
            case AreaEffectType.Tornado: PlaySfx(SfxGameplay_SkillFireTornado, how); break;
            // Shares its loop with the hero's tornado; Last keeps the longer of the two times.
            case AreaEffectType.LightningStorm: Last(SfxGameplay_SkillFrostTornadoLoop, effect.GetLifetime()); break;
            case AreaEffectType.TornadoStorm: PlaySfx(SfxGameplay_SkillFireSentryPlace, how); break;
            case AreaEffectType.Vortex or AreaEffectType.Portal: PlaySfxGrp(SfxGrpGameplay_SkillVortexTrap, how); break;
            case AreaEffectType.Bane:
                PlaySfx(SfxGameplay_SkillVoidBaneCast, how);
                // The cast is heard once at its place, the loop for as long as the effect lives.
                Last(SfxGameplay_SkillVoidBaneLoop, effect.GetLifetime());
                break;
            case AreaEffectType.VoidBomb: PlaySfxGrp(SfxGrpGameplay_SkillVoidDarkboltBombCharge, how); break;
            case AreaEffectType.FrozenPool: PlaySfxGrp(SfxGrpGameplay_SpiderWeb, how); break;
        }
    }

    void OnAreaEffectExecutionMidpoint(AreaEffect effect, AreaEffectExecutionParameters parameters)
    {
        if (effect.Type == AreaEffectType.LightningStorm) PlaySfx(SfxGameplay_SkillLightningImpact, new PlaybackParameters { FixedWorldPt = effect.Transform.Position });
        // Renews the time at each midpoint; Last never shortens what is left.
        if (effect.Type == AreaEffectType.Bane) Last(SfxGameplay_SkillVoidBaneLoop, effect.GetLifetime());
    }

    void OnAreaEffectPreDestroy(AreaEffect effect)
    {
        if (effect.Type == AreaEffectType.VoidBomb) PlaySfxGrp(SfxGrpGameplay_SkillVoidDarkboltBombExplode, new PlaybackParameters { FixedWorldPt = effect.Transform.Position });
    }

    void OnToyActivated(Toy toy, Character character, SkillType withSkill)
    {
        // Things smashed by one blow break almost together; within 0.1 seconds only the first is
        // handled.
        if (Time.Now - m_lastDestructibleTime < DESTRUCTIBLE_MIN_DELAY) return;

        // Without a room or a view of the toy the result is null, which falls to the last case and
        // makes no sound.
        var sound = Binder.RoomView?.GetToyViewForToy(toy)?.AssetType switch
        {
            ToyAssetType.Barrel or ToyAssetType.Cache => SfxGrpGameplay_SmashCrate,
            ToyAssetType.Urn => SfxGrpGameplay_SmashPot,
            ToyAssetType.Pumpkin => SfxGrpGameplay_SmashPumpkin,
            _ => AudioGroupType.UNSPECIFIED,
        };
        if (sound != AudioGroupType.UNSPECIFIED) PlaySfxGrpLimitPolyphony(sound, s_wide with { FixedWorldPt = toy.Tm.Position }, 3);
        // Noted whether or not the toy had a sound.
        m_lastDestructibleTime = Time.Now;
    }
}
