/*
 * Follows one quest from the switched-off feature to its claim. Quests come into being through the
 * refresh command, and only while the feature flag is set, so the flag must be raised before the
 * second refresh.
 */
using Binder = View.Binder;

/// <summary>Quests rest; whoever switches them on finds them on the map.</summary>
public sealed class QuestTests : ScreenTests
{
    static void OpenWorld()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Binder.MenuContentResources.GetSharedResource<MapMenuContent>().ShowWorldTab();
        Person.Wait(0.5f);
    }

    [Fact]
    public void A_quest_is_found_on_the_map_and_claimed_once_it_is_fulfilled()
    {
        OpenWorld();
        // While the feature is off, the map offers no entry and a refresh creates nothing.
        Assert.Null(Person.Find("Quests"));
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRefreshQuests());
        Assert.Empty(Player.Quests.QuestInstances);

        StaticConfiguration.QUESTS_FEATURE_ENABLED = true;
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRefreshQuests());
        Person.Click("Quests");
        Person.Wait(0.5f);
        Assert.Equal((true, false), (Person.Sees("FIRE MASTERY"), Person.Sees("CLAIM")));

        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        // The node is completed directly in the player's data while the quest list is closed;
        // opening the list again must then offer the claim.
        Player.CampaignV2.GetNode("C_D1_A2_N7")!.CompletionCount = 1;
        Person.Click("Quests");
        Person.Wait(0.5f);
        Person.Click("CLAIM");
        Person.Wait(0.2f);
        Assert.Equal((true, false), (Player.Quests.QuestInstances.Single().Completed, Person.Sees("CLAIM")));
    }
}
