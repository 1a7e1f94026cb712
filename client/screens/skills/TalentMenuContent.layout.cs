/*
 * Builds the object tree of the talent screen and sets the fields that the rest of the class fills
 * and reads. The equipped grid stands outside the scroll view, so the slots stay in sight while
 * the unlocked and locked talents scroll beneath them.
 */
namespace View;

partial class TalentMenuContent
{
    /// <summary>
    /// Shared by the three grids, so that their cards stand in the same columns.
    /// </summary>
    const int InARow = 5, InAWideRow = 8;
    const float CellSize = 200;

    public PrettyButton CloseButton;
    ScrollView m_list;
    CellGrid<CardCell> m_equipped, m_unlocked, m_locked;

    [Template("Assets/Menu/TalentMenuContent")]
    static SceneObject Layout() => Ui.Screen<TalentMenuContent>(screen =>
    [
        Ui.Backdrop(),
        .. Ui.StageAndBoard(Loca.TalentsTitle, 880, 0,
            Ui.Space(16),
            screen.m_equipped = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow),
            Ui.Divider(),
            screen.m_list = Ui.Scroll(40,
                screen.m_unlocked = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow),
                screen.m_locked = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow))),
        screen.m_sign = Ui.StageSign(),
        screen.CloseButton = Ui.Button(Loca.UiPromptClose, screen.Close).BelowBoard(),
    ]);
}
