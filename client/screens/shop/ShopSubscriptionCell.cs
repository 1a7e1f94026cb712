/*
 * Shows one subscription as a card with its state and a button that buys it. Initialize stores the
 * subscription and calls Refresh, which can be called again whenever the player's subscriptions
 * change.
 */
namespace View;

/// <summary>What a player pays for again and again. Today nothing of that kind is sold.</summary>
public sealed class ShopSubscriptionCell : Component
{
    Text m_title, m_subtitle;
    PrettyButton m_button;

    public IapSubscription SubscriptionData { get; private set; }

    bool IsActive => GameLogic.Binder.GameState.Player.Subscriptions.IsActive(SubscriptionData.SubscriptionType);

    internal static ShopSubscriptionCell Make() => Ui.Part<ShopSubscriptionCell>(cell =>
    [
        Ui.Card(Tone.Gold,
            Ui.Column(10, cell.m_title = Ui.Heading("Subscription Title Here"), cell.m_subtitle = Ui.Label()).Gather(Align.Left).Grow(),
            cell.m_button = Ui.Button("", cell.OnClick, Tone.Green).Width(320)).Width(ShopMenuContent.PageWidth),
    ]);

    public void Initialize(IapSubscription subscription)
    {
        SubscriptionData = subscription;
        Refresh();
    }

    /// <summary>
    /// Needs Initialize first, since both the state and the price come from SubscriptionData. An
    /// active subscription swaps the price for the purchased text and locks the button, so it can't
    /// be bought twice from here.
    /// </summary>
    public void Refresh()
    {
        m_subtitle.Value = IsActive ? "Active" : "";
        m_button.Text!.Value = IsActive ? Loca.ShopStatusPurchasedTitle.ToUpperLoca() : MenuHelpers.GetPrice(SubscriptionData);
        m_button.Text.Sized(48, width: 240);
        m_button.Interactable = !IsActive;
    }

    void OnClick() => MenuHelpers.BuyForMoney(SubscriptionData, m_title.Value);
}
