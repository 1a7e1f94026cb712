namespace View;

/// <summary>While a menu lies over a fight, the fight runs more slowly.</summary>
partial class MenuSystem
{
    bool m_isNavHudShown;

    protected override void OnEnable()
    {
        Hear(ResetAndShowOwnHero, On.GameStateInitialized);
        Hear(OnGameplayStarted, On.GameplayStarted);
        Hear(OnNavHudShown, On.NavHudShown);
        Hear(OnNavHudHidden, On.NavHudHidden);
    }

    void OnNavHudShown() => SetNavHudShown(true);
    void OnNavHudHidden() => SetNavHudShown(false);

    /// <summary>Who looks at the map or at his hero finishes this encounter first; the next one waits for him.</summary>
    void SetNavHudShown(bool isShown)
    {
        m_isNavHudShown = isShown;
        if (GameLogic.Binder.EncounterSystem is { } encounters) encounters.EncountersPaused = isShown;
    }

    void OnGameplayStarted()
    {
        if (ConfigUi.TIME_SLOWDOWN_DURING_MENUS_ENABLED && m_activeMenuStack.Count == 0) GameLogic.Binder.TimeSystem?.GameplaySlowdown(false);
    }

    /// <summary>What is cast for as long as its button is held would go on under the menu, and cost the hero all he has.</summary>
    static void LetGoOfSkills()
    {
        if (GameLogic.Binder.GameState?.ActiveDungeon?.PlayerCharacter is { IsDead: false } hero) CmdStopChannelingSkills.ExecuteStatic(hero);
    }

    void SlowDown(MenuType target)
    {
        if (!ConfigUi.TIME_SLOWDOWN_DURING_MENUS_ENABLED) return;

        var isFightSeen = !m_isNavHudShown && GameLogic.Binder.GameState.ActiveDungeon is { ActiveDungeonSynced: not null, IsDuel: false };
        GameLogic.Binder.TimeSystem?.GameplaySlowdown(isFightSeen && target != MenuType.NONE);
    }
}
