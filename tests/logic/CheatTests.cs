/// <summary>
/// Runs the cheat commands on a started game and checks both what they change and who may use them.
/// The constructor turns the developer flag on for each test, and tests about ordinary players turn
/// it off again. That flag is static, so its value outlives a test. Do expects a command to pass,
/// while Refusal gives the text of the fault, or null when there is none.
/// </summary>
public sealed class CheatTests
{
    readonly Player m_player = Game.Start();

    public CheatTests() => ConfigApp.IsForDevelopers = true;

    /// <summary>
    /// Read from the game state and not from m_player, because resetting the campaign puts a new
    /// player there.
    /// </summary>
    static Campaign Campaign => GameLogic.Binder.GameState.Player.CampaignV2;

    [Fact]
    public void Players_have_no_shortcuts_but_those_that_replace_the_server()
    {
        ConfigApp.IsForDevelopers = false;
        var cheats = typeof(SyncedCheatCommand).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SyncedCheatCommand))).ToList();
        // Each command is built without any settings, so it counts as allowed even if it is
        // refused for another reason. The query is lazy: the commands run when the names are
        // compared below.
        var allowed = cheats.Where(type => Refusal((BasePlayerCommand)Activator.CreateInstance(type)) != "Cheats not allowed outside of Dev");

        // A guard for new cheats: whoever adds one must change this number and so decide whether
        // players may use it.
        Assert.Equal(36, cheats.Count);
        Assert.Equal(["CmdCheatChangeRumbleOpponent", "CmdCheatPurchaseIap", "CmdCheatStrongholdUpgradesOffline"], allowed.Select(type => type.Name).Order());
    }

    [Fact]
    public void A_save_from_the_workshop_does_not_move_a_players_clock()
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        Do(new CmdCheatIncrementTimeOffset { Amount = 604800 });
        // 604800 seconds are seven days. The real clock runs on between the two readings, hence
        // the second of slack.
        Assert.InRange(App.Binder.Time.ServerSynchronizedTime - now, 604800, 604801);

        ConfigApp.IsForDevelopers = false;
        // Turning the flag off is enough for the offset to stop counting; no command takes it
        // back.
        Assert.InRange(App.Binder.Time.ServerSynchronizedTime - now, 0, 1);
    }

    /// <summary>
    /// One floor opens the node without completing it. 99 is more than the node has, so the highest
    /// floor ends at its floor count.
    /// </summary>
    [Theory]
    [InlineData("C_D1_A2_N1", 1, false)]
    [InlineData("C_D1_A2_N1", 99, true)]
    public void The_campaign_is_played_up_to_a_floor(string id, int floors, bool isCompleted)
    {
        Do(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = id, UpToFloor = floors });

        var node = Campaign.GetNode(id);
        Assert.Equal((false, isCompleted, Math.Min(floors, node.GetFloorCount())), (node.Locked, node.IsCompleted, node.GetHighestCompletedFloor()));
        Assert.True(Campaign.HasCompletedAct(new(1, 1)));
        // Acts before the target are completed with their side nodes, although the command names
        // only a primary node.
        Assert.True(Campaign.GetActInstance(new(1, 1)).Nodes.TrueForAll(side => side.IsCompleted));
        Assert.Equal("No campaign node found: nowhere", Refusal(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = "nowhere" }));
    }

    [Fact]
    public void A_new_life_is_played_up_to_a_node_and_stays_the_same_account()
    {
        // The id is set first so that there is something to carry over to the new player.
        m_player.Id = Guid.NewGuid();

        Do(new CmdCheatResetAndProgressCampaign { NodeCount = 12 });

        var player = GameLogic.Binder.GameState.Player;
        Assert.NotSame(m_player, player);
        Assert.Equal(m_player.Id, player.Id);
        // NodeCount counts primary nodes over all acts together, not within one act.
        Assert.Equal(12, Campaign.Acts.Sum(act => act.CountCompletedPrimaryNodes()));
        Assert.InRange(player.Characters.ActiveCharacter.GetPower(-1), 12, 60);
        Assert.Null(Refusal(new CmdToggleTorvaneMode()));
        Assert.True(player.Tutorials.HasCompletedAllTutorialsInCategory(ConfigTutorials.AllTutorials) && player.TimedModes.TrueForAll(mode => mode.Unlocked));
    }

    [Fact]
    public void A_hero_can_have_everything()
    {
        var items = m_player.Characters.ActiveCharacter.ItemInventory;
        Do(new CmdCheatGainAllItems { Level = 7 });
        var count = items.ItemInstances.Count;
        // The second run must add nothing: the count taken before it is compared again below.
        Do(new CmdCheatGainAllItems());
        // The target is 0, yet the average asked for below is 1.
        Do(new CmdCheatSetAllItemPowerLevel { TargetPower = 0, OnlyEquipped = true });
        Do(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = 99 });
        Do(new CmdCheatUnlockTitles());
        Do(new CmdCheatGenerateDeveloperMessages { Amount = 3 });
        Do(new CmdCheatRefreshBounties());
        Do(new CmdCheatFulfillBountyRequirements());

        // Equipped items sit in ItemSlots and not in ItemInstances, so only the sum of both covers
        // the whole database.
        Assert.Equal((App.Binder.StaticConfig.ItemDatabase.GetAllItems().Count, 1), (count + items.ItemSlots.Count, items.GetPowerAverage(-1)));
        Assert.Equal(count, items.ItemInstances.Count);
        Assert.True(m_player.Characters.ActiveCharacter.Skills.HasAllSkillsUnlockedAndMaxedOut());
        Assert.True(m_player.Titles.Instances.Values.All(title => title.IsMaxTierUnlocked()));
        Assert.Equal("This is a test message #3", m_player.Inbox.DeveloperMessages[2].LocalizedTitle);
        Assert.True(m_player.Bounties.Instances.TrueForAll(bounty => bounty.CanBeCompleted(m_player, null)));
    }

    [Fact]
    public void Events_are_won_without_a_fight()
    {
        // The refresh has to come first, because the events read on the next lines are current
        // only after it.
        GameLogic.Binder.LteSystem.TryRefresh();
        var (badlands, tournament, stronghold, conquests) = (m_player.Badlands, m_player.Tournaments, m_player.Strongholds, m_player.Conquests);
        Assert.True(badlands.CurrentBadlandsInstance.GetNode(9).IsLocked());

        // Node 3 is named twice and 99999 does not exist. The list of completed nodes holds 3
        // once, while the counter rises for both, which makes 5.
        Do(new CmdCheatCompleteBadlandNodes { NodeNumbers = [1, 2, 3, 3, 8, 99999] });
        Do(new CmdCheatCompleteTournamentNodes { NodeCount = 4 });
        // NodeCount goes on from where the last command stopped: 4 and 3 lead to node 7.
        Do(new CmdCheatCompleteTournamentNodes { NodeCount = 3 });
        Do(new CmdCheatCompleteStrongholdNodes { NodeCount = 5 });

        Assert.Equal([1, 2, 3, 8], badlands.CurrentBadlandsInstance.CompletedNodeNumbers);
        Assert.Equal(5, badlands.NumNodeCompletions);
        Assert.False(badlands.CurrentBadlandsInstance.GetNode(9).IsLocked());
        Assert.Equal((7, 7L), (tournament.CurrentTournamentInstance.GetHighestCompletedNodeNumber(), tournament.NumNodeCompletions));
        Assert.Equal(tournament.CurrentTournamentInstance.BucketMetadata.Id, GameLogic.Binder.GameState.PlayerState.ServerControlledState.Tournament.TournamentId);
        Assert.Equal(5, stronghold.CurrentStronghold.GetHighestCompletedNodeNumber());

        // The conquest is started by a command of its own; the refresh above is not relied on for
        // it.
        Do(OfflineServer.StartConquest(App.Binder.Time.ServerSynchronizedTime));
        conquests.CurrentConquestWeekly ??= new();
        Do(new CmdCheatCompleteConquest());
        Assert.Equal((conquests.CurrentConquest.Nodes.Count, true), (conquests.CurrentConquestWeekly.NumUniqueNodeCompletions, conquests.CurrentConquest.Nodes.TrueForAll(node => node.IsCompleted)));
        Do(new CmdCheatCompleteConquestWeekly());
        Assert.Equal(App.Binder.DynamicConfig.Conquest.WeeklyMilestoneRewards[^1].Requirement, conquests.CurrentConquestWeekly.NumUniqueNodeCompletions);
    }

    [Fact]
    public void Who_plays_without_a_server_builds_towers_and_finds_opponents()
    {
        ConfigApp.IsForDevelopers = false;
        // Refused for want of a stronghold and not for being a cheat, which shows that the command
        // is open to players.
        Assert.Equal("Stronghold not active", Refusal(new CmdCheatStrongholdUpgradesOffline { Levels = 1 }));
        GameLogic.Binder.LteSystem.TryRefresh();
        var (stronghold, rumble, rules) = (m_player.Strongholds.CurrentStronghold, m_player.Rumbles.CurrentRumble, App.Binder.DynamicConfig.Stronghold);
        var cost = rules.TowerUpgradeCosts[0];
        // One more than the first price, so the 1 left over below proves the exact amount taken.
        m_player.Resources.ResourceAmounts[cost.ResourceType] = cost.Amount + 1;

        Do(new CmdCheatStrongholdUpgradesOffline { Levels = 3, Upgrades = [TowerAbilityType.StunBombs] });
        Assert.Equal((1, 3, 1), (m_player.Resources.GetResourceAmount(cost.ResourceType), stronghold.TowerUpgradeCount, stronghold.ClaimedTowerAbilities.Count));
        // Three levels are built already, so the full number on top of them goes past the last
        // one.
        Assert.Equal("Stronghold tower has no such level", Refusal(new CmdCheatStrongholdUpgradesOffline { Levels = rules.GetMaxTowerUpgradeCount() }));

        var opponent = OfflineServer.FindRumbleOpponent(m_player, rumble).OpponentData;
        Do(new CmdCheatChangeRumbleOpponent { OpponentData = opponent, FixPower = 77 });
        Assert.Same(opponent, rumble.CurrentOpponent);
        // FixPower works on the very object that was passed in, so the caller's opponent data
        // changes too.
        Assert.Equal(77, opponent.PlayerData.CharacterInstance.GetPower(-1));
    }
}
