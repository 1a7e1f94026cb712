/*
 * Plays through the advertisements with an Advertiser of the test's own, which the constructor
 * puts into Outside before it initialises the ads system. A test clicks its way to an offer, then
 * sets what the player sees against m_advertiser.Shown and against what he owns. Some rewards come
 * by themselves after a wait. Others need a server command, which the test runs itself. The last
 * test needs no advertisement: it asks when the review popup appears, and NoGoods serves it as the
 * store.
 */
using Network;
using Binder = View.Binder;

/// <summary>What a player gets for watching, and what for not watching, from the click to what he owns.</summary>
public sealed class AdvertisementTests : ScreenTests
{
    /// <summary>
    /// Keeps the placements it was asked for in Shown. A test can make it fail through ErrorCode,
    /// leave it silent through NeverAnswers, or close single placements through Capped.
    /// </summary>
    readonly Advertiser m_advertiser = new();

    static AdsSystem Ads => App.Binder.AdsSystem;
    static bool IsDark => Binder.MenuSystem.GetTopmostActiveMenuType() == MenuType.FullscreenAdMenu;

    public AdvertisementTests()
    {
        Player.Tutorials.CompletedTutorials.Add(Vendor.UnlockTutorial);
        Player.CampaignV2.GetNode("C_D1_A1_N1")!.CompletionCount = 1;
        Outside.Advertiser = m_advertiser;
        Ads.Initialize(Player.Id);
    }

    long this[ResourceType type] => Player.Resources.GetResourceAmount(type);

    /// <summary>
    /// Shows that the box is absent until its placement is activated, then clicks it. The offer is
    /// left open, and callers go on with its WATCH or Close button.
    /// </summary>
    void FindMysteryBox()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Binder.MenuContentResources.GetSharedResource<MapMenuContent>().ShowWorldTab();
        Person.Wait(1.5f);
        Assert.False(Person.Sees("MysteryBox"));
        Assert.True(Ads.TryActivatePlacement(AdPlacement.TaskPanelMysteryBox));
        Person.Wait(1.5f);
        Person.Click("MysteryBox");
        Person.Wait(0.5f);
    }

    [Fact]
    public void The_mystery_box_opens_once_for_who_watches()
    {
        FindMysteryBox();
        Person.Click("WATCH");
        Person.Wait(0.6f);
        // The advertisement is still up after 0.6 seconds and game time stands still; a second
        // later both must be over.
        Assert.True(IsDark && GameLogic.Binder.TimeSystem.IsPaused);
        Assert.Equal([AdPlacement.TaskPanelMysteryBox], m_advertiser.Shown);
        Person.Wait(1);
        Assert.False(IsDark || GameLogic.Binder.TimeSystem.IsPaused);

        // No claim command is run here. The reward has to come by itself once the configured
        // seconds have passed, and nothing may be left in PreparedAdRewards afterwards.
        Person.Wait(App.Binder.DynamicConfig.RewardAds.PrerewardTriggerSeconds + 2);
        Assert.True(Person.Sees(Loca.CeremonyLootEntryBanderollAd));
        Assert.Empty(Player.AdMetadata.PreparedAdRewards);
    }

    /// <summary>
    /// The first case ends with error code 520, the second gets no answer at all; both must end in
    /// the same small payment of coins.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Who_does_not_watch_gets_a_little_at_once(bool fails, bool neverAnswers)
    {
        (m_advertiser.ErrorCode, m_advertiser.NeverAnswers) = (fails ? 520 : null, neverAnswers);
        var coins = this[ResourceType.Coin];
        FindMysteryBox();
        Person.Click("WATCH");
        Person.Wait(2);
        // Without an answer the dark screen would stay for good. Close is not yet there after two
        // seconds, but must be after three more.
        if (neverAnswers)
        {
            Assert.False(Person.Sees("Close"));
            Person.Wait(3);
            Person.Click("Close");
        }
        Person.Wait(0.5f);
        Assert.False(IsDark || GameLogic.Binder.TimeSystem.IsPaused || Person.Sees("MysteryBox"));
        Assert.True(this[ResourceType.Coin] > coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_who_has_never_paid_sees_another_one_when_he_declines(bool isPayer)
    {
        if (isPayer) GameLogic.Binder.GameState.PlayerState.ServerControlledState.ServerStats.IapPurchaseCounts["gems"] = 1;
        FindMysteryBox();
        Person.Click("Close");
        Person.Wait(0.6f);
        // For a payer this expects (0, true): nothing shown and nothing prepared. For anyone else
        // it expects (1, false): one advertisement shown and a reward waiting.
        Assert.Equal((isPayer ? 0 : 1, isPayer), (m_advertiser.Shown.Count, Player.AdMetadata.PreparedAdRewards.Count == 0));
        Person.Wait(2);
        Assert.False(IsDark);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_free_chest_comes_twice_for_who_watches(bool watches)
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, "Vendor");
        Person.Wait(1);
        Person.Click("FREE CHEST");
        Person.Click(Binder.MenuContentResources.GetSharedResource<RewardPopupContent>().OkButton);
        Person.Wait(1);
        // While the placement is capped the button only says that no advertisement is ready. The
        // offer must survive that, as the same button is clicked again once the cap is lifted.
        m_advertiser.Capped.Add(AdPlacement.DoubleGoodieBox);
        GoOnUntil("REWARDS X2");
        Person.Click("REWARDS X2");
        Assert.True(Person.Sees("AD NOT READY YET"));
        m_advertiser.Capped.Clear();
        // Counted after the first chest was opened, so only the second one can raise it.
        var gems = this[ResourceType.Gem];
        Person.Click(watches ? "REWARDS X2" : "CONTINUE");
        Person.Wait(3);

        // Who goes on without watching still sees one advertisement, under the placement NONE, and
        // gets no second chest, so his case ends here.
        Assert.Equal([watches ? AdPlacement.DoubleGoodieBox : AdPlacement.NONE], m_advertiser.Shown);
        if (!watches) return;

        // Having watched is not enough for the second chest: the claim arrives as a server
        // command, and PartialReward must be empty once it has been told.
        Do(new SiCmdClaimAdReward { Placement = AdPlacement.DoubleGoodieBox });
        Person.Wait(1);
        GoOnUntil("CONTINUE");
        Assert.True(this[ResourceType.Gem] > gems);
        Assert.Null(Player.Rewards.PartialReward);
    }

    [Fact]
    public void Another_life_in_a_hunt_comes_from_the_server_for_who_watches()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        Player.Survivals.Unlocked = true;
        Player.Rewards.UnclaimedRewards.Clear();
        Person.Wait(3);
        RunShow.StartRun(Player.Survivals.CurrentSurvival!.GetNode(1));
        var state = GameLogic.Binder.GameState;
        // Waits up to 30 seconds for the fight to begin, since the hero is to die in the midst of
        // it.
        for (var i = 0; i < 60 && state.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION }; i++) Person.Wait(0.5f);
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        var hero = state.ActiveDungeon!.PlayerCharacter;
        CmdKillCharacter.ExecuteStatic(hero, null!, critted: false, instantDestruction: false, DamageSource.NONE);
        for (var i = 0; i < 40 && !Person.Sees("WATCH"); i++) Person.Wait(0.5f);
        Person.Click("WATCH");
        Person.Wait(2);
        Assert.Equal([AdPlacement.Revive], m_advertiser.Shown);
        // Watching alone wakes nobody. The hero stays dead until the server's revive command is
        // granted below.
        Assert.True(hero.IsDead);

        IapService.GrantRewards(new SiCmdAdRewardRevive { LinkId = Guid.NewGuid() });
        for (var i = 0; i < 20 && hero.IsDead; i++) Person.Wait(0.5f);
        // One revive is used up, the hero lives, and the offer is gone.
        Assert.Equal((1, false, false), (state.ActiveDungeon.ActiveDungeonSynced.NumRevivesUsed, hero.IsDead, Person.Sees("WATCH")));
    }

    [Fact]
    public void Who_has_just_won_is_asked_for_a_review_where_a_store_takes_one()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        Player.Rewards.UnclaimedRewards.Clear();
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp, long.MaxValue / 2);
        Player.GetHeroStats().HighestHeroPower = 41;
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        GameLogic.Binder.EventBus.LastFloorLeft(wasVictory: true);
        Person.Wait(2);
        // All but the store is ready here, so the store set next is what makes the question
        // appear.
        Assert.False(IsAsked());

        Outside.Store = new NoGoods();
        Person.Wait(2);
        Assert.True(IsAsked());
        Person.Click("YES");
        Person.Wait(0.5f);
        Person.Click("LATER");
        Person.Wait(2);
        Assert.Equal(0, Binder.MenuSystem.GetActiveMenuStackSize());
        // A week has 7 × 86,400 = 604,800 seconds. The rating now lies one second further back, so
        // he is asked again.
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GameRatedTimestamp, App.Binder.Time.ServerSynchronizedTime - 604_801);
        Person.Wait(2);
        Assert.True(IsAsked());

        static bool IsAsked() => Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.AppEnjoymentPopupContent);
    }

    /// <summary>
    /// Names itself as Google Play and does nothing else, which is enough for the review question.
    /// It offers no prices and completes no purchase.
    /// </summary>
    sealed class NoGoods : IPlatformStore
    {
        public StoreId Id => StoreId.GooglePlay;
        public void Connect(IReadOnlyList<IapStoreProduct> products, PlatformStoreIapService service) { }
        public void FetchPurchases() { }
        public string GetFormattedPrice(string storeProductId) => "";
        public void Purchase(string storeProductId) { }
        public void Confirm(PendingPurchase purchase) { }
    }

    /// <summary>
    /// Touches one spot up to 40 times, about 16 seconds, until the text is seen. It does not fail
    /// when the text never comes; the caller's next click or check has to notice that.
    /// </summary>
    static void GoOnUntil(string text)
    {
        for (var i = 0; i < 40 && !Person.Sees(text); i++)
        {
            RealGame.Touch(new(270, 240));
            Person.Wait(0.4f);
        }
    }
}
