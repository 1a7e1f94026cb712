namespace Look;

static class ShopSamples
{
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
    static object Offer() => new RewardOfferPopupContent.InputParameters
    {
        MultiEntryOfferInstance = GameLogic.Binder.GameState.Player.ShopOffers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)![0],
    };
}
