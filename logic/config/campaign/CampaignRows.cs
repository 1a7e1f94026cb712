/*
 * Reads the act and node tables of one map version and turns the rows that apply to a difficulty
 * into templates. Build first has NodesByAct check and convert all node rows, grouped by act
 * number, then pairs each act row with its group. Nodes leave here with ids only; links, indexes
 * and counts are left to CampaignMap.GenerateHelpers.
 */
namespace App;

/// <summary>Builds the acts and nodes of a campaign map from content/Campaign. Every call makes new objects.</summary>
public static class CampaignRows
{
    /// <summary>
    /// Only main makes a node primary, which brings it into its act's chain and path index.
    /// </summary>
    enum Way
    {
        main,
        side,
    }

    public static IEnumerable<(CampaignActTemplate Act, List<CampaignNodeTemplate> Nodes)> Build(string version, int difficulty)
    {
        // This is an iterator, so tables are loaded and checked only once the result is
        // enumerated, and again at each enumeration.
        var nodes = NodesByAct(ContentTable.Load($"Campaign/Nodes-{version}"), difficulty);
        foreach (var row in ContentTable.Load($"Campaign/Acts-{version}").Rows.Where(row => IsAt(row, difficulty)))
        {
            var act = Act(row, version, difficulty);
            // An act without node rows gets an empty list, not an error. Nodes whose act has no
            // row at this difficulty are not returned.
            var list = nodes[act.ActId.Number].ToList();
            act.Nodes = list.ConvertAll(node => node.NodeId);
            yield return (act, list);
        }
    }

    /// <summary>Each place stands once, and a way to it comes from another that is there.</summary>
    public static ILookup<int, CampaignNodeTemplate> NodesByAct(ContentTable table, int difficulty)
    {
        var rows = table.Rows.Where(row => IsAt(row, difficulty)).ToList();
        var places = new HashSet<(int Act, int Node)>();
        foreach (var row in rows)
            if (!places.Add((row.Int("Act"), row.Int("Node")))) throw row.Fault("Node", $"'{row.Text("Node")}' stands twice in act {row.Text("Act")}");
        // This needs a second pass, because a row may name a predecessor that stands further down
        // the table. Only rows of this difficulty count, so a predecessor missing at this
        // difficulty is a fault.
        foreach (var row in rows)
            foreach (var from in row.Ints("After") ?? [])
                if (!places.Contains((row.Int("Act"), from))) throw row.Fault("After", $"act {row.Text("Act")} has no node '{from}'");
        return rows.ToLookup(row => row.Int("Act"), row => Node(row, difficulty));
    }

    /// <summary>
    /// A row for which Ints gives null applies at every difficulty.
    /// </summary>
    static bool IsAt(ContentRow row, int difficulty) => row.Ints("Difficulties")?.Contains(difficulty) ?? true;

    static CampaignActTemplate Act(ContentRow row, string version, int difficulty) => new()
    {
        ActId = new(row.Int("Act"), difficulty),
        Name = $"CampaignAct{row.Int("Act")}",
        Icon = MapSprite(row.Text("Icon")),
        Snapshot = MapSprite(row.Text("Snapshot")),
        MinionCountMultiplierPct = row.Int("MinionPct", 100),
        ShardTypeLootTable = row.Cell<LootTable<ResourceType>>("Shards") ?? new(),
        EnemyFamilySets = row.Enums<CharacterFamilySet>("Families"),
        Version = version,
        PowerRange = new() { Min = row.Int("PowerMin"), Max = row.Int("PowerMax") },
        BossItemRewardCount = row.Int("BossItems"),
        ItemDropPowerMax = row.Int("ItemPowerMax"),
    };

    static CampaignNodeTemplate Node(ContentRow row, int difficulty)
    {
        // Uses the row's own act, so the numbers under After mean nodes of the same act. Act 3,
        // difficulty 1, number 5 gives "C_D1_A3_N5", the form that CampaignActId and CampaignMap
        // parse.
        string Id(int number) => $"{new CampaignActId(row.Int("Act"), difficulty)}_N{number}";

        // Where After gives null, ParentNodeIds stays null, which CampaignMap takes as no parents.
        // Y is read only when X has text.
        return new()
        {
            NodeId = Id(row.Int("Node")),
            ParentNodeIds = row.Ints("After")?.ConvertAll(Id),
            IsPrimaryNode = row.Enum("Path", Way.side) == Way.main,
            NodeType = row.Enum<DungeonNodeType>("Type"),
            Theme = row.Enum<DungeonThemeType>("Theme"),
            Element = row.Enum<ElementType>("Element"),
            NumFloors = row.Count("Floors"),
            DungeonModifiers = row.Enums<DungeonModifierType>("Modifiers"),
            FeaturedItems = row.Names("Featured", ItemId.IdToNumberMap),
            RiggedItemRewardOnFirstCompletion = row.Name("FirstReward", ItemId.IdToNumberMap),
            OverrideBossCharacterId = row.Name("Boss", Monsters.Numbers),
            BossTaunt = row.Text("Taunt") is { } taunt ? MapSprite(taunt) : null,
            OverrideBossDamagePct = row.Int("BossDamagePct", 100),
            OverrideBossHealthPct = row.Int("BossHealthPct", 100),
            OverrideEnemyFamilySets = row.Enums<CharacterFamilySet>("Families"),
            OverrideEnemySet = row.Names("Monsters", Monsters.Numbers)?.ToHashSet(),
            NodeGridPosition = row.Text("X") == null ? null : new() { x = row.Float("X"), y = row.Float("Y") },
        };
    }

    /// <summary>
    /// A null name still gives an entry, only without a sprite, which is why BossTaunt is tested
    /// before it calls this.
    /// </summary>
    static SpriteAtlasEntry MapSprite(string sprite) => new() { AtlasId = "Map", SpriteId = sprite };
}
