/*
 * Declares the popup's controls and builds the tree that holds them. Layout assigns each control
 * to its field and ties the buttons to the click handlers; Reconstruct, Refresh and ShowLoot later
 * fill those fields and switch them on or off. A control left out of the tree would leave its
 * field unset for them.
 */
namespace View;

partial class RewardPopupContent
{
    /// <summary>
    /// Refresh uses both its icon and its text, so it has to be built with both.
    /// </summary>
    public PrettyButton OkButton;
    /// <summary>
    /// As many as the longest answer of DescribeChest; Layout must fill every slot, because
    /// Reconstruct writes to all of them.
    /// </summary>
    readonly Text[] m_chestLines = new Text[3];
    Text m_title, m_description, m_unlockTime, m_ribbonText;
    Image m_backdrop, m_picture, m_element, m_cosmetic;
    PrettyButton m_power, m_info, m_inspect;
    ProgressBar m_progress;
    LinearLayout m_ribbon, m_carousel;
    /// <summary>
    /// The only cell of the carousel: the arrows call Turn, which refills it.
    /// </summary>
    RewardCell m_lootCell;
    /// <summary>
    /// Each row takes a label and a percentage from GetDropRates.
    /// </summary>
    CellGrid<IconWithText> m_dropRates;

    [Template("Assets/Menu/RewardPopupContent")]
    static SceneObject Layout() => Ui.Screen<RewardPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Stack(
                Ui.Glow(Tone.Gold, 640, 0.45f),
                screen.m_backdrop = Ui.Image(null, 360),
                screen.m_picture = Ui.Image(null, 360),
                (screen.m_element = Ui.Icon(null, 100)).At(Align.LowerLeft, 130, 20),
                (screen.m_cosmetic = Ui.Icon(ItemCell.CosmeticMark, 90)).At(Align.UpperLeft, 130, 20),
                (screen.m_power = Ui.Button("", screen.OnPowerClicked, Tone.Gold, "icon_mini_power")).At(Align.LowerRight, 20, 10),
                (screen.m_info = Ui.IconButton("icon_mini_info", screen.OnInfoClicked, size: 110).Light().Named("Info")).At(Align.UpperRight, 20, 20),
                (screen.m_ribbon = Ui.Plate(screen.m_ribbonText = Ui.Heading(), Tone.Red)).At(Align.UpperLeft, -30, -10)).Height(460).Wide(),
            screen.m_progress = Ui.Bar(Tone.Green, height: 60),
            screen.m_description = Story(),
            screen.m_chestLines[0] = Story(),
            screen.m_chestLines[1] = Story(),
            screen.m_chestLines[2] = Story(),
            screen.m_unlockTime = Ui.Heading().Golden(),
            screen.m_carousel = Ui.Column(16,
                Ui.Caption(Loca.ChestPotentialDrop),
                Ui.Row(40,
                    Ui.Arrow("‹", () => screen.Turn(-1)),
                    screen.m_lootCell = Ui.Reward(210),
                    Ui.Arrow("›", () => screen.Turn(1))).Gather(Align.Center)).Gather(Align.Center),
            screen.m_dropRates = Ui.Rows(6, () => Ui.Stat("icon_mini_milestone", "")),
            screen.m_inspect = Ui.Button(Loca.UiPromptInspect, screen.OnInspectClicked),
            screen.OkButton = Ui.PriceButton("", "", "icon_resource_gem_green", screen.OnOkButtonClicked).OnEnter().Width(420)),
    ]);

    /// <summary>
    /// Makes a new text at each call, since the description and the chest lines are shown and
    /// hidden separately.
    /// </summary>
    static Text Story() => Ui.Story().Wrapped().Aligned(Align.Center);
}
