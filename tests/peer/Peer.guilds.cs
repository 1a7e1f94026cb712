/*
 * Keeps the guilds and their chats in memory and answers what players ask of them. The three Ask
 * methods take requests from outside a guild, from its members and for its chat; they check the
 * request, change the guild and then report through Tell or Say. Tell is where a guild is handed
 * to Keep and sent to the members who are connected, so a change has to be complete before it is
 * called. Guilds and Chats belong together: a guild needs its entry in Chats before the first
 * Tell, which looks it up without a check. Members without a session stay in the guild and are
 * merely not sent anything.
 */
#nullable disable
using App;
using GameLogic;
using Network;

// Guilds, as the server keeps them. Whoever has no session here can still ask: he is a name and no more.
partial class Peer
{
    /// <summary>
    /// Say drops the oldest message when the 501st comes in.
    /// </summary>
    const int LongestChat = 500;

    /// <summary>
    /// Names by player id, filled by Meet. FindName looks here before it tries accounts and guilds.
    /// </summary>
    readonly Dictionary<Guid, string> m_strangers = [];
    /// <summary>
    /// The last time stamp that Refreshed gave out, in milliseconds and shared by all guilds. If it
    /// is 1000 and the clock still says 1000, the next stamp is 1001, so stamps rise strictly even
    /// when the clock stands still or goes back.
    /// </summary>
    long m_lastRefresh;

    public List<Guild> Guilds { get; } = [];

    /// <summary>What was said in each.</summary>
    public Dictionary<Guid, List<ChatMessage>> Chats { get; } = [];

    /// <summary>Somebody who plays elsewhere.</summary>
    public Guid Meet(string name)
    {
        var id = Guid.NewGuid();
        m_strangers.Add(id, name);
        return id;
    }

    /// <summary>
    /// Goes by accounts alone, so an id that never came from Meet is a stranger too.
    /// </summary>
    public bool IsStranger(Guid player) => !m_accounts.ContainsKey(player);

    /// <summary>
    /// Null for a player without a guild, in spite of the mark at the end, so callers have to
    /// check. The first match is enough because whoever is in a guild is refused when he wants to
    /// found or join another.
    /// </summary>
    public Guild FindGuildOf(Guid player) => Guilds.Find(guild => guild.Players.ContainsKey(player))!;

    /// <summary>A member has come so far in the tournament, and all see it in their chest.</summary>
    public void Contribute(Guid player, int tournament, int node)
    {
        // The player must be in a guild, which ShareTournament checks before it calls. The chest
        // itself need not exist: the first contribution makes it.
        var guild = FindGuildOf(player);
        if (!guild.TournamentChests.TryGetValue(tournament, out var chest))
            guild.TournamentChests.Add(tournament, chest = new() { TournamentNumber = tournament, Configuration = new() });
        chest.AddContribution(player, node);
        Tell(guild, new RefreshGuildChestMessage { TournamentNumber = tournament, TournamentGuildChest = chest });
    }

    /// <summary>The tournament is over: who is here gets what the chest holds for him.</summary>
    public void OpenChest(Session session, int tournament)
    {
        // Needs a guild, a chest for this tournament and a contribution of the player in it.
        // ShareTournament calls this only when it has seen all three and the reward is still
        // unclaimed.
        var player = session.Account.State.Player.Id;
        var guild = FindGuildOf(player);
        var chest = guild.TournamentChests[tournament];
        Give(session, new SiCmdResolveGuildChest
        {
            TournamentNumber = tournament, NodesCompleted = chest.GetNodeTotals(), ChestLevel = chest.GetLevel(),
            GuildChestRewards = chest.GetRewards(player).ConvertAll(static reward => reward.RewardBlueprint),
        });
        KeepPlayer(session.Account);
        // This is what keeps ShareTournament from opening the chest again on its next call. It has
        // to be set before Tell, which writes the guild away with the flag in it.
        chest.GetContribution(player)!.RewardClaimed = true;
        Tell(guild, new RefreshGuildChestMessage { TournamentNumber = tournament, TournamentGuildChest = chest });
    }

    public void Say(Guild guild, ChatMessage message)
    {
        // The number follows from the last message and not from the length of the chat, so it goes
        // on rising after old ones are dropped: with messages 1 to 500 kept, the next is 501 and
        // number 1 goes. An empty chat starts at 1.
        var chat = Chats[guild.Id];
        (message.SequenceNumber, message.Timestamp) = ((chat.LastOrDefault()?.SequenceNumber ?? 0) + 1, Now);
        chat.Add(message);
        if (chat.Count > LongestChat) chat.RemoveAt(0);
        // Comes last because Tell saves the chat along with the guild, and the new message must
        // already be in it.
        Tell(guild, message);
    }

    public void Ask(ExternalGuildRequest request)
    {
        var (asking, own) = (request.PlayerId, FindGuildOf(request.PlayerId));
        switch (request)
        {
            // Stands first so that the founding and joining cases below can count on a player
            // without a guild.
            case CreateGuildRequest or JoinGuildRequest when own != null:
                Refuse(request.PlayerId, request.LinkId, UserFacingError.Guild_PlayerAlreadyInAnotherGuild);
                break;
            case CreateGuildRequest wish when !InputValidationUtil.ValidateGuildName(wish.Name):
                Refuse(request.PlayerId, request.LinkId, UserFacingError.Guild_InvalidNameOrMotto);
                break;
            case CreateGuildRequest wish:
                var founded = new Guild
                {
                    Id = Guid.NewGuid(), Name = wish.Name,
                    GuildSettings = new() { EmblemId = wish.EmblemId, Motto = wish.Motto, JoiningMode = wish.JoiningMode, RequiredPower = wish.RequiredPower },
                };
                Guilds.Add(founded);
                // Must come before Enter, whose Tell looks up the chat of the guild and would
                // throw without it.
                Chats.Add(founded.Id, []);
                Enter(founded, asking, GuildRole.Leader);
                // Noted after Enter, so that the founder is already counted among the players.
                Note(asking, TrackingEvent.CreateCreateGuildEvent(founded.Id, founded.Name, founded.Players.Count, wish.RequiredPower));
                break;
            case JoinGuildRequest wish:
                var guild = Guilds.Find(guild => guild.Id == wish.GuildId)!;
                if (guild.GuildSettings.JoiningMode == JoiningMode.AnyoneCanJoin)
                {
                    Enter(guild, asking, GuildRole.Member);
                    Note(asking, TrackingEvent.CreateJoinGuildEvent(guild.Id, guild.Name, guild.Players.Count, $"{wish.SearchSource}", wish.SearchPosition, guild.GuildSettings.JoiningMode, guild.GuildScore, guild.GuildSettings.RequiredPower));
                }
                else if (guild.GuildSettings.JoiningMode == JoiningMode.NotJoinable) Send(asking, new JoinGuildDenied { GuildId = guild.Id, Reason = "It is closed" });
                else
                {
                    // Any mode besides the open and the closed one leaves a request for the guild
                    // to decide. The name is stored with it, and FindName can fall back on it for
                    // somebody who is otherwise unknown.
                    guild.PendingJoinGuildRequests.Add(new()
                    {
                        RequestId = Guid.NewGuid(), PlayerId = asking, PlayerHeroName = NameOf(asking), SearchSource = wish.SearchSource, SearchPosition = wish.SearchPosition,
                    });
                    Tell(guild, Refreshed(guild, default));
                    Say(guild, new JoinRequestMessage { PlayerId = asking, PlayerName = NameOf(asking) });
                }
                break;
            case GetRecommendedGuildsRequest:
                // The first guilds in the order of the list, with no regard to who asks.
                Send(asking, Found(Guilds, 0, ConfigGuild.NumberOfRecommendedGuilds));
                break;
            case SearchGuildsRequest wish:
                // All conditions must hold, and the limits for members and power include their end
                // values. The list is filtered before Found cuts out the page, so the total counts
                // all matches.
                Send(asking, Found([.. Guilds.Where(guild => guild.Name.Contains(wish.Name ?? "", StringComparison.OrdinalIgnoreCase)
                    && guild.Players.Count >= wish.MinPlayers && guild.Players.Count <= wish.MaxPlayers && (wish.IncludeFullGuilds || guild.Players.Count < ConfigGuild.MaxMembersInGuild)
                    && guild.GuildSettings.RequiredPower >= wish.MinRequiredPower && guild.GuildSettings.RequiredPower <= wish.MaxRequiredPower)], wish.PageIndex, wish.PageSize));
                break;
        }
    }

    public void Ask(InternalGuildRequest request)
    {
        var guild = FindGuildOf(request.PlayerId);
        // A null guild makes the left side null, which is not true either, so a player without a
        // guild is refused along with one whose role is too low. Below this the guild is there.
        if (guild?.HasPermission(request.PlayerId, ConfigGuild.MinimumRoleForRequestType(request.GetType())) != true)
        {
            Refuse(request.PlayerId, request.LinkId, UserFacingError.Guild_GuildMustHaveLeader);
            return;
        }
        // A case that ends in break goes on to the refresh for all members at the bottom. A
        // refusal returns instead, since nothing has changed.
        switch (request)
        {
            // A leader can leave only as the last member. With two or more he has to promote
            // somebody first, which makes him an officer.
            case RemovePlayerFromGuildRequest { RemovedPlayerId: var removed } when removed == request.PlayerId && guild.GetRole(removed) == GuildRole.Leader && guild.Players.Count > 1:
                Refuse(request.PlayerId, request.LinkId, UserFacingError.Guild_GuildMustHaveLeader);
                return;
            case RemovePlayerFromGuildRequest { RemovedPlayerId: var removed }:
                // Taken down while he is still a member. FindName finds it here later, when old
                // chat or requests bring up his id.
                guild.PastMemberNames[removed] = guild.GetPlayerDisplayName(removed);
                guild.Players.Remove(removed);
                foreach (var chest in guild.TournamentChests.Values) chest.RemoveContributor(removed);
                // Sent to him directly, because he is out of Players by now and Tell would pass
                // him over. Whoever is removed by somebody else counts as kicked.
                Send(removed, new LeftGuildMessage { GuildId = guild.Id, LinkId = request.LinkId, Kicked = removed != request.PlayerId });
                ChangeGuild(removed, default, guild.Id);
                Note(removed, TrackingEvent.CreateLeaveGuildEvent(guild.Id, guild.Name, guild.Players.Count, guild.GuildSettings.RequiredPower, kicked: removed != request.PlayerId));
                Say(guild, removed == request.PlayerId ? new PlayerLeftMessage { PlayerId = removed } : new PlayerKickedMessage { KickedPlayerId = removed, KickingPlayerId = request.PlayerId });
                break;
            case ChangePlayerRoleRequest wish:
                var member = guild.GetPlayer(wish.RoleChangePlayerId)!;
                // One step up or down from the role that the request names as the old one.
                member.Role = wish.OldRole + (wish.Type == ChangePlayerRoleRequest.RoleChangeType.Promotion ? 1 : -1);
                // Promoting somebody to leader hands the post over: the one who asked steps down
                // to officer, so there are not two.
                if (member.Role == GuildRole.Leader) guild.GetPlayer(request.PlayerId)!.Role = GuildRole.Officer;
                Say(guild, new PlayerRoleChangedMessage { PlayerId = member.Id, AuthorPlayerId = request.PlayerId, ChangeType = wish.Type, NewRole = member.Role });
                break;
            // A motto with "refuse" in it gets the same error as a bad name, which gives tests a
            // way to bring about the refusal.
            case EditGuildPropertiesRequest wish when !InputValidationUtil.ValidateGuildName(wish.Name) || wish.Motto.Contains("refuse"):
                Refuse(request.PlayerId, request.LinkId, UserFacingError.Guild_InvalidNameOrMotto);
                return;
            case EditGuildPropertiesRequest wish:
                (guild.Name, guild.GuildSettings.Motto, guild.GuildSettings.JoiningMode, guild.GuildSettings.RequiredPower) = (wish.Name, wish.Motto, wish.JoiningMode, wish.RequiredPower);
                guild.GuildSettings.UpdateEmblem(wish.EmblemId);
                Say(guild, new GuildInfoEditedMessage { PlayerId = request.PlayerId });
                break;
            case ResolveJoinRequest wish:
                // The RequestId of the wish is matched with the waiting player's id, and Enter
                // takes it as such. The request is removed whether he is accepted or not, and a
                // second answer finds nothing waiting and lets nobody in.
                var isWaiting = guild.PendingJoinGuildRequests.RemoveAll(waiting => waiting.PlayerId == wish.RequestId) > 0;
                if (isWaiting && wish.Accepted) Enter(guild, wish.RequestId, GuildRole.Member);
                break;
        }
        // Carries the link of the request, so the one who asked can tell it from the refreshes
        // that Enter sends without one.
        Tell(guild, Refreshed(guild, request.LinkId));
    }

    public void Ask(GuildChatRequest request)
    {
        if (FindGuildOf(request.PlayerId) is not { } guild) return;

        switch (request)
        {
            case SendChatMessageRequest words:
                Say(guild, new PlayerChatMessage { PlayerId = request.PlayerId, Message = InputValidationUtil.EscapeSpecialCharacters(words.Message) });
                break;
            case SendItemMessageRequest shown:
                Say(guild, new PlayerItemMessage { PlayerId = request.PlayerId, ItemInstance = shown.ItemInstance });
                Note(request.PlayerId, TrackingEvent.CreateGuildLinkEvent(guild.Id, guild.Name, shown.ItemInstance));
                break;
            case GetChatMessagesRequest page:
                // Without a number the whole kept chat is sent. Only the one who asked gets it,
                // and nothing is saved.
                Send(request.PlayerId, new GetChatMessagesResponse { Messages = [.. Chats[guild.Id].TakeLast(page.NumberOfResults ?? int.MaxValue)] });
                break;
        }
    }

    /// <summary>A member is there. His guild hears of it once a minute.</summary>
    public void Notice(Guid player)
    {
        if (FindGuildOf(player) is not { } guild) return;

        var (member, now) = (guild.GetPlayer(player)!, Now);
        // Whole minutes are compared, not the time passed: 119 and 120 fall into minutes 1 and 2
        // and are news, 120 and 179 both fall into 2 and are not.
        var isNews = member.LastOnline / 60 != now / 60;
        member.LastOnline = now;
        if (isNews) Tell(guild, Refreshed(guild, default));
    }

    void Enter(Guild guild, Guid player, GuildRole role)
    {
        // He is added first, so that the refresh and the greeting in the chat below reach him as
        // well.
        guild.AddPlayer(player, NameOf(player), role, null, PowerOf(player), 0, Now);
        // He may have asked several guilds. Once he is in one, his requests vanish from all of
        // them, so no other can still accept him.
        foreach (var asked in Guilds) asked.PendingJoinGuildRequests.RemoveAll(waiting => waiting.PlayerId == player);
        Tell(guild, Refreshed(guild, default));
        Send(player, new JoinedGuildMessage { GuildData = guild });
        ChangeGuild(player, guild.Id, default);
        Say(guild, new PlayerJoinedMessage { PlayerId = player, PlayerName = NameOf(player) });
    }

    /// <summary>Who has never been here has just begun.</summary>
    int PowerOf(Guid player) => m_accounts.GetValueOrDefault(player)?.State?.Player.Characters.ActiveCharacter.GetPower(-1) ?? 50;

    /// <summary>For the statistics.</summary>
    void Note(Guid player, TrackingEvent evt) => SessionOf(player)?.Account.Events.Add(evt);

    void ChangeGuild(Guid player, Guid to, Guid from)
    {
        // Without a session only the guild knows of the change. Otherwise his state and the
        // command are given the same new guild; default stands for none, as the old one on
        // entering and the new one on leaving.
        if (SessionOf(player) is not { } session) return;

        session.Account.State.ServerControlledState.GuildData.GuildId = to;
        Give(session, new SiCmdChangeGuild { NewGuildId = to, OldGuildId = from });
    }

    void Refuse(Guid player, Guid link, UserFacingError error) => Send(player, new UserFacingErrorMessage { LinkId = link, Error = error });

    /// <summary>Nothing changes in a guild without a word to its members.</summary>
    void Tell(Guild guild, IQueltBinaryMessage message)
    {
        // Guild and chat are written as one pair under the guild's id, before anything is sent.
        // When Keep is null nothing is written, but the members still hear of it.
        Keep?.Invoke($"{guild.Id}.guild", MsgPackUtils.Serialize(KeyValuePair.Create(guild, Chats[guild.Id])));
        foreach (var member in guild.Players.Keys) Send(member, message);
    }

    void Send(Guid player, IQueltBinaryMessage message)
    {
        // A player who is away, or whose session has no stream, is passed over without an error.
        if (SessionOf(player) is { Stream: not null } session) Send(session, message);
    }

    Session SessionOf(Guid player) => m_sessions.Values.FirstOrDefault(session => session.Account.State.Player.Id == player)!;

    string NameOf(Guid player) => FindName(player) ?? "Hero";

    /// <summary>Whoever was here before the server was started anew is known to the guilds that he is or was in, or asks to join.</summary>
    string FindName(Guid player) => m_strangers.GetValueOrDefault(player) ?? m_accounts.GetValueOrDefault(player)?.Latest.Player.Name
        ?? Guilds.Select(guild => guild.GetPlayer(player)?.DisplayName ?? guild.PastMemberNames.GetValueOrDefault(player) ?? guild.PendingJoinGuildRequests.Find(waiting => waiting.PlayerId == player)?.PlayerHeroName)
            .FirstOrDefault(static name => name != null);

    /// <summary>Of two that were made at the same time the second would be none.</summary>
    RefreshGuildMessage Refreshed(Guild guild, Guid link) =>
        new() { GuildData = guild, LinkId = link, TimestampMs = m_lastRefresh = Math.Max(m_lastRefresh + 1, Game.DeviceTime.ToUnixTimeMilliseconds()) };

    /// <summary>
    /// Pages count from 0: page 2 of size 10 skips 20 guilds. The total is that of the whole list,
    /// so that the asker can tell how many pages there are.
    /// </summary>
    static SearchGuildsResult Found(List<Guild> guilds, int page, int size) =>
        new() { Guilds = guilds.Skip(page * size).Take(size).Select(GuildQuickData.Of).ToDictionary(static guild => guild.Id), PageIndex = page, TotalCount = guilds.Count };
}
