/*
 * Takes a player through a stronghold, from the notifier on the map to the rewards after the event
 * has ended. The tests begin with Open, which unlocks the event and walks to its map, and then go
 * on by clicks and key presses. Where playing would take too long, they write progress, resources
 * or end time straight into the state; after node numbers are changed, RefreshNodeCache has to
 * follow. RealGame.Fight and RealGame.WaitFor are given the condition that the test needs before
 * it goes on.
 */
using Binder = View.Binder;

/// <summary>A stronghold as somebody without a guild goes through it.</summary>
public sealed class StrongholdTests : ScreenTests
{
    /// <summary>
    /// Looked up anew on each use, so after one stronghold has ended it yields the next. Values of
    /// the old one must be saved beforehand.
    /// </summary>
    StrongholdInstance Stronghold => Player.Strongholds.CurrentStronghold!;

    /// <param name="start">The last place that is open from the beginning.</param>
    void Open(int start = 0)
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Player.Strongholds.Unlocked = true;
        // With no stronghold announced yet, the map tab must show "1"; opening the event through
        // NEW EVENT must clear it.
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.HighestAnnouncedStrongholdNumber, 0);
        // Raises the power of what is worn; empty slots are skipped.
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = 500;
        Person.Wait(3);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(0.5f);
        Assert.Equal("1", Binder.NavHud.TabButtons[NavHud.TAB_IDX_MAP].Notifier);
        Person.Click("WORLD");
        Person.Click("NEW EVENT");
        Person.Wait(1);
        Assert.Null(Binder.NavHud.TabButtons[NavHud.TAB_IDX_MAP].Notifier);
        Stronghold.HighestAutoUnlockedNodeNumber = start;
        // The open places were changed behind the cache's back, so it is rebuilt before the map is
        // opened.
        Stronghold.RefreshNodeCache();
        Person.Click("StrongholdMapContent");
        Person.Wait(2);
    }

    /// <summary>
    /// The next place is the one after the last open one: start 0 leads to Stro_N1, start 60 to
    /// Stro_N61.
    /// </summary>
    [Theory]
    [InlineData(0, "Stro_N1")]
    [InlineData(60, "Stro_N61")]
    public void The_map_opens_where_the_player_goes_on(int start, string next)
    {
        Open(start);
        Person.Click(next);
        Person.Wait(0.5f);
        Assert.True(Person.Sees("ENTER"));
    }

    [Fact]
    public void Who_holds_a_place_goes_on_to_the_next_and_comes_back_to_the_map()
    {
        Open();
        Assert.True(Person.Sees("0/14") && Person.Sees("Level 1"));
        Person.Press(Keys.Enter);
        Person.Wait(0.5f);
        Person.Click("ENTER");
        RealGame.Fight(() => Person.Sees("Stronghold node completed!"));
        Assert.Equal([1], Stronghold.CompletedNodeNumbers);
        Person.Wait(2);
        Assert.True(Person.Sees("Milestone reward") && Person.Sees("1/14"));
        Person.Click("LEAVE");
        // "1/14" was already visible on the reward screen, so the text alone would not prove the
        // return; the dungeon must be gone as well.
        RealGame.WaitFor(() => Person.Sees("1/14") && GameLogic.Binder.GameState.ActiveDungeon == null);
    }

    [Fact]
    public void When_it_ends_unseen_the_player_goes_on_whatever_he_looks_at()
    {
        Open();
        Person.Click("Stro_N1");
        // An end time of 1 lies far in the past, so the event is over while its map is still open.
        Stronghold.EndTimeEpoch = 1;
        Person.Wait(4);
        Person.Click("Hero");
        Assert.True(Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_HERO) && Binder.InputSystem.InputEnabled);
    }

    [Fact]
    public void Cores_raise_the_towers_and_teach_them_what_the_player_chooses()
    {
        Open();
        // Six cores pay for exactly the three upgrades below; the fourth attempt must fail for
        // want of resources.
        Player.Resources.ResourceAmounts[ResourceType.TowerCore] = 6;
        Person.Click("Tower");
        Person.Wait(0.5f);
        for (var upgrade = 1; upgrade <= 2; upgrade++)
        {
            Person.Click("UPGRADE TOWER");
            Person.Wait(0.5f);
            Assert.True(Person.Sees("LEVEL UP") && Person.Sees($"Level {upgrade + 1}"));
            Person.Wait(2);
            Person.Press(Keys.Escape);
            Person.Wait(0.5f);
        }
        // The third upgrade reaches a milestone: instead of LEVEL UP it offers a reward to claim.
        Person.Click("UPGRADE TOWER");
        Person.Wait(0.5f);
        Assert.False(Person.Sees("LEVEL UP"));
        Person.Click("CLAIM");
        Person.Wait(1);
        // Asks the claiming command itself for the choices, so the test knows the ability behind
        // the second one and can click it by name.
        var choices = CmdClaimStrongholdTowerUpgradeMilestoneReward.GetBlueprintChoices(Stronghold, App.Binder.DynamicConfig.Stronghold.TowerUpgradeMilestoneRewards[0], Player, App.Binder.StaticConfig, App.Binder.DynamicConfig)!;
        var chosen = ((RewardBlueprintFixedTowerAbility)choices[1]).TowerAbilityType;
        Person.Click(ConfigTowerAbilities.GetTemplate(chosen).NameLoca);
        Person.Wait(0.5f);
        Person.Click("CHOOSE");
        RealGame.Fight(() => !Binder.MenuSystem.InTransition && Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.StrongholdTowerPopupContent);
        Assert.Equal([chosen], Stronghold.ClaimedTowerAbilities);

        Person.Click("UPGRADE TOWER");
        Person.Wait(0.5f);
        // The count stays at 3 and the popup for missing resources opens. One Escape closes that
        // popup, the next one the tower's.
        Assert.Equal((3, true), (Stronghold.TowerUpgradeCount, Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.OutOfResourcesPopupContent)));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Assert.True(Binder.NavHud.IsUndisturbed && Person.Sees("Level 3"));
    }

    [Fact]
    public void When_it_ends_in_a_fight_the_milestones_pay_at_home_and_the_next_one_begins_farther_up()
    {
        Open();
        // Saved before the end, because Stronghold refers to the next event by the time of the
        // assertions.
        var (number, tokens) = (Stronghold.StrongholdNumber, Player.Resources.GetResourceAmount(ResourceType.Token));
        Stronghold.CompletedNodeNumbers.UnionWith(Enumerable.Range(1, 40));
        Stronghold.RefreshNodeCache();
        RunShow.StartRun(Stronghold.GetNode(41));
        RealGame.WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        // EndTimeEpoch counts seconds and SyncTime takes milliseconds, hence the factor 1000. The
        // clock lands 60 seconds after the end, in the middle of the fight.
        App.Binder.Time.SyncTime((Stronghold.EndTimeEpoch + 60) * 1000);
        RealGame.Fight(() => Person.Sees("STRONGHOLD COMPLETED!"));
        RealGame.Fight(() => Binder.NavHud.IsUndisturbed && Player.Rewards.UnclaimedRewards.Count == 0 && Player.Strongholds.CurrentStronghold != null);
        Assert.Equal((number, 40), (Player.Strongholds.StrongholdFinishData.Single().StrongholdNumber, Player.Strongholds.StrongholdFinishData.Single().HighestNode));
        // Forty places held bring 20 tokens and let the next stronghold begin with 20 places
        // already open.
        Assert.Equal((tokens + 20, 20), (Player.Resources.GetResourceAmount(ResourceType.Token), Stronghold.HighestAutoUnlockedNodeNumber));
        Assert.Equal(MapMenuContent.TAB_WORLD, Binder.MenuContentResources.GetSharedResource<MapMenuContent>().GetActiveTabIdx());
    }
}
