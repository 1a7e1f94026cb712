using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Dungeons that open for some hours of each day.</summary>
[MessagePackObject]
public class ConfigEventDungeons
{
    List<EventNodeTemplate> m_enabledNodes;
    Dictionary<string, EventNodeTemplate> m_nodesById;

    [Key(0)] public string FeatureUnlockedAfterCampaignNode { get; set; }
    [Key(1)] public List<EventNodeTemplate> EventNodeTemplates { get; set; } =
    [
        new()
        {
            NodeId = "E_N1", NodeType = DungeonNodeType.FarmPhysicalShards, Enabled = true, Name = "Scrapyard", NameShort = "Scrapyard",
            Icon = MenuSprite("sprite_shard_metal_L"), ActiveTimeWindows = Daily(6, 6),
            Theme = DungeonThemeType.Castle, MoodSet = DungeonMoodSetType.CastleDefault, Layout = DungeonLayoutType.Islands,
            MinionCountMultiplierPct = 100, NumFloors = 1, Power = 10,
            EnemyFamilyPool = [new(CharacterFamily.GobboFire, 1)], BossCharacterId = "GobboRoyalChampion003",
        },
        new()
        {
            NodeId = "E_N2", NodeType = DungeonNodeType.FarmFireShards, Enabled = true, Name = "Flamepit", NameShort = "Flamepit",
            Icon = MenuSprite("sprite_shard_fire_L"), ActiveTimeWindows = Daily(18, 6),
            Theme = DungeonThemeType.Forge, MoodSet = DungeonMoodSetType.ForgeLava, Layout = DungeonLayoutType.Islands,
            MinionCountMultiplierPct = 100, NumFloors = 1, Power = 10,
            EnemyFamilyPool = [new(CharacterFamily.GobboFire, 1)], BossCharacterId = "CravenFireChampion002",
        },
        new()
        {
            NodeId = "E_N3", NodeType = DungeonNodeType.FarmFrostShards, Enabled = true, Name = "Frostlake", NameShort = "Frostlake",
            Icon = MenuSprite("sprite_shard_frost_L"), ActiveTimeWindows = Daily(0, 6),
            Theme = DungeonThemeType.WinterCastle, MoodSet = DungeonMoodSetType.WinterCastleWater, Layout = DungeonLayoutType.Islands,
            MinionCountMultiplierPct = 100, NumFloors = 1, Power = 10,
            EnemyFamilyPool = [new(CharacterFamily.GobboFire, 1)], BossCharacterId = "GobboRoyalChampion003",
        },
        new()
        {
            NodeId = "E_N4", NodeType = DungeonNodeType.FarmVoidShards, Enabled = true, Name = "Darkwood", NameShort = "Darkwood",
            Icon = MenuSprite("sprite_shard_void_L"), ActiveTimeWindows = Daily(12, 6),
            Theme = DungeonThemeType.VoidCastle, MoodSet = DungeonMoodSetType.VoidCastleDefault, Layout = DungeonLayoutType.Islands,
            MinionCountMultiplierPct = 100, NumFloors = 1, Power = 10,
            EnemyFamilyPool = [new(CharacterFamily.GobboFire, 1)], BossCharacterId = "FishChampion001",
        },
        new()
        {
            NodeId = "E_N5", NodeType = DungeonNodeType.Survival, Enabled = true, Name = "Survival", NameShort = "Survival",
            Icon = MenuSprite("sprite_orb_blue"), ActiveTimeWindows = Daily(0, 24),
            Theme = DungeonThemeType.Castle, MoodSet = DungeonMoodSetType.CastleDefault, Layout = DungeonLayoutType.Arena,
            MinionCountMultiplierPct = 100, NumFloors = 1, Power = 10,
            EnemyFamilyPool = [new(CharacterFamily.GobboFire, 1), new(CharacterFamily.Spider, 1)],
        },
    ];

    /// <summary>Both indexes are built at the first question: the server's templates may replace ours before.</summary>
    public List<EventNodeTemplate> EnabledNodes => m_enabledNodes ??= EventNodeTemplates.FindAll(template => template.Enabled);
    public Dictionary<string, EventNodeTemplate> NodesById
    {
        get
        {
            if (m_nodesById != null) return m_nodesById;

            m_nodesById = [];
            foreach (var template in EventNodeTemplates) m_nodesById[template.NodeId] = template;
            return m_nodesById;
        }
    }

    public EventNodeTemplate GetNodeTemplate(EventDungeonNode node) => GetNodeTemplate(node?.NodeId);
    public EventNodeTemplate GetNodeTemplate(string nodeId) => string.IsNullOrEmpty(nodeId) ? null : NodesById.GetValueOrDefault(nodeId);

    static List<TimeWindow> Daily(int startHour, int hours) =>
    [
        .. Enumerable.Range(1, 7).Select(day => new TimeWindow { StartDay = (WeekDay)(day % 7), StartHour = startHour, DurationHours = hours }),
    ];
}
