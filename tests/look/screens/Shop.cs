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
        Network.ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        Network.Binder.MessageInterface = new Listener();
    }

    /// <summary>"./look Assets/Menu/ShopMenuContent ChestsPrimary" shows that part of the page.</summary>
    [Sample(MenuContentType.ShopMenuContent)]
    static object? Rich()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.Resources.ResourceAmounts[ResourceType.Gem] = 1250;
        player.Tutorials.CompletedTutorials.Add(Vendor.UnlockTutorial);
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRefreshVendor());
        return Gallery.Word;
    }

    [Sample(MenuContentType.RewardOfferPopupContent)]
    static object Offer() => new RewardOfferPopupContent.InputParameters(GameLogic.Binder.GameState.Player.ShopOffers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)![0], static () => { });

    [Sample(MenuContentType.IapPopupContent)]
    static object Popup()
    {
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
        return int.TryParse(Gallery.Word, out var tab) ? tab : null;
    }
}
