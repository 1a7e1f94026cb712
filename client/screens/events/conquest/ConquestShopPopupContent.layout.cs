/*
 * Builds the shop's window and hands its parts to the fields that Reconstruct fills. Both tabs are
 * made at once and have the same height, so the window keeps its size when one hides and the other
 * appears.
 */
namespace View;

partial class ConquestShopPopupContent
{
    const float Height = 1300;
    /// <summary>
    /// ShowCollection fills up its last row by the same number, so grid and padding stay in step.
    /// </summary>
    const int ItemsInRow = 5;

    TabBar m_tabs;
    ScrollView m_shopTab, m_collectionTab;
    LinearLayout m_bundleSection;
    MultiEntryOfferCell m_bundle;
    ShopSection m_vendor;
    CellGrid<ItemCell> m_collection;

    /// <summary>
    /// The tabs must stand in the order of TAB_IDX_SHOP and TAB_IDX_COLLECTION, since Reconstruct
    /// compares the selected index with these.
    /// </summary>
    [Template("Assets/Menu/ConquestShopPopupContent")]
    static SceneObject Layout() => Ui.Screen<ConquestShopPopupContent>(screen =>
    [
        Ui.Popup(Loca.ConquestShopTitle, screen.Close,
            screen.m_tabs = Ui.Tabs(100, ("", Loca.ShopTitle), ("", Loca.ItemCollectionTitle)).With(tabs => tabs.Changed += _ => screen.Reconstruct()),
            screen.m_shopTab = Ui.Scroll(40,
                screen.m_bundleSection = Ui.Column(18, Ui.Heading(Loca.ShopDailyBundle.ToUpperLoca()), screen.m_bundle = MultiEntryOfferCell.Make()).Gather(Align.Left),
                screen.m_vendor = ShopSection.Make(Loca.ConquestShopDailyOffers, 3, 430)).Height(Height).Wide(),
            screen.m_collectionTab = Ui.Scroll(30,
                Ui.Heading(Loca.ConquestShopItems.ToUpperLoca()),
                Ui.Story(Loca.ConquestShopCollectionDescription).Wrapped().Aligned(Align.Center),
                screen.m_collection = Ui.Cells(ItemsInRow, 200, Ui.ItemCell)).Height(Height).Wide()).Padding(19, 40).Width(1160).With(static window => window.Padding = window.Padding with { Top = 118 }),
    ]);
}
