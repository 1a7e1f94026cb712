/*
 * Holds the state of one survival event: its times, nodes, entries, boss turn, finished runs and
 * claimed milestones. SiCmdStartSurvival creates it and SiCmdUpdateSurvival changes its settings
 * through UpdateSurvivalSettings. Inject must run before nodes or milestones are used, as it hands
 * them the configuration.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SurvivalInstance
{
    [Key(0)] public int SurvivalNumber { get; set; }
    [Key(1)] public long StartTimeEpoch { get; set; }
    [Key(2)] public long EndTimeEpoch { get; set; }
    [Key(3)] public List<SurvivalDungeonNode> Nodes { get; set; } = [];
    [Key(4)] public string BossID { get; set; }
    [Key(5)] public int DungeonsCompleted { get; set; }
    [Key(6)] public HashSet<int> ClaimedMilestoneRewards { get; set; } = [];
    [Key(7)] public BossSurvivalScore BestScore { get; set; }
    [Key(8)] public BossSurvivalScore TotalScore { get; set; }
    [Key(9)] public int EntriesLeft { get; set; }
    [Key(10)] public long LastEntryTimestamp { get; set; }
    [Key(11)] public int BossIndex { get; set; }
    [Key(12)] public DungeonModifierType DungeonModifier { get; set; }
    [Key(13)] public PlayerInspectData InspectDataAtBestScore { get; set; }
    [Key(14)] public int SurvivalVersion { get; set; }
    [Key(15)] public int CurrentEntriesBuysCount { get; set; }
    [Key(16)] public int TotalEntriesBuysCount { get; set; }

    /// <summary>
    /// The end second itself already counts as ended.
    /// </summary>
    public bool HasEnded(long now) => now >= EndTimeEpoch;

    /// <summary>
    /// Null until Inject runs; Survivals.ClaimsLeft reads it.
    /// </summary>
    public DynamicConfiguration DynamicConfiguration { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        DynamicConfiguration = dc;
        // Nodes added later are not reached and need their own call.
        foreach (var node in Nodes) node.Inject(this, sc, dc);
    }

    /// <summary>
    /// Covers only what a template may change in a running event, so progress, entries and claimed
    /// rewards stay.
    /// </summary>
    public void UpdateSurvivalSettings(SurvivalInstanceTemplate template) =>
        (SurvivalVersion, StartTimeEpoch, EndTimeEpoch, DungeonModifier) = (template.SurvivalVersion, template.StartTimeEpoch, template.EndTimeEpoch, template.DungeonModifier);

    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);

    /// <summary>
    /// Null if no node has the id.
    /// </summary>
    public SurvivalDungeonNode? GetNode(string nodeId) => Nodes.Find(node => node.NodeId == nodeId);
    public SurvivalDungeonNode GetNode(int nodeNumber) => GetNode(SurvivalDungeonNode.GenerateNodeId(nodeNumber));
}
