/// <summary>The places of a player, wherever they are kept.</summary>
public class DungeonNodeTests
{
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();
    static readonly DynamicConfiguration s_dc = new();

    /// <summary>
    /// Makes a player who takes part in each mode at once, so that an id of any of them can be
    /// looked up. Inject comes last because it has to reach the instances that were set before it.
    /// </summary>
    static Player PlayerOfAllModes()
    {
        var player = PlayerFactory.CreateNew(s_sc, s_dc, null, 1_700_000_000);
        // With 1 to 3 completed, node 4 is open and node 5 locked. In the tournament below, 1 and
        // 2 are enough for the same result.
        player.Badlands.CurrentBadlandsInstance = new() { CompletedNodeNumbers = [1, 2, 3] };
        player.Tournaments.CurrentTournamentInstance = new() { BucketMetadata = new(), CompletedNodeNumbers = [1, 2] };
        player.Strongholds.CurrentStronghold = new();
        // These three modes find a node by its id in their own list, so only the listed ones
        // exist: Conq_N2 is found and Conq_N9 is not.
        player.Conquests.CurrentConquest = new() { Nodes = [new() { NodeId = "Conq_N2" }] };
        player.Rumbles.CurrentRumble = new() { Nodes = [new() { NodeId = "Rumb_N1" }] };
        player.Survivals.CurrentSurvival = new() { Nodes = [new() { NodeId = "Survivor_N1" }] };
        player.Inject(s_sc, s_dc);
        return player;
    }

    /// <summary>
    /// The number after N is the node and the one after F the floor, so C_D1_A2_N3_F2 is node 3,
    /// floor 2. An id without F means floor 1.
    /// </summary>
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

    /// <summary>
    /// Each fails for its own reason: a node that is no number, a node that the conquest has not,
    /// two beginnings that lead to no place, and a floor that is no number.
    /// </summary>
    [Theory]
    [InlineData("B_Nx")]
    [InlineData("Conq_N9")]
    [InlineData("E_N1")]
    [InlineData("X_N1")]
    [InlineData("C_D1_A1_N1_Fx")]
    public void What_is_no_place_is_not_found(string udi) => Assert.False(Udi.TryParse(udi, PlayerOfAllModes(), out _));

    /// <summary>
    /// Only the number is given, so whatever differs between two seasons must come from it.
    /// </summary>
    static BadlandsInstance Season(int number)
    {
        var season = new BadlandsInstance { BadlandsNumber = number };
        season.Inject(s_sc, s_dc);
        return season;
    }

    /// <summary>
    /// Puts what a player would notice of a node's first floor into one text, so that nodes of
    /// different seasons can be compared. The weights of the families are left out.
    /// </summary>
    static string Describe(DungeonNode node)
    {
        var families = new List<KeyValuePair<CharacterFamily, int>>();
        node.GetEnemyFamilyPool(1, families);
        return $"{node.GetTheme()} {node.GetBossEncounter(1)} {string.Join(' ', families.Select(family => family.Key))} {string.Join(' ', node.GetActiveDungeonModifiers())}";
    }

    [Fact]
    public void A_season_is_the_same_for_everybody_and_like_no_other()
    {
        // Season(3) is evaluated once here, so the 400 nodes come from one instance. The next
        // assertion builds a second instance and must get the same.
        var nodes = Enumerable.Range(1, 400).Select(Season(3).GetNode).ToList();

        Assert.Equal(nodes.Select(Describe), Enumerable.Range(1, 400).Select(Season(3).GetNode).Select(Describe));
        Assert.NotEqual(nodes.Select(Describe), Enumerable.Range(1, 400).Select(Season(4).GetNode).Select(Describe));
        // Nodes 1 to 4 share a theme, then 5 to 8, and so on.
        Assert.All(nodes.Chunk(4), page => Assert.Single(page.Select(node => node.GetTheme()).Distinct()));
        Assert.Equal(11, nodes.Select(node => node.GetTheme()).Distinct().Count());
        // Skipping 113 begins at node 114, so these are the modifiers of nodes 114 to 120.
        Assert.Equal([2, 4, 4, 5, 4, 4, 5], nodes.Skip(113).Take(7).Select(node => node.GetActiveDungeonModifiers().Count));
        // Power grows by 3 a node at first: node 115 has 120 + 114 * 3 = 462. At that pace node
        // 400 would have 1317, but it has only 700.
        Assert.Equal([120, 123, 462, 700], new[] { 1, 2, 115, 400 }.Select(number => nodes[number - 1].GetPower(null)));
    }

    [Fact]
    public void Tournaments_take_turns_and_ask_for_strength()
    {
        var player = PlayerOfAllModes();
        // Replaces the tournament that the player came with, so he must be injected once more
        // before its nodes are used.
        player.Tournaments.CurrentTournamentInstance = new() { BucketMetadata = new() { TournamentNumber = 1000, Bracket = 1, Configuration = new() } };
        player.Inject(s_sc, s_dc);
        var nodes = Enumerable.Range(1, 180).Select(player.Tournaments.CurrentTournamentInstance.GetNode).ToList();

        Assert.Equal([DungeonLayoutType.Islands, DungeonLayoutType.Corridors], nodes.Take(2).Select(node => node.GetDungeonLayout()));
        // Odd nodes end with an elite pack and even ones do not. A node without any boss encounter
        // counts as one that does not.
        Assert.All(nodes, node => Assert.Equal(node.NodeNumber % 2 == 1, node.GetBossEncounter(1)?.EncounterId == EncounterId.EC_ElitePackBossFight));
        // The same hero is refused for his power, let in with 60, and refused at node 180 for what
        // he wears. A season's first node still wants more power than that.
        Assert.Equal("Vuvuzi power entrance  tournament requirements not met: ", nodes[0].GetEntranceRefusal(player, s_dc));
        player.Characters.ActiveCharacter.Wear(power: 60);
        Assert.Null(nodes[0].GetEntranceRefusal(player, s_dc));
        Assert.Equal("Item equip entrance requirements not met: ", nodes[179].GetEntranceRefusal(player, s_dc));
        Assert.Equal("Vuvuzi power entrance badlands requirements not met: ", Season(1).GetNode(1).GetEntranceRefusal(player, s_dc));
    }

    [Fact]
    public void A_conquest_ends_with_a_king_where_there_is_one()
    {
        // Three nodes with three floors each, built by hand. The king stands on the last floor of
        // the last node, and the second floor of each node has an elite pack.
        var conquest = new ConquestInstance { ConquestNumber = 5, DungeonTheme = DungeonThemeType.Castle };
        for (var number = 1; number <= 3; number++) conquest.Nodes.Add(new() { NodeId = ConquestNode.GenerateNodeId(number), FloorInstances = [new(), new(), new()] });
        conquest.Inject(s_sc, s_dc);

        bool IsKing(DungeonNode node, int floor) => s_sc.CharacterDatabase.GetEntry(node.GetBossEncounter(floor)?.CharacterId).IsKing;
        Assert.True(IsKing(conquest.GetNode(3), 3));
        Assert.All(conquest.Nodes, node => Assert.Equal(EncounterId.EC_ElitePackBossFight, node.GetBossEncounter(2)?.EncounterId));
    }
}
