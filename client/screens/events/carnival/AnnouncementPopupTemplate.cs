using static App.TrackingEvent;

namespace View;

/// <summary>A card that invites to the carnival's pass. It has two sides, and both sell the pass.</summary>
public abstract class AnnouncementPopupTemplate : MenuContent
{
    const float RefreshSeconds = 1;

    public PrettyButton BuyButton;
    PrettyButton m_info;
    protected Text m_clock;
    protected Image m_ground;
    float m_refreshAt;

    protected PopupAnnouncement Invitation { get; private set; }
    protected static CarnivalInstance? Carnival => Player.Carnivals.CurrentCarnival;

    /// <summary>The picture behind the words, in the carnival's own colours.</summary>
    protected abstract string Ground { get; }

    protected sealed override void OnPreShow(object? parameter)
    {
        Invitation = (PopupAnnouncement)parameter!;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        m_ground.Sprite = CarnivalPass.FindPicture(Ground) ?? Sprites.Find(ConfigCarnival.DefaultBackgroundSprite);
        // The other side tells of nothing but the pass.
        BuyButton.Object.ActiveSelf = m_info.Object.ActiveSelf = CarnivalPass.Offer != null;
        if (CarnivalPass.Offer is { } offer) CarnivalOfferCell.WritePrice(BuyButton, offer);
        Refresh();
    }

    public sealed override void Refresh()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        m_clock.Value = MenuHelpers.TimeLeft(Carnival?.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime) ?? 0);
    }

    protected override void OnEnable()
    {
        Hear(On.IapCompleted, OnIapCompleted);
        Hear(CloseAll, On.CarnivalRefreshed);
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    /// <summary>That the pass is his, the player is told where nothing covers it.</summary>
    void OnIapCompleted(IapStoreProduct? product)
    {
        if (product != null && product.StoreProductId == Carnival?.RewardPassOffer?.Iap.StoreProductId) CloseAll();
    }

    static void CloseAll() => MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());

    void OnBuy()
    {
        if (CarnivalPass.IsForSale) Report(CanivalPopupAction.PurchasedFront, CanivalPopupAction.PurchasedBack);
        CarnivalPass.Buy(BuyButton.TooltipTm);
    }

    public sealed override bool OnBackgroundOverlayClicked()
    {
        ReportClosed();
        return base.OnBackgroundOverlayClicked();
    }

    void OnClosed()
    {
        ReportClosed();
        Close();
    }

    void ReportClosed() => Report(CanivalPopupAction.ClosedFront, CanivalPopupAction.ClosedBack);

    /// <summary>What is reported is the side that he wants to see.</summary>
    void OnInfo(Action turnOver)
    {
        Report(CanivalPopupAction.InfoPressedBack, CanivalPopupAction.InfoPressedFront);
        turnOver();
    }

    void Report(CanivalPopupAction front, CanivalPopupAction back) => Report(Ground == "bg_back" ? back : front);
    internal static void Report(CanivalPopupAction action) => Network.Binder.ClientTrackingSystem.SendEvent(CreateCarnivalPopupEvent(action, Carnival?.CarnivalNumber ?? 0));

    /// <summary>What both sides have below their words.</summary>
    protected LinearLayout MakeFoot(Action turnOver) => Ui.Column(16,
        m_clock = Ui.Label().Golden(),
        Ui.Row(24,
            m_info = Ui.IconButton("icon_mini_info", () => OnInfo(turnOver), size: 110).Named("Turn over"),
            BuyButton = Ui.Button("", OnBuy, Tone.Green).Named("Pass").Width(420)).Gather(Align.Center)).Gather(Align.Center);

    protected LinearLayout MakeCard(params ReadOnlySpan<Element> parts)
    {
        var card = Ui.Panel(parts).Width(1100).At(Align.Center);
        // The picture has a frame of its own, which would lie beside that of the card.
        var window = Ui.Put(Ui.Make("Ground"), m_ground = Ui.Image(null).Tinted(Color.Hex("8088b0")).Fill(-40)).Fill(12);
        window.Object.Add<Mask>();
        (m_ground.KeepsAspect, m_ground.Covers) = (false, true);
        Ui.Put(card.Transform, window, Ui.CloseButton(OnClosed));
        window.SetAsFirstSibling();
        return card;
    }
}
