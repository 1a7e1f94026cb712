/*
 * Plays conquest from the world map: winning places, being paid for milestones, shopping, and the
 * moment the day ends. Each test begins with Open, which unlocks conquest and clicks through to
 * its map, and then sets the few numbers it needs on Player or on the current conquest.
 * RealGame.Fight plays the runs until its condition holds. Since Conquest is looked up anew at
 * each use, a test that crosses the end of a day has to keep the old one itself.
 */
using Binder = View.Binder;

/// <summary>A day of conquest, from the world to the next one.</summary>
public sealed class ConquestTests : ScreenTests
{
    ConquestInstance Conquest => Player.Conquests.CurrentConquest!;

    static bool IsOnMap => Binder.MenuContentResources.GetSharedResource<ConquestMapContent>().Object.ActiveInHierarchy;

    /// <summary>
    /// The three seconds after unlocking give the game time to set up a conquest. Tests may use
    /// Conquest only after this, as its null is not checked.
    /// </summary>
    void Open()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Player.Conquests.Unlocked = true;
        Person.Wait(3);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(0.5f);
        Person.Click("WORLD");
        Person.Click("ConquestMapContent");
        Person.Wait(1.5f);
    }

    [Fact]
    public void A_won_place_opens_the_next_and_counts_for_the_week()
    {
        Open();
        // With two places counted already, the win below is the third and reaches the milestone at
        // 3.
        Player.Conquests.CurrentConquestWeekly!.NumUniqueNodeCompletions = 2;
        Person.Click("Conq_N1");
        Person.Click("ENTER");
        // The place is completed before the player is back, so leaving the dungeon and seeing the
        // map are awaited too.
        RealGame.Fight(() => Conquest.Nodes[0].IsCompleted && Player.ActiveDungeonSynced == null && IsOnMap);
        Person.Wait(3);
        Assert.False(Conquest.Nodes[1].PendingUnlockCeremony_ || Conquest.Nodes[1].IsLocked());
        // Read after the fight, so that keys won in it do not blur the five that the milestone
        // pays.
        var keys = Player.Resources.GetResourceAmount(ResourceType.Key);
        Person.Click(Loca.UiPromptClaimRewardsShout.ToUpperLoca());
        Person.Click("CLAIM");
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        Assert.Equal((3, keys + 5), (Assert.Single(Player.Conquests.CurrentConquestWeekly.ClaimedMilestoneRewards), Player.Resources.GetResourceAmount(ResourceType.Key)));
    }

    [Fact]
    public void A_conquest_without_a_week_pays_on_the_way()
    {
        Open();
        var gems = Player.Resources.GetResourceAmount(ResourceType.Gem);
        // The rewards are replaced by a single milestone at one completion: 20 gems, and a choice
        // with one entry of 3 tokens. The map was built before this, hence the Reconstruct below.
        Conquest.MilestoneRewards = [MilestoneReward.Resource(1, ShopCardConfigResourceType.Gem, 20)];
        Conquest.MilestoneRewards[0].RewardChoices = [new() { Entries = [new() { Value = new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Token, Amount = 3 }, Weight = 1 }] }];
        Binder.MenuContentResources.GetSharedResource<ConquestMapContent>().Reconstruct();
        Person.Click("Milestone 1");
        Assert.True(Person.Sees(Loca.RewardCacheTitle.ToUpperLoca()));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);

        // Completing two places by hand makes the milestone due without a fight. The next click on
        // a place then leads to the choice of reward, and only after it is paid does the same
        // click offer ENTER.
        foreach (var node in Conquest.Nodes.Take(2)) (node.CompletionCount, node.Locked) = (1, false);
        Person.Click("Conq_N2");
        Person.Wait(1);
        Person.Click(MenuHelpers.DescribeReward(Conquest.MilestoneRewards[0].RewardChoices[0].Entries[0].Value).Name);
        RealGame.Fight(() => Binder.NavHud.IsUndisturbed && Player.Rewards.UnclaimedRewards.Count == 0);
        Assert.Equal((1, gems + 20), (Assert.Single(Conquest.ClaimedMilestoneRewards), Player.Resources.GetResourceAmount(ResourceType.Gem)));
        Person.Click("Conq_N2");
        Assert.True(Person.Sees("ENTER"));
    }

    [Fact]
    public void A_run_that_has_begun_is_played_to_its_end_though_the_day_is_over()
    {
        Open();
        // Both are kept here because Conquest names another instance once the day has changed.
        var (yesterday, week) = (Conquest, Player.Conquests.CurrentConquestWeekly!);
        Person.Click("Conq_N1");
        Person.Click("ENTER");
        RealGame.WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        // The day ends while the run is in action. The win must still count for the week, while
        // the current conquest has changed by the time it is checked.
        yesterday.EndTimeEpoch = App.Binder.Time.ServerSynchronizedTime;
        RealGame.Fight(() => yesterday.Nodes[0].IsCompleted && Player.ActiveDungeonSynced == null && Binder.NavHud.IsUndisturbed);
        Person.Wait(3);
        Assert.Equal((1, false, 0), (week.NumUniqueNodeCompletions, Conquest == yesterday, Player.Rewards.UnclaimedRewards.Count));
        Person.Click("WORLD");
        Person.Click("ConquestMapContent");
        Person.Wait(1);
        Assert.True(IsOnMap && Person.Sees("Conq_N1"));
    }

    [Fact]
    public void Marks_buy_the_days_bundle_and_cards_until_the_day_is_over()
    {
        Open();
        Player.Resources.ResourceAmounts[ResourceType.EpicMark] = 5500;
        Person.Click("SHOP");
        Person.Click("Buy");
        Person.Click("2 000");
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        Assert.Equal((1, 3500), (Conquest.ShopOffer.TimesPurchased, Player.Resources.GetResourceAmount(ResourceType.EpicMark)));
        // The two clicks together buy one stack: 3500 marks less 1500 leave 2000, where two
        // purchases would leave 500.
        Person.Click("1 500");
        Person.Click("1 500");
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(1);
        Assert.Equal((1, 2000), (Conquest.ShopVendorCards.Sum(card => card.NumStacksPurchased), Player.Resources.GetResourceAmount(ResourceType.EpicMark)));

        Conquest.EndTimeEpoch = App.Binder.Time.ServerSynchronizedTime;
        Person.Wait(3);
        // The end of the day must also close the shop and the menus, back to the world tab with an
        // empty stack.
        Assert.Equal((MapMenuContent.TAB_WORLD, 0), (Binder.MenuContentResources.GetSharedResource<MapMenuContent>().GetActiveTabIdx(), Binder.MenuSystem.GetActiveMenuStackSize()));
    }
}
