/*
 * Founds a guild for the menus of guild and chat, with members, two chests, a request to join and
 * a long talk. Found is the centre: it goes online, builds the guild, hands it to the game's state
 * and lets Know and Talk add known faces and messages. Most samples call it first and then change
 * a detail or pick what their menu is opened with. Search has no guild and answers like a server
 * instead. What looks random is worked out from running numbers, so apart from ids and times it
 * repeats.
 */
using Binder = View.Binder;

namespace Look;

/// <summary>A guild full of people, who all have something to say.</summary>
[Hall("Interface")]
static class GuildSamples
{
    /// <summary>
    /// Long names, other scripts, an emoji and markup put the layout to the test. The order counts:
    /// Talk renames "Fin" to the fourth name and lets the fifth join.
    /// </summary>
    public static readonly string[] Names = ["Mira", "Bartholomew Ironfoot", "勇敢的冒险者", "Finn", "MMMMMMMMMMMMMMMMMMMM", "Ōkami 🐺", "xX_DragonSlayer99_Xx", "Пётр Великий", "<size=900>Loudmouth", "Al"];
    /// <summary>
    /// There are ten sentences for ten speakers, so the same member keeps saying the same thing.
    /// </summary>
    static readonly string[] s_words =
    [
        "Good morning, owls!", "Who is up for the tournament today? I am stuck at node 41 and could use a companion with a better pet than my old hen.", "大家好！今天我们一起打开公会宝箱吧！",
        "Me", "Three more levels and the chest is golden", "gg", "Does anybody know where the void bracers drop? I have been in the Frozen Halls for a week now and found nothing but boots.", "🎉", "<size=900>HELLO", "See you tonight",
    ];

    static Player Player => GameLogic.Binder.GameState.Player;
    /// <summary>
    /// GoOnline sets this clock to the time of the device, so it has to run before times are
    /// counted back from here.
    /// </summary>
    static long Now => App.Binder.Time.ServerSynchronizedTime;

    /// <summary>"new" shows who has no guild.</summary>
    [Sample(MenuContentType.GuildMenuContent)]
    [Sample(MenuContentType.GuildChatContent)]
    [Sample(MenuContentType.GuildLauncherContent)]
    static object? Hall()
    {
        if (Gallery.Word == "new") GoOnline();
        else Found();
        return null;
    }

    /// <summary>"new" founds one.</summary>
    [Sample(MenuContentType.GuildSettingsPopupContent)]
    static object? Rules()
    {
        var guild = Found();
        // The guild is founded in either case; with "new" the popup is just not given it.
        return Gallery.Word == "new" ? null : guild;
    }

    [Sample(MenuContentType.GuildInfoPopupContent)]
    static object Members()
    {
        var guild = Found();
        // The founder leads at first, so he has to be demoted to see what a plain member sees.
        if (Gallery.Word == "member") guild.Players[Player.Id].Role = GuildRole.Member;
        return Guid.Empty;
    }

    [Sample(MenuContentType.GuildChestInfoPopupContent)]
    static object Chest()
    {
        Found();
        // Found has synced the server's clock with the device, so this is the number under which
        // it stored the newer chest.
        return ConfigTournament.CurrentTournamentNumber(App.Binder.Time.ServerSynchronizedDateTimeUtc);
    }

    [Sample(MenuContentType.GuildEmblemPopupContent)]
    static object Emblem() => new GuildEmblemPopupContent.InputParameters(Emblem(7), null);

    [Sample(MenuContentType.PlayerGuildJoinRequestTooltip)]
    static object Stranger()
    {
        Found();
        // The id is a new one, so this stranger is not the one whose request Found has put into
        // the guild.
        return new PlayerGuildJoinRequestTooltip.InputParameters(Guid.NewGuid(), Names[1], 3);
    }

    [Sample(MenuContentType.ShareItemTooltip)]
    [Sample(MenuContentType.ItemDetailsTooltip)]
    static object Weapon() => Player.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)!;

    /// <summary>The guilds come a moment later, as from a server.</summary>
    [Sample(MenuContentType.GuildSearchPopupContent)]
    static object? Search()
    {
        GoOnline();
        Player.GetHeroStats().HighestHeroPower = 120;
        // Guild number n asks for a power of 5 + 10n. With the 120 set above, numbers 0 to 11 are
        // within reach, up to 115, and from 12 on they ask for 125 and more. The members fall from
        // 50 to 27, and the joining mode alternates.
        var guilds = Enumerable.Range(0, 24).Select(number => new GuildQuickData
        {
            Id = Guid.NewGuid(), Name = number % 4 == 1 ? "Brotherhood of Steam" : number % 4 == 2 ? "龙之公会" : $"Night Owls {number}", NumberOfPlayers = 50 - number, EmblemId = Emblem(number * 5),
            Motto = number % 3 == 0 ? "We play every evening and never leave anybody behind" : "Late but merry", JoiningMode = (JoiningMode)(number % 2), RequiredPower = 5 + number * 10,
        }).ToDictionary(static guild => guild.Id);
        // The popup is not open yet at this point, so the result is left to a component that waits
        // for it.
        new SceneObject("Server").Add(new Answer { Give = () => Network.Binder.EventBus.SearchGuildResultReceived(new() { Guilds = guilds, TotalCount = guilds.Count }) });
        return null;
    }

    /// <summary>What is said while one fights.</summary>
    [Exhibit("hud-chat")]
    static float Overheard()
    {
        Runs.Begin("C_D1_A1_N1");
        Runs.Pass(1);
        var guild = Found();
        var members = guild.Players.Keys.ToList();
        Runs.Pass(1);
        // Numbers from 100 on lie above the 48 that Talk has given out, so these count as newer.
        for (var i = 0; i < 3; i++)
            Network.Binder.EventBus.GuildMessageReceived(new Network.PlayerChatMessage { SequenceNumber = 100 + i, Timestamp = Now, PlayerId = members[i], Message = s_words[i] });
        return 6;
    }

    /// <summary>
    /// Looks in each frame whether the search popup is on top, gives its answer once and then
    /// removes its own object, so it cannot answer twice.
    /// </summary>
    sealed class Answer : Component
    {
        public required Action Give { get; init; }

        protected override void OnFrame()
        {
            if (Binder.MenuSystem.GetTopmostActiveMenuContentType() != MenuContentType.GuildSearchPopupContent) return;

            Give();
            Object.Destroy();
        }
    }

    static void GoOnline()
    {
        Network.ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        App.Binder.Time.SyncTime(Game.DeviceTime.ToUnixTimeMilliseconds());
    }

    /// <summary>The player leads fifty.</summary>
    public static Guild Found()
    {
        // The number comes from the device's clock, since the server's is synced only by GoOnline
        // below.
        var tournament = ConfigTournament.CurrentTournamentNumber(Game.DeviceTime.UtcDateTime);
        TournamentSamples.Open();
        GoOnline();
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        // The name has to be set before the loop, which enters the player under it.
        Player.Name = "Robin";
        var guild = new Guild
        {
            Id = Guid.NewGuid(), Name = "Night Owls", GuildSettings = new() { EmblemId = Emblem(7) with { BorderImageId = GuildEmblemBorderId.Gold }, Motto = "Late but merry. We play every evening and never leave anybody behind!" },
        };
        var (chest, lastWeek) = (new TournamentGuildChest { TournamentNumber = tournament, Configuration = new() }, new TournamentGuildChest { TournamentNumber = tournament - 1, Configuration = new() });
        // Number 0 is the player and leads, 1 to 5 are officers, and the rest are members. Every
        // third has a title. Every sixth carries the present time, the others one that lies i * i
        // * 40 back, so the gaps grow down the list.
        for (var i = 0; i < ConfigGuild.MaxMembersInGuild; i++)
        {
            var id = i == 0 ? Player.Id : Guid.NewGuid();
            guild.AddPlayer(id, i == 0 ? Player.Name : Names[i % Names.Length], i == 0 ? GuildRole.Leader : i < 6 ? GuildRole.Officer : GuildRole.Member, i % 3 == 0 ? new TitleInfo((short)(1 + i % 8)) : null, 460 - i * 7, i % 5 == 0 ? 0 : i * 3, i % 6 < 1 ? Now : Now - i * i * 40);
            // Every fourth member has given nothing to the present chest, while last week's has an
            // entry from each. Number 9 gives 63 % 60, which is 3.
            if (i % 4 != 3) chest.AddContribution(id, i * 7 % 60);
            lastWeek.AddContribution(id, i * 11 % 70);
            if (i % 3 == 1) Know(id, i);
        }
        (guild.TournamentChests[tournament], guild.TournamentChests[tournament - 1]) = (chest, lastWeek);
        // The same id goes into the request and into the message about it, so that both mean one
        // person.
        var asking = Guid.NewGuid();
        guild.PendingJoinGuildRequests.Add(new() { PlayerId = asking, PlayerHeroName = "Bartholomew Steelfoot" });
        // The guild goes into the state held for the server first, then the client's own view of
        // it is refreshed by force. The talk follows last, when its speakers belong to a guild the
        // game knows.
        GameLogic.Binder.GameState.PlayerState.ServerControlledState.GuildData.Initialize(guild);
        GameLogic.Binder.GameState.ClientsideGuildState.RefreshGuildData(guild, default, 1, force: true);
        Talk(guild, asking);
        return guild;
    }

    /// <summary>Whom the player has met he knows by his helmet.</summary>
    static void Know(Guid id, int number)
    {
        var helmets = App.Binder.StaticConfig.ItemDatabase.GetAllItems().FindAll(static item => item.Type == ItemType.Helmet);
        // Takes the dummy player of that number, so the database must reach as far as the highest
        // number passed in, and he must wear a helmet.
        var known = Network.Binder.DummyPlayerDatabase.GetDatabase()[number].InspectData;
        known.Id = id;
        known.ItemInventory.GetEquippedItemOfType(ItemType.Helmet)!.ItemId = helmets[number % helmets.Count].Id;
        // Stored only after id and helmet are changed, so the cache receives him as the member he
        // stands for.
        Network.Binder.ResponseCache.PutInspectData(known);
    }

    static void Talk(Guild guild, Guid asking)
    {
        // The places in this list are used as the numbers given in Found, so at least ten members
        // are needed and the first is the player.
        var members = guild.Players.Keys.ToList();
        List<Network.ChatMessage> messages = [];
        // Three rounds of ten sentences make the talk long before the special messages begin.
        for (var i = 0; i < 30; i++) messages.Add(Words(i));
        // One of each special kind, with plain sentences between the later ones. Whoever left has
        // an unknown id, while the one kicked is still in the list of members. Words(20) belongs
        // to the player himself, so his own message is near the end.
        messages.AddRange(new Network.ChatMessage[]
        {
            new Network.PlayerJoinedMessage { PlayerId = members[4], PlayerName = Names[4] }, new Network.PlayerLeftMessage { PlayerId = Guid.NewGuid() },
            new Network.PlayerKickedMessage { KickedPlayerId = members[8], KickingPlayerId = members[0] }, new Network.PlayerChangedNameMessage
            {
                PlayerId = members[3], OldName = "Fin", NewName = "Finn",
            },
            new Network.PlayerRoleChangedMessage { PlayerId = members[2], AuthorPlayerId = members[0], NewRole = GuildRole.Officer }, new Network.GuildInfoEditedMessage { PlayerId = members[0] },
            new Network.PlayerCompletedDungeonMessage { PlayerId = members[5], ActNumber = 2, Difficulty = 1 }, new Network.PlayerGainedItemMessage { PlayerId = members[7], Item = new() { ItemId = "Weapon028" } },
            new Network.StrongholdPerkGainedMessage { PlayerId = members[1], Perk = TowerAbilityType.MarkArrows }, new Network.PlayerGainedChampionBoostMessage { PlayerId = members[6], BoostType = BoostType.RumbleChampion },
            Words(11), new Network.PlayerItemMessage { PlayerId = members[1], ItemInstance = new() { ItemId = "Armor019", Power = 312, RefineCount = 1, Mint = true, Identified = true } },
            Words(12), new Network.PlayerTitleUnlockedMessage { PlayerId = members[9], Title = new(ConfigTitles.ActiveTitles[2], 0) }, Words(13), new Network.JoinRequestMessage { PlayerId = asking, PlayerName = "Bartholomew Steelfoot" }, Words(20), Words(15),
        });
        // Numbers and times are given once the order is final. With 48 messages the last gets the
        // present time, the one before it lies 42 back and the first 32242, so the talk thins out
        // towards the past.
        for (var i = 0; i < messages.Count; i++)
        {
            (messages[i].SequenceNumber, messages[i].Timestamp) = (i + 1, Now - (messages.Count - i) * (messages.Count - i) * 14 + 14);
            Network.Binder.EventBus.GuildMessageReceived(messages[i]);
        }
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GuildChatReadTimestamp, Now);
        // The largest number read is 42 of 48, which leaves the last six unread by number.
        PlayerPreferences.SetString(PlayerPreferencesStringKey.ChatMessageLargestReadSeqNumber, $"{messages.Count - 6}");

        // Number 11 gives the second member and the second sentence, as 1 does.
        Network.PlayerChatMessage Words(int number) => new() { PlayerId = members[number % 10], Message = s_words[number % s_words.Length] };
    }

    /// <summary>
    /// The same number gives the same emblem, which is why the emblem popup and the founded guild
    /// both use 7. Colours and images each wrap round at the length of their own list, so the
    /// number may be as large as one likes but not negative.
    /// </summary>
    public static GuildEmblemId Emblem(int number)
    {
        var (colors, images) = (ConfigUi.Guild.EmblemColorRandomPresets, ConfigUi.Guild.EmblemImageRandomPresets);
        var (color, image) = (colors[number % colors.Count], images[number % images.Count]);
        return new()
        {
            BackgroundColorId = color.BackgroundColorId, IconColorId = color.IconColorId, PatternColorId = color.PatternColorId, IconImageId = image.IconId, PatternImageId = image.PatternId,
        };
    }
}
