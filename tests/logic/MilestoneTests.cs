/// <summary>What the timed modes give on the way.</summary>
public sealed class MilestoneTests
{
    /// <summary>
    /// Field initializers run before the constructor body, so the game has started by the time the
    /// clock is set there. xUnit creates the class anew for each test case, which gives each one
    /// its own start.
    /// </summary>
    readonly Player m_player = Game.Start();

    public MilestoneTests()
    {
        // A fixed moment keeps the running events the same on every run. Pass(0) then leaves the
        // clock alone and only steps the engine, so that the modes can react to the new date.
        App.Binder.Time.SyncTime(new DateTimeOffset(2030, 1, 3, 12, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds());
        Pass(0);
    }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static StaticConfiguration Sc => App.Binder.StaticConfig;

    static void Pass(long seconds)
    {
        // ServerSynchronizedTime is in seconds but SyncTime takes milliseconds, hence the factor
        // of 1000. The 60 frames after it amount to two seconds of engine time.
        App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + seconds) * 1000);
        for (var frame = 0; frame < 60; frame++) Engine.Host.Step(1 / 30f);
    }

    /// <summary>
    /// Null means that the command raised nothing; otherwise the text of the refusal comes back,
    /// which the tests compare.
    /// </summary>
    static string Try(BasePlayerCommand command) => GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true).Exception?.Message;

    [Fact]
    public void Each_milestone_pays_once_what_was_offered()
    {
        var (tournament, rumble) = (m_player.Tournaments.CurrentTournamentInstance, m_player.Rumbles.CurrentRumble);
        // Claims once, expects exactly one new reward from the given source, then claims again and
        // expects a refusal. It changes Milestone on the command passed in to 9999 to try one that
        // does not exist, so a command cannot be reused afterwards.
        void Claims(ClaimMilestoneCommand claim, RewardSourceType source, List<RewardBlueprint> choices = null)
        {
            var before = m_player.Rewards.UnclaimedRewards.Count;
            Assert.Null(Try(claim));
            var reward = Assert.Single(m_player.Rewards.UnclaimedRewards.Skip(before));
            Assert.Equal(source, reward.Source);
            // Without choices the whole chain gives null and the comparison is skipped, so the
            // cast is reached only for commands that carry a choice. Otherwise the first content
            // paid must have the Id of the one shown.
            if (choices?[((ChooseMilestoneCommand)claim).ChosenRewardIdx].Instantiate(m_player, Sc, Dc, new SynchronizedRandom(1)) is { } shown)
                Assert.Equal(shown.Contents[0].Id, reward.Contents[0].Id);
            Assert.EndsWith($"already claimed: {claim.Milestone}", Try(claim));
            claim.Milestone = 9999;
            Assert.EndsWith("found: 9999", Try(claim));
        }

        // Arguments are evaluated before the call, so the choices are worked out while the
        // milestone is still unclaimed, as a player would see them.
        Claims(new CmdClaimTournamentMilestoneReward { Milestone = 4, ChosenRewardIdx = 1 }, RewardSourceType.TournamentMilestone,
            CmdClaimTournamentMilestoneReward.GetBlueprintChoices(tournament, Dc.Tournament.GetMilestoneReward(4), m_player, Sc, Dc));
        Claims(new CmdClaimRumbleMilestoneReward { Milestone = 5, ChosenRewardIdx = 0 }, RewardSourceType.RumbleMilestone,
            CmdClaimRumbleMilestoneReward.GetPreResolvedBlueprintChoices(rumble, Dc.Rumble.GetMilestoneReward(5), m_player, Sc, Dc));
        Claims(new CmdClaimBadlandsMilestoneReward { Milestone = Dc.Badlands.MilestoneRewards[0].Requirement }, RewardSourceType.BadlandsMilestone);
        Claims(new CmdClaimConquestWeeklyMilestoneReward { Milestone = 3 }, RewardSourceType.ConquestWeeklyMilestone);
        Claims(new CmdClaimBossSurvivalMilestoneReward { Milestone = 1 }, RewardSourceType.BossSurvivalMilestone);
        // The message names the milestone first and the index second: 8 / 2 is the third choice of
        // milestone 8.
        Assert.Equal("Invalid tournament milestone reward index: 8 / 2", Try(new CmdClaimTournamentMilestoneReward { Milestone = 8, ChosenRewardIdx = 2 }));
    }

    [Fact]
    public void Who_plays_alone_raises_the_towers_himself()
    {
        // Seven cores pay for three upgrades, which take 6 together. One is left, and the fourth
        // upgrade asks for 4.
        m_player.Resources.ResourceAmounts[ResourceType.TowerCore] = 7;
        for (var upgrade = 0; upgrade < 3; upgrade++) Assert.Null(Try(new CmdUpgradeStrongholdTower()));
        Assert.Equal("Player does not have enough of TowerCore. Expected: 4 Has: 1", Try(new CmdUpgradeStrongholdTower()));

        Assert.Null(Try(new CmdClaimStrongholdTowerUpgradeMilestoneReward { Milestone = 3, ChosenRewardIdx = 1 }));
        // The new reward is the last in the list. Its ability is read before the reward is
        // consumed, so that the tower can be checked for it afterwards.
        var ability = m_player.Rewards.UnclaimedRewards[^1].Contents[0].GetIdAsTowerAbilityType();
        Assert.Null(Try(new CmdConsumeReward { IdxUnclaimedRewards = m_player.Rewards.UnclaimedRewards.Count - 1 }));
        var tower = GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold().GetAllTowers(Dc, Sc, m_player.Strongholds.CurrentStronghold)[0];
        Assert.Equal((3, 1, TowerAbilityCategory.Boost), (tower.Level, tower.Abilities.GetFirstInstanceOfType(ability).Level, ConfigTowerAbilities.GetTemplate(ability).Category));
    }

    [Fact]
    public void Hunts_come_back_with_time_and_can_be_bought_until_then()
    {
        var survival = m_player.Survivals.CurrentSurvival;
        // Both values are taken from the settings, so the test still holds when the limit or the
        // interval is tuned. With no entries left and the last one used just now, the wait starts
        // from this moment.
        var (most, interval) = (Dc.Survival.MaxEntries, Dc.Survival.EntriesRefreshInterval);
        (survival.EntriesLeft, survival.LastEntryTimestamp) = (0, App.Binder.Time.ServerSynchronizedTime);
        // The first two purchases take 30 of the 35 gems, and the third would cost 45, so the
        // price rises with each purchase.
        m_player.Resources.ResourceAmounts[ResourceType.Gem] = 35;
        Assert.Null(Try(new CmdPurchaseBossSurvivalEntry()));
        Assert.Null(Try(new CmdPurchaseBossSurvivalEntry()));
        Assert.Equal("Player does not have enough of Gem. Expected: 45 Has: 5", Try(new CmdPurchaseBossSurvivalEntry()));

        // Ten seconds more than the interval put the clock safely past the refresh. That also sets
        // the current count of purchases back to 0, while the total keeps its 2.
        Pass(interval + 10);
        Assert.Equal((1, 0, 2), (survival.EntriesLeft, survival.CurrentEntriesBuysCount, survival.TotalEntriesBuysCount));
        // Far more intervals pass than are needed, yet the entries stop at the maximum.
        Pass(interval * 99L);
        Assert.Equal(most, survival.EntriesLeft);
    }

    [Theory]
    [InlineData(AchievementId.ReachPlayerLevelMax, 125)]
    [InlineData(AchievementId.ClaimBounties, 25)]
    public void An_achievement_pays_once(AchievementId id, int gems)
    {
        // The claim needs the title and the index of the tier that holds the achievement, so both
        // are searched for by its id, leaving legacy titles out.
        var title = m_player.Titles.Instances.Values.First(title => !title.Template.IsLegacy && title.AchievementInstancesByTier.Exists(tier => tier.Exists(known => known.Id == (short)id)));
        var claim = new CmdCompleteAchievement { AchievementId = (short)id, Title = new(title.Id, title.AchievementInstancesByTier.FindIndex(tier => tier.Exists(known => known.Id == (short)id))) };
        Assert.StartsWith("AchievementInstance cannot be completed", Try(claim));

        // Both conditions are met in both cases, so one body serves the two ids. Single below then
        // proves that only the claimed achievement has paid.
        m_player.Rank = 3500;
        m_player.Bounties.BountyCompletionTracker[1] = 100;
        Assert.Null(Try(claim));
        Assert.Equal(("Gem", gems), m_player.Rewards.UnclaimedRewards.SelectMany(reward => reward.Contents).Select(entry => (entry.Id, (int)entry.Amount)).Single());
        Assert.StartsWith("AchievementInstance cannot be completed", Try(claim));
    }
}
