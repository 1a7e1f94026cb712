using System.Collections;

namespace View;

/// <summary>Asks once more before an offer is bought for what the player has earned.</summary>
public sealed class RewardOfferPopupContent : MenuContent
{
    const float RefreshSeconds = 1;

    public PrettyButton OkButton;
    InputParameters m_inputParams = new();
    Text m_title, m_left;
    CellGrid<OfferRewardCell> m_rewards;
    float m_refreshAt;
    bool m_okClicked;

    /// <summary>An offer of the shop, or one of a conquest.</summary>
    public sealed record InputParameters
    {
        public ShopOfferInstance? ShopOfferInstance { get; init; }
        public MultiEntryOfferInstance? MultiEntryOfferInstance { get; init; }
        public Action? OkCallback { get; init; }

        /// <summary>Called when the popup closes in any other way.</summary>
        public Action? CancelCallback { get; init; }
    }

    public override ResourceType WantedCounter => Price.Key;

    KeyValuePair<ResourceType, long> Price => m_inputParams.ShopOfferInstance?.Price ?? m_inputParams.MultiEntryOfferInstance!.IngamePrice;

    public static void Open(InputParameters offer) => OpenPopup<RewardOfferPopupContent>(offer, MenuType.CustomPopupMenu2);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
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
        var (title, rewards, left, all) = m_inputParams is { ShopOfferInstance: { } one }
            ? (one.Title == null ? one.LocalizedTitle : ConfigLoca.Lookup(one.Title), one.RewardBlueprints, one.StacksRemaining, one.StackSize)
            : m_inputParams.MultiEntryOfferInstance is { } offer ? (offer.LocalizedTitle, offer.IngameRewardBlueprints, offer.StacksRemaining, offer.StackSize) : default;
        m_title.Value = MultiEntryOfferCell.TitleOf(title);
        m_left.Value = Loca.ShopStatusOffersLeft2($"{left}", $"{all}");
        OfferRewardCell.ShowAll(m_rewards, rewards);
        Refresh();
    }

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
        if (price > 0 && !Player.Resources.HasEnoughResources(type, price))
        {
            MenuHelpers.OfferWhatIsMissing(OutOfResourcesContext.ShopPurchase, OnOkButtonClicked, type, price);
            return;
        }
        m_okClicked = true;
        Close(m_inputParams.OkCallback);
    }

    [Template("Assets/Menu/RewardOfferPopupContent")]
    static SceneObject Layout() => Ui.Screen<RewardOfferPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Story(Loca.ShopLimitedTimeOffer),
            screen.m_rewards = Ui.OfferRewards(),
            screen.m_left = Ui.Label().Golden(),
            screen.OkButton = Ui.PriceButton("", "", "icon_resource_gem_green", screen.OnOkButtonClicked).OnEnter().Width(420)),
    ]);
}
