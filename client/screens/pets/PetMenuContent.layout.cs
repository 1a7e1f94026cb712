/*
 * Lays out the pet screen and declares the fields that the other part of the class works with.
 * Layout must have assigned them before Reconstruct fills the grids or OnShow moves the list. Both
 * grids share the same cell size and row lengths, so their cards line up.
 */
namespace View;

partial class PetMenuContent
{
    const int InARow = 4, InAWideRow = 6;
    const float CellSize = 250;

    public PrettyButton CloseButton;
    ScrollView m_list;
    CellGrid<CardCell> m_unlocked, m_locked;
    Text m_acquire;

    [Template("Assets/Menu/PetMenuContent")]
    static SceneObject Layout() => Ui.Screen<PetMenuContent>(screen =>
    [
        Ui.Backdrop(),
        .. Ui.StageAndBoard(Loca.PetsTitle, 1400, 270,
            Ui.Space(16),
            screen.m_acquire = Ui.Caption().Sized(38),
            screen.m_list = Ui.Scroll(40,
                screen.m_unlocked = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow),
                screen.m_locked = Ui.Cells(InARow, CellSize, Ui.CardCell).Spread(InAWideRow))),
        Ui.IconButton("icon_mini_info", screen.OnInfoButtonClicked).Named("Info").BelowBoard(500),
        screen.CloseButton = Ui.Button(Loca.UiPromptClose, screen.Close).BelowBoard(),
    ]);
}
