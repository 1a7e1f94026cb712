namespace View;

partial class ConquestShopPopupContent
{
    const float Height = 1200;
    const int ItemsInRow = 5;

    public PrettyButton BundleButton;
    TabBar m_tabs;
    ScrollView m_shopTab, m_collectionTab;
    LinearLayout m_bundle;
    Text m_bundleTitle, m_bundleLeft;
    CellGrid<OfferRewardCell> m_bundleRewards;
    ShopSection m_vendor;
    CellGrid<ItemCell> m_collection;

    [Template("Assets/Menu/ConquestShopPopupContent")]
    static SceneObject Layout() => Ui.Screen<ConquestShopPopupContent>(screen =>
    [
        Ui.Popup(Loca.ConquestShopTitle.ToUpperLoca(), screen.Close,
            screen.m_tabs = Ui.Tabs(100, ("", Loca.ShopTitle.ToUpperLoca()), ("", Loca.ItemCollectionTitle.ToUpperLoca())).With(tabs => tabs.Changed += _ => screen.Reconstruct()),
            screen.m_shopTab = Ui.Scroll(40, screen.MakeBundle(), screen.m_vendor = ShopSection.Make(Loca.ConquestShopDailyOffers, 3, 430)).Height(Height).Wide(),
            screen.m_collectionTab = Ui.Scroll(30,
                Ui.Story(Loca.ConquestShopCollectionDescription).Wrapped().Aligned(Align.Center),
                screen.m_collection = Ui.Cells(ItemsInRow, 200, Ui.ItemCell)).Height(Height).Wide()).Padding(19, 40).Width(1160).With(static window => window.Padding = window.Padding with { Top = 118 }),
    ]);

    LinearLayout MakeBundle() => m_bundle = Ui.Card(Tone.Fire,
        Ui.Column(16,
            m_bundleTitle = Ui.Heading(),
            m_bundleLeft = Ui.Label().Golden(),
            m_bundleRewards = Ui.OfferRewards(),
            BundleButton = Ui.PriceButton("", "", "icon_resource_gem_green", OnBundleClicked).Named("Bundle").Width(420)).Gather(Align.Center).Grow()).Width(ShopMenuContent.PageWidth);
}
