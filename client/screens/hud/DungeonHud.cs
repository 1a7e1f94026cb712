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
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    static Character? Hero => Dungeon?.PlayerCharacter;

    public bool IsVisible => m_root.Object.ActiveSelf;

    [ViewService(ViewStep.Huds)]
    static void Make(Transform parent) => Binder.DungeonHud = ViewContext.CreateHud<DungeonHud>(parent, CanvasOrder.DungeonHud);

    public void ResetAndShow(ActiveDungeon dungeon)
    {
        m_root.Object.ActiveSelf = true;
        OpenCloseAllPanels(visible: false, instant: true);
        ReinitializeSkillButtons();
        FloorProgressionRibbon.ResetAndShow(animate: false);
    }

    public void Hide() => m_root.Object.ActiveSelf = false;

    protected override void OnEnable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnGameplayStarted += ResetAndShow;
        events.OnGameplayEndingStarted += OnGameplayEndingStarted;
        events.OnGameplayEnded += OnGameplayEnded;
        events.OnGameplayStateChangeStarted += OnGameplayStateChangeStarted;
        events.OnCharacterPreDestroyed += OnCharacterPreDestroyed;
        events.OnSkillCooldownEnded += OnSkillCooldownEnded;
        events.OnItemEquipped += OnItemEquipped;
        events.OnSkillsChanged += OnSkillsChanged;
    }

    protected override void OnDisable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnGameplayStarted -= ResetAndShow;
        events.OnGameplayEndingStarted -= OnGameplayEndingStarted;
        events.OnGameplayEnded -= OnGameplayEnded;
        events.OnGameplayStateChangeStarted -= OnGameplayStateChangeStarted;
        events.OnCharacterPreDestroyed -= OnCharacterPreDestroyed;
        events.OnSkillCooldownEnded -= OnSkillCooldownEnded;
        events.OnItemEquipped -= OnItemEquipped;
        events.OnSkillsChanged -= OnSkillsChanged;
    }

    protected override void OnFrame()
    {
        if (!IsVisible || Dungeon == null) return;

        RefreshSkillButtons();
        PressSkillKeys();
    }

    void OnGameplayEndingStarted(ActiveDungeon dungeon) => ForgetForcedSkills();

    void OnGameplayEnded(ActiveDungeon dungeon)
    {
        if (!dungeon.SeamlessTransition) Hide();
    }

    void OnGameplayStateChangeStarted(GameplayState from, GameplayState target, float delay)
    {
        if (target == GameplayState.ACTION) OpenCloseAllPanels(visible: true, instant: false);
        else if (target == GameplayState.END_CEREMONY) OpenCloseAllPanels(visible: false, instant: false);
    }

    void OnCharacterPreDestroyed(Character character)
    {
        if (character.IsMainHero) EmptySkillButtons();
    }

    void OnItemEquipped(CharacterInstance character, ItemInstance item, ItemInstance replaced, bool isFirstEquip) => ReinitializeSkillButtons();
    void OnSkillsChanged(SkillType equipped, SkillType unequipped, bool quickSwitch) => ReinitializeSkillButtons();
}
