using MessagePack;

namespace GameLogic;

/// <summary>The player's way through a campaign map.</summary>
[MessagePackObject]
public class Campaign
{
    [Key(0)] public List<CampaignActInstance> Acts { get; set; } = [];

    /// <summary>Difficulties whose end was celebrated.</summary>
    [Key(1)] public HashSet<int> DifficultyCompletionAnnounced { get; set; } = [];

    /// <summary>The server may send another map at each login.</summary>
    public ConfigCampaignV2 Map { get; private set; }
    public int HighestActNumber { get; private set; }
    public int HighestActDifficulty { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        Map = dc.ConfigCampaignV2;
        HighestActNumber = version == "v1" ? ConfigCampaign.HighestActNumber : Map.HighestActNumber;
        HighestActDifficulty = version == "v1" ? ConfigCampaign.HighestActDifficulty : Map.HighestActDifficulty;
        foreach (var act in Acts) act.Inject(sc, dc, version);
    }

    public CampaignActInstance GetActInstance(CampaignActId id) => Acts.Find(act => act.ActId == id);
    public int GetLastActNumber() => Acts.Count == 0 ? 0 : Acts.Max(act => act.ActId.Number);
    public bool HasCompletedAct(CampaignActId id) => GetActInstance(id)?.AllPrimaryNodesCompleted() == true;

    public CampaignDungeonNode GetNode(string nodeId)
    {
        foreach (var act in Acts)
            if (act.Nodes.Find(node => node.NodeId == nodeId) is { } node) return node;
        return null;
    }

    /// <summary>What needs no node is always open.</summary>
    public bool HasCompletedNode(string nodeId) => string.IsNullOrEmpty(nodeId) || GetNode(nodeId) is { IsCompleted: true };

    public int GetHighestCompletedAct(int difficulty) =>
        Acts.Where(act => act.ActId.Difficulty == difficulty && act.ActId.Number <= HighestActNumber && act.AllPrimaryNodesCompleted())
            .Select(act => act.ActId.Number).DefaultIfEmpty().Max();

    public CampaignActInstance GetHighestAccessibleAct(int difficulty) =>
        Acts.Where(act => act.Unlocked && act.ActId.Difficulty == difficulty).MaxBy(act => act.ActId.Number);
}
