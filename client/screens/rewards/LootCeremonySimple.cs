/*
 * Shows a whole reward as one cell with a banner and a prompt, and hands it over when the player
 * continues. OnPreShow fills the controls from the parameters; OnContinueClicked calls Take, which
 * claims the reward and lets it fly unless the parameters say otherwise. Take then marks both as
 * done in m_inputParams, so further clicks repeat neither.
 */
namespace View;

/// <summary>Gives a small reward at a glance: one picture for all of it, and a few words.</summary>
public sealed class LootCeremonySimple : CeremonyContent
{
    InputParameters m_inputParams;
    RewardCell m_prize;
    Text m_banner, m_prompt;

    public sealed record InputParameters(Reward Reward)
    {
        public string? PromptText { get; init; }
        public string? OverrideBanderollText { get; init; }

        /// <summary>The player owns it already.</summary>
        public bool SkipRewardClaiming { get; init; }

        /// <summary>Somebody else lets it fly to its place.</summary>
        public bool SkipRewardVisualizationAtEnd { get; init; }
    }

    public static void Open(InputParameters what) => OpenCeremony<LootCeremonySimple>(what);

    protected override void OnAwake()
    {
        base.OnAwake();
        // Subscribed on awake and not on each show, so that reopening does not stack up sounds.
        Animator.CodeHookA += () => Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardSlamBig);
    }

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardBanner);
        // An override is shown as given, without the upper case of the generic text; an empty one
        // counts as missing.
        m_banner.Value = string.IsNullOrEmpty(m_inputParams.OverrideBanderollText) ? Loca.CeremonyLootSummaryBanderollGeneric.ToUpperLoca() : m_inputParams.OverrideBanderollText;
        m_prompt.Value = m_inputParams.PromptText ?? "";
        m_prize.InitializeWithReward(m_inputParams.Reward);
    }

    protected override void OnContinueClicked()
    {
        // A click during the animation takes nothing; it only goes to the base class.
        if (!Animator.IsPlaying) Take(m_inputParams);
        base.OnContinueClicked();
    }

    /// <summary>Once, however often the player clicks. What cannot be opened yet flies as it is.</summary>
    void Take(InputParameters what)
    {
        // Marked before anything is executed, while the local "what" still holds the flags as they
        // were for this click.
        m_inputParams = what with { SkipRewardClaiming = true, SkipRewardVisualizationAtEnd = true };
        // -1 when the reward is not among the unclaimed ones, and then no command is sent.
        var place = Player.Rewards.UnclaimedRewards.IndexOf(what.Reward);
        if (!what.SkipRewardClaiming && place >= 0) Execute(new CmdConsumeReward { IdxUnclaimedRewards = place });
        if (!what.SkipRewardVisualizationAtEnd) MenuHelpers.VisualizeRewardCollection(what.Reward, ignoreChestType: !what.Reward.IsLocked, m_prize.RectTm.Middle, fromMenu: true);
    }

    [Template("Assets/Menu/LootCeremonySimple")]
    static SceneObject Layout() => Ui.Screen<LootCeremonySimple>(screen =>
    [
        Ui.Rays(Tone.Gold, 1500).At(Align.Center, 0, 60).Named("Rays"),
        Ui.Plate(screen.m_banner = Ui.Heading()).At(Align.Center, 0, 560).Named("Banner"),
        (screen.m_prize = Ui.Reward(420)).At(Align.Center, 0, 60).Named("Prize"),
        (screen.m_prompt = Ui.Label().Heavy().Golden()).At(Align.Center, 0, -340).Named("Words"),
    ]);
}
