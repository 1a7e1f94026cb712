/*
 * Holds a player's standing in one tournament and hands out its nodes through a NodeLadder.
 * Progress is saved as node numbers, while the nodes themselves are rebuilt by CreateNode. Inject
 * has to run before any node is asked for, since it creates the ladder. Completed runs write their
 * results back into the collections kept here.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentInstance
{
    NodeLadder<TournamentDungeonNode> m_nodes;

    [Key(0)] public TournamentBucketMetadata BucketMetadata { get; set; }
    [Key(1)] public HashSet<int> CompletedNodeNumbers { get; set; } = [];
    [Key(2)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(3)] public int Rerolls { get; set; }
    [Key(4)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(5)] public Dictionary<int, int> KnockdownsPerNode { get; set; } = [];
    [Key(6)] public Dictionary<int, int> BestTimePerNode { get; set; } = [];

    /// <summary>Milestones that the map has still to show.</summary>
    public HashSet<int> MilestoneRewardPendingUnlockCeremony { get; } = [];

    public StaticConfiguration StaticConfiguration { get; private set; }
    public DynamicConfiguration DynamicConfiguration { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        (StaticConfiguration, DynamicConfiguration) = (sc, dc);
        // Comes after the configurations are set, because CreateNode passes them on to each node.
        m_nodes = new(CreateNode, GetHighestAccessibleNode, CompletedNodeNumbers);
    }

    public TournamentDungeonNode GetNode(string nodeId) => m_nodes.GetNode(nodeId);
    public TournamentDungeonNode GetNode(int nodeNumber) => m_nodes.GetNode(nodeNumber);
    /// <summary>
    /// Null after the last node.
    /// </summary>
    public TournamentDungeonNode? GetNextNode(TournamentDungeonNode node) => node.NodeNumber < GetMaxNodeNumber() ? GetNode(node.NodeNumber + 1) : null;
    /// <summary>
    /// Numbers past the end are dropped: with a maximum of 100, asking for 5 nodes from 99 gives 99
    /// and 100.
    /// </summary>
    public IEnumerable<TournamentDungeonNode> GetNodes(int from, int count) => Enumerable.Range(from, count).Where(number => number <= GetMaxNodeNumber()).Select(GetNode);
    public void RefreshNodeCache() => m_nodes.Refresh();
    public int GetMaxNodeNumber() => ConfigTournament.GetMaxNodeNumber();
    public int GetHighestAccessibleNode() => NodeLadder<TournamentDungeonNode>.FindHighestAccessible(
        GetHighestCompletedNodeNumber(), GetMaxNodeNumber(), number => number % ConfigTournament.NodeAutoUnlockInterval == 0);

    /// <summary>
    /// DefaultIfEmpty supplies 0 when nothing is completed, where Max alone would throw.
    /// </summary>
    public int GetHighestCompletedNodeNumber() => CompletedNodeNumbers.DefaultIfEmpty().Max();

    /// <summary>
    /// Scoring and time modifiers are set on each node; a missing ruleset simply adds none. The
    /// node is injected before it is returned, as its members read the instance.
    /// </summary>
    TournamentDungeonNode CreateNode(int number)
    {
        var node = new TournamentDungeonNode
        {
            NodeId = TournamentDungeonNode.GenerateNodeId(number),
            FloorInstances = [new()],
            DungeonModifiers = [DungeonModifierType.Scoring, DungeonModifierType.DungeonTime, .. BucketMetadata?.Ruleset?.DungeonModifiers ?? []],
        };
        node.Inject(this, StaticConfiguration, DynamicConfiguration);
        return node;
    }
}
