/*
 * Builds the element tree of the map screen: a world tab with sea, acts, campaign slider, event
 * row and banners, a dungeon tab that starts without parts, and a bar with two tab buttons below
 * them. Layout stores the parts in fields, through which the other methods of the class move, fill
 * and hide them. The event row starts hidden; ReconstructEvents fills it and lets
 * MakeRoomForEvents show it.
 */
namespace View;

partial class MapMenuContent
{
    /// <summary>
    /// ActsBottom and SliderBottom hold while no event cards are shown; MakeRoomForEvents adds
    /// RoomForEvents to both, so a change here moves both states.
    /// </summary>
    const float BarHeight = 138, ActsBottom = 260, SliderBottom = 130;

    readonly CanvasGroup[] m_tabContentRoots = new CanvasGroup[2];
    TabBar m_tabButtons;
    SeaLife m_sea;
    LinearLayout m_acts, m_events;
    ScrollView m_actView, m_eventView;
    PagedScroller m_scrollSnap;
    Slider m_campaignSlider;
    PrettyButton m_questsButton, m_specialOffersButton, m_mysteryBoxButton;

    [Template("Assets/Menu/MapMenuContent")]
    static SceneObject Layout() => Ui.Screen<MapMenuContent>(screen =>
    [
        screen.m_tabContentRoots[TAB_WORLD] = Tab(
            Ui.Image(Land.Around("campaign_dungeon_002_goblin")).With(sea => sea.KeepsAspect = false).Fill(),
            screen.m_sea = SeaLife.Make(),
            screen.MakeActs().Fill(0, ActsBottom, 0, 60),
            (screen.m_campaignSlider = Ui.Slider(0, screen.OnCampaignSliderValueChanged, Tone.Gold)).Size(900, 68).At(Align.Down, 0, SliderBottom),
            (screen.m_eventView = Ui.Scroll(screen.m_events = Ui.Row(EventSpacing), isVertical: false)).Bottom(10).Height(EventCell.Height + 2 * EventSpacing).Hidden(),
            MapBanner.Make<ShopOfferBanner>().At(Align.UpperRight, 40, 40 + ResourceHud.Height),
            Ui.Column(30,
                Ui.Row(20,
                    screen.m_questsButton = Ui.IconButton("icon_mini_logo_adventure", QuestsPopupContent.Open).Named("Quests"),
                    screen.m_specialOffersButton = Ui.IconButton("floater_pellmar_special_offers", SpecialPromotionsContent.Open).Named("Special offers"),
                    screen.m_mysteryBoxButton = Ui.IconButton("icon_lootbox_mystery_floater", screen.OnMysteryBoxClicked).Named("MysteryBox")),
                MapBanner.Make<RewardPassBanner>(),
                MapBanner.Make<ChestModBanner>()).Gather(Align.Left).At(Align.UpperLeft, 40, 40 + ResourceHud.Height)),
        screen.m_tabContentRoots[TAB_DUNGEON] = Tab(),
        Ui.Fill(Tone.Navy.Dark).OverWindow().Bottom().Height(BarHeight),
        (screen.m_tabButtons = Ui.Tabs(110,
            ("", Loca.NavHudMapWorldTab),
            ("", Loca.NavHudMapDungeonTab)).With(tabs => tabs.Changed += screen.OnTabClicked)).Bottom(14, 40),
    ]);

    /// <summary>
    /// The inset of BarHeight at the bottom keeps a tab's parts clear of the tab bar.
    /// </summary>
    static CanvasGroup Tab(params ReadOnlySpan<Element> parts) => Ui.Put(Ui.Make("Tab"), parts).Object.Add<CanvasGroup>().OverWindow().Fill(0, BarHeight, 0, 0);

    ScrollView MakeActs()
    {
        // Sets m_acts and m_actView in one go, since the scroll view is made around the row.
        m_actView = Ui.Scroll(m_acts = Ui.Row(0), isVertical: false);
        m_scrollSnap = m_actView.Object.Add<PagedScroller>();
        m_scrollSnap.PageChangeStarted += OnPageChangeStarted;
        return m_actView;
    }
}
