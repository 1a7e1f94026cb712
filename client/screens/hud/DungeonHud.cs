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
    float m_autoUpdateTimer;

    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    static Character? Hero => Dungeon?.PlayerCharacter;

    public bool IsVisible => m_root.Object.ActiveSelf;

    [ViewService(ViewStep.Huds)]
    static void Make(Transform parent) => Binder.DungeonHud = ViewContext.CreateHud<DungeonHud>(parent, CanvasOrder.DungeonHud);

    public void ResetAndShow(ActiveDungeon dungeon)
    {
        m_root.Object.ActiveSelf = true;
        m_defeat.Object.ActiveSelf = false;
        if (!dungeon.SeamlessTransition) m_overlay.Enabled = false;
        OpenCloseAllPanels(visible: false, instant: true);
        RefreshVignetting(dungeon);
        ReinitializeSkillButtons();
        ClearWhatFloats();
        ReconstructDungeonModifierCellGrid(dungeon);
        InventoryButton.Object.ActiveSelf = !dungeon.IsRumbleNode && !dungeon.IsChallengeNode && !dungeon.IsLeaderboardNode && !FirstLesson.IsIn(dungeon);
        // The first dungeon is the way into all others.
        ForfeitButton.Object.ActiveSelf = !dungeon.IsTutorialDungeon;
        FloorProgressionRibbon.ResetAndShow(animate: false);
        TaskPanel.Refresh();
        DungeonBadges.Object.ActiveSelf = dungeon.IsDebugDungeon || dungeon.Node.IsDungeonScoringEnabled();
    }

    public void Hide() => m_root.Object.ActiveSelf = false;

    protected override void OnFrame()
    {
        if (!IsVisible || Dungeon == null) return;

        RefreshSkillButtons();
        PressSkillKeys();
        m_autoUpdateTimer -= Time.RealStep;
        if (m_autoUpdateTimer > 0) return;

        m_autoUpdateTimer = Binder.EngineRandom.Range(0.1f, 0.2f);
        SweepBuffCells();
        RefreshFocusMeter();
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

    void OnGameplayEndingStarted(ActiveDungeon dungeon)
    {
        m_combatTextPool.ReturnAll();
        ForgetForcedSkills();
    }

    void OnGameplayEnded(ActiveDungeon dungeon)
    {
        ClearWhatFloats();
        if (!dungeon.SeamlessTransition) Hide();
    }

    void OnGameplayStateChangeStarted(GameplayState from, GameplayState target, float delay)
    {
        m_buffGrid.Alpha = target is GameplayState.ACTION or GameplayState.BOSS_ENCOUNTER_START or GameplayState.BOSS_ENCOUNTER_FIGHT ? 1 : 0;
        switch (target)
        {
            case GameplayState.START_CEREMONY_STEP2: CreateMissingHpIndicators(); break;
            case GameplayState.ACTION:
                SetPlayerTeamCharacterStateIndicatorVisibility(true);
                OpenCloseAllPanels(visible: true, instant: false);
                break;
            case GameplayState.ROOM_COMPLETION when Dungeon is { IsRumbleNode: false, IsChallengeNode: false }: SetPlayerTeamCharacterStateIndicatorVisibility(false); break;
            case GameplayState.END_CEREMONY: OpenCloseAllPanels(visible: false, instant: false); break;
        }
    }

    void OnCharacterPreDestroyed(Character character)
    {
        RemoveHpIndicator(character);
        if (character.IsMainHero) EmptySkillButtons();
    }

    void OnItemEquipped(CharacterInstance character, ItemInstance item, ItemInstance replaced, bool isFirstEquip)
    {
        TryRecreatePrimaryHeroHpIndicator();
        ReinitializeSkillButtons();
    }

    void OnSkillsChanged(SkillType equipped, SkillType unequipped, bool quickSwitch) => ReinitializeSkillButtons();
}
