/*
 * Plays through the shop of a single player: vendor cards and their refresh, price growth,
 * conquest items, timed offers and promotion popups. Game.Start supplies the player, Do runs a
 * command that must succeed, and Refusal returns the text of one that must not. Vendor tests first
 * call OpenShop, because the stock only appears after a tutorial is marked complete and the host
 * has stepped. Time is not waited for: tests move stored timestamps back or pass a later time
 * instead.
 */
using Engine;

/// <summary>What a player who plays by himself can buy.</summary>
public sealed class ShopTests
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each one starts the game
    /// again and gets its own player.
    /// </summary>
    readonly Player m_player = Game.Start();

    static long Now => App.Binder.Time.ServerSynchronizedTime;
    List<Reward> Unclaimed => m_player.Rewards.UnclaimedRewards;

    public ShopTests()
    {
        // A million of each resource keeps a purchase from being refused for lack of funds, so a
        // refusal in a test has another cause.
        foreach (var type in ConfigResources.AllResourceTypes) m_player.Resources.ResourceAmounts[type] = 1_000_000;
    }

    void OpenShop()
    {
        // The vendor fills while the host steps, and RunningId leaving 0 shows the first stock.
        // The loop gives up after 100 steps without failing by itself; the assertions that follow
        // then notice the empty shop.
        m_player.Tutorials.CompletedTutorials.Add("T120A");
        for (var i = 0; i < 100 && m_player.Vendor.RunningId == 0; i++) Host.Step();
    }

    [Fact]
    public void Everything_in_the_shop_can_be_bought_and_opened()
    {
        OpenShop();
        var dc = App.Binder.DynamicConfig;
        Assert.Equal(dc.Shop.VendorSlotConfigs.Count, m_player.Vendor.CurrentShopCards.Count);
        Assert.True(m_player.Vendor.ShouldNotifyGoodieChest(m_player));

        // The loop walks over a copy, so a purchase that changes CurrentShopCards cannot break the
        // enumeration. A card with several stacks is bought again until it is used up.
        foreach (var card in m_player.Vendor.CurrentShopCards.ToList())
            while (!card.IsFullyPurchased())
            {
                // A free card takes the default pair, whose price is 0. The balance check below
                // then demands that the amount of that default resource has not moved.
                var (resource, price) = card.ShopPaymentMethod == ShopPaymentType.Free ? default : card.GetCurrentCost(VendorLocation.Shop, m_player, dc);
                var before = m_player.Resources.GetResourceAmount(resource);
                Assert.False(((Reward)Do(new CmdPurchaseVendorShopCard(card, VendorLocation.Shop))).IsEmpty);
                Assert.Equal(before - price, m_player.Resources.GetResourceAmount(resource));
            }
        // The loop has used up the first card, so one more purchase of it must be refused.
        Assert.StartsWith("Already purchased. Location: Shop", Refusal(new CmdPurchaseVendorShopCard(m_player.Vendor.CurrentShopCards[0], VendorLocation.Shop)));
        foreach (var id in dc.Shop.FixedResourceCards.Keys) Do(new CmdPurchaseFixedShopCard { CardId = id });
        foreach (var gacha in dc.Shop.GachaConfigs.Values.Where(gacha => gacha.IsActiveForPlayer(m_player, dc))) Do(new CmdPullGacha { GachaId = gacha.Id });
        App.Binder.IapService.StartPurchase(new IapGemBundle { QuorvProductId = "gems", Amount = 80 });
        foreach (var bundle in ConfigIapProducts.GenerateOfflineMultiEntryBundles()) App.Binder.IapService.StartPurchase(bundle);

        // Find returns the first match. The bundle of 80 gems was bought before the offline
        // bundles, so its reward comes first in the list.
        Assert.Equal(80, Unclaimed.Find(reward => reward.Source == RewardSourceType.IapPurchase).GetTotalContentsAmount(RewardCategory.Resource, "Gem"));
        Assert.All(Unclaimed, reward => Assert.False(reward.IsEmpty));
        while (Unclaimed.Count > 0) Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        // Consuming a reward takes it off the list, which is why index 0 is used again and again
        // until nothing is left. The goodie chest that was announced at the start must by then
        // count as claimed exactly once.
        Assert.Equal(1, m_player.Vendor.GoodieChestsClaimed);
    }

    [Fact]
    public void New_cards_replace_the_old_ones_after_eight_hours()
    {
        OpenShop();
        var old = m_player.Vendor.CurrentShopCards[1];
        Assert.Equal("Too early to refresh vendor", Refusal(new CmdRefreshVendor()));

        // Moving the last refresh back by 8 * 3600 = 28800 seconds stands for eight hours of
        // waiting. The stock got RunningId 1 in OpenShop, so the loop runs until that number
        // changes.
        m_player.Vendor.PreviousRefreshTimestamp -= 8 * 3600;
        for (var i = 0; i < 100 && m_player.Vendor.RunningId == 1; i++) Host.Step();

        Assert.StartsWith("No such card in vendor.", Refusal(new CmdPurchaseVendorShopCard(old, VendorLocation.Shop)));
        // The countdown has begun again from 28800 seconds. The five seconds below that allow for
        // the time that passes between the refresh and this check.
        Assert.InRange(m_player.Vendor.SecondsUntilRefresh(Now, App.Binder.DynamicConfig), 8 * 3600 - 5, 8 * 3600);
    }

    [Theory]
    [InlineData(PriceIncreaseFunction.None, 100, 100)]
    [InlineData(PriceIncreaseFunction.Linear, 200, 400)]
    [InlineData(PriceIncreaseFunction.Exponential, 200, 800)]
    public void Prices_grow_with_each_stack(PriceIncreaseFunction growth, long second, long fourth)
    {
        var card = new VendorShopCard { BaseCost = new(ResourceType.Gem, 100), PriceIncreaseFunction = growth };
        // Sets the purchased stacks on the one shared card and asks for the next price. After 3
        // stacks, linear growth gives 100 + 3 * 100 = 400 and exponential growth gives 100 * 2 * 2
        // * 2 = 800.
        long PriceAfter(int stacks)
        {
            card.NumStacksPurchased = stacks;
            return card.GetCurrentCost(VendorLocation.Shop, m_player, App.Binder.DynamicConfig).Value;
        }
        Assert.Equal((100, second, fourth), (PriceAfter(0), PriceAfter(1), PriceAfter(3)));
    }

    [Fact]
    public void Each_conquest_sells_two_different_items_of_its_own()
    {
        // The cycles are replaced by short ones of two weapons and four other items, so that the
        // five conquests below run past their ends and show the wrap-around.
        var conquest = App.Binder.DynamicConfig.Conquest;
        (conquest.ExclusiveWeaponItemCycle, conquest.ExclusiveNonWeaponItemCycle) = (["W0", "W1"], ["V0", "V1", "V2", "V3"]);
        string Offer(int number, ShopCardConquestExclusiveItemConfig.ItemCategory category)
        {
            m_player.Conquests.CurrentConquest = new() { ConquestNumber = number };
            var card = new ShopCardConquestExclusiveItemConfig { PreferredItemCategory = category };
            return ((RewardBlueprintFixedItem)card.GenerateRewardBlueprint(m_player, App.Binder.DynamicConfig, null, null, null)).ItemId;
        }
        // Only even conquests offer a weapon: number 2 gives W1 and number 4 gives W0. In odd ones
        // the weapon slot takes a second item from the other cycle, such as V2 beside V3 in number
        // 1, so the two slots never show the same item here.
        Assert.Equal(["V2 V3", "W1 V0", "V3 V1", "W0 V2", "V0 V3"], Enumerable.Range(1, 5).Select(number =>
            $"{Offer(number, ShopCardConquestExclusiveItemConfig.ItemCategory.Weapon)} {Offer(number, ShopCardConquestExclusiveItemConfig.ItemCategory.NonWeapon)}"));
    }

    [Fact]
    public void An_offer_lasts_until_it_is_sold_out_or_its_time_is_up()
    {
        var gems = new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 };
        // Triggers an offer the way a server does. A duration of -1 sets no end, and StartDate 7
        // comes back below as the suffix in "points_7".
        void Offer(string id, int seconds, ShopOffers.IngamePlacement placement, RewardBlueprint reward) => Do(new SiCmdTriggerMultiEntryShopOffer
        {
            PromotionId = id, DurationSeconds = seconds, Placement = placement, IngameRewardBlueprints = [reward],
            IngamePrice = new(ResourceType.EpicMark, 10), PointsRequired = 500, StartDate = 7,
        });
        // Offers that the start of the game may have brought are removed, so that indexes and
        // counts below concern only the ones made here.
        m_player.ShopOffers.ActiveInstances.Clear();
        Offer("sold", -1, ShopOffers.IngamePlacement.ShopMenuTop1, gems);
        Offer("late", 60, ShopOffers.IngamePlacement.ShopMenuTop1, gems);
        Offer("kept", -1, ShopOffers.IngamePlacement.ShopMenuTop1, gems);
        // No such item exists in the configuration, so the offer is dropped on arrival and its id
        // must be missing from the offered promotions.
        Offer("impossible", -1, ShopOffers.IngamePlacement.ShopMenuTop1, new RewardBlueprintFixedItem { ItemId = "Sword of yesterday" });
        Offer("points", -1, ShopOffers.IngamePlacement.SpGemsShop, gems);
        var offers = m_player.ShopOffers;

        Do(new CmdPurchaseIngameMultiEntryOffer { Placement = ShopOffers.IngamePlacement.ShopMenuTop1, PromotionId = "sold" });
        Do(new CmdClaimIngameMultiEntryOffer { Placement = ShopOffers.IngamePlacement.SpGemsShop, PromotionId = "points" });

        Assert.Equal("Purchase limit exceeded", Refusal(new CmdPurchaseIngameMultiEntryOffer { Placement = ShopOffers.IngamePlacement.ShopMenuTop1, PromotionId = "sold" }));
        // The claim takes the 500 required points from the balance, hence the negative number.
        Assert.Equal(-500, GameLogic.Binder.GameState.PlayerState.ServerControlledState.SpecialPromotionsPoints.GemsPoints);
        Assert.Equal(["kept", "late", "points_7", "sold"], offers.OfferedProductPromotions.Order());
        Assert.True(offers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)[0].IsVisible(Now));
        // Index 1 is "late", which lasts 60 seconds; moving its start back by as much ends it.
        // After CmdInitializePlayer only the offer that is neither sold nor timed is left.
        offers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)[1].StartTimestamp -= 60;
        Do(new CmdInitializePlayer());
        Assert.Equal(["kept"], offers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1).Select(offer => offer.PromotionId));
        Assert.Equal(["late", "points", "sold"], offers.ExpiredProductPromotions.Order());
    }

    [Fact]
    public void A_promotion_is_shown_so_many_times_with_a_rest_between_and_the_device_remembers_it()
    {
        const int Day = 86400;
        // Text that is not a valid record must count as no record: the first round of the loop
        // reads it and still finds the popup due. An announcement that has not called PrepareInfo
        // is not shown at all.
        Engine.SettingsStore.Set("twice", "no record");
        Assert.False(new IapPopupAnnouncement { PromotionId = "twice", PopupShowCount = 2 }.DisplayPopup(Now));
        // Two showings with 24 hours between: the first at 0, none one second before the day is
        // over, the second at exactly one day. After three days the rest is long over, but both
        // showings are spent.
        foreach (var (at, isDue) in new[] { (0, true), (Day - 1, false), (Day, true), (3 * Day, false) })
        {
            // A new object in each round has no memory of its own, so the count and the last time
            // can only travel through SettingsStore: UpdateDisplayInfo writes them and PrepareInfo
            // reads them.
            var popup = new IapPopupAnnouncement { PromotionId = "twice", PopupShowCount = 2, PopupCooldown = 24 };
            popup.PrepareInfo();
            Assert.Equal(isDue, popup.DisplayPopup(Now + at));
            if (isDue) popup.UpdateDisplayInfo(Now + at);
        }
        Assert.StartsWith("{\"promotionId\":\"twice\",\"lastDisplayTimestamp\":", Engine.SettingsStore.Text("twice"));
    }

    /// <summary>
    /// The pet must be known and so must the number after the underscore: Pet003_99 is dropped
    /// although Pet003 is known. An id without a number is accepted.
    /// </summary>
    [Theory]
    [InlineData("Pet003_1", true)]
    [InlineData("Pet003", true)]
    [InlineData("Pet003_99", false)]
    [InlineData("Pet of tomorrow_1", false)]
    public void An_offer_with_a_pet_that_nobody_knows_is_dropped(string pet, bool isKept)
    {
        m_player.ShopOffers.ActiveInstances.Clear();
        Do(new SiCmdTriggerMultiEntryShopOffer
        {
            Placement = ShopOffers.IngamePlacement.ShopMenuTop1, AvatarId = pet, DurationSeconds = -1, IngameRewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 }],
        });
        // The pattern is also false for null, so a placement without any list counts as a dropped
        // offer.
        Assert.Equal(isKept, m_player.ShopOffers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1) is { Count: 1 });
    }
}
