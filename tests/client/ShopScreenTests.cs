/*
 * Visits the shop, the map and the offers as a player would, and checks the purse, the unclaimed
 * rewards and the visible texts afterwards. The usual path is Open for a section, Buy for a card
 * and SeeAllOfIt for the ceremony that unpacks the goods. The indexer reads and sets the player's
 * resources, so a test can choose what he can afford. An empty list of unclaimed rewards shows
 * that everything bought was also handed out.
 */
using Network;
using Binder = View.Binder;

/// <summary>A visit to the shop, by nothing but the screens.</summary>
public sealed class ShopScreenTests : ScreenTests
{
    /// <summary>
    /// The vendor's tutorial counts as done, so that his part of the shop is open, and the purse
    /// starts with 1000 gems unless a test sets another amount.
    /// </summary>
    public ShopScreenTests()
    {
        Player.Tutorials.CompletedTutorials.Add(Vendor.UnlockTutorial);
        this[ResourceType.Gem] = 1000;
        Person.Wait(1);
    }

    /// <summary>
    /// Setting writes the amount straight into the player's table, without a purchase or a command,
    /// so it replaces the old amount and does not add to it.
    /// </summary>
    long this[ResourceType type]
    {
        get => Player.Resources.GetResourceAmount(type);
        set => Player.Resources.ResourceAmounts[type] = value;
    }

    static void Open(string section)
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, section);
        Person.Wait(1);
    }

    /// <summary>
    /// The first click must open the reward popup, whose button is then pressed as an object, not
    /// by its text. It does not check that anything was sold, so it also serves for a purchase that
    /// must fail.
    /// </summary>
    static void Buy(string name)
    {
        Person.Click(name);
        Person.Click(Binder.MenuContentResources.GetSharedResource<RewardPopupContent>().OkButton);
        Person.Wait(1);
    }

    /// <summary>
    /// Taps through a ceremony until its menu is gone. It returns at once when none is open and
    /// gives up quietly after 40 rounds, so the callers have to check the result themselves.
    /// </summary>
    static void SeeAllOfIt()
    {
        for (var i = 0; i < 40 && Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu); i++)
        {
            // In the window of 540 by 960 this point is in the middle across and a quarter of the
            // way down.
            RealGame.Touch(new(270, 240));
            Person.Wait(0.4f);
            if (Person.Sees("CONTINUE")) Person.Click("CONTINUE");
        }
    }

    [Fact]
    public void The_gift_is_taken_once_and_opened_at_once()
    {
        Open("Vendor");
        Buy("FREE CHEST");
        Assert.True(Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu));
        SeeAllOfIt();

        Assert.True(Person.Sees("CLAIMED"));
        Assert.Empty(Player.Rewards.UnclaimedRewards);
        Assert.True(Player.IsGuildFeatureUnlocked());
        // A second click on the taken gift must explain that it is gone and must not give another.
        Person.Click("FREE CHEST");
        Assert.True(Person.Sees(Loca.ShopStatusPurchasedDescription));
    }

    [Fact]
    public void Coins_are_bought_for_gems_until_there_are_too_few()
    {
        // At 100 gems a purchase, 150 are enough for one and leave 50. The second attempt must
        // change neither amount and tell of missing gems, without naming a price in money.
        this[ResourceType.Gem] = 150;
        var coins = this[ResourceType.Coin];
        Open("Resources");
        Buy("50 000 COINS");
        Assert.Equal((coins + 50_000, 50), (this[ResourceType.Coin], this[ResourceType.Gem]));

        Buy("50 000 COINS");
        Assert.Equal((coins + 50_000, 50), (this[ResourceType.Coin], this[ResourceType.Gem]));
        Assert.True(Person.Sees("MISSING GEMS") && !Person.Sees("USD"));
    }

    [Fact]
    public void An_offer_gives_all_that_it_holds_and_is_over()
    {
        this[ResourceType.EpicMark] = 2000;
        Open("Offers");
        // Single throws unless exactly one offer is shown, so the test also fails if the section
        // holds none or several.
        Person.Click(Binder.MenuContentResources.GetSharedResource<ShopMenuContent>().Object.GetAllInChildren<MultiEntryOfferCell>().Single().BuyButton);
        Person.Click(Binder.MenuContentResources.GetSharedResource<RewardOfferPopupContent>().OkButton);
        Person.Wait(1);
        SeeAllOfIt();
        // One second gives a further ceremony time to open after the first, and then that one is
        // tapped through as well.
        Person.Wait(1);
        SeeAllOfIt();
        Assert.Equal((0, 0), (this[ResourceType.EpicMark], Player.Rewards.UnclaimedRewards.Count));
        Assert.True(Player.Pets.IsPetUnlocked("Pet002"));
        Assert.True(Person.Sees(Loca.ShopStatusAllOffersPurchased));
    }

    [Fact]
    public void The_map_tells_of_an_offer_and_leads_to_it()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(1);
        Person.Click("WORLD");
        Person.Click(Loca.ShopLimitedTimeOffer);
        Person.Wait(1);
        Assert.True(Person.Sees("EXTRA SPECIAL OFFER"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Money_is_asked_for_only_where_somebody_takes_it(bool isOffline)
    {
        // The bonus ends in 250,000 seconds, about 2.9 days, which the card must show as "3 days".
        App.Binder.RealtimeConfig.IapProducts.GemBundles["shop-gems-1"] = new()
        {
            Amount = 100, TrackingPrice = "0.99", TrackingCurrencyCode = "USD", BonusAmount = 20, BonusEndTimeEpoch = App.Binder.Time.ServerSynchronizedTime + 250_000,
        };
        ServerSelection.SelectedServer = isOffline ? ConfigNetwork.OfflineServerEntry : ConfigNetwork.LocalHostEntry;
        Open("Gems");
        // On a server the price, the bonus and the time left must all be seen; offline it is
        // enough that one of them is missing.
        Assert.Equal(!isOffline, Person.Sees("0.99 USD") && Person.Sees("+20") && Person.Sees("3 days"));
    }

    [Fact]
    public void What_only_a_newer_game_knows_is_not_sold_and_keeps_nobody_out()
    {
        var dc = App.Binder.DynamicConfig;
        // An item id that the game does not know. It goes into a chest, a resource card and the
        // campaign nodes, while the number 99 stands in for unknown chest and resource types.
        var sword = new RewardBlueprintFixedItem { ItemId = "Weapon999" };
        dc.Chests.ChestConfigs[ChestType.Grande].FillSteps.Add(new()
        {
            RollCount = ConfigChests.FixedRollCount(1), DisclosePotentialItems = true, LootTable = new() { Entries = [new() { Value = sword, Weight = 1 }] },
        });
        dc.Shop.GachaConfigs["New"] = new ItemGachaConfig { Id = "New", IsActive = true, Cost = new(ResourceType.Gem, 1), RewardBlueprint = new RewardBlueprintChest { ChestType = (ChestType)99 } };
        dc.Shop.FixedResourceCards["New"] = new() { Cost = new((ResourceType)99, 1), RewardBlueprint = sword };
        foreach (var node in dc.ConfigCampaignV2.NodesById.Values) (node.FeaturedItems, node.RiggedItemRewardOnFirstCompletion) = ([sword.ItemId], sword.ItemId);
        Player.Vendor.CurrentShopCards.Add(new() { RewardBlueprint = new RewardBlueprintChest { ChestType = (ChestType)99 } });
        // Describing the unknown item must give an empty name and not throw.
        Assert.Equal("", MenuHelpers.DescribeReward(sword).Name);
        Open("ChestsPrimary");
        // The chest that may hold the unknown item disappears from the shop, while the other stays
        // on sale.
        Assert.True(Person.Sees("DELUXE CHEST") && !Person.Sees("GRANDE CHEST"));

        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(1);
        Person.Click("WORLD");
        Person.Wait(1);
        // This node now features the unknown item as well, and its popup must still open and let
        // the player in.
        DungeonNodePopupContent.Open(Player.CampaignV2.GetNode("C_D1_A1_N1")!);
        Person.Wait(1);
        Assert.True(Person.Sees("ENTER"));
    }

    [Fact]
    public void A_chest_is_paid_and_unpacked()
    {
        Open("ChestsPrimary");
        Buy("GRANDE CHEST");
        SeeAllOfIt();
        Assert.True(Binder.NavHud.IsUndisturbed);
        Assert.Empty(Player.Rewards.UnclaimedRewards);
        Assert.True(this[ResourceType.Gem] < 1000);
    }

    [Fact]
    public void An_offer_is_shown_on_the_map_as_often_as_the_server_wants_and_bought_there_once()
    {
        this[ResourceType.Gem] = 1000;
        // The node that unlocks such popups must count as completed before the offer is sent, or
        // it would not be shown on the map.
        Player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.IapPopupUnlockUdi)!.CompletionCount = 1;
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        PostCheats.SendOffer();
        Person.Wait(2);
        Assert.True(Person.Sees("FRESH FROM THE FOREST"));
        Person.Click("Buy");
        Person.Click(Binder.MenuContentResources.GetSharedResource<RewardOfferPopupContent>().OkButton);
        Person.Wait(2);
        SeeAllOfIt();
        Person.Wait(1);
        SeeAllOfIt();
        Person.Wait(2);
        // The offer costs 100 of the 1000 gems. A menu stack of zero shows that it does not come
        // up a second time.
        Assert.Equal((900, 0, 0), (this[ResourceType.Gem], Player.Rewards.UnclaimedRewards.Count, Binder.MenuSystem.GetActiveMenuStackSize()));
        // Either result proves the gift: a pet the player had gains duplicates, and a new one is
        // unlocked.
        Assert.True(Player.Pets.GetFirstInstanceWithId("Pet003")!.Duplicates > 0 || Player.Pets.IsPetUnlocked("Pet003"));
    }

    [Fact]
    public void Points_buy_what_they_are_enough_for_and_are_gone()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        PostCheats.SendOffersForPoints();
        SpecialPromotionsContent.Open(SpecialOffersType.GEMSSHOP);
        Person.Wait(1);
        // Closing the information with Escape must lead back to the same kind of offers, not to
        // the default one.
        Person.Click("Info");
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Assert.Equal(SpecialOffersType.GEMSSHOP, Binder.MenuContentResources.GetSharedResource<SpecialPromotionsContent>().Kind);
        Person.Click(Loca.SpecialPromotionDescriptionContentTRTitle);
        // The purse is fetched before the purchase and read after it, so it must remain the same
        // object while the points are spent.
        var purse = GameLogic.Binder.GameState.PlayerState.ServerControlledState.SpecialPromotionsPoints;
        Person.Click(Loca.SpecialPromotionsCellPointsRequired("1000").ToUpperLoca());
        Person.Wait(1);
        SeeAllOfIt();
        Person.Wait(1);
        SeeAllOfIt();
        Assert.Equal((200, 0), (purse.CurrencyPoints, Player.Rewards.UnclaimedRewards.Count));

        SpecialPromotionsContent.Open();
        Person.Wait(1);
        // The 200 points left are too few for any of the offers, so their buttons must all be
        // disabled.
        Assert.All(Binder.MenuContentResources.GetSharedResource<SpecialPromotionsContent>().Object.GetAllInChildren<MultiEntryOfferCell>(), static offer => Assert.False(offer.BuyButton.Interactable));
    }
}
