/*
 * Shows a guild's emblem, name, motto and members, and in the player's own guild the pending
 * requests too. OnPreShow hides the content and starts m_wait; Reconstruct then takes the data
 * from the client's state or, for another guild, from the response cache, and passes them to Show.
 * Kicking, promoting, demoting and leaving go through Confirm to Order, while answers to requests
 * go to Order directly. Order runs one request at a time and draws again after the answer.
 */
namespace View;

/// <summary>A guild and its members. In his own the player sees who wants to come in, and does what his role allows.</summary>
public sealed partial class GuildInfoPopupContent : MenuContent
{
    /// <summary>
    /// Indexed by the enum's number, so both must keep the same order. Admin stands last so that a
    /// plain member's round can leave it out by being one shorter.
    /// </summary>
    static readonly MemberInfoMode[] s_columns = [MemberInfoMode.Power, MemberInfoMode.Badlands, MemberInfoMode.LastOnline, MemberInfoMode.Admin];

    MemberInfoMode m_column;

    /// <summary>Whose members are shown; the empty one is the player's own.</summary>
    Guid m_guildId;

    public enum MemberInfoMode { Power, Badlands, LastOnline, Admin }

    static Guild? OwnGuild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;
    static MessageInterface Server => Network.Binder.MessageInterface;
    bool IsOwn => m_guildId == Guid.Empty;
    /// <summary>
    /// Another guild, or an own guild that is not there, gives Member, so no higher rights show up
    /// by mistake.
    /// </summary>
    GuildRole Role => IsOwn ? OwnGuild?.GetRole(Player.Id) ?? GuildRole.Member : GuildRole.Member;

    public static void Open() => OpenPopup<GuildInfoPopupContent>(Guid.Empty);
    public static void Open(Guid guildId) => OpenPopup<GuildInfoPopupContent>(guildId);

    protected override void OnPreShow(object? parameter)
    {
        m_guildId = (Guid)parameter!;
        // Role reads m_guildId, which therefore has to be set first.
        m_column = Role > GuildRole.Member ? MemberInfoMode.Admin : MemberInfoMode.Power;
        m_view.VerticalPosition = 1;
        foreach (var part in Parts) part.Object.ActiveSelf = false;
        // Drops an earlier answer; otherwise the inquiry below would find its condition met by old
        // data.
        if (!IsOwn) Network.Binder.ResponseCache.ClearGuildInspectData(m_guildId);
        // The own guild needs no inquiry, as its data are read from the client's state.
        m_wait.Begin(Reconstruct, () => IsOwn ? null : new Inquiry(() => Server.SendInspectGuild(m_guildId), () => Network.Binder.ResponseCache.GetGuildInspectData(m_guildId) != null));
    }

    protected override void OnEnable() => Hear(QueueReconstruct, On.GuildDataRefreshed);

    protected override void OnCleanup()
    {
        m_order.Forget();
        m_wait.End();
    }

    /// <summary>
    /// When the source has no data, nothing is drawn and the screen stays as it was, hidden after a
    /// fresh opening.
    /// </summary>
    public override void Reconstruct()
    {
        if (IsOwn && OwnGuild is { } own) Show(own.Name, own.GuildSettings, own.Players);
        else if (Network.Binder.ResponseCache.GetGuildInspectData(m_guildId) is { } known) Show(known.Name, known.GuildSettings, known.Players);
    }

    void Show(string name, GuildSettings settings, Dictionary<Guid, GuildMember> players)
    {
        foreach (var part in Parts) part.Object.ActiveSelf = true;
        m_emblem.Initialize(settings.EmblemId);
        m_largeEmblem.Initialize(settings.EmblemId);
        m_name.Value = name.Plain();
        m_name.Sized(58, NameWidth);
        m_motto.Value = settings.Motto.Plain();
        m_motto.Object.ActiveSelf = m_motto.Value != "";
        m_count.Value = Loca.GuildMemberCountExplicit(players.Count, ConfigGuild.MaxMembersInGuild);
        EditButton.Object.ActiveSelf = IsOwn && Role >= ConfigGuild.MinimumRoleForRequestType(typeof(EditGuildPropertiesRequest));
        LeaveButton.Object.ActiveSelf = m_columnButton.Object.ActiveSelf = IsOwn;
        m_columnButton.Word = TitleOf(m_column);

        // Both lists count on in the same variable, so the stripes run through. With three members
        // in rows 0 to 2, the first request is row 3 and raised.
        var row = 0;
        m_members.Show(ClientsideGuildState.ListMembers(players.Values), (cell, member) => ShowMember(cell, member, isRaised: row++ % 2 == 1));
        // OwnGuild is not null here, because Reconstruct calls Show for the own guild after
        // checking just that.
        m_requests.Show(IsOwn ? OwnGuild!.PendingJoinGuildRequests.OrderBy(static request => request.PlayerHeroName) : Enumerable.Empty<PendingJoinGuildRequest>(),
            (cell, request) => cell.Show(request, isRaised: row++ % 2 == 1, Role >= ConfigGuild.MinimumRoleForRequestType(typeof(ResolveJoinRequest)), isFull: players.Count >= ConfigGuild.MaxMembersInGuild));
    }

    void ShowMember(GuildMemberCell cell, GuildMember member, bool isRaised)
    {
        // Admin falls to the last case and gets the power value, which ShowTools then hides. A
        // last visit ahead of the synchronized time counts as 0 seconds ago: 1000 - 1005 gives -5,
        // raised to 0.
        var (icon, value) = m_column switch
        {
            MemberInfoMode.Badlands => ("sprite2_botmenu_icon_map", Number(member.BadlandsHighscore)),
            MemberInfoMode.LastOnline => ("icon_mini_time", member.LastOnline < 1 ? "-" : StringHelpers.SecondsToStringDaysHoursOrMinutes(Math.Max(App.Binder.Time.ServerSynchronizedTime - member.LastOnline, 0), roundDown: false)),
            _ => ("icon_mini_power", Number(member.Power)),
        };
        cell.Show(member, isRaised, icon, value);
        // Has to follow cell.Show, which sets the Member that the tools are judged by and turns
        // the value row on.
        if (m_column == MemberInfoMode.Admin) cell.ShowTools(Role, member.Id == Player.Id);
    }

    static string Number(int value) => value < 1 ? "-" : $"{value}";

    static string TitleOf(MemberInfoMode column) => column switch
    {
        MemberInfoMode.Badlands => Loca.GuildMemberInfoTitleBadlands,
        MemberInfoMode.LastOnline => Loca.GuildMemberInfoTitleLastOnline,
        MemberInfoMode.Admin => Loca.GuildMemberInfoTitleAdmin,
        _ => Loca.GuildMemberInfoTitlePower,
    };

    void OnMemberInfoModeClicked()
    {
        // From LastOnline (2) a plain member goes to (2 + 1) % 3 = 0, Power, and a higher role to
        // (2 + 1) % 4 = 3, Admin.
        m_column = s_columns[((int)m_column + 1) % (Role > GuildRole.Member ? s_columns.Length : s_columns.Length - 1)];
        Reconstruct();
    }

    void OnEditButtonClicked() => GuildSettingsPopupContent.Open(OwnGuild!);

    /// <summary>
    /// Leaving is the same request as a kick, with the player's own id.
    /// </summary>
    void OnLeaveButtonClicked() => Confirm(LeaveButton, Loca.UiPromptLeave, Player.Id, new RemovePlayerFromGuildRequest { RemovedPlayerId = Player.Id });

    void OnMemberOrder(GuildMemberCell cell, PrettyButton button, GuildMemberCell.Order order)
    {
        var member = cell.Member;
        // A kick names who leaves, so Confirm can look up his stronghold donations; a change of
        // role passes null and gets no such warning.
        if (order == GuildMemberCell.Order.Kick) Confirm(button, Loca.UiPromptKick, member.Id, new RemovePlayerFromGuildRequest { RemovedPlayerId = member.Id });
        else
            Confirm(button, order == GuildMemberCell.Order.Promote ? Loca.UiPromptPromote : Loca.UiPromptDemote, null, new ChangePlayerRoleRequest
            {
                RoleChangePlayerId = member.Id, OldRole = member.Role,
                Type = order == GuildMemberCell.Order.Promote ? ChangePlayerRoleRequest.RoleChangeType.Promotion : ChangePlayerRoleRequest.RoleChangeType.Demotion,
            });
    }

    /// <param name="leaving">Who goes takes with him what he has built for the guild.</param>
    void Confirm(PrettyButton button, string name, Guid? leaving, InternalGuildRequest request) => ConfirmationTooltip.Open(button, new()
    {
        Description = leaving is { } member && OwnGuild?.CurrentStronghold?.GetPlayerDonationLevel(member) > 0 ? Loca.GuildLeaveStrongholdConfirmationDescription : "",
        OkButtonText = name, OkCallback = () => Order(request),
    });

    /// <summary>
    /// A join request is known by the id of the player who made it.
    /// </summary>
    void OnRequestResolved(PendingJoinGuildRequest request, bool isAccepted) => Order(new ResolveJoinRequest { RequestId = request.PlayerId, Accepted = isAccepted });

    void Order(InternalGuildRequest request)
    {
        // An order given while another runs is dropped, not queued. The answer's content is not
        // looked at here; the screen is simply drawn again.
        if (!m_order.IsBusy && OwnGuild != null) m_order.Begin(Server.Order(request), _ => QueueReconstruct());
    }
}
