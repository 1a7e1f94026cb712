/*
 * Describes an event place as configured: when it is open, how it looks and who fights there.
 * EventDungeonNode reads most of this live through its Template, whereas the number of floors and
 * the end of the time window are fixed when CmdRefreshEventDungeons creates the node.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class EventNodeTemplate
{
    [Key(0)] public string NodeId { get; set; }
    [Key(1)] public DungeonNodeType NodeType { get; set; }
    [Key(2)] public bool Enabled { get; set; }
    [Key(3)] public List<TimeWindow> ActiveTimeWindows { get; set; }
    [Key(4)] public string Name { get; set; }
    [Key(5)] public string NameShort { get; set; }
    [Key(6)] public SpriteAtlasEntry Icon { get; set; }
    [Key(7)] public DungeonThemeType Theme { get; set; }
    [Key(8)] public DungeonMoodSetType MoodSet { get; set; }
    [Key(9)] public DungeonLayoutType Layout { get; set; }
    [Key(10)] public int MinionCountMultiplierPct { get; set; }
    [Key(11)] public int NumFloors { get; set; }
    [Key(12)] public List<KeyValuePair<CharacterFamily, int>> EnemyFamilyPool { get; set; }
    /// <summary>
    /// Null or empty means no boss; otherwise it waits on the last floor only.
    /// </summary>
    [Key(13)] public string BossCharacterId { get; set; }
    [Key(14)] public int Power { get; set; }

    /// <summary>
    /// Where windows overlap, the first in the list wins.
    /// </summary>
    public TimeWindow? GetFirstMatchingTimeWindow(DateTime time) => ActiveTimeWindows?.Find(window => window.IsWithinTimeWindow(time));
    public bool IsWithinTimeWindow(DateTime time) => GetFirstMatchingTimeWindow(time) != null;
}
