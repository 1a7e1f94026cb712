/*
 * Gives the figure its glow. ApplyFlashColor moves the fade and the hit flash forward, asks GlowOf
 * for the one state that counts, and then switches the flash materials of body and clothes on in
 * that colour, or off when there is none. The body's flash materials are built from the active
 * renderers by InitializeFlashMaterials and have to be rebuilt after the materials change; the
 * clothes keep their own.
 */
namespace View;

// A figure glows in the colour of its state, and flashes white when it is hit.
partial class CharacterView : IFlashable
{
    /// <summary>
    /// HeroFlash weakens the white inside a struck hero: at alpha 1 his inside gets 0.35 and his
    /// edge the full 1, while others are filled with the full white.
    /// </summary>
    const float RimlightPower = 0.7f, HeroFlash = 0.35f, SmokeDuration = 1.8f;

    /// <summary>A boosted hero shines at his edges. Boosts last long, and he shall be seen in what he wears.</summary>
    const float BoostInside = 0.2f, BoostTint = 0.15f, TorchInside = 0.3f;

    static readonly string[] s_neverFlash = ["Shadow", "DropLight", "DungeonLight"];

    static readonly FlashMaterial.ColorProperties
        s_plain = new(Color.Clear),
        s_outline = new(Color.Clear, Color.White),
        s_inSmoke = new(Color.Hex("140e28").WithAlpha(0.5f), Color.Hex("140e28"), Color.Hex("2c2848").WithAlpha(0.75f)),
        s_shadow = new(Color.Hex("c800ff"), Color.Hex("8200ff"), Color.Hex("431660")),
        s_ice = new(Color.Hex("15d8ff"), Color.Hex("15d8ff"), Color.Hex("15d8ff")),
        s_secondForm = new(Color.Clear, ConfigGameplay.FIRE_MATERIAL_INNER_COLOR),
        s_uncharted = new(ConfigGameplay.BADLANDS_UNCHARTED_CHAMPION_MATERIAL_INNER_COLOR, ConfigGameplay.BADLANDS_UNCHARTED_CHAMPION_MATERIAL_OUTER_COLOR),
        s_flame = new(ConfigGameplay.FIRE_MATERIAL_INNER_COLOR, ConfigGameplay.FIRE_MATERIAL_OUTER_COLOR, ConfigGameplay.FIRE_MATERIAL_INNER_COLOR.WithAlpha(0.5f)),
        s_torch = new(ConfigGameplay.FIRE_MATERIAL_INNER_COLOR.WithAlpha(TorchInside), ConfigGameplay.FIRE_MATERIAL_OUTER_COLOR, ConfigGameplay.FIRE_MATERIAL_INNER_COLOR.WithAlpha(TorchInside)),
        s_boost = new(ConfigGameplay.BOOST_MATERIAL_OUTER_COLOR.WithAlpha(BoostInside), ConfigGameplay.BOOST_MATERIAL_INNER_COLOR, ConfigGameplay.BOOST_MATERIAL_INNER_COLOR.WithAlpha(BoostTint)),
        s_burning = new(ConfigGameplay.FIRE_MATERIAL_INNER_COLOR, ConfigGameplay.FIRE_MATERIAL_OUTER_COLOR);

    readonly List<FlashMaterial> m_flashMaterials = [];
    readonly HitFlash m_flash = new();
    bool m_flashMaterialsEnabled;
    float m_smokeUntil;
    float m_alpha = 1, m_wantedAlpha = 1;

    public void InitializeFlashMaterials()
    {
        m_flashMaterials.Clear();
        foreach (var renderer in Renderers)
        {
            var name = renderer.Object.Name;
            // Inactive parts get no flash material, so one shown later glows only after this has
            // run again.
            if (!renderer.Object.ActiveInHierarchy || renderer.SharedMaterials.Length == 0 || renderer.Object.Tag == "Fx" || s_neverFlash.Contains(name)) continue;
            if (name.StartsWith("FireFx") || name.StartsWith("TournamentChampionFx")) continue;
            var flash = new FlashMaterial(renderer, name == "Cloak" ? Shader.FlashTransparent : Shader.Flash);
            foreach (var material in flash.FlashMaterials) material.SetFloat("_RimlightPower", RimlightPower);
            m_flashMaterials.Add(flash);
        }
    }

    public void SetFlashMaterialsEnabled(bool enabled)
    {
        if (enabled == m_flashMaterialsEnabled) return;
        foreach (var flash in m_flashMaterials) flash.SetEnabled(enabled);
        foreach (var worn in m_activeAccessoriesByType.Values)
            foreach (var accessory in worn) accessory.SetFlashMaterialsEnabled(enabled);
        m_flashMaterialsEnabled = enabled;
    }

    public void SetFlashColorProperties(FlashMaterial.ColorProperties props)
    {
        foreach (var flash in m_flashMaterials) flash.SetColorProperties(props);
        foreach (var worn in m_activeAccessoriesByType.Values)
            foreach (var accessory in worn) accessory.SetFlashColorProperties(props);
    }

    /// <summary>Smoke hides all but the outline: that of who threw it is light, those of his foes are dark.</summary>
    void StandInSmoke() => m_smokeUntil = Time.Now + SmokeDuration;

    /// <summary>
    /// The thrower is left out with his whole side, and so are the dead. A foe exactly at the
    /// radius is not reached, as the distance must be less.
    /// </summary>
    void SpreadSmoke(float radius)
    {
        foreach (var other in Shown)
            if (other.Character is { IsDead: false } foe && foe.Team != Character!.Team && PhysicsUtil.DistBetween(foe, Character) < radius) other.StandInSmoke();
    }

    /// <summary>One sees through it, as long as something behind it matters more.</summary>
    public void FadeTo(float alpha) => m_wantedAlpha = alpha;

    void Fade()
    {
        const float Seconds = 0.3f;
        if (m_alpha == m_wantedAlpha) return;

        // Runs at an even pace, 0.3 seconds from 0 to 1: with a step of 0.03 seconds alpha moves
        // by 0.1 at most. The clamp shortens the last step to what is left, so it does not
        // overshoot.
        m_alpha += Math.Clamp(m_wantedAlpha - m_alpha, -Time.RealStep / Seconds, Time.RealStep / Seconds);
        foreach (var flash in m_flashMaterials) flash.SetAlpha(m_alpha);
    }

    void ApplyFlashColor(Character character)
    {
        Fade();
        m_flash.Advance();
        // A figure seen through needs its flash materials even without a glow, so s_plain keeps
        // them on until alpha is back at 1.
        if ((GlowOf(character) ?? (m_alpha < 1 ? s_plain : null)) is not { } glow)
        {
            SetFlashMaterialsEnabled(false);
            return;
        }
        SetFlashMaterialsEnabled(true);
        SetFlashColorProperties(glow);
    }

    /// <summary>The first that applies; null when it looks as always.</summary>
    FlashMaterial.ColorProperties? GlowOf(Character c)
    {
        var isInSmoke = Time.Now < m_smokeUntil;
        // For those not on the heroes' side smoke comes before every other state, unless the hit
        // flash is held. The heroes' side falls through and gets s_outline only when nothing
        // before it applies.
        if (isInSmoke && c.Team != ConfigGameplay.HERO_TEAM && !m_flash.IsHeld) return s_inSmoke;
        if (c.Stunned.IsActive) return new(ConfigGameplay.STUN_MATERIAL_COLOR);
        if (c.IsClone || c.IsCorrupted) return s_shadow;
        if (c.CharacterId == "Support008") return s_ice;
        if (c.IsChampion)
        {
            if (c.ActiveForm >= 1 && c.CharacterId != "GobboRoyalChampion006") return s_secondForm;
            if (GameLogic.Binder.GameState.ActiveDungeon?.Node.IsUncharted() == true) return s_uncharted;
        }
        // Counting buffs first spares the search of the buff system for characters without any.
        // Heroes get the paler inside of s_torch.
        if (c.CharacterId == "SpiderFireChampion001" || c.Buffs.Count > 0 && GameLogic.Binder.BuffSystem.HasBuffFromSkill(c, SkillType.Torchform)) return c.IsHero ? s_torch : s_flame;
        if (c.GameplayBoosts.Count > 0) return s_boost;
        // The && binds tighter than the ||: burning alone is enough, while Rage counts only on a
        // figure that has FireFx.
        if (c.Burning.IsActive || FireFx != null && c.Buffs.Count > 0 && GameLogic.Binder.BuffSystem.HasBuffFromSkill(c, SkillType.Rage)) return s_burning;
        if (c.Bleeding.IsActive) return new(ConfigGameplay.BLEED_MATERIAL_COLOR);
        if (c.Poisoned.IsActive) return new(ConfigGameplay.POISON_MATERIAL_COLOR);
        if (c.Frozen.IsActive) return new(ConfigGameplay.SLOW_MATERIAL_COLOR);
        // A hero is struck all the time, and shall be known all the same: within his edges he keeps his colours.
        if (m_flash.White is { A: > 0 } white) return c.IsHero ? new(white.WithAlpha(white.A * HeroFlash), white) : new(white);
        // Reached in smoke by the heroes' side, and by others while their flash is held but not
        // white.
        if (isInSmoke) return s_outline;
        return c.IsEliteMinion ? new(ConfigGameplay.SHIELD_MATERIAL_COLOR) : null;
    }
}
