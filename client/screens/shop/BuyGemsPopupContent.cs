namespace View;

/// <summary>Offers gems for money to who lacks some for what he wants.</summary>
public sealed partial class BuyGemsPopupContent : MenuContent
{
    InputParameters m_inputParams = null!;

    public sealed record InputParameters(long CostOfOriginalPurchase, IapGemBundle IapGemBundle);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        var price = App.Binder.IapService?.GetFormattedPrice(m_inputParams.IapGemBundle) ?? "";
        BuyButton.Interactable = price != "";
        BuyButton.Text!.Value = price;
        m_text.Value = $"{m_inputParams.IapGemBundle.Amount} {Loca.ResourceTypeGemNamePlural.ToUpperLoca()}";
    }

    /// <summary>The gems come when the store and the server have agreed.</summary>
    protected override void OnFrame()
    {
        if (MenuSystem.GetTopmostActiveMenuContentType() != ContentType || MenuSystem.InTransition) return;
        if (Player.Resources.HasEnoughResources(ResourceType.Gem, m_inputParams.CostOfOriginalPurchase)) Close();
    }

    void OnBuyButtonClicked()
    {
        App.Binder.IapService!.StartPurchase(m_inputParams.IapGemBundle);
        if (ServerSelection.OfflineSelected) Close();
    }

    public PrettyButton BuyButton = null!;
    Text m_text = null!;

    [Template("Assets/Menu/BuyGemsPopupContent")]
    static SceneObject Layout() => Ui.Screen<BuyGemsPopupContent>(screen =>
    [
        Ui.Popup(Loca.ShopGemOfferTitle.ToUpperLoca(), screen.Close,
            Ui.Stack(Ui.Rays(Tone.Green, 560), Ui.Icon("icon_resource_gem_green", 260)),
            screen.m_text = Ui.Heading(),
            screen.BuyButton = Ui.Button("", screen.OnBuyButtonClicked, Tone.Green).OnEnter()),
    ]);
}
