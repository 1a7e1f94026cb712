/*
 * Plays purchases for real money through the screens while the test object itself acts as the
 * platform store and as the receipt server. A click on a price ends in Purchase, which reports at
 * once to the service either a refusal or a pending purchase. A pending purchase makes the service
 * ask for validation, and Send only keeps the callback in m_receipts, so a test decides when the
 * server answers. It answers by calling that callback with a response from Bring, and may pass the
 * same command to IapService.GrantRewards to play a second delivery. The constructor lists the
 * products and connects both roles before the store is initialized.
 */
using Network;
using Binder = View.Binder;

/// <summary>What is bought for money, from the click to the bag. The store and the server are played by the test.</summary>
public sealed class StoreTests : ScreenTests, IPlatformStore, IReceiptValidation
{
    /// <summary>
    /// Serves both as the content of the bundle and as the expected gain, so goods granted twice
    /// would show up as 160 instead of 80.
    /// </summary>
    const int Gems = 80;

    readonly IapCarnivalRewardPass m_pass = new() { QuorvProductId = "pass", StoreProductId = "store.pass" };
    readonly IapMultiEntry m_bundle = new()
    {
        QuorvProductId = "bundle", StoreProductId = "store.bundle", RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = Gems }],
    };
    /// <summary>
    /// Answers still owed by the server, one for each validation request. The tests fetch them with
    /// Assert.Single, which fails unless there was exactly one request, so the fetch also proves
    /// that nothing was sent twice.
    /// </summary>
    readonly List<Action<ValidatePurchaseReceiptResponse>> m_receipts = [];
    PlatformStoreIapService m_service;
    /// <summary>
    /// While this is null a purchase goes through; with a reason set, Purchase reports a failure
    /// and no receipt comes into being.
    /// </summary>
    PurchaseFailureReason? m_refusal;
    /// <summary>
    /// Store id of the product whose price the store withholds. The bundle test sets it to play a
    /// store that doesn't know the product, and resets it afterwards.
    /// </summary>
    string m_unknownProduct = "";

    public StoreTests()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        // Needs the carnival started just above, because the offer hangs on the current carnival.
        Player.Carnivals.CurrentCarnival!.RewardPassOffer = new() { Iap = m_pass };
        Player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.IapPopupUnlockUdi)!.CompletionCount = 1;
        // Starts from an empty list, so that a later count of unclaimed rewards covers only what
        // the test itself brought.
        Player.Rewards.UnclaimedRewards.Clear();
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        // The ping check stays off here; the pass test turns it on for a while to provoke a
        // connection error.
        App.Binder.DynamicConfig.KillSwitches.NetworkCheckPingSystem = false;
        App.Binder.BlockingOperationHolder = new SceneObject("Waits").Add<BlockingOperationHolder>();
        App.Binder.RealtimeConfig.IapProducts.MultiEntryBundles.Add(m_bundle);
        App.Binder.RealtimeConfig.IapProducts.CarnivalRewardPasses.Add(m_pass);
        m_service = new SceneObject("Store").Add<PlatformStoreIapService>();
        (m_service.Store, m_service.Validation) = (this, this);
        App.Binder.IapService = m_service;
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        // Comes after the products are listed and Store and Validation are set, since Connect is
        // handed the products and reports the store ready within the same call.
        m_service.InitializeStore(forceReinitialize: false);
        Person.Wait(2);
    }

    StoreId IPlatformStore.Id => StoreId.GooglePlay;
    void IPlatformStore.Connect(IReadOnlyList<IapStoreProduct> products, PlatformStoreIapService service) => service.OnStoreReady();
    void IPlatformStore.FetchPurchases() { }
    /// <summary>
    /// The price is also the label of the button, so the pass test clicks on this very text.
    /// </summary>
    string IPlatformStore.GetFormattedPrice(string storeProductId) => storeProductId == m_unknownProduct ? "" : "4,99 €";
    void IPlatformStore.Confirm(PendingPurchase purchase) { }

    /// <summary>
    /// Calls back into the service before it returns, so no wait is needed for the store's part.
    /// m_refusal is read at the moment of the click and must be set before it.
    /// </summary>
    void IPlatformStore.Purchase(string storeProductId)
    {
        if (m_refusal is { } reason) m_service.OnPurchaseFailed(storeProductId, reason);
        else m_service.OnPurchasePending(new(new GooglePlayPurchaseReceipt(), storeProductId, "EUR", 4.99m, Guid.NewGuid().ToString()));
    }

    /// <summary>
    /// Neither answers nor fails by itself: the request stays open until a test calls the stored
    /// callback.
    /// </summary>
    void IReceiptValidation.Send(ValidatePurchaseReceiptRequest request, Action<ValidatePurchaseReceiptResponse> answered, Action<string> failed, CancellationToken cancelled) =>
        m_receipts.Add(answered);

    /// <summary>
    /// The result names the product by its store id, not by its QuorvProductId, and carries the
    /// goods as a command that the client is to execute.
    /// </summary>
    static ValidatePurchaseReceiptResponse Bring(IapStoreProduct product, ServerInitiatedPlayerCommand goods) =>
        new() { ReceiptValidationResults = [new ReceiptValidationSuccessResult { StoreProductId = product.StoreProductId, RewardCommand = goods }] };

    /// <summary>
    /// Plays a popup announcement sent by the server. The notifier flag is cleared and the
    /// carnival's unlock node completed first; the title passed in is the text that the tests then
    /// look for on the screen.
    /// </summary>
    void Announce(string carnival)
    {
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewCarnivalNotifier, false);
        Player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.CarnivalUnlockUdi)!.CompletionCount = 1;
        IapService.GrantRewards(new SiCmdReceivePopupAnnouncement { LinkId = Guid.NewGuid(), PopupAnnouncement = new() { PromoId = $"{Guid.NewGuid()}", Times = 1, LocalizedFrontTitle = carnival } });
        Person.Wait(2);
    }

    [Fact]
    public void The_pass_is_paid_once_and_pays_for_what_was_done_before()
    {
        CarnivalTasksPopupContent.Open();
        Person.Wait(1);
        var task = Player.Carnivals.CurrentCarnival!.Tasks[0];
        // Done before the pass is bought: the bonus of this task must still be claimable
        // afterwards.
        task.CompletionCostPaid = true;
        Person.Click("4,99 €");
        Person.Wait(2);
        var goods = new SiCmdReceiveCarnivalRewardPass { LinkId = Guid.NewGuid() };
        Assert.Single(m_receipts)(Bring(m_pass, goods));
        // The same command, with the same LinkId, arrives a second time. One click on Close must
        // then be enough to leave no banner open.
        IapService.GrantRewards(goods);
        Person.Wait(4);
        Assert.True(Person.Sees(Loca.CarnivalRewardPassPurchaseBannerTitle.ToUpperLoca()));
        Person.Click("Close");
        Person.Wait(2);
        Assert.Equal(0, Binder.MenuSystem.ActiveMenus.Count(static menu => menu.ActiveContentType == MenuContentType.BannerPopupContent));

        Person.Click("Pass");
        // A second click on the pass shows it as purchased, and the count of one proves that no
        // further validation was requested.
        Assert.True(Person.Sees(Loca.ShopStatusPurchasedDescription) && m_receipts.Count == 1);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        var bonus = Binder.MenuContentResources.GetSharedResource<CarnivalTasksPopupContent>().Object.GetAllInChildren<CarnivalTaskCell>().First().BonusRewardButton;
        // With the ping check on, claiming ends in an error and leaves the bonus unclaimed. Once
        // the check is off again, the same button has to work, so a failed attempt must not use up
        // the reward.
        App.Binder.DynamicConfig.KillSwitches.NetworkCheckPingSystem = true;
        Person.Click(bonus);
        Person.Wait(15);
        Assert.Equal((true, false), (Person.Sees("Connection error."), task.BonusRewardClaimed));
        Person.Press(Keys.Escape);
        Person.Wait(1);
        Assert.False(Person.Sees("Connection error."));
        App.Binder.DynamicConfig.KillSwitches.NetworkCheckPingSystem = false;
        Person.Click(bonus);
        Person.Wait(1);
        Assert.True(task.BonusRewardClaimed);
    }

    [Fact]
    public void The_server_invites_to_the_pass_and_its_card_sells_it()
    {
        Announce("Pumpkins");
        Assert.True(Person.Sees("Pumpkins"));
        Person.Click("Pass");
        Person.Wait(2);
        Assert.Single(m_receipts)(Bring(m_pass, new SiCmdReceiveCarnivalRewardPass { LinkId = Guid.NewGuid() }));
        Person.Wait(4);
        Assert.True(Person.Sees(Loca.CarnivalRewardPassPurchaseBannerTitle.ToUpperLoca()));
        Person.Click("Close");
        Person.Wait(2);
        Assert.Equal(0, Binder.MenuSystem.GetActiveMenuStackSize());
    }

    [Fact]
    public void A_carnival_without_a_pass_is_announced_too()
    {
        // Has to happen before Announce, so that the popup is built for a carnival without an
        // offer and shows no button for the pass.
        Player.Carnivals.CurrentCarnival!.RewardPassOffer = null!;
        Announce("Pumpkins");
        Assert.True(Person.Sees("Pumpkins") && Person.Find("Pass") == null);
    }

    [Fact]
    public void On_a_server_that_sells_no_gems_one_reads_where_they_are_found()
    {
        MenuHelpers.TryOpenOutOfGemsMenu(1_000_000);
        Person.Wait(1);
        Assert.True(Person.Sees(ConfigUi.GetResourceTypeVisualConfig(ResourceType.Gem).SourceLoca));
    }

    [Fact]
    public void Whoever_cancels_pays_nothing_and_who_pays_gets_it_once_even_if_the_server_sends_it_late_and_twice()
    {
        var offer = new SiCmdTriggerMultiEntryShopOffer
        {
            LinkId = Guid.NewGuid(), Iap = m_bundle, Placement = ShopOffers.IngamePlacement.ShopMenuTop1, PromotionId = "bundle", DurationSeconds = 3600, StackSize = 1, Priority = 9999,
        };
        IapService.GrantRewards(offer);
        // The popup refers to the offer by Placement and PromotionId, so the offer is granted
        // first and both values must match.
        IapService.GrantRewards(new SiCmdReceiveIapPopupAnnouncement { LinkId = Guid.NewGuid(), IapPopupAnnouncement = new() { Placement = offer.Placement, PromotionId = "bundle", PopupShowCount = 1 } });
        Person.Wait(2);
        var before = Player.Resources.GetResourceAmount(ResourceType.Gem);

        // Without a price the click on Buy must end in the store error and not in a purchase.
        m_unknownProduct = m_bundle.StoreProductId;
        Person.Click("Buy");
        Person.Wait(1);
        Assert.True(Person.Sees(UserFacingErrorUtil.GetUserFacingErrorString(UserFacingError.PurchaseValidation_NotConnectedToPlayStore)));
        Person.Click("CONTINUE");
        Person.Wait(1);

        (m_unknownProduct, m_refusal) = ("", PurchaseFailureReason.UserCancelled);
        Person.Click("Buy");
        Person.Wait(2);
        // The cancelled purchase never became pending, so the server was not asked to validate
        // anything.
        Assert.Empty(m_receipts);

        m_refusal = null;
        Person.Click(Loca.UiPromptOk);
        Person.Wait(1);
        Person.Click("Buy");
        // A long wait with the receipt unanswered plays the late server; the goods are created
        // only after it.
        Person.Wait(20);
        var goods = new SiCmdReceiveIapPurchaseRewards { LinkId = Guid.NewGuid(), ProductId = "bundle", RewardBlueprints = m_bundle.RewardBlueprints };
        Assert.Single(m_receipts)(Bring(m_bundle, goods));
        IapService.GrantRewards(goods);
        Person.Wait(4);
        Assert.True(Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu2));
        for (var i = 0; i < 6; i++)
        {
            Person.Press(Keys.Escape);
            Person.Wait(1);
        }
        // Both deliveries together count once: 80 gems more rather than 160, nothing left to
        // claim, and one purchase recorded on the offer.
        Assert.Equal((before + Gems, 0, 1), (Player.Resources.GetResourceAmount(ResourceType.Gem), Player.Rewards.UnclaimedRewards.Count, Player.ShopOffers.GetInstance("bundle")!.TimesPurchased));
    }
}
