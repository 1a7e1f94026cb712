using App;
using GameLogic;
using static Commands;

public sealed class CheatTests : IDisposable
{
    readonly Player m_player = Game.Start();

    public CheatTests() => ConfigApp.IsForDevelopers = true;

    public void Dispose()
    {
        ConfigApp.IsForDevelopers = false;
        Game.Stop();
    }

    static Campaign Campaign => GameLogic.Binder.GameState.Player.CampaignV2;

    [Fact]
    public void Players_have_no_shortcuts_but_those_that_replace_the_server()
    {
        ConfigApp.IsForDevelopers = false;
        var cheats = typeof(SyncedCheatCommand).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SyncedCheatCommand))).ToList();
        var allowed = cheats.Where(type =>
        {
            try { return Refusal((BasePlayerCommand)Activator.CreateInstance(type)) != "Cheats not allowed outside of Dev"; }
            catch (NotImplementedException) { return true; }
        });

        Assert.Equal(36, cheats.Count);
        Assert.Equal(["CmdCheatChangeRumbleOpponent", "CmdCheatPurchaseIap", "CmdCheatStrongholdUpgradesOffline"], allowed.Select(type => type.Name).Order());
    }

    [Fact]
    public void A_save_from_the_workshop_does_not_move_a_players_clock()
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        Do(new CmdCheatIncrementTimeOffset { Amount = 604800 });
        Assert.InRange(App.Binder.Time.ServerSynchronizedTime - now, 604800, 604801);

        ConfigApp.IsForDevelopers = false;
        Assert.InRange(App.Binder.Time.ServerSynchronizedTime - now, 0, 1);
    }

    [Theory]
    [InlineData("C_D1_A2_N1", 1, false)]
    [InlineData("C_D1_A2_N1", 99, true)]
    public void The_campaign_is_played_up_to_a_floor(string id, int floors, bool isCompleted)
    {
        Do(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = id, UpToFloor = floors });

        var node = Campaign.GetNode(id);
        Assert.Equal((false, isCompleted, Math.Min(floors, node.GetFloorCount())), (node.Locked, node.IsCompleted, node.GetHighestCompletedFloor()));
        Assert.True(Campaign.HasCompletedAct(new(1, 1)));
        Assert.True(Campaign.GetActInstance(new(1, 1)).Nodes.TrueForAll(side => side.IsCompleted));
        Assert.Equal("No campaign node found: nowhere", Refusal(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = "nowhere" }));
    }

    [Fact]
    public void A_new_life_is_played_up_to_a_node_and_stays_the_same_account()
    {
        m_player.Id = Guid.NewGuid();

        Do(new CmdCheatResetAndProgressCampaign { NodeCount = 12 });

        var player = GameLogic.Binder.GameState.Player;
        Assert.NotSame(m_player, player);
        Assert.Equal(m_player.Id, player.Id);
        Assert.Equal(12, Campaign.Acts.Sum(act => act.CountCompletedPrimaryNodes()));
        Assert.InRange(player.Characters.ActiveCharacter.GetPower(-1), 12, 60);
        Assert.Null(Refusal(new CmdToggleTorvaneMode()));
    }

    [Fact]
    public void A_hero_can_have_everything()
    {
        var items = m_player.Characters.ActiveCharacter.ItemInventory;
        Do(new CmdCheatGainAllItems { Level = 7 });
        var count = items.ItemInstances.Count;
        Do(new CmdCheatGainAllItems());
        Do(new CmdCheatSetAllItemPowerLevel { TargetPower = 0, OnlyEquipped = true });
        Do(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = 99 });
        Do(new CmdCheatUnlockTitles());
        Do(new CmdCheatGenerateDeveloperMessages { Amount = 3 });
        Do(new CmdCheatRefreshBounties());
        Do(new CmdCheatFulfillBountyRequirements());

        Assert.Equal((App.Binder.StaticConfig.ItemDatabase.GetAllItems().Count, 1), (count + items.ItemSlots.Count, items.GetPowerAverage(-1)));
        Assert.Equal(count, items.ItemInstances.Count);
        Assert.True(m_player.Characters.ActiveCharacter.Skills.HasAllSkillsUnlockedAndMaxedOut());
        Assert.True(m_player.Titles.Instances.Values.All(title => title.IsMaxTierUnlocked()));
        Assert.Equal("This is a test message #3", m_player.Inbox.DeveloperMessages[2].LocalizedTitle);
        Assert.True(m_player.Bounties.Instances.TrueForAll(bounty => bounty.CanBeCompleted(m_player, null)));
    }
}
