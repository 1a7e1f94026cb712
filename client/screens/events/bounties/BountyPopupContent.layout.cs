/*
 * Builds the bounty popup's tab bar and its three scroll lists, each around its own grid, and
 * connects tab changes to OnTabChanged.
 */
namespace View;

partial class BountyPopupContent
{
    TabBar m_tabs;
    /// <summary>
    /// Has one place for each TAB_ constant. A new tab needs a greater length here, an entry in
    /// Ui.Tabs at the same position, and a place in m_places.
    /// </summary>
    readonly ScrollView[] m_lists = new ScrollView[3];
    CellGrid<BountyCell> m_bounties;
    CellGrid<TitleCell> m_titles;
    CellGrid<CarnivalTaskCell> m_carnivalTasks;

    [Template("Assets/Menu/BountyPopupContent")]
    static SceneObject Layout() => Ui.Screen<BountyPopupContent>(screen =>
    [
        Ui.Popup(Loca.BountiesTitle, screen.Close,
            (screen.m_tabs = Ui.Tabs(110,
                ("", Loca.BountiesTitle),
                ("", Loca.TitlesTitle),
                ("", Loca.CarnivalTitle))).With(tabs => tabs.Changed += screen.OnTabChanged),
            screen.m_lists[TAB_BOUNTIES] = Ui.Scroll(screen.m_bounties = Ui.Rows(18, BountyCell.Make)).Size(940, 1000),
            screen.m_lists[TAB_TITLES] = Ui.Scroll(screen.m_titles = Ui.Rows(18, TitleCell.Make)).Size(940, 1000),
            screen.m_lists[TAB_CARNIVAL_TASKS] = Ui.Scroll(screen.m_carnivalTasks = Ui.Rows(18, CarnivalTaskCell.Make)).Size(940, 1000)),
    ]);
}
