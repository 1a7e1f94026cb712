/*
 * Starts the game against a local peer, or with no server, and checks what reaches the services
 * around it: attribution, mail, publisher, crash reports, messaging, community and sign-in. Each
 * test first puts its doubles into the static Outside slots and then starts the game, since the
 * start itself already asks for consent and sends reports. The listener collects reports by
 * service, while the peer's accounts and hooks show what the game server was told. Until runs the
 * game until a condition holds, because most of these effects arrive some steps later.
 */
using App.Social;
using Engine;
using static SessionScene;

/// <summary>What the services around the game hear, and what a player's accounts there do for him.</summary>
public sealed class OutsideTests
{
    readonly Listener m_listener = new();

    /// <summary>
    /// The game and its service slots are static, so whatever an earlier test left running is
    /// stopped before a fresh listener is put in. The configuration address leads to no peer here;
    /// a test that wants to serve that file sets the address itself.
    /// </summary>
    public OutsideTests()
    {
        Game.Stop();
        Outside.Receiver = m_listener;
        ServicesConfig.Address = "http://127.0.0.1:9";
    }

    [Theory]
    [InlineData(true, new[] { "start", "user_id", "login", "first_open" })]
    [InlineData(false, new[] { "start", "user_id", "login" })]
    public void A_first_start_is_told_only_after_consent(bool agreesNow, string[] reports)
    {
        using var peer = new Peer();
        // The two statuses are the one before the question and the one the player's answer leads
        // to. As the first is NotDetermined, a dialog has to be shown, which is why the event
        // below carries "Denied" together with dialog "True".
        Outside.Consent = new Answers(agreesNow, QuorvAttAuthorizationStatus.NotDetermined, QuorvAttAuthorizationStatus.Denied);
        Boot(peer.Entry);
        // Waiting for at least the expected number lets the exact comparison below catch a report
        // too many, such as first_open without consent.
        Until(() => m_listener.What(Service.Attribution).Count() >= reports.Length && peer.Accounts.Single().Events.Exists(static evt => evt.EventName == "att"));

        Assert.Equal(reports, m_listener.What(Service.Attribution));
        Assert.Equal($"{GameLogic.Binder.GameState.Player.Id}", m_listener.Value("user_id", "game_user_id"));
        var answer = peer.Accounts.Single().Events.Find(static evt => evt.EventName == "att").Payload;
        Assert.Equal(("Denied", "True"), (answer["action"], answer["dialog"]));
        Restart();
        Until(() => m_listener.What(Service.Attribution).Count(static what => what == "login") == 2);
        // The second start logs in again but must not repeat the answer about tracking, so there
        // is still one such event.
        Assert.Single(peer.Accounts.Single().Events, static evt => evt.EventName == "att");
    }

    [Fact]
    public void Whoever_runs_the_game_decides_whether_players_are_asked_to_be_recognised()
    {
        using var peer = new Peer();
        ServicesConfig.Address = $"{peer.Entry.Uri}live.servicesconfig.json";
        Outside.Consent = new Answers(false, QuorvAttAuthorizationStatus.Authorized, default);
        // Rubbish leaves it as it was.
        foreach (var (file, isAsked) in new[] { ("""{ "IDFA": false }""", false), ("?", false), ("{}", true) })
        {
            // Returning null leaves a request to the peer's usual handling, so only the
            // configuration file is replaced.
            peer.Answer = (path, _) => path == "/live.servicesconfig.json" ? (200, "application/json", System.Text.Encoding.UTF8.GetBytes(file)) : null;
            Boot(peer.Entry);
            // A game that ends before it has saved may come back as somebody new.
            var events = peer.Accounts.Single(static account => account.Latest.Player.Id == GameLogic.Binder.GameState.Player.Id).Events;
            // That the att event is missing means something only after the start has got far
            // enough, and game_load marks that point.
            Until(() => events.Exists(static evt => evt.EventName == "game_load"));
            Assert.Equal((file, isAsked), (file, events.Exists(static evt => evt.EventName == "att")));
            events.Clear();
        }
    }

    [Fact]
    public void A_letter_about_faults_says_which_game_wrote_it()
    {
        Game.Start();
        App.Binder.EmailErrorLogger.SendMessages([new() { Level = ClientLogLevel.Error, Message = "It broke" }]);
        App.Binder.EmailErrorLogger.SendTestMail();
        // The subject of a letter serves as the name of its report, so it is also the key under
        // which the text is looked up.
        Assert.StartsWith($"{ConfigVersioning.GameVersion} - #", m_listener.What(Service.Mail).First());
        Assert.Contains("It broke", $"{m_listener.Value(m_listener.What(Service.Mail).First(), "text")}");
    }

    [Fact]
    public void Who_refuses_the_terms_leaves_before_anything_is_told_of_him()
    {
        using var peer = new Peer();
        Outside.Consent = new Answers(true, default, default) { Refuses = true };
        Begin(peer.Entry);
        Until(static () => Window.IsClosing);
        // The closing flag is static and is taken back so that the loop can go on; the sixty steps
        // then give any late login or report the time to show itself.
        Window.IsClosing = false;
        for (var i = 0; i < 60; i++) Host.Step();
        Assert.Empty(peer.Accounts);
        Assert.Empty(m_listener.What(Service.Attribution));
    }

    [Fact]
    public void A_known_purchase_and_an_earned_level_are_told()
    {
        Game.Start();
        var events = GameLogic.Binder.EventBus;
        // A purchase without a known bundle is passed over, as is the cheated rank 90 below: the
        // publisher hears of one purchase and one level. The price arrives as the text "4.99" and
        // is reported as a number.
        events.IapCompleted(null);
        events.IapCompleted(new IapGemBundle { QuorvProductId = "gems", TrackingPrice = "4.99", TrackingCurrencyCode = "EUR" });
        events.PlayerRankUpped(cheated: true, 90);
        events.PlayerRankUpped(cheated: false, 3);

        Assert.Equal((4.99, "EUR", 3), (m_listener.Value(AdjustTracking.InAppPurchase, "revenue"), m_listener.Value("purchase", "currency"), m_listener.Value("player_level", "level")));
        Assert.Equal(["platform_user", "purchase", "player_level"], m_listener.What(Service.Publisher));
    }

    [Fact]
    public void What_waits_for_a_service_happens_once_and_in_order_and_a_fault_stops_nothing()
    {
        var heard = new List<string>();
        // The faulty action is queued first, so the two keys behind it arrive only if its
        // exception does not stop the rest of the queue.
        FirebaseReady.WhenReady(() => throw new InvalidOperationException("Faulty on purpose"));
        CrashlyticsContext.SetKey("first", "1");
        CrashlyticsContext.SetKey("second", null);
        Assert.Empty(m_listener.Reports);

        m_listener.Start(FirebaseReady.SetReady);
        m_listener.BeginToHear();
        // Readiness is announced a second time, and the keys that waited must not be sent again.
        FirebaseReady.SetReady();
        CrashlyticsContext.SetKey("third", "3");
        Assert.Equal(["first", "second", "third"], m_listener.What(Service.Crashes).Where(static key => key is "first" or "second" or "third"));

        FirebaseMessagingRelay.OnTokenReceived("token");
        // This handler removes itself while it is being called, which must not disturb the relay.
        FirebaseMessagingRelay.AddTokenHandler(Leave);
        FirebaseMessagingRelay.AddTokenHandler(heard.Add);
        // Each call to add hands over the token already known, hence "token" twice, but equal
        // handlers are kept once, so "new" arrives a single time. The empty token between them is
        // not passed on.
        FirebaseMessagingRelay.AddTokenHandler(heard.Add);
        FirebaseMessagingRelay.OnTokenReceived("");
        FirebaseMessagingRelay.OnTokenReceived("new");
        FirebaseMessagingRelay.RemoveTokenHandler(heard.Add);
        Assert.Equal(["token", "token", "new"], heard);

        static void Leave(string token) => FirebaseMessagingRelay.RemoveTokenHandler(Leave);
    }

    [Fact]
    public void The_server_learns_once_where_push_messages_go_and_who_the_player_is_among_his_friends()
    {
        using var peer = new Peer();
        var sent = new List<Network.IQueltBinaryMessage>();
        peer.Incoming = frame =>
        {
            sent.Add(frame.QueltBinaryMessage);
            // The returned frames are the ones the peer goes on to handle, so this only listens
            // and holds nothing back.
            return [frame];
        };
        var friends = new Visitor();
        Outside.Friends = friends;
        Boot(peer.Entry);
        Until(static () => App.Binder.FacebookAdapter != null);
        m_listener.BeginToHear();
        App.Binder.PushNotificationSystem.Initialize();
        FirebaseMessagingRelay.OnTokenReceived("here");
        App.Binder.PushNotificationSystem.OnReceiveNotificationRegistrationId("apns", "elsewhere");
        // With the server's record already naming this token, its second arrival needs no request,
        // and the count at the end stays at 1.
        GameLogic.Binder.GameState.PlayerState.ServerControlledState.PushNotificationMetadata = new() { RegistrationId = "here", Provider = PushNotificationProvider.FCM };
        FirebaseMessagingRelay.OnTokenReceived("here");
        Until(() => sent.OfType<Network.UpdatePushNotificationMetadataRequest>().Any(static request => request.RegistrationId == "here"));

        var failures = 0;
        // The callback runs on failure only: nobody is signed in at first, so it counts 1, and the
        // second attempt with an identity leaves it there.
        App.Binder.FacebookAdapter.StartConnect(() => failures++);
        Until(() => failures == 1);
        friends.Identity = "1234";
        App.Binder.FacebookAdapter.StartConnect(() => failures++);
        Until(() => sent.OfType<Network.RefreshFacebookDataRequest>().Any());

        var known = sent.OfType<Network.RefreshFacebookDataRequest>().Single();
        Assert.Equal((1234, "code of 1234", 1, 1), (known.FacebookId, known.AccessToken, failures, sent.OfType<Network.UpdatePushNotificationMetadataRequest>().Count(static request => request.RegistrationId == "here")));
    }

    [Fact]
    public void Who_signs_in_outside_is_named_at_the_login_and_who_has_signed_out_stays_so()
    {
        using var peer = new Peer();
        var names = new List<string>();
        peer.Answer = (path, body) =>
        {
            if (path.EndsWith("session/login")) names.Add(MsgPackUtils.Deserialize<LoginRequest>(body).UserApiConnectArgs.GooglePlay?.AuthCode);
            return null;
        };
        var visitor = new Visitor { UserId = "Ann" };
        Outside.Platform = visitor;
        Boot(peer.Entry);
        Assert.Equal(["code of Ann"], names);

        var states = new List<SocialSystemState>();
        App.Binder.EventBus.OnSocialSystemStateChanged += states.Add;
        // A change of user while the game runs is seen as the old one leaving and the new one
        // arriving, in that order.
        visitor.UserId = "Bob";
        Until(() => states.Count == 2);
        Assert.Equal([SocialSystemState.Disconnected, SocialSystemState.Connected], states);

        App.Binder.SocialSystem.Logout();
        // Somebody could now sign in if asked, yet the earlier logout outlasts the new start: the
        // login carries no code and the visitor is not asked until Login is called.
        visitor.Identity = "Ann";
        Boot(peer.Entry);
        Assert.Equal((null, 0, false), (names[^1], visitor.TimesAsked, App.Binder.SocialSystem.IsLoggedIn));
        App.Binder.SocialSystem.Login();
        Until(() => App.Binder.SocialSystem.IsLoggedIn);
        Assert.Equal(1, visitor.TimesAsked);
    }

    [Fact]
    public void Players_are_called_the_same_where_they_meet()
    {
        Outside.Community = new Visitor();
        Game.Start();
        Do(new CmdRenamePlayer { NewName = "Stranger" });
        // Without a signed-in community user there is nobody to rename, so nothing is sent.
        Assert.Empty(m_listener.What(Service.Community));

        ((Visitor)Outside.Community).UserId = "Ann";
        Do(new CmdRenamePlayer { NewName = "Ann the Bold" });
        Assert.Equal("Ann the Bold", m_listener.Value("nickname", "value"));
    }
}
