/*
 * Plays whole sessions of the game against m_peer, a server run by the test itself. A test
 * typically boots the game with the peer's entry, runs commands with Do, waits with Until and then
 * compares both sides with AssertAgreement or reads the static binders. Trouble is made through
 * the peer's hooks: Incoming and Outgoing turn one frame to or from the server into none, one or
 * several, and Answer replaces the reply to a web request, with null leaving it to the peer. Hooks
 * that should spare the login are set after Boot, those that should spoil it before.
 */
using Engine;
using static Network.QueltBinaryProtocol;
using static SessionScene;

public sealed class SessionTests : ServerTests
{
    [Fact]
    public void A_stranger_is_let_in_and_known_again()
    {
        Boot(m_peer.Entry);
        var id = GameLogic.Binder.GameState.Player.Id;
        Do(new CmdToggleTorvaneMode());
        // Without this wait the command could still be on its way, and the second start would show
        // what the device kept rather than what the server knows.
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);

        Boot(m_peer.Entry);

        Assert.Equal((id, true), (GameLogic.Binder.GameState.Player.Id, GameLogic.Binder.GameState.Player.Preferences.TorvaneModeDisabled));
        // One account after two starts: the second login found the first player instead of making
        // a new one.
        Assert.Single(m_peer.Accounts);
    }

    [Fact]
    public void Both_copies_of_a_player_stay_equal()
    {
        // Plenty of everything lets random commands succeed that would otherwise fail for want of
        // resources. It must be set before Boot, where the player comes into being.
        m_peer.Prepare = player => { foreach (var type in ConfigResources.AllResourceTypes) player.Resources.ResourceAmounts[type] = 1_000_000; };
        Boot(m_peer.Entry);
        var wishes = new RandomCommands(seed: 1);
        for (var i = 0; i < 1000; i++)
        {
            Do(wishes.Next(GameLogic.Binder.GameState.PlayerState));
            // Ten commands gather between frames, so the server also gets them in batches and not
            // just singly.
            if (i % 10 == 0) Host.Step();
        }
        AssertAgreement(m_peer);
    }

    [Fact]
    public void A_fight_leaves_the_same_on_the_server()
    {
        Boot(m_peer.Entry);
        Game.Play(GameLogic.Binder.GameState.Player.Tutorials.TutorialNodes[0]);
        Until(() => GameLogic.Binder.GameState.ActiveDungeon == null, seconds: 600);
        AssertAgreement(m_peer);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_is_lost_or_done_twice_on_a_bad_line(int seed)
    {
        var chance = new Random(seed);
        Boot(m_peer.Entry);
        var rewards = GameLogic.Binder.GameState.Player.Rewards.UnclaimedRewards;
        // Counted before the first gift, because a new player may already have rewards waiting.
        var before = rewards.Count;
        (m_peer.Incoming, m_peer.Outgoing) = (Disturb(), Disturb());
        for (var i = 0; i < 300; i++)
        {
            // This happens at 0, 20 and so on to 280, so 15 gifts are sent in all, the number the
            // wait below expects.
            if (i % 20 == 0) m_peer.Give(m_peer.Sessions.Single(), new SiCmdReceiveExternalRewards { Rewards = [new()] });
            if (i % 50 == 0) m_peer.Cut();
            Do(new CmdToggleTorvaneMode());
            TakeGifts();
            Host.Step(0.2f);
            // A pause of 0 to 2 milliseconds varies how the peer's work falls between the frames.
            Thread.Sleep(chance.Next(3));
        }
        // From here frames pass untouched, so that whatever was lost can be sent again and the two
        // sides can settle.
        m_peer.Incoming = m_peer.Outgoing = static frame => [frame];

        // TakeGifts is part of the condition so that gifts arriving late are claimed while
        // waiting. Fewer than 15 new rewards would be a loss, more a repetition, and either way
        // the wait fails.
        Until(() => TakeGifts() && rewards.Count == before + 15);
        // The line is cut six times, so few connections would mean it was not restored, and more
        // than 100 that the game reconnects without need.
        Assert.InRange(m_peer.Sessions.Single().Connections, 5, 100);
        AssertAgreement(m_peer);

        Func<IncomingNetworkMessage, IEnumerable<IncomingNetworkMessage>> Disturb()
        {
            // Each call of Disturb has its own held frame, so the two directions never mix theirs.
            IncomingNetworkMessage held = null;
            return frame =>
            {
                switch (chance.Next(30))
                {
                    // In 30 draws, one loses the frame and one doubles it.
                    case 0: return [];
                    case 1: return [frame, frame];
                    // The frame kept here counts as lost until a later draw of 3 sends it behind a
                    // newer one, which reverses their order. It stays held afterwards, so it can
                    // turn up again as an old duplicate.
                    case 2: held = frame; return [];
                    case 3 when held != null: return [frame, held];
                    default: return [frame];
                }
            };
        }
    }

    /// <summary>
    /// Each entry spoils a good login in one way, and the type of what it returns picks the reply:
    /// a LoginResponse is sent as it is, a number becomes the HTTP status with an empty body, and
    /// anything else becomes three bytes that are no answer. For "another configuration" a value is
    /// raised after the peer has put the hash into its answer, so the two no longer match.
    /// </summary>
    public static TheoryData<string, Func<LoginResponse, object>, SessionService.SessionStatus, UserFacingError> BadLogins => new()
    {
        { "rubbish", _ => "?", SessionService.SessionStatus.Failed, UserFacingError.Login_ConnectionError },
        { "maintenance", _ => 503, SessionService.SessionStatus.Failed, UserFacingError.ServerError_Maintenance },
        { "a page in the server's place", _ => 500, SessionService.SessionStatus.Failed, UserFacingError.Login_ConnectionError },
        { "a player without an id", it => { it.PlayerState.Player.Id = Guid.Empty; return it; }, SessionService.SessionStatus.Failed, UserFacingError.Login_ConnectionError },
        { "a player without a password", it => { it.PlayerState.ServerControlledState.Password = null; return it; }, SessionService.SessionStatus.Failed, UserFacingError.Login_ConnectionError },
        { "no player", it => { it.PlayerState = null; return it; }, SessionService.SessionStatus.Failed, UserFacingError.Login_ConnectionError },
        { "no configuration", it => { it.DynamicConfiguration = null; return it; }, SessionService.SessionStatus.Failed, UserFacingError.Login_NoDynamicConfigurationReceived },
        { "another configuration", it => { it.DynamicConfiguration.Loot.AfkSecondsMinimum++; return it; }, SessionService.SessionStatus.Failed, UserFacingError.Login_DynamicConfigurationHashMismatch },
        { "a token of nobody", it => { it.SessionToken = "x"; return it; }, SessionService.SessionStatus.Failed, UserFacingError.Login_PersistentConnectionFailure },
        { "an old game", _ => new LoginResponse { Status = LoginStatus.UPDATE_CLIENT }, SessionService.SessionStatus.UpdateRequired, UserFacingError.NONE },
        { "a ban", _ => new LoginResponse { Status = LoginStatus.BANNED, BanTimeRemaining = 7 }, SessionService.SessionStatus.Banned, UserFacingError.NONE },
    };

    [Theory]
    [MemberData(nameof(BadLogins))]
    public void A_login_that_fails_says_why_and_keeps_what_was_not_sent(string name, Func<LoginResponse, object> spoil, SessionService.SessionStatus status, UserFacingError error)
    {
        // A command from an earlier run, in the form the cache has on the device. It has to be
        // there before the game begins, and the last assertion wants it unchanged to the letter.
        var unsent = Convert.ToBase64String(MsgPackUtils.Serialize(new CachedCommands { Commands = [new CmdToggleTorvaneMode { SequenceNumber = 1 }] }));
        PlayerPreferences.SetString(PlayerPreferencesStringKey.PersistentConnectionCache, unsent);
        m_peer.Answer = (path, body) => spoil(m_peer.Login(MsgPackUtils.Deserialize<LoginRequest>(body))) switch
        {
            LoginResponse answer => (200, Peer.MsgPack, MsgPackUtils.Serialize(answer)),
            int code => (code, Peer.MsgPack, []),
            _ => (200, Peer.MsgPack, [1, 2, 3]),
        };

        Begin(m_peer.Entry);
        // The pattern is also false while there is no service yet, so the wait ends only once the
        // login has an outcome.
        Until(() => Network.Binder.SessionService is { Status: not (SessionService.SessionStatus.NotStarted or SessionService.SessionStatus.WaitingForResponse) }, 100);

        // The name stands on both sides only so that a failure shows which case it was.
        Assert.Equal((name, status, error), (name, Network.Binder.SessionService.Status, Network.Binder.SessionService.LoginError));
        Assert.Equal(unsent, PlayerPreferences.GetString(PlayerPreferencesStringKey.PersistentConnectionCache));
    }

    [Fact]
    public void A_server_in_trouble_is_asked_until_it_is_well()
    {
        var left = 7;
        // left-- compares before it subtracts: 7 down to 1 give seven failures, and the eighth
        // request gets null and so the peer's real answer.
        m_peer.Answer = (_, _) => left-- > 0 ? (500, Peer.MsgPack, MsgPackUtils.Serialize("out of order")) : null;
        Boot(m_peer.Entry);
        Assert.True(Network.Binder.SessionService.LoggedIn);
    }

    [Fact]
    public void A_server_that_talks_without_pause_does_not_stop_the_game()
    {
        Boot(m_peer.Entry);
        var (heard, heardBefore, most) = (new List<int>(), 0, 0);
        Network.Binder.EventBus.OnSearchGuildResultReceived += found =>
        {
            heard.Add(found.PageIndex);
            // A slow listener makes each message cost time, so that hearing all 30 at once would
            // hold up the frame noticeably.
            Thread.Sleep(2);
        };
        for (var i = 0; i < 30; i++) m_peer.Send(m_peer.Sessions.Single(), new SearchGuildsResult { PageIndex = i });
        // The game does not step during this pause, so the messages pile up before it reads any.
        Thread.Sleep(300);
        // What has arrived is heard also when another connection takes over meanwhile.
        m_peer.Cut();
        // The condition measures as well: it compares the count with that of the previous check
        // and keeps the greatest jump, roughly what one frame handled.
        Until(() =>
        {
            (most, heardBefore) = (Math.Max(most, heard.Count - heardBefore), heard.Count);
            return heard.Count == 30;
        });
        // Equality with 0 to 29 in order rules out loss, repetition and reordering at once.
        Assert.Equal(Enumerable.Range(0, 30), heard);
        // Both connections are read in the frame in which one takes over.
        Assert.InRange(most, 1, 6);
    }

    [Fact]
    public void Who_has_paid_gets_his_goods_though_the_game_starts_over_before_the_answer()
    {
        Boot(m_peer.Entry);
        var wait = App.Binder.BlockingOperationHolder = new SceneObject("Waits").Add<BlockingOperationHolder>();
        // The restart happens inside the reply to the receipt, after the request has left and
        // before its answer is back. Other paths return null, so the login of the restarted game
        // is answered as usual.
        m_peer.Answer = static (path, _) =>
        {
            if (!path.EndsWith("validatereceipt")) return null;

            App.Binder.AppContext.Cleanup();
            App.Binder.AppContext.Boot();
            return (200, Peer.MsgPack, MsgPackUtils.Serialize(new ValidatePurchaseReceiptResponse { ReceiptValidationResults = [new ReceiptValidationSuccessResult { RewardCommand = new SiCmdReceiveIapPurchaseRewards() }] }));
        };
        App.Binder.IapService.StartPurchase(new IapGemBundle { StoreProductId = "gems", TrackingPrice = "4.99" });
        // This is the holder made before the restart, which still has to see its purchase finish.
        Until(() => wait.Current.Status == BlockingOperation.OperationStatus.Finished);
        wait.Current.AcknowledgeCompletion();
        // The processor can be missing while the game starts, hence the question mark. The goods
        // must be waiting in the new game, not in the one that asked for them.
        Until(static () => GameLogic.Binder.PlayerCommandProcessor?.HasServerInitiatedCommandOfType<SiCmdReceiveIapPurchaseRewards>() == true);
    }

    [Fact]
    public void A_silent_server_is_noticed_step_by_step()
    {
        var monitor = Monitor(out var play);
        // Set after the monitor has had its first ping, so the silence has a known beginning.
        m_peer.Outgoing = static _ => [];
        // The seconds add up: nothing is wrong after 6, the shop rests after 10, the game waits
        // after 17 and gives the line up after 27. ConnectionOk is the opposite of waiting and
        // ignores the shop's earlier warning.
        foreach (var (seconds, shopRests, waits, isLost) in new[] { (6f, false, false, false), (4, true, false, false), (7, true, true, false), (10, true, true, true) })
        {
            play(seconds);
            Assert.Equal((shopRests, waits, !waits, isLost), (monitor.ConnectionProblemsForStore, monitor.ConnectionProblems, monitor.ConnectionOk, monitor.ConnectionLost));
        }
        m_peer.Outgoing = static frame => [frame];
        // Losing the line is not final: as soon as frames pass again, both signs have to clear.
        Until(() => monitor.ConnectionOk && !monitor.ConnectionLost);

        ConnectionMonitor Monitor(out Action<float> play)
        {
            Boot(m_peer.Entry);
            Until(() => Network.Binder.ConnectionMonitor.PingReceiveTime != null);
            // Runs by the game's own clock, a tenth of a second a frame, so no real time has to
            // pass.
            play = static seconds => { for (var end = Time.RealNowExact + seconds; Time.RealNowExact < end;) Host.Step(0.1f); };
            return Network.Binder.ConnectionMonitor;
        }
    }

    [Fact]
    public void Who_has_another_player_than_the_server_is_told()
    {
        Boot(m_peer.Entry);
        // Set directly and not by a command, so the server cannot learn of it and the two players
        // differ.
        GameLogic.Binder.GameState.Player.Name = "Somebody else";
        // Twelve seconds of game time go by before the command that exposes the difference; the
        // developer's test below does without them.
        for (var i = 0; i < 12; i++) Host.Step(1);
        Do(new CmdToggleTorvaneMode());

        var errors = Network.Binder.MessageInterface.UserFacingErrorMessages;
        Until(() => errors.Count > 0);
        Assert.Equal((UserFacingError.SessionError_Desynchronization, true), (errors.Peek().Error, errors.Peek().RequiresRestart));
    }

    [Fact]
    public void A_developer_is_told_at_once_what_his_server_has_otherwise()
    {
        ConfigApp.IsForDevelopers = true;
        Boot(m_peer.Entry);
        string difference = null;
        // Listens without interfering: the first report of a difference is kept, other messages
        // give null in the cast, and every frame goes on unchanged.
        m_peer.Outgoing = frame =>
        {
            difference ??= (frame.QueltBinaryMessage as DesynchronizedPlayerStateMessage)?.Error;
            return [frame];
        };
        GameLogic.Binder.GameState.Player.Name = "Somebody else";
        Do(new CmdToggleTorvaneMode());
        Until(() => difference != null);
        Assert.Contains("Somebody else", difference);
    }

    [Fact]
    public void New_products_and_log_settings_come_while_the_game_runs()
    {
        Boot(m_peer.Entry);
        m_peer.Send(m_peer.Sessions.Single(), new UpdateRealtimeConfigurationMessage { RealtimeConfiguration = new(), RealtimeConfigurationId = 9 });
        m_peer.Send(m_peer.Sessions.Single(), new PartialServerControlledStateRefreshedMsg { LogSettingOverride = new() { MinimumLogLevelOverride = ClientLogLevel.Debug } });
        // Sent last on the same line, so once its effect shows, the two messages before it have
        // arrived too.
        m_peer.Send(m_peer.Sessions.Single(), new SharedOnlineFeaturesDisabledMessage());
        Until(static () => Network.Binder.SessionService.SharedFeaturesDisabledForUpdate);
        // New products wait while the shop is shown; saying that it is not lets number 9 take
        // effect.
        App.Binder.RealtimeConfigManager.IsShopShown = static () => false;
        var lines = new List<ClientLogMessage>();
        // Set after the login, so the log upload is the one request expected, and any other path
        // fails the assertion.
        m_peer.Answer = (path, body) =>
        {
            Assert.EndsWith("v3_3_9/session/clientlogs", path);
            lines.AddRange(MsgPackUtils.Deserialize<ClientLogsRequest>(body).LogMessages);
            return (200, Peer.MsgPack, MsgPackUtils.Serialize(new EmptyResponse()));
        };

        Until(() => App.Binder.RealtimeConfig.ConfigId == 9 && lines.Count > 0, 60);
        // The logs leave the device, so neither the password nor the session token may appear in a
        // line.
        Assert.DoesNotContain(lines, line => line.Message.Contains(m_peer.Accounts.Single().Password) || line.Message.Contains(m_peer.Sessions.Single().Token));
    }

    [Fact]
    public void What_a_lost_line_or_the_end_of_the_game_held_back_comes_with_the_next_login()
    {
        Boot(m_peer.Entry);
        // Whatever the game sends now vanishes, so both commands stay unconfirmed and have to be
        // kept on the device.
        m_peer.Incoming = static _ => [];
        Do(new CmdReportGameRated());
        Do(new CmdToggleTorvaneMode());
        // A game that is killed is not told.
        Until(static () => PlayerPreferences.GetString(PlayerPreferencesStringKey.PersistentConnectionCache) != "");
        Host.TellQuit();

        m_peer.Incoming = static frame => [frame];
        // The new start reads the kept commands and hands them over with the login; the toggle
        // shows they were carried out, the comparison that both sides did so alike.
        Boot(m_peer.Entry);

        Assert.True(GameLogic.Binder.GameState.Player.Preferences.TorvaneModeDisabled);
        AssertAgreement(m_peer);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void Whoever_has_a_hero_elsewhere_chooses_whom_he_keeps(bool takesOther, bool isAtStart)
    {
        Boot(m_peer.Entry);
        var there = GameLogic.Binder.GameState.Player.Id;
        SignIn();
        // Ann must belong to the first hero before the device forgets him, or there would be no
        // conflict later.
        Until(() => m_peer.FindOwner("Ann") == there);
        // With nothing remembered, the next start makes a second player, who is nobody's yet.
        ForgetDevice();
        Boot(m_peer.Entry);
        var here = GameLogic.Binder.GameState.Player.Id;
        Assert.NotEqual(there, here);

        App.Binder.SocialSystem = new App.Social.TestSocialSystem("Ann");
        // A hard reset meets the conflict during the login, while signing in raises it in a
        // running session; both ways have to end with the same hero.
        if (isAtStart) App.Binder.AppContext.HardReset();
        else SignIn();
        var chosen = takesOther ? there : here;
        Until(() =>
        {
            // Set anew at each check, because a restart brings another SessionService, and there
            // may be none for a moment. Passing null instead of the other player keeps the one who
            // is here.
            Network.Binder.SessionService?.AskForChoice = (other, login) => Network.Binder.SessionService.ResolveConflict(takesOther ? other : null, login);
            return IsIn() && m_peer.FindOwner("Ann") == chosen && GameLogic.Binder.GameState.Player.Id == chosen;
        });
        // A confirmed command shows that the session works after the choice, not just that the
        // right hero is displayed.
        Do(new CmdToggleTorvaneMode());
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);

        static void SignIn()
        {
            App.Binder.SocialSystem = new App.Social.TestSocialSystem("Ann");
            App.Binder.EventBus.SocialSystemStateChanged(App.Social.SocialSystemState.Connected);
        }
    }

    [Fact]
    public void Whoever_is_given_back_an_old_account_comes_to_it_and_stays()
    {
        Boot(m_peer.Entry);
        var old = GameLogic.Binder.GameState.Player.Id;
        ForgetDevice();
        Boot(m_peer.Entry);
        var (first, second) = (m_peer.Accounts.First(), m_peer.Accounts.Last());
        // Both accounts carry the credentials, the old one as well, which then points to itself.
        // Arriving there must not start another change.
        foreach (var account in new[] { first, second }) account.State.ServerControlledState.RestoreAccountCredentials = new(old, first.Password);
        App.Binder.AppContext.HardReset();
        Until(() => IsIn() && GameLogic.Binder.GameState.Player.Id == old);

        // To one without a password nobody could come, and the way back would be lost.
        first.State.ServerControlledState.RestoreAccountCredentials = new(Guid.NewGuid(), null);
        Restart();
        Assert.Equal(old, GameLogic.Binder.GameState.Player.Id);
    }

    [Fact]
    public void Whoever_plays_with_and_without_a_server_has_two_lives_and_none_is_lost()
    {
        ForgetDevice();
        Boot(m_peer.Entry);
        Rename("Online");
        // The server has to know the name before the game leaves it, since later steps expect to
        // get it back from there.
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);

        Restart(ConfigNetwork.OfflineServerEntry);
        // The life without a server begins as a copy of the online one, as it had none of its own
        // yet.
        Assert.Equal("Online", GameLogic.Binder.GameState.Player.Name);
        Rename("Alone");
        Restart(m_peer.Entry);
        Assert.Equal("Online", GameLogic.Binder.GameState.Player.Name);
        Restart(ConfigNetwork.OfflineServerEntry);
        Assert.Equal("Alone", GameLogic.Binder.GameState.Player.Name);

        // Takes away the online save and the preferences. What is left in the other slot must
        // still lead back to the same account, and the name then comes from the server.
        PlayerLoader.Wipe(PlayerLoader.OnlineSlot);
        PlayerPreferences.DeleteAll();
        Restart(m_peer.Entry);
        Assert.Equal("Online", GameLogic.Binder.GameState.Player.Name);

        static void Rename(string name) => Do(new CmdRenamePlayer { NewName = name });
    }

    [Fact]
    public void Letters_codes_and_offers_are_the_same_on_the_server_when_they_are_used()
    {
        var gems = new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 };
        Boot(m_peer.Entry);
        foreach (var gift in new ServerInitiatedPlayerCommand[]
        {
            new SiCmdReceiveDeveloperMessage { DeveloperMessage = new() { LocalizedTitle = "Hello", RewardBlueprints = [gems] } },
            new SiCmdReceivePromoCode { PromoCode = new() { PromotionId = "code", PromoKey = "TORVANE", TimestampEnd = long.MaxValue, RewardBlueprints = [gems] } },
            new SiCmdTriggerMultiEntryShopOffer
            {
                Placement = ShopOffers.IngamePlacement.SpGemsShop, PromotionId = "offer", DurationSeconds = 600, PointsRequired = 10, IngameRewardBlueprints = [gems],
            },
            new SiCmdReceiveIapPopupAnnouncement { IapPopupAnnouncement = new() { PromotionId = "offer", PopupShowCount = 1 } },
            new SiCmdReceivePopupAnnouncement { PopupAnnouncement = new() { PromoId = "pass", Times = 1 } },
            new SiCmdRemoveResource { Resource = new(ResourceType.Gem, 1) },
        })
        {
            // Each gift gets an identity of its own; the store must still hold six after the same
            // gifts have come again with a ping.
            gift.LinkId = Guid.NewGuid();
            m_peer.Give(m_peer.Sessions.Single(), gift);
        }
        var store = GameLogic.Binder.GameState.PlayerState.ServerControlledState.ServerInitiatedCommandStore.Commands;
        Until(() => store.Count == 6);
        // Each ping brings them again.
        Network.Binder.ConnectionMonitor.CheckWithPing();
        Until(() => Network.Binder.ConnectionMonitor.PingReceiveTime != null);
        Assert.Equal(6, store.Count);
        // Carrying out a gift takes it from the store, so the loop runs over a copy; changing the
        // list while walking through it would throw.
        foreach (var gift in store.ToList()) Do(gift);
        Do(new CmdInspectDeveloperMessage());
        Do(new CmdClaimDeveloperMessageRewards());
        Do(new CmdRedeemPromoCode { PromoKey = "TORVANE" });
        Do(new CmdClaimIngameMultiEntryOffer { Placement = ShopOffers.IngamePlacement.SpGemsShop, PromotionId = "offer" });
        // The letter, the code and the offer each hold five gems, which makes three rewards of 5.
        Assert.Equal(3, GameLogic.Binder.GameState.Player.Rewards.UnclaimedRewards.Count(reward => reward.GetTotalContentsAmount() == 5));
        AssertAgreement(m_peer);
    }

    [Fact]
    public void A_server_with_little_to_say_is_enough()
    {
        m_peer.Answer = (path, body) =>
        {
            // Works on a copy, so that emptying the answer does not empty the peer's own account.
            var answer = MsgPackUtils.DeepCopy(m_peer.Login(MsgPackUtils.Deserialize<LoginRequest>(body)));
            var server = answer.PlayerState.ServerControlledState;
            // A fresh state with just the password and the configuration's hashes, the two things
            // the login cannot do without, as the bad logins above show for the password.
            answer.PlayerState.ServerControlledState = new() { Password = server.Password, DynamicConfigurationMetaData = server.DynamicConfigurationMetaData };
            // A new state may fill its members by itself, so those the server had set are made
            // null again. Value types cannot be null and keep their defaults.
            foreach (var member in typeof(ServerControlledState).GetProperties().Where(member => member.GetValue(server) != null && member.Name is not (nameof(server.Password) or nameof(server.DynamicConfigurationMetaData))))
                if (!member.PropertyType.IsValueType) member.SetValue(answer.PlayerState.ServerControlledState, null);
            (answer.RealtimeConfiguration, answer.GlobalDynamicConfiguration) = (null, null);
            (answer.DynamicConfiguration.Campaign, answer.DynamicConfiguration.KillSwitches) = (null, null);
            // Leaving out parts changes the configuration's bytes, so its hash must be taken again
            // or the login would end in a mismatch. The new state shares this metadata object, so
            // the change reaches the answer.
            server.DynamicConfigurationMetaData.ConfigurationHashes[1] = MsgPackUtils.GetBase64HashCodeMD5(answer.DynamicConfiguration);
            return (200, Peer.MsgPack, MsgPackUtils.Serialize(answer));
        };
        Boot(m_peer.Entry);
        m_peer.Give(m_peer.Sessions.Single(), new SiCmdRemoveResource { Resource = new(ResourceType.Gem, 0) });
        Until(() => GameLogic.Binder.PlayerCommandProcessor.HasServerInitiatedCommandOfType<SiCmdRemoveResource>() && Network.Binder.ConnectionMonitor.PingReceiveTime != null);
        m_peer.Send(m_peer.Sessions.Single(), new UserFacingErrorMessage { Error = UserFacingError.Tournament_JoiningFailedGraceperiodOver });
        Until(() => Network.Binder.MessageInterface.UserFacingErrorMessages.Count > 0);
        Assert.NotNull(App.Binder.RealtimeConfig.IapProducts);
        Assert.NotNull(App.Binder.GlobalDynamicConfiguration);
        Assert.NotNull(App.Binder.DynamicConfig.KillSwitches);

        IQueltBinaryMessage[] empty = [new JoinedGuildMessage { GuildData = new() { GuildSettings = null } }, new GuildInspectData(), new GetChatMessagesResponse(), new SocialNetworkDataRefreshedMessage { FriendQuickDatas = null }, new PlayerCompanionDataRefreshedMessage { NodeCompanionData = new() { ["N"] = null } }, new RumbleLeaderboardResult { LeaderboardId = "R" }];
        foreach (var message in empty) m_peer.Send(m_peer.Sessions.Single(), message);
        // The leaderboard is sent last, so its arrival shows that the messages before it were
        // handled. The pattern wants an empty list; null does not match and the wait goes on.
        Until(() => Network.Binder.Leaderboards.GetLeaderboard("R", LeaderboardType.Rumble) is []);
        Assert.NotNull(GameLogic.Binder.GameState.ClientsideGuildState.Guild.GuildSettings);
        Assert.NotNull(Network.Binder.ResponseCache.GetGuildInspectData(Guid.Empty).GuildSettings);
        var known = GameLogic.Binder.GameState.PlayerState.ServerControlledState;
        // Lists sent as null, and a companion entry that is null, must read as empty, so that
        // nobody has to check before counting.
        Assert.Equal((false, 0, 0), (Network.Binder.ChatService.MessagesToFetch, known.SocialNetworkData.FacebookFriends.Count, known.NodeCompanionData["N"].Companions.Count));
    }

    [Fact]
    public void A_game_out_of_sight_is_heard_on_a_new_line()
    {
        Boot(m_peer.Entry);
        m_peer.Outgoing = static _ => [];
        // Seventeen silent seconds are enough for the monitor to report problems, as the
        // step-by-step test shows, so the pause begins with a line already in doubt.
        for (var i = 0; i < 17; i++) Host.Step(1);
        Host.TellPaused(true);
        m_peer.Cut();
        m_peer.Outgoing = static frame => [frame];
        Do(new CmdToggleTorvaneMode());
        // The confirmation has to come while the game is still paused; resuming first would hide a
        // line that is restored only on return.
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);
        Host.TellPaused(false);
    }

    [Fact]
    public void Whoever_starts_over_while_the_line_is_made_leaves_none_behind()
    {
        // Port 0 takes any free port. This listener accepts a connection but never replies, so
        // making the line stays unfinished.
        using var slow = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        slow.Start();
        ServerSelection.SelectedServer = new() { SocketUri = new($"http://{slow.LocalEndpoint}") };
        var connection = new SceneObject("Connection").Add<PersistentConnection>();
        _ = connection.Initialize("token");
        // Blocks until the connection has arrived, so the shutdown falls in the middle of the
        // handshake and not before it.
        using var other = slow.AcceptTcpClient();
        connection.Shutdown(shouldDisconnect: true);

        other.ReceiveTimeout = 60_000;
        // Read skips what the game had sent and returns 0 once the other side has closed. A line
        // left open would run into the time limit of a minute, and the exception fails the test.
        while (other.GetStream().Read(new byte[100]) > 0) { }
    }

    [Fact]
    public void Whoever_sets_his_clock_keeps_the_time_of_the_server()
    {
        Boot(m_peer.Entry);
        // The usual clock is kept so that it can be put back and so that the false one can build
        // on it.
        var (usual, before) = (Game.Clock, App.Binder.Time.ServerSynchronizedTime);
        Game.Clock = () => usual().AddMinutes(10);
        Host.Step();
        Game.Clock = usual;
        // The clock was ten minutes ahead for one frame, yet the server's time may have moved by a
        // second at most and never backwards.
        Assert.InRange(App.Binder.Time.ServerSynchronizedTime, before, before + 1);
    }

    [Fact]
    public void Before_something_that_needs_the_server_it_is_asked()
    {
        Boot(m_peer.Entry);
        Assert.True(Hears());
        m_peer.Outgoing = static _ => [];
        Assert.False(Hears());

        static bool Hears()
        {
            // Null means not answered yet, which sets a refusal apart from silence. On a dead line
            // the callback must still come, with false.
            bool? answer = null;
            App.Binder.AppContext.ValidateConnection(waitForTransit: true, hears => answer = hears);
            Until(() => answer != null);
            return answer.Value;
        }
    }

    [Fact]
    public void Who_wants_his_account_deleted_can_change_his_mind()
    {
        Boot(m_peer.Entry);
        // Order matters: the second wish withdraws the first, and each has to show in the player
        // before the next is sent.
        foreach (var (wish, isLeaving) in new (BasePlayerCommand, bool)[] { (new CmdRequestAccountDeletion(), true), (new CmdCancelAccountDeletion(), false) })
        {
            Do(wish);
            Until(() => GameLogic.Binder.GameState.Player.AccountDeletion.DeletionStatus == isLeaving);
        }
        AssertAgreement(m_peer);
    }

    [Fact]
    public void Who_is_banned_again_waits_longer()
    {
        Boot(m_peer.Entry);
        var account = m_peer.Accounts.Single();
        // The steps are 2, 7 and 30 days; 0 stands here for a ban without end, reported as
        // long.MaxValue.
        foreach (var days in new[] { 2, 7, 30, 0 })
        {
            m_peer.Ban(account, BanReason.Cheating);
            var before = Network.Binder.SessionService;
            App.Binder.AppContext.HardReset();
            // From the second round on, the old session is banned too, so the wait also asks for a
            // different one.
            Until(() => Network.Binder.SessionService is { Status: SessionService.SessionStatus.Banned } session && session != before);
            var (left, reason) = (Network.Binder.SessionService.BanTimeRemaining, Network.Binder.SessionService.BanReason);
            // Some seconds pass before the login, so up to a minute is forgiven: 172795 + 60
            // divided by 86400 gives 2 whole days, or 172800. The endless ban is compared as it
            // is, since adding 60 would overflow.
            Assert.Equal((days == 0 ? long.MaxValue : days * 86400L, BanReason.Cheating), (days == 0 ? left : (left + 60) / 86400 * 86400, reason));
        }
    }

    /// <summary>
    /// Claims waiting gifts until none is found, which relies on Do taking each from the store. It
    /// returns true so that it can stand in a condition of Until.
    /// </summary>
    static bool TakeGifts()
    {
        while (GameLogic.Binder.PlayerCommandProcessor.TryGetFirstServerInitiatedCommandOfType<SiCmdReceiveExternalRewards>() is { } gift) Do(gift);
        return true;
    }
}
