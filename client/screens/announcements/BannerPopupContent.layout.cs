/*
 * Builds the banner's elements and fills the fields that the logic of the class writes to. The
 * picture stack holds avatar, item cell, shield and loot grid together, and ShowPicture switches
 * on what is wanted. Title, texts and rewards start without content, which Reconstruct supplies.
 */
namespace View;

partial class BannerPopupContent
{
    /// <summary>
    /// ShowPicture picks one of the two heights. ShieldSize serves both the layout and the fallback
    /// for a shield without a size of its own.
    /// </summary>
    const float PictureHeight = 480, FeastHeight = 900, ShieldSize = 400;

    public PrettyButton ReadMoreButton;
    LinearLayout m_banner;
    /// <summary>
    /// Covers the column but not the title or the close button, which belong to m_banner: those
    /// unroll with it and are not faded.
    /// </summary>
    CanvasGroup m_contentGroup;
    StackLayout m_picture;
    Image m_rays, m_shield;
    RawImage m_avatar;
    ItemCell m_itemCell;
    CellGrid<ItemCell> m_lootPreview;
    CellGrid<RewardCell> m_rewards;
    Text m_title, m_subtitle, m_description;

    [Template("Assets/Menu/BannerPopupContent")]
    static SceneObject Layout() => Ui.Screen<BannerPopupContent>(screen =>
    [
        screen.m_banner = Ui.Popup(screen.m_title = Ui.Heading(), null,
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
                screen.m_rewards = Ui.Cells(4, 190, Ui.Reward).Centered(),
                screen.ReadMoreButton = Ui.Button(Loca.UiPromptReadMore, screen.OnReadMoreButtonClicked)).Gather(Align.Center).Wide().Object.Add<CanvasGroup>(),
            Ui.CloseButton(screen.Close).OnEnter()),
    ]);
}
