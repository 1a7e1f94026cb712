/*
 * Checks the messages that reach a player without his asking: reward ceremonies on the map, error
 * popups and banners. The tests put rewards, a recovery flag or error messages straight into the
 * game's state and let time pass until the screens pick them up. They then read what is on top,
 * close it as a player would, and check what is left behind.
 */
using Binder = View.Binder;

/// <summary>What the player is told when he comes home.</summary>
public sealed class AnnouncementTests : ScreenTests
{
    static MenuSystem Menus => Binder.MenuSystem;

    /// <summary>
    /// One reward of five units of a resource. A locked one gets a silver chest, others get none.
    /// </summary>
    static Reward Some(ResourceType type, RewardSourceType source, RewardState state = RewardState.Unlocked) => new()
    {
        Source = source, CurrentState = state, Chest = state == RewardState.Locked ? ChestType.Silver : ChestType.NONE,
        Contents = [new() { Category = RewardCategory.Resource, Id = $"{type}", Amount = 5 }],
    };

    [Fact]
    public void All_that_waits_is_told_once_the_most_important_first_and_a_locked_chest_stays_locked()
    {
        // Just enough experience for the second rank, so a RankUp ceremony is told although no
        // such reward is in the list.
        Player.Resources.ResourceAmounts[ResourceType.Xp] = App.Binder.DynamicConfig.Balance.XpRequiredForPlayerRankUp(1);
        Player.Rewards.UnclaimedRewards.AddRange(
        [
            Some(ResourceType.Gem, RewardSourceType.BossEncounter, RewardState.Locked), Some(ResourceType.Key, RewardSourceType.BossEncounter, RewardState.Locked),
            new() { CurrentState = RewardState.Unlocked }, Some(ResourceType.Token, RewardSourceType.Achievement), Some(ResourceType.Gem, RewardSourceType.Vendor),
            Some(ResourceType.Token, RewardSourceType.Achievement),
        ]);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);

        var told = new List<RewardSourceType>();
        // Counts the seconds without a ceremony. After one the count goes back to 0 and the loop's
        // own step makes it 0.5, so three more quiet waits end the loop.
        for (var quiet = 0f; quiet < 2; quiet += 0.5f)
        {
            Person.Wait(0.5f);
            if (Menus.GetTopmostActiveMenuType() != MenuType.CeremonyMenu) continue;
            var shown = Binder.MenuContentResources.GetSharedResource<LootCeremony>().Reward;
            told.Add(shown.Source);
            // The two achievement rewards of 5 tokens are told as one of 10.
            if (shown.Source == RewardSourceType.Achievement) Assert.Equal(10, shown.Contents.Single().Amount);
            Person.Press(Keys.Escape);
            quiet = 0;
        }
        // The two locked chests share one ceremony, and the reward without contents gets none.
        Assert.Equal([RewardSourceType.RankUp, RewardSourceType.Vendor, RewardSourceType.BossEncounter, RewardSourceType.Achievement], told);
        Assert.Equal((2, 2), (Player.Rank, Player.Rewards.UnclaimedRewards.Count(reward => reward.IsLocked)));
        // Only the two locked ones remain, so the empty reward was cleared away as well.
        Assert.Equal(2, Player.Rewards.UnclaimedRewards.Count);
    }

    [Fact]
    public void After_a_fault_the_player_reads_of_it_and_goes_on()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_HERO);
        Person.Wait(1);
        GameLogic.Binder.PlayerCommandProcessor.PendingValidationRecovery = true;
        Person.Wait(1);
        Assert.True(Person.Sees(Loca.ErrorSessionCommandValidationFailed(103)));
        Person.Click("CONTINUE");
        Person.Wait(1);
        // Once the message is closed no menu is left and commands are accepted again.
        Assert.Equal((0, true), (Menus.GetActiveMenuStackSize(), GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdToggleTorvaneMode()).IsOk));

        // Two errors wait at once; the one about the guild's name must not keep the maintenance
        // notice from being seen.
        foreach (var error in new[] { UserFacingError.Guild_NameIsTooShort, UserFacingError.ServerError_Maintenance })
            Network.Binder.MessageInterface.UserFacingErrorMessages.Enqueue(new() { Error = error });
        Person.Wait(1);
        Assert.True(Person.Sees(Loca.ErrorServersUnavailable));
    }

    [Fact]
    public void A_banner_cuts_long_titles_and_says_whether_more_was_wanted()
    {
        var answers = new List<bool>();
        // 65 letters are one too many: 64 remain, followed by three dots.
        Show(new() { Title = new('a', 65), ReadMoreCallback = () => { }, HideCallback = answers.Add });
        Assert.True(Person.Sees(new string('a', 64) + "..."));
        Person.Click("READ MORE");
        Person.Click("Close");
        Show(new() { Title = "b", HideCallback = answers.Add });
        Assert.False(Person.Sees("READ MORE"));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        // HideCallback hears true for the banner whose READ MORE was clicked before it closed, and
        // false for the one closed with Escape.
        Assert.Equal([true, false], answers);

        static void Show(BannerPopupContent.InputParameters what)
        {
            BannerPopupContent.Open(what, MenuType.CustomPopupMenu);
            Person.Wait(1);
        }
    }
}
