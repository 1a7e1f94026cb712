/*
 * Lets the player pick the vortex of the current Badlands season from a list of cells; a click
 * sends the change as a command and closes the popup.
 */
namespace View;

/// <summary>The element that rages in the Badlands is the player's own choice.</summary>
public sealed class BadlandsVortexPopupContent : MenuContent
{
    /// <summary>
    /// The order here is the order of the rows. NONE is a choice like the others and stands for no
    /// vortex.
    /// </summary>
    static readonly DungeonModifierType[] s_choices = [DungeonModifierType.NONE, DungeonModifierType.FrostVortex, DungeonModifierType.FireVortex, DungeonModifierType.VoidVortex];

    CellGrid<BadlandsVortexCell> m_cells;

    public override void Reconstruct()
    {
        // Without a current season the grid is left as it is.
        if (Player.Badlands.CurrentBadlandsInstance is { } season) m_cells.Show(s_choices, (cell, vortex) => cell.Initialize(vortex, vortex == season.ActiveVortex, OnCellClicked));
    }

    public static void Open() => OpenPopup<BadlandsVortexPopupContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    void OnCellClicked(BadlandsVortexCell cell)
    {
        // The season is read again at the click, as it may have gone since the cells were filled;
        // the popup then stays open.
        if (Player.Badlands.CurrentBadlandsInstance is not { } season) return;
        // Picking the active vortex sends no command and just closes.
        if (cell.Modifier != season.ActiveVortex) Execute(new CmdChangeBadlandsVortex { Vortex = cell.Modifier });
        Close();
    }

    [Template("Assets/Menu/BadlandsVortexPopupContent")]
    static SceneObject Layout() => Ui.Screen<BadlandsVortexPopupContent>(screen =>
    [
        Ui.Popup(Loca.BadlandsModifierSelectPrompt, screen.Close, screen.m_cells = Ui.Rows(16, BadlandsVortexCell.Make)),
    ]);
}
