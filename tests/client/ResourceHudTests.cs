/*
 * Compares the amounts shown in the bar at the top with what the player was given, and the set of
 * visible counters with the screen that is open. Give books a reward through the real command, so
 * the player owns it before the bar shows it. VisualizeRewardCollection then starts the flight,
 * and the shown amount catches up over the following frames. The expected totals for coins and
 * tokens are absolute, so the player has to start without any.
 */
using Binder = View.Binder;

/// <summary>The bar at the top: it shows what is needed, and what was won is counted when it has come.</summary>
public sealed class ResourceHudTests : ScreenTests
{
    static ResourceHud Hud => Binder.ResourceHud;

    static long Shown(ResourceType type) => Hud.GetResourceBlock(type)!.Amount.Value;

    /// <summary>
    /// The reward is consumed by index 0, so no other unclaimed reward may be in the list when this
    /// is called. The gains are booked when it returns, whether or not anything flies afterwards.
    /// </summary>
    Reward Give(params (ResourceType Type, long Amount)[] gains)
    {
        var reward = new Reward { Source = RewardSourceType.Achievement };
        foreach (var (type, amount) in gains) reward.Contents.Add(new() { Category = RewardCategory.Resource, Id = $"{type}", Amount = amount });
        Player.Rewards.UnclaimedRewards.Add(reward);
        Assert.True(GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdConsumeReward { IdxUnclaimedRewards = 0 }).IsOk);
        return reward;
    }

    [Fact]
    public void What_flies_is_counted_as_it_lands_and_never_twice()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(1);
        var gems = Shown(ResourceType.Gem);
        MenuHelpers.VisualizeRewardCollection(Give((ResourceType.Coin, 2500), (ResourceType.Gem, 10)), ignoreChestType: false, new(270, 300, 0), fromMenu: true);

        // Gathers every coin amount shown during one second of 60 frames, to prove that the full
        // sum was reached within it.
        var steps = new HashSet<long>();
        for (var i = 0; i < 60; i++)
        {
            Host.Step(1 / 60f);
            steps.Add(Shown(ResourceType.Coin));
            // After 21 frames, about a third of a second, nothing has landed yet, though the
            // player already owns it all.
            if (i == 20) Assert.Equal((0, gems), (Shown(ResourceType.Coin), Shown(ResourceType.Gem)));
            // The counters are reset in the middle of the flight. What lands afterwards must not
            // be added on top, so the end is 2500 and not more.
            if (i == 40) Hud.ResetCounters();
        }
        Person.Wait(1);
        Assert.Contains(2500, steps);
        Assert.Equal((2500, gems + 10), (Shown(ResourceType.Coin), Shown(ResourceType.Gem)));

        // What nobody lets fly is counted all the same, and what was spent on the way does not come.
        MenuHelpers.VisualizeRewardCollection(Give((ResourceType.Coin, 100)), ignoreChestType: false, new(270, 300, 0), fromMenu: true);
        // The player owns 2600 coins while 100 are still flying, then is set to 50. The bar must
        // end at 50, not at 150 or 2600. The tokens are given without any flight and must show as
        // well.
        Player.Resources.ResourceAmounts[ResourceType.Coin] = 50;
        Give((ResourceType.Token, 7));
        Person.Wait(3);
        Assert.Equal((50, 7), (Shown(ResourceType.Coin), Shown(ResourceType.Token)));
    }

    [Fact]
    public void It_shows_what_the_open_screen_is_about()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_HERO);
        Person.Wait(1);
        Assert.Equal([ResourceType.Coin, ResourceType.Gem, ResourceType.Key, ResourceType.Token], Counters());
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().CollectionButton);
        Person.Wait(0.5f);
        Assert.Equal([ResourceType.Gem, ResourceType.Key, ResourceType.Token, ResourceType.LuckyCharm], Counters());
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Person.Click(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)!.Button);
        Person.Wait(0.5f);
        Assert.Equal([ResourceType.Coin, ResourceType.Gem, ResourceType.ShardFrost, ResourceType.ShardFire, ResourceType.ShardVoid, ResourceType.ShardPhysical], Counters());
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Player.Resources.ResourceAmounts[ResourceType.Key] = 1;
        Person.Click("Keys");
        Assert.True(Person.Sees("New key in"));

        // From wherever he is, his level leads to what the next ones bring.
        Person.Press(Keys.Escape);
        // With the navigation hidden, the click on the level has to bring it back on the hero tab
        // and open the milestones over it.
        Binder.NavHud.Hide(instant: true);
        Person.Wait(0.5f);
        Person.Click("Level");
        Person.Wait(0.5f);
        Assert.Equal((true, MenuContentType.MilestoneRewardPopupContent), (Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_HERO), Binder.MenuSystem.GetTopmostActiveMenuContentType()));
        Assert.True(Person.Sees("SKILL UNLOCKS"));

        // Types without a block and blocks that are hidden are left out. The rest is sorted by
        // enum value, so the expected lists have to be written in that order.
        static List<ResourceType> Counters() => [.. Enum.GetValues<ResourceType>().Where(type => Hud.GetResourceBlock(type) is { IsShown: true }).Order()];
    }
}
