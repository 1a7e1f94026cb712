using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BadlandsInstance
{
    [Key(0)] public List<int> CompletedNodeNumbers { get; set; } = [];
    [Key(1)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(2)] public DungeonModifierType ActiveVortex { get; set; }
    [Key(3)] public int BadlandsNumber { get; set; }
    [Key(4)] public Dictionary<int, int> KnockdownsPerNode { get; set; } = [];
    [Key(5)] public int LastNodePowerUsed { get; set; }
    [Key(6)] public int HighestAutoUnlockedNodeNumber { get; set; }
    [Key(7)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(8)] public long StartTimeEpoch { get; set; }
    [Key(9)] public long EndTimeEpoch { get; set; }
    [Key(10)] public int BadlandsVersion { get; set; }
    [Key(11)] public Dictionary<int, int> BestTimePerNode { get; set; } = [];

    public int GetHighestCompletedNodeNumber() => CompletedNodeNumbers.DefaultIfEmpty().Max();
}
