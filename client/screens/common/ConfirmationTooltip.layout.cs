/*
 * Builds title, description and two buttons that share OnOk. OnPreShow leaves one of the buttons
 * visible and fills in the words or the price.
 */
namespace View;

partial class ConfirmationTooltip
{
    public PrettyButton OkButton, OkButtonWithResources;
    Text m_title, m_description;

    [Template("Assets/Menu/ConfirmationTooltip")]
    static SceneObject Layout() => Ui.Tooltip<ConfirmationTooltip>(screen =>
    [
        screen.m_title = Ui.Label(),
        screen.m_description = Ui.Story().Wrapped(620).Aligned(Align.Center),
        screen.OkButton = Ui.Button("", screen.OnOk, Tone.Red),
        screen.OkButtonWithResources = Ui.PriceButton("", "", "icon_resource_gem_green", screen.OnOk).OnEnter(),
    ]);
}
