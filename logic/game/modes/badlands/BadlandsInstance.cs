/*
 * Represents one season of the ladder as the player experiences it: its time window, completed
 * nodes, best times and starting point. The serialized part holds numbers only, while the nodes
 * themselves are created on demand through a NodeLadder. Inject must therefore run after
 * construction or loading and before any node is requested. Commands set the times, and
 * BadlandsDungeonNode writes progress back after a run.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BadlandsInstance
{
    /// <summary>
    /// Not serialized and null until Inject has run, so GetNode fails before that.
    /// </summary>
    NodeLadder<BadlandsDungeonNode> m_nodes;

    [Key(0)] public List<int> CompletedNodeNumbers { get; set; } = [];
    [Key(1)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(2)] public DungeonModifierType ActiveVortex { get; set; }
    [Key(3)] public int BadlandsNumber { get; set; }
    [Key(4)] public Dictionary<int, int> KnockdownsPerNode { get; set; } = [];
    [Key(5)] public int LastNodePowerUsed { get; set; }
    /// <summary>
    /// Set from the last finish when the season starts. It opens nodes without marking them as
    /// completed.
    /// </summary>
    [Key(6)] public int HighestAutoUnlockedNodeNumber { get; set; }
    [Key(7)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(8)] public long StartTimeEpoch { get; set; }
    [Key(9)] public long EndTimeEpoch { get; set; }
    [Key(10)] public int BadlandsVersion { get; set; }
    [Key(11)] public Dictionary<int, int> BestTimePerNode { get; set; } = [];

    public StaticConfiguration StaticConfiguration { get; private set; }
    public DynamicConfiguration DynamicConfiguration { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        (StaticConfiguration, DynamicConfiguration) = (sc, dc);
        // The ladder receives the list of completed numbers itself and a method for the highest
        // accessible node, so it can consult both later.
        m_nodes = new(CreateNode, GetHighestAccessibleNode, CompletedNodeNumbers);
    }

    public void UpdateBadlandsSettings(BadlandsInstanceTemplate template) =>
        (BadlandsVersion, StartTimeEpoch, EndTimeEpoch) = (template.BadlandsVersion, template.StartTimeEpoch, template.EndTimeEpoch);

    public BadlandsDungeonNode GetNode(string nodeId) => m_nodes.GetNode(nodeId);
    public BadlandsDungeonNode GetNode(int nodeNumber) => m_nodes.GetNode(nodeNumber);
    public BadlandsDungeonNode? GetNextNode(BadlandsDungeonNode node) => node.NodeNumber < GetMaxNodeNumber() ? GetNode(node.NodeNumber + 1) : null;
    /// <summary>
    /// Evaluated lazily and cut off at the top: from 99 with a count of 5 and a maximum of 100,
    /// only 99 and 100 come out.
    /// </summary>
    public IEnumerable<BadlandsDungeonNode> GetNodes(int from, int count) => Enumerable.Range(from, count).Where(number => number <= GetMaxNodeNumber()).Select(GetNode);
    public void RefreshNodeCache() => m_nodes.Refresh();
    public int GetMaxNodeNumber() => DynamicConfiguration.Badlands.NodeCount;
    /// <summary>
    /// Starts from the better of what was completed and what was opened in advance, so a returning
    /// player can begin higher up before the first win.
    /// </summary>
    public int GetHighestAccessibleNode() => NodeLadder<BadlandsDungeonNode>.FindHighestAccessible(
        Math.Max(GetHighestCompletedNodeNumber(), HighestAutoUnlockedNodeNumber), GetMaxNodeNumber(), number => number % ConfigBadlands.NodeAutoUnlockInterval == 0);

    public bool HasStarted(long now) => StartTimeEpoch <= now;
    /// <summary>
    /// The end is exclusive and the start inclusive: a season from 100 to 200 is active at 100 and
    /// at 199, but has ended at 200.
    /// </summary>
    public bool HasEnded(long now) => now >= EndTimeEpoch;
    public bool IsActive(long now) => HasStarted(now) && !HasEnded(now);
    public long GetSecondsStartNewSeason(long now) => Math.Max(StartTimeEpoch - now, 0);
    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);

    /// <summary>
    /// Gives 0 when nothing has been completed, since DefaultIfEmpty supplies a single 0 for Max.
    /// </summary>
    public int GetHighestCompletedNodeNumber() => CompletedNodeNumbers.DefaultIfEmpty().Max();

    BadlandsDungeonNode CreateNode(int number)
    {
        var node = new BadlandsDungeonNode
        {
            NodeId = BadlandsDungeonNode.GenerateNodeId(number),
            FloorInstances = [new()],
            DungeonModifiers = [DungeonModifierType.Badlands, DungeonModifierType.DungeonTime],
        };
        // Added before the node is injected or used, because the node caches its combined modifier
        // list on first request and would miss later additions.
        if (DynamicConfiguration.KillSwitches.MintBonusBadlandsEnabled) node.DungeonModifiers.Add(DungeonModifierType.MintBonus);
        node.Inject(this, StaticConfiguration, DynamicConfiguration);
        return node;
    }
}
