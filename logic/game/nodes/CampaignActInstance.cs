using MessagePack;

namespace GameLogic;

/// <summary>How far the player has come in one act.</summary>
[MessagePackObject]
public class CampaignActInstance
{
    [Key(0)] public CampaignActId ActId { get; set; }
    [Key(1)] public List<CampaignDungeonNode> Nodes { get; set; } = [];
    [Key(2)] public bool Unlocked { get; set; }

    public CampaignActTemplate ActTemplate { get; private set; }

    /// <summary>The map no longer has it. It is kept for the day on which it does.</summary>
    public bool IsLost => ActTemplate == null;

    /// <summary>After it comes a harder campaign, or none.</summary>
    public bool IsLastActOfDifficulty { get; private set; }

    /// <summary>The act has just opened, and the map has not shown it yet.</summary>
    public bool PendingUnlockCeremony { get; set; }

    /// <summary>A new act. Only the first of all is open.</summary>
    public static CampaignActInstance Create(CampaignMap map, CampaignActId id, StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        var act = new CampaignActInstance { ActId = id, Unlocked = id is { Number: 1, Difficulty: 1 } };
        act.AddNewNodes(map, sc, dc, version);
        return act;
    }

    public void AddNewNodes(CampaignMap map, StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        foreach (var template in map.GetCampaignNodesForAct(ActId) ?? [])
            if (GetNode(template) == null) Nodes.Add(CampaignDungeonNode.Create(template, sc, dc, version));
    }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        ActTemplate = Campaign.MapOf(version, dc).GetCampaignAct(ActId);
        IsLastActOfDifficulty = ActId.Number >= dc.ConfigCampaignV2.HighestActNumber;
        foreach (var node in Nodes) node.Inject(sc, dc, version);
    }

    public CampaignDungeonNode? GetNode(CampaignNodeTemplate template) => Nodes.Find(node => node.NodeId == template?.NodeId);
    public CampaignDungeonNode? GetStartingNode() => Nodes.Find(node => node.Template.IsPrimaryNode);
    public bool IsExitNode(CampaignDungeonNode node) => node.Template.IsPrimaryNode && node.Template.NextPrimaryNode == null;
    public CampaignDungeonNode? GetExitNode() => Nodes.Find(IsExitNode);
    public CampaignDungeonNode GetNextPrimaryNode(CampaignDungeonNode node) => GetNode(node.Template.NextPrimaryNode);

    public int CountPrimaryNodes() => Nodes.Count(node => node.Template.IsPrimaryNode);
    public int CountCompletedPrimaryNodes() => Nodes.Count(node => node.Template.IsPrimaryNode && node.IsCompleted);
    public bool AllPrimaryNodesCompleted() => CountCompletedPrimaryNodes() >= CountPrimaryNodes();

    /// <summary>The furthest place on the main path; null while the act's first node is locked.</summary>
    public CampaignDungeonNode? GetHighestAccessiblePrimaryNode(out int floor)
    {
        floor = 0;
        var node = GetStartingNode();
        if (node is null or { Locked: true }) return null;

        while (node.IsCompleted && GetNextPrimaryNode(node) is { Locked: false } next) node = next;
        floor = node.GetHighestAccessibleFloor();
        return node;
    }

    public CampaignDungeonNode? GetFirstNodeWithPendingStarGainCeremony() => Nodes.Find(node => node.PendingStarGainCeremony && node.GetAvailableStarCount() > 0);
    public CampaignDungeonNode? GetFirstNodeWithPendingUnlockAnnouncement() => Nodes.Find(node => node.PendingUnlockCeremony_);
    public bool HasNodesWithPendingStarGainCeremony() => GetFirstNodeWithPendingStarGainCeremony() != null;
    public bool HasNodesWithPendingUnlockAnnouncement() => GetFirstNodeWithPendingUnlockAnnouncement() != null;

    /// <summary>Each act opens with the end of the one before it, each difficulty with the last act of the easier one.</summary>
    public bool CanBeUnlocked(Player player)
    {
        if (Unlocked || IsLost) return false;
        if (ActId.Number < 1 || ActId is { Number: 1, Difficulty: <= 1 }) return true;

        return player.CampaignV2.HasCompletedAct(ActId.Number == 1 ? new(player.CampaignV2.HighestActNumber, ActId.Difficulty - 1) : new(ActId.Number - 1, ActId.Difficulty));
    }
}
