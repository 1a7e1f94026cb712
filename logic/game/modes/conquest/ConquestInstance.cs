/*
 * Holds a player's conquest with its nodes, claimed milestones, vendor cards and shop offer.
 * Inject has to run before the nodes are used, since it hands them this instance and the
 * configuration, neither of which is stored under a key.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ConquestInstance
{
    [Key(0)] public int ConquestNumber { get; set; }
    [Key(1)] public List<ConquestNode> Nodes { get; set; } = [];
    [Key(2)] public int NodeStartingPower { get; set; }
    [Key(3)] public int Difficulty { get; set; }
    [Key(4)] public List<DungeonModifierType> GlobalDungeonModifiers { get; set; } = [];
    [Key(5)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(6)] public List<VendorShopCard> ShopVendorCards { get; set; } = [];
    [Key(7)] public ShopOfferInstance ShopOffer { get; set; }
    [Key(8)] public string TitleLoca { get; set; }
    [Key(9)] public string TitleLongLoca { get; set; }
    [Key(10)] public DungeonThemeType DungeonTheme { get; set; }
    [Key(11)] public SpriteAtlasEntry Snapshot { get; set; }
    [Key(12)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(13)] public long StartTimeEpoch { get; set; }
    [Key(14)] public long EndTimeEpoch { get; set; }
    [Key(15)] public LocaField Title { get; set; }
    [Key(16)] public LocaField TitleLong { get; set; }

    /// <summary>
    /// Null until Inject has run.
    /// </summary>
    public DynamicConfiguration DynamicConfiguration { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        DynamicConfiguration = dc;
        foreach (var node in Nodes) node.Inject(this, sc, dc);
    }

    /// <summary>Milestones that the map has still to show.</summary>
    public HashSet<int> MilestoneRewardPendingUnlockCeremony { get; } = [];

    /// <summary>
    /// Gives 0 when no node is completed. Gaps do not count: with nodes 1, 2 and 5 completed the
    /// result is 5.
    /// </summary>
    public int GetHighestCompletedNodeNumber() => Nodes.Where(node => node.IsCompleted).Select(node => node.NodeNumber).DefaultIfEmpty().Max();

    /// <summary>In its last second it is over already.</summary>
    public bool HasEnded(long now) => now >= EndTimeEpoch;
    /// <summary>
    /// Agrees with HasEnded: with an end at 100 there is 1 second left at 99, and at 100 there are
    /// none and the conquest has ended.
    /// </summary>
    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);

    public ConquestNode GetNode(string nodeId) => Nodes.Find(node => node.NodeId == nodeId);
    /// <summary>
    /// Goes by the generated id, so 3 looks for "Conq_N3". The result is null when no node has it,
    /// which is how a node learns that none follows.
    /// </summary>
    public ConquestNode GetNode(int nodeNumber) => GetNode(ConquestNode.GenerateNodeId(nodeNumber));
}
