/*
 * Holds the player's state in one rumble: its time window, map nodes, fame, counters and
 * opponents. Inject has to run after the instance is built or loaded, because the fame and
 * milestone code reads the DynamicConfiguration that it stores. It also ties each node back to
 * this instance, which is how a finished run finds its way to BookMatch.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class RumbleInstance
{
    [Key(0)] public int RumbleNumber { get; set; }
    [Key(1)] public long StartTimeEpoch { get; set; }
    [Key(2)] public long EndTimeEpoch { get; set; }
    [Key(3)] public bool Joined { get; set; }
    [Key(4)] public List<RumbleDungeonNode> Nodes { get; set; } = [];
    [Key(5)] public int Fame { get; set; }
    [Key(6)] public int MatchCount { get; set; }
    [Key(7)] public int VictoryCount { get; set; }
    [Key(8)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(9)] public int OpponentRerollCount { get; set; }
    [Key(10)] public RumbleOpponentData? CurrentOpponent { get; set; }
    [Key(11)] public Queue<Guid> PreviousOpponents { get; set; } = [];
    [Key(12)] public RumbleOpponentData PreviousOpponent { get; set; }
    [Key(13)] public Queue<RumbleLogSlim> RumbleLog { get; set; } = [];
    [Key(14)] public int OpponentRematchCount { get; set; }
    [Key(15)] public int LastMatchPowerUsed { get; set; }
    [Key(16)] public int RumbleVersion { get; set; }

    public DynamicConfiguration DynamicConfiguration { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        DynamicConfiguration = dc;
        foreach (var node in Nodes) node.Inject(this, sc, dc);
        // Null between matches, since booking a match clears it.
        CurrentOpponent?.Inject(sc, dc);
        PreviousOpponent?.Inject(sc, dc);
    }

    /// <summary>
    /// Replaces the version and the times alone. Fame, nodes and counts stay, so a running rumble
    /// can be rescheduled without loss.
    /// </summary>
    public void UpdateRumbleSettings(RumbleInstanceTemplate template) =>
        (RumbleVersion, StartTimeEpoch, EndTimeEpoch) = (template.RumbleVersion, template.StartTimeEpoch, template.EndTimeEpoch);

    /// <summary>
    /// The end second already counts as over: with an end of 1000, now = 1000 gives true here and 0
    /// seconds remaining below.
    /// </summary>
    public bool HasEnded(long now) => now >= EndTimeEpoch;
    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);

    public RumbleDungeonNode? GetNode(string nodeId) => Nodes.Find(node => node.NodeId == nodeId);
    /// <summary>
    /// Number 3 looks for "Rumb_N3"; a number without a node gives null.
    /// </summary>
    public RumbleDungeonNode GetNode(int nodeNumber) => GetNode(RumbleDungeonNode.GenerateNodeId(nodeNumber));
}
