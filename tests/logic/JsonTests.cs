/// <summary>
/// Turns game objects into JSON and back through JsonUtils, and changes single members by path
/// through JPathUtils. Whole objects are compared with MsgPackUtils.DeepEquals, while the written
/// form is held to exact text. Each test builds its own objects, so no order of tests is needed.
/// </summary>
public class JsonTests
{
    [Fact]
    public void A_saved_game_comes_back_whole()
    {
        var state = new PlayerState { Player = new() { Name = "Ann", LastEnteredNodeId = "Node12" } };
        state.Player.Bounties = new();
        var json = JsonUtils.Serialize(state);

        Assert.True(MsgPackUtils.DeepEquals(state, JsonUtils.Deserialize<PlayerState>(json)));
        // This looks for the bare letters anywhere in the text, so a member written out as null
        // fails it, but so would a name or value that contains them.
        Assert.DoesNotContain("null", json);
    }

    [Fact]
    public void What_a_save_has_much_of_is_written_short()
    {
        DungeonNode node = new CampaignDungeonNode { NodeId = "Node12", CompletionCount = 3 };
        var json = JsonUtils.Serialize(node);

        // The exact text pins the numbered keys: the count of 3 stands under 9, and empty
        // collections are still written. $union tells which class to build when only DungeonNode
        // is asked for, so the bare {} below is refused.
        Assert.Equal("""{"0":"Node12","1":[],"2":[],"9":3,"12":[],"14":[],"$union":0}""", json);
        Assert.IsType<CampaignDungeonNode>(JsonUtils.Deserialize<DungeonNode>(json));
        Assert.Contains("\"NodeId\":\"Node12\"", JsonUtils.Serialize(node, JsonUtils.Pre_1_3_0_CompatibleSerializationSettings));
        Assert.Contains("Missing UnionKey", Assert.ThrowsAny<Exception>(() => JsonUtils.Deserialize<DungeonNode>("{}")).Message);
    }

    [Fact]
    public void Every_kind_of_reward_in_the_settings_survives_an_override()
    {
        var settings = new DynamicConfiguration();
        var changed = JPathUtils.MergeJPathExpressions(settings, new() { ["$.Balance.HeroDamageMultiplier"] = "101" }, fault => Assert.Fail(fault));
        Assert.Equal(101, changed.Balance.HeroDamageMultiplier);

        // With the one override put back, the merged settings must equal the defaults again, so a
        // reward lost or altered on the way would show here.
        changed.Balance.HeroDamageMultiplier = settings.Balance.HeroDamageMultiplier;
        Assert.True(MsgPackUtils.DeepEquals(settings, changed));
    }

    [Fact]
    public void Differences_name_their_place()
    {
        // Name is equal on both sides and stays out of the report; only UidCounter gets a line,
        // indented under the type.
        var report = JsonUtils.GetDiff(new Player { Name = "Ann", UidCounter = 1 }, new Player { Name = "Ann", UidCounter = 2 });
        Assert.Equal($"Player{Environment.NewLine}   UidCounter 1 != 2{Environment.NewLine}", report);
    }

    [Fact]
    public void Single_values_are_changed_by_their_paths()
    {
        var faults = new List<string>();
        var state = new PlayerState { Player = new() { Name = "Ann", LastEnteredNodeId = "Node12" }, ServerControlledState = new() };
        // A path without the leading $. is passed over without a fault, so Ben stays and Cid is
        // dropped. Node1 is added though the map had no such key, and null clears a member. Only
        // the last two paths are reported, in the order given.
        state = JPathUtils.MergeJPathExpressions(state, new()
        {
            ["$.Player.Name"] = "Ben",
            ["Player.Name"] = "Cid",
            ["$.ServerControlledState.NodeCompanionData['Node1']"] = "{}",
            ["$.Player.LastEnteredNodeId"] = null,
            ["$.Player.NoSuchName"] = "1",
            ["$"] = "{}",
        }, faults.Add);

        Assert.Equal(("Ben", null), (state.Player.Name, state.Player.LastEnteredNodeId));
        Assert.Contains("Node1", state.ServerControlledState.NodeCompanionData);
        Assert.Equal(["Cannot find configuration member matching key $.Player.NoSuchName", "Cannot find configuration member matching key $"], faults);
    }

    [Fact]
    public void Plain_maps_become_maps_of_the_game()
    {
        // Values arrive as a double or as text, and both must become long. Keys may be the name of
        // the enum member or its number, but the name has to match in case.
        object Read(string name) => new DictionaryJsonConverter<ResourceType, long>().ReadJson(typeof(Dictionary<ResourceType, long>), new() { [name] = 5.0, ["Gem"] = "7" });

        Assert.Equal(new Dictionary<ResourceType, long> { [ResourceType.Coin] = 5, [ResourceType.Gem] = 7 }, Read("Coin"));
        Assert.Equal(Read("Coin"), Read($"{(int)ResourceType.Coin}"));
        Assert.Throws<ArgumentException>(() => Read("coin"));
    }
}
