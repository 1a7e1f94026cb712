/*
 * Lays out the popup as title, resource cells, text and buy button, and stores each in the field
 * that Reconstruct and Refresh fill.
 */
namespace View;

partial class OutOfResourcesPopupContent
{
    /// <summary>
    /// Sizes the grid and also limits how many resources Reconstruct hands to it.
    /// </summary>
    const int MostShown = 3;

    public PrettyButton BuyButton;
    Text m_title, m_text;
    CellGrid<RewardCell> m_resources;

    [Template("Assets/Menu/OutOfResourcesPopupContent")]
    static SceneObject Layout() => Ui.Screen<OutOfResourcesPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_resources = Ui.Cells(MostShown, 220, Ui.Reward),
            screen.m_text = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.BuyButton = Ui.PriceButton("", "", "icon_resource_gem_green", screen.OnBuyButtonClicked).OnEnter()),
    ]);
}
