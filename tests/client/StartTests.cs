using Engine;
using View;
using static RealGame;

/// <summary>The real game, from its splash on.</summary>
public sealed class StartTests : IDisposable
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static ActiveDungeon Run => GameLogic.Binder.GameState.ActiveDungeon;

    public StartTests()
    {
        Forget();
        Screen.Resize(540, 960);
        Start();
    }

    public void Dispose()
    {
        Game.Stop();
        Input.Reset();
        Forget();
    }

    [Fact]
    public void Who_gives_up_and_closes_the_game_finds_it_again_the_next_day()
    {
        Fight("FIGHT");
        Assert.False(Person.Sees("FIGHT"));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Person.Click("YES");
        WaitFor(() => Person.Sees("FIGHT"));
        Assert.Null(Run);

        var id = Player.Id;
        Restart();
        Assert.Equal(id, Player.Id);
    }

    [Fact]
    public void A_won_dungeon_opens_the_next_and_who_closes_the_game_in_a_fight_goes_on_with_it()
    {
        Fight("FIGHT");
        GameLogic.Binder.GameLogicContext.Object.Get<RunDirector>()!.IsPlayed = false;
        WaitFor(() => Person.Sees("VICTORY") && !View.Binder.ScreenTransitionEffect.Opaque);
        Person.Press(Keys.Enter);

        Assert.True(Person.Sees("Shabby Fort 1"));
        Assert.True(Person.Sees(StringHelpers.ThousandSeparated(Player.Resources.GetResourceAmount(ResourceType.Coin))));
        Fight("FIGHT");
        Restart();
        Fight("CONTINUE");
        Assert.Equal("C_D1_A1_N1", Run.Node.NodeId);

        App.Binder.EventBus.RestartRequested();
        WaitFor(() => Splash.Instance.IsVisible);
        WaitFor(() => !Splash.Instance.IsVisible);
        Fight("CONTINUE");
    }

    [Fact]
    public void Who_sets_out_from_the_map_comes_back_to_it_and_finds_the_next_place_open()
    {
        Assert.False(Person.Sees("Map"));
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Restart();
        Person.Click("Map");
        Person.Click("C_D1_A1_N2");
        Assert.True(Person.Sees("LOCKED") && !Person.Sees("ENTER"));
        Person.Click("Close");
        Person.Click("C_D1_A1_N1");
        Fight("ENTER");
        GameLogic.Binder.GameLogicContext.Object.Get<RunDirector>()!.IsPlayed = false;
        WaitFor(() => Person.Sees("VICTORY") && !View.Binder.ScreenTransitionEffect.Opaque);
        Person.Press(Keys.Escape);
        Person.Wait(1.5f);

        Person.Click("C_D1_A1_N2");
        Assert.True(Person.Sees("SHABBY FORT 2") && Person.Sees("ENTER"));
        Person.Click("Close");
        Person.Click("C_D1_A1_N1");
        var keys = Player.Resources.GetResourceAmount(ResourceType.Key);
        var worn = Worn();
        Person.Click("AUTO-WIN");
        Person.Wait(1);
        Assert.Equal(worn, Worn());
        Assert.True(Person.Sees("VICTORY"));
        Assert.Equal((keys - 3, 0), (Player.Resources.GetResourceAmount(ResourceType.Key), Player.Rewards.UnclaimedRewards.Count));

        Person.Click("Continue");
        Player.CampaignV2.GetNode("C_D1_A1_N3")!.Locked = false;
        Person.Click("C_D1_A1_N3");
        Person.Click("CONTINUE");
        Fight("ENTER");
        Assert.Single(Run.PlayerCompanionData);

        static List<ItemInstance?> Worn() => [.. Player.Characters.ActiveCharacter.ItemInventory.ItemSlots.Select(slot => slot.ItemInstance)];
    }

    [Fact]
    public void Who_gives_up_while_his_hero_falls_is_asked_nothing_more_and_a_won_place_begins_anew()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Restart();
        var node = Player.CampaignV2.GetNode("C_D1_A1_N1")!;
        foreach (var floor in node.FloorInstances) floor.Completed = true;
        node.CompletionCount = 1;
        Person.Click("Map");
        Person.Click(node.NodeId);
        Fight("ENTER");
        Assert.Equal((1, 0), (Run.Floor, node.FloorInstances.Count(floor => floor.Completed)));

        WaitFor(() => !View.Binder.ScreenTransitionEffect.Opaque);
        GameLogic.Binder.DeathSystem.KillCharacter(Run.PlayerCharacter, null, critted: false, instantDestruction: false, DamageSource.NONE);
        WaitFor(() => Run.CurrentGameplayState == GameplayState.REVIVAL);
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Person.Click("YES");
        Person.Wait(5);
        Assert.Null(Run);
    }

    [Fact]
    public void A_boss_chest_waits_at_home_and_is_given_once_even_when_the_game_is_closed_over_it()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Restart();
        Fight("FIGHT");
        var director = GameLogic.Binder.GameLogicContext.Object.Get<RunDirector>()!;
        director.IsPlayed = false;
        WaitFor(() => Run?.CurrentGameplayState == GameplayState.END_CEREMONY);
        director.IsPlayed = true;
        WaitFor(() => Run?.ActiveDungeonSynced.Floor == 2 && Run.CurrentGameplayState == GameplayState.ACTION);
        var reward = Player.Rewards.UnclaimedRewards.Single();
        var item = reward.Contents.First(entry => entry.Category == RewardCategory.Item).Id;
        Assert.Equal(0, CountOf(item));

        Restart();
        WaitFor(() => Person.Sees("TAP TO OPEN"));
        Assert.Equal(0, CountOf(item));
        Person.Wait(1);
        Person.Click("TAP TO OPEN");
        Assert.True(Person.Sees(App.Binder.StaticConfig.ItemDatabase.GetEntry(item).NameLoca.ToUpperInvariant()));
        Restart();
        Person.Wait(1);
        Assert.True(Person.Sees("CONTINUE"));
        Assert.Equal((1, 0), (CountOf(item), Player.Rewards.UnclaimedRewards.Count));

        Person.Click("Settings");
        Player.Rewards.UnclaimedRewards.Add(new() { Source = RewardSourceType.IapPurchase, CurrentState = RewardState.Unlocked, Contents = [new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 77 }] });
        Person.Click("Close");
        Person.Wait(1);
        Assert.True(Person.Sees("+77"));

        static int CountOf(string id) => Player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count(one => one.ItemId == id);
    }

    [Fact]
    public void Who_lost_his_save_is_told()
    {
        Host.TellQuit();
        Game.Stop();
        Files.Write(ConfigApp.LocalPlayerProfileFile(0), "torn"u8);
        Start();
        WaitFor(() => Person.Sees(Loca.SaveUnreadable));
        Person.Click("OK");

        Assert.True(Person.Sees("FIGHT"));
    }

    [Fact]
    public void What_the_player_sets_counts_at_once_and_after_the_next_start()
    {
        var translation = ContentFile.PathOf("Loca/de.json");
        File.WriteAllText(translation, """{ "SettingsTitle": "Einstellungen" }""");
        try
        {
            Fight("FIGHT");
            WaitFor(() => !View.Binder.ScreenTransitionEffect.Opaque);
            Person.Wait(0.5f);
            Person.Click("Settings");
            Person.Click("Music switch");
            var slider = View.Binder.MenuContentResources.GetSharedResource<PreferencesPopupContent>().Object.GetAllInChildren<Slider>().First();
            Person.Drag(slider, -400, 0);
            Assert.Equal(0, GameMixer.Music.Volume);
            Person.Drag(slider, 0, 1);
            Person.Click("›");
            Person.Click("AUTOSELL");
            Person.Click("Rare (Non-Mint)");
            Person.Click("Close");
            Person.Wait(0.5f);
            Person.Click("OK");
            WaitFor(() => Splash.Instance.IsVisible);
            WaitFor(() => !Splash.Instance.IsVisible);

            SettingsStore.Reload();
            Assert.Equal([ItemRarity.Rare], Player.Preferences.ItemAutoSellEnabled);
            Assert.Equal((false, 0.5f, "de"), (PlayerPreferences.GetBool(PlayerPreferencesBoolKey.MusicEnabled), DesktopSettings.MusicVolume, App.Binder.LocaSystem.ActiveLanguage));
            Person.Click("Settings");
            Assert.True(Person.Sees("EINSTELLUNGEN"));
            Person.Click("Close");
            Fight("FIGHT");
            Person.Wait(0.5f);
            Assert.Equal(TimeSystem.DEFAULT_TIMESCALE, Time.Scale);
        }
        finally
        {
            File.Delete(translation);
            PlayerPreferences.DeleteAll();
            DesktopSettings.Apply();
            ConfigLoca.ActiveDict = ConfigLoca.DefaultEnglishDict;
        }
    }

    static void Fight(string button)
    {
        Person.Click(button);
        WaitFor(() => Run?.CurrentGameplayState == GameplayState.ACTION);
    }
}
