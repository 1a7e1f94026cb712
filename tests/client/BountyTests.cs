/*
 * Takes the player through the quests popup: a bounty is claimed, a title worn and taken off, and
 * the titles tab closed by a kill switch. Progress is written straight into the Player's bounties
 * and titles, and the open popup has to follow it within a second or so. The clicks then go
 * through the screens, and the results are read back from Player.
 */
using Binder = View.Binder;

/// <summary>What the player is paid for, and what he is called.</summary>
public sealed class BountyTests : ScreenTests
{
    [Fact]
    public void What_was_done_is_paid_once_and_a_title_is_worn_and_taken_off()
    {
        Binder.NavHud.Show();
        Assert.False(Person.Sees("Quests"));
        // Quests stay hidden until this campaign node is won; the command then refreshes the
        // bounties.
        Player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.BountiesAndTitlesUnlockUdi)!.CompletionCount = 1;
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRefreshBounties());
        Person.Wait(0.5f);
        Person.Click("Quests");
        Person.Wait(2);
        Assert.Equal((false, 0), (Person.Sees("CLAIM"), Player.Bounties.GetUninspectedCount()));

        // One that comes while he looks is no news afterwards.
        Player.Bounties.Instances[^1].Inspected = false;
        Person.Wait(1);
        Assert.Equal(0, Player.Bounties.GetUninspectedCount());

        var bounty = Player.Bounties.Instances.Find(one => one.Template.Category != BountyCategory.BossChallenge)!;
        // Moves the start back by the whole requirement. With a start of 100 and a requirement of
        // 30 it becomes 70, so a count of 100 already means 30 done.
        bounty.StartReferenceValue -= bounty.Template.Requirement;
        Person.Wait(1.2f);
        Person.Click("CLAIM");
        Person.Wait(1);
        Assert.DoesNotContain(bounty, Player.Bounties.Instances);
        // Completed once, with no reward left waiting and no second CLAIM.
        Assert.Equal((1, 0, false), (Player.Bounties.CountCompletions(bounty.Id), Player.Rewards.UnclaimedRewards.Count, Person.Sees("CLAIM")));

        var title = Player.Titles.Instances[ConfigTitles.ActiveTitles[0]];
        // Tiers count from 0, so this unlocks the first.
        title.UnlockedTier = 0;
        Person.Click("TITLES");
        var deed = title.AchievementInstancesByTier[0][0].Template.GetNameLoca(App.Binder.DynamicConfig);
        Assert.False(Person.Sees(deed));
        Person.Click(title.GetNameLoca(0).ToUpperLoca());
        Assert.True(Person.Sees(deed));
        Person.Click("EQUIP");
        Assert.Equal(title, Player.Titles.GetEquippedInstance());
        Person.Click("SELECTED");
        Assert.Null(Player.Titles.EquippedTitle);
    }

    [Fact]
    public void While_titles_are_closed_the_player_stays_where_he_is()
    {
        GameLogic.Binder.LteSystem.TryRefresh();
        BountyPopupContent.Open(BountyPopupContent.TAB_CARNIVAL_TASKS);
        Person.Wait(1);
        // Switched off while the popup is already open: the click must bring the notice and leave
        // the chosen tab alone.
        App.Binder.DynamicConfig.KillSwitches.TitlesDisabled = true;
        Person.Click("TITLES");
        Person.Wait(1);
        Assert.True(Person.Sees(Loca.KillswitchFeatureTemporarilyDisabled));
        Assert.Equal(BountyPopupContent.TAB_CARNIVAL_TASKS, Binder.MenuContentResources.GetSharedResource<BountyPopupContent>().Object.GetInChildren<TabBar>()!.Selected);
    }
}
