/*
 * Checks the campaign on two maps: the instance built from ConfigCampaignV2 and the static
 * ConfigCampaign. The first tests walk whole maps and feed the row parser bad tables; the later
 * ones ask single nodes for rotation offsets, types, power, enemies and exits. The last test is
 * apart from both maps: it hands CampaignMapNodeLWGenerator a small hand-made graph and checks the
 * corners of the drawn paths. Most expected numbers come straight from the content tables, so a
 * change in those tables means a change here.
 */
using System.Numerics;

public class CampaignMapTests
{
    [Fact]
    public void Both_maps_hold_sound_paths_from_each_acts_first_node_to_its_boss()
    {
        var today = new ConfigCampaignV2();
        // The lookups by id and by act are filled here, so this must come before the counts below.
        today.GenerateHelpers();

        Assert.Equal((48, 606), (today.ActsById.Count, today.NodesById.Count));
        Assert.Equal((27, 318), (ConfigCampaign.ActsById.Count, ConfigCampaign.NodesById.Count));
        foreach (var (actId, nodes) in today.NodesByActId.Concat(ConfigCampaign.NodesByActId))
        {
            // A node without ParentNodeIds counts as having 0 parents. Equal counts show that each
            // listed id was resolved to a node.
            Assert.All(nodes, node => Assert.Equal(node.ParentNodeIds?.Count ?? 0, node.ParentNodes.Count));
            // Assert.Single returns the one match, so this proves both that an act has exactly one
            // start and that it stands first.
            Assert.Equal(nodes[0], Assert.Single(nodes, node => node.ParentNodes.Count == 0));
            // The only node with a taunt must also be the last primary node; side nodes may follow
            // it in the list.
            Assert.Equal(nodes.FindLast(node => node.IsPrimaryNode), Assert.Single(nodes, node => node.BossTaunt != null));
            Assert.Equal(nodes[0].Act.Nodes, nodes.Select(node => node.NodeId));
        }
        Assert.All(ContentTable.Load("Campaign/Places").Rows, row => Assert.Contains(row.Text("Place"), today.NodesById.Keys));
    }

    [Theory]
    [InlineData("1,1,,0", "nodes(2), Floors: '0' is not above 0")]
    [InlineData("1,1,,-3", "nodes(2), Floors: '-3' is not above 0")]
    [InlineData("1,1,,3\n1,1,,3", "nodes(3), Node: '1' stands twice in act 1")]
    [InlineData("1,1,,3\n2,2,1,3", "nodes(3), After: act 2 has no node '1'")]
    [InlineData("1,1,,3,Goo001;Slime001", "nodes(2), Monsters: there is no 'Slime001'")]
    public void A_place_that_cannot_be_reached_or_played_is_reported_with_its_line(string rows, string message)
    {
        const string columns = "Act,Node,After,Floors,Monsters,Difficulties,Path,Type,Theme,Element,Modifiers,Featured,FirstReward,Boss,Taunt,BossDamagePct,BossHealthPct,Families,X,Y";
        Assert.Equal(message, Assert.Throws<InvalidDataException>(() => CampaignRows.NodesByAct(ContentTable.Parse("nodes", $"{columns}\n{rows}"), 1)).Message);
    }

    [Fact]
    public void Elites_and_champions_of_an_element_take_turns_across_a_difficulty()
    {
        (int, int) Offsets(string node) =>
            (ConfigCampaign.GetNodeTemplate(node).EliteRotationOffset, ConfigCampaign.GetNodeTemplate(node).ChampionRotationOffset);

        Assert.Equal((6, 3), Offsets("C_D1_A1_N5"));
        Assert.Equal((2, 1), Offsets("C_D2_A2_N3"));
        Assert.Equal((56, 46), Offsets("C_D3_A9_N12"));
    }

    [Fact]
    public void Difficulties_differ_only_where_the_tables_say_so()
    {
        Assert.Equal(DungeonNodeType.FarmPhysicalShards, ConfigCampaign.GetNodeTemplate("C_D1_A1_N6").NodeType);
        Assert.Equal(DungeonNodeType.FarmRandomShards, ConfigCampaign.GetNodeTemplate("C_D3_A1_N6").NodeType);
        // Two parents are allowed, so a path can split and join again.
        Assert.Equal(["C_D3_A8_N3", "C_D3_A8_N4"], ConfigCampaign.GetNodeTemplate("C_D3_A8_N5").ParentNodeIds);
        // An act id names the act first and the difficulty second, while a node id has them the
        // other way round: new(9, 3) belongs to C_D3_A9.
        Assert.Equal(new(9, 3), ConfigCampaign.CampaignAct9Expert.ActId);
        Assert.Equal("C_D2_A5_N13", ConfigCampaign.CampaignNodesAct5Hard[^1].NodeId);
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(2, 12)]
    [InlineData(4, 16)]
    [InlineData(5, 20)]
    [InlineData(6, 11)]
    [InlineData(8, 16)]
    public void Power_grows_along_the_main_path_and_branches_step_aside(int node, int power)
    {
        var dc = new DynamicConfiguration();
        // The expected powers hold only for this range: node 1 gets its lower end, 10, and node 5
        // its upper end, 20. A higher node number does not mean more power, since node 6 gets 11,
        // less than node 2.
        dc.ConfigCampaignV2.GetCampaignAct(new(2, 1)).PowerRange = new(10, 20);

        Assert.Equal(power, dc.ConfigCampaignV2.GetNodeTemplate(new(2, 1), node).GetPower(dc));
    }

    [Fact]
    public void Somebody_waits_on_every_floor()
    {
        var (sc, dc) = (StaticConfiguration.CreateDefault(), new DynamicConfiguration());
        foreach (var node in dc.ConfigCampaignV2.NodesById.Values)
        {
            Assert.NotEmpty(node.GenerateEnemyFamilyPool(dc));
            var bosses = node.GenerateBossEncounters(sc);
            // A node with 0 floors still needs one encounter, hence the lower bound of 1.
            Assert.Equal(Math.Max(node.NumFloors, 1), bosses.Count);
            Assert.All(bosses, boss => Assert.True(boss.CharacterId != null, node.NodeId));
        }
    }

    [Fact]
    public void Questions_outside_the_map_get_no_answer()
    {
        Assert.Null(ConfigCampaign.GetNodeTemplate("C_D1_A10_N1"));
        // C_D2_A5_N13 is the last node of this act, so 14 is the first number past its end.
        Assert.Null(ConfigCampaign.GetNodeTemplate(new CampaignActId(5, 2), 14));
        Assert.Null(ConfigCampaign.GetExitNode(new(10, 1)));
        // The answer here is -1 and not null, so a caller must check it before using it as an
        // index.
        Assert.Equal(-1, ConfigCampaign.GetPrimaryNodeIndex(ConfigCampaign.GetNodeTemplate("C_D1_A7_N11")));
        Assert.Equal("C_D1_A7_N10", ConfigCampaign.GetExitNode("C_D1_A7").NodeId);
    }

    [Fact]
    public void Paths_of_the_map_turn_where_nothing_is()
    {
        static (CampaignNodeTemplate, Vector2) At(string id, float x, float y, params List<string> parents) => (new() { NodeId = id, ParentNodeIds = parents }, new(x, y));

        var paths = CampaignMapNodeLWGenerator.GenerateActGraph(
            [At("a", 0, 0), At("b", 100, 200, "a"), At("c", -100, 200, "a"), At("d", 0, 50, "a"), At("e", 100, 0), At("b", 90, 90, "a"), (null, new(0, 200))]);

        // The corner (100, 0) is taken by e, so the path turns at (0, 200) instead. The entry
        // standing there has no template and does not block it.
        Assert.Equal([new(100, 200), new(0, 200), new(0, 0)], paths[0]);
        Assert.Equal([new(-100, 200), new(-100, 0), new(0, 0)], paths[1]);
        // Both nodes share x = 0, so two points without a corner are enough. They run from parent
        // to child here, while the paths above start at the child.
        Assert.Equal([new(0, 0), new(0, 50)], paths[2]);
        // The second b adds no path, and e has no parent to be joined to.
        Assert.Equal(3, paths.Count);
    }
}
