using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentInstance
{
    [Key(0)] public TournamentBucketMetadata BucketMetadata { get; set; }
    [Key(1)] public HashSet<int> CompletedNodeNumbers { get; set; } = [];
    [Key(2)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(3)] public int Rerolls { get; set; }
    [Key(4)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(5)] public Dictionary<int, int> KnockdownsPerNode { get; set; } = [];
    [Key(6)] public Dictionary<int, int> BestTimePerNode { get; set; } = [];

    public int GetHighestCompletedNodeNumber() => CompletedNodeNumbers.DefaultIfEmpty().Max();
}
