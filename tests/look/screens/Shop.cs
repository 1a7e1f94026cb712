/*
 * Puts offers, gems and chest extras into the running game so that the shop's screens have
 * something to show. The sample functions run between Screens.Begin and the opening of the menu,
 * so they change the player or the configuration first and return what the screen is opened with.
 * Subscription opens no menu: it starts the game itself and lays bare cells on the stage.
 * OpenStore is shared with other code and swaps the offline server for a listener that swallows
 * messages.
 */
namespace Look;

static class ShopSamples
{
    sealed class Listener : Network.MessageInterface
    {
        public override void SendMessage(Network.IQueltBinaryMessage message) { }
    }

    /// <summary>From here on money is taken, by a store that is none.</summary>
    internal static void OpenStore()
    {
        // Begin selects the offline entry, so this has to come after it, or the choice would be
        // overwritten.
        Network.ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        Network.Binder.MessageInterface = new Listener();
    }

    [Exhibit("subscription")]
    static float Subscription()
    {
        Screens.Begin();
        OpenStore();
        // The list is made at once, so that the cells laid out below are the same ones that are
        // initialised afterwards; a lazy query would make new ones each time it is walked.
        var cells = new[] { SubscriptionType.None, SubscriptionType.VipLevel1 }.Select(type => (Type: type, Cell: ShopSubscriptionCell.Make())).ToList();
        Ui.Show(() => [Ui.Column(30, [.. cells.Select(static made => (Element)made.Cell)]).At(Align.Center)], order: 999);
        // Entered before Initialize, so that one cell is set up for a subscription the player
        // holds and the other for none.
        GameLogic.Binder.GameState.Player.Subscriptions.ActiveSubscriptions[SubscriptionType.VipLevel1] = new();
        foreach (var (type, cell) in cells) cell.Initialize(new() { SubscriptionType = type, TrackingPrice = "4.99", TrackingCurrencyCode = "USD" });
        return 0.5f;
    }

    /// <summary>"./look Assets/Menu/ShopMenuContent ChestsPrimary" shows that part of the page, with all that a server may add to its chests.</summary>
    [Sample(MenuContentType.ShopMenuContent)]
    static object? Rich()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.Resources.ResourceAmounts[ResourceType.Gem] = 1250;
        player.Tutorials.CompletedTutorials.Add(Vendor.UnlockTutorial);
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRefreshVendor());
        if (Gallery.Word == "ChestsPrimary") Enrich();
        return Gallery.Word;
    }

    static void Enrich()
    {
        var dc = App.Binder.DynamicConfig;
        // Changes the loaded configuration, not the player, so it has to be done before the page
        // reads it. The chest needs at least one fill step.
        var chest = dc.Chests.GetChestConfig(ChestType.Luxury);
        (chest.ElementTypeBonus, chest.BonusTitle) = (new() { Type = (int)ElementType.Frost, Percent = 25 }, LocaId.ShopOfferTitle);
        chest.FillSteps[0].IsBonus = true;
        dc.Shop.GachaConfigs["MegaCardGacha"].NameSubtitle = LocaId.ShopMegaCardGachaNameSubtitle;
    }

    [Sample(MenuContentType.RewardOfferPopupContent)]
    static object Offer() => new RewardOfferPopupContent.InputParameters(GameLogic.Binder.GameState.Player.ShopOffers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)![0], static () => { });

    [Sample(MenuContentType.IapPopupContent)]
    static object Popup()
    {
        // The offer is sent as a command, so it has to be executed before the list is read; the
        // last instance in the placement is then the one shown.
        PostCheats.SendOffer();
        AnnouncementSystem.ExecuteAllSent<SiCmdTriggerMultiEntryShopOffer>();
        return new IapPopupContent.InputParameters(new(), GameLogic.Binder.GameState.Player.ShopOffers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)![^1]);
    }

    /// <summary>"./look Assets/Menu/SpecialPromotionsContent 2" shows the third tab.</summary>
    [Sample(MenuContentType.SpecialPromotionsContent)]
    [Sample(MenuContentType.SpecialPromotionDescriptionContent)]
    static object? ForPoints()
    {
        PostCheats.SendOffersForPoints();
        // "2" becomes the enum value 2; a word that is no number gives null.
        return int.TryParse(Gallery.Word, out var tab) ? (SpecialOffersType)tab : null;
    }
}
