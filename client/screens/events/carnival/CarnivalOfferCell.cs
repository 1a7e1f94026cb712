namespace View;

/// <summary>The pass of the carnival with its price, or as the player's own.</summary>
public sealed class CarnivalOfferCell : Component
{
    Image m_picture;
    Text m_title, m_description;
    LinearLayout m_value;

    public PrettyButton BuyButton { get; private set; }

    internal static CarnivalOfferCell Make() => Ui.Part<CarnivalOfferCell>(cell =>
    [
        Ui.Card(Tone.Void,
            Ui.Column(12, cell.m_title = Ui.Label().Heavy(), cell.m_picture = Ui.Image(null).Size(440, 137)).Gather(Align.Center),
            cell.m_description = Ui.Story().Sized(32).Colored(TextColor.White).Wrapped().Aligned(Align.Center).Grow(),
            Ui.Column(10,
                cell.m_value = MakeSticker(),
                cell.BuyButton = Ui.Button("", cell.OnClick, Tone.Green).Named("Pass").Width(280))).Padding(24, 18).Wide(),
    ]).Wide();

    /// <summary>Stands on the pass as long as it can be bought.</summary>
    internal static LinearLayout MakeSticker() =>
        Ui.Plate(Loca.ShopValueSticker, Tone.Red).Padding(24, 6).With(static plate => plate.Object.GetInChildren<Text>(Search.All)!.Sized(32));

    /// <summary>Nothing is seen of it where it can be neither bought nor used.</summary>
    public void Attach(CarnivalRewardPassOfferInstance? offer)
    {
        Object.ActiveSelf = offer != null;
        if (offer == null) return;

        m_picture.Sprite = CarnivalPass.FindPicture("banner_pass") ?? Sprites.Find(ConfigCarnival.DefaultActivitiesBannerSprite);
        m_title.Value = offer.Purchased ? Loca.CarnivalRewardPassTitle : Loca.CarnivalPurchaseRewardPassTitle;
        m_title.Sized(42, width: 440);
        m_description.Value = Loca.CarnivalRewardPassDescription;
        m_value.Object.ActiveSelf = !offer.Purchased;
        WritePrice(BuyButton, offer);
    }

    /// <summary>The same on whatever sells the pass.</summary>
    internal static void WritePrice(PrettyButton button, CarnivalRewardPassOfferInstance offer)
    {
        button.Text!.Value = offer.Purchased
            ? Loca.ShopStatusPurchasedTitle.ToUpperLoca()
            : MenuHelpers.GetPrice(offer.Iap) is { Length: > 0 } price ? price : Loca.ErrorPurchaseProductUnavailable;
        button.Text.Sized(44, width: 230);
        Ui.Grey(offer.Purchased, button.Bg!, button.Object.Get<Image>()!);
    }

    void OnClick() => CarnivalPass.Buy(BuyButton.TooltipTm);
}
