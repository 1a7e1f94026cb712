namespace View;

/// <summary>An offer of several things at once, for a while and for a few times.</summary>
public sealed class MultiEntryOfferCell : Component
{
    public PrettyButton BuyButton;
    Action<MultiEntryOfferCell>? m_clicked;
    Text m_title, m_subtitle, m_value;
    Image m_new;
    LinearLayout m_sticker;
    CellGrid<OfferRewardCell> m_rewards;

    public MultiEntryOfferInstance OfferInstance { get; private set; }

    internal static MultiEntryOfferCell Make() => Ui.Part<MultiEntryOfferCell>(cell =>
    [
        Ui.Card(Tone.Fire,
            Ui.Column(16,
                cell.m_title = Ui.Heading(),
                cell.m_subtitle = Ui.Label().Golden(),
                cell.m_rewards = Ui.OfferRewards(),
                cell.BuyButton = Ui.PriceButton("", "", "icon_resource_gem_green", () => cell.m_clicked?.Invoke(cell)).Width(420)).Gather(Align.Center).Grow(),
            (cell.m_sticker = Ui.Plate(cell.m_value = Ui.Heading(), Tone.Red).Padding(30, 12)).At(Align.LowerRight, 24, 50),
            (cell.m_new = Ui.Badge()).At(Align.UpperLeft, 18, 18)).Arranged(static (card, isWide) => card.Width(isWide ? ShopMenuContent.WidePageWidth : ShopMenuContent.PageWidth)),
    ]);

    protected override void OnCreate() => m_value.Sized(42);

    public void Attach(MultiEntryOfferInstance offer, Action<MultiEntryOfferCell> clicked)
    {
        (OfferInstance, m_clicked) = (offer, clicked);
        m_title.Value = TitleOf(offer.LocalizedTitle);
        OfferRewardCell.ShowAll(m_rewards, offer.GetRewardBlueprints());
        m_value.Value = $"X{offer.ValueStickerNumber} {Loca.ShopValueSticker.ToUpperLoca()}";
        m_sticker.Object.ActiveSelf = offer.ValueStickerNumber > 1;

        var isPriced = offer is { IsIap: false, StacksRemaining: > 0, IngamePrice.Value: > 0 };
        BuyButton.Icon!.Object.ActiveSelf = isPriced;
        if (isPriced) BuyButton.ShowPrice(offer.IngamePrice.Key, offer.IngamePrice.Value);
        else
            BuyButton.Text!.Value = offer switch
            {
                { StacksRemaining: 0 } => Loca.ShopStatusPurchasedTitle.ToUpperLoca(),
                { IsIap: true } => App.Binder.IapService.GetFormattedPrice(offer.Iap),
                _ => Loca.UiPromptFree.ToUpperLoca(),
            };
        BuyButton.Interactable = offer.StacksRemaining > 0;
        Refresh();
    }

    public void Refresh()
    {
        var offer = OfferInstance;
        var left = Math.Max(offer.SecondsRemaining(App.Binder.Time.ServerSynchronizedTime), 0);
        var end = Loca.TimeIndicationEnds(StringHelpers.SecondsToStringDaysHoursOrMinutes(left, roundDown: false, verbose: true));
        m_subtitle.Value = offer.StacksRemaining == 0 ? Loca.ShopStatusAllOffersPurchased
            : offer.StackSize > 1 ? $"{Loca.ShopStatusOffersLeft2($"{offer.StacksRemaining}", $"{offer.StackSize}")}  •  {end}" : end;
        m_new.Object.ActiveSelf = !offer.Inspected;
    }

    internal static string TitleOf(string? title) => (string.IsNullOrEmpty(title) ? Loca.ShopOfferTitle : title).ToUpperLoca();
}
