/*
 * Builds the popup from top to bottom and ties its buttons to OnEquip and OnLevelUp. The buttons
 * are made without words and the texts without content, because Reconstruct sets them for the
 * talent at hand each time the popup is shown.
 */
namespace View;

partial class TalentPopupContent
{
    public PrettyButton EquipButton, LevelUpButton;
    Text m_title, m_description, m_description2, m_note;
    CardCell m_cell;
    LuckyCharmPanel m_luckyCharm;

    [Template("Assets/Menu/TalentPopupContent")]
    static SceneObject Layout() => Ui.Screen<TalentPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_cell = Ui.CardCell(320),
            screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_description2 = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_luckyCharm = Ui.LuckyCharm(),
            screen.m_note = Ui.Label().Wrapped().Aligned(Align.Center).Golden(),
            Ui.Row(24,
                screen.EquipButton = Ui.Button("", screen.OnEquip, Tone.Gold).OnEnter().Grow(),
                screen.LevelUpButton = Ui.Button("", screen.OnLevelUp, Tone.Green).Grow()).Wide()),
    ]);
}
