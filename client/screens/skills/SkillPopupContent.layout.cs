/*
 * Lays out the skill popup: card, cost, description, mastery, lucky charm, note and the two
 * buttons. The texts start empty, and Reconstruct fills them and hides the cost, mastery and note
 * lines that have nothing to say.
 */
namespace View;

partial class SkillPopupContent
{
    public PrettyButton EquipButton, LevelUpButton;
    Text m_title, m_cost, m_description, m_mastery, m_note;
    CardCell m_cell;
    LuckyCharmPanel m_luckyCharm;

    /// <summary>
    /// The level button is made without a word, because Reconstruct chooses between levelling up
    /// and the highest level.
    /// </summary>
    [Template("Assets/Menu/SkillPopupContent")]
    static SceneObject Layout() => Ui.Screen<SkillPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_cell = Ui.CardCell(320),
            Ui.Pressable(screen.OnInfo, screen.m_cost = Ui.Label().Golden()),
            screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_mastery = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_luckyCharm = Ui.LuckyCharm(),
            screen.m_note = Ui.Label().Wrapped().Aligned(Align.Center).Golden(),
            Ui.Row(24,
                screen.EquipButton = Ui.Button(Loca.UiPromptEquip, screen.OnEquip, Tone.Gold).OnEnter().Grow(),
                screen.LevelUpButton = Ui.Button("", screen.OnLevelUp, Tone.Green).Grow()).Wide()),
    ]);
}
