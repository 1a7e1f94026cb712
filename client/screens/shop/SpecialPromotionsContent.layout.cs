/*
 * Lays out the points shop from top to bottom: tabs, banner with the points, info button with the
 * countdown, and the scrolling offers. The fields are filled while the layout is built, and
 * Reconstruct and Refresh write into them later. Changing a tab calls Reconstruct, so no other
 * code has to react to it.
 */
namespace View;

partial class SpecialPromotionsContent
{
    /// <summary>
    /// The selected index is cast to SpecialOffersType and picks the placement and the banner, so
    /// tabs can't be reordered here alone.
    /// </summary>
    TabBar m_tabs;
    Image m_banner;
    Text m_points, m_timeText;
    ScrollView m_page;
    CellGrid<MultiEntryOfferCell> m_offers;

    [Template("Assets/Menu/SpecialPromotionsContent")]
    static SceneObject Layout() => Ui.Screen<SpecialPromotionsContent>(screen =>
    [
        Ui.Popup(Loca.SpecialPromotionContentTitle, screen.Close,
            screen.m_tabs = Ui.Tabs(100,
                ("", Loca.SpecialPromotionDescriptionContentTRTitle),
                ("", Loca.SpecialPromotionDescriptionContentDSTitle),
                ("", Loca.SpecialPromotionDescriptionContentGSTitle))
                .With(tabs => tabs.Changed += _ => screen.Reconstruct()),
            Ui.Stack(
                screen.m_banner = Ui.Image(null).Size(1100, 200),
                screen.m_points = Ui.Label().Heavy().Wrapped(600).Aligned(Align.Left).At(Align.Left, 50)),
            Ui.Row(16,
                Ui.IconButton("icon_mini_info", screen.OnInfo, size: 84).Named("Info"),
                Ui.Space(),
                Ui.Icon("icon_mini_time", 56),
                screen.m_timeText = Ui.Label().Golden()).Wide(),
            screen.m_page = Ui.Scroll(24,
                screen.m_offers = Ui.Rows(24, MultiEntryOfferCell.Make)).Height(1150).Wide()).Padding(19, 40).Width(1160).With(static window => window.Padding = window.Padding with { Top = 118 }),
    ]);
}
