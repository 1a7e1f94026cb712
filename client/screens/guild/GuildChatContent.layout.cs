/*
 * Builds the widgets of the guild hall and stores in fields those that the rest of the class fills
 * later. The guild card, the chest card and the member panel form one column, the chat with its
 * input row the other. A callback on the page's shape sets the two side by side or one above the
 * other, and it decides whether the member list is there at all.
 */
namespace View;

partial class GuildChatContent
{
    /// <summary>
    /// Passed on by Refresh when it sizes the guild's name.
    /// </summary>
    const float NameWidth = 560;

    GuildEmblemCell m_emblem;
    Text m_name, m_count, m_chestName, m_chestTime, m_chestClosed;
    CellGrid<MemberSign> m_present;
    LinearLayout m_chestCard, m_memberPanel;
    CellGrid<GuildMemberCell> m_members;
    Image m_chest;
    /// <summary>
    /// Shares its place with m_chestClosed: ShowChest turns on the bar if there is a chest and the
    /// text if there is none.
    /// </summary>
    ProgressBar m_chestWay;
    CellGrid<GuildChatMessageCell> m_messages;
    /// <summary>
    /// Vertical position 0 is the newest message; Reconstruct and OnAfterFrame rely on that.
    /// </summary>
    ScrollView m_view;
    InputField m_input;
    PrettyButton m_filter;

    /// <summary>
    /// The assignments inside the tree set the fields, so a widget taken out here also has to go
    /// from the methods that use it. The send button calls OnSend directly, while the input's Ended
    /// event goes through OnWritten, which looks at the key first.
    /// </summary>
    [Template("Assets/Menu/GuildChatContent")]
    static SceneObject Layout() => Ui.Screen<GuildChatContent>(screen =>
    [
        Ui.Backdrop(Scenery.Hall),
        Ui.Column(18,
            Ui.Column(18,
                Ui.Pressable(GuildInfoPopupContent.Open, Ui.Card(
                    screen.m_emblem = GuildEmblemCell.Make(180),
                    Ui.Column(8,
                        screen.m_name = Ui.Heading(),
                        screen.m_count = Ui.Caption(),
                        screen.m_present = Ui.Cells(MostPresent, 66, MemberSign.Make).With(static signs => signs.Object.Get<GridLayout>()!.Spacing = new(14))).Gather(Align.Left).Wide(),
                    Ui.IconButton("icon_mini_group", GuildSearchPopupContent.Open, size: 96).Named("Search")).Padding(26, 14).Wide()).Wide().Named("Guild info"),
                screen.m_chestCard = Ui.Column(0, Ui.Pressable(screen.OnGuildChestClicked, Ui.Card(Tone.Royal,
                    screen.m_chest = Ui.Icon(ConfigUi.ChestTypeVisualConfigs[ChestType.Guild].FloaterClosed.SpriteId, 130),
                    Ui.Column(8,
                        Ui.Row(20, screen.m_chestName = Ui.Label().Heavy(), Ui.Space(), Ui.Icon("icon_mini_time", 40), screen.m_chestTime = Ui.Caption()).Wide(),
                        screen.m_chestWay = Ui.Bar(Tone.Gold, height: 56).With(static bar => bar.ShinesWhenFull = true),
                        screen.m_chestClosed = Ui.Caption(Loca.TournamentGuildChestNotActivatedDescription).Wrapped().Aligned(Align.Left)).Gather(Align.Left).Wide()).Padding(22, 10).Wide()).Wide().Named("Guild chest")).Wide(),
                screen.m_memberPanel = Ui.Panel(Ui.Scroll(6, screen.m_members = Ui.Rows(6, () => GuildMemberCell.Make())).Wide()).Padding(26, 30).Width(980).Grow()).Wide(),
            Ui.Panel(
                screen.m_view = Ui.Scroll(14, screen.m_messages = Ui.Rows(14, () => GuildChatMessageCell.Make(screen.OnMessageClicked))).Wide(),
                Ui.Row(16,
                    screen.m_filter = Ui.IconButton("icon_mini_filter", screen.OnFilterButtonClicked, size: 96).Named("Filter"),
                    screen.m_input = Ui.Input(Loca.UiPromptTypeHere).With(input => input.Ended += _ => screen.OnWritten()),
                    Ui.IconButton("icon_mini_arrow_up", screen.OnSend, Tone.Green, 96).Named("Send")).Wide()).Padding(34, 34).Grow(100))
            .Broaden(760, inset: 156, below: 24, above: 30).Arranged((page, isWide) =>
            {
                page.IsVertical = !isWide;
                screen.m_memberPanel.Object.ActiveSelf = isWide;
                // Has to follow the line above: ShowMembers returns at once while the panel is
                // hidden, so a panel that has just appeared is filled only by this call.
                screen.ShowMembers();
            }),
    ]);
}
