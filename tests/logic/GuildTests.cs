/*
 * Plays guild life between the booted client and a peer in the same process that acts as the
 * server. Requests go out through the message interface, and Until waits for the client's state to
 * show the outcome; Wait does the same for a single request and returns its refusal. Cutting the
 * peer's connection tests what happens to chat and open orders. The stronghold and emblem tests
 * need no server.
 */
using Engine;
using static SessionScene;

public sealed class GuildTests : ServerTests
{
    static MessageInterface Server => Network.Binder.MessageInterface;
    static ChatService Chat => Network.Binder.ChatService;
    static Guild Guild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;

    [Fact]
    public void A_guild_lives_from_its_foundation_to_its_leaders_farewell()
    {
        m_peer.Prepare = static player => player.Name = "Mira";
        Boot(m_peer.Entry);
        Server.SendCreateGuild("Night Owls", GuildEmblemId.Default, "Late but merry", JoiningMode.RequestToJoin, 5);
        Until(() => Player.GuildHistory.CurrentGuildID != Guid.Empty);
        // The guild's id is kept in the player's history and in the server-controlled state, and
        // both must match the guild itself.
        Assert.Equal((GuildRole.Leader, Guild.Id, Guild.Id), (Guild.GetRole(Player.Id), Player.GuildHistory.CurrentGuildID, GameLogic.Binder.GameState.PlayerState.ServerControlledState.GuildData.GuildId));

        var finn = m_peer.Meet("Finn");
        m_peer.Ask(new JoinGuildRequest { PlayerId = finn, GuildId = Guild.Id });
        // The pending request and its chat message are separate pieces of state, so both are
        // awaited before the answer is sent.
        Until(() => Guild.HasPendingJoinGuildRequest(finn) && Chat.GetLatestMessage() is JoinRequestMessage);
        Assert.Null(Wait(new ResolveJoinRequest { RequestId = finn, Accepted = true }));
        Assert.Equal((GuildRole.Member, false), (Guild.GetRole(finn), Guild.HasPendingJoinGuildRequest(finn)));

        // Brackets and a less-than sign must come back unchanged.
        Chat.Send("Hello [Finn]. 5 < 6?");
        Until(() => Chat.GetLatestMessage() is PlayerChatMessage { Message: "Hello [Finn]. 5 < 6?" });

        // The request names the role held now, not the one wanted: from Member, Finn rises to
        // Officer.
        Assert.Null(Wait(new ChangePlayerRoleRequest { RoleChangePlayerId = finn, OldRole = GuildRole.Member }));
        Assert.Equal(GuildRole.Officer, Guild.GetRole(finn));
        Assert.Equal(UserFacingError.Guild_InvalidNameOrMotto, Wait(new EditGuildPropertiesRequest { Name = "No", Motto = "" }));
        Assert.Equal(UserFacingError.Guild_GuildMustHaveLeader, Wait(new RemovePlayerFromGuildRequest { RemovedPlayerId = Player.Id }));

        // The two contributions add up to 260 + 40 = 300 nodes, which must reach the client before
        // the chest is opened.
        m_peer.Contribute(finn, 7, 260);
        m_peer.Contribute(Player.Id, 7, 40);
        Until(() => Guild.TournamentChests.GetValueOrDefault(7)?.GetNodeTotals() == 300);
        m_peer.OpenChest(m_peer.Sessions.Single(), 7);
        SiCmdResolveGuildChest chest = null;
        // The chest arrives as a command started by the server. The test takes it from the
        // processor and carries it out itself, which puts the reward among the unclaimed ones.
        Until(() => (chest = GameLogic.Binder.PlayerCommandProcessor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveGuildChest>()) != null);
        Do(chest);
        // Sorted, so the order of the contents in the reward does not matter.
        Assert.Equal([(ResourceType.Gem, 10), (ResourceType.Token, 15)], Player.Rewards.GetFirstUnclaimedReward(RewardSourceType.GuildChest).Contents.Select(entry => (entry.GetIdAsResourceType(), (int)entry.Amount)).Order());

        // A second promotion, now from Officer. After it the leader's removal, refused above
        // because a guild must have a leader, goes through.
        Assert.Null(Wait(new ChangePlayerRoleRequest { RoleChangePlayerId = finn, OldRole = GuildRole.Officer }));
        // Sent without Wait, so the link id is set here; success shows in the guild being gone
        // from the client and from the history.
        Server.SendInternalGuildRequest(new RemovePlayerFromGuildRequest { LinkId = Guid.NewGuid(), RemovedPlayerId = Player.Id });
        Until(() => Guild == null && Player.GuildHistory.CurrentGuildID == Guid.Empty);
        Assert.Equal(0, Chat.MessageCount);
        AssertAgreement(m_peer);
        // The chest event has no action, which reads as null here.
        Assert.Equal([("guild", "created"), ("receive_guild_chest", null), ("guild", "left")],
            m_peer.Accounts.Single().Events.Where(static evt => evt.EventName.Contains("guild")).Select(static evt => (evt.EventName, (string)evt.Payload.GetValueOrDefault("action"))));
    }

    [Fact]
    public void What_was_said_while_the_line_was_dead_is_read_afterwards()
    {
        Boot(m_peer.Entry);
        Server.SendCreateGuild("Night Owls", GuildEmblemId.Default, "", JoiningMode.AnyoneCanJoin, 5);
        Until(() => Chat.MessageCount == 1);
        // Marks the one message that came with the foundation as read, so that just the later ones
        // count as news.
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GuildChatReadTimestamp, Chat.GetLatestMessage().Timestamp);
        PlayerPreferences.SetString(PlayerPreferencesStringKey.ChatMessageLargestReadSeqNumber, "1");

        m_peer.Cut();
        var guild = m_peer.Guilds.Single();
        // The unknown message takes a sequence number but is not counted: 1 + 3 gives 4 messages.
        m_peer.Say(guild, new MessageOfTomorrow());
        for (var i = 0; i < 3; i++) m_peer.Say(guild, new PlayerChatMessage { PlayerId = m_peer.Meet("Owl"), Message = $"{i}" });
        Until(() => Chat.MessageCount == 4, 60);

        // The foundation has number 1 and the unknown message 2, so "0", "1" and "2" have 3, 4 and
        // 5. The message after 1 is therefore "0", skipping the gap, and the one before 5 is "1".
        Assert.Equal(("0", "1"), (((PlayerChatMessage)Chat.GetNextMessage(1)).Message, ((PlayerChatMessage)Chat.GetPreviousMessage(5)).Message));
        Assert.Equal(3, GameLogic.Binder.GameState.ClientsideGuildState.CountNotifiers());
        // With the chat filter on, the three player messages no longer notify.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.GuildChatFilterChatEnabled, true);
        Assert.Equal(0, GameLogic.Binder.GameState.ClientsideGuildState.CountNotifiers());

        m_peer.Say(guild, new MessageOfTomorrow());
        m_peer.Say(guild, new PlayerLeftMessage());
        Until(() => Chat.MessageCount == 5);
    }

    /// <summary>This version reads it as nothing.</summary>
    sealed class MessageOfTomorrow : ChatMessage;

    [Fact]
    public void Nobody_waits_for_an_order_that_went_down_with_its_connection()
    {
        Boot(m_peer.Entry);
        Server.SendCreateGuild("Night Owls", GuildEmblemId.Default, "", JoiningMode.AnyoneCanJoin, 5);
        Until(() => Guild != null);
        // Swallows guild requests on their way in, so that the order leaves the client but gets no
        // answer.
        m_peer.Incoming = static frame => frame.QueltBinaryMessage is InternalGuildRequest ? [] : [frame];
        var order = Server.Order(new EditGuildPropertiesRequest { Name = "Early Owls", Motto = "" });
        Host.Step();
        // None means undecided; the order must not fail before the connection does.
        Assert.Equal(Inquiry.Result.None, order.Look());
        m_peer.Cut();
        Until(() => order.Look() == Inquiry.Result.Failed);
        // No error is given, since the failure came from the lost line and not from a refusal.
        Assert.Null(order.Error);
    }

    [Fact]
    public void Whoever_leaves_his_guild_begins_the_stronghold_anew_and_whoever_changes_it_does_not()
    {
        Game.Start();
        // The variable and the player share this one object, so the checks below see what the
        // commands do to it.
        var stronghold = Player.Strongholds.CurrentStronghold = new() { StrongholdNumber = 3, CompletedNodeNumbers = [1, 2], TowerUpgradeCount = 4 };
        stronghold.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        Do(new SiCmdChangeGuild { NewGuildId = Guid.NewGuid() });
        Assert.Equal((2, 4), (stronghold.CompletedNodeNumbers.Count, stronghold.TowerUpgradeCount));
        // Without a new guild id the command means leaving, and that clears nodes and upgrades;
        // the change to another guild above kept 2 nodes and 4 upgrades.
        Do(new SiCmdChangeGuild());
        Assert.Equal((0, 0, 0), (stronghold.CompletedNodeNumbers.Count, stronghold.TowerUpgradeCount, stronghold.GetNode(1).CompletionCount));
    }

    [Fact]
    public void A_border_that_was_won_stays_on_the_emblem_until_its_time_is_over()
    {
        var settings = new GuildSettings();
        settings.AddEmblemBorder(GuildEmblemBorderId.Gold, 100);
        // The emblem given here has no gold border; the one won before must be put onto it.
        settings.UpdateEmblem(GuildEmblemId.Default);
        // The values are computed from left to right, so the border is read before it expires. At
        // 100 it still holds, at 101 it is taken off and the check says true, and at 102 there is
        // nothing left to expire.
        Assert.Equal((GuildEmblemBorderId.Gold, false, true, false), (settings.EmblemId.BorderImageId, settings.CheckBorderExpiration(100), settings.CheckBorderExpiration(101), settings.CheckBorderExpiration(102)));
        Assert.Equal(GuildEmblemId.Default, settings.EmblemId);
    }

    /// <summary>Null when it was done, or why it was refused.</summary>
    static UserFacingError? Wait(InternalGuildRequest request)
    {
        // The list of errors is the live queue, so Until sees a refusal as soon as it arrives.
        var (isDone, link, errors) = (false, request.LinkId = Guid.NewGuid(), Server.UserFacingErrorMessages);
        // Subscribed before sending, so that a quick answer is not missed.
        GameLogic.Binder.EventBus.OnGuildDataRefreshed += Look;
        Server.SendInternalGuildRequest(request);
        Until(() => isDone || errors.Count > 0);
        GameLogic.Binder.EventBus.OnGuildDataRefreshed -= Look;
        // Taking the error out of the queue keeps it from being read as the answer to the next
        // request.
        return isDone ? null : errors.Dequeue().Error;

        // Other refreshes may follow the awaited one; the or-assignment keeps them from undoing
        // it.
        void Look(Guild guild, Guid answered) => isDone |= answered == link;
    }
}
