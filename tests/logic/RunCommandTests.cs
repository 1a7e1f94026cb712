/// <summary>Runs as the save knows them, played by commands alone.</summary>
public sealed class RunCommandTests : IDisposable
{
    Player m_player = Game.Start();

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public void Dispose() => Game.Stop();

    static object Do(BasePlayerCommand command)
    {
        var result = GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true);
        return result.IsOk ? result.MutateResult : throw result.Exception;
    }

    static string Refusal(BasePlayerCommand command) =>
        GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true).Exception?.Message;

    long Owned(ResourceType type) => m_player.Resources.GetResourceAmount(type);

    static void Wait(int seconds) => App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + seconds) * 1000);

    void Enter(string udi) => Do(new CmdEnterDungeon { Udi = udi });

    /// <summary>Kills all that comes in one frame of encounters.</summary>
    void FightAFrame()
    {
        Do(new CmdRefreshDungeonFrame());
        var run = m_player.ActiveDungeonSynced;
        var frame = run.CurrentDungeonFrame;
        foreach (var pool in frame.EncounterLootPools)
        {
            Do(new CmdStartSyncedEncounter { ActivePlaytimeSeconds = 10 });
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

    void WinFloor(DungeonNode node, int floor)
    {
        Enter(Udi.Create(node, floor));
        Do(new CmdChallengeBoss { Udi = Udi.Create(node, floor) });
        Do(new CmdExitDungeon { WasVictory = true, ActivePlaytimeSeconds = 60 });
    }

    void OpenChests()
    {
        while (m_player.Rewards.UnclaimedRewards.Count > 0) Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        while (m_player.CanRankUp(Dc.Balance)) Do(new CmdRankUpPlayer());
    }

    void Win(DungeonNode node)
    {
        for (var floor = 1; floor <= node.GetFloorCount(); floor++)
        {
            WinFloor(node, floor);
            OpenChests();
        }
    }

    [Fact]
    public void From_the_first_floor_to_the_second_act()
    {
        var keys = Owned(ResourceType.Key);
        Win(m_player.Tutorials.TutorialNodes[0]);
        Assert.Equal(keys, Owned(ResourceType.Key));
        Assert.Equal(["Armor009", "Helmet012", "Weapon028"], m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Select(item => item.ItemId).Order());

        var act = m_player.CampaignV2.Acts[0];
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
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 10_000;
        foreach (var act in m_player.CampaignV2.Acts)
        {
            Assert.True(act.Unlocked, $"Act {act.ActId} did not open.");
            while (act.Nodes.Find(node => !node.Locked && !node.IsCompleted) is { } node)
                for (var floor = 1; floor <= node.GetFloorCount(); floor++)
                {
                    WinFloor(node, floor);
                    m_player.Rewards.UnclaimedRewards.Clear();
                }
            Assert.All(act.Nodes, node => Assert.True(node.IsCompleted, $"{node.NodeId} stays locked."));
        }
    }

    [Fact]
    public void A_kill_counts_once_and_only_in_its_encounter()
    {
        Enter("C_D1_A1_N1_F1");
        var index = m_player.CommandExecutionMetadata.CommandExecutionIndex;
        FightAFrame();
        var run = m_player.ActiveDungeonSynced;
        var enemies = run.CurrentDungeonFrame.Encounters.Sum(encounter => encounter.Steps.OfType<Encounter.ContinuousMonsterSpawningStep>().Sum(step => step.TotalEnemyCount));

        Assert.Equal((5, true), (run.NumEncountersTriggered, run.GetDungeonPoints() >= enemies));
        // Points alone need no server: only the frame and its encounters are told.
        Assert.Equal(index + 6, m_player.CommandExecutionMetadata.CommandExecutionIndex);
        Assert.Equal("No more encounters left in frame", Refusal(new CmdStartSyncedEncounter()));
        Assert.StartsWith("Invalid 0, current is 4", Refusal(new CmdClaimEncounterLoot { EnemyType = CharacterType.Minion }));
        Assert.StartsWith("No loot in found", Refusal(new CmdClaimEncounterLoot { EncounterNumber = 4, EnemyType = CharacterType.Champion }));
        Assert.StartsWith("Cannot refresh Dungeon Frame, current time", Refusal(new CmdRefreshDungeonFrame()));
        Wait(Dc.DungeonFrames.RefreshInterval);
        FightAFrame();
        Assert.Equal(1, run.CurrentDungeonFrame.SequenceNumber);
        Assert.StartsWith("Invalid dungeon frame number 0, current: 1", Refusal(new CmdClaimEncounterLoot { EncounterNumber = 4, EnemyType = CharacterType.Minion }));
    }

    [Fact]
    public void A_farm_pays_what_it_holds_and_no_more()
    {
        var farm = m_player.CampaignV2.Acts[0].Nodes.Find(node => node.GetNodeType() == DungeonNodeType.FarmCoins);
        farm.Locked = false;
        var size = farm.FarmDungeonParameters.GetResourcePoolSize(Dc, farm.GetPower(m_player), 0);
        for (var visit = 0; visit < 2; visit++)
        {
            var (coins, keys) = (Owned(ResourceType.Coin), Owned(ResourceType.Key));
            Enter(Udi.Create(farm, 1));
            Assert.Equal(visit == 0 ? 0 : 3, keys - Owned(ResourceType.Key));
            while (farm.FarmDungeonParameters.ResourcesCollected < size)
            {
                FightAFrame();
                Wait(Dc.DungeonFrames.RefreshInterval);
            }
            FightAFrame();
            Assert.Equal(size, Owned(ResourceType.Coin) - coins);
            Do(new CmdExitDungeon { WasVictory = true });
            farm.FloorInstances[0].Completed = false;
        }
    }
}
