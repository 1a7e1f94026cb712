/*
 * Plays purchases from the start of a payment to the delivered reward, and advertisements from
 * activation to payment. The test class is itself the receipt validation: Send only stores the
 * request with its callbacks, and a test answers, fails or delays it when it likes. Confirmed
 * purchases arrive as server commands in Deliveries and give their reward when executed. Bank
 * stands for a platform store that keeps each purchase until it is confirmed, which the tests of
 * retries and restarts rely on. Time moves only while Play or Host.Step runs, so the order of
 * these calls decides what has happened.
 */
using Engine;

/// <summary>Money, receipts and advertisements, with a server that a test plays.</summary>
public sealed class PurchaseTests : IReceiptValidation
{
    static readonly IapGemBundle s_gems = new() { QuorvProductId = "gems", StoreProductId = "store.gems", Amount = 80, TrackingPrice = "4.99", TrackingCurrencyCode = "USD" };

    readonly Player m_player = Game.Start();
    /// <summary>
    /// One entry for each request sent, in order, so the index tells the attempts apart.
    /// </summary>
    readonly List<(ValidatePurchaseReceiptRequest Request, Action<ValidatePurchaseReceiptResponse> Answer, Action<string> Fail)> m_receipts = [];
    readonly List<IapStoreProduct> m_completed = [];

    /// <summary>
    /// These are looked up afresh on each use, because tests replace the service, the wait and the
    /// game state on the way.
    /// </summary>
    static IapService Store => App.Binder.IapService;
    static BlockingOperation Wait => App.Binder.BlockingOperationHolder.Current;
    static List<ServerInitiatedPlayerCommand> Deliveries => GameLogic.Binder.GameState.PlayerState.ServerControlledState.ServerInitiatedCommandStore.Commands;

    public PurchaseTests()
    {
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        App.Binder.BlockingOperationHolder = new SceneObject("Waits").Add<BlockingOperationHolder>();
        // The shop's key differs from the product id "gems", under which the reward command looks
        // for the product.
        App.Binder.RealtimeConfig.IapProducts.GemBundles["shop-gems-1"] = s_gems;
        Store.Validation = this;
        GameLogic.Binder.EventBus.OnIapCompleted += m_completed.Add;
    }

    /// <summary>
    /// The cancellation token is ignored, so a test can still answer after the game that asked has
    /// stopped.
    /// </summary>
    void IReceiptValidation.Send(ValidatePurchaseReceiptRequest request, Action<ValidatePurchaseReceiptResponse> answered, Action<string> failed, CancellationToken cancelled) =>
        m_receipts.Add((request, answered, failed));

    static ValidatePurchaseReceiptResponse Success() => new()
    {
        ReceiptValidationResults =
        [
            new ReceiptValidationSuccessResult
            {
                StoreProductId = s_gems.StoreProductId,
                RewardCommand = new SiCmdReceiveIapPurchaseRewards { ProductId = "gems", RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 80 }] },
            },
        ],
    };

    static void Play(float seconds)
    {
        for (var end = Time.RealNow + seconds; Time.RealNow < end;) Host.Step(0.1f);
    }

    /// <summary>Pays at the test store and closes its wait.</summary>
    void Pay()
    {
        Store.StartPurchase(s_gems);
        // A second start while the first is under way must change nothing; the tests count the
        // receipts to make sure.
        Store.StartPurchase(s_gems);
        Play(1.5f);
        // The store's wait has to be acknowledged before the receipt goes to the server.
        // Afterwards Wait is a different one, that for the server's answer.
        Wait.AcknowledgeCompletion();
        Play(0.2f);
    }

    [Fact]
    public void What_the_server_confirms_is_delivered_once()
    {
        Pay();
        var (request, answer, _) = Assert.Single(m_receipts);
        Assert.Equal((m_player.Id, 4.99m, "USD", "store.gems"), (request.PlayerId, request.Price, request.IsoCurrencyCode, ((ShopTestPurchaseReceipt)request.Receipt).StoreProductId));
        Assert.Equal(BlockingOperation.OperationStatus.InProgress, Wait.Status);

        answer(Success());

        // No step is needed in between: the answer closes the wait within the call.
        Assert.Equal((BlockingOperation.OperationStatus.Finished, ""), (Wait.Status, Wait.Error));
        Assert.Equal([s_gems], m_completed);
        // Delivery only puts a command in the store, and the reward appears once that command is
        // executed.
        Do(Assert.Single(Deliveries));
        Assert.Equal(80, Assert.Single(m_player.Rewards.UnclaimedRewards).GetTotalContentsAmount());
    }

    [Fact]
    public void A_bad_receipt_is_told_and_brings_nothing()
    {
        Pay();
        m_receipts[0].Answer(new() { ReceiptValidationResults = [new ReceiptValidationFailureResult { Error = UserFacingError.PurchaseValidation_InvalidReceipt }] });
        Assert.NotEmpty(Wait.Error);
        // The failed wait must be closed, or the next purchase could not be followed through Wait.
        Wait.AcknowledgeCompletion();

        Pay();
        m_receipts[1].Fail("no answer");
        // The player sees the general text for a passing error and not the "no answer" that came
        // from the connection.
        Assert.Equal(UserFacingErrorUtil.GetUserFacingErrorString(UserFacingError.PurchaseValidation_TransientError), Wait.Error);
        Assert.Empty(Deliveries);
    }

    [Fact]
    public void Who_cancels_at_once_never_sees_the_store()
    {
        Store.StartPurchase(s_gems);
        // Cancelled before the first step, so the test store has had no time to take the payment.
        Wait.Cancel();
        Play(2);
        Wait.AcknowledgeCompletion();
        Play(1);
        Assert.Empty(m_receipts);
    }

    [Fact]
    public void An_answer_that_comes_after_a_new_start_still_reaches_its_player()
    {
        Pay();
        // The state is held on to across the stop, and the answer comes while no game is running.
        // The delivery must turn up in this same state after the start.
        var state = GameLogic.Binder.GameState.PlayerState;
        Game.Stop();
        m_receipts[0].Answer(Success());

        ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        Game.Start(state);
        Play(0.5f);

        Assert.Single(Deliveries);
    }

    /// <summary>
    /// The end second itself still counts: with 0 seconds left the product gives 100 and 20. One
    /// second later the 80 of the blueprint are paid, not the 100 of the product.
    /// </summary>
    [Theory]
    [InlineData(0, 120)]
    [InlineData(-1, 80)]
    public void A_bonus_lasts_to_the_end_of_its_last_second(int secondsLeft, long gems)
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        var products = new Config.Shared.Realtime.RealtimeConfiguration();
        products.IapProducts.GemBundles["shop-gems-1"] = new() { QuorvProductId = "gems", Amount = 100, BonusAmount = 20, BonusEndTimeEpoch = now + secondsLeft };
        SiCmdReceiveIapPurchaseRewards.Mutate([new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 80 }],
            "gems", m_player, App.Binder.DynamicConfig, App.Binder.StaticConfig, products, new SynchronizedRandom(1), now);

        Assert.Equal(gems, m_player.Rewards.UnclaimedRewards[0].GetTotalContentsAmount());
    }

    /// <summary>Takes money at once, and forgets a purchase only when it is confirmed.</summary>
    sealed class Bank : IPlatformStore
    {
        public PlatformStoreIapService Service { get; private set; }
        public List<PendingPurchase> Unconfirmed { get; } = [];
        public int FailuresToCome { get; set; }
        public int Connections { get; private set; }
        public StoreId Id => StoreId.GooglePlay;

        public void Connect(IReadOnlyList<IapStoreProduct> products, PlatformStoreIapService service)
        {
            Service = service;
            Connections++;
            // Counts down with each connection: with 1 the first attempt fails and the second
            // succeeds.
            if (FailuresToCome-- > 0) service.OnStoreFailed("closed", canRetry: true);
            else service.OnStoreReady();
        }

        /// <summary>
        /// Hands over a copy, since Confirm takes purchases out of the list while the service may
        /// still be going through it.
        /// </summary>
        public void FetchPurchases() => Service.OnPurchasesFetched([.. Unconfirmed]);
        public string GetFormattedPrice(string storeProductId) => storeProductId == s_gems.StoreProductId ? "4,99 €" : null;
        public void Confirm(PendingPurchase purchase) => Unconfirmed.Remove(purchase);

        public void Purchase(string storeProductId)
        {
            // The payload is JSON within JSON, hence the escaped quotes. The number is read before
            // the purchase is added, so the first one is T0.
            Unconfirmed.Add(EngineReceipt.Read($$$$"""{"Store":"GooglePlay","TransactionId":"T{{{{Unconfirmed.Count}}}}","Payload":"{\"json\":\"{}\",\"signature\":\"S\"}"}""", storeProductId, "EUR", 4.99m));
            Service.OnPurchasePending(Unconfirmed[^1]);
        }
    }

    Bank OpenBank(Bank bank)
    {
        // Store and validation have to be in place before InitializeStore, because Bank calls back
        // at once from Connect.
        var service = new SceneObject("Store").Add<PlatformStoreIapService>();
        (service.Store, service.Validation) = (bank, this);
        App.Binder.IapService = service;
        service.InitializeStore(forceReinitialize: false);
        return bank;
    }

    [Fact]
    public void The_store_forgets_a_purchase_only_when_the_server_knows_it()
    {
        var bank = OpenBank(new());
        Pay();
        // An answer without results settles nothing, so the receipt is sent again after a pause.
        // The fourth such answer ends the attempts with an error, but the bank still keeps the
        // purchase.
        for (var i = 0; i < 4; i++)
        {
            Assert.Equal(BlockingOperation.OperationStatus.InProgress, Wait.Status);
            m_receipts[i].Answer(new() { ReceiptValidationResults = [] });
            Play(2.5f);
        }
        Assert.Equal((4, UserFacingErrorUtil.GetUserFacingErrorString(UserFacingError.PurchaseValidation_TransientError)), (m_receipts.Count, Wait.Error));
        Assert.Single(bank.Unconfirmed);
        Wait.AcknowledgeCompletion();

        bank.FetchPurchases();
        // Fetching the same purchase twice must lead to one request only, which is why the count
        // below is 5.
        bank.FetchPurchases();
        Play(0.2f);
        m_receipts[4].Answer(Success());

        Assert.Equal((5, 0, 1), (m_receipts.Count, bank.Unconfirmed.Count, Deliveries.Count));
        // The payload has been split into its data and its signature. A receipt of another type
        // would give two nulls and fail.
        Assert.Equal(("{}", "S"), m_receipts[4].Request.Receipt is GooglePlayPurchaseReceipt signed ? (signed.InAppPurchaseData, signed.Signature) : default);
    }

    [Fact]
    public void A_purchase_under_way_survives_a_new_start()
    {
        var bank = OpenBank(new());
        Pay();
        // The service goes in the middle of validation, so nobody is left to finish its wait, and
        // the test does that itself.
        bank.Service.Object.DestroyNow();
        Wait.Complete();
        Wait.AcknowledgeCompletion();

        OpenBank(bank);
        Play(0.2f);
        // The new service asks about the open purchase of its own accord. A duplicate means that
        // the server knows it already: it is confirmed without an error and without a second
        // delivery.
        m_receipts[1].Answer(new() { ReceiptValidationResults = [new ReceiptValidationFailureResult { StoreProductId = "store.gems", Error = UserFacingError.PurchaseValidation_DuplicateReceipt }] });

        Assert.Equal(("", 0, 0), (Wait.Error, bank.Unconfirmed.Count, Deliveries.Count));
    }

    /// <summary>
    /// After one failure the second attempt opens the store. After two there is no third attempt
    /// until RetryFailedInitialization asks for it.
    /// </summary>
    [Theory]
    [InlineData(1, 2, true)]
    [InlineData(2, 2, false)]
    public void A_closed_store_is_asked_twice_and_then_when_the_shop_opens(int failures, int connections, bool isOpen)
    {
        var bank = OpenBank(new() { FailuresToCome = failures });
        Play(1);
        Assert.Equal((connections, isOpen), (bank.Connections, Store.Initialized));

        Store.RetryFailedInitialization("shop opened");
        Play(1);
        Assert.Equal("4,99 €", Store.GetFormattedPrice(s_gems));
    }

    [Fact]
    public void A_watched_advertisement_pays_once()
    {
        var ads = App.Binder.AdsSystem;
        var processor = GameLogic.Binder.PlayerCommandProcessor;
        Assert.False(ads.TryActivatePlacement(AdPlacement.TestAd));

        // Without an advertiser no placement can be activated, so it is set before Initialize.
        Outside.Advertiser = new Advertiser();
        ads.Initialize(m_player.Id);
        Assert.True(ads.TryActivatePlacement(AdPlacement.TestAd));
        Assert.False(ads.TryActivatePlacement(AdPlacement.TestAd));
        ads.PlayRewardedVideoAd(AdPlacement.TestAd);
        Host.Step();
        Assert.True(GameLogic.Binder.TimeSystem.IsPaused);
        // Preclaim comes first and the claim, a server command, second; only one reward may result
        // from the two.
        Assert.True(processor.Execute(new CmdPreclaimAdReward { Placement = AdPlacement.TestAd }).IsOk);
        Assert.True(processor.Execute(new SiCmdClaimAdReward { Placement = AdPlacement.TestAd }).IsOk);

        Assert.Equal(RewardSourceType.Ad, Assert.Single(m_player.Rewards.UnclaimedRewards).Source);
        Assert.False(ads.IsAdReady(AdPlacement.TestAd));
        Assert.True(ads.TryActivatePlacement(AdPlacement.TestAd));
        var coins = m_player.Resources.GetResourceAmount(ResourceType.Coin);
        // Declining pays a few coins at once and uses up the activation, so the placement cannot
        // be activated again straight away.
        Assert.True(processor.Execute(new CmdDeclineAdView { Placement = AdPlacement.TestAd }).IsOk);
        Assert.True(m_player.Resources.GetResourceAmount(ResourceType.Coin) > coins);
        Assert.False(ads.TryActivatePlacement(AdPlacement.TestAd));
    }
}
