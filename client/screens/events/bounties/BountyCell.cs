/*
 * Draws one row of the bounty board: either a bounty with progress, reward and claim button, or an
 * empty slot with the time until its category is filled again. Initialize sets what stays fixed
 * for the slot and ends in Refresh, which rewrites what moves with time and play. The owning popup
 * calls Refresh again about once a second. A claim goes through OnClick, which books the cached
 * hero stats before it sends the command.
 */
namespace View;

/// <summary>One thing that the player is paid for, with how far he has come; or the time until there is another of its kind.</summary>
public sealed class BountyCell : Component
{
    /// <summary>The colours of the kinds are made for paper, and too dark for our cells.</summary>
    const float Brightening = 0.8f;

    Image m_surface, m_icon;
    Text m_title, m_description;
    ProgressBar m_progress;
    RewardCell m_reward;

    public PrettyButton ClaimButton { get; private set; }
    public BountyInstance? BountyInstance { get; private set; }
    /// <summary>
    /// Kept beside the bounty because an empty slot has no template to take its category from, and
    /// GetTimer needs one.
    /// </summary>
    public BountyCategory BountyCategory { get; private set; }

    static Player Player => GameLogic.Binder.GameState.Player;
    static HeroStats? Deeds => HeroStatsCacheUtils.CachedHeroStats;

    internal static BountyCell Make() => Ui.Part<BountyCell>(cell =>
    [
        Ui.Card(
            cell.m_icon = Ui.Icon(null, 130),
            Ui.Column(8,
                cell.m_title = Ui.Label().Heavy(),
                cell.m_description = Ui.Caption().Wrapped().Aligned(Align.Left).Colored(TextColor.White),
                cell.m_progress = Ui.Bar(Tone.Green, height: 46)).Gather(Align.Left).Grow(),
            Ui.Column(10,
                cell.m_reward = Ui.Reward(130),
                cell.ClaimButton = Ui.Button(Loca.UiPromptClaim, cell.OnClick, Tone.Gold).With(static button => button.Text!.Sized(36, 156)).Size(190, 92))).Padding(24, 18).Wide().With(card => cell.m_surface = card.Object.Get<Image>()!),
    ]).Wide();

    public void Initialize(BountyInstance? bounty, BountyCategory category)
    {
        (BountyInstance, BountyCategory) = (bounty, category);
        // The category must have an entry here, for an empty slot too: it gives the background,
        // and the icon and name when there is no bounty.
        var kind = App.Binder.DynamicConfig.Bounties.BountyCategoryConfigs[category];
        (m_surface.Sprite, m_surface.Color) = (Sprites.Find(kind.BgSprite) ?? Skins.Card(Tone.Navy), (Color)kind.BgColor);
        m_icon.Sprite = Sprites.Find(bounty?.Template.Icon ?? kind.Icon);
        // An icon that can't be found is hidden, so that it takes no room in the row.
        m_icon.Object.ActiveSelf = m_icon.Sprite != null;
        m_title.Value = (bounty?.Template.NameLoca ?? ConfigLoca.Lookup(kind.Name)).ToUpperLoca();
        m_title.Sized(40, width: 500);
        m_title.Object.ActiveSelf = m_title.Value != "";
        m_progress.Object.ActiveSelf = m_reward.Object.ActiveSelf = bounty != null;
        // A bounty without a reward prototype shows a black chest in its place. For an empty slot
        // neither branch runs, and the reward was hidden above.
        if (bounty?.RewardPrototype is { } reward) m_reward.InitializeWithReward(reward);
        else if (bounty != null) m_reward.InitializeWithChest(ChestType.Black);
        // Must follow the reward's initialization, which writes this text; the amount is shown
        // here without its plus sign.
        m_reward.Text.Value = m_reward.Text.Value.Replace("+", "");
        Refresh();
    }

    public void Refresh()
    {
        // The cached stats are counted in, so the button can appear during a run, before they are
        // booked. With no bounty the comparison with true gives false and hides it.
        ClaimButton.Object.ActiveSelf = BountyInstance?.CanBeCompleted(Player, Deeds) == true;
        if (BountyInstance is not { } bounty)
        {
            m_description.Value = GetTimer();
            return;
        }
        m_description.Value = bounty.Template.DescriptionLoca;
        // Both bar and label stop at the goal: 7 of 5 gives a full bar and "5 / 5", while 3 of 4
        // gives 0.75. The cast to float keeps the division from being cut to a whole number.
        var (done, wanted) = (bounty.GetCurrentValueLocal(Player, Deeds), bounty.Template.Requirement);
        (m_progress.Value, m_progress.Label.Value) = (Math.Min(1, (float)done / wanted), $"{Math.Min(done, wanted)} / {wanted}");
    }

    string GetTimer()
    {
        Color.TryHex(App.Binder.DynamicConfig.Bounties.BountyCategoryConfigs[BountyCategory].TextHighlightColor, out var color);
        var left = StringHelpers.ColoredText(StringHelpers.SecondsToStringHoursOrMinutesFull(Player.Bounties.GetSlotRefreshSecondsRemaining(BountyCategory, App.Binder.Time.ServerSynchronizedTime)), color.Shade(Brightening));
        return BountyCategory == BountyCategory.BossChallenge ? Loca.BountyTimerBossChallenge(left) : Loca.BountyTimerGeneric(left);
    }

    /// <summary>Only what is booked counts, so the present run is booked first.</summary>
    void OnClick()
    {
        // Must come before the check below, which passes null for the cached stats and so sees
        // just what is booked.
        HeroStatsCacheUtils.TryFlush();
        if (BountyInstance is not { } bounty || !bounty.CanBeCompleted(Player, null)) return;

        // The index is looked up at the moment of the claim, since the command names the bounty by
        // its place in the list. The reward is presented only when the command succeeds and
        // returns one.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteBounty { InstanceIdx = Player.Bounties.GetIndexForInstance(bounty) }) is { IsOk: true, MutateResult: Reward reward })
            MenuHelpers.TakeReward(reward, (RectTransform)ClaimButton.Transform);
    }
}
