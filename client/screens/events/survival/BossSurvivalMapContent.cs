/*
 * Runs the map screen of the boss hunt, from which the player starts, continues or pays for a
 * fight. Reconstruct sets what belongs to the hunt (boss, modifier, milestones) and ends in
 * Refresh, which sets what time or spending changes. OnFrame repeats Refresh every second, while
 * survival events queue a full Reconstruct or renew the milestones. All of it reads the live Hunt,
 * which can be null, so each entry point checks for that first.
 */
namespace View;

/// <summary>The hunt for the great bosses: whose turn it is, how often the player may still try today, and what his hunts have earned.</summary>
public sealed partial class BossSurvivalMapContent : MenuContent
{
    /// <summary>
    /// In seconds of real time, as it is added to Time.RealNow.
    /// </summary>
    const float CLOCK_REFRESH_INTERVAL = 1;

    float m_previousClockRefreshTimestamp;

    static SurvivalInstance? Hunt => Player.Survivals.CurrentSurvival;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static long Now => App.Binder.Time.ServerSynchronizedTime;
    /// <summary>
    /// Needs a current hunt. IsFighting compares with it too, so callers must have checked Hunt
    /// before asking either.
    /// </summary>
    static SurvivalDungeonNode Arena => Hunt!.GetNode(1);

    /// <summary>Nobody begins a hunt that no longer counts.</summary>
    static bool IsOpen => Hunt is { } hunt && (IsFighting || !hunt.HasEnded(Now));

    /// <summary>He has left the fight for a moment.</summary>
    static bool IsFighting => Player.ActiveDungeonSynced?.Node == Arena;
    /// <summary>
    /// Depends on how many entries were already bought in this hunt, so it is worked out at each
    /// use and may change after a purchase.
    /// </summary>
    static KeyValuePair<ResourceType, long> EntryPrice => Dc.Balance.GetBossSurvivalEntryPrice(Hunt!.CurrentEntriesBuysCount);

    protected override void OnPreShow(object? parameter) => Reconstruct();

    public override void Reconstruct()
    {
        // Between hunts the screen keeps what it last showed.
        if (Hunt is not { } hunt) return;

        var boss = ConfigSurvival.BossList[hunt.BossIndex];
        m_bossIcon.Sprite = Sprites.Find(ConfigSurvival.GetBossSpriteId(boss));
        m_bossName.Value = App.Binder.StaticConfig.CharacterDatabase.GetEntry(boss).NameLoca.ToUpperLoca();
        // NONE is filtered out, which leaves an empty grid instead of a cell for no modifier.
        m_modifiers.Show(new[] { hunt.DungeonModifier }.Where(static modifier => modifier != DungeonModifierType.NONE), static (cell, modifier) => cell.Initialize(modifier));
        // Stores whether entries are left at this moment, for the notifier that reads this key.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.EntryAvailableSurvivalNotifier, hunt.EntriesLeft > 0);
        // The ladder gets functions, not values, for progress and claims, so a later
        // m_milestones.Refresh can see new numbers without a new Show. They check Hunt again
        // because it may be gone by then.
        m_milestones.Show(new(Dc.Survival.GetMilestoneRewards(), static () => Hunt?.DungeonsCompleted ?? 0, static fights => Hunt?.ClaimedMilestoneRewards.Contains(fights) == true, static fights => Loca.SurvivorTitleRewardsRequirementTitle(fights))
        {
            Claim = Claim, Sign = static _ => (new("Menu", "sprite_survivorbox"), Loca.SurvivorCache, Loca.UiStatusMilestoneReward),
        });
        Refresh();
    }

    /// <summary>What time changes, and what other screens may have paid for.</summary>
    public override void Refresh()
    {
        // Set before the check for a hunt; otherwise OnFrame would call Refresh on every frame
        // while there is none.
        m_previousClockRefreshTimestamp = Time.RealNow;
        if (Hunt is not { } hunt) return;

        m_subtitle.Value = $"{Loca.SurvivorTitleEndTimerTitle} {Until(hunt.EndTimeEpoch)}";
        // With all entries in hand nothing recharges, so the countdown is hidden.
        m_recharge.Object.ActiveSelf = hunt.EntriesLeft < Dc.Survival.MaxEntries;
        // The next entry is due one refresh interval after the last entry's timestamp.
        m_recharge.Value = Loca.UiStatusLabelled(Loca.UiPromptRecharge, Until(hunt.LastEntryTimestamp + Dc.Survival.EntriesRefreshInterval));

        // Going back into a running fight costs no entry, so with 0 entries left a fighting player
        // sees Continue and anyone else sees the price.
        var mustPay = hunt.EntriesLeft < 1 && !IsFighting;
        PlayButton.Object.ActiveSelf = !mustPay;
        PlayButton.Word = IsFighting ? Loca.UiPromptContinue : Loca.UiPromptPlay;
        BuyEntryButton.Object.ActiveSelf = mustPay;
        BuyEntryButton.ShowPrice(EntryPrice.Key, EntryPrice.Value);
        m_chances.Value = Loca.SurvivorTitleChancesTitle(hunt.EntriesLeft);
    }

    static string Until(long time) => MenuHelpers.Duration(time - Now);

    protected override void OnEnable()
    {
        // Queued because a refreshed survival may bring another boss, modifier or set of
        // milestones.
        Hear(QueueReconstruct, On.SurvivalRefreshed);
        Hear(OnMilestoneRewardClaimed, On.SurvivalMilestoneRewardClaimed);
    }

    protected override void OnFrame()
    {
        // After a refresh at 10.0 the next comes on the first frame at or past 11.0. A refresh
        // from elsewhere also restarts the wait.
        if (Time.RealNow >= m_previousClockRefreshTimestamp + CLOCK_REFRESH_INTERVAL) Refresh();
    }

    void OnPlayClicked()
    {
        // The hunt may have ended while the screen was open, so this is asked at the click and not
        // when the button is shown.
        if (!IsOpen) return;
        // A fight still running behind the menu only needs the menu out of the way. A fresh fight,
        // or one whose gameplay is not running, goes through StartRun.
        if (IsFighting && GameLogic.Binder.GameState.GameplayRunning) Binder.NavHud.Hide(instant: false);
        else RunShow.StartRun(Arena);
    }

    void OnBuyEntryClicked()
    {
        if (!IsOpen) return;
        // Too few resources leads to the out-of-gems menu. Otherwise the entry is bought and the
        // fight starts at once, but only if the purchase command succeeded.
        if (!Player.Resources.HasEnoughResources(EntryPrice.Key, EntryPrice.Value)) MenuHelpers.TryOpenOutOfGemsMenu(EntryPrice.Value);
        else if (Execute(new CmdPurchaseBossSurvivalEntry())) RunShow.StartRun(Arena);
    }

    void OnMilestoneRewardClaimed() => m_milestones.Refresh();

    static void Claim(MilestoneReward milestone)
    {
        // Celebrates only if the command went through and returned a Reward; a refused claim shows
        // nothing here. The ladder itself is renewed by the event OnMilestoneRewardClaimed listens
        // to.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimBossSurvivalMilestoneReward { Milestone = milestone.Requirement }) is { IsOk: true, MutateResult: Reward reward })
            AnnouncementSystem.Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });
    }

    void OnLeaderboardButtonClicked() =>
        LeaderboardList.Open(LeaderboardsButton, ClientFeatureState.Survival(GameLogic.Binder.GameState.PlayerState, Dc), BossSurvivalLeaderboardPopupContent.Open);
}
