using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ConquestWeeklyInstance
{
    [Key(0)] public int ConquestWeeklyNumber { get; set; }
    [Key(1)] public int NumUniqueNodeCompletions { get; set; }
    [Key(2)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];

    /// <summary>The map has still to show that a node counted.</summary>
    public bool PendingNodeCompletionVisualization { get; set; }
}
