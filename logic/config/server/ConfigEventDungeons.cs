/*
 * Defines the event dungeons, the hours at which they open, and the lookups that find them. Four
 * shard dungeons share the day in windows of six hours, while the survival arena is open around
 * the clock. Callers get either the enabled templates or a single one by node id; both paths use
 * an index that is built once and not refreshed afterwards. Templates must therefore be replaced
 * or switched before the first question.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Dungeons that open for some hours of each day.</summary>
[MessagePackObject]
public class ConfigEventDungeons
{
    /// <summary>
    /// Holds only the templates enabled when it was built, whereas the index by id also contains
    /// disabled ones.
    /// </summary>
    List<EventNodeTemplate> m_enabledNodes;
    Dictionary<string, EventNodeTemplate> m_nodesById;

    [Key(0)] public string FeatureUnlockedAfterCampaignNode { get; set; }
    [Key(1)] public List<EventNodeTemplate> EventNodeTemplates { get; set; } =
    [
        Event(1, DungeonNodeType.FarmPhysicalShards, "Scrapyard", "sprite_shard_metal_L", Daily(6, 6),
            DungeonThemeType.Castle, DungeonMoodSetType.CastleDefault, "GobboRoyalChampion003"),
        Event(2, DungeonNodeType.FarmFireShards, "Flamepit", "sprite_shard_fire_L", Daily(18, 6),
            DungeonThemeType.Forge, DungeonMoodSetType.ForgeLava, "CravenFireChampion002"),
        Event(3, DungeonNodeType.FarmFrostShards, "Frostlake", "sprite_shard_frost_L", Daily(0, 6),
            DungeonThemeType.WinterCastle, DungeonMoodSetType.WinterCastleWater, "GobboRoyalChampion003"),
        Event(4, DungeonNodeType.FarmVoidShards, "Darkwood", "sprite_shard_void_L", Daily(12, 6),
            DungeonThemeType.VoidCastle, DungeonMoodSetType.VoidCastleDefault, "FishChampion001"),
        Event(5, DungeonNodeType.Survival, "Survival", "sprite_orb_blue", Daily(0, 24), DungeonThemeType.Castle, DungeonMoodSetType.CastleDefault),
    ];

    /// <summary>Both indexes are built at the first question: the server's templates may replace ours before.</summary>
    public List<EventNodeTemplate> EnabledNodes => m_enabledNodes ??= EventNodeTemplates.FindAll(template => template.Enabled);
    public Dictionary<string, EventNodeTemplate> NodesById
    {
        get
        {
            if (m_nodesById != null) return m_nodesById;

            m_nodesById = [];
            // Assigning by key lets a later template with the same id replace an earlier one
            // instead of throwing.
            foreach (var template in EventNodeTemplates) m_nodesById[template.NodeId] = template;
            return m_nodesById;
        }
    }

    /// <summary>
    /// A null node passes a null id on and so gives null, as empty and unknown ids do.
    /// </summary>
    public EventNodeTemplate GetNodeTemplate(EventDungeonNode node) => GetNodeTemplate(node?.NodeId);
    public EventNodeTemplate? GetNodeTemplate(string nodeId) => string.IsNullOrEmpty(nodeId) ? null : NodesById.GetValueOrDefault(nodeId);

    /// <summary>Survivors fight in an arena, against spiders too, and without a boss.</summary>
    static EventNodeTemplate Event(
        int number, DungeonNodeType type, string name, string icon, List<TimeWindow> windows, DungeonThemeType theme, DungeonMoodSetType moods, string? boss = null) => new()
    {
        NodeId = $"E_N{number}", NodeType = type, Enabled = true, Name = name, NameShort = name, Icon = MenuSprite(icon), ActiveTimeWindows = windows,
        Theme = theme, MoodSet = moods, Layout = boss == null ? DungeonLayoutType.Arena : DungeonLayoutType.Islands,
        MinionCountMultiplierPct = 100, NumFloors = 1, Power = 10, BossCharacterId = boss,
        EnemyFamilyPool = boss == null ? [new(CharacterFamily.GobboFire, 1), new(CharacterFamily.Spider, 1)] : [new(CharacterFamily.GobboFire, 1)],
    };

    /// <summary>
    /// Makes one window for each day of the week. The remainder turns 1 to 7 into 1 to 6 and then
    /// 0, so each WeekDay value from 0 to 6 occurs once. Daily(18, 6) opens at 18 and closes at
    /// midnight.
    /// </summary>
    static List<TimeWindow> Daily(int startHour, int hours) =>
    [
        .. Enumerable.Range(1, 7).Select(day => new TimeWindow { StartDay = (WeekDay)(day % 7), StartHour = startHour, DurationHours = hours }),
    ];
}
