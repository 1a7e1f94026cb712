using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Campaign
{
    [Key(0)] public List<CampaignActInstance> Acts { get; set; } = [];
    [Key(1)] public HashSet<int> DifficultyCompletionAnnounced { get; set; } = [];

    public CampaignDungeonNode GetNode(string nodeId)
    {
        foreach (var act in Acts)
            if (act.Nodes.Find(node => node.NodeId == nodeId) is { } node) return node;
        return null;
    }

    public CampaignActInstance GetHighestAccessibleAct(int difficulty) =>
        Acts.Where(act => act.Unlocked && act.ActId.Difficulty == difficulty).MaxBy(act => act.ActId.Number);

    /// <summary>What needs no node is always open.</summary>
    public bool HasCompletedNode(string nodeId) => string.IsNullOrEmpty(nodeId) || GetNode(nodeId) is { IsCompleted: true };
}
