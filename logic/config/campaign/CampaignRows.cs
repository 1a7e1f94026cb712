namespace App;

/// <summary>Builds the acts and nodes of a campaign map from content/Campaign. Every call makes new objects.</summary>
static class CampaignRows
{
    enum Way
    {
        main,
        side,
    }

    public static IEnumerable<(CampaignActTemplate Act, List<CampaignNodeTemplate> Nodes)> Build(string version, int difficulty)
    {
        var nodes = ContentTable.Load($"Campaign/Nodes-{version}").Rows
            .Where(row => IsAt(row, difficulty))
            .ToLookup(row => row.Int("Act"), row => Node(row, difficulty));

        foreach (var row in ContentTable.Load($"Campaign/Acts-{version}").Rows.Where(row => IsAt(row, difficulty)))
        {
            var act = Act(row, version, difficulty);
            var list = nodes[act.ActId.Number].ToList();
            act.Nodes = list.ConvertAll(node => node.NodeId);
            yield return (act, list);
        }
    }

    static bool IsAt(ContentRow row, int difficulty) => row.Ints("Difficulties")?.Contains(difficulty) ?? true;

    static CampaignActTemplate Act(ContentRow row, string version, int difficulty) => new()
    {
        ActId = new(row.Int("Act"), difficulty),
        Name = $"CampaignAct{row.Int("Act")}",
        Icon = MapSprite(row.Text("Icon")),
        Snapshot = MapSprite(row.Text("Snapshot")),
        MinionCountMultiplierPct = row.Int("MinionPct", 100),
        ShardTypeLootTable = new()
        {
            Entries = row.Pairs<ResourceType>("Shards").ConvertAll(shard => new LootTableEntry<ResourceType> { Value = shard.Value, Weight = shard.Number }),
        },
        EnemyFamilySets = row.Enums<CharacterFamilySet>("Families"),
        Version = version,
        PowerRange = new() { Min = row.Int("PowerMin"), Max = row.Int("PowerMax") },
        BossItemRewardCount = row.Int("BossItems"),
        ItemDropPowerMax = row.Int("ItemPowerMax"),
    };

    static CampaignNodeTemplate Node(ContentRow row, int difficulty)
    {
        string Id(int number) => $"{new CampaignActId(row.Int("Act"), difficulty)}_N{number}";

        return new()
        {
            NodeId = Id(row.Int("Node")),
            ParentNodeIds = row.Ints("After")?.ConvertAll(Id),
            IsPrimaryNode = row.Enum("Path", Way.side) == Way.main,
            NodeType = row.Enum<DungeonNodeType>("Type"),
            Theme = row.Enum<DungeonThemeType>("Theme"),
            Element = row.Enum<ElementType>("Element"),
            NumFloors = row.Int("Floors"),
            DungeonModifiers = row.Enums<DungeonModifierType>("Modifiers"),
            FeaturedItems = row.Names("Featured", ItemId.IdToNumberMap),
            RiggedItemRewardOnFirstCompletion = row.Name("FirstReward", ItemId.IdToNumberMap),
            OverrideBossCharacterId = row.Name("Boss", MonsterCharacterId.IdToNumberMap),
            BossTaunt = row.Text("Taunt") is { } taunt ? MapSprite(taunt) : null,
            OverrideBossDamagePct = row.Int("BossDamagePct", 100),
            OverrideBossHealthPct = row.Int("BossHealthPct", 100),
            OverrideEnemyFamilySets = row.Enums<CharacterFamilySet>("Families"),
            OverrideEnemySet = row.Names("Monsters", MonsterCharacterId.IdToNumberMap)?.ToHashSet(),
            NodeGridPosition = row.Text("X") == null ? null : new() { x = row.Float("X"), y = row.Float("Y") },
        };
    }

    static SpriteAtlasEntry MapSprite(string sprite) => new() { AtlasId = "Map", SpriteId = sprite };
}
