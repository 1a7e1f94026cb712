/// <summary>The places of a player, wherever they are kept.</summary>
public class DungeonNodeTests
{
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();
    static readonly DynamicConfiguration s_dc = new();

    static Player PlayerOfAllModes()
    {
        var player = PlayerFactory.CreateNew(s_sc, s_dc, null, 1_700_000_000);
        player.Badlands.CurrentBadlandsInstance = new() { CompletedNodeNumbers = [1, 2, 3] };
        player.Tournaments.CurrentTournamentInstance = new() { BucketMetadata = new(), CompletedNodeNumbers = [1, 2] };
        player.Strongholds.CurrentStronghold = new();
        player.Conquests.CurrentConquest = new() { Nodes = [new() { NodeId = "Conq_N2" }] };
        player.Rumbles.CurrentRumble = new() { Nodes = [new() { NodeId = "Rumb_N1" }] };
        player.Survivals.CurrentSurvival = new() { Nodes = [new() { NodeId = "Survivor_N1" }] };
        player.Inject(s_sc, s_dc);
        return player;
    }

    [Theory]
    [InlineData("C_D1_A2_N3_F2", typeof(CampaignDungeonNode), 3, 2, true)]
    [InlineData("T_N1", typeof(TutorialDungeonNode), 1, 1, false)]
    [InlineData("B_N4", typeof(BadlandsDungeonNode), 4, 1, false)]
    [InlineData("B_N5", typeof(BadlandsDungeonNode), 5, 1, true)]
    [InlineData("Tour_N4", typeof(TournamentDungeonNode), 4, 1, false)]
    [InlineData("Tour_N5", typeof(TournamentDungeonNode), 5, 1, true)]
    [InlineData("Stro_N1", typeof(StrongholdDungeonNode), 1, 1, false)]
    [InlineData("Conq_N2", typeof(ConquestNode), 2, 1, false)]
    [InlineData("Rumb_N1", typeof(RumbleDungeonNode), 1, 1, false)]
    [InlineData("Survivor_N1", typeof(SurvivalDungeonNode), 1, 1, false)]
    [InlineData("Challenge_N1", typeof(ChallengeDungeonNode), 1, 1, false)]
    public void Each_place_is_found_by_its_id(string udi, Type kind, int number, int floor, bool locked)
    {
        Assert.True(Udi.TryParse(udi, PlayerOfAllModes(), out var node, out var found));
        Assert.Equal((kind, number, floor, locked), (node.GetType(), node.NodeNumber, found, node.IsLocked()));
    }

    [Theory]
    [InlineData("B_Nx")]
    [InlineData("Conq_N9")]
    [InlineData("E_N1")]
    [InlineData("X_N1")]
    [InlineData("C_D1_A1_N1_Fx")]
    public void What_is_no_place_is_not_found(string udi) => Assert.False(Udi.TryParse(udi, PlayerOfAllModes(), out _));
}
