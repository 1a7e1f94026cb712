namespace View;

partial class BountyPopupContent
{
    TabBar m_tabs;
    ScrollView m_bountiesRoot, m_titlesRoot;
    CellGrid<BountyCell> m_bounties;
    CellGrid<TitleCell> m_titles;

    [Template("Assets/Menu/BountyPopupContent")]
    static SceneObject Layout() => Ui.Screen<BountyPopupContent>(screen =>
    [
        Ui.Popup(Loca.BountiesTitle, screen.Close,
            (screen.m_tabs = Ui.Tabs(110, ("", Loca.BountiesTitle.ToUpperLoca()), ("", Loca.TitlesTitle.ToUpperLoca()))).With(tabs => tabs.Changed += screen.OnTabChanged),
            screen.m_bountiesRoot = Ui.Scroll(screen.m_bounties = Ui.Rows(18, BountyCell.Make)).Size(940, 1250),
            screen.m_titlesRoot = Ui.Scroll(screen.m_titles = Ui.Rows(18, TitleCell.Make)).Size(940, 1250).Hidden()),
    ]);
}
