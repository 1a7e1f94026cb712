/*
 * Plays a client against a server peer: Person clicks and types as the player Mira would, while
 * m_peer acts for the other players and holds the guilds and chats as the server knows them. What
 * one side does reaches the other only after a while, so the steps wait with Await or Until for a
 * result before they build on it. The first test goes from founding a guild to leaving it, the
 * second from asking for entry to being removed.
 */
using Network;
using static SessionScene;
using Binder = View.Binder;

/// <summary>A guild on a server, as one lives in it: by its screens alone.</summary>
public sealed class GuildScreenTests() : ServerScreenTests(new() { Prepare = static player => player.Name = "Mira" })
{
    static GuildSettingsPopupContent Settings => Binder.MenuContentResources.GetSharedResource<GuildSettingsPopupContent>();

    static void Write(InputField field, string words)
    {
        // The click gives the field the focus, which it keeps, so later writing goes on in it.
        Person.Click(field);
        field.Value = "";
        Person.Write(words);
    }

    [Fact]
    public void A_player_founds_a_guild_talks_leads_and_leaves()
    {
        Click("Guild");
        Click("CREATE");
        Write(Settings.NameInput, "Owl");
        Assert.False(Settings.SubmitButton.Interactable);
        // Three letters were too few; these follow "Owl" in the same field and make "Owls of
        // night".
        Person.Write("s of night");
        Person.Click(Settings.SubmitButton);
        Await("1 member");
        Until(() => Binder.NavHud.IsUndisturbed);

        Person.Click("<Type here>");
        Person.Write("Is anybody <b>here</b>?");
        Person.Press(Keys.Enter);
        // A word joiner after each "<" keeps the words from being read as markup.
        Await("Is anybody <\u2060b>here<\u2060/b>?");

        // Drops each frame that the peer sends until the client notices. What is typed meanwhile
        // must stay in the field, so that Enter alone can send it later.
        m_peer.Outgoing = static _ => [];
        Until(static () => !Network.Binder.ConnectionMonitor.ConnectionOk);
        Person.Write("Hello");
        Person.Press(Keys.Enter);
        Assert.True(Person.Sees("Hello"));
        m_peer.Outgoing = static frame => [frame];
        Until(static () => Network.Binder.ConnectionMonitor.ConnectionOk);
        Person.Wait(1);
        Person.Press(Keys.Enter);
        Until(() => m_peer.Chats.Values.Single()[^1] is PlayerChatMessage { Message: "Hello" });
        for (var i = 1; i < 13; i++) m_peer.Say(m_peer.Guilds.Single(), new PlayerChatMessage { PlayerId = GameLogic.Binder.GameState.Player.Id, Message = $"{i} owls" });
        Await("12 owls");

        var (guild, finn) = (m_peer.Guilds.Single(), m_peer.Meet("Finn"));
        guild.GuildSettings.JoiningMode = JoiningMode.RequestToJoin;
        m_peer.Ask(new JoinGuildRequest { PlayerId = finn, GuildId = guild.Id });
        Click("requested to join");
        Click("ACCEPT");
        Await("2 members");
        Assert.False(Person.Sees("requested to join"));

        Click("Owls of night");
        Click("Promote");
        Click("PROMOTE");
        Await("Officer");

        Click("EDIT");
        Write(Settings.MottoInput, "They will refuse this");
        Click("OK");
        Await("WARNING");
        Person.Wait(0.5f);
        // The first Esc closes the warning, the second one the settings; in between, the button
        // must be usable again.
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Assert.True(Settings.SubmitButton.Interactable);
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);

        Click("Promote");
        Click("PROMOTE");
        // Mira may leave only when her client knows that the second promotion has made Finn the
        // leader.
        Until(() => GameLogic.Binder.GameState.ClientsideGuildState.Guild!.GetRole(finn) == GuildRole.Leader);
        Person.Wait(0.5f);
        Click("LEAVE");
        Person.Click(Binder.MenuContentResources.GetSharedResource<ConfirmationTooltip>().OkButton);
        Await("Guild benefits");
        Assert.Equal(finn, guild.Players.Keys.Single());
    }

    [Fact]
    public void A_stranger_asks_to_come_in_sees_what_all_have_won_and_is_sent_away()
    {
        var (finn, own) = (m_peer.Meet("Finn"), GameLogic.Binder.GameState.Player);
        m_peer.Ask(new CreateGuildRequest { PlayerId = finn, Name = "Owls of night", Motto = "Late but merry", JoiningMode = JoiningMode.RequestToJoin, RequiredPower = 5 });
        m_peer.Ask(new CreateGuildRequest { PlayerId = m_peer.Meet("Gus"), Name = "Early birds", Motto = "", RequiredPower = 460 });
        // 100 lies between the 5 that Finn's guild requires and the 460 of the other.
        own.GetHeroStats().HighestHeroPower = 100;
        Click("Guild");
        Click("SEARCH");
        Await("Early birds");
        Person.Click("Name");
        Person.Write("night");
        Person.Press(Keys.Enter);
        Await("FOUND 1 GUILD");
        Assert.False(Person.Sees("Early birds"));
        Click("REQUEST");
        Await("SENT");
        Click("Late but merry");
        Click("INSPECT");
        Await("Finn");
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);

        // A request to join goes by the id of the player who asks.
        m_peer.Ask(new ResolveJoinRequest { PlayerId = finn, RequestId = own.Id, Accepted = true });
        Await("Mira</color></b> joined the guild!");
        Until(() => Binder.NavHud.IsUndisturbed);
        // 310 and 10 make the 320 nodes shown below.
        m_peer.Contribute(finn, 5, 310);
        m_peer.Contribute(own.Id, 5, 10);
        m_peer.OpenChest(m_peer.Sessions.Single(), 5);
        Await("GUILD CHEST");
        Await("total of 320 nodes");
        Person.Wait(0.5f);
        Person.Press(Keys.Escape);
        Until(() => Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.LootCeremony));
        // Plays on through the ceremonies until nothing covers the view and no reward is left
        // unclaimed.
        RealGame.Fight(until: () => Binder.NavHud.IsUndisturbed && own.Rewards.UnclaimedRewards.Count == 0);

        m_peer.Ask(new RemovePlayerFromGuildRequest { PlayerId = finn, RemovedPlayerId = own.Id });
        Await("Guild benefits");
    }
}
