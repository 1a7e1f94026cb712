/*
 * Decides what the HUD shows during a run and when it is brought up to date. ResetAndShow sets
 * each element up for the dungeon; OnFrame then refreshes the skill buttons every frame and slower
 * matters on a timer. OnGameplayStateChangeStarted opens and closes the panels as the run goes
 * from state to state, and OnGameplayEnded clears up. With a seamless transition the HUD is not
 * hidden in between, so the next ResetAndShow finds it as the last dungeon left it.
 */
namespace View;

static partial class Binder
{
    public static DungeonHud? DungeonHud { get; set; }
}

/// <summary>
/// Lies over a run: the player casts, steers and calls the boss with it, and reads from it how the fight stands. It comes with
/// the run and goes with it.
/// </summary>
public sealed partial class DungeonHud : Component
{
    const int LastSeconds = 5;
    const float SecondsBetweenPulses = 1.6f;

    float m_autoUpdateTimer, m_nextNews, m_nextChestPulse;

    /// <summary>
    /// Read anew at each access and null when no run is active, so callers check it or are handed
    /// the dungeon.
    /// </summary>
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    static Character? Hero => Dungeon?.PlayerCharacter;

    public bool IsVisible => m_root.Object.ActiveSelf;

    [ViewService(ViewStep.Huds)]
    static void Make(Transform parent) => Binder.DungeonHud = ViewContext.CreateHud<DungeonHud>(parent, CanvasOrder.DungeonHud);

    public void ResetAndShow(ActiveDungeon dungeon)
    {
        m_root.Object.ActiveSelf = true;
        m_defeat.Object.ActiveSelf = false;
        // In a seamless transition the overlay, the clouds and the panels stay as they are, or the
        // passage would be seen to break.
        if (!dungeon.SeamlessTransition) m_overlay.Enabled = Clouds.Object.ActiveSelf = false;
        if (!dungeon.SeamlessTransition) OpenCloseAllPanels(visible: false, instant: true);
        OpenCloseCutsceneBorders(open: false, 0);
        RefreshVignetting(dungeon);
        ReinitializeSkillButtons();
        // Gives back what is left of the last dungeon before the pools are prepared for this one.
        ClearWhatFloats();
        m_hpIndicatorPool.Prepare(IndicatorsAtOnce);
        m_combatTextPool.Prepare(TextsAtOnce);
        ReconstructDungeonModifierCellGrid(dungeon);
        // A contest has neither the inventory button nor the task panel.
        var (isFree, switches) = (!dungeon.IsContest, App.Binder.DynamicConfig.KillSwitches);
        InventoryButton.Object.ActiveSelf = isFree && !FirstLesson.IsIn(dungeon);
        if (InventoryButton.Object.ActiveSelf) Scenery.Prepare();
        ShowWays(dungeon);
        CombatStats.Object.ActiveSelf = ConfigUi.DungeonHud.CombatStatsVisible;
        if (ConfigUi.DungeonHud.CombatStatsVisible) CombatStats.Reset();
        QuickSkillsButton.Object.ActiveSelf = dungeon.IsLeaderboardNode && switches.QuickSwitchSkillsEnabled;
        QuickPetButton.Object.ActiveSelf = dungeon.IsLeaderboardNode && switches.QuickSwitchPetsEnabled;
        // Has to be hidden here: CountLastSeconds returns early in modes that do not count, and
        // would leave an old number standing.
        m_lastSeconds.Object.ActiveSelf = false;
        m_duelPanel.Object.ActiveSelf = m_duelCrowd.Object.ActiveSelf = dungeon.IsDuel;
        ModeLook.Of(dungeon.Node).Introduce(m_duelPanel, dungeon);
        // The first dungeon is the way into all others.
        ForfeitButton.Object.ActiveSelf = !dungeon.IsTutorialDungeon;
        FloorProgressionRibbon.ResetAndShow(animate: false);
        TaskPanel.Object.ActiveSelf = isFree;
        TaskPanel.Refresh();
        DungeonBadges.Object.ActiveSelf = dungeon.IsDebugDungeon || dungeon.Node.IsDungeonScoringEnabled();
    }

    public void Hide() => m_root.Object.ActiveSelf = false;

    protected override void OnFrame()
    {
        // Stands before the visibility check, so the camera is uncovered again when the HUD is
        // hidden. Only a fully opaque overlay counts as cover.
        Binder.RoomView!.RoomCamera.IsCovered = IsVisible && m_overlay is { Enabled: true, Color.A: 1 };
        if (!IsVisible || Dungeon == null) return;

        RefreshSkillButtons();
        PressSkillKeys();
        // Checked every frame, not on the timer below, so the buffs give way as soon as a banner
        // appears.
        m_buffGrid.Alpha = m_showsBuffs && !AnnouncementBanner.IsVisible ? 1 : 0;
        m_autoUpdateTimer -= Time.RealStep;
        if (m_autoUpdateTimer > 0) return;

        // What follows runs only every 0.1 to 0.2 seconds, so it may lag behind the game by that
        // much.
        m_autoUpdateTimer = Binder.EngineRandom.Range(0.1f, 0.2f);
        SweepBuffCells();
        RefreshFocusMeter();
        CountLastSeconds(Dungeon);
        RefreshGuildChat(Dungeon);
        RefreshNotifiers();
        SkipTutorialsButton.Object.ActiveSelf = Binder.TutorialSystem.CanSkip;
    }

    /// <summary>Who fights for a place on a board is not disturbed.</summary>
    void RefreshGuildChat(ActiveDungeon dungeon)
    {
        var isShown = !dungeon.IsLeaderboardNode && ClientFeatureState.HasGuild(App.Binder.DynamicConfig);
        GuildChatTicker.Object.ActiveSelf = ChatBubbleButton.Object.ActiveSelf = isShown;
        // With nothing unread, or no count at all, the notifier is set to null and an old number
        // goes away.
        if (isShown) ChatBubbleButton.Notifier = GameLogic.Binder.GameState.ClientsideGuildState.CountNotifiers() is > 0 and var unread ? SmallNumbers.Write(unread) : null;
    }

    void CountLastSeconds(ActiveDungeon dungeon)
    {
        if (!ModeLook.Of(dungeon.Node).AreLastSecondsCounted) return;

        // Rounded up, so 4.2 seconds left read as 5, and at 5.1 nothing is shown yet. Past the
        // limit it stays at 0, which hides the number.
        var left = (int)MathF.Ceiling(Math.Max(dungeon.TimeLimit - dungeon.ActivePlaytimeSeconds, 0));
        m_lastSeconds.Object.ActiveSelf = left is > 0 and <= LastSeconds;
        m_lastSeconds.Value = SmallNumbers.Write(left);
    }

    protected override void OnAfterFrame()
    {
        if (IsVisible && Dungeon != null) MoveWhatFloats();
    }

    void ClearWhatFloats()
    {
        ClearHpIndicators();
        ClearBuffCells();
        m_combatTextPool.ReturnAll();
    }

    /// <summary>
    /// Only texts and forced skills go at this point; the HP indicators and buff cells stay until
    /// OnGameplayEnded.
    /// </summary>
    void OnGameplayEndingStarted()
    {
        m_combatTextPool.ReturnAll();
        Binder.ResourceHud.Texts.Clear();
        ForgetForcedSkills();
    }

    void OnGameplayEnded(ActiveDungeon dungeon)
    {
        ClearWhatFloats();
        if (!dungeon.SeamlessTransition) Hide();
    }

    void OnGameplayStateChangeStarted(GameplayState from, GameplayState target, float delay)
    {
        // Follows the target as soon as the change starts, without waiting for the delay.
        m_showsBuffs = target is GameplayState.ACTION or GameplayState.BOSS_ENCOUNTER_START or GameplayState.BOSS_ENCOUNTER_FIGHT;
        switch (target)
        {
            case GameplayState.START_CEREMONY_STEP2: CreateMissingHpIndicators(); break;
            case GameplayState.ACTION:
                SetPlayerTeamCharacterStateIndicatorVisibility(true);
                OpenCloseAllPanels(visible: true, instant: false);
                OpenCloseCutsceneBorders(open: false, ConfigTutorials.CutsceneBorderCloseDuration);
                break;
            // In a duel the indicators stay on after the room is done.
            case GameplayState.ROOM_COMPLETION when Dungeon is { IsDuel: false }: SetPlayerTeamCharacterStateIndicatorVisibility(false); break;
            // What a beaten boss leaves still flies to them.
            case GameplayState.END_CEREMONY when Dungeon is not { ActiveRoom.EndCondition: RoomEndCondition.Victory }: OpenCloseAllPanels(visible: false, instant: false); break;
        }
    }

    void OnCharacterPreDestroyed(Character character)
    {
        RemoveHpIndicator(character);
        // The buttons must not go on pointing at a hero who is about to be destroyed;
        // ReinitializeSkillButtons fills them again.
        if (character.IsMainHero) EmptySkillButtons();
    }

    void OnItemEquipped()
    {
        TryRecreatePrimaryHeroHpIndicator();
        ReinitializeSkillButtons();
    }
}
