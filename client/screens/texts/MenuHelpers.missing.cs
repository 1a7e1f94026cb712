namespace View;

/// <summary>What happens when the player cannot pay.</summary>
partial class MenuHelpers
{
    /// <summary>Offers the smallest bundle of gems that is enough. Where nobody sells any, it tells where they are found.</summary>
    public static void TryOpenOutOfGemsMenu(long gemCost)
    {
        var missing = gemCost - Player.Resources.GetResourceAmount(ResourceType.Gem);
        var bundle = ServerSelection.OfflineSelected ? null : App.Binder.RealtimeConfig?.IapProducts?.GetBestMatchingGemBundle(missing);
        if (bundle == null || GetPrice(bundle) != "") BuyGemsPopupContent.Open(gemCost, bundle);
        else TellThatNobodySells(ConfigUi.GetResourceTypeVisualConfig(ResourceType.Gem).NamePluralLoca);
    }

    /// <summary>Names what is missing of these costs; where gems can take its place, the callback follows the purchase.</summary>
    public static void TryOpenOutOfResourcesMenu(OutOfResourcesContext context, Action? purchaseCallback, params ReadOnlySpan<(ResourceType Type, long Cost)> costs)
    {
        if (Binder.MenuSystem.InTransition) return;

        var missing = new Dictionary<ResourceType, long>();
        foreach (var (type, cost) in costs)
            if (cost > Player.Resources.GetResourceAmount(type)) missing[type] = cost - Player.Resources.GetResourceAmount(type);
        var canBePurchased = missing.Keys.All(App.Binder.DynamicConfig.Resources.ResourceCanBePurchasedFromOutOfResourcesMenu);
        OutOfResourcesPopupContent.Open(new(canBePurchased, missing, context, purchaseCallback));
    }

    /// <summary>Answers a single price that the player cannot pay, in gems or in anything else.</summary>
    public static void OfferWhatIsMissing(OutOfResourcesContext context, Action? purchaseCallback, ResourceType type, long cost)
    {
        if (type == ResourceType.Gem) TryOpenOutOfGemsMenu(cost);
        else TryOpenOutOfResourcesMenu(context, purchaseCallback, (type, cost));
    }

    static Player Player => GameLogic.Binder.GameState.Player;
}
