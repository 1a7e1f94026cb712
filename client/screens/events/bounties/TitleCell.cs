/*
 * Shows a title as a header that unfolds into its achievements, and lets the player equip the
 * title and claim what the achievements pay. TitleCell.Initialize fills the header and gives each
 * deed to an AchievementCell, together with the title it belongs to. Clicks send commands to the
 * game logic, and the cells don't redraw themselves afterwards. The popup that owns them hears of
 * the completed achievement or equipped title and initializes them again.
 */
namespace View;

/// <summary>A title, how far the player is on the way to its next tier, and what is still to be achieved for it.</summary>
public sealed class TitleCell : Component
{
    const float DoubleClickSeconds = 0.35f;
    const int DoubleClicksToCheat = 3;

    /// <summary>
    /// Time of the last click that may still become the first half of a double click; 0 after a
    /// pair is complete.
    /// </summary>
    float m_lastClickAt;
    int m_doubleClicks;
    Image m_icon;
    Text m_name;
    ProgressBar m_progress;
    Image m_arrow;
    CellGrid<AchievementCell> m_achievements;

    /// <summary>Folded, only the title itself is to be seen.</summary>
    public bool IsOpen { get; private set; }
    public PrettyButton Header { get; private set; }
    public PrettyButton EquipButton { get; private set; }
    public TitleInstance TitleInstance { get; private set; }

    static Player Player => GameLogic.Binder.GameState.Player;

    internal static TitleCell Make() => Ui.Part<TitleCell>(cell =>
    [
        Ui.Card(Ui.Column(16,
            Ui.Row(20,
                cell.Header = Ui.Pressable(cell.OnHeaderClicked, Ui.Row(20,
                    cell.m_icon = Ui.Icon(null, 120),
                    Ui.Column(8, cell.m_name = Ui.Label().Heavy(), cell.m_progress = Ui.Bar(Tone.Gold, height: 46)).Gather(Align.Left).Grow(),
                    cell.m_arrow = Ui.Icon("icon_mini_arrow_down", 50)).Wide()).Grow(),
                cell.EquipButton = Ui.Button("", cell.OnEquipClick).With(static button => button.Text!.Sized(34)).Size(240, 96)).Wide(),
            cell.m_achievements = Ui.Rows(10, AchievementCell.Make)).Wide()).Padding(24, 18).Wide(),
    ]).Wide();

    public void Initialize(TitleInstance title)
    {
        TitleInstance = title;
        // The unlocked tier decides icon and name; the tier in progress decides the bar, its count
        // and how many achievements are listed.
        var (tier, next) = (title.GetHighestUnlockedTier(), title.GetInProgressTier());
        m_icon.Sprite = Sprites.Find(title.GetIcon(tier));
        // A title with no tier unlocked yet is shown grey and, below, without its equip button.
        Ui.Grey(!title.IsUnlocked(), m_icon);
        m_name.Value = title.GetNameLoca(tier).ToUpperLoca();
        m_name.Sized(42, width: 480);
        (m_progress.Value, m_progress.Label.Value) = (title.GetProgressNormalized0100(next) / 100f, $"{title.CountCompletedAchievementInstances(next)} / {title.CountAchievementInstances(next)}");
        EquipButton.Object.ActiveSelf = title.IsUnlocked();
        EquipButton.Word = title.IsEquipped(Player) ? Loca.UiPromptSelected : Loca.UiPromptEquip;
        // Tiers count from 0, so next + 1 takes all up to and including the one in progress: with
        // next at 2, tiers 0, 1 and 2. Completed deeds of earlier tiers stay listed, legacy ones
        // are left out.
        m_achievements.Show(title.AchievementInstancesByTier.Take(next + 1).SelectMany(static deeds => deeds).Where(static deed => !deed.IsLegacy), (cell, deed) => cell.Initialize(title, deed));
        // Initialize leaves IsOpen alone, so a cell that the player has opened stays open when the
        // list is rebuilt after a claim.
        m_achievements.Object.ActiveSelf = IsOpen;
    }

    /// <summary>What can be claimed is not hidden.</summary>
    public void OpenIfClaimable()
    {
        // Looks at the tier in progress, the same one that a claim names. It can open the cell but
        // doesn't fold it when nothing is left to claim.
        if (!TitleInstance.Template.IsLegacy
            && TitleInstance.HasCompletableAchievementInstance(TitleInstance.GetInProgressTier(), GameLogic.Binder.GameState.PlayerState, App.Binder.StaticConfig, App.Binder.Time.ServerSynchronizedTime))
            Fold(isOpen: true);
    }

    public void Fold(bool isOpen)
    {
        // The flag and the list's visibility are set together; change them here, or Initialize
        // will bring back the old state at the next rebuild.
        IsOpen = m_achievements.Object.ActiveSelf = isOpen;
        m_arrow.Sprite = Sprites.Find(isOpen ? "icon_mini_arrow_up" : "icon_mini_arrow_down");
        if (isOpen) m_achievements.Cells.Deal();
    }

    void OnHeaderClicked()
    {
        Fold(!IsOpen);
        // Counted after the fold, so each of these clicks also toggles the list, and a full pair
        // leaves it as it was.
        if (ConfigApp.CheatsEnabled) CountDoubleClicks();
    }

    /// <summary>A developer who double-clicks it three times has done what the next tier asks for.</summary>
    void CountDoubleClicks()
    {
        // Clicks at 10.0 and 10.2 seconds are 0.2 apart and make a pair.
        var isDouble = Time.RealNow - m_lastClickAt < DoubleClickSeconds;
        // Clearing the time after a pair keeps a third quick click from pairing with the second;
        // it starts a new pair. Three double clicks thus take six clicks.
        m_lastClickAt = isDouble ? 0 : Time.RealNow;
        // The counter rises only on a pair, as the test of isDouble comes first. A slow click
        // doesn't reset it, so the three pairs may lie apart.
        if (!isDouble || ++m_doubleClicks < DoubleClicksToCheat) return;

        m_doubleClicks = 0;
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCheatUnlockTitles { SingleTitleId = TitleInstance.Id });
    }

    /// <summary>Who wears it already takes it off.</summary>
    void OnEquipClick() => GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdEquipTitle
    {
        TitleInfo = TitleInstance.IsEquipped(Player) ? null : new TitleInfo(TitleInstance.Id, TitleInstance.GetHighestUnlockedTier()),
    });
}

/// <summary>One deed on the way to a title, and what it pays.</summary>
public sealed class AchievementCell : Component
{
    static readonly Color s_done = Color.Hex("ababab");

    Text m_name, m_progress;
    Image m_check;
    RewardCell m_reward;
    /// <summary>
    /// Kept for the claim, which must name the title and its tier as well as the achievement.
    /// </summary>
    TitleInstance m_title;
    AchievementInstance m_achievement;

    public PrettyButton ClaimButton { get; private set; }

    internal static AchievementCell Make() => Ui.Part<AchievementCell>(cell =>
    [
        Ui.Row(16,
            cell.m_name = Ui.Caption().Wrapped().Aligned(Align.Left),
            Ui.Space(),
            cell.m_progress = Ui.Label().Sized(36),
            cell.m_reward = Ui.Reward(88),
            cell.m_check = Ui.Icon("icon_mini_checkmark", 60),
            cell.ClaimButton = Ui.Button(Loca.UiPromptClaim, cell.OnClaim, Tone.Gold).With(static button => button.Text!.Sized(34, 156)).Size(190, 88)).Gather(Align.Left).Wide(),
    ]).Wide();

    public void Initialize(TitleInstance title, AchievementInstance achievement)
    {
        (m_title, m_achievement) = (title, achievement);
        var (state, sc, now) = (GameLogic.Binder.GameState.PlayerState, App.Binder.StaticConfig, App.Binder.Time.ServerSynchronizedTime);
        m_name.Value = achievement.Template.GetNameLoca(App.Binder.DynamicConfig);
        m_name.Colored(achievement.Completed ? s_done : TextColor.White);
        m_check.Object.ActiveSelf = achievement.Completed;
        // Check mark and reward exclude each other: a completed deed shows the mark, an open one
        // what it pays.
        m_reward.Object.ActiveSelf = !achievement.Completed;
        m_reward.InitializeWithPrize(CmdCompleteAchievement.GetReward(achievement.Id, App.Binder.DynamicConfig));
        // Must be set before the next line, which reads the button's state to decide whether the
        // numbers are shown.
        ClaimButton.Object.ActiveSelf = achievement.CanBeCompleted(state, sc, now);
        // The numbers appear while the deed is neither completed nor ready to claim, and only for
        // a template that wants them.
        m_progress.Object.ActiveSelf = !achievement.Completed && !ClaimButton.Object.ActiveSelf && achievement.Template.ShouldShowNumericalProgress(sc);
        m_progress.Value = $"{achievement.Template.GetCurrentValue(state, sc, now)} / {achievement.Template.GetRequiredValue(sc)}";
    }

    /// <summary>The last one opens the tier.</summary>
    void OnClaim()
    {
        var commands = GameLogic.Binder.PlayerCommandProcessor;
        // The tier is asked for at the click and not stored in Initialize, so the command names
        // the one in progress now. Without success no reward is presented.
        if (commands.Execute(new CmdCompleteAchievement { Title = new(m_title.Id, m_title.GetInProgressTier()), AchievementId = m_achievement.Id }) is { IsOk: true, MutateResult: Reward reward })
            MenuHelpers.TakeReward(reward, (RectTransform)ClaimButton.Transform);
    }
}
