/*
 * Keeps the auras of a character in line with its perks, sets and state. A table pairs an aura
 * with a function that gives its size or null, and a refresh walks the whole table, starting,
 * updating or stopping the effects accordingly. It is called by handlers that notice a change,
 * such as those for spawning, buffs, revival and equipping. A hero's fire comes last and follows
 * its own rule, which looks at buffs instead of the table.
 */
using static GameLogic.EffectType;

namespace View;

// What surrounds a character for as long as it has the gift, the set or the state that makes it.
partial class EffectSystem
{
    const float FaintAlpha = 21 / 255f;

    /// <summary>Its size at the moment; null while the character doesn't have it.</summary>
    static readonly (EffectType Effect, Func<Character, float?> Size)[] s_auras =
    [
        (Aura_Burn, c => TowerRadius(c, ElementType.Fire)),
        (Aura_Burn_Boss, c => c.IsChampion ? With(c, PerkType.BossAuraBurn) : null),
        (Aura_Ice, c => With(c, PerkType.AuraFreeze, ConfigPerks.AuraFreeze.AuraRadius) ?? Wearing(c, PerkType.SetTibet, ConfigPerks.SetTibet.AuraRadius)
            ?? With(c, PerkType.BossAuraFreeze, ConfigPerks.BossAuras.Radius) ?? TowerRadius(c, ElementType.Frost)),
        (Aura_Poison, c => With(c, PerkType.BossAuraPoison, ConfigPerks.BossAuras.Radius) ?? With(c, PerkType.QuillAura, ConfigPerks.QuillAura.AuraRadius) ?? TowerRadius(c, ElementType.Void)),
        (Aura_Charm, c => Wearing(c, PerkType.SetCraven, ConfigPerks.SetCraven.CharmAuraRadius)),
        (Aura_Harvest, c => With(c, PerkType.BossAuraHarvest, ConfigPerks.BossAuras.Radius)),
        (Aura_HealReduction, c => With(c, PerkType.AuraHealReduction, ConfigPerks.AuraHealReduction.Radius)),
        (Aura_Protection, c => GameLogic.Binder.GameState.ActiveDungeon?.Node.Kind.IsBossEndless == true ? null : With(c, PerkType.BossProtection)),
        (Aura_Pyro, c => Wearing(c, PerkType.SetPyromancer)),
        (Aura_Boreal, c => Wearing(c, PerkType.SetBoreal)),
        (Aura_Tundra, c => Wearing(c, PerkType.SetTundra)),
        (Aura_Thorns, c => Wearing(c, PerkType.SetDreddWarrior)),
        (Aura_Ironclad, c => Wearing(c, PerkType.SetIronclad)),
        (Aura_DamageBonus, c => Wearing(c, PerkType.SetRegal, ConfigPerks.AuraDamageSteal.AuraRadius)),
        (Aura_Dragonscale, c => c.CurrentSp > 0 ? Wearing(c, PerkType.SetDragonscale) : null),
        (Aura_Ignito, c => Wearing(c, PerkType.SetIgnito)),
        (Aura_Vindicator, c => Wearing(c, PerkType.SetVindicator)),
        (Aura_Vindicator2, c => c.Bleeding.IsActive || c.Burning.IsActive || c.Frozen.IsActive || c.Poisoned.IsActive ? Wearing(c, PerkType.SetVindicator) : null),
        (Aura_Chaos, c => Wearing(c, PerkType.SetChaos)),
        (Aura_Grillmaster, c => Wearing(c, PerkType.SetGrillmaster)),
        (Aura_Leviathan, c => Wearing(c, PerkType.SetLeviathan)),
    ];

    /// <summary>
    /// Null, not zero, means absent, so that ?? in the table can fall through to the next perk that
    /// grants the same aura; the first one found sets the size.
    /// </summary>
    static float? With(Character c, PerkType perk, float size = 1) => c.Has(perk) ? size : null;

    /// <summary>As many pieces of the set as it takes.</summary>
    static float? Wearing(Character c, PerkType set, float size = 1) =>
        c.Has(set) && ConfigPerks.GetSetPerkInstanceCount(c, set) >= ConfigPerks.GetSetPerkDuplicateRequirement(set, rank: 1) ? size : null;

    /// <summary>
    /// The modifier is a percentage on top of the base: 25 gives BaseRadius * 125 * 0.01, or 1.25
    /// times the base radius.
    /// </summary>
    static float? TowerRadius(Character c, ElementType element) => c.IsTower && c.GetElement() == element && c.Has(PerkType.TowerAttackAura)
        ? ConfigPerks.TowerAuras.BaseRadius * (c.GetGenericModifierForPerkType(PerkType.TowerAttackAura) + 100) * 0.01f : null;

    public void RefreshCharacterAuraEffects(Character c)
    {
        // A character of none of these kinds gets no aura from here, whatever perks it has.
        if (!(c.IsHero || c.IsSupport || c.IsPet || c.IsChampion || c.IsTower)) return;

        foreach (var (effect, size) in s_auras)
        {
            var radius = size(c);
            // Absent auras are passed on too, because that call is what stops them; the 1 then
            // merely fills the parameter.
            RefreshAuraEffect(c, effect, radius != null, radius ?? 1, color: effect == Aura_Protection && radius != null ? ProtectedColor(c) : null);
        }
        if (c.IsHero && ViewOf(c)?.FireFx is { } fire) RefreshFireOfRage(c, fire);
    }

    /// <summary>
    /// May be called again and again for the same aura. The size is used only when the effect
    /// starts, so one that already plays is not given a new radius; colour, emission rate and lift
    /// are applied on each call that leaves the aura active. A dead character counts as having no
    /// aura.
    /// </summary>
    public void RefreshAuraEffect(
        Character c, EffectType effectType, bool auraActive, float startSizeMultiplier = 1, float emissionRateMultiplier = 1, Color? color = null, float offset = 0)
    {
        var playing = GetFollowParticleSystem(c, effectType);
        if (!auraActive || c.IsDead)
        {
            StopFollowEffect(playing);
            return;
        }
        // An effect that is already there is told to play on, so repeated refreshes do not stack a
        // second one on the character.
        if (playing == null) playing = PlayEffectFollow(c.PhysicsBody.Tm, effectType, startSizeMultiplier: startSizeMultiplier);
        else playing.ParticleSystem.Play();
        if (color != null) playing.SetDynamicParameters(color);
        playing.SetMultipliedEmissionRate(emissionRateMultiplier, includeChildSystems: true);
        playing.FollowLift = offset;
    }

    /// <summary>That of whom it protects.</summary>
    static Color ProtectedColor(Character c)
    {
        // Without a dungeon, a room or a living ally, the character's own element gives the
        // colour.
        var ally = GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom?.GetFirstAliveAlly(c) ?? c;
        return ((Color)ColorOf(ally.GetElement())).WithAlpha(FaintAlpha);
    }

    /// <summary>
    /// Either buff keeps the fire going. It is restarted only once it has died out, so a refresh in
    /// between does not throw away the burning particles, and a fade that has begun is not begun
    /// again.
    /// </summary>
    static void RefreshFireOfRage(Character hero, PoolableParticleSystem fire)
    {
        var buffs = GameLogic.Binder.BuffSystem;
        if (buffs.HasBuffFromSkill(hero, SkillType.Rage) || buffs.HasBuffFromSkill(hero, SkillType.Torchform))
        {
            if (!fire.IsAlive()) Restart(fire);
        }
        else if (fire.IsAlive() && !fire.IsFadingOut()) fire.StopAndFadeOut();
    }

    void OnItemEquipped()
    {
        // The pattern fails on a null at any step, so equipping something outside a running game,
        // or without a hero, changes nothing here.
        if (GameLogic.Binder.GameState is { GameplayRunning: true, ActiveDungeon.PlayerCharacter: { } hero }) RefreshCharacterAuraEffects(hero);
    }
}
