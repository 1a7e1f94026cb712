/*
 * Offers one gem bundle for money or, when the bundle is null, tells where gems are found and
 * hides the buy button. Open packs cost and bundle into the parameter from which OnPreShow fills
 * the texts. A press on the button only starts the purchase; OnFrame watches the player's gems and
 * closes the popup once they cover the cost.
 */
namespace View;

/// <summary>Offers gems for money to who lacks some for what he wants. Where nobody sells any, it tells where they are found.</summary>
public sealed partial class BuyGemsPopupContent : MenuContent
{
    InputParameters m_inputParams;

    /// <summary>
    /// The cost is the whole price of what the player wanted, not the shortfall, because OnFrame
    /// compares it with all the gems he has.
    /// </summary>
    public sealed record InputParameters(long CostOfOriginalPurchase, IapGemBundle? IapGemBundle);

    public static void Open(long cost, IapGemBundle? bundle) => OpenPopup<BuyGemsPopupContent>(new InputParameters(cost, bundle), PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        var bundle = m_inputParams.IapGemBundle;
        // OnBuyButtonClicked passes the bundle on without a null check, so it relies on the button
        // being hidden here.
        BuyButton.Object.ActiveSelf = bundle != null;
        BuyButton.Text!.Value = bundle == null ? "" : App.Binder.IapService.GetFormattedPrice(bundle);
        m_title.Value = (bundle == null ? Loca.ResourceMissingExplicitTitle(Loca.ResourceTypeGemNamePlural) : Loca.ShopGemOfferTitle).ToUpperLoca();
        m_text.Value = bundle == null
            ? ConfigUi.GetResourceTypeVisualConfig(ResourceType.Gem).SourceLoca
            : Loca.ResourceAmount($"{bundle.Amount}", Loca.ResourceTypeGemNamePlural.ToUpperLoca());
    }

    /// <summary>The gems come when the store and the server have agreed.</summary>
    protected override void OnFrame()
    {
        if (MenuSystem.GetTopmostActiveMenuContentType() != ContentType || MenuSystem.InTransition) return;
        // The test is on gems owned, not on a purchase. With a cost of 500 and 450 owned, 40 more
        // leave the popup open and 60 more close it.
        if (Player.Resources.HasEnoughResources(ResourceType.Gem, m_inputParams.CostOfOriginalPurchase)) Close();
    }

    void OnBuyButtonClicked() => App.Binder.IapService.StartPurchase(m_inputParams.IapGemBundle!);

    public PrettyButton BuyButton;
    Text m_title, m_text;

    [Template("Assets/Menu/BuyGemsPopupContent")]
    static SceneObject Layout() => Ui.Screen<BuyGemsPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Stack(Ui.Rays(Tone.Green, 560), Ui.Icon("icon_resource_gem_green", 260)),
            screen.m_text = Ui.Heading().Wrapped().Aligned(Align.Center),
            screen.BuyButton = Ui.Button("", screen.OnBuyButtonClicked, Tone.Green).OnEnter()),
    ]);
}
