/*
 * Records the state of a run that is saved and synchronized. Each member is stored under its key
 * number, so a key must keep its meaning for existing data to stay readable. Node, floor and
 * enabled modifiers are not stored but derived from this record by Inject.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class ActiveDungeonSynced
{
    /// <summary>
    /// When it cannot be parsed, Inject leaves the node null and the floor at 1.
    /// </summary>
    [Key(0)] public string Udi { get; set; }
    /// <summary>
    /// Null calls for a new frame at once, whatever the refresh interval.
    /// </summary>
    [Key(1)] public DungeonFrame CurrentDungeonFrame { get; set; }
    [Key(2)] public int MinionCoinDropChance { get; set; }
    [Key(3)] public int WildEliteCoinDropChance { get; set; }
    [Key(4)] public int WildEliteCoinDropMultiplier { get; set; }
    [Key(5)] public int MinionShardDropChance { get; set; }
    [Key(6)] public int WildEliteShardDropChance { get; set; }
    [Key(7)] public int MinionTokenDropChance { get; set; }
    [Key(8)] public int WildEliteTokenDropChance { get; set; }
    [Key(9)] public int MinionItemDropChance { get; set; }
    [Key(10)] public int WildEliteItemDropChance { get; set; }
    [Key(11)] public int MinionFarmResourceDropChance { get; set; }
    [Key(12)] public int WildEliteFarmResourceDropChance { get; set; }
    [Key(13)] public int WildEliteSpawnChance { get; set; }
    /// <summary>
    /// With a base of 100 and an increase of 10, the third encounter gives 120.
    /// </summary>
    [Key(14)] public int MinionCountMultiplierPctBase { get; set; }
    /// <summary>
    /// Includes the encounter being fought: 3 triggered means 2 completed until WasVictory is set.
    /// </summary>
    [Key(15)] public int NumEncountersTriggered { get; set; }
    /// <summary>
    /// Counts only while FullySynchronizedLoot is set; otherwise the unsynchronized points are
    /// read.
    /// </summary>
    [Key(16)] public int DungeonPoints { get; set; }
    [Key(17)] public List<Guid> CompanionPlayerIds { get; set; }
    [Key(18)] public bool WasVictory { get; set; }
    [Key(19)] public int ActivePlaytimeSeconds { get; set; }
    [Key(20)] public int NumRevivesUsed { get; set; }
    [Key(21)] public int WildEliteFarmResourceDropMultiplier { get; set; }
    [Key(22)] public bool FullySynchronizedLoot { get; set; }
    [Key(23)] public int NumEncountersStartedWithWildElites { get; set; }
    /// <summary>
    /// The values are added to the run's score.
    /// </summary>
    [Key(24)] public List<KeyValuePair<DungeonBadgeType, int>> DungeonBadges { get; set; } = [];
    [Key(25)] public HashSet<DungeonBadgeType> BadgesAwardedInActiveEncounter { get; set; } = [];
    [Key(26)] public SkillType LastSkillActivation { get; set; }
    [Key(27)] public bool TorvaneModeActive { get; set; }
    [Key(28)] public bool PlayerForfeited { get; set; }
    [Key(29)] public List<KeyValuePair<string, int>> SpecialMinionSpawnChances { get; set; } = [];
    [Key(30)] public long DungeonStartTimestamp { get; set; }
}
