namespace View;

/// <summary>Icons at the side of a run for what the player need not wait for its end: a prize, a rank, a chest that was put aside.</summary>
public sealed partial class TaskPanel : Component
{
    /// <summary>Between two looks at what has come and gone, so many seconds pass.</summary>
    static readonly MinMax s_refreshInterval = new(0.5f, 1);

    float m_refreshTimer;

    /// <summary>One kind of icon, how many of its things wait, and what a click does with them.</summary>
    sealed record TaskPanelAction(TaskPanelItemType Type, Func<int> Count, Action ClickHandler, bool AlwaysCounts = false)
    {
        public PrettyButton Item { get; set; }
    }

    static Player Player => GameLogic.Binder.GameState.Player;
    static MenuSystem Menus => Binder.MenuSystem;

    /// <summary>In such a run nothing is told by itself.</summary>
    static bool IsEndless => Player.ActiveDungeonSynced is { TorvaneModeActive: true };
    static bool HasFulfilledBossChallenge => IsEndless && Player.Bounties.GetFirstInstance(BountyCategory.BossChallenge)?.CanBeCompleted(Player, HeroStatsCacheUtils.CachedHeroStats) == true;
    static bool HasNewTournament => MenuContentResources.Has(MenuContentType.TournamentInfoPopupContent) && MenuHelpers.ShouldNotifyNewTournament();
    static bool HasNewRank => IsEndless && Player.CanRankUp(App.Binder.DynamicConfig.Balance);
    static int StashedRewards => (int)Math.Min(Player.Rewards.StashedRewards.Count, Player.Resources.GetResourceAmount(ResourceType.Key));
    static int StashedChests => App.Binder.DynamicConfig.KillSwitches.StashedChestsEnabled ? Player.Rewards.StashedChests.Count : 0;

    /// <summary>Shows what waits now; what has no room, when others have gone.</summary>
    public void Refresh()
    {
        m_refreshTimer = Binder.EngineRandom.Range(s_refreshInterval.Min, s_refreshInterval.Max);
        var shown = 0;
        foreach (var action in m_actions)
        {
            var count = action.Count();
            var isShown = count > 0 && shown < ConfigUi.TaskPanel.NumVisibleItemsMax;
            if (isShown) shown++;
            if (isShown && !action.Item.Object.ActiveSelf) Appear(action.Item);
            action.Item.Object.ActiveSelf = isShown;
            action.Item.Notifier = count > 1 || action.AlwaysCounts ? $"{count}" : null;
        }
    }

    static void Appear(PrettyButton item)
    {
        item.Object.ActiveSelf = true;
        item.Pop();
    }

    protected override void OnFrame()
    {
        m_refreshTimer -= Time.RealStep;
        if (m_refreshTimer <= 0 && GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom != null) Refresh();
    }

    protected override void OnEnable()
    {
        Hear(Refresh, On.RewardedVideoAdClosed, On.StashedChestsClaimed);
        Hear(On.MysteryBoxGained, OnMysteryBoxGained);
    }

    void OnMysteryBoxGained(Vector3 place)
    {
        if (place != default) Binder.ResourceHud.FlyToHudChestGain(ChestType.Mystery, Binder.RoomView!.RoomCamera.ToScreen(place), fromMenu: false, (RectTransform)Transform, Refresh);
    }

    PrettyButton ItemOf(TaskPanelItemType type) => m_actions.Find(action => action.Type == type)!.Item;

    void OnMysteryBoxClicked()
    {
        if (!Binder.NavHud.IsVisible) MysteryBox.Offer(ItemOf(TaskPanelItemType.MysteryBox).TooltipTm);
    }

    void OnClick(TaskPanelAction action)
    {
        if (Menus.InTransition) return;

        action.ClickHandler();
        Refresh();
    }

    /// <summary>Whoever does not know yet what it costs is told once.</summary>
    void OnStashedRewardsClicked()
    {
        if (PlayerPreferences.BoolKeyExistsAndIsTrue(PlayerPreferencesBoolKey.StashKeyConfirmationSuppressed)) OpenStashedReward();
        else ConfirmationPopupContent.Open(new()
        {
            Title = Loca.TaskPanelTorvaneModeKeyUsageConfirmationTitle, Description = Loca.TaskPanelTorvaneModeKeyUsageConfirmationDescription, ButtonText = Loca.UiPromptOk,
            DontShowAgainPreferencesKey = PlayerPreferencesBoolKey.StashKeyConfirmationSuppressed, DontShowAgainIsAutomaticallyChecked = true, OkCallback = OpenStashedReward,
        });
    }

    void OpenStashedReward()
    {
        var place = ItemOf(TaskPanelItemType.StashedRewards).TooltipTm;
        if (Player.Rewards.GetFirstStashedReward() is { } reward && GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdConsumeReward { IdxStashedRewards = 0 }).IsOk)
            MenuHelpers.VisualizeRewardCollection(reward, ignoreChestType: true, place.Middle, fromMenu: true);
        Refresh();
    }

    static void OnNewTournamentClicked()
    {
        if (GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.END_CEREMONY }) return;

        Binder.NavHud.Show(NavHud.TAB_IDX_MAP, source: TrackingEvent.TrackingNavigationSource.TaskPanel);
        TournamentInfoPopupContent.Open();
    }
}
