/*
 * Shows one carnival task as a card and sends the player's claims and skips. Attach binds the cell
 * to a task, sets its texts and rewards, and ends in Refresh, which works out progress, marks and
 * buttons and can be repeated alone. What is shown counts the cached stats in, while a click first
 * flushes them and then checks again without them. Claims and skips go out as commands that name
 * the task by its index in the carnival.
 */
namespace View;

/// <summary>Something to do for the carnival: how far the player is, what it pays, and what the pass would add.</summary>
public sealed class CarnivalTaskCell : Component
{
    /// <summary>
    /// The headings on the tasks screen use this width too, so that they match the reward columns.
    /// </summary>
    internal const float ColumnWidth = 190;

    Text m_description;
    ProgressBar m_progress;
    RewardCell m_base, m_bonus;
    Image m_check, m_bonusCheck, m_lock;

    public PrettyButton TaskButton { get; private set; }
    public PrettyButton SkipButton { get; private set; }
    public PrettyButton BonusRewardButton { get; private set; }
    /// <summary>
    /// Set by Attach. Refresh and the click handlers read it unchecked, so Attach has to come
    /// first.
    /// </summary>
    public CarnivalTaskInstance CarnivalTaskInstance { get; private set; }

    static Player Player => GameLogic.Binder.GameState.Player;
    static StaticConfiguration Sc => App.Binder.StaticConfig;
    static HeroStats? Deeds => HeroStatsCacheUtils.CachedHeroStats;

    /// <summary>
    /// Looked up in the carnival's own list at each use, because the row on the screen can differ
    /// from it: unknown tasks are not shown but still count.
    /// </summary>
    int Place => CarnivalTaskInstance.CarnivalInstance.GetIndexForTaskInstance(CarnivalTaskInstance);

    internal static CarnivalTaskCell Make() => Ui.Part<CarnivalTaskCell>(cell =>
    [
        Ui.Card(
            Ui.Column(12, cell.m_description = Ui.Label().Sized(38).Wrapped().Aligned(Align.Left), cell.m_progress = Ui.Bar(Tone.Green, height: 46)).Gather(Align.Left).Grow(),
            Ui.Column(10, cell.m_base = Ui.Reward(130), cell.m_check = Ui.Icon("icon_mini_checkmark", 70),
                cell.TaskButton = Ui.Button(Loca.UiPromptClaim, cell.OnTaskClick, Tone.Gold).With(Small),
                cell.SkipButton = Ui.Button(Loca.UiPromptSkip, cell.OnSkipClick).With(Small)).Width(ColumnWidth),
            Ui.Column(10,
                cell.m_bonus = Ui.Reward(130),
                cell.m_lock = Ui.Icon("icon_mini_lock", 70),
                cell.m_bonusCheck = Ui.Icon("icon_mini_checkmark", 70),
                cell.BonusRewardButton = Ui.Button(Loca.UiPromptClaim, cell.OnBonusRewardClick, Tone.Gold).With(Small)).Width(ColumnWidth)).Padding(24, 18).Wide(),
    ]).Wide();

    /// <summary>
    /// The text gets 24 less than the button, 166 of 190, which leaves a margin at the sides.
    /// </summary>
    static void Small(PrettyButton button) => button.Size(ColumnWidth, 92).Text!.Sized(36, ColumnWidth - 24);

    public void Attach(CarnivalTaskInstance task)
    {
        CarnivalTaskInstance = task;
        m_description.Value = task.Template.GetDescriptionLoca(App.Binder.DynamicConfig, Sc, task.Requirement);
        m_base.InitializeWithPrize(task.BaseRewardBlueprint);
        // The parent column is switched, not just the reward, so that lock, check and button
        // vanish with it. It needs both a bonus reward and a pass that is on offer or owned.
        m_bonus.Object.GetInParents<LinearLayout>()!.Object.ActiveSelf = task.BonusRewardBlueprint != null && CarnivalPass.Offer != null;
        if (task.BonusRewardBlueprint != null) m_bonus.InitializeWithPrize(task.BonusRewardBlueprint);
        Refresh();
    }

    public void Refresh()
    {
        var task = CarnivalTaskInstance;
        // A task whose skip has been paid counts as done for the progress, even before it is
        // completed. The check mark below waits for Completed.
        var (isReady, isDone) = (task.CanBeCompleted(Sc, Player, Deeds), task.Completed || task.CompletionCostPaid);
        // Capped at the requirement, so 13 of 10 reads "10 / 10". A done task shows the full
        // requirement whatever its present value is.
        var done = isDone ? task.Requirement : Math.Min(task.GetCurrentValueLocal(Sc, Player, Deeds), task.Requirement);
        (m_progress.Value, m_progress.Label.Value) = (isDone ? 1 : task.GetProgressNormalized0100(Sc, Player, Deeds) / 100f, $"{done} / {task.Requirement}");
        TaskButton.Object.ActiveSelf = isReady;
        m_check.Object.ActiveSelf = task.Completed;
        // Tasks that count other completed carnival tasks get no skip button, even if they are
        // marked as skippable.
        SkipButton.Object.ActiveSelf = !isReady && !task.Completed && task.IsSkippable && task.Template.Type != TaskType.CompleteCarnivalTasks;
        m_lock.Object.ActiveSelf = !CarnivalPass.IsOwned;
        m_bonusCheck.Object.ActiveSelf = task.BonusRewardClaimed;
        BonusRewardButton.Object.ActiveSelf = task.CanClaimBonusReward(Sc, Player, Deeds);
    }

    /// <summary>Only what is booked counts, so the present run is booked first.</summary>
    void OnTaskClick()
    {
        HeroStatsCacheUtils.TryFlush();
        // The button may have appeared because of cached stats. Null leaves the cache out of this
        // second check, and if it fails the click does nothing. Place is read inside the callback,
        // so the index is the one at the time of sending.
        if (CarnivalTaskInstance.CanBeCompleted(Sc, Player, null)) MenuHelpers.WithServer(() => Claim(new CmdCompleteCarnivalTask { InstanceIdx = Place }, TaskButton));
    }

    void OnBonusRewardClick()
    {
        HeroStatsCacheUtils.TryFlush();
        if (CarnivalTaskInstance.CanClaimBonusReward(Sc, Player, null)) MenuHelpers.WithServer(() => Claim(new CmdClaimCarnivalTaskBonusReward { InstanceIdx = Place }, BonusRewardButton));
    }

    /// <summary>The connection may be gone, or the carnival has left meanwhile. Then its end pays the reward.</summary>
    static void Claim(CarnivalTaskCommand command, PrettyButton button)
    {
        // The reward is taken only if the command succeeded and its result is a Reward. In any
        // other case nothing is handed out here.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true) is { IsOk: true, MutateResult: Reward reward })
            MenuHelpers.TakeReward(reward, (RectTransform)button.Transform);
    }

    /// <summary>The price is that of what is booked, too.</summary>
    void OnSkipClick()
    {
        HeroStatsCacheUtils.TryFlush();
        // Without a price there is nothing to confirm, so no tooltip opens.
        if (!CarnivalTaskInstance.TryGetCompletionCost(Player, Sc, out var cost)) return;

        ConfirmationTooltip.Open(SkipButton, new()
        {
            OverrideTitle = Loca.UiPromptComplete, Description = Loca.CarnivalTaskInstantCompletionDescription, Cost = cost, OutOfResourcesContext = OutOfResourcesContext.CompleteCarnivalTask,
            OkCallback = Skip,
        });
    }

    /// <summary>Meanwhile the carnival may have left, or the task be done.</summary>
    void Skip()
    {
        // The index is valid only within the task's own carnival. If another has taken its place,
        // the same index could pay for a different task there.
        if (CarnivalTaskInstance.CarnivalInstance == Player.Carnivals.CurrentCarnival && CarnivalTaskInstance.TryGetCompletionCost(Player, Sc, out _))
            GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdPayCarnivalTaskCompletionCost { InstanceIdx = Place });
    }
}
