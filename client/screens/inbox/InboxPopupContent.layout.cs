/*
 * Lays out the popup and keeps in fields the widgets that the other half of the class fills and
 * switches. The empty note, the list and the page all lie in the same popup, and Reconstruct turns
 * on the one that is needed. The row with the back and claim buttons lies outside the page, so it
 * does not scroll away with a long letter.
 */
namespace View;

partial class InboxPopupContent
{
    /// <summary>
    /// The list may grow up to Height, while the page always has it. The picture is 40 lower than
    /// its stack: 440 - 40 = 400.
    /// </summary>
    const float Height = 1250, PictureHeight = 440;

    public PrettyButton ClaimButton, LinkButton, BackButton;
    Text m_title, m_empty, m_letterTitle, m_date, m_text, m_claimed;
    ScrollView m_list, m_page;
    CellGrid<DeveloperMessageCell> m_letters;
    StackLayout m_picture;
    LinearLayout m_ways;
    RawImage m_avatar;
    ItemCell m_item;
    Image m_image;
    CellGrid<RewardCell> m_rewards;

    /// <summary>
    /// The avatar is 1250 large in a stack of 440, so it reaches over its neighbours; it takes no
    /// pointer, or it would catch presses meant for them.
    /// </summary>
    [Template("Assets/Menu/InboxPopupContent")]
    static SceneObject Layout() => Ui.Screen<InboxPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), screen.Close,
            screen.m_empty = Ui.Story(Loca.InboxNoMessages).Aligned(Align.Center).Height(300).Wide(),
            screen.m_list = Ui.Scroll(screen.m_letters = Ui.Rows(16, DeveloperMessageCell.Make)).UpTo(Height),
            screen.m_page = Ui.Scroll(30,
                screen.m_picture = Ui.Stack(
                    Ui.Glow(Tone.Gold, 640, 0.45f),
                    (screen.m_avatar = Ui.Avatar(1250)).At(Align.Center, 0, 200).With(static avatar => avatar.TakesPointer = false),
                    screen.m_item = Ui.ItemCell(320),
                    screen.m_image = Ui.Image(null, PictureHeight - 40)).Height(PictureHeight).Wide(),
                screen.m_letterTitle = Ui.Heading().Sized(50).Wrapped().Aligned(Align.Center),
                screen.m_date = Ui.Caption(),
                screen.m_text = Ui.Story().Wrapped(),
                screen.LinkButton = Ui.Button("", screen.OnLink).Named("Link"),
                screen.m_rewards = Ui.Cells(MostRewards, 164, Ui.Reward),
                screen.m_claimed = Ui.Label(Loca.UiStatusRewardsClaimed).Golden()).Height(Height).Wide(),
            screen.m_ways = Ui.Row(24,
                screen.BackButton = Ui.Button(Loca.InboxTitle, screen.OnBack).Grow(),
                screen.ClaimButton = Ui.Button(Loca.UiPromptClaim, screen.OnClaim, Tone.Gold).OnEnter().Grow()).Wide()),
    ]);
}
