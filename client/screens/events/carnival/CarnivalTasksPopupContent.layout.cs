/*
 * Builds the tasks screen: avatar, title, greeting, a scrolling panel and the buttons at the
 * bottom. The panel holds the pass, the column headings and the task cells in one scroll, so they
 * move together. Controls that Reconstruct and Refresh fill are stored in fields while the tree is
 * built. The info, map and shop buttons open their screens directly and need no handler here.
 */
namespace View;

partial class CarnivalTasksPopupContent
{
    public PrettyButton ShopButton;
    Text m_title, m_subtitle, m_timeLeft, m_greeting;
    CarnivalOfferCell m_pass;
    /// <summary>
    /// The row of headings above the tasks, kept in a field because Reconstruct hides it where
    /// there is no pass.
    /// </summary>
    LinearLayout m_columns;
    CellGrid<CarnivalTaskCell> m_tasks;

    [Template("Assets/Menu/CarnivalTasksPopupContent")]
    static SceneObject Layout() => Ui.Screen<CarnivalTasksPopupContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Avatar(900).At(Align.Up, -330, -60),
        Ui.Column(6, Ui.Plate(screen.m_title = Ui.Heading()), screen.m_timeLeft = Ui.Label().Golden(), screen.m_subtitle = Ui.Caption()).At(Align.Up, 0, 30),
        Ui.Panel(screen.m_greeting = Ui.Story().Wrapped(600).Aligned(Align.Center)).At(Align.Up, 230, 300),
        Ui.Panel(Ui.Scroll(18,
            screen.m_pass = CarnivalOfferCell.Make(),
            screen.m_columns = Ui.Row(24, Ui.Space(), Column(Loca.UiPromptFree), Column(Loca.CarnivalRewardPassTitle)).Padding(24, 0).Wide(),
            screen.m_tasks = Ui.Rows(18, CarnivalTaskCell.Make))).Fill(20, 190, 20, 720),
        Ui.Row(30,
            Ui.IconButton("icon_mini_info", CarnivalInfoPopupContent.Open).Named("Info"),
            Ui.IconButton("sprite2_botmenu_icon_map", CarnivalMapContent.Open).Named("Place"),
            screen.ShopButton = Ui.Button(Loca.CarnivalShopButtonTitle, CarnivalShopPopupContent.Open, Tone.Gold),
            Ui.Button(Loca.UiPromptClose, screen.Close)).At(Align.Down, 0, 40),
    ]);

    /// <summary>
    /// Makes one heading. The name is split into two lines before it is put in capitals, as the
    /// column is narrow.
    /// </summary>
    static Text Column(string name) =>
        Ui.Caption(StringHelpers.InTwoLines(name).ToUpperLoca()).Golden().Heavy().Aligned(Align.Center).Width(CarnivalTaskCell.ColumnWidth).With(static name => name.FitsBest = true);
}
