namespace View;

/// <summary>What is sold for money, where somebody is there who takes it.</summary>
partial class MenuHelpers
{
    /// <summary>Otherwise nothing is offered for money.</summary>
    public static bool HasStore => !ServerSelection.OfflineSelected && App.Binder.IapService != null;

    /// <summary>A store may take a while until it knows its prices.</summary>
    public static bool IsStoreReady => HasStore && App.Binder.IapService.Initialized;

    /// <summary>Empty when the store does not know the product.</summary>
    public static string GetPrice(IapStoreProduct? product) => product != null && IsStoreReady ? App.Binder.IapService.GetFormattedPrice(product) ?? "" : "";

    /// <param name="goods">What the player reads when the store does not know it.</param>
    public static void BuyForMoney(IapStoreProduct product, string goods)
    {
        if (GetPrice(product) != "") App.Binder.IapService.StartPurchase(product);
        else TellThatNobodySells(goods);
    }

    static void TellThatNobodySells(string goods)
    {
        Binder.Log.Warning($"The store has no price for \"{goods}\".");
        ErrorPopupContent.Open(new()
        {
            Error = UserFacingError.PurchaseValidation_NotConnectedToPlayStore, OverrideTitle = Loca.ResourceMissingExplicitTitle(goods), HideSpinner = true, Dismissable = true,
        });
    }
}
