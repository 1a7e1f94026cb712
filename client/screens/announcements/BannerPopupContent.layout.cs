namespace View;

partial class BannerPopupContent
{
    const float PictureHeight = 480, ShieldSize = 400;

    public PrettyButton ReadMoreButton = null!;
    LinearLayout m_banner = null!;
    CanvasGroup m_contentGroup = null!;
    StackLayout m_picture = null!;
    Image m_rays = null!, m_shield = null!;
    RawImage m_avatar = null!;
    ItemCell m_itemCell = null!;
    CellGrid<ItemCell> m_lootPreview = null!;
    CellGrid<RewardCell> m_rewards = null!;
    Text m_title = null!, m_subtitle = null!, m_description = null!;

    [Template("Assets/Menu/BannerPopupContent")]
    static SceneObject Layout() => Ui.Screen<BannerPopupContent>(screen =>
    [
        screen.m_banner = Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_contentGroup = Ui.Column(30,
                screen.m_picture = Ui.Stack(
                    screen.m_rays = Ui.Rays(Tone.Gold, 960),
                    Ui.Glow(Tone.Gold, 700, 0.45f),
                    (screen.m_avatar = Ui.Avatar(1350)).At(Align.Center, 0, 220).With(avatar => avatar.TakesPointer = false),
                    screen.m_itemCell = Ui.ItemCell(340),
                    screen.m_shield = Ui.Image(null, ShieldSize),
                    screen.m_lootPreview = Ui.Cells(4, 200, Ui.ItemCell).Centered()).Height(PictureHeight).Wide(),
                screen.m_subtitle = Ui.Title().Golden(),
                screen.m_description = Ui.Story().Wrapped(900).Aligned(Align.Center),
                screen.m_rewards = Ui.Cells(4, 190, Ui.Reward),
                screen.ReadMoreButton = Ui.Button(Loca.UiPromptReadMore.ToUpperLoca(), screen.OnReadMoreButtonClicked)).Gather(Align.Center).Wide().Object.Add<CanvasGroup>()),
    ]);
}
