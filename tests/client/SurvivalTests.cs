/*
 * Follows the boss hunts from the world map through victory, defeat and bought entries to the end
 * of the event. Open unlocks the event and walks to its screen, and the tests go on from there.
 * Entries, gems and end time are written straight into the player's state to reach rare situations
 * quickly, followed by a wait in which the screen can catch up. The results are checked both on
 * the screen and in the state.
 */
using Binder = View.Binder;

/// <summary>The road of a boss hunter, from the world to the end of the event.</summary>
public sealed class SurvivalTests : ScreenTests
{
    /// <summary>
    /// Refers to whichever event is current, so a value needed after its end has to be saved first.
    /// </summary>
    SurvivalInstance Hunt => Player.Survivals.CurrentSurvival!;

    void Open()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Player.Survivals.Unlocked = true;
        Person.Wait(3);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewSurvivalNotifier, false);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(0.5f);
        Person.Click("WORLD");
        Person.Click("BossSurvivalMapContent");
        Person.Wait(1);
    }

    [Fact]
    public void Each_hunt_counts_and_earns_a_box()
    {
        Open();
        Assert.True(Person.Sees("KING JINXSSON") && Person.Sees(Loca.SurvivorTitleChancesTitle(5)));
        Person.Click("PLAY");
        RealGame.Fight(() => Person.Sees(Loca.SurvivorVictoryBossDamage));
        Person.Wait(2);
        Person.Click("CONTINUE");
        Person.Wait(6);
        // One hunt lowers the chances from 5 to 4 and brings another boss than the one first
        // shown.
        Assert.True(Person.Sees(Loca.SurvivorTitleChancesTitle(4)) && !Person.Sees("KING JINXSSON"));
        Person.Click("CLAIM");
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        // Assert.Single also returns the one claimed requirement, here 1. The 10 tokens are the
        // whole balance, not a difference.
        Assert.Equal((1, 10), (Assert.Single(Hunt.ClaimedMilestoneRewards), Player.Resources.GetResourceAmount(ResourceType.Token)));

        Assert.True(MenuHelpers.ShouldNotifySurvival());
        // Marks the requirements of all boxes as claimed. The notification must then stop,
        // although four hunts are left.
        Hunt.ClaimedMilestoneRewards.UnionWith(App.Binder.DynamicConfig.Survival.GetMilestoneRewards().Select(static box => box.Requirement));
        Assert.False(MenuHelpers.ShouldNotifySurvival());
    }

    /// <summary>The bosses match the best that he wears, however strong the rest becomes.</summary>
    [Fact]
    public void Nobody_is_told_that_he_is_too_weak_for_a_hunt()
    {
        Open();
        // Makes one item 20 stronger than before, so that the others lag behind the best one, on
        // which the bosses are measured.
        Player.Characters.ActiveCharacter.ItemInventory.ItemSlots[0].ItemInstance!.Power += 20;
        Person.Click("PLAY");
        RealGame.WaitFor(static () => GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState == GameplayState.ACTION);
        // Kills the hero directly, without a killer, because only the defeat screen matters here.
        GameLogic.Binder.DeathSystem.KillCharacter(GameLogic.Binder.GameState.ActiveDungeon.PlayerCharacter, null, critted: false, instantDestruction: false, default);
        RealGame.WaitFor(static () => Person.Sees(Loca.DungeonHudDefeatTitle.ToUpperLoca()));
        Assert.False(Person.Sees(Loca.UiStatusRecommendedPower));
    }

    [Fact]
    public void Who_has_no_hunt_left_pays_for_the_next_one()
    {
        Open();
        (Hunt.EntriesLeft, Hunt.LastEntryTimestamp) = (0, App.Binder.Time.ServerSynchronizedTime);
        // An entry costs 10 gems: with 9 the click must open the gem shop and buy nothing, with 12
        // it leaves 2.
        Player.Resources.ResourceAmounts[ResourceType.Gem] = 9;
        Person.Wait(1.5f);
        Person.Click("BUY ENTRY");
        Person.Wait(0.5f);
        Assert.Equal((0, true), (Hunt.CurrentEntriesBuysCount, Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.BuyGemsPopupContent)));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Player.Resources.ResourceAmounts[ResourceType.Gem] = 12;
        Person.Click("BUY ENTRY");
        Person.Wait(3);
        // Buying also starts the hunt at once, so the active dungeon is already at node 1 without
        // a click on PLAY.
        Assert.Equal((1, 2, Hunt.GetNode(1)), (Hunt.CurrentEntriesBuysCount, Player.Resources.GetResourceAmount(ResourceType.Gem), Player.ActiveDungeonSynced?.Node));
    }

    [Fact]
    public void The_end_of_the_event_is_told_and_leads_back_to_the_world()
    {
        Open();
        Hunt.DungeonsCompleted = 1;
        var number = Hunt.SurvivalNumber;
        // Ends the event by moving its end to the present instead of moving the clock.
        Hunt.EndTimeEpoch = App.Binder.Time.ServerSynchronizedTime;
        Person.Wait(3);
        Assert.True(Person.Sees(Loca.SurvivorResolveBannerTitle.ToUpperLoca()));
        Person.Press(Keys.Escape);
        Person.Wait(1);
        var finish = Assert.Single(GameLogic.Binder.GameState.PlayerState.ServerControlledState.Survival.SurvivalFinishData);
        Assert.True(finish.SurvivalNumber == number && finish.Rank > 0);
        Assert.Equal(MapMenuContent.TAB_WORLD, Binder.MenuContentResources.GetSharedResource<MapMenuContent>().GetActiveTabIdx());
    }
}
