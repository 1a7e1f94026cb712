/*
 * Gives each fighting character at most one HpIndicator, taken from m_hpIndicatorPool and found
 * again through m_hpIndicators. Spawning, revival and CreateMissingHpIndicators lead to
 * CreateHpIndicator, and death leads to RemoveHpIndicator. The handlers in between look the
 * character up with Find and do nothing for one who has no indicator. MoveWhatFloats then places
 * the indicators and the combat texts together.
 */
namespace View;

// Bars and conditions over the heads of those who fight.
partial class DungeonHud
{
    const string KeeperId = "Support002";
    const int IndicatorsAtOnce = 25;
    const float FaceLevel = 1.25f;

    readonly Dictionary<Character, HpIndicator> m_hpIndicators = new(64);
    HudPool<HpIndicator> m_hpIndicatorPool;

    public void CreateHpIndicator(Character character)
    {
        // A second call for the same character ends here, so spawning, revival and a sweep through
        // the room may overlap. Without the check, Add would throw on the duplicate key, with an
        // indicator already taken from the pool.
        if (character.IsPet || m_hpIndicators.ContainsKey(character) || !GameLogic.Binder.GameState.GameplayRunning) return;

        var indicator = m_hpIndicatorPool.Take();
        // Size, sp bar and offset are settled here once. With a max sp of 0 there is no sp bar,
        // and none appears if sp is gained later, unless the indicator is made again.
        indicator.Initialize(character,
            character.IsChampion ? HpIndicator.HpBarType.Large : HpIndicator.HpBarType.Small,
            character.GetMaxSp() > 0 ? HpIndicator.SpBarType.Small : HpIndicator.SpBarType.None,
            character.IsChampion ? ConfigUi.HP_INDICATOR_WORLD_OFFSET_BOSS : character.IsHero ? ConfigUi.HP_INDICATOR_WORLD_OFFSET_HERO : ConfigUi.HP_INDICATOR_WORLD_OFFSET_DEFAULT);
        // Ordinary foes start with their hp hidden; OnCharacterTargetUpdated shows it once a hero
        // aims at them.
        indicator.SetHpVisibility(character.IsHero || character.IsChampion || character.IsTower || character.Template?.Id == KeeperId);
        m_hpIndicators.Add(character, indicator);
    }

    public void RemoveHpIndicator(Character character)
    {
        if (m_hpIndicators.Remove(character, out var indicator)) m_hpIndicatorPool.Return(indicator);
    }

    public void RefreshHpIndicators(bool instant)
    {
        // RefreshBars must not add indicators, since a dictionary that grows while its keys are
        // walked throws.
        foreach (var character in m_hpIndicators.Keys) RefreshBars(character, instant);
    }

    public void SetCharacterHpIndicatorVisibility(Character character, bool visible) => Find(character)?.SetHpVisibility(visible);

    public void SetAllCharacterStateIndicatorsVisibility(Character character, bool visible)
    {
        Find(character)?.SetHpVisibility(visible);
        Find(character)?.SetConditionVisibility(visible);
    }

    public void HideAllCharacterStateIndicators()
    {
        foreach (var character in m_hpIndicators.Keys) SetAllCharacterStateIndicatorsVisibility(character, false);
    }

    /// <summary>New gear may bring a shield.</summary>
    public void TryRecreatePrimaryHeroHpIndicator()
    {
        // A dead hero is left alone, as OnCharacterRevived makes his indicator when he rises.
        if (!GameLogic.Binder.GameState.GameplayRunning || Hero is not { IsDead: false } hero) return;

        // The old one must go first, or CreateHpIndicator would find it and do nothing.
        RemoveHpIndicator(hero);
        CreateHpIndicator(hero);
    }

    /// <summary>
    /// Null is caught before the lookup, because a dictionary throws on a null key.
    /// </summary>
    HpIndicator? Find(Character? character) => character == null ? null : m_hpIndicators.GetValueOrDefault(character);

    void RefreshBars(Character character, bool instant)
    {
        Find(character)?.RefreshHp(instant);
        Find(character)?.RefreshSp(instant);
    }

    void ClearHpIndicators()
    {
        // Both must be emptied together: a key left behind would lead to an indicator that the
        // pool may already have lent to another.
        m_hpIndicators.Clear();
        m_hpIndicatorPool.ReturnAll();
    }

    void CreateMissingHpIndicators()
    {
        foreach (var character in Dungeon!.ActiveRoom.ActiveCharacters)
            if (!character.IsDead) CreateHpIndicator(character);
    }

    void SetPlayerTeamCharacterStateIndicatorVisibility(bool visible)
    {
        foreach (var character in Dungeon!.ActiveRoom.ActiveCharacters)
            if (character is { IsHero: true, IsDead: false, IsSupport: false, Team: ConfigGameplay.HERO_TEAM }) SetAllCharacterStateIndicatorsVisibility(character, visible);
    }

    void OnCharacterSpawned(Character character)
    {
        // Who spawns while the state is still undetermined gets no indicator here;
        // CreateMissingHpIndicators can supply it later.
        if (Dungeon is { CurrentGameplayState: not GameplayState.UNDETERMINED }) CreateHpIndicator(character);
    }

    /// <summary>Whom a hero strikes shows how he stands, until no hero aims at him any more.</summary>
    void OnCharacterTargetUpdated(Character character, Character? oldTarget)
    {
        if (!character.IsHero) return;

        // By now character.TargetCharacter is the new target, so IsAimedAt counts only those who
        // still aim at the old one. If two heroes strike one foe and one of them turns away, the
        // other is found and the bar stays.
        if (oldTarget is { IsChampion: false, IsHero: false, IsSupport: false, IsTower: false } && !IsAimedAt(oldTarget)) SetCharacterHpIndicatorVisibility(oldTarget, false);
        if (character.TargetCharacter is not { IsSupport: false } target) return;
        // Set at once before it is shown, so that the bar does not slide from an outdated value in
        // full view.
        RefreshBars(target, instant: true);
        SetCharacterHpIndicatorVisibility(target, true);
    }

    static bool IsAimedAt(Character target)
    {
        foreach (var character in Dungeon!.ActiveRoom.ActiveCharacters)
            if (character is { IsHero: true, IsDead: false } && character.TargetCharacter == target) return true;
        return false;
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk)
    {
        // OnCharacterKilled has returned the old indicator, so a new one must exist before its
        // bars can be refreshed.
        CreateHpIndicator(character);
        RefreshBars(character, instant: true);
        if (fromPerk is PerkType.InstantRevive or PerkType.InstantReviveBoss) ShowInfoCombatText(character.Position, Loca.CombatTextInstantRevive.ToUpperLoca(), s_ice);
        else if (fromPerk == PerkType.InstantReviveFuel) ShowInfoCombatText(character.Position, Loca.CombatTextDivineRecovery.ToUpperLoca(), s_ice);
        if (character.IsMainHero) OpenCloseBottomBar(open: true, instant: false);
    }

    void OnCharacterConditionChanged(Character character, CharacterConditionType condition) => Find(character)?.RefreshConditions();
    void OnCharacterHpGained(Character character, double amount, double initHealth, bool silent) => Find(character)?.RefreshHp(instant: false);
    void OnCharacterSpGained(Character character, double amount, bool silent) => Find(character)?.RefreshSp(instant: false);
    void OnSpReseted(Character character) => Find(character)?.RefreshSp(instant: true);
    void OnCharacterBlinked(Character character, Vector3 target) => RefreshBars(character, instant: true);
    void OnCharacterUpgraded(Character character) => RefreshBars(character, instant: true);

    /// <summary>All at once, after figures and camera. Only those move that show something.</summary>
    void MoveWhatFloats()
    {
        var camera = Binder.RoomView!.RoomCamera.Camera;
        // Turns pixels into canvas units: at a scale factor of 2, one pixel is half a unit.
        var (unitsPerPixel, step) = (1 / Canvas.Of(Transform)!.ScaleFactor, Time.Step);
        var indicators = m_hpIndicatorPool.Shown;
        var hero = Binder.RoomView.GetCharacterViewForCharacter(Hero)?.Transform.Position ?? default;
        var heroFace = Binder.RoomView.RoomCamera.ToScreen(hero + Vector3.UnitY * FaceLevel);
        for (var i = 0; i < indicators.Count; i++)
            if (indicators[i].ShowsSomething) indicators[i].Follow(camera, unitsPerPixel, step, heroFace);

        var texts = m_combatTextPool.Shown;
        // Runs backwards, so that returning a finished text does not shift those still to be
        // visited.
        for (var i = texts.Count - 1; i >= 0; i--)
            if (texts[i].Running) texts[i].Follow(Binder.RoomView.RoomCamera, unitsPerPixel, step);
            else m_combatTextPool.Return(texts[i]);
        // A pass of its own, because texts can only keep clear of each other once all have moved
        // and the finished ones are gone.
        for (var i = texts.Count - 1; i >= 0; i--) texts[i].StandClearOf(texts, i, step);
    }
}
