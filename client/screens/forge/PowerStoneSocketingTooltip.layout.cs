namespace View;

partial class PowerStoneSocketingTooltip
{
    public PrettyButton SocketButton = null!, UnsocketButton = null!;
    Text m_title = null!, m_power = null!, m_description = null!;
    Image m_icon = null!;
    CellGrid<RewardCell> m_stones = null!;

    [Template("Assets/Menu/PowerStoneSocketingTooltip")]
    static SceneObject Layout() => Ui.Tooltip<PowerStoneSocketingTooltip>(screen =>
    [
        screen.m_title = Ui.Label(),
        Ui.Row(14, screen.m_icon = Ui.Icon(null, 110), Ui.Icon("icon_mini_power", 72), screen.m_power = Ui.Heading().Golden()),
        screen.m_description = Ui.Story().Wrapped(620).Aligned(Align.Center),
        screen.m_stones = Ui.Cells(4, 138, Ui.Reward),
        Ui.Space(6),
        screen.SocketButton = Ui.Button(Loca.UiPromptSocket.ToUpperLoca(), screen.OnSocketButtonClick, Tone.Gold).OnEnter(),
        screen.UnsocketButton = Ui.PriceButton(Loca.UiPromptUnsocket.ToUpperLoca(), "", "icon_resource_gem_green", screen.OnUnsocketButtonClick),
    ]);
}
