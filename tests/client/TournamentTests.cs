/*
 * Takes a player through a weekly tournament, from joining on the map to the rewards for the final
 * rank. Join prepares a strong player and waits until the tournament's map is ready, and End moves
 * the clock past the end of the week. One test fights its way on and is caught by the end during a
 * run; the other writes its progress into the state, claims a milestone and checks what the rank
 * pays.
 */
using Binder = View.Binder;

/// <summary>A week's tournament as a player goes through it.</summary>
public sealed class TournamentTests : ScreenTests
{
    static TournamentInstance? Tournament => GameLogic.Binder.GameState.Player.Tournaments.CurrentTournamentInstance;
    static ActiveDungeon? Run => GameLogic.Binder.GameState.ActiveDungeon;

    void Join()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Player.Tournaments.Unlocked = true;
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = 500;
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp, 0);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        // The menu must also have come to rest, since the text can be visible while the transition
        // is still running.
        RealGame.WaitFor(() => Person.Sees("WEEKLY TOURNAMENT") && !Binder.MenuSystem.InTransition);
        Person.Click("JOIN");
        RealGame.WaitFor(() => Person.Sees("20/20") && Binder.NavHud.IsUndisturbed);
    }

    /// <summary>
    /// Needs a joined tournament. The end time counts seconds and SyncTime takes milliseconds, so
    /// 60 seconds are added before multiplying by 1000.
    /// </summary>
    static void End() => App.Binder.Time.SyncTime((Tournament!.BucketMetadata.TournamentEndTime + 60) * 1000);

    [Fact]
    public void Who_is_invited_joins_wins_a_place_and_goes_on_until_the_week_is_over()
    {
        Join();
        Person.Wait(2);
        Person.Click("Tour_N1");
        Person.Click("ENTER");
        RealGame.Fight(() => Person.Sees("Tournament node completed!"));
        Assert.Equal(1, Tournament!.GetHighestCompletedNodeNumber());
        // After the victory the run goes on to node 2 without a click.
        RealGame.WaitFor(() => Run is { Node.NodeNumber: 2, CurrentGameplayState: GameplayState.ACTION });

        // The week ends while he fights.
        End();
        RealGame.Fight(() => Run == null && Person.Sees("TOURNAMENT COMPLETED!"));
    }

    [Fact]
    public void What_waits_on_the_way_is_chosen_and_the_week_ends_with_a_rank_and_its_rewards()
    {
        Join();
        Tournament!.CompletedNodeNumbers.UnionWith(Enumerable.Range(1, 12));
        Tournament.RefreshNodeCache();
        // The map is already on the screen, so besides the node cache its content has to be
        // rebuilt to show the twelve completed places.
        Binder.MenuContentResources.GetSharedResource<TournamentMapContent>().Reconstruct();
        Person.Wait(2);
        Person.Click("sprite_rumble_trophy");
        Person.Wait(0.5f);
        Person.Click(Player.Name);
        Person.Wait(0.5f);
        Person.Click("VIEW PROFILE");
        Person.Wait(0.5f);
        Assert.True(Person.Sees("No guild"));
        Person.Click("Close");
        Person.Wait(0.5f);
        Person.Click("Close");
        Person.Wait(0.5f);
        Person.Click("Milestone 4");
        Person.Wait(1);
        Person.Click("Mystery item");
        RealGame.Fight(() => Binder.NavHud.IsUndisturbed && Person.Sees("10/20"));
        Assert.Equal([4], Tournament.ClaimedMilestoneRewards);

        // Read after the milestone has been claimed and before the week ends, so that the 50 gems
        // can come only from what the end brings.
        var gems = Player.Resources.GetResourceAmount(ResourceType.Gem);
        End();
        RealGame.WaitFor(() => Person.Sees("TOURNAMENT COMPLETED!") && Person.Sees("Rank 10"));
        // Waits until no reward is left unclaimed, as the gems are compared right afterwards.
        RealGame.Fight(() => Binder.NavHud.IsUndisturbed && Player.Rewards.UnclaimedRewards.Count == 0);
        Assert.Equal((gems + 50, 10), (Player.Resources.GetResourceAmount(ResourceType.Gem), Player.Tournaments.TournamentFinishData.Single().Rank));
        Assert.Equal(MapMenuContent.TAB_WORLD, Binder.MenuContentResources.GetSharedResource<MapMenuContent>().GetActiveTabIdx());
    }
}
