/*
 * Draws one offer as a card with its title, goods, what is left of it and a button with the price.
 * After Make or MakeForShop, Attach must hand over an offer before Refresh or a press of the
 * button, as both read OfferInstance. Attach sets everything, while Refresh renews only the
 * subtitle and the badge, so a changed price or sold state shows on the button only after another
 * Attach. The cell does not buy: OnBuy hands the cell to the callback given to Attach.
 */
namespace View;

/// <summary>An offer of several things at once, for a while and for a few times: for money, for what the player earns, or for points that he collects.</summary>
public sealed class MultiEntryOfferCell : Component
{
    static readonly Sprite s_face = Skins.Card(Tone.Fire);

    public PrettyButton BuyButton;
    Action<MultiEntryOfferCell>? m_clicked;
    Text m_title, m_subtitle;
    Image m_new, m_surface;
    ProgressBar m_progress;
    OfferGoods m_goods;

    /// <summary>What the player has of the points that it costs; null for all other offers.</summary>
    long? m_points;
    bool m_isPopup;

    public MultiEntryOfferInstance OfferInstance { get; private set; }
    public ShopOffers.IngamePlacement Placement { get; private set; }

    internal static MultiEntryOfferCell Make() => Ui.Part<MultiEntryOfferCell>(cell =>
    [
        Ui.Card(Tone.Fire,
            Ui.Column(16,
                cell.m_title = Ui.Heading(),
                cell.m_subtitle = Ui.Label().Golden(),
                cell.m_goods = OfferGoods.Make(),
                cell.m_progress = Ui.Bar(Tone.Green, height: 40).Width(700),
                cell.BuyButton = Ui.PriceButton("", "", "icon_resource_gem_green", cell.OnBuy).Named("Buy").Width(420)).Gather(Align.Center).Grow(),
            (cell.m_new = Ui.Badge()).At(Align.UpperLeft, 18, 18)).With(card => cell.m_surface = card.Object.Get<Image>()!).Width(ShopMenuContent.PageWidth),
    ]);

    /// <summary>In the shop each fills a line, however long that is.</summary>
    internal static MultiEntryOfferCell MakeForShop()
    {
        var cell = Make();
        cell.m_surface.Arranged(static (card, isWide) => card.Width(isWide ? ShopMenuContent.WidePageWidth : ShopMenuContent.PageWidth));
        return cell;
    }

    /// <param name="popup">Gives it a name and a ground of its own where the player is shown nothing else.</param>
    public void Attach(
        MultiEntryOfferInstance offer, Action<MultiEntryOfferCell> clicked, ShopOffers.IngamePlacement placement = ShopOffers.IngamePlacement.None, IapPopupAnnouncement? popup = null, long? points = null)
    {
        (OfferInstance, m_clicked, Placement, m_points, m_isPopup) = (offer, clicked, placement, points, popup != null);
        // The offer's own title wins, then the popup's; with neither, TitleOf falls back to the
        // general one.
        m_title.Value = string.IsNullOrEmpty(offer.LocalizedTitle) && !string.IsNullOrEmpty(popup?.PopupTitle) ? ConfigLoca.Lookup(popup.PopupTitle) : TitleOf(offer.LocalizedTitle);
        // The title is filled even where it is hidden, because OnBuy uses its text to head the
        // tooltip.
        m_title.Object.ActiveSelf = points == null;
        m_title.Sized(58, width: 1000);
        // The popup's background comes first, then the offer's, then the common face; a null from
        // FindSent moves on to the next.
        m_surface.Sprite = Sprites.FindSent(popup?.PopupBackgroundId) ?? Sprites.FindSent(offer.ShopCardBackground) ?? s_face;
        m_goods.Show(offer, points == null ? reward => Report("click_info", $"{reward}") : null);
        ShowPrice();
        Refresh();
    }

    public void Refresh()
    {
        var offer = OfferInstance;
        var left = offer.StackSize > 1 ? Loca.ShopStatusOffersLeft2($"{offer.StacksRemaining}", $"{offer.StackSize}") : "";
        // Points come first, so such an offer shows its purchase count even when sold out.
        // Otherwise the stock and the end are joined; empty parts are dropped, so that a lone part
        // gets no dot beside it.
        m_subtitle.Value = m_points != null ? Loca.SpecialPromotionsCellPurchasesCount($"{offer.TimesPurchased}", $"{offer.StackSize}")
            : offer.StacksRemaining == 0 ? Loca.ShopStatusAllOffersPurchased
            : string.Join("  •  ", new[] { left, TellEnd() }.Where(static text => text != ""));
        m_new.Object.ActiveSelf = !offer.Inspected && m_points == null && !m_isPopup;
    }

    internal static string TitleOf(string? title) => (string.IsNullOrEmpty(title) ? Loca.ShopOfferTitle : title).ToUpperLoca();

    /// <summary>
    /// A duration of -1 marks an offer without an end, which gets no time text.
    /// </summary>
    string TellEnd() => OfferInstance.DurationSeconds == -1 ? ""
        : Loca.TimeIndicationEnds(MenuHelpers.Duration(OfferInstance.SecondsRemaining(App.Binder.Time.ServerSynchronizedTime)));

    void ShowPrice()
    {
        var offer = OfferInstance;
        var (isSold, isPriced) = (offer.StacksRemaining == 0, m_points == null && offer is { IsIap: false, StacksRemaining: > 0, IngamePrice.Value: > 0 });
        // 30 points of 120 give 0.25. A sold offer, or one that requires no points, counts as 1,
        // which also keeps the division from a zero divisor. The cast comes before the division,
        // so the fraction is not lost.
        var progress = isSold || offer.PointsRequired <= 0 ? 1 : (float)(m_points ?? 0) / offer.PointsRequired;
        m_progress.Object.ActiveSelf = m_points != null;
        m_progress.Value = progress;
        // Only missing points lock the button. A sold offer stays pressable, so that OnBuy can
        // explain why it cannot be bought.
        BuyButton.Interactable = m_points == null || progress >= 1;
        BuyButton.Icon!.Object.ActiveSelf = isPriced;
        // The icon and the amount are only for a price above 0 in game resources. The other texts
        // are tried in order: sold, points, free, then the store's price, where an empty one
        // becomes the text for an unavailable product.
        if (isPriced) BuyButton.ShowPrice(offer.IngamePrice.Key, offer.IngamePrice.Value);
        else
            BuyButton.Text!.Colored(TextColor.White).Value = isSold ? Loca.ShopStatusPurchasedTitle.ToUpperLoca()
                : m_points != null ? Loca.SpecialPromotionsCellPointsRequired($"{offer.PointsRequired}").ToUpperLoca()
                : !offer.IsIap ? Loca.UiPromptFree.ToUpperLoca()
                : MenuHelpers.GetPrice(offer.Iap) is { Length: > 0 } price ? price : Loca.ErrorPurchaseProductUnavailable;
        BuyButton.Text!.Sized(48, width: 340);
        Ui.Grey(isSold, BuyButton.Bg!, BuyButton.Object.Get<Image>()!);
    }

    void OnBuy()
    {
        Report("click_purchase");
        if (OfferInstance.StacksRemaining > 0) m_clicked?.Invoke(this);
        else InfoTooltip.Open(BuyButton.TooltipTm, m_title.Value, Loca.ShopStatusPurchasedDescription);
    }

    /// <summary>A conquest's own offer has no place in the shop.</summary>
    void Report(string action, string reward = "")
    {
        // The reward's index is joined on last: asking about reward 2 in a popup sends
        // "click_info_popup2", and in the shop "click_info2".
        if (Placement != ShopOffers.IngamePlacement.None)
            Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateMultiEntryBundleEvent(App.Binder.StaticConfig, $"{action}{(m_isPopup ? "_popup" : "")}{reward}", OfferInstance));
    }
}
