/*
 * Lays out the popup for the stashed chests and keeps its controls in the fields that Reconstruct
 * and ShowPower fill. The price buttons start with an empty price, which ShowPrice supplies at
 * each redraw.
 */
namespace View;

partial class StashChestsContent
{
    public PrettyButton OpenDiamondButton, OpenKeysButton, DiscardButton;
    Text m_count, m_subtitle, m_powerValue;
    /// <summary>
    /// Holds icon and number together, so that ShowPower can hide both at once when there is no
    /// limit to show.
    /// </summary>
    LinearLayout m_power;

    /// <summary>
    /// The picture is the silver chest, whichever chest lies on top.
    /// </summary>
    [Template("Assets/Menu/StashChestsContent")]
    static SceneObject Layout() => Ui.Screen<StashChestsContent>(screen =>
    [
        Ui.Popup(Loca.StashChestContentTitle, screen.Close,
            Ui.Stack(Ui.Rays(Tone.Steel, 620), Ui.Icon(ConfigUi.ChestTypeVisualConfigs[ChestType.Silver].FloaterClosed.SpriteId, 380)).Height(400),
            screen.m_count = Ui.Heading(),
            screen.m_subtitle = Ui.Label(),
            screen.m_power = Ui.Row(12, Ui.Icon("icon_mini_power", 76), screen.m_powerValue = Ui.Heading().Golden()),
            Ui.Row(24,
                screen.OpenKeysButton = Ui.PriceButton(Loca.StashChestContentChestsKeyButtonText, "", "icon_resource_gem_green", screen.OnOpenKeysClick).Grow(),
                screen.OpenDiamondButton = Ui.PriceButton(Loca.StashChestContentChestsDiamondButtonText, "", "icon_resource_gem_green", screen.OnOpenDiamondClick).Grow()).Wide(),
            screen.DiscardButton = Ui.Button(Loca.UiPromptDiscard, screen.OnDiscardClick, Tone.Grey)),
    ]);
}
