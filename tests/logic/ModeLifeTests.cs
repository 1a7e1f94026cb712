/// <summary>Timed modes without a server: they open, end and come again.</summary>
public sealed class ModeLifeTests
{
    readonly Player m_player = Game.Start();

    /// <summary>
    /// Days pass one at a time, not in one jump, so that events ending in between are each met by
    /// running frames. The clock is kept in seconds and set in milliseconds. The 50 frames give the
    /// engine a bit over one and a half seconds to close and open modes; zero days do nothing.
    /// </summary>
    void PassDays(int days)
    {
        for (; days > 0; days--)
        {
            App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + 86_400) * 1000);
            for (var frame = 0; frame < 50; frame++) Engine.Host.Step(1 / 30f);
        }
    }

    /// <summary>
    /// A mode that is not running gives null, which Join writes as an empty text. The spaces around
    /// it remain, so each mode keeps its place from 0 to 7 when the line is split again. A change
    /// of order here must be carried over to the counts that are read by index.
    /// </summary>
    string Numbers() => string.Join(' ',
        m_player.Strongholds.CurrentStronghold?.StrongholdNumber, m_player.Rumbles.CurrentRumble?.RumbleNumber, m_player.Survivals.CurrentSurvival?.SurvivalNumber,
        m_player.Badlands.CurrentBadlandsInstance?.BadlandsNumber, m_player.CollectLtes.CurrentCollectLte?.CollectLteNumber,
        m_player.Conquests.CurrentConquest?.ConquestNumber, m_player.Tournaments.CurrentTournamentInstance?.BucketMetadata.TournamentNumber,
        m_player.Carnivals.CurrentCarnival?.CarnivalNumber);

    [Fact]
    public void Every_event_ends_and_another_follows()
    {
        // The first day lets the modes open. With that sample and one for each of the 370 days
        // after it, there are 371 in all.
        PassDays(1);
        var seen = new List<string> { Numbers() };
        for (var day = 0; day < 370; day++)
        {
            PassDays(1);
            seen.Add(Numbers());
        }
        // For each place the different numbers are counted, leaving out days on which the mode was
        // not running.
        var counts = Enumerable.Range(0, 8).Select(mode => seen.Select(day => day.Split(' ')[mode]).Where(number => number != "").Distinct().Count()).ToArray();

        Assert.InRange(counts[0], 52, 54);
        // The range takes places 1 to 3: rumble, hunt and Badlands, with two of each in the time.
        // A weekly mode comes to about 371 / 7 = 53, as strongholds and tournaments do.
        Assert.Equal([2, 2, 2], counts[1..4]);
        Assert.InRange(counts[4], 13, 14);
        // Conquests change daily, so each sample has a number of its own.
        Assert.Equal(371, counts[5]);
        Assert.InRange(counts[6], 53, 54);
        Assert.InRange(counts[7], 46, 54);
        // The one Badlands season that ended left a finish entry, while the many strongholds that
        // ended left none.
        Assert.Equal((1, 0), (m_player.Badlands.BadlandsFinishData.Count, m_player.Strongholds.StrongholdFinishData.Count));
        // Nothing was collected, so nothing is paid but for the empty thanks of each carnival and collecting event.
        Assert.All(m_player.Rewards.UnclaimedRewards, reward => Assert.True(reward.IsEmpty));
        Assert.False(GameLogic.Binder.PlayerCommandProcessor.PendingValidationRecovery);
    }

    [Theory]
    [InlineData(1, "Winter")]
    [InlineData(4, "Spring")]
    [InlineData(8, "Summer")]
    [InlineData(10, "Autumn")]
    [InlineData(12, "Winter")]
    public void What_is_collected_is_of_the_season(int month, string season)
    {
        // The month alone varies, always on its first day at midnight UTC. January and December
        // both have to give winter, so the season runs across the turn of the year.
        var collection = OfflineServer.StartCollectLte(TimeUtil.ToEpoch(new DateTime(2030, month, 1, 0, 0, 0, DateTimeKind.Utc))).CollectLteInstanceTemplate;

        Assert.StartsWith(season, ConfigLoca.Lookup(collection.Title.PrimaryLocaKey));
        Assert.Contains(season, ConfigLoca.Lookup(ConfigUi.RESOURCE_TYPE_VISUAL_CONFIGS[collection.ItemAResourceType].Description));
    }

    [Fact]
    public void The_picture_ends_what_the_player_took_part_in()
    {
        PassDays(1);
        var collection = m_player.CollectLtes.CurrentCollectLte;
        // Unlocking the mode and holding 7 of its item makes the player a participant, so the end
        // has something to pay: 7 items become 70 gems, ten for each.
        m_player.CollectLtes.Unlocked = true;
        m_player.Resources.ResourceAmounts[collection.ItemAResourceType] = 7;
        // With its type listed here, the closing command waits to be executed by whoever shows the
        // ending. That is why the same collection is still current after 30 days, longer than one
        // usually runs.
        GameLogic.Binder.LteSystem.ShownEndings.Add(typeof(SiCmdCloseCollectLte));
        PassDays(30);

        Assert.Same(collection, m_player.CollectLtes.CurrentCollectLte);
        var processor = GameLogic.Binder.PlayerCommandProcessor;
        // Executing the waiting command closes the event and pays. Only after that can the next
        // day bring a collection with a higher number.
        Assert.True(processor.Execute(processor.TryGetFirstServerInitiatedCommandOfType<SiCmdCloseCollectLte>()).IsOk);
        Assert.Equal(("Gem", 70), m_player.Rewards.UnclaimedRewards[^1].Contents.Select(entry => (entry.Id, entry.Amount)).Single());
        PassDays(1);
        Assert.True(m_player.CollectLtes.CurrentCollectLte.CollectLteNumber > collection.CollectLteNumber);
    }

    [Fact]
    public void What_was_not_fetched_is_given_when_the_week_of_conquests_ends()
    {
        PassDays(1);
        // The week is held in a variable because the player's current one is replaced later. Six
        // nodes are done and milestone 3 is already claimed, which leaves 6 open.
        var week = m_player.Conquests.CurrentConquestWeekly;
        (week.NumUniqueNodeCompletions, week.ClaimedMilestoneRewards) = (6, [3]);
        // Eight days are sure to cross the change of a week, on whatever day the test begins.
        PassDays(8);

        Assert.True(m_player.Conquests.CurrentConquestWeekly.ConquestWeeklyNumber > week.ConquestWeeklyNumber);
        Assert.Equal([3, 6], week.ClaimedMilestoneRewards.Order());
        // Only milestone 6 is paid; a second reward here would mean that 3 had been given twice.
        Assert.Single(m_player.Rewards.UnclaimedRewards, reward => reward.Source == RewardSourceType.ConquestWeeklyMilestone);
    }

    [Fact]
    public void What_was_not_fetched_is_given_when_a_ladder_or_a_hunt_ends()
    {
        PassDays(1);
        // The three running events are kept by reference, since their progress and end times are
        // set directly below.
        var (season, tournament, hunt) = (m_player.Badlands.CurrentBadlandsInstance, m_player.Tournaments.CurrentTournamentInstance, m_player.Survivals.CurrentSurvival);
        season.CompletedNodeNumbers.AddRange([5, 9]);
        tournament.CompletedNodeNumbers.UnionWith([4, 8]);
        (hunt.DungeonsCompleted, hunt.ClaimedMilestoneRewards) = (4, [3]);
        // All three end at the present moment, so the next day closes them together without
        // waiting out their real length.
        season.EndTimeEpoch = tournament.BucketMetadata.TournamentEndTime = hunt.EndTimeEpoch = App.Binder.Time.ServerSynchronizedTime;
        PassDays(1);

        int Count(RewardSourceType source) => m_player.Rewards.UnclaimedRewards.Count(reward => reward.Source == source);
        // In the tournament, nodes 4 and 8 reach a milestone each. The hunt has 4 dungeons done
        // and milestone 3 already claimed, so one reward is left to give.
        Assert.Equal((1, 2, 1), (Count(RewardSourceType.BadlandsMilestone), Count(RewardSourceType.TournamentMilestone), Count(RewardSourceType.BossSurvivalMilestone)));
    }

    [Fact]
    public void A_hunt_counts_though_the_game_was_closed_in_it()
    {
        PassDays(1);
        Do(new CmdEnterDungeon { Udi = "Survivor_N1" });
        // The run is never left with an exit command. Initializing the player again stands for a
        // restart, after which the hunt must count as one dungeon with its damage of 500 kept.
        Do(new CmdUpdateDamageBossSurvival { Damage = 500 });
        Do(new CmdInitializePlayer());
        Assert.Equal((1, 500), (m_player.Survivals.CurrentSurvival.DungeonsCompleted, GameLogic.Binder.GameState.PlayerState.ServerControlledState.Survival.TotalScore.HighestDamage));
    }

    [Theory]
    [InlineData("C_D1_A1_N1", true)]
    [InlineData("Stro_N1", false)]
    public void Only_a_run_that_belongs_to_an_event_outlives_it(string place, bool hasEnded)
    {
        PassDays(1);
        var stronghold = m_player.Strongholds.CurrentStronghold;
        Do(new CmdEnterDungeon { Udi = place });
        // Eight days outlast a stronghold. A run in the campaign does not hold it back, but a run
        // inside the stronghold keeps the same instance current until the player is out.
        PassDays(8);

        Assert.Equal(hasEnded, m_player.Strongholds.CurrentStronghold != stronghold);
    }

    [Fact]
    public void Modes_open_when_the_campaign_reaches_them()
    {
        void Complete(string id) => m_player.CampaignV2.GetNode(id).CompletionCount = 1;

        // UnlockDue returns the modes that this very call opened, so asking again without progress
        // gives an empty list.
        Assert.Empty(ModeUnlocks.UnlockDue());
        Complete("C_D1_A1_N4");
        Assert.Equal([m_player.Conquests, m_player.Carnivals, m_player.CollectLtes], ModeUnlocks.UnlockDue());
        Complete("C_D1_A2_N5");
        Complete("C_D1_A3_N6");
        // Both nodes are complete before this call, yet it opens only the tournaments; the modes
        // of the second node follow with the next call. A caller that wants everything due has to
        // ask until nothing comes back.
        Assert.Equal([m_player.Tournaments], ModeUnlocks.UnlockDue());
        Assert.Equal([m_player.Strongholds, m_player.Rumbles, m_player.Survivals], ModeUnlocks.UnlockDue());
        Assert.Empty(ModeUnlocks.UnlockDue());
        Assert.Equal("Conquests already unlocked", Refusal(new CmdUnlockConquest()));
    }

    /// <summary>
    /// Plays one run in the order the game does: enter, refresh, exit. The seconds given on exit
    /// are what best times are made of.
    /// </summary>
    void Play(string udi, bool isWon, int seconds = 60)
    {
        Do(new CmdEnterDungeon { Udi = udi });
        Do(new CmdRefreshDungeonFrame());
        Do(new CmdExitDungeon { WasVictory = isWon, ActivePlaytimeSeconds = seconds });
    }

    [Fact]
    public void Ladders_are_climbed_rung_by_rung()
    {
        PassDays(1);
        m_player.Characters.ActiveCharacter.Wear(power: 300);
        var season = m_player.Badlands.CurrentBadlandsInstance;
        // The defeat leaves one knockdown on node 1 and does not keep the node from being won
        // afterwards.
        Play("B_N1", isWon: false);
        for (var node = 1; node <= 10; node++) Play($"B_N{node}", isWon: true);
        // A completed node is reset before it is played again. The second win in 40 seconds then
        // replaces the best time of 60.
        Do(new CmdResetNode { Udi = "B_N10" });
        Play("B_N10", isWon: true, seconds: 40);

        Assert.Equal((10, 11, 1, 40, 60), (season.GetHighestCompletedNodeNumber(), season.GetHighestAccessibleNode(), season.KnockdownsPerNode[1], season.BestTimePerNode[10], season.BestTimePerNode[9]));
        // Ten first wins and one repeat make 11 completions; the defeat is not among them.
        Assert.Equal((10, 11L), (m_player.Badlands.HighestNodeCompletedWithoutActivatingSkills, m_player.Badlands.NumNodeCompletions));
        Assert.True(season.GetNode(11).PendingUnlockCeremony_);
        Assert.StartsWith("Node is locked", Refusal(new CmdEnterDungeon { Udi = "B_N12" }));

        Play("Stro_N1", isWon: true);
        Assert.Equal([1], m_player.Strongholds.CurrentStronghold.CompletedNodeNumbers);
        // On some days no tournament is running, so this step is left out then.
        if (m_player.Tournaments.CurrentTournamentInstance != null) Play("Tour_N1", isWon: true);
        // Three floors together make up one conquest node, so the count is 1, and node 2 opens.
        for (var floor = 1; floor <= 3; floor++) Play($"Conq_N1_F{floor}", isWon: true);
        Assert.Equal((1, false), (m_player.Conquests.CurrentConquestWeekly.NumUniqueNodeCompletions, m_player.Conquests.CurrentConquest.GetNode(2).Locked));
        Play("Survivor_N1", isWon: false);
        // Even a lost hunt moves on to the next boss and uses up one entry.
        Assert.Equal((1, Dc.Survival.MaxEntries - 1), (m_player.Survivals.CurrentSurvival.BossIndex, m_player.Survivals.CurrentSurvival.EntriesLeft));
    }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    [Fact]
    public void Somebody_always_waits_in_the_arena()
    {
        PassDays(1);
        var rumble = m_player.Rumbles.CurrentRumble;
        for (var match = 0; match < 7; match++)
        {
            // The opponent is read before the match, because playing it puts another in that
            // place.
            var opponent = rumble.CurrentOpponent;
            // All matches use the same node, so it has to be reset before each one but the first.
            if (match > 0) Do(new CmdResetNode { Udi = "Rumb_N1" });
            Play("Rumb_N1", isWon: match != 3);
            Assert.NotNull(rumble.CurrentOpponent);
            Assert.NotSame(opponent, rumble.CurrentOpponent);
        }
        // Match 3, the fourth, is lost, which leaves 6 victories out of 7. The log holds all
        // seven, but only five previous opponents are kept.
        Assert.Equal((7, 6, 5, 7), (rumble.MatchCount, rumble.VictoryCount, rumble.PreviousOpponents.Count, rumble.RumbleLog.Count));
        Assert.True(rumble.Fame > 0);
        // A rematch brings back the very same opponent object, not a new one of equal strength.
        Do(new CmdRematchRumbleOpponent());
        Assert.Same(rumble.PreviousOpponent, rumble.CurrentOpponent);
    }
}
