using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Bounties
{
    [Key(0)] public List<BountyInstance> Instances { get; set; } = [];
    [Key(1)] public Dictionary<BountyCategory, long> CategoryRefreshTimestamps { get; set; } = [];
    [Key(2)] public Dictionary<short, int> BountyCompletionTracker { get; set; } = [];

    public int CountCompletions() => BountyCompletionTracker.Values.Sum();
    public int CountCompletions(short bountyId) => BountyCompletionTracker.GetValueOrDefault(bountyId);
}
