/*
 * Walks the Badlands by clicks and real fights, from the world tab to the end of a season. Both
 * tests begin with Open, which readies the hero and leaves the Badlands screen in view. A season
 * is ended by setting its EndTimeEpoch to the present server time, once during a fight and once
 * while the map is open.
 */
using Binder = View.Binder;

/// <summary>The road through the Badlands, from the world to a season's end.</summary>
public sealed class BadlandsTests : ScreenTests
{
    Badlands Badlands => Player.Badlands;
    /// <summary>
    /// Looked up anew at each use, so it follows whatever season the player is in at that moment.
    /// </summary>
    BadlandsInstance Season => Badlands.CurrentBadlandsInstance!;

    void Open()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Player.Characters.ActiveCharacter.Wear(power: 500);
        // Nobody comes here who has learnt nothing yet.
        foreach (var skill in Player.Characters.ActiveCharacter.Skills.Instances) skill.Level = 15;
        HeadlessPlayer.UseFreeSkills(Player.Characters.ActiveCharacter);
        Badlands.Unlocked = true;
        Person.Wait(3);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewBadlandsNotifier, false);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(0.5f);
        Person.Click("WORLD");
        Person.Click("BADLANDS");
        Person.Wait(1);
    }

    [Fact]
    public void The_player_finds_his_way_in_wins_and_is_led_on()
    {
        Open();
        Assert.True(PlayerPreferences.GetBool(PlayerPreferencesBoolKey.BadlandsFirstPageIntroduced));
        Person.Click("B_N1");
        Person.Click("ENTER");
        // After a moment the next place follows by itself.
        RealGame.Fight(() => Person.Sees(Loca.CeremonyBadlandsEndDescription));
        Person.Wait(8);
        Assert.Equal("B_N2", Player.ActiveDungeonSynced.Node.NodeId);
        RealGame.Fight(() => Person.Sees(Loca.CeremonyBadlandsEndDescription));
        Assert.Equal(2, Season.GetHighestCompletedNodeNumber());
        Person.Wait(1);
        Person.Click("LEAVE");
        Person.Wait(6);
        // Leaving after two victories leads back to the map, where the unlocking of the third
        // place must already have been shown.
        Assert.True(Binder.MenuContentResources.GetSharedResource<BadlandsMapContent>().Object.ActiveInHierarchy && !Season.GetNode(3).PendingUnlockCeremony_);
        Person.Click("B_N3");
        Person.Click("ENTER");
        RealGame.WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        // The season runs out while the third fight is on. The victory still counts, and the
        // banner of the ended season comes after it.
        Season.EndTimeEpoch = App.Binder.Time.ServerSynchronizedTime;
        RealGame.Fight(() => Person.Sees(Loca.BadlandsEndedBannerTitle(Season.BadlandsNumber).ToUpperLoca()));
        Assert.Equal(3, Season.GetHighestCompletedNodeNumber());
    }

    [Fact]
    public void Milestones_are_claimed_and_the_season_ends_before_the_players_eyes()
    {
        Open();
        // Six places count as won without a fight, which is enough for the milestone at 5 but
        // leaves the next ones closed.
        Season.CompletedNodeNumbers.AddRange(Enumerable.Range(1, 6));
        Person.Wait(1);
        Person.Click("icon_mini_milestone");
        Person.Click("CLAIM");
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        // The milestone at 5 was claimed, once, and paid ten tokens.
        Assert.Equal((5, 10), (Assert.Single(Badlands.ClaimedMilestoneRewards), Player.Resources.GetResourceAmount(ResourceType.Token)));
        Person.Click("Close");

        // Kept beforehand, since Season may be another one or none after the end.
        var number = Season.BadlandsNumber;
        Season.EndTimeEpoch = App.Binder.Time.ServerSynchronizedTime;
        Person.Wait(3);
        Assert.True(Person.Sees(Loca.BadlandsEndedBannerTitle(number).ToUpperLoca()));
        Person.Press(Keys.Escape);
        Person.Wait(1);
        // The finish is stored under the old number, with the sixth place as the highest and a
        // rank given.
        Assert.True(Badlands.TryGetFinish(number, out var finish) && finish.HighestNode == 6 && finish.PlayerRank > 0);
        Assert.Equal(MapMenuContent.TAB_WORLD, Binder.MenuContentResources.GetSharedResource<MapMenuContent>().GetActiveTabIdx());
    }
}
