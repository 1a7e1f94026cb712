/*
 * Keeps the open event nodes in a list that CmdRefreshEventDungeons fills and empties. Searches go
 * in list order, so the node opened earliest is found first.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The event places that are open now. They cannot be found by their ids.</summary>
[MessagePackObject]
public class EventDungeons
{
    [Key(0)] public List<EventDungeonNode> Nodes { get; set; } = [];

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        foreach (var node in Nodes) node.Inject(sc, dc, "v1");
    }

    /// <summary>
    /// An index outside the list gives null, including the -1 that GetNodeIndex returns for an
    /// unknown node.
    /// </summary>
    public EventDungeonNode? GetNode(int index) => index >= 0 && index < Nodes.Count ? Nodes[index] : null;
    public int GetNodeIndex(EventDungeonNode node) => Nodes.IndexOf(node);
    /// <summary>
    /// Compares references, so nodes must be injected from the configuration that holds the
    /// template.
    /// </summary>
    public bool HasNode(EventNodeTemplate template) => Nodes.Exists(node => node.Template == template);
    public EventDungeonNode? GetFirstCompleteableNode() => Nodes.Find(node => !node.IsLocked() && node.AllFloorsCompleted());
    public EventDungeonNode? GetFirstNodeWithPendingUnlockAnnouncement() => Nodes.Find(node => node.PendingUnlockCeremony_);
    public int CountNodesPendingUnlockCeremony() => Nodes.Count(node => node.PendingUnlockCeremony_);
}
