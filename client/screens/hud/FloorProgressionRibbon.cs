/*
 * Runs the bar at the top of a run. ResetAndShow chooses the mode and its panel, clears what the
 * last mode left and draws at once; afterwards Refresh draws again when an event has set
 * m_isPending or the timer has run out. Refresh hands over to the boss, the panel, the mode's look
 * or the floor, and most of these move the bar through Go. On an open floor a full bar brings the
 * challenge button, the spawned boss turns the mode to BossFight, and the end of the encounter
 * resets it again.
 */
using System.Diagnostics.CodeAnalysis;

namespace View;

/// <summary>
/// The bar at the top of a run: how far the floor is, how the boss stands, or whatever else the run is about. When all but the
/// boss is done, it offers the button that calls him.
/// </summary>
public sealed partial class FloorProgressionRibbon : Component
{
    public enum Mode { BossFight, Farm, FloorProgress, Rumble, Survival, BossSurvival }

    const float ProgressSeconds = 0.4f, CaptionSize = 50, LongestName = 740, SecondsBetweenCalls = 1.6f;

    static readonly Sprite s_red = Skins.BarFill(Tone.Red), s_gold = Skins.BarFill(Tone.Gold), s_blue = Skins.BarFill(Tone.Frost);

    Mode m_mode;
    /// <summary>
    /// m_isPending asks for a refresh in the next frame; m_completionPlayed keeps the sparkle to
    /// one time per reset.
    /// </summary>
    bool m_isPending, m_completionPlayed;
    float m_autoRefreshTimer, m_nextCall;
    /// <summary>
    /// The look for which m_panel was made. A look without a panel leaves m_panel null, and the
    /// plain caption and bar are used.
    /// </summary>
    ModeLook? m_look;
    ProgressPanel? m_panel;
    (Character? Boss, int Form) m_described;

    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;

    public Mode GetActiveMode() => m_mode;

    /// <summary>There is room for more points.</summary>
    public bool IsFloorOpen => m_mode == Mode.FloorProgress && ProgressBar.Value < 1;
    public void Hide() => Object.ActiveSelf = false;

    /// <summary>Points of the dead have come here.</summary>
    public void RefreshFloorProgressMode()
    {
        // Comes straight to ShowFloor, past the check in Refresh that holds the bar back while
        // points are flying.
        if (m_mode == Mode.FloorProgress && Dungeon is { ActiveRoom: not null } dungeon) ShowFloor(dungeon, instant: false);
    }

    /// <summary>Chooses what the bar is about, and shows it at once.</summary>
    public void ResetAndShow(bool animate)
    {
        if (Dungeon is not { ActiveRoom: not null } dungeon) return;

        Object.ActiveSelf = true;
        // What was complete before is not celebrated again.
        (m_completionPlayed, m_described, m_autoRefreshTimer) = (dungeon.GetDungeonProgressionNormalized() >= 1, default, 0);
        // ShowBoss may have faded the parts out after the last boss fell; this brings them back.
        m_parts.FadeIn(0);
        m_loss.End();
        // Must come before the mode and the visibility below, which read m_look and m_panel.
        ChoosePanel(ModeLook.Of(dungeon.Node));
        m_mode = IsBossThere(dungeon) ? Mode.BossFight : m_look.Ribbon;
        ChallengeButton.Object.ActiveSelf = m_resource.Object.ActiveSelf = false;
        Ability.Object.ActiveSelf = m_mode == Mode.BossFight;
        Caption.Object.ActiveSelf = ProgressBar.Object.ActiveSelf = m_panel == null;
        m_panel?.Begin();
        Ability.Value = "";
        var hasPath = m_mode == Mode.FloorProgress && m_look.HasFloorPath && !dungeon.ActiveDungeonSynced.TorvaneModeActive;
        DungeonFloorPath.Object.ActiveSelf = hasPath;
        if (hasPath) DungeonFloorPath.Initialize(dungeon.Node, dungeon.Floor);
        // A first name only: the refresh below may replace it with that of the boss or the rival.
        Name(dungeon.Node.GetName().ToUpperLoca());
        ProgressBar.Fill.Sprite = m_mode switch { Mode.BossFight or Mode.Rumble => s_red, Mode.Farm => s_gold, _ => s_blue };
        Refresh(dungeon, instant: true);
        if (animate) this.Pop();
    }

    /// <summary>Several things may happen in one frame; it looks once.</summary>
    void MarkPending() => m_isPending = true;

    protected override void OnFrame()
    {
        // Both anchors sit on the bar's present value, so the tip moves along with the fill.
        ProgressBarTip.AnchorMin = ProgressBarTip.AnchorMax = new(ProgressBar.Value, 0.5f);
        m_loss.Tick(Time.Step);
        if (Dungeon is not { ActiveRoom: not null } dungeon) return;

        // Counted in real time, so the pace of refreshes does not follow the game's speed.
        m_autoRefreshTimer -= Time.RealStep;
        if (!m_isPending && m_autoRefreshTimer > 0) return;
        Refresh(dungeon, instant: false);
    }

    /// <summary>
    /// Promises the compiler that m_look is set on return, so ResetAndShow can use it without a
    /// null check.
    /// </summary>
    [MemberNotNull(nameof(m_look))]
    void ChoosePanel(ModeLook look)
    {
        // The same look keeps its panel, which ResetAndShow then only begins anew.
        if (m_look == look) return;

        m_panel?.Object.Destroy();
        (m_look, m_panel) = (look, look.MakePanel is { } make ? Ui.Add(m_parts.Transform, make) : null);
    }

    static bool IsBossThere(ActiveDungeon dungeon)
    {
        var room = dungeon.ActiveRoom;
        // Nodes with waves never count. Elsewhere the encounter must have been triggered, except
        // in a debug dungeon, and a champion or elite must still live.
        return !dungeon.Node.Kind.HasWaves && (dungeon.IsDebugDungeon || room.BossEncounterTriggered) && (room.GetFirstAliveChampion() ?? room.GetFirstAliveElite()) != null;
    }

    /// <summary>
    /// Restarts the timer, with one second for BossSurvival and Farm and a quarter for the others,
    /// then takes the first branch that fits. A boss fight goes before a panel. On the floor,
    /// flying points hold the bar back unless the call is instant.
    /// </summary>
    void Refresh(ActiveDungeon dungeon, bool instant)
    {
        (m_isPending, m_autoRefreshTimer) = (false, m_mode is Mode.BossSurvival or Mode.Farm ? 1 : 0.25f);
        if (m_mode == Mode.BossFight) ShowBoss(dungeon, instant);
        else if (m_panel != null) m_panel.Refresh(dungeon);
        else if (m_mode != Mode.FloorProgress) m_look?.ShowProgress(this, dungeon, instant);
        else if (instant || !Binder.ResourceHud.AreDungeonPointsFlying) ShowFloor(dungeon, instant);
    }

    /// <summary>Between the buttons and what rules here there is room for one line.</summary>
    void Name(string? name)
    {
        if (Caption.Value == (name ?? "")) return;
        Caption.Value = name ?? "";
        Caption.Sized(CaptionSize, LongestName);
    }

    internal void Go(float value, bool instant, float seconds = ProgressSeconds)
    {
        // An animation starts only for a new target; otherwise the repeated refreshes would start
        // it over and over.
        if (instant) ProgressBar.Value = value;
        else if (m_target != value)
        {
            // Marks the loss from where the bar stands now. Falling from 0.8 to 0.6, the mark
            // begins at 0.8 while the bar moves to 0.6.
            if (m_mode == Mode.BossFight && value < ProgressBar.Value) m_loss.Begin(ProgressBar.Value);
            ProgressBar.AnimateTo(value, seconds);
        }
        m_target = value;
    }

    void ShowBoss(ActiveDungeon dungeon, bool instant)
    {
        var room = dungeon.ActiveRoom;
        // Tells only that this encounter is a champion's. It is used when no living champion is
        // found, and then keeps a surviving elite from taking his place on the bar.
        var isChampionDead = room.BossEncounterTriggered && dungeon.IsBossChampion;
        var boss = room.GetFirstAliveChampion() ?? (isChampionDead ? null : room.GetFirstAliveElite());
        // Health is summed over the boss's pack: 300 left of 1200 gives 0.25. With no boss the bar
        // goes to 0.
        Go(boss == null ? 0 : (float)Math.Clamp(room.GetCumulativeEliteHp(boss.PackNumber) / room.GetCumulativeEliteMaxHp(boss.PackNumber), 0, 1), instant, ConfigUi.HP_LOSS_INDICATOR_ANIMATION_SPEED);
        // Name and abilities change only with the boss or his form. After a reset this holds no
        // boss, so nothing fades if none is found.
        if (m_described == (boss, boss?.ActiveForm ?? 0)) return;

        // The name of the fallen soon goes, too: what follows is the victor's.
        if (boss == null) m_parts.FadeOut(0.4f, delay: 0.8f);
        else if (m_described.Boss == null) m_parts.FadeIn(0);
        m_described = (boss, boss?.ActiveForm ?? 0);
        Ability.Value = boss == null ? "" : BossTexts.AbilitiesOf(boss);
        if (boss != null) Name(BossTexts.NameOf(boss, dungeon));
    }

    /// <summary>What can still be gathered.</summary>
    internal void ShowRest(ResourceType type, long amount)
    {
        m_resource.Object.ActiveSelf = true;
        m_resource.Initialize(type);
        m_resource.Amount.Value = StringHelpers.ThousandSeparated(amount);
    }

    /// <summary>How the other hero of a duel stands.</summary>
    internal void ShowRival(ActiveDungeon dungeon, bool instant)
    {
        // Without a rival, name and bar stay as they are.
        if (dungeon.ActiveRoom.RivalHero is not { } rival) return;

        Name(rival.Nickname.Plain().ToUpperLoca());
        Go(rival.CurrentHpNormalized, instant, ConfigUi.HP_LOSS_INDICATOR_ANIMATION_SPEED);
    }

    void ShowFloor(ActiveDungeon dungeon, bool instant)
    {
        // The pattern with "or" is tested as a whole before the &&, so both states need a boss
        // that can be challenged and is not held back.
        var isReady = dungeon.CurrentGameplayState is GameplayState.WAITING or GameplayState.ACTION && dungeon.CanChallengeBoss() && !Binder.TutorialSystem.HoldsBossBack;
        Go(dungeon.ActiveDungeonSynced.TorvaneModeActive ? 1 : dungeon.GetDungeonProgressionNormalized(), instant);
        ProgressBar.Fill.Sprite = isReady ? s_gold : s_blue;
        // Only a change counts here, so the button pops once, and its first pulse comes no sooner
        // than 1.6 seconds later.
        if (isReady != ChallengeButton.Object.ActiveSelf)
        {
            ChallengeButton.Object.ActiveSelf = isReady;
            if (isReady) ChallengeButton.Pop();
            m_nextCall = Time.RealNow + SecondsBetweenCalls;
        }
        if (!isReady) return;

        CallForBoss();
        if (m_completionPlayed) return;

        m_completionPlayed = true;
        ProgressBar.Fill.Shine();
        ProgressBar.Sparkle();
    }

    /// <summary>Whoever can open the boss's chest is called again and again.</summary>
    void CallForBoss()
    {
        // Asked on each refresh while the button is ready; without a key there is no pulse.
        if (Time.RealNow < m_nextCall || GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(ResourceType.Key) == 0) return;

        m_nextCall = Time.RealNow + SecondsBetweenCalls;
        ChallengeButton.Pulse(1.1f, 0.45f);
    }

    /// <summary>Who carries too much is warned: the boss has a chest.</summary>
    void OnChallengeButtonPromptedClicked()
    {
        if (!GameLogic.Binder.GameState.Player.Characters.ActiveCharacter.ItemInventory.HasExceededInventorySizeLimitForAnyHeroItemType(App.Binder.DynamicConfig))
        {
            OnChallengeButtonClicked();
            return;
        }
        ConfirmationPopupContent.Open(new()
        {
            Title = Loca.ItemInventorySizeLimitWarningStatus,
            Description = $"{Loca.DungeonChallengeBossProblemDescriptionInventorySize}\n\n{Loca.DungeonChallengeBossProblemPrompt}",
            ButtonText = Loca.UiPromptFight,
            OkCallback = OnChallengeButtonClicked,
            FightWaits = true,
        });
    }

    void OnChallengeButtonClicked()
    {
        GameLogic.Binder.EncounterSystem.ChallengeBoss();
        // Hidden at once rather than at the next refresh. ShowFloor brings it back if the boss can
        // still be challenged then.
        ChallengeButton.Object.ActiveSelf = false;
    }

    protected override void OnEnable()
    {
        Hear(On.CharacterSpawned, OnCharacterSpawned);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(MarkPending, On.CharacterKilled, On.CharacterFormChanged, On.EncounterStarted, On.EncounterEnded);
        Hear(On.DungeonTaskStarted, OnDungeonTaskStarted);
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
    }

    /// <summary>After a wild boss the same floor goes on.</summary>
    void OnGameplayStateChanged(GameplayState from, GameplayState to)
    {
        // Leaves BossFight by choosing the mode anew.
        if (from == GameplayState.BOSS_ENCOUNTER_END) ResetAndShow(animate: true);
    }

    void OnCharacterSpawned(Character character)
    {
        // Goes on only for a champion or elite, and outside a debug dungeon only once the
        // encounter was triggered.
        if (!character.IsChampion && !character.IsElite || Dungeon is not { } dungeon || !dungeon.IsDebugDungeon && !dungeon.ActiveRoom.BossEncounterTriggered) return;
        // In a boss fight one more of them needs just a refresh; otherwise the mode itself may
        // have to change.
        if (m_mode == Mode.BossFight) MarkPending();
        else ResetAndShow(animate: true);
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        // In Rumble only hits on a hero who is not the local player's matter, otherwise only those
        // on champions and elites.
        if (m_mode == Mode.Rumble ? hit.Target is { IsHero: true, IsLocalPlayerCharacter: false } : hit.Target.IsChampion || hit.Target.IsElite) MarkPending();
    }

    void OnDungeonTaskStarted(DungeonTask task)
    {
        if (!task.IsQuickTask) ResetAndShow(animate: false);
    }
}
