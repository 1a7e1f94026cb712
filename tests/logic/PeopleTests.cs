/*
 * Checks what a player sees of others: boards, profiles, companions, arena rivals, guild mates and
 * timed events, mostly fetched from a peer that plays the server. A question follows one path: Ask
 * returns an Inquiry, stepping the game lets the answer arrive, and the result is then read from a
 * cache through calls such as FindLines or Find. Some tests change the peer's own records directly
 * and then check what the client makes of them. The clock and the caches are static, so the order
 * of asking, changing and clearing matters.
 */
using Engine;
using static SessionScene;

public sealed class PeopleTests : ServerTests
{
    /// <summary>
    /// Runs the game until the question is either answered or failed. It needs a real question:
    /// Board.Ask returns null when there is nothing to ask, and passing that on here would throw.
    /// </summary>
    static Inquiry.Result Await(Inquiry question)
    {
        Until(() => question.Look() != Inquiry.Result.None);
        return question.Look();
    }

    [Fact]
    public void Boards_heroes_and_companions_come_from_the_server()
    {
        Boot(m_peer.Entry);
        var board = Board.OfBadlands(30, LeaderboardLevel.Global);
        Assert.Null(board.FindLines());
        Assert.Equal(Inquiry.Result.Answered, Await(board.Ask()));
        Assert.Equal([("Mira", 50), ("Finn", 40), ("勇敢的冒险者", 30)], board.FindLines().Take(3).Select(static line => (line.PlayerName, line.Score)));
        // The lines just received are still good, so no second question is made.
        Assert.Null(board.Ask());

        var finn = m_peer.Others[1];
        Assert.Equal(Inquiry.Result.Answered, Await(Profiles.Ask(finn.Id, InspectPlayerRequest.InspectPlayerRequestSource.Badlands)));
        Assert.Equal(("Finn", finn.InspectData.VisualPower), (Profiles.Find(finn.Id).HeroName, Profiles.Find(finn.Id).VisualPower));

        var pip = m_peer.Meet("Pip");
        m_peer.Ask(new CreateGuildRequest { PlayerId = pip, Name = "Night Owls", RequiredPower = ConfigGuild.SettingsRequiredPowerRange.Min });
        Assert.Equal(Inquiry.Result.Answered, Await(Profiles.Ask(pip, default)));
        Assert.Equal(("Pip", "Night Owls"), (Profiles.Find(pip).HeroName, Profiles.Find(pip).GuildName));
        // Toad belongs to no guild, unlike Pip, and his profile must be readable all the same.
        var toad = m_peer.Meet("Toad");
        Assert.Equal(Inquiry.Result.Answered, Await(Profiles.Ask(toad, default)));
        Assert.Equal("Toad", Profiles.Find(toad).HeroName);

        Assert.Equal(Inquiry.Result.Answered, Await(NetworkUtils.AskForCompanions("C_D1_A1_N4")));
        var offered = new List<PlayerCompanionData>();
        NetworkUtils.TryLoadPlayerCompanionData("C_D1_A1_N4", offered);
        Assert.Equal(["Mira", "Finn"], offered.Select(static companion => companion.HeroName));
    }

    [Fact]
    public void Two_who_play_on_one_server_meet_on_its_boards_in_their_guild_and_in_the_dungeons()
    {
        m_peer.HoldsEvents = true;
        Boot(m_peer.Entry);
        // Taken before Ann logs in, while the peer still has a single account. This is the
        // server's record of the player, whereas Player is the client's.
        var own = m_peer.Accounts.Single();
        Until(() => own.State.Player.Rumbles.CurrentRumble != null);
        // Ann has no client of her own; she logs in straight at the peer, and her name and fame
        // are written into the server's record.
        var ann = m_peer.Login(new() { UserApiConnectArgs = new() }).PlayerState.Player;
        (ann.Name, ann.Rumbles.CurrentRumble) = ("Ann", new() { RumbleNumber = 1, Fame = 45 });
        own.State.Player.Rumbles.CurrentRumble.Fame = 25;
        var board = Board.Of(Player.Rumbles.CurrentRumble);
        Assert.Equal(Inquiry.Result.Answered, Await(board.Ask()));
        // Real players are sorted in among the peer's own by fame: Ann's 45 falls between 50 and
        // 40, and the player's 25 comes fifth.
        Assert.Equal([("Mira", 50), ("Ann", 45), ("Finn", 40), ("勇敢的冒险者", 30), (Player.Name, 25)], board.FindLines().Take(5).Select(static line => (line.PlayerName, line.Score)));

        m_peer.Ask(new CreateGuildRequest { PlayerId = ann.Id, Name = "Night Owls", RequiredPower = ConfigGuild.SettingsRequiredPowerRange.Min });
        m_peer.Ask(new JoinGuildRequest { PlayerId = Player.Id, GuildId = m_peer.Guilds[0].Id });
        Assert.Equal(Inquiry.Result.Answered, Await(NetworkUtils.AskForCompanions("C_D1_A1_N4")));
        var offered = new List<PlayerCompanionData>();
        NetworkUtils.TryLoadPlayerCompanionData("C_D1_A1_N4", offered);
        // Ann is offered as a companion once she and the player share a guild, and she comes
        // before the peer's own two.
        Assert.Equal(["Ann", "Mira", "Finn"], offered.Select(static companion => companion.HeroName));

        // Clearing the time on the server makes the wait below meaningful: a recent value can
        // reach the client's guild only if the server has noted the player's presence again.
        m_peer.Guilds[0].GetPlayer(Player.Id).LastOnline = 0;
        Until(static () => GameLogic.Binder.GameState.ClientsideGuildState.Guild is { } guild && App.Binder.Time.ServerSynchronizedTime - guild.GetPlayer(Player.Id).LastOnline < 60);

        var usual = Game.Clock;
        // The old clock is kept in a variable of its own, because a lambda that called Game.Clock
        // would call itself without end. The clock is shared by all tests, so the finally block
        // must put it back.
        Game.Clock = () => usual().AddDays(370);
        try
        {
            SiCmdResolveRumble end = null;
            Until(() => (end = own.State.ServerControlledState.ServerInitiatedCommandStore.Commands.OfType<SiCmdResolveRumble>().FirstOrDefault()) != null);
            // The fifth place is the one the board showed above for a fame of 25.
            Assert.Equal(5, end.FinalStanding);
        }
        finally { Game.Clock = usual; }
    }

    [Fact]
    public void Whoever_has_a_newer_game_can_be_met()
    {
        Boot(m_peer.Entry);
        Await(NetworkUtils.AskForCompanions("C_D1_A1_N3"));
        var mira = m_peer.Others[0];
        // The profile and the companion data carry separate inventories, and both must survive
        // what this game does not know.
        foreach (var items in new[] { mira.InspectData.ItemInventory, mira.CharacterInstance.ItemInventory })
        {
            foreach (var slot in items.ItemSlots) slot.ItemInstance?.ActiveCosmeticNumber = 99;
            // One item gets an id that this game's configuration lacks, while the others keep
            // known ids and only wear an unknown cosmetic, so both cases are covered.
            items.ItemSlots.Find(static slot => slot.ItemInstance != null).ItemInstance.ItemId = "Weapon_Of_Tomorrow";
        }
        mira.CharacterInstance.CustomizationData = new() { SkinColorId = 99, EyeColorId = 99, HairColorId = 99, HairStyleId = 99 };
        Assert.Equal(Inquiry.Result.Answered, Await(Profiles.Ask(mira.Id, InspectPlayerRequest.InspectPlayerRequestSource.Badlands)));
        Assert.Equal(Inquiry.Result.Answered, Await(NetworkUtils.AskForCompanions("C_D1_A1_N4")));
        foreach (var items in new[] { Profiles.Find(mira.Id).ItemInventory, Network.Binder.ResponseCache.GetCompanionData(mira.Id).CharacterInstance.ItemInventory })
        {
            var worn = items.ItemSlots.FindAll(static slot => slot.ItemInstance != null);
            // Without this check the next one would also pass on an inventory that had lost all
            // its items.
            Assert.NotEmpty(worn);
            Assert.All(worn, static slot => Assert.True(slot.ItemInstance.GetActiveCosmetic().IsDefaultCosmetic));
        }
        // The unknown looks, all numbered 99, must have fallen back to the ones a new record has
        // with hair colour 0.
        Assert.True(new CharacterCustomizationData { HairColorId = 0 }.EqualsVisually(Network.Binder.ResponseCache.GetCompanionData(mira.Id).CharacterInstance.CustomizationData));

        var board = Board.Of(new TournamentInstance { BucketMetadata = new(1, 1, 500, new()) });
        foreach (var (hero, isReadable) in new[] { ("Hero_Of_Tomorrow", false), (PlayerFactory.FirstHero, true) })
        {
            (mira.InspectData.CharacterId, mira.InspectData.CustomizationData.FacialHairId) = (hero, (HeroCosmeticId)999);
            // The second round needs the leaderboard gone, or Ask would find it still good and
            // return null.
            Network.Binder.Leaderboards.ClearLeaderboard(board.Id, board.Type);
            Assert.Equal(Inquiry.Result.Answered, Await(board.Ask()));
            var leader = Network.Binder.Leaderboards.GetLeader(board.Id);
            // An unknown hero marks the leader as coming from a newer game, but an unknown beard
            // does not: it is dropped to None in both rounds.
            Assert.Equal((isReadable, HeroCosmeticId.None), (!leader.TooNewVersion, leader.CustomizationData.FacialHairId));
        }

        // In the arena he is fought in what is known of him, and the player's record keeps him as the server does.
        mira.CharacterInstance.CharacterId = "Hero_Of_Tomorrow";
        // The bytes are taken before the command runs, because the command is given this very
        // object and a change made inside it would otherwise show on both sides of the comparison.
        var sent = MsgPackUtils.Serialize(mira);
        Player.Rumbles.CurrentRumble = new();
        Do(new SiCmdChangeRumbleOpponent { OpponentData = new() { PlayerData = mira } });
        var opponent = Player.Rumbles.CurrentRumble.CurrentOpponent;
        Assert.Equal(sent, MsgPackUtils.Serialize(opponent.PlayerData));
        Assert.True(opponent.Rival.CharacterInstance.GetPower(-1) > 0);
        Assert.DoesNotContain(opponent.Rival.CharacterInstance.ItemInventory.ItemSlots, static slot => slot.ItemInstance is { ActiveCosmeticNumber: 99 } or { ItemId: "Weapon_Of_Tomorrow" });
    }

    [Fact]
    public void Whoever_joins_a_tournament_rises_on_its_board_with_each_place_that_he_wins()
    {
        Boot(m_peer.Entry);
        Network.Binder.MessageInterface.SendMessage(new JoinTournamentRequest { LinkId = Guid.NewGuid() });
        Until(static () => Player.Tournaments.CurrentTournamentInstance != null);
        var tournament = Player.Tournaments.CurrentTournamentInstance;
        var board = Board.Of(tournament);
        // Joining already brought the board along, so there is nothing to ask.
        Assert.Null(board.Ask());
        Assert.Equal(5, board.FindLines().FindIndex(static line => line.PlayerId == Player.Id));

        tournament.CompletedNodeNumbers.UnionWith(Enumerable.Range(1, 15));
        // The completed numbers were changed directly, so what is derived from them has to be
        // computed anew before the board is read.
        tournament.RefreshNodeCache();
        Player.Name = "Robin";
        // Fifteen places won lift the player from index 5 to 4. No question lies between the two
        // readings, so his own line follows his present name and progress.
        Assert.Equal(4, board.FindLines().FindIndex(static line => line.PlayerId == Player.Id));
        Assert.Equal("Robin", board.FindLines()[4].PlayerName);
        Assert.Equal("Mira", Network.Binder.Leaderboards.GetLeader(board.Id).HeroName);
    }

    [Fact]
    public void Whoever_leads_is_as_strong_as_he_was_and_looks_as_he_does_today()
    {
        var player = Game.Start();
        var then = new PlayerInspectData(player, null, App.Binder.DynamicConfig) { VisualPower = 77 };
        player.Name = "Robin";
        player.Characters.ActiveCharacter.IsFemale = true;
        // The slots are emptied after the record was made, so the weapon found at the end can only
        // be the one worn then. Name, sex and guild come from today, the power of 77 from the old
        // record.
        player.Characters.ActiveCharacter.ItemInventory.ItemSlots.ForEach(static slot => slot.ItemInstance = null);
        var now = then.CopyAndUpdateCustomizationData(player, new() { Name = "Night Owls" }, onlyEquippedData: true);
        Assert.Equal(("Robin", true, "Night Owls", 77, true), (now.HeroName, now.IsFemale, now.GuildName, now.VisualPower, now.ItemInventory.GetEquippedItemOfType(ItemType.Weapon) != null));
    }

    [Fact]
    public void A_question_is_asked_again_on_a_new_connection_and_given_up_when_it_is_refused_or_ignored()
    {
        Boot(m_peer.Entry);
        Await(Board.OfBadlands(30, LeaderboardLevel.Global).Ask());
        var isDeaf = true;
        // An empty list makes the peer ignore the frame. The lambda reads the variable itself, so
        // switching isDeaf later takes effect at once.
        m_peer.Incoming = frame => isDeaf && frame.QueltBinaryMessage is InspectPlayerRequest ? [] : [frame];
        var question = Profiles.Ask(m_peer.Others[0].Id, default);
        for (var i = 0; i < 20; i++) Host.Step();
        isDeaf = false;
        // The peer listens again but never saw the first request, so an answer can come only if
        // the game repeats the question after reconnecting.
        m_peer.Cut();
        Assert.Equal(Inquiry.Result.Answered, Await(question));

        // A player unknown to the server gets a refusal, which ends the question without waiting
        // for the time limit.
        Assert.Equal(Inquiry.Result.Failed, Await(Profiles.Ask(Guid.NewGuid(), default)));

        isDeaf = true;
        question = Profiles.Ask(m_peer.Others[0].Id, default);
        // Twenty long steps of 1 take the question past its time limit, where the twenty short
        // ones above left it open. The connection stays up here, so nothing prompts a repeat.
        for (var i = 0; i < 20; i++) Host.Step(1);
        Assert.Equal(Inquiry.Result.Failed, question.Look());
    }

    [Fact]
    public void Whoever_was_met_in_the_arena_can_be_looked_at_later()
    {
        Game.Start().Rumbles.Unlocked = true;
        GameLogic.Binder.LteSystem.TryRefresh();
        var (rumble, met) = (Player.Rumbles.CurrentRumble, new HashSet<Guid>());
        rumble.Fame = 999;
        for (var i = 0; i < 50; i++)
        {
            Do(new CmdRerollRumbleOpponent());
            met.Add(rumble.CurrentOpponent.PlayerData.Id);
        }
        // Rerolls may bring back a rival already met, and the set counts each once; at least 30
        // different ones must come out of 50.
        Assert.InRange(met.Count, 30, 50);
        Assert.All(met, static id => Assert.True(Profiles.CanInspect(id, isInvented: true)));
    }

    [Fact]
    public void A_rival_waits_for_who_starts_the_game_again()
    {
        m_peer.HoldsEvents = true;
        Boot(m_peer.Entry);
        Until(static () => Player.Rumbles.CurrentRumble?.CurrentOpponent != null);
        Boot(m_peer.Entry);
        // There is no wait after the second start: the rival has to be there at once, or the fight
        // could not be entered.
        Do(new CmdEnterDungeon { Udi = Udi.Create(Player.Rumbles.CurrentRumble.Nodes[0], 1) });
        Do(new CmdExitDungeon { WasVictory = true });
        AssertAgreement(m_peer);
    }

    [Fact]
    public void A_hero_in_a_few_words_gets_his_names_and_pictures_where_he_is_read()
    {
        var hero = Game.Start().Characters.ActiveCharacter;
        var weapon = hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon);
        // The copy goes through serialization, as a sent record would, so it holds only what is
        // really transmitted: the weapon's id arrives, its name does not.
        var sent = MsgPackUtils.DeepCopy(new PlayerMetadata(new PlayerInspectData(Player, null, App.Binder.DynamicConfig)));
        Assert.Equal((hero.GetPower(-1), weapon.ItemId, null), (sent.HeroPower, sent.InventoryInfo.Weapon.Id, sent.InventoryInfo.Weapon.Name));

        // Names and rarities are filled in from the reader's own configuration, found by the ids
        // that were sent.
        sent.Inject(App.Binder.StaticConfig);
        Assert.Equal((weapon.Template.NameLoca, weapon.Template.Rarity), (sent.InventoryInfo.Weapon.Name, sent.InventoryInfo.Weapon.Rarity));
        // Both sides are null when the first skill slot is empty, and the comparison holds then
        // too.
        Assert.Equal(hero.Skills.GetEquippedInstance(0)?.GetName(), sent.Skills.Slot1?.Name);
    }

    [Fact]
    public void A_hero_without_pets_can_be_looked_at()
    {
        var hero = Game.Start().Characters.ActiveCharacter;
        var seen = new PlayerInspectData(Player.Id, Player.Name, hero, null, null, App.Binder.DynamicConfig, null);
        // The pattern also fails if the visual health was left at 1 or below, so the record must
        // have been computed without pets and not just created.
        Assert.True(seen is { Pets: null, VisualHealthDouble: > 1 });
    }

    [Fact]
    public void A_server_opens_the_events_of_all_modes_and_tells_how_they_ended()
    {
        m_peer.HoldsEvents = true;
        Boot(m_peer.Entry);
        Until(static () => Player is { Rumbles.CurrentRumble.CurrentOpponent: not null, Strongholds.CurrentStronghold: not null, Survivals.CurrentSurvival: not null, Badlands.CurrentBadlandsInstance: not null,
            Carnivals.CurrentCarnival: not null, CollectLtes.CurrentCollectLte: not null, Conquests.CurrentConquest: not null });
        Network.Binder.MessageInterface.SendCreateGuild("Night Owls", GuildEmblemId.Default, "", JoiningMode.AnyoneCanJoin, 5);
        // A null anywhere along this path compares as not true, so the wait simply goes on until
        // guild, stronghold and the player's entry are all there.
        Until(static () => GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold()?.PlayerSpecificNodesCompleted.ContainsKey(Player.Id) == true);

        // The number is noted before the clock jumps, so that the next stronghold can be told from
        // this one by its higher number.
        var (usual, first) = (Game.Clock, Player.Strongholds.CurrentStronghold.StrongholdNumber);
        Game.Clock = () => usual().AddDays(8);
        Until(static () => GameLogic.Binder.PlayerCommandProcessor?.HasServerInitiatedCommandOfType<SiCmdResolveStronghold>() == true);
        // The server only stores the command that closes the event; the client has to execute it
        // before the next stronghold can take its place.
        GameLogic.Binder.PlayerCommandProcessor.Execute(GameLogic.Binder.PlayerCommandProcessor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveStronghold>());
        Until(() => Player.Strongholds.CurrentStronghold?.StrongholdNumber > first);
        AssertAgreement(m_peer);
    }
}
