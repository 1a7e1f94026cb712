/*
 * Shows a question beside a button, with a plain confirm button or one that bears a price, as
 * HasCost decides in OnPreShow. Both lead to OnOk, which compares the price with what the player
 * has but deducts nothing itself.
 */
namespace View;

/// <summary>Asks once more, beside the button that was pressed, and takes the price if there is one.</summary>
public sealed partial class ConfirmationTooltip : MenuContent
{
    InputParameters m_inputParams;

    public sealed record InputParameters
    {
        public string OverrideTitle { get; init; } = "";
        public string Description { get; init; } = "";
        public string OkButtonText { get; init; } = "";
        public Action? OkCallback { get; init; }

        /// <summary>None when it costs nothing.</summary>
        public KeyValuePair<ResourceType, long> Cost { get; init; }
        public OutOfResourcesContext OutOfResourcesContext { get; init; }
    }

    public static void Open(PrettyButton beside, InputParameters question) => OpenTooltip<ConfirmationTooltip>(beside.TooltipTm, question, dims: true);

    /// <summary>
    /// Goes by the resource type, not the amount: a real type with an amount of 0 still gets the
    /// price button.
    /// </summary>
    bool HasCost => m_inputParams.Cost.Key != ResourceType.NONE;

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = (m_inputParams.OverrideTitle == "" ? Loca.UiPromptConfirm : m_inputParams.OverrideTitle).ToUpperLoca();
        m_description.Value = m_inputParams.Description;
        m_description.Object.ActiveSelf = m_inputParams.Description != "";
        OkButton.Word = m_inputParams.OkButtonText;
        OkButton.Object.ActiveSelf = !HasCost;
        OkButtonWithResources.Object.ActiveSelf = HasCost;
        if (HasCost) OkButtonWithResources.ShowPrice(m_inputParams.Cost.Key, m_inputParams.Cost.Value);
    }

    void OnOk()
    {
        var (type, cost) = m_inputParams.Cost;
        // The callback runs by way of Close when the price can be paid. Otherwise it is handed on
        // with the offer, and this method does not close the tooltip.
        if (!HasCost || Player.Resources.HasEnoughResources(type, cost)) Close(m_inputParams.OkCallback);
        else MenuHelpers.OfferWhatIsMissing(m_inputParams.OutOfResourcesContext, m_inputParams.OkCallback, type, cost);
    }
}
