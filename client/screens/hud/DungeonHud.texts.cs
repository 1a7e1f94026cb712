/*
 * Shows words and numbers over the fight, and the loot that rises from the fallen. Damage goes
 * from OnCharacterDealtDamage to ShowDamageCombatText, which picks colour, size and direction;
 * words go through ShowInfoCombatText. Both end in ShowText, which takes a text from the pool, and
 * MoveWhatFloats later moves it and gives it back. Skills bring their own words, which Say shows
 * at the matching cue.
 */
namespace View;

// Numbers of blows, and words for what is worth a word.
partial class DungeonHud
{
    const int TextsAtOnce = 48;

    /// <summary>From the sizes of the table to units of the screen.</summary>
    const float TextScale = 1.45f;
    /// <summary>
    /// Lengths in the world: how far a number is sent along its way, and how far it is pushed to
    /// the left or right.
    /// </summary>
    const float NumberWay = 1.3f, SideWay = 0.5f;
    const int InfoSize = 34;

    /// <summary>Such a share of the hero's life is a blow that he must not overlook.</summary>
    const float HeavyBlow = 0.15f;

    static readonly Color s_ice = Rgb(96, 209, 255), s_hurt = Rgb(255, 70, 60), s_badlyHurt = Rgb(255, 150, 0), s_grey = new(0.5f, 0.5f, 0.5f);

    /// <summary>Lights up the whole screen, and still lets the last blow be seen.</summary>
    static readonly Color s_flash = Color.Hex("ffe6a8").WithAlpha(0.45f);

    HudPool<CombatTextIngame> m_combatTextPool;
    Image m_fullscreenFlash;
    RewardCell m_loot;
    CanvasGroup m_lootGroup;
    Routine? m_lootFlight;

    public void ShowInfoCombatText(Vector3 worldPos, string text, Color color, int fontSize = InfoSize) => ShowText(text, color, fontSize, worldPos, 0.35f, 1, 1);

    public void ShowDamageCombatText(in Hit hit)
    {
        if (hit.Source is { IsSupport: true } && !ConfigUi.SHOW_SUPPORT_DAMAGE_SOURCE_COMBAT_TEXT || hit.Target.IsSupport && !ConfigUi.SHOW_SUPPORT_DAMAGE_TARGET_COMBAT_TEXT) return;

        // A blow of which nothing came through is told by a word: 0 dealt and 40 reduced gives
        // immune, dodge or block. If 10 of 50 come through, the number 10 is shown.
        var isMark = hit.Reduced > 0 && hit.Amount == 0;
        // The hero team's blows take the colour of their element, even when only a word is shown.
        // The other colours are for blows from elsewhere, or without a source.
        var color = hit.Source is { Team: ConfigGameplay.HERO_TEAM } ? (Color)ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[hit.From.ElementType].ColorGameplay
            : isMark ? s_grey : hit.Critted ? s_badlyHurt : s_hurt;
        var text = !isMark ? WriteDamage(hit.Amount) : hit.Immune ? Loca.CombatTextImmune : hit.Dodged ? Loca.CombatTextDodge : Loca.CombatTextBlock;
        // Any critical blow is heavy, and so is one that costs the main hero at least 15 % of his
        // full life: 150 of 1000.
        var isHeavy = hit.Critted || hit.Target.IsMainHero && hit.Amount >= hit.Target.GetMaxHp() * HeavyBlow;
        // An ordinary number has size 36, or 27 for a cleave. ShowText multiplies by 1.45, so 36
        // ends as 52.2.
        var size = (isHeavy ? 55 : 36) * (hit.From.Cleave ? 0.75f : 1);
        var (way, side) = (WayOf(hit), FreeSide(hit.Target));
        // Side is -1, 0 or 1, so this moves the number half a unit left or right as the camera
        // sees it, and not at all for 0.
        way += Binder.RoomView!.RoomCamera.Transform.Right * (side * SideWay);
        var shown = isHeavy ? ShowText(text, color, size, hit.Position, 0.35f, 1.5f, 1.5f, way: way, shakes: true)
            : side == 0 ? ShowText(text, color, size, hit.Position, 0.1f, 0.4f, 4, hit.From.Cleave, way)
            : ShowText(text, color, size * 0.8f, hit.Position, 0, 0.12f, 4, disableBounce: true, way);
        // FreeSide reads both values at the next blow; without them each number would be placed
        // over the target. The result is null when texts are hidden.
        if (shown != null) (shown.Victim, shown.Side) = (hit.Target, side);
    }

    /// <summary>Many quick blows at one take turns: 1 is to his right, 0 over him.</summary>
    int FreeSide(Character target)
    {
        var texts = m_combatTextPool.Shown;
        // The first fresh text found from the end decides. Quick blows thus go 0, 1, -1, 1, -1,
        // and once no text on this target is fresh, the next one starts over him again.
        for (var i = texts.Count - 1; i >= 0; i--)
            if (texts[i].Victim == target && texts[i].IsFresh) return texts[i].Side == 1 ? -1 : 1;
        return 0;
    }

    /// <summary>Out of the fight: a foe's number flies with the blow, the hero's own to the side where nobody strikes him.</summary>
    static Vector3 WayOf(in Hit hit)
    {
        // A buff or a missing source gives no direction. A foe's number then gets no push from
        // here, and the hero's goes left, because a dot product of 0 is not above 0.
        var way = hit.Source is { } source && !hit.From.Buff ? source.Position.XzVector3DirectionTo(hit.Target.Position) : default;
        var right = Binder.RoomView!.RoomCamera.Transform.Right;
        // A blow from the left points to the right, so the hero's number goes right, away from the
        // striker.
        return NumberWay * (!hit.Target.IsHero ? way : Vector3.Dot(way, right) > 0 ? right : -right);
    }

    /// <summary>Over menus, too.</summary>
    public static void ShowMenuCombatText(Vector2 screenPos, string text, float size, Color color, float duration, float speed, CombatTextMenu.AnimationMode mode)
    {
        if (!MarketingModeController.HidesTexts) Binder.ResourceHud.Texts.Show(screenPos, text, size, color, duration, speed, mode);
    }

    public void ShowResourceGainCombatText(Vector2 screenPos, double amount, ResourceType type)
    {
        // Gains are shown only while this HUD is visible, though the text itself is drawn by the
        // resource HUD.
        if (IsVisible)
            ShowMenuCombatText(screenPos, $"+{StringHelpers.MinimizeBigValue(amount)}", 99, ConfigUi.GetResourceTypeVisualConfig(type).Color, 1, 200, CombatTextMenu.AnimationMode.Upwards);
    }

    /// <summary>What an enemy has left behind rises from the place where he fell; nobody knows it yet.</summary>
    public void ShowItemLootAnimation(Reward reward, Vector3 worldPt)
    {
        const float seconds = 1.2f, height = 160;
        m_loot.InitializeWithReward(reward, hideIdentity: true);
        // From pixels to canvas units: 800 pixels at a scale of 2 become 400. It is worked out
        // once, so the reward does not follow the camera while it rises.
        var place = Binder.RoomView!.RoomCamera.ToScreen(worldPt) / Canvas.Of(Transform)!.ScaleFactor;
        Binder.EffectSystem?.PlayEffectStatic(worldPt, EffectType.RewardExplosion);
        m_loot.Object.ActiveSelf = true;
        // There is one loot cell, so new loot takes it over. The old flight must stop, or it would
        // go on moving the cell and switch it off too early.
        StopRoutine(m_lootFlight);
        m_lootFlight = StartRoutine(Rise());

        System.Collections.IEnumerator Rise()
        {
            m_loot.Spring(from: 0);
            yield return Motions.Run(seconds, share =>
            {
                ((RectTransform)m_loot.Transform).AnchoredPosition = place + new Vector2(0, height * share);
                // Stays clear for long and fades late: halfway up, at 80 units, the alpha is still
                // 1 - 0.125 = 0.875.
                m_lootGroup.Alpha = 1 - Easing.InCubic(share);
            });
            m_loot.Object.ActiveSelf = false;
        }
    }

    /// <summary>
    /// Below 1000 the rounded number is written in full, so 999.6 reads 1000. From 1000 on it is
    /// capped first and then shortened; the cap touches only the text, not the damage.
    /// </summary>
    static string WriteDamage(double damage) =>
        damage < 1000 ? SmallNumbers.Write((int)Math.Round(damage)) : StringHelpers.MinimizeBigValue(Math.Min(damage, ConfigUi.COMBAT_TEXT_VISUAL_DAMAGE_CAP));

    CombatTextIngame? ShowText(
        string text, Color color, float size, Vector3 worldPos, float stay, float fadeOut, float speed, bool disableBounce = false, Vector3 way = default, bool shakes = false)
    {
        // Nothing is taken from the pool while the navigation HUD is up or texts are hidden, so
        // callers must expect null.
        if (Binder.NavHud.IsVisible || MarketingModeController.HidesTexts) return null;
        var shown = m_combatTextPool.Take();
        // The scale is applied here alone, so callers pass unscaled sizes.
        shown.Show(text, color, size * TextScale, worldPos + ConfigUi.COMBAT_TEXT_WORLD_OFFSET, stay, fadeOut, speed, disableBounce, way, shakes);
        return shown;
    }

    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    void OnCharacterDealtDamage(Hit hit)
    {
        // Comes before the check for silence, because a silent blow costs life too and must show
        // in the bars.
        RefreshBars(hit.Target, instant: false);
        if (hit.Silent) return;

        if (hit.Pierced && hit.From.PiercePerkType == PerkType.AttackProcTrueStrike) ShowInfoCombatText(hit.Position, Loca.CombatTextPierce.ToUpperLoca(), Rgb(240, 220, 85));
        // The word for piercing comes on top of the number; a blow ignored through a perk gets no
        // number.
        if (hit.IgnoredFrom == PerkType.NONE) ShowDamageCombatText(hit);
    }

    void OnCharacterKilled(Character target, Character? killer, bool critted, DamageSource fromSource)
    {
        RemoveHpIndicator(target);
        if (fromSource.Shatter) ShowInfoCombatText(target.PositionAtTimeOfDeath, Loca.CombatTextShatter.ToUpperLoca(), s_ice);
        // The flash needs a killer, so a king who dies without one falls without it.
        if (target.IsKing && killer != null)
            m_fullscreenFlash.Flash(ConfigUi.CHAMPION_KILL_FLASH_ENTRY_DURATION, ConfigUi.CHAMPION_KILL_FLASH_EXIT_DURATION, ConfigUi.CHAMPION_KILL_ENTRY_EASING, ConfigUi.CHAMPION_KILL_EXIT_EASING);
    }

    void OnSpecialPerkProcced(Character character, PerkType perk, Vector3 worldPos, object payload)
    {
        if (perk == PerkType.HammerKnocker) ShowInfoCombatText(worldPos, Loca.CombatTextHammerKnock.ToUpperLoca(), s_ice);
    }

    void OnCharacterFormChanged(Character character, int currentForm, bool silent)
    {
        if (!silent) ShowInfoCombatText(character.Position, Loca.CombatTextFormChange.ToUpperLoca(), Rgb(255, 50, 255), 48);
    }

    void Say(Cue cue, in Cast cast)
    {
        var caster = cast.Caster;
        // A word without Ahead stands at the caster, and one without a colour takes that of his
        // element. Ahead is measured along his facing.
        foreach (var word in SkillShow.Of(cast.Skill).Words)
            if (word.IsAt(cue, cast))
                ShowInfoCombatText(caster.Position + caster.Facing * (word.Ahead?.Invoke(cast) ?? 0), word.Text, word.Color ?? ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[caster.GetElement()].ColorGameplay);
    }

    void OnSkillActivated(Character character, SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        Say(Cue.Activated, new(character, skill, parameters));
    }

    void OnSkillExecutionMidpoint(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        Say(Cue.Midpoint, new(character, skill, parameters));
        // BlinkVanish hides bars and conditions in phase 1 and shows them in any other. For the
        // two falling skills only the main hero's hp changes: hidden up to phase 2, shown from
        // phase 3.
        if (skill == SkillType.BlinkVanish) SetAllCharacterStateIndicatorsVisibility(character, parameters.Phase != 1);
        else if (skill is SkillType.Frostfall or SkillType.GatheringFall && character.IsMainHero) SetCharacterHpIndicatorVisibility(character, parameters.Phase > 2);
    }

    void OnSkillExecuted(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        Say(Cue.Executed, new(character, skill, parameters));
        // Brings the bar back at the end of any skill of the main hero, whatever phase was
        // reported last.
        if (character.IsMainHero) SetCharacterHpIndicatorVisibility(character, true);
    }

    void OnSkillStopped(Character character, SkillType skill)
    {
        // A skill that is broken off may never reach the phase that shows the bars again, so they
        // are restored here.
        if (skill == SkillType.BlinkVanish) SetAllCharacterStateIndicatorsVisibility(character, true);
        else if (skill is SkillType.Frostfall or SkillType.GatheringFall && character.IsMainHero) SetCharacterHpIndicatorVisibility(character, true);
    }
}
