/*
 * Runs the whole client against Peer, a server inside the test that can fall silent, forget
 * sessions, ban accounts or change its answers. The constructor points the client at it and begins
 * a game; each test then disturbs the server and follows what the player reads until play goes on.
 * Two clocks are at work, so nearly each step waits through Listen for a condition and not for a
 * fixed time. A change made to the account on the server is followed by HardReset, which makes the
 * client sign in again and meet it.
 */
using Network;
using static RealGame;

/// <summary>The real game on a server, when something comes between the two.</summary>
public sealed class OnlineTests : IDisposable
{
    readonly Peer m_peer = new();

    public OnlineTests()
    {
        // Has to come before Begin, which starts the game against the selected server.
        ServerSelection.SelectedServer = m_peer.Entry;
        Begin();
    }

    public void Dispose() => m_peer.Dispose();

    /// <summary>
    /// Read from the game state each time, because a restart may put another object there. It can
    /// be null while nobody is signed in.
    /// </summary>
    static Player Player => GameLogic.Binder.GameState.Player;

    [Fact]
    public void Who_loses_his_server_waits_for_it_and_goes_on_where_he_was()
    {
        WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        // Each frame is replaced by none, so the server goes quiet without closing the connection.
        // The client has to notice the silence by itself.
        m_peer.Outgoing = static _ => [];
        WaitFor(() => Person.Sees("Connection lost"));
        m_peer.Outgoing = static frame => [frame];
        // First that it appears, then that it goes. The second wait alone could be over before the
        // client had begun to resume.
        Listen(() => Person.Sees("Resuming"));
        Listen(() => !Person.Sees("Resuming"));
        Assert.False(GameLogic.Binder.TimeSystem.IsPaused);

        var id = Player.Id;
        // Now the session itself is gone from the server, so resuming cannot help and only a
        // restart leads on. The id kept before shows that it is the same hero.
        m_peer.Forget();
        Listen(() => Person.Sees("Session expired. Please restart the client.") && !View.Binder.MenuSystem.InTransition);
        Person.Click("RESTART");
        Listen(() => Splash.Instance.IsVisible);
        Listen(() => !Splash.Instance.IsVisible);
        Assert.Equal(id, Player.Id);
    }

    [Fact]
    public void What_keeps_a_player_out_is_said_until_it_is_settled()
    {
        // Once there is a player the server has his account, so Single finds exactly one.
        Listen(() => Player != null);
        var account = m_peer.Accounts.Single();
        m_peer.Ban(account, BanReason.Cheating);
        App.Binder.AppContext.HardReset();
        Listen(() => Person.Reads().Any(text => text.Contains("This account has been suspended!") && text.Contains("Cheating")));

        account.Pardon();
        App.Binder.AppContext.HardReset();
        // This pattern also fails while Instance is null, so a splash that does not exist yet does
        // not count as one that has gone.
        Listen(() => Splash.Instance is { IsVisible: false });
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRequestAccountDeletion());
        // The wish to delete must have reached the player's state before the reset, or the next
        // start would have nothing to ask about.
        Listen(() => Player.AccountDeletion.DeletionStatus);
        App.Binder.AppContext.HardReset();
        Listen(() => Person.Sees("CANCEL") && !View.Binder.MenuSystem.InTransition);
        Person.Click("CANCEL");
        Listen(() => !Splash.Instance.IsVisible && !Player.AccountDeletion.DeletionStatus);
    }

    [Fact]
    public void Who_signs_in_on_a_new_device_is_asked_at_the_start_and_gets_his_hero_back()
    {
        var id = Player.Id;
        App.Binder.SocialSystem = new App.Social.TestSocialSystem("Ann");
        App.Binder.EventBus.SocialSystemStateChanged(App.Social.SocialSystemState.Connected);
        // The server must have tied the name to the hero before the local data is deleted. After
        // that the name is the only thing that leads back to him.
        Listen(() => m_peer.FindOwner("Ann") == id);
        End();
        // Without its stored preferences the client starts like one on a new device, while the
        // social system still says "Ann".
        PlayerPreferences.DeleteAll();

        TitleScene.Build();
        Splash.Show().Begin();
        Listen(() => Person.Sees("OK") && !View.Binder.MenuSystem.InTransition);
        Assert.True(Person.Sees("ANN (TEST) ALERT"));
        Person.Click("OK");
        Listen(() => Player?.Id == id && !Splash.Instance.IsVisible);
    }

    [Fact]
    public void A_server_in_trouble_is_asked_on_while_the_player_reads_that_it_is()
    {
        // Only paths that end with "login" get the error 500. For others null lets the server
        // answer as usual.
        m_peer.Answer = static (path, _) => path.EndsWith("login") ? (500, Peer.MsgPack, MsgPackUtils.Serialize("out of order")) : null;
        App.Binder.AppContext.HardReset();
        Listen(() => Person.Sees("Retry"));
        // "Retry" is never clicked. After Escape the client has to go on asking by itself, and
        // gets in once the server answers again.
        Person.Press(Keys.Escape);
        m_peer.Answer = static (_, _) => null;
        Listen(() => Splash.Instance is { IsVisible: false });
        Assert.NotNull(Player);
    }

    [Fact]
    public void Who_has_an_older_game_is_told_once_and_plays_on()
    {
        GoHome();
        m_peer.Outgoing = static frame =>
        {
            // Marks each answer to a ping on its way out, also after "LATER" was clicked. So it is
            // the player's choice that keeps the question from coming back, not a server that
            // stopped saying it.
            if (frame.QueltBinaryMessage is PingResponse pong) pong.CriticalFeaturesDisabled = true;
            return [frame];
        };
        Listen(() => Person.Sees("LATER") && !View.Binder.MenuSystem.InTransition);
        Person.Click("LATER");
        Person.Wait(8);
        Assert.False(Person.Sees("LATER"));
    }

    [Fact]
    public void Who_comes_back_after_a_tournament_waits_for_its_result_but_not_for_ever()
    {
        GoHome();
        var rules = GlobalDynamicConfiguration.CreateDefault().Tournaments;
        // One less than the current number makes it a tournament that is already over, so the
        // player comes back to one whose result is due.
        var bucket = new TournamentBucketMetadata(1, 1, ConfigTournament.CurrentTournamentNumber(Game.DeviceTime.UtcDateTime) - 1, rules);
        m_peer.Accounts.Single().State.Player.Tournaments.CurrentTournamentInstance = new() { BucketMetadata = bucket };
        App.Binder.AppContext.HardReset();
        Listen(() => Person.Sees("Calculating tournament rewards..."));
        // The server sends no result, so after some time the client offers a way out. After the
        // restart it must not start waiting again.
        Listen(() => Person.Sees("Restart"));
        Person.Click("Restart");
        Listen(() => Splash.Instance.IsVisible);
        Listen(() => !Splash.Instance.IsVisible && View.Binder.NavHud.IsUndisturbed);
        Person.Wait(3);
        Assert.False(Person.Sees("Calculating tournament rewards..."));

        // The result may still come late. It carries the id of the same bucket and must be
        // celebrated although the waiting was given up.
        m_peer.Give(m_peer.Sessions.Single(), new SiCmdResolveTournament { LinkId = Guid.NewGuid(), BucketId = bucket.Id, Result = TournamentResolveResult.Success, FinalRanking = 3 });
        Listen(() => Person.Sees("TOURNAMENT COMPLETED!"));
    }

    [Fact]
    public void Whoever_gives_up_a_duel_can_have_his_revenge_and_who_runs_from_it_has_lost()
    {
        GoHome();
        // Written straight into the account on the server. The client learns of it only through
        // the reset that follows.
        var known = m_peer.Accounts.Single().State.Player;
        (known.Rumbles.Unlocked, known.Resources.ResourceAmounts[ResourceType.Gem], m_peer.HoldsEvents) = (true, 1000, true);
        App.Binder.AppContext.HardReset();
        Listen(static () => !Splash.Instance.IsVisible && View.Binder.NavHud.IsUndisturbed && Player.Rumbles.CurrentRumble?.CurrentOpponent != null);

        var rival = Player.Rumbles.CurrentRumble!.CurrentOpponent!.PlayerData.Id;
        RunShow.StartRun(Player.Rumbles.CurrentRumble.GetNode(1));
        Listen(static () => IsFighting);
        DungeonHud.OnForfeitButtonClicked();
        Listen(static () => Person.Sees("YES") && !View.Binder.MenuSystem.InTransition);
        Person.Click("YES");
        Listen(static () => Person.Sees("REMATCH") && !View.Binder.MenuSystem.InTransition);
        Person.Click("REMATCH");
        Listen(static () => IsFighting);
        // The rematch is against the same opponent. The duel given up counts as the one match so
        // far, and the running one is not counted yet.
        Assert.Equal((rival, 1), (Player.Rumbles.CurrentRumble.CurrentOpponent?.PlayerData.Id, Player.Rumbles.TotalMatchCount));

        App.Binder.AppContext.HardReset();
        Listen(static () => Splash.Instance.IsVisible);
        Listen(static () => !Splash.Instance.IsVisible);
        // Leaving in the middle of the rematch makes it the second match, with no victory, and the
        // dungeon is not taken up again.
        Assert.Equal((null, 2, 0), (GameLogic.Binder.GameState.ActiveDungeon, Player.Rumbles.TotalMatchCount, Player.Rumbles.TotalVictoryCount));
    }

    /// <summary>From the first dungeon to the map, and the server has heard of it.</summary>
    static void GoHome()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        // Waits until no command is unconfirmed, since the callers go on to change the account on
        // the server or its answers.
        Listen(static () => GameLogic.Binder.GameState.ActiveDungeon == null && Network.Binder.PersistentConnection.UnconfirmedCount == 0);
    }

    /// <summary>
    /// Also false when there is no dungeon at all.
    /// </summary>
    static bool IsFighting => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION };

    /// <summary>The server answers in its own time.</summary>
    static void Listen(Func<bool> isThere) => WaitFor(() =>
    {
        // Gives the server a little real time before each look. Without it the simulated time of
        // the client could run out while the server had hardly worked.
        Thread.Sleep(1);
        return isThere();
    });
}
