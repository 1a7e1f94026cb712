/// <summary>Runs as the save knows them, played by commands alone.</summary>
public sealed class RunCommandTests
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so this initialiser gives every test
    /// its own freshly started game. Restart assigns the field again; a player, node or chest taken
    /// from it earlier then belongs to the old game.
    /// </summary>
    Player m_player = Game.Start();

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    long Owned(ResourceType type) => m_player.Resources.GetResourceAmount(type);

    /// <summary>
    /// The clock is read in seconds but set in milliseconds, hence the factor: at second 100,
    /// Wait(10) sets 110,000.
    /// </summary>
    static void Wait(int seconds) => App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + seconds) * 1000);

    void Enter(string udi) => Do(new CmdEnterDungeon { Udi = udi });

    /// <summary>Kills all that comes in one frame of encounters.</summary>
    void FightAFrame()
    {
        // The frame is asked for first and read afterwards, since the refresh is what puts a new
        // one in the run. Within the refresh interval the command is refused, so callers Wait
        // between two frames.
        Do(new CmdRefreshDungeonFrame());
        var run = m_player.ActiveDungeonSynced;
        var frame = run.CurrentDungeonFrame;
        foreach (var pool in frame.EncounterLootPools)
        {
            // Each pool stands for one encounter, and the start must come before its claims: they
            // send frame.EncounterIndex as it is at that moment, and a claim with another number
            // is refused.
            Do(new CmdStartSyncedEncounter { ActivePlaytimeSeconds = 10 });
            // Minions and elites have separate dictionaries, and every entry in a list is claimed
            // as one kill, so a list of three makes three claims. The count is read once before
            // the first claim, so the loop would not end early if claims shortened the list.
            foreach (var (drops, isElite) in new[] { (pool.MinionLootDropsPerId, false), (pool.EliteLootDropsPerId, true) })
                foreach (var (id, list) in drops)
                    for (var kills = list.Count; kills > 0; kills--)
                        Do(new CmdClaimEncounterLoot
                        {
                            FrameNumber = frame.SequenceNumber, EncounterNumber = frame.EncounterIndex,
                            MonsterCharacterId = MonsterCharacterId.IdToNumber(id), EnemyType = CharacterType.Minion, WasElitePack = isElite,
                        });
        }
    }

    /// <summary>
    /// Enters, calls the boss and leaves as the victor, in that order. The chest it wins stays in
    /// UnclaimedRewards, and each caller decides whether to open it, clear it or examine it.
    /// </summary>
    void WinFloor(DungeonNode node, int floor)
    {
        Enter(Udi.Create(node, floor));
        Do(new CmdChallengeBoss { Udi = Udi.Create(node, floor) });
        Do(new CmdExitDungeon { WasVictory = true, ActivePlaytimeSeconds = 60 });
    }

    /// <summary>
    /// Index 0 serves for every reward because a consumed one leaves the list and the next moves
    /// up. Ranks come after the chests, since the Xp they need comes out of those.
    /// </summary>
    void OpenChests()
    {
        while (m_player.Rewards.UnclaimedRewards.Count > 0) Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        while (m_player.CanRankUp(Dc.Balance)) Do(new CmdRankUpPlayer());
    }

    void Win(DungeonNode node)
    {
        // Floors are numbered from 1, so the count itself is the last floor. Chests are opened
        // between floors, and the next one is played with the rank and items gained so far.
        for (var floor = 1; floor <= node.GetFloorCount(); floor++)
        {
            WinFloor(node, floor);
            OpenChests();
        }
    }

    [Fact]
    public void From_the_first_floor_to_the_second_act()
    {
        // Counted before the tutorial node, which must cost no key. The same number is the base
        // for the 12 keys that the first act takes further down.
        var keys = Owned(ResourceType.Key);
        Win(m_player.Tutorials.TutorialNodes[0]);
        Assert.Equal(keys, Owned(ResourceType.Key));
        // Sorted by id, so the expected list says nothing about the order in which the items were
        // found.
        Assert.Equal(["Armor009", "Helmet012", "Weapon028"], m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Select(item => item.ItemId).Order());

        var act = m_player.CampaignV2.Acts[0];
        // Side nodes are left unplayed on purpose: the check below that no node of the act is
        // locked then shows that winning the primary ones is enough to open them.
        foreach (var node in act.Nodes.Where(node => node.IsPrimaryNode())) Win(node);

        Assert.Equal((12, 6), (keys - Owned(ResourceType.Key), m_player.Rank));
        Assert.True(m_player.CampaignV2.Acts[1].Unlocked && m_player.CampaignV2.Acts[1].PendingUnlockCeremony);
        Assert.All(act.Nodes, node => Assert.False(node.Locked));
        Assert.Equal("C_D1_A2_N1", m_player.CampaignV2.GetNextRecommendedCampaignNode(m_player, out var floor).NodeId);
        Assert.Equal(1, floor);
    }

    [Fact]
    public void All_acts_can_be_won_in_order()
    {
        // Enough keys for the whole campaign, so that no node is held up for want of one.
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 10_000;
        foreach (var act in m_player.CampaignV2.Acts)
        {
            Assert.True(act.Unlocked, $"Act {act.ActId} did not open.");
            // The search starts anew after each node because a win can unlock others. It ends when
            // no open node is left unfinished; nodes that never opened are caught by the check
            // after the loop. A win that failed to complete its node would make this loop endless.
            while (act.Nodes.Find(node => !node.Locked && !node.IsCompleted) is { } node)
                for (var floor = 1; floor <= node.GetFloorCount(); floor++)
                {
                    WinFloor(node, floor);
                    // The chests are thrown away unopened, which shows that the acts can be won
                    // without their items and Xp.
                    m_player.Rewards.UnclaimedRewards.Clear();
                }
            Assert.All(act.Nodes, node => Assert.True(node.IsCompleted, $"{node.NodeId} stays locked."));
            // The ceremony for the whole difficulty may be pending after the last act alone: 0
            // after each of the others, 1 after Acts[^1].
            Assert.Equal(act == m_player.CampaignV2.Acts[^1] ? 1 : 0, m_player.CampaignV2.PendingDifficultyCompletionCeremony);
        }
    }

    [Fact]
    public void A_kill_counts_once_and_only_in_its_encounter()
    {
        Enter("C_D1_A1_N1_F1");
        // Taken after Enter, so that it counts just what the frame adds: one refresh and five
        // encounter starts make 6, and the many claims add nothing.
        var index = m_player.CommandExecutionMetadata.CommandExecutionIndex;
        FightAFrame();
        var run = m_player.ActiveDungeonSynced;
        // Steps of other kinds are passed over by OfType, so this sum is a lower bound for the
        // points and not their exact number.
        var enemies = run.CurrentDungeonFrame.Encounters.Sum(encounter => encounter.Steps.OfType<Encounter.ContinuousMonsterSpawningStep>().Sum(step => step.TotalEnemyCount));

        Assert.Equal((5, true), (run.NumEncountersTriggered, run.GetDungeonPoints() >= enemies));
        // Points alone need no server: only the frame and its encounters are told.
        Assert.Equal(index + 6, m_player.CommandExecutionMetadata.CommandExecutionIndex);
        Assert.Equal("No more encounters left in frame", Refusal(new CmdStartSyncedEncounter()));
        // EncounterNumber is left at 0, while five starts have moved the index from 0 to 4.
        Assert.StartsWith("Invalid 0, current is 4", Refusal(new CmdClaimEncounterLoot { EnemyType = CharacterType.Minion }));
        // Here the encounter is the right one, and the claim fails because no loot is listed for
        // such an enemy.
        Assert.StartsWith("No loot in found", Refusal(new CmdClaimEncounterLoot { EncounterNumber = 4, EnemyType = CharacterType.Champion }));
        Assert.StartsWith("Cannot refresh Dungeon Frame, current time", Refusal(new CmdRefreshDungeonFrame()));
        Wait(Dc.DungeonFrames.RefreshInterval);
        FightAFrame();
        // Frames count from 0, so the second has number 1. The claim below leaves FrameNumber at 0
        // and is refused as belonging to the frame before.
        Assert.Equal(1, run.CurrentDungeonFrame.SequenceNumber);
        Assert.StartsWith("Invalid dungeon frame number 0, current: 1", Refusal(new CmdClaimEncounterLoot { EncounterNumber = 4, EnemyType = CharacterType.Minion }));
    }

    [Fact]
    public void A_farm_pays_what_it_holds_and_no_more()
    {
        var farm = m_player.CampaignV2.Acts[0].Nodes.Find(node => node.GetNodeType() == DungeonNodeType.FarmCoins);
        // Opened by hand, which spares the test the nodes that lead to the farm.
        farm.Locked = false;
        // Worked out once before both visits, so the second has to pay exactly as much as the
        // first.
        var size = farm.FarmDungeonParameters.GetResourcePoolSize(Dc, farm.GetPower(m_player), 0);
        for (var visit = 0; visit < 2; visit++)
        {
            var (coins, keys) = (Owned(ResourceType.Coin), Owned(ResourceType.Key));
            Enter(Udi.Create(farm, 1));
            // The first visit is free, the second costs 3 keys.
            Assert.Equal(visit == 0 ? 0 : 3, keys - Owned(ResourceType.Key));
            // The second visit gets into this loop just when ResourcesCollected has started again
            // from below the size; otherwise the coins would not add up at its end.
            while (farm.FarmDungeonParameters.ResourcesCollected < size)
            {
                FightAFrame();
                // Without the wait the next refresh would be refused. The last wait serves the
                // extra frame after the loop.
                Wait(Dc.DungeonFrames.RefreshInterval);
            }
            // One more frame with the pool already empty: its kills must not lift the coins above
            // the size.
            FightAFrame();
            Assert.Equal(size, Owned(ResourceType.Coin) - coins);
            Do(new CmdExitDungeon { WasVictory = true });
            // The flag is taken back so that the second visit finds the floor not completed, as
            // the first did.
            farm.FloorInstances[0].Completed = false;
        }
    }

    [Fact]
    public void Who_skips_the_lessons_is_ready_for_the_first_act()
    {
        Do(new CmdCompleteTutorial { TutorialId = "T001A" });
        // The skip is sent twice with the same id, and the coins, Xp and rank below are the totals
        // after both.
        for (var i = 0; i < 2; i++) Do(new CmdSkipTutorials { SkipFromTutorialId = "T001A" });

        Assert.True(m_player.Tutorials.HasCompletedAllTutorialsInCategory(ConfigTutorials.AllTutorials));
        Assert.Equal((200, 666, 2), (Owned(ResourceType.Coin), Owned(ResourceType.Xp), m_player.Rank));
        var hero = m_player.Characters.ActiveCharacter;
        // Compared in the order of the slots and not sorted, so an item in the wrong slot fails
        // too.
        Assert.Equal(["Weapon005", "Bracers002", "Helmet012", "Armor008", "Legs001", "Cloak002"], hero.ItemInventory.ItemSlots.Select(slot => slot.ItemInstance.ItemId));
        Assert.True(hero.Skills.GetFirstInstanceOfType(SkillType.Tornado).Equipped);
        Do(new CmdStartContextTutorial { TutorialId = "CT002" });
        Assert.Null(m_player.Rewards.FreeRiggedItemEmpowerement);
    }

    [Fact]
    public void The_old_map_can_still_be_made()
    {
        Do(new CmdCreateCampaign());
        Assert.Equal((27, 1), (m_player.Campaign.Acts.Count, m_player.Campaign.Acts.Count(act => act.Unlocked)));
        // Looks through all 27 acts, so an open node inside a locked act would be found as well.
        Assert.Equal(["C_D1_A1_N1"], m_player.Campaign.Acts.SelectMany(act => act.Nodes).Where(node => !node.Locked).Select(node => node.NodeId));
    }

    /// <summary>The game closes, and starts again with what it has saved.</summary>
    void Restart()
    {
        // Read before the start, which may set the clock anew. Of the two times the later one is
        // kept, so a restart cannot turn the clock back behind what the save has recorded.
        var now = App.Binder.Time.ServerSynchronizedTime;
        // The state goes through its JSON text, so what is not written there is lost, as it would
        // be in a real restart, and the new game shares no object with the old one.
        m_player = Game.Start(JsonUtils.Deserialize<PlayerState>(JsonUtils.Serialize(GameLogic.Binder.GameState.PlayerState)));
        App.Binder.Time.SyncTime(Math.Max(now, App.Binder.Time.ServerSynchronizedTime) * 1000);
    }

    [Theory]
    [InlineData(5, RewardState.Unlocked)]
    [InlineData(0, RewardState.Locked)]
    public void A_won_chest_outlives_the_end_of_the_game(int keys, RewardState state)
    {
        m_player.Resources.ResourceAmounts[ResourceType.Key] = keys;
        WinFloor(m_player.CampaignV2.GetNode("C_D1_A1_N1"), 1);
        // Kept as text, since the chest after a restart is another object; equal text means that
        // every saved field is the same.
        var won = JsonUtils.Serialize(Assert.Single(m_player.Rewards.UnclaimedRewards));
        // Three restarts, so that a change which builds up from one load to the next would show.
        for (var i = 0; i < 3; i++) Restart();

        var chest = Assert.Single(m_player.Rewards.UnclaimedRewards);
        Assert.Equal((ChestType.Silver, state, won), (chest.Chest, chest.CurrentState, JsonUtils.Serialize(chest)));
        // A key at hand is spent by the win itself: 5 become 4 and the chest is Unlocked. With 0
        // there is nothing to spend, so Math.Max keeps the expected number at 0 and the chest
        // stays Locked. Xp is still 0 because the chest has not been opened.
        Assert.Equal((Math.Max(keys - 1, 0), 0, 2), (Owned(ResourceType.Key), Owned(ResourceType.Xp), m_player.CampaignV2.GetNode("C_D1_A1_N1").GetHighestAccessibleFloor()));

        // Having a key does not open a chest that is already locked, so the condition still holds
        // on the next line, where the command unlocks it.
        if (chest.IsLocked) m_player.Resources.ResourceAmounts[ResourceType.Key] = 1;
        if (chest.IsLocked) Do(new CmdUnlockReward { IdxUnclaimedRewards = 0 });
        Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        // Measured after the chest is opened. The same numbers after the restart mean that its
        // contents were saved and not paid a second time.
        var (items, xp) = (m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count, Owned(ResourceType.Xp));
        Restart();
        Assert.Empty(m_player.Rewards.UnclaimedRewards);
        Assert.Equal((items, xp), (m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count, Owned(ResourceType.Xp)));
        // A chest that paid nothing would pass the comparison above, so something must have come
        // out of it.
        Assert.True(xp > 0);
    }

    [Fact]
    public void A_bought_chest_waits_for_who_closed_the_game_before_he_opened_it()
    {
        m_player.Resources.ResourceAmounts[ResourceType.Gem] = 100_000;
        // The gacha is picked for being active and not for its price, which is why so many gems
        // were put in before.
        Do(new CmdPullGacha { GachaId = App.Binder.DynamicConfig.Shop.GachaConfigs.Values.First(gacha => gacha.IsActiveForPlayer(m_player, App.Binder.DynamicConfig)).Id });
        var bought = JsonUtils.Serialize(Assert.Single(m_player.Rewards.UnclaimedRewards));
        Restart();
        Assert.Equal(bought, JsonUtils.Serialize(Assert.Single(m_player.Rewards.UnclaimedRewards)));
    }

    [Fact]
    public void A_run_cut_short_goes_on_for_beginners_and_ends_for_others()
    {
        Enter("C_D1_A1_N1_F1");
        FightAFrame();
        Restart();
        // A new player has tutorials left, so the run is taken up again with its five encounters
        // counted.
        Assert.Equal(("C_D1_A1_N1", 1, 5), (m_player.ActiveDungeonSynced.Node.NodeId, m_player.ActiveDungeonSynced.Floor, m_player.ActiveDungeonSynced.NumEncountersTriggered));

        // With every tutorial marked as done the player is no beginner any more; the next restart
        // drops the run and gives no chest for it.
        m_player.Tutorials.CompletedTutorials.UnionWith(ConfigTutorials.AllTutorials);
        Restart();
        Assert.Null(m_player.ActiveDungeonSynced);
        Assert.Empty(m_player.Rewards.UnclaimedRewards);
        // This line stands for what a lost run leaves behind. Entering the next run must empty the
        // log, or FlushLog would return it.
        App.Binder.ActionLog.AppendLog("A blow of the lost run");
        Enter("C_D1_A1_N1_F1");
        Assert.Equal("", App.Binder.ActionLog.FlushLog());
    }

    [Fact]
    public void Events_have_their_hours()
    {
        void At(int hour) => App.Binder.Time.SyncTime(new DateTimeOffset(2030, 1, 1, hour, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds());
        string[] Open()
        {
            // The list is checked after a refresh each time, because moving the clock does not
            // call for one by itself.
            Do(new CmdRefreshEventDungeons());
            return [.. m_player.EventDungeons.Nodes.Select(node => node.GetName())];
        }

        At(8);
        Assert.Equal(["Scrapyard", "Survival"], Open());
        // From 8 to 12 o'clock are 4 hours, or 14,400 seconds. At 13 the Scrapyard is therefore
        // gone and Survival has moved up to the first place.
        Assert.Equal(4 * 3600, m_player.EventDungeons.Nodes[0].GetSecondsToEnding(App.Binder.Time.ServerSynchronizedTime));
        Assert.Equal((ResourceType.ShardPhysical, true), (m_player.EventDungeons.Nodes[0].FarmDungeonParameters.ResourceType, m_player.EventDungeons.Nodes[0].Closed));
        At(13);
        Assert.Equal(["Survival", "Darkwood"], Open());
    }

    [Fact]
    public void A_duel_counts_whoever_wins_it()
    {
        var opponent = new PlayerCompanionData(GameLogic.Binder.GameState.PlayerState, CompanionType.Random, null, Dc);
        var duels = m_player.PlayerChallenge;
        for (var duel = 0; duel < 3; duel++)
        {
            Do(new CmdSetChallengeOpponent { Opponent = opponent, Type = PlayerChallenge.ChallengeType.Combat });
            // The first duel finds the node fresh; each later one has to reset what the duel
            // before has left.
            if (duel > 0) Do(new CmdResetNode { Udi = "Challenge_N1" });
            Enter("Challenge_N1_F1");
            Do(new CmdRefreshDungeonFrame());
            // A duel has its frame but no encounters in it, so even the first start is refused.
            Assert.Equal("No more encounters left in frame", Refusal(new CmdStartSyncedEncounter()));
            // Two defeats and then a victory: three duels are counted, one of them won, and there
            // is one chest instead of three.
            Do(new CmdExitDungeon { WasVictory = duel == 2 });
        }
        Assert.Equal((3, 3, 1, 0), (duels.TotalCombatCount, duels.CombatDuelsDayNr, duels.TotalCombatVictoryCount, duels.TotalFriendlyCount));
        Assert.Equal(RewardSourceType.ChallengeCombat, Assert.Single(m_player.Rewards.UnclaimedRewards).Source);
        Assert.Equal(2, duels.PreviousOpponents.Count);
    }
}
