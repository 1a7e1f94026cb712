using Engine;

/// <summary>Money, receipts and advertisements, with a server that a test plays.</summary>
public sealed class PurchaseTests : IDisposable, IReceiptValidation, IAdMediation
{
    static readonly IapGemBundle s_gems = new() { QuorvProductId = "gems", StoreProductId = "store.gems", Amount = 80, TrackingPrice = "4.99", TrackingCurrencyCode = "USD" };

    readonly Player m_player = Game.Start();
    readonly List<(ValidatePurchaseReceiptRequest Request, Action<ValidatePurchaseReceiptResponse> Answer, Action<string> Fail)> m_receipts = [];
    readonly List<IapStoreProduct> m_completed = [];

    static IapService Store => App.Binder.IapService;
    static BlockingOperation Wait => App.Binder.BlockingOperationHolder.Current;
    static List<ServerInitiatedPlayerCommand> Deliveries => GameLogic.Binder.GameState.PlayerState.ServerControlledState.ServerInitiatedCommandStore.Commands;

    public PurchaseTests()
    {
        ServerSelection.OfflineSelected = false;
        App.Binder.BlockingOperationHolder = new SceneObject("Waits").Add<BlockingOperationHolder>();
        App.Binder.RealtimeConfig.IapProducts.GemBundles["shop-gems-1"] = s_gems;
        Store.Validation = this;
        GameLogic.Binder.EventBus.OnIapCompleted += m_completed.Add;
    }

    public void Dispose()
    {
        ServerSelection.OfflineSelected = true;
        Game.Stop();
        App.Binder.BlockingOperationHolder = null;
    }

    void IReceiptValidation.Send(ValidatePurchaseReceiptRequest request, Action<ValidatePurchaseReceiptResponse> answered, Action<string> failed, CancellationToken cancelled) =>
        m_receipts.Add((request, answered, failed));

    static ValidatePurchaseReceiptResponse Success() => new()
    {
        ReceiptValidationResults =
        [
            new ReceiptValidationSuccessResult
            {
                StoreProductId = s_gems.StoreProductId,
                RewardCommand = new SiCmdReceiveIapPurchaseRewards { LinkId = Guid.NewGuid(), ProductId = "gems", RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 80 }] },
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
        Store.StartPurchase(s_gems);
        Play(1.5f);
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

        Assert.Equal((BlockingOperation.OperationStatus.Finished, ""), (Wait.Status, Wait.Error));
        Assert.Equal([s_gems], m_completed);
        Assert.True(GameLogic.Binder.PlayerCommandProcessor.Execute(Assert.Single(Deliveries)).IsOk);
        Assert.Equal(80, Assert.Single(m_player.Rewards.UnclaimedRewards).GetTotalContentsAmount());
    }

    [Fact]
    public void A_bad_receipt_is_told_and_brings_nothing()
    {
        Pay();
        m_receipts[0].Answer(new() { ReceiptValidationResults = [new ReceiptValidationFailureResult { Error = UserFacingError.PurchaseValidation_InvalidReceipt }] });
        Assert.NotEmpty(Wait.Error);
        Wait.AcknowledgeCompletion();

        Pay();
        m_receipts[1].Fail("no answer");
        Assert.Equal(UserFacingErrorUtil.GetUserFacingErrorString(UserFacingError.PurchaseValidation_TransientError), Wait.Error);
        Assert.Empty(Deliveries);
    }

    [Fact]
    public void Who_cancels_at_once_never_sees_the_store()
    {
        Store.StartPurchase(s_gems);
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
        var state = GameLogic.Binder.GameState.PlayerState;
        Game.Stop();
        m_receipts[0].Answer(Success());

        Game.Start(state);
        Play(0.5f);

        Assert.Single(Deliveries);
    }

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

    bool IAdMediation.RewardedVideoAvailable => true;
    bool IAdMediation.InterstitialAvailable => false;
    bool IAdMediation.IsPlacementCapped(AdPlacement placement) => false;
    void IAdMediation.ShowInterstitial() { }

    void IAdMediation.ShowRewardedVideo(AdPlacement placement)
    {
        App.Binder.AdsSystem.OnRewardedVideoOpened();
        Assert.True(GameLogic.Binder.TimeSystem.IsPaused);
        App.Binder.AdsSystem.OnRewardedVideoClosed();
    }

    [Fact]
    public void A_watched_advertisement_pays_once()
    {
        var ads = App.Binder.AdsSystem;
        var processor = GameLogic.Binder.PlayerCommandProcessor;
        Assert.False(ads.TryActivatePlacement(AdPlacement.TestAd));

        ads.Initialize(this);
        Assert.True(ads.TryActivatePlacement(AdPlacement.TestAd));
        Assert.False(ads.TryActivatePlacement(AdPlacement.TestAd));
        ads.PlayRewardedVideoAd(AdPlacement.TestAd);
        Assert.True(processor.Execute(new CmdPreclaimAdReward { Placement = AdPlacement.TestAd }).IsOk);
        Assert.True(processor.Execute(new SiCmdClaimAdReward { LinkId = Guid.NewGuid(), Placement = AdPlacement.TestAd }).IsOk);

        Assert.Equal(RewardSourceType.Ad, Assert.Single(m_player.Rewards.UnclaimedRewards).Source);
        Assert.False(ads.IsAdReady(AdPlacement.TestAd));
        Assert.True(ads.TryActivatePlacement(AdPlacement.TestAd));
        var coins = m_player.Resources.GetResourceAmount(ResourceType.Coin);
        Assert.True(processor.Execute(new CmdDeclineAdView { Placement = AdPlacement.TestAd }).IsOk);
        Assert.True(m_player.Resources.GetResourceAmount(ResourceType.Coin) > coins);
        Assert.False(ads.TryActivatePlacement(AdPlacement.TestAd));
    }
}
