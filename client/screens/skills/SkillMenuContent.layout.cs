/*
 * Lays out the skill screen: the stage with the card's sign, and the board with three headed grids
 * in one scroll view. Reconstruct fills the grids, and the buttons for the roadmap and for closing
 * stand below the board.
 */
namespace View;

partial class SkillMenuContent
{
    const int InARow = 5, InAWideRow = 8;
    const float CellSize = 200;

    public PrettyButton CloseButton;
    public ScrollView SkillsScrollRect;
    /// <summary>
    /// The index is the skill slot. Reconstruct and ShowSkills both run over this length, so
    /// another group needs a larger array and a grid in the layout.
    /// </summary>
    readonly CellGrid<CardCell>[] m_groups = new CellGrid<CardCell>[3];

    [Template("Assets/Menu/SkillMenuContent")]
    static SceneObject Layout() => Ui.Screen<SkillMenuContent>(screen =>
    [
        Ui.Backdrop(),
        .. Ui.StageAndBoard(Loca.SkillsTitle, 880, 0,
            screen.SkillsScrollRect = Ui.Scroll(26,
                Ui.Heading(Loca.SkillGroup0Title), screen.m_groups[0] = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow),
                Ui.Heading(Loca.SkillGroup1Title), screen.m_groups[1] = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow),
                Ui.Heading(Loca.SkillGroup2Title), screen.m_groups[2] = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow))),
        screen.m_sign = Ui.StageSign(),
        Ui.IconButton("icon_mini_milestone", OnRoadmapButtonClicked).Named("Roadmap").BelowBoard(500),
        screen.CloseButton = Ui.Button(Loca.UiPromptClose, screen.Close).BelowBoard(),
    ]);
}
