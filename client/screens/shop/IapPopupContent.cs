/*
 * Shows a single offer in a MultiEntryOfferCell and closes all menus once it has been bought.
 * OnPreShow notes how often the offer was bought before, then Reconstruct fills the cell. A
 * purchase is noticed in two ways: by the IapCompleted event for the offer's product, or by a
 * higher purchase count when the screen is reconstructed. Between these, OnFrame refreshes the
 * cell once a second.
 */
namespace View;

/// <summary>Shows one offer of the shop where the player did not look for it.</summary>
public sealed class IapPopupContent : MenuContent
{
    const float RefreshSeconds = 1;

    InputParameters m_inputParams;
    MultiEntryOfferCell m_offerCell;
    float m_refreshAt;
    int m_timesPurchased;

    public sealed record InputParameters(IapPopupAnnouncement IapPopupAnnouncement, MultiEntryOfferInstance MultiEntryOfferInstance);

    MultiEntryOfferInstance Offer => m_inputParams.MultiEntryOfferInstance;

    public static void Open(IapPopupAnnouncement popup, MultiEntryOfferInstance offer) => OpenPopup<IapPopupContent>(new InputParameters(popup, offer));

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_timesPurchased = Offer.TimesPurchased;
        Reconstruct();
    }

    /// <summary>What was bought is unpacked when nothing covers it.</summary>
    public override void Reconstruct()
    {
        // Opened at a count of 0, the popup closes everything when it is rebuilt at a count of 1,
        // and does not draw the offer again.
        if (Offer.TimesPurchased > m_timesPurchased)
        {
            MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());
            return;
        }
        m_offerCell.Attach(Offer, ShopMenuContent.OnOfferClicked, m_inputParams.IapPopupAnnouncement.Placement, m_inputParams.IapPopupAnnouncement);
        Offer.CarouselPosition = 0;
    }

    protected override void OnEnable() => Hear(On.IapCompleted, OnIapCompleted);

    protected override void OnFrame()
    {
        // The cell's subtitle holds the time left, so it has to be written anew while the popup
        // stays open.
        if (Time.RealNow < m_refreshAt) return;

        m_refreshAt = Time.RealNow + RefreshSeconds;
        m_offerCell.Refresh();
    }

    void OnIapCompleted(IapStoreProduct? product)
    {
        // A null product and products of other offers are ignored. An offer without Iap gives null
        // on the right, which no product with an id equals.
        if (product != null && product.StoreProductId == Offer.Iap?.StoreProductId) MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());
    }

    [Template("Assets/Menu/IapPopupContent")]
    static SceneObject Layout() => Ui.Screen<IapPopupContent>(screen =>
    [
        Ui.Stack(screen.m_offerCell = MultiEntryOfferCell.Make(), Ui.CloseButton(screen.Close).At(Align.UpperRight, -24, -40)).At(Align.Center),
    ]);
}
