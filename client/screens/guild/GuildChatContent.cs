/*
 * Fills the guild hall: the guild's card, the shared tournament chest, the member list and the
 * chat. Opening the page and each received message lead to Reconstruct, which decides whether the
 * view follows the newest row and then calls Refresh to refill everything from the guild state.
 * OnFrame adds what changes with time alone, the chest and the ages of messages, and OnAfterFrame
 * carries out the scroll that was asked for. State.Guild can be null, so the frame and refill
 * paths return early before they touch Guild.
 */
namespace View;

/// <summary>The guild's hall: who is there, the chest that all fill, and what is said.</summary>
public sealed partial class GuildChatContent : MenuContent
{
    /// <summary>
    /// The history count limits the messages looked at, not the rows shown: if 12 of 50 are left
    /// out, 38 remain at most.
    /// </summary>
    const int CHAT_MESSAGE_HISTORY_COUNT_ON_RECONSTRUCT = 50, MostPresent = 9;
    const float CHAT_MESSAGE_TIMESTAMP_REFRESH_INTERVAL = 60, SecondsBetweenLooks = 1, NearEnd = 0.02f;

    /// <summary>
    /// Kept between refills and emptied by CollectMessages, which leaves it with the oldest message
    /// first.
    /// </summary>
    readonly List<(ChatMessage Message, ChatMessageContent Content)> m_shown = [];
    /// <summary>
    /// Real times at which the ages and the chest are due again. Both start at 0, so the first
    /// frame with a guild does both.
    /// </summary>
    float m_nextTimes, m_nextLook;
    /// <summary>
    /// One-shot wishes: scroll down after this frame, pop the newest cell at the next refill, focus
    /// the input in the next frame. Whoever carries one out clears it.
    /// </summary>
    bool m_mustMove, m_hasNews, m_writesOn;
    /// <summary>
    /// Null until a chest has been shown since opening, so that its first total does not count as
    /// growth.
    /// </summary>
    int? m_chestTotal;

    /// <summary>All from that number on was unread when the player came.</summary>
    int m_firstUnread;

    static ClientsideGuildState State => GameLogic.Binder.GameState.ClientsideGuildState;
    static ChatService Chat => Network.Binder.ChatService;
    static Guild Guild => State.Guild!;

    protected override void OnPreShow(object? parameter)
    {
        // Has to be read before Reconstruct, because ShowMessages marks everything as read.
        // Without unread messages the number is int.MaxValue, which is meant to match no row.
        m_firstUnread = State.FindFirstUnread()?.SequenceNumber ?? int.MaxValue;
        (m_mustMove, m_chestTotal) = (true, null);
        Reconstruct();
    }

    protected override void OnEnable()
    {
        Hear(QueueRefresh, On.GuildDataRefreshed);
        // Messages go through Reconstruct so that the view can follow them; changed guild data
        // above only refills the page where it stands.
        Hear(QueueReconstruct, On.GetGuildMessagesResponseReceived);
        Hear(On.GuildMessageReceived, OnGuildMessageReceived);
    }

    protected override void OnFrame()
    {
        if (State.Guild == null) return;
        // After a send the focus returns without conditions. Otherwise Enter takes it only if
        // nothing else is selected and the navigation is undisturbed.
        if (m_writesOn || Input.WentDown(Keys.Enter) && EventSystem.Current is { IsLive: true, Selected: null } && Binder.NavHud.IsUndisturbed) m_input.Focus();
        m_writesOn = false;
        if (Time.RealNow >= m_nextLook) ShowChest();
        if (Time.RealNow < m_nextTimes) return;

        m_nextTimes = Time.RealNow + CHAT_MESSAGE_TIMESTAMP_REFRESH_INTERVAL;
        foreach (var cell in m_messages.Cells) cell.RefreshTimestamp();
    }

    /// <summary>Whoever reads the newest message sees the next one as well.</summary>
    protected override void OnAfterFrame()
    {
        if (!m_mustMove) return;

        m_mustMove = false;
        // The new rows need their final heights first; otherwise position 0 would be the bottom of
        // the old layout.
        Canvas.ForceUpdate();
        m_view.VerticalPosition = 0;
    }

    public override void Reconstruct()
    {
        if (State.Guild == null) return;

        // Measured before Refresh adds rows, since they shift the position. At 0.01 the view
        // follows, at 0.3 the reader is left in peace. The |= keeps a wish that OnPreShow or
        // OnSend has already made.
        m_mustMove |= !m_view.IsLonger || m_view.VerticalPosition < NearEnd;
        Refresh();
    }

    public override void Refresh()
    {
        if (State.Guild == null) return;

        m_emblem.Initialize(Guild.GuildSettings.EmblemId);
        m_name.Value = Guild.Name.Plain();
        m_name.Sized(58, NameWidth);
        m_count.Value = Loca.GuildMemberCountPlain(Guild.Players.Count);
        m_present.Show(Guild.Players.Values.Where(static member => member.Id != Player.Id && MemberSign.IsOnline(member)).OrderByDescending(static member => member.Role).Take(MostPresent), static (sign, member) => sign.Show(member));
        ShowMembers();
        ShowMessages();
        ShowChest();
    }

    /// <summary>Where there is room for all of them.</summary>
    void ShowMembers()
    {
        // The layout also calls this when the page changes shape, which may happen without a
        // guild.
        if (!m_memberPanel.Object.ActiveSelf || State.Guild == null) return;

        var row = 0;
        m_members.Show(ClientsideGuildState.ListMembers(Guild.Players.Values), (cell, member) => cell.Show(member, isRaised: row++ % 2 == 1, "icon_mini_power", $"{member.Power}"));
    }

    void ShowMessages()
    {
        CollectMessages();
        m_messages.Show(m_shown, (cell, told) => cell.Show(Guild, told.Message, told.Content, told.Message.SequenceNumber == m_firstUnread));
        if (m_hasNews && m_shown.Count > 0) m_messages.Cells.Last().Pop(from: 0.9f);
        m_hasNews = false;
        // Comes after the cells are filled. The divider stays where it is on later refills,
        // because m_firstUnread keeps the number from the opening.
        State.MarkMessagesAsRead();
    }

    /// <summary>The newest ones, the oldest first. A wish to come in is there until somebody has answered it.</summary>
    void CollectMessages()
    {
        m_shown.Clear();
        var message = Chat.GetLatestMessage();
        // Walks back from the newest message by sequence number. A skipped message still uses up
        // one of the 50 steps, so the walk ends even if the filter drops everything.
        for (var left = CHAT_MESSAGE_HISTORY_COUNT_ON_RECONSTRUCT; left > 0 && message != null; left--, message = Chat.GetPreviousMessage(message.SequenceNumber))
        {
            if (ChatService.FilterChatMessage(message)
                || message is JoinRequestMessage { PlayerId: var asking } && (!Guild.HasPendingJoinGuildRequest(asking) || m_shown.Exists(Asks(asking))))
                continue;
            if (ChatMessageContent.TryParse(Guild, message, out var content)) m_shown.Add((message, content));
        }
        m_shown.Reverse();

        // The walk meets newer messages first, so a match means that a later request of the same
        // player is already listed and the older one is dropped.
        static Predicate<(ChatMessage Message, ChatMessageContent Content)> Asks(Guid player) => told => told.Message is JoinRequestMessage asked && asked.PlayerId == player;
    }

    void OnGuildMessageReceived(ChatMessage message)
    {
        m_hasNews = true;
        QueueReconstruct();
    }

    void ShowChest()
    {
        m_nextLook = Time.RealNow + SecondsBetweenLooks;
        var now = App.Binder.Time.ServerSynchronizedDateTimeUtc;
        var (number, state) = (ConfigTournament.CurrentTournamentNumber(now), ConfigTournament.GetTournamentState(now));
        // Without a tournament instance of the player's own, the guild's chest counts as absent
        // and the card shows the closed text instead of the bar.
        var chest = Player.Tournaments.CurrentTournamentInstance == null ? null : Guild.TournamentChests?.GetValueOrDefault(number);
        var isOpen = App.Binder.DynamicConfig.KillSwitches.GuildChest == FeatureState.Enabled && state != TournamentState.Ended;
        // With no chest to show, the card appears only while the tournament can be joined or is in
        // its grace period.
        m_chestCard.Object.ActiveSelf = isOpen && (chest?.Configuration != null || state is TournamentState.Joinable or TournamentState.OngoingGracePeriod);
        m_chestWay.Object.ActiveSelf = chest != null;
        m_chestClosed.Object.ActiveSelf = chest == null;
        m_chestTime.Value = MenuHelpers.Duration(ConfigTournament.GetStateTimestamp(TournamentState.Ended, number) - App.Binder.Time.ServerSynchronizedTime);
        m_chestName.Value = Loca.ChestGuildName;
        if (chest?.Configuration == null) return;

        var (total, level, needs) = (chest.GetNodeTotals(), chest.GetLevel(), chest.Configuration.GuildChestLevelNodeRequirements);
        if (level > 0) m_chestName.Value = $"{Loca.ChestGuildName}  {Loca.UiStatusLevelNumber(level).Golden()}";
        // Progress is counted within the level. If level 1 needs 10 nodes and level 2 needs 30, a
        // total of 15 fills (15 - 10) / (30 - 10) = 0.25 and reads 15/30. With no next level the
        // bar is full and shows the last requirement.
        var from = needs.GetValueOrDefault(level);
        var isFull = !needs.TryGetValue(level + 1, out var next);
        var share = isFull ? 1 : (total - from) / MathF.Max(next - from, 1);
        m_chestWay.Label.Value = $"{total}/{(isFull ? from : next)}";
        // A comparison with null is false, so the chest does not pulse when first shown.
        if (total > m_chestTotal) m_chest.Pulse();
        m_chestTotal = total;
        // A running animation is left to finish; the look a second later brings the bar to the
        // newest share.
        if (!m_chestWay.IsAnimating && MathF.Abs(m_chestWay.Value - share) > 0.001f) m_chestWay.AnimateTo(share, 1);
    }

    void OnGuildChestClicked()
    {
        var number = ConfigTournament.CurrentTournamentNumber(App.Binder.Time.ServerSynchronizedDateTimeUtc);
        if (Guild.TournamentChests?.GetValueOrDefault(number)?.Configuration != null) GuildChestInfoPopupContent.Open(number);
    }

    void OnFilterButtonClicked() => GuildChatFilterTooltip.Open(m_filter.TooltipTm, Reconstruct);

    void OnSend()
    {
        // Set before the early returns, so the player can go on typing even when nothing was sent.
        m_writesOn = true;
        // What nobody would hear stays written until the line stands again.
        if (!Network.Binder.ConnectionMonitor.ConnectionOk) return;

        var words = m_input.Value.Trim();
        m_input.Value = "";
        if (words == "") return;

        m_mustMove = true;
        Chat.Send(words);
    }

    /// <summary>Whoever goes elsewhere with the pointer has not finished.</summary>
    void OnWritten()
    {
        if (m_input.EndedWith == Keys.Enter) OnSend();
    }

    void OnMessageClicked(GuildChatMessageCell cell)
    {
        var content = cell.Content;
        // Only members whose role may resolve requests get the answer tooltip; for others a
        // request leads to the asking player's profile.
        if (content.Type == ChatMessageType.JoinRequestMessage && Guild.HasPermission(Player.Id, ConfigGuild.MinimumRoleForRequestType(typeof(ResolveJoinRequest))))
            PlayerGuildJoinRequestTooltip.Open(cell.TooltipTm, content.OwnerPlayerId, content.PlayerName, cell.Message.SequenceNumber);
        else if (content.Object is ItemInstance item) ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Inspect, ItemInstance = item });
        else PlayerInspectTooltip.Open(cell.TooltipTm, new(content.OwnerPlayerId, content.PlayerName, InspectPlayerRequest.InspectPlayerRequestSource.Guild));
    }
}
