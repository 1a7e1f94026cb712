using MessagePack;

namespace GameLogic;

/// <summary>A node of the campaign map. What it is stands in its template.</summary>
[UnionKey(0)]
[MessagePackObject]
public partial class CampaignDungeonNode : DungeonNode
{
    public CampaignNodeTemplate Template { get; private set; }

    public override void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        base.Inject(sc, dc, version);
        Template = Campaign.MapOf(version, dc).GetNodeTemplate(NodeId);
    }

    /// <summary>The node has just earned its stars, and the map has not shown it yet.</summary>
    public bool PendingStarGainCeremony { get; set; }

    public override DungeonNodeType GetNodeType() => Template.NodeType;
    public bool IsPrimaryNode() => Template.IsPrimaryNode;
    public int GetAvailableStarCount() => Template.NodeType.IsFarm ? 0 : 3;

    /// <summary>Whether the way to it is free, though nobody has opened it yet.</summary>
    public bool IsUnlockable(Player player) => Locked && Template.ParentNodes.TrueForAll(parent => player.CampaignV2.HasCompletedNode(parent.NodeId));

    /// <summary>A new node, closed and unseen, as its template wants it.</summary>
    public static CampaignDungeonNode Create(CampaignNodeTemplate template, StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        var node = new CampaignDungeonNode { NodeId = template.NodeId, Locked = true, Closed = true, DungeonModifiers = [.. template.DungeonModifiers ?? []] };
        node.Inject(sc, dc, version);
        var floors = template.NodeType == DungeonNodeType.Survival || template.NodeType.IsFarm ? 1 : template.NumFloors;
        for (var i = 0; i < floors; i++) node.FloorInstances.Add(new());
        node.DungeonNodeSharedPostInitialize();
        return node;
    }
}
