/*
 * Holds the widgets of the tooltip and builds them in Layout; the buttons for both states of the
 * socket are made together, and Reconstruct shows the one that fits.
 */
namespace View;

partial class PowerStoneSocketingTooltip
{
    public PrettyButton SocketButton, UnsocketButton;
    Text m_title, m_power, m_description;
    Image m_icon;
    /// <summary>
    /// Filled by Reconstruct only while the socket is empty, four in a row.
    /// </summary>
    CellGrid<RewardCell> m_stones;

    [Template("Assets/Menu/PowerStoneSocketingTooltip")]
    static SceneObject Layout() => Ui.Tooltip<PowerStoneSocketingTooltip>(screen =>
    [
        screen.m_title = Ui.Label(),
        Ui.Row(14, screen.m_icon = Ui.Icon(null, 110), Ui.Icon("icon_mini_power", 72), screen.m_power = Ui.Heading().Golden()),
        screen.m_description = Ui.Story().Wrapped(620).Aligned(Align.Center),
        screen.m_stones = Ui.Cells(4, 138, Ui.Reward),
        Ui.Space(6),
        screen.SocketButton = Ui.Button(Loca.UiPromptSocket, screen.OnSocketButtonClick, Tone.Gold).OnEnter(),
        screen.UnsocketButton = Ui.PriceButton(Loca.UiPromptUnsocket, "", "icon_resource_gem_green", screen.OnUnsocketButtonClick),
    ]);
}
