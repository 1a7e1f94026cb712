/*
 * Shows an offer's goods, stock and game price, and asks the player to confirm. OnPreShow stores
 * the parameters and clears m_okClicked; a confirmed press sets it and hands OkCallback to Close,
 * while OnHide calls CancelCallback if it is still false. The popup takes no payment itself and
 * leaves the purchase to OkCallback.
 */
using System.Collections;

namespace View;

/// <summary>Asks once more before an offer is bought for what the player has earned.</summary>
public sealed class RewardOfferPopupContent : MenuContent
{
    const float RefreshSeconds = 1;

    public PrettyButton OkButton;
    InputParameters m_inputParams;
    Text m_title, m_left;
    OfferGoods m_goods;
    float m_refreshAt;
    bool m_okClicked;

    /// <param name="CancelCallback">Called when the popup closes in any other way.</param>
    public sealed record InputParameters(MultiEntryOfferInstance Offer, Action OkCallback, Action? CancelCallback = null);

    /// <summary>
    /// Reads the parameters, so it can be asked only once OnPreShow has stored them.
    /// </summary>
    public override ResourceType WantedCounter => Price.Key;

    KeyValuePair<ResourceType, long> Price => m_inputParams.Offer.IngamePrice;

    public static void Open(MultiEntryOfferInstance offer, Action buy) => OpenPopup<RewardOfferPopupContent>(new InputParameters(offer, buy), MenuType.CustomPopupMenu2);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        // A true left from an earlier showing would keep OnHide from calling CancelCallback.
        m_okClicked = false;
        Reconstruct();
    }

    protected override IEnumerator OnHide()
    {
        if (!m_okClicked) m_inputParams.CancelCallback?.Invoke();
        yield break;
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    public override void Reconstruct()
    {
        var offer = m_inputParams.Offer;
        m_title.Value = MultiEntryOfferCell.TitleOf(offer.LocalizedTitle);
        m_left.Value = Loca.ShopStatusOffersLeft2($"{offer.StacksRemaining}", $"{offer.StackSize}");
        m_goods.Show(offer);
        Refresh();
    }

    /// <summary>
    /// Sets its own next time, so a call from Reconstruct also puts off the one from OnFrame. Only
    /// the price is renewed; the goods and the number left wait for Reconstruct.
    /// </summary>
    public override void Refresh()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        OkButton.Icon!.Object.ActiveSelf = Price.Value > 0;
        if (Price.Value > 0) OkButton.ShowPrice(Price.Key, Price.Value);
        else (OkButton.Text!.Value, OkButton.Text.Color) = (Loca.UiPromptFree.ToUpperLoca(), TextColor.White);
    }

    void OnOkButtonClicked()
    {
        var (type, price) = Price;
        // A free offer skips the check, as there is nothing to pay.
        if (price > 0 && !Player.Resources.HasEnoughResources(type, price))
        {
            // This method is handed on as the callback, so a repeated call reads the price and
            // checks the resources again. m_okClicked is still false, so closing the popup now
            // counts as cancelling.
            MenuHelpers.OfferWhatIsMissing(OutOfResourcesContext.ShopPurchase, OnOkButtonClicked, type, price);
            return;
        }
        // Has to be set before Close, or OnHide could take the confirmed purchase for a cancelled
        // one.
        m_okClicked = true;
        Close(m_inputParams.OkCallback);
    }

    [Template("Assets/Menu/RewardOfferPopupContent")]
    static SceneObject Layout() => Ui.Screen<RewardOfferPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Story(Loca.ShopLimitedTimeOffer),
            screen.m_goods = OfferGoods.Make(),
            screen.m_left = Ui.Label().Golden(),
            screen.OkButton = Ui.PriceButton("", "", "icon_resource_gem_green", screen.OnOkButtonClicked).OnEnter().Width(420)).Width(1160),
    ]);
}
