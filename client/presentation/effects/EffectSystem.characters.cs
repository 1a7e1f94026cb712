/*
 * Plays the effects for a character's arrival, death, removal, revival and sudden move. Small
 * lookups choose the effect from asset, id or family, with NONE for no effect at all. Effects that
 * follow a character hang on its physics body or on its view, so death and view removal end them
 * on both before a last, static effect is played. Spawning and revival finish by refreshing the
 * auras.
 */
using static GameLogic.EffectType;

namespace View;

// How characters come and go.
partial class EffectSystem
{
    const float BossDeathSize = 1.8f;

    static readonly object s_eliteChampion = Color.Hex("ff820080"), s_elite = Color.Hex("00ffff80"), s_decoy = ConfigGameplay.CLONE_DECOY_MATERIAL_COLOR;

    /// <summary>
    /// Null while there is no room view or the character has no view in it, so callers must allow
    /// for both.
    /// </summary>
    static CharacterView? ViewOf(Character character) => Binder.RoomView?.GetCharacterViewForCharacter(character);

    void OnCharacterSpawned(Character c)
    {
        var (ground, body) = (c.GetGroundLevelWorldPos(), c.PhysicsBody.Tm);
        if (ArrivalOf(c) is var arrival and not NONE) PlayEffectStatic(ground, arrival);
        if (c.Asset == CharacterAsset.SkyboundClone) PlayEffectFollow(body, SnowSmoke);
        // A fire that already burns is left alone instead of being set back to its beginning.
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

    /// <summary>
    /// The first match wins. Clones with an arrival of their own must stand above the general clone
    /// case, and a squire that is a clone gets CloneSummon, because its asset is tested only
    /// afterwards.
    /// </summary>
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
        // Clearing between stop and play removes particles left over from the last run, so the
        // effect begins empty.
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
        // && binds tighter than ||: Blast and BlastBuff suppress the effect only when the
        // character killed itself, whereas Escape and GooSplit do so whoever the killer is.
        if (target.IsHero || from.SkillType is SkillType.Escape or SkillType.GooSplit || from.SkillType is SkillType.Blast or SkillType.BlastBuff && target == killer) return;
        // A body sent flying by the killer gets no effect here.
        if (ViewOf(target)?.FliesFrom(killer) == true) return;

        var at = target.GetGroundLevelWorldPos();
        // The effect sits at 0.69 of the killer's head height. For other deaths with a known
        // killer, it is moved away from the killer by FlightWay, unless the target is a champion.
        if (killer != null && from.SkillType == SkillType.FishSnack)
            // It is swallowed.
            at = killer.GetHeadLevelWorldPos() * new Vector3(1, 0.69f, 1);
        else if (killer != null && !target.IsChampion) at += killer.Position.XzVector3DirectionTo(target.Position) * CharacterView.FlightWay;
        // Only the general Death effect is coloured; the special ones are played without a colour.
        // A champion that is not a king gets 1.8 times the size.
        if (DeathOf(target) is var death and not NONE)
            PlayEffectStatic(at, death, startSizeMultiplier: target is { IsChampion: true, IsKing: false } ? BossDeathSize : 1, dynamicParams: death == Death ? DeathColorOf(target) : null);
    }

    /// <summary>
    /// Kings are tested first, then pets, so neither reaches the choice by id; a family without an
    /// entry falls back on Death.
    /// </summary>
    static EffectType DeathOf(Character c) => c.IsKing ? Death_Champion : c.IsPet ? NONE : c.CharacterId switch
    {
        "Support008" => FrozenCloneSummon,
        "Support009" or "Support0010" => MonkeyKingCloneSummon,
        "GobboRoyal006" => ConfettiExplosionCarnival,
        _ => ConfigCharacters.DeathEffectPerCharacterFamily.GetValueOrDefault(c.Template.Family, Death),
    };

    /// <summary>
    /// Being a clone or corrupted outweighs the element, and the view's own colour is asked for
    /// only when the template has no element; without a view the result is null.
    /// </summary>
    static object? DeathColorOf(Character c) => c.IsClone || c.IsCorrupted ? s_decoy : c.Template.Element != ElementType.NONE ? ColorOf(c.Template.Element) : ViewOf(c)?.GetColor();

    /// <summary>A champion's body lies there for a while; then it goes up in smoke.</summary>
    internal void OnViewRemoved(CharacterView view)
    {
        // The next character may take over the body in the same moment.
        if (view.Character?.PhysicsBody is { } body) StopAllFollowing(body.Tm, view.Transform);
        // The smoke is for a champion whose view is still visible; other views go without it.
        if (!view.IsVisible || view.Character is not { IsChampion: true } champion) return;

        PlayEffectStatic(view.Transform.Position, Death, dynamicParams: champion.Template.Element != ElementType.NONE ? ColorOf(champion.Template.Element) : view.GetColor());
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk)
    {
        // A boss revived by this perk shows its own effect in addition to the common one.
        if (fromPerk == PerkType.InstantReviveBoss) PlayEffectStatic(character.GetGroundLevelWorldPos(), Richard_Resurrection);
        PlayEffectStatic(character.GetGroundLevelWorldPos(), CharacterRevive);
        // Dead characters have their auras stopped, so they must be started again here, once the
        // character lives.
        RefreshCharacterAuraEffects(character);
    }

    void OnCharacterMoved(Character c, Vector3 target) => PlayEffectStatic(c.GetGroundLevelWorldPos(), Blink);
}
