/*
 * Drives the whole game from the splash through the first dungeon, the map, restarts and
 * unreadable or unwritable saves, mostly by clicking what a player sees. The constructor begins a
 * game for each test. Many tests use KnowFirstDungeon to get past the tutorial, Enter to set out,
 * Fight to play until a condition holds, and Restart to see what was kept. The static properties
 * look up the current player, run and map at each use, so they follow a restart, while objects
 * kept in locals belong to the game before it.
 */
using Network;
using static RealGame;

/// <summary>The real game, from its splash on.</summary>
public sealed class StartTests
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static ActiveDungeon Run => GameLogic.Binder.GameState.ActiveDungeon;
    static NavHud NavHud => View.Binder.NavHud;
    /// <summary>
    /// False without a run, and also while the transition still covers the screen, so a test that
    /// waits for this can click at once.
    /// </summary>
    static bool IsFighting => Run is { CurrentGameplayState: GameplayState.ACTION } && !View.Binder.ScreenTransitionEffect.IsCovering;

    public StartTests() => Begin();

    [Fact]
    public void A_newcomer_stands_in_his_first_dungeon_and_goes_on_with_it_until_it_opens_the_map()
    {
        WaitFor(() => IsFighting);
        Assert.Equal((true, false), (Run.IsTutorialDungeon, Person.Sees("Forfeit")));
        // The id survives the restart below only if the same player is loaded, not a fresh
        // newcomer.
        var id = Player.Id;
        Restart();
        WaitFor(() => IsFighting);
        Fight(until: () => IsFighting && Run.Floor == 2);
        Person.Wait(1);
        Person.Click("Hero");
        Person.Wait(0.5f);
        // In the first dungeon the map is not open yet: the click must leave the hero tab in place
        // and the run in action.
        Person.Click("Map");
        Assert.Equal((id, true, GameplayState.ACTION), (Player.Id, NavHud.IsOpenOnTab(View.NavHud.TAB_IDX_HERO), Run.CurrentGameplayState));
        Person.Click("Battle");
        Person.Wait(0.5f);
        Assert.False(NavHud.IsVisible);

        Fight(until: () => IsFighting && Run.Floor == 3);
        Assert.Equal(2, Player.Rank);
        Fight(until: () => NavHud.IsUndisturbed);
        Enter("C_D1_A1_N1");
        WaitFor(() => Person.Sees("FLOOR 1"));
        // Restarted in the middle of floor 1, the game must go back into the same node and not to
        // the map.
        Restart();
        WaitFor(() => IsFighting);
        Assert.Equal("C_D1_A1_N1", Run.Node.NodeId);

        App.Binder.EventBus.RestartRequested();
        // The splash has to be seen first. The old run is still fighting when the restart is
        // requested, so waiting for a fight alone could succeed too early.
        WaitFor(() => Splash.Instance.IsVisible);
        WaitFor(() => !Splash.Instance.IsVisible && IsFighting);
    }

    [Fact]
    public void A_developer_is_asked_once_where_he_plays()
    {
        ConfigApp.IsForDevelopers = true;
        // Without a stored choice, and after the new initialization, the game has to ask. The game
        // begun by the constructor is stopped before the title is built again.
        PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.DevServerId);
        ServerSelection.Initialize(null);
        Game.Stop();
        TitleScene.Build();
        Splash.Show().Begin();
        WaitFor(() => Person.Sees("LOCALHOST"));
        // Enter accepts the choice that is already selected, which the check below shows to be the
        // offline one.
        Person.Press(Keys.Enter);
        WaitFor(() => IsFighting);
        // Initializing again reads the stored choice, as a later start would; now nothing needs to
        // be asked.
        ServerSelection.Initialize(null);
        Assert.Equal((false, true), (ServerSelection.MustAsk, ServerSelection.OfflineSelected));
    }

    [Fact]
    public void Who_sets_out_from_the_map_comes_back_to_it_and_finds_the_next_place_open()
    {
        KnowFirstDungeon();
        // A locked place still opens its popup, but offers no way in.
        Person.Click("C_D1_A1_N2");
        Assert.True(Person.Sees("LOCKED") && !Person.Sees("ENTER"));
        Person.Click("Close");
        Enter("C_D1_A1_N1");
        Fight(until: () => NavHud.IsUndisturbed);

        Person.Wait(1);
        Person.Click("C_D1_A1_N2");
        Assert.True(Person.Sees("SHABBY FORT 2") && Person.Sees("ENTER"));
        Person.Click("Close");
        Person.Click("C_D1_A1_N1");
        // Counted just before the automatic win, which costs 3 keys and pays its rewards without a
        // run of its own.
        var keys = Player.Resources.GetResourceAmount(ResourceType.Key);
        Person.Click("AUTO-WIN");
        Fight(until: () => NavHud.IsUndisturbed && Player.Rewards.UnclaimedRewards.Count == 0);
        Assert.Equal(keys - 3, Player.Resources.GetResourceAmount(ResourceType.Key));

        // Unlocked directly, which saves winning the second place first. This one brings a
        // companion, so CONTINUE comes before ENTER.
        Player.CampaignV2.GetNode("C_D1_A1_N3")!.Locked = false;
        Person.Click("C_D1_A1_N3");
        Person.Click("CONTINUE");
        Person.Click("ENTER");
        WaitFor(() => IsFighting);
        Assert.Single(Run.PlayerCompanionData);

        // Over the fight he looks at the map, and goes back to it.
        var run = Run;
        Person.Wait(1);
        Person.Click("Hero");
        Person.Wait(0.5f);
        Person.Click("Map");
        Person.Wait(0.5f);
        Person.Click("C_D1_A1_N3");
        Person.Click("CONTINUE");
        Person.Wait(1);
        // The same run object shows that CONTINUE on the place being played only closes the map
        // and does not start it anew.
        Assert.Equal((run, false), (Run, NavHud.IsVisible));
    }

    [Theory]
    [InlineData("locked")]
    [InlineData("fails to load")]
    [InlineData("fails to begin")]
    public void A_place_that_does_not_open_leads_back_to_the_map(string place)
    {
        KnowFirstDungeon();
        var events = GameLogic.Binder.EventBus;
        // The exception is thrown from inside the game's own event, so loading or beginning breaks
        // off at that point. For the locked place no handler is needed.
        if (place == "fails to load") events.OnGameplayLoadingStarted += Fail;
        if (place == "fails to begin") events.OnGameplayStarted += Fail;
        RunShow.StartRun(Player.CampaignV2.GetNode(place == "locked" ? "C_D1_A1_N2" : "C_D1_A1_N1")!);
        Person.Wait(5);
        Assert.Equal((null, true), (Run, NavHud.IsUndisturbed));

        // The handlers must come off before the second attempt, or it would fail like the first.
        // That attempt shows that the failure left nothing behind that blocks a new run.
        events.OnGameplayLoadingStarted -= Fail;
        events.OnGameplayStarted -= Fail;
        Faults.Take();
        RunShow.StartRun(Player.CampaignV2.GetNode("C_D1_A1_N1")!);
        WaitFor(() => IsFighting);

        // A named function and not a lambda, so that the handler removed is equal to the one
        // added.
        static void Fail(ActiveDungeon dungeon) => throw new InvalidOperationException("A floor that fails");
    }

    [Fact]
    public void Who_gives_up_while_his_hero_falls_is_asked_nothing_more_and_a_won_place_begins_anew()
    {
        KnowFirstDungeon();
        var node = Player.CampaignV2.GetNode("C_D1_A1_N1")!;
        // Makes the place look completely won. Entering it must then begin at floor 1 and clear
        // the marks of all its floors.
        foreach (var floor in node.FloorInstances) floor.Completed = true;
        node.CompletionCount = 1;
        Enter(node.NodeId);
        Assert.Equal((1, 0), (Run.Floor, node.FloorInstances.Count(floor => floor.Completed)));

        GameLogic.Binder.DeathSystem.KillCharacter(Run.PlayerCharacter, null, critted: false, instantDestruction: false, DamageSource.NONE);
        // The forfeit is clicked while the game offers a revival, so the question about giving up
        // meets a run that is already ending.
        WaitFor(() => Run.CurrentGameplayState == GameplayState.REVIVAL);
        Person.Click("Forfeit");
        Person.Wait(0.5f);
        Person.Click("YES");
        WaitFor(() => Run == null);
        // Another end is queued when there is no run left. The map must still come up, and the
        // place must open again at normal speed.
        GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        WaitFor(() => NavHud.IsUndisturbed);
        Enter(node.NodeId);
        Assert.Equal(TimeSystem.DEFAULT_TIMESCALE, Time.Scale);
    }

    [Fact]
    public void What_is_still_open_when_a_run_ends_slows_nothing_down_on_the_map()
    {
        KnowFirstDungeon();
        Enter("C_D1_A1_N1");
        Person.Click("Forfeit");
        Person.Click("YES");
        // Opened between giving up and the arrival of the map, so the menu outlives the run that
        // it was opened over.
        View.Binder.MenuSystem.TransitionToMenu(MenuType.CustomPopupMenu, MenuContentType.PreferencesPopupContent);
        WaitFor(() => NavHud.IsVisible && !View.Binder.ScreenTransitionEffect.IsCovering);
        Assert.Equal(1, View.Binder.MenuSystem.GetActiveMenuStackSize());
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        // The time scale is checked after the menu is closed, because one left slowed by it would
        // slow the map too.
        Assert.Equal((true, TimeSystem.DEFAULT_TIMESCALE), (NavHud.IsUndisturbed, Time.Scale));
    }

    [Fact]
    public void A_boss_chest_is_given_once_even_when_the_game_is_closed_over_it()
    {
        KnowFirstDungeon();
        Enter("C_D1_A1_N1");
        Fight(until: () => Person.Sees("TAP TO OPEN"));
        Assert.Equal(GameplayState.END_CEREMONY, Run.CurrentGameplayState);
        // Single makes sure that there is one reward only. The id of its item is kept to count
        // copies in the inventory after the restarts.
        var item = Player.Rewards.UnclaimedRewards.Single().Contents.First(entry => entry.Category == RewardCategory.Item).Id;
        Restart();
        WaitFor(() => Person.Sees("TAP TO OPEN"));
        // The chest comes back after a restart before it was opened, and its item must not have
        // been handed out yet.
        Assert.Equal(0, CountOf(item));
        Person.Wait(1);
        Person.Click("TAP TO OPEN");
        Person.Wait(1);
        Assert.True(Person.Sees(App.Binder.StaticConfig.ItemDatabase.GetEntry(item).NameLoca.ToUpperInvariant()));
        // Now the restart falls after the opening but before the ceremony is over. The item must
        // be there once and the chest must not return.
        Restart();
        WaitFor(() => NavHud.IsUndisturbed);
        Person.Wait(1);
        Assert.Equal((1, 0), (CountOf(item), Player.Rewards.UnclaimedRewards.Count));

        // Reads the player at each call, so it counts in the inventory that was loaded by the
        // latest restart.
        static int CountOf(string id) => Player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count(one => one.ItemId == id);
    }

    [Fact]
    public void Who_lost_his_save_is_told()
    {
        // The game is told to quit and stopped first, so that it cannot write a good save over the
        // torn one.
        Host.TellQuit();
        Game.Stop();
        Forget();
        // These bytes are no profile, so the next start finds a file that it cannot read, which is
        // a different case from finding none.
        Files.Write(ConfigApp.LocalPlayerProfileFile(0), "torn"u8);
        Start();
        // A menu that is still moving is not ready for the click, so the end of its transition is
        // awaited too.
        WaitFor(() => Person.Sees(Loca.SaveUnreadable) && !View.Binder.MenuSystem.InTransition);
        Person.Click("OK");
        WaitFor(() => IsFighting);
    }

    [Fact]
    public void Where_nothing_can_be_written_a_newcomer_plays_and_is_told_once_that_nothing_is_kept()
    {
        Host.TellQuit();
        Game.Stop();
        var folder = Files.Folder;
        // An empty file takes the name of a folder. A path that leads through it cannot be
        // created, so writing fails there.
        Files.Write("no folder", []);
        Files.Folder = Path.Combine(folder, "no folder", "saves");
        AesEncryptor.Reload();
        try
        {
            Start();
            WaitFor(() => Person.Sees(Loca.SaveFailed(Files.Folder)) && !View.Binder.MenuSystem.InTransition);
            Person.Click("OK");
            // Forty seconds of play give saving time to fail again; the message must not come
            // back, and the game must go on.
            Person.Wait(40);
            Assert.Equal((true, false), (IsFighting, Person.Sees(Loca.SaveFailed(Files.Folder))));
            Host.TellQuit();
            Assert.True(PlayerLoader.IsFailing);
        }
        finally
        {
            // The folder is static and would stay broken for later tests. The game is stopped
            // before it is put back, so that nothing of this run is written there, and the
            // encryptor is reloaded to match the old folder.
            Game.Stop();
            Files.Folder = folder;
            AesEncryptor.Reload();
            Faults.Take();
        }
    }

    [Fact]
    public void What_the_player_sets_counts_at_once_and_after_the_next_start()
    {
        try
        {
            WaitFor(() => IsFighting);
            Person.Click("Settings");
            Person.Click("Music switch");
            var slider = View.Binder.MenuContentResources.GetSharedResource<PreferencesPopupContent>().Object.GetAllInChildren<Slider>().First();
            // Dragging 400 to the left goes past the end of the slider, so the volume must stop at
            // 0.
            Person.Drag(slider, -400, 0);
            Assert.Equal(0, GameMixer.Music.Volume);
            // A press in the middle with almost no movement sets the slider to half, the 0.5 that
            // is expected after the restart.
            Person.Drag(slider, 0, 1);
            Person.Click("›");
            Person.Click("AUTOSELL");
            Person.Click("Rare (Non-Mint)");
            Person.Click("Close");
            Person.Wait(0.5f);
            // Confirming restarts the game, so the splash must appear and go before the settings
            // are read again.
            Person.Click("OK");
            WaitFor(() => Splash.Instance.IsVisible);
            WaitFor(() => !Splash.Instance.IsVisible);

            // Drops what is in memory, so the values below come from what was really stored.
            SettingsStore.Reload();
            Assert.Equal([ItemRarity.Rare], Player.Preferences.ItemAutoSellEnabled);
            Assert.Equal((false, 0.5f, "es-ES"), (PlayerPreferences.GetBool(PlayerPreferencesBoolKey.MusicEnabled), DesktopSettings.MusicVolume, App.Binder.LocaSystem.ActiveLanguage));
            Person.Click("Settings");
            Assert.True(Person.Sees("AJUSTES"));
            Person.Click("Close");
            WaitFor(() => IsFighting);
            Assert.Equal(TimeSystem.DEFAULT_TIMESCALE, Time.Scale);
        }
        finally
        {
            // Preferences outlive a test, so they are deleted and the default sound and display
            // settings applied, even when an assertion has failed.
            PlayerPreferences.DeleteAll();
            DesktopSettings.Apply();
        }
    }

    [Fact]
    public void Who_comes_back_after_weeks_is_told_what_has_ended_and_loses_nothing()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        (Player.Rumbles.Unlocked, Player.Conquests.Unlocked) = (true, true);
        Person.Wait(4);
        // Fetched before the restart, to be changed in place: five victories and an end time of 1,
        // long past, make a finished season with a milestone still unclaimed.
        var (season, week) = (Player.Rumbles.CurrentRumble!, Player.Conquests.CurrentConquestWeekly!);
        (season.Joined, season.VictoryCount, season.EndTimeEpoch) = (true, 5, 1);
        (Player.Conquests.CurrentConquest!.EndTimeEpoch, week.NumUniqueNodeCompletions) = (1, 6);
        // One week back makes the weekly progress belong to a week that is over, so its 6
        // completions must not appear in the new one.
        week.ConquestWeeklyNumber--;
        var marks = Player.Resources.GetResourceAmount(ResourceType.EpicMark);
        Restart();
        WaitFor(() => Person.Sees("RUMBLE COMPLETED!"));
        Assert.Contains(Player.Rewards.UnclaimedRewards, static reward => reward.Source == RewardSourceType.RumbleMilestone);
        Person.Wait(1);
        Person.Click("Close");
        Fight(until: () => NavHud.IsUndisturbed && Player.Rewards.UnclaimedRewards.Count == 0);
        // The ended modes have paid 600 marks in all, and the new week starts from zero.
        Assert.Equal((marks + 600, 0), (Player.Resources.GetResourceAmount(ResourceType.EpicMark), Player.Conquests.CurrentConquestWeekly!.NumUniqueNodeCompletions));
    }

    [Fact]
    public void Whose_companion_is_gone_stands_before_the_map()
    {
        KnowFirstDungeon();
        var place = Player.CampaignV2.Acts.SelectMany(static act => act.Nodes).First(static node => node.IsCompanionNode());
        place.Locked = false;
        RunShow.StartRun(place, Network.NetworkUtils.FindCompanion(place));
        WaitFor(() => IsFighting);
        // The run is still kept, but the data of its companion is gone, so it cannot be resumed.
        // The game must drop it and show the map.
        GameLogic.Binder.GameState.PlayerState.ServerControlledState.NodeCompanionData.Clear();
        Restart();
        WaitFor(() => NavHud.IsUndisturbed);
        Assert.Null(Player.ActiveDungeonSynced);
    }

    /// <summary>
    /// Leaves a player before the map who has the first dungeon behind him, without playing it.
    /// Objects fetched before the call belong to the game that it restarts.
    /// </summary>
    static void KnowFirstDungeon()
    {
        WaitFor(() => IsFighting);
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        // Without this the restart would resume the running tutorial dungeon instead of showing
        // the map.
        Player.ActiveDungeonSynced = null!;
        Restart();
        WaitFor(() => NavHud.IsUndisturbed);
    }

    /// <summary>
    /// Needs the map in view and an unlocked place whose popup has ENTER. It returns when the fight
    /// is on and no menu is open.
    /// </summary>
    static void Enter(string place)
    {
        Person.Click(place);
        Person.Click("ENTER");
        // Esc has nothing to ask while the place still opens.
        WaitFor(() => View.Binder.ScreenTransitionEffect.IsCovering);
        // Pressed while the transition covers the screen. If it were taken as a wish to leave, a
        // menu would be open at the check below.
        Person.Press(Keys.Escape);
        WaitFor(() => IsFighting);
        Assert.Null(View.Binder.MenuSystem.GetTopmostActiveMenu());
    }
}
