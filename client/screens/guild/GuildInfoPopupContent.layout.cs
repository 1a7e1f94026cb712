/*
 * Builds the guild popup's widgets and keeps them in the fields that Show fills later. The buttons
 * are tied to the screen's handlers here, and the row factories pass OnMemberOrder and
 * OnRequestResolved on to the cells they make. GuildPendingMemberCell is the row for one join
 * request: Make builds it, Show fills it, and its buttons read m_request when pressed, so a row
 * can be shown again for somebody else.
 */
namespace View;

partial class GuildInfoPopupContent
{
    /// <summary>
    /// Limits the name, which Show sizes to it, as well as the wrapped motto below, so both keep to
    /// one column.
    /// </summary>
    const float NameWidth = 600;

    public PrettyButton EditButton, LeaveButton;
    PrettyButton m_columnButton;
    GuildEmblemCell m_emblem, m_largeEmblem;
    Text m_name, m_motto, m_count;
    LinearLayout m_head, m_list;
    ScrollView m_view;
    CellGrid<GuildMemberCell> m_members;
    CellGrid<GuildPendingMemberCell> m_requests;
    AnswerWait m_wait;
    OrderWait m_order;

    /// <summary>
    /// What stays hidden until there are data. The array is put together at each reading, so Layout
    /// must have filled both fields before.
    /// </summary>
    Component[] Parts => [m_head, m_list];

    /// <summary>
    /// The fields are assigned while the tree is being built. Arranged shows one of the two
    /// emblems, the large one when wide and the small one otherwise, which is why Show initializes
    /// both.
    /// </summary>
    [Template("Assets/Menu/GuildInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<GuildInfoPopupContent>(screen =>
    [
        Ui.BroadPopup(Loca.GuildInfoTitle, screen.Close,
            screen.m_head = Ui.Column(22,
                screen.m_largeEmblem = GuildEmblemCell.Make(560),
                Ui.Row(28,
                    screen.m_emblem = GuildEmblemCell.Make(230),
                    Ui.Column(8,
                        screen.m_name = Ui.Heading().Golden(),
                        screen.m_motto = Ui.Story().Wrapped(NameWidth).Aligned(Align.Left),
                        screen.m_count = Ui.Caption()).Gather(Align.Left)).Wide(),
                Ui.Row(20,
                    screen.m_columnButton = Small(Ui.Button("", screen.OnMemberInfoModeClicked)).Wide().Named("Column"),
                    screen.EditButton = Small(Ui.Button(Loca.UiPromptEdit, screen.OnEditButtonClicked, Tone.Green)).Wide(),
                    screen.LeaveButton = Small(Ui.Button(Loca.UiPromptLeave, screen.OnLeaveButtonClicked, Tone.Red)).Wide()).Wide())
                .Arranged((_, isWide) => (screen.m_largeEmblem.Object.ActiveSelf, screen.m_emblem.Object.ActiveSelf) = (isWide, !isWide)),
            screen.m_list = Ui.Column(0, Ui.Well(
                (screen.m_view = Ui.Scroll(6,
                    screen.m_members = Ui.Rows(6, () => GuildMemberCell.Make(screen.OnMemberOrder)),
                    screen.m_requests = Ui.Rows(6, () => GuildPendingMemberCell.Make(screen.OnRequestResolved)))).Height(1120).Wide()).Padding(12, 8).Wide()))
            .With(window => Ui.Put(window.Transform, (screen.m_wait = Ui.AnswerWait()).At(Align.Center), screen.m_order = OrderWait.Make())),
    ]);

    /// <summary>
    /// Expects a button with a text; one without would fail here.
    /// </summary>
    static PrettyButton Small(PrettyButton button)
    {
        button.Text!.Sized(38);
        return button.Height(92);
    }
}

/// <summary>Somebody who wants to come into the guild.</summary>
public sealed class GuildPendingMemberCell : Component
{
    const float Height = 128, NameWidth = 340;

    MemberSign m_sign;
    /// <summary>
    /// The card's own image, taken from the row in Make. Switching it off leaves the row without a
    /// ground but still in place.
    /// </summary>
    Image m_ground;
    Text m_name;
    LinearLayout m_answers;
    PrettyButton m_accept;
    PendingJoinGuildRequest m_request;

    public void Show(PendingJoinGuildRequest request, bool isRaised, bool canAnswer, bool isFull)
    {
        m_request = request;
        m_ground.Enabled = isRaised;
        m_sign.Show(request.PlayerId, request.PlayerHeroName, request.EquippedTitle);
        m_name.Value = request.PlayerHeroName.Plain();
        m_name.Sized(42, NameWidth);
        // Whoever may not answer still sees the request, without the buttons.
        m_answers.Object.ActiveSelf = canAnswer;
        // A full guild blocks accepting; rejecting stays possible.
        m_accept.Interactable = !isFull;
    }

    internal static GuildPendingMemberCell Make(Action<PendingJoinGuildRequest, bool> resolved) => Ui.Part<GuildPendingMemberCell>(cell =>
    [
        Ui.Pressable(() => InspectMenuContent.Open(cell.m_request.PlayerId, InspectPlayerRequest.InspectPlayerRequestSource.Guild), Ui.Card(
            cell.m_sign = MemberSign.Make(92),
            Ui.Column(2, cell.m_name = Ui.Label().Heavy(), Ui.Caption(Loca.UiStatusPending).Golden()).Gather(Align.Left).Width(NameWidth),
            Ui.Space(),
            cell.m_answers = Ui.Row(12,
                cell.m_accept = Answer(Loca.UiPromptAccept, () => resolved(cell.m_request, true), Tone.Green),
                Answer(Loca.UiPromptReject, () => resolved(cell.m_request, false), Tone.Red))).Padding(20, 6).Height(Height).Wide().With(row => cell.m_ground = row.Object.Get<Image>()!)).Wide(),
    ]).Wide();

    /// <summary>
    /// The text is held to 156 of the button's 190, which leaves 34 for the edges.
    /// </summary>
    static PrettyButton Answer(string name, Action answer, Tone tone) => Ui.Button(name, answer, tone).Size(190, 88).With(static button => button.Text!.Sized(32, 156));
}
