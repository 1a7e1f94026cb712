/*
 * Holds a player's progress in one stronghold and gives access to its nodes. Inject must come
 * first, as it stores the configurations and builds the ladder that calls CreateNode and looks
 * nodes up. How far the player may go follows from the highest completed or auto-unlocked node.
 * The time checks compare the stored start and end with a time passed in by the caller, which must
 * be in the same unit.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class StrongholdInstance
{
    /// <summary>
    /// Null until Inject, so no node can be fetched or refreshed before.
    /// </summary>
    NodeLadder<StrongholdDungeonNode> m_nodes;

    [Key(0)] public int StrongholdNumber { get; set; }
    [Key(1)] public HashSet<int> CompletedNodeNumbers { get; set; } = [];
    /// <summary>
    /// Holds the Requirement values of the claimed milestones, not their positions in the list.
    /// </summary>
    [Key(2)] public HashSet<int> ClaimedTowerUpgradeMilestoneRewards { get; set; } = [];
    [Key(3)] public int TowerUpgradeCount { get; set; }
    [Key(4)] public long StartTimeEpoch { get; set; }
    [Key(5)] public long EndTimeEpoch { get; set; }
    [Key(6)] public List<TowerAbilityType> ClaimedTowerAbilities { get; set; } = [];
    [Key(7)] public List<DungeonModifierType> GlobalDungeonModifiers { get; set; } = [];
    [Key(8)] public Dictionary<ResourceType, long> UpgradeTotalSpend { get; set; } = [];
    /// <summary>
    /// Lets GetHighestAccessibleNode start from here even if the player has completed less.
    /// </summary>
    [Key(9)] public int HighestAutoUnlockedNodeNumber { get; set; }
    [Key(10)] public int LastNodePowerUsed { get; set; }
    [Key(11)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(12)] public int StrongholdVersion { get; set; }
    [Key(13)] public Dictionary<int, int> BestTimePerNode { get; set; } = [];

    public StaticConfiguration StaticConfiguration { get; private set; }
    public DynamicConfiguration DynamicConfiguration { get; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        (StaticConfiguration, DynamicConfiguration) = (sc, dc);
        // The ladder is handed this very set. Assigning another to CompletedNodeNumbers would
        // leave it with the old one until the next Inject.
        m_nodes = new(CreateNode, GetHighestAccessibleNode, CompletedNodeNumbers);
    }

    /// <summary>
    /// Takes over only version and time span; number, modifiers and progress stay as they are.
    /// </summary>
    public void UpdateStrongholdSettings(StrongholdInstanceTemplateV2 template) =>
        (StrongholdVersion, StartTimeEpoch, EndTimeEpoch) = (template.StrongholdVersion, template.StartTimeEpoch, template.EndTimeEpoch);

    /// <summary>Forgets what the player has won and built in it.</summary>
    public void BeginAnew()
    {
        // Emptied in place rather than replaced, because the ladder was given this set object.
        CompletedNodeNumbers.Clear();
        ClaimedTowerUpgradeMilestoneRewards.Clear();
        ClaimedTowerAbilities.Clear();
        TowerUpgradeCount = 0;
        // Comes last, so that the ladder refreshes from the emptied progress.
        RefreshNodeCache();
    }

    public StrongholdDungeonNode GetNode(string nodeId) => m_nodes.GetNode(nodeId);
    public StrongholdDungeonNode GetNode(int nodeNumber) => m_nodes.GetNode(nodeNumber);
    /// <summary>
    /// Null after the last node.
    /// </summary>
    public StrongholdDungeonNode? GetNextNode(StrongholdDungeonNode node) => node.NodeNumber < GetMaxNodeNumber() ? GetNode(node.NodeNumber + 1) : null;
    public void RefreshNodeCache() => m_nodes.Refresh();
    public int GetMaxNodeNumber() => DynamicConfiguration.Stronghold.NodeCount;
    /// <summary>
    /// DefaultIfEmpty supplies a 0 when nothing is completed; Max would throw on an empty set.
    /// </summary>
    public int GetHighestCompletedNodeNumber() => CompletedNodeNumbers.DefaultIfEmpty().Max();
    /// <summary>
    /// With 12 completed and 20 auto-unlocked, the search starts from 20. It is given the last node
    /// as its limit and the test for mandatory nodes.
    /// </summary>
    public int GetHighestAccessibleNode() => NodeLadder<StrongholdDungeonNode>.FindHighestAccessible(
        Math.Max(GetHighestCompletedNodeNumber(), HighestAutoUnlockedNodeNumber), GetMaxNodeNumber(), DynamicConfiguration.Stronghold.IsNodeMandatory);

    public bool HasStarted(long now) => StartTimeEpoch <= now;
    /// <summary>
    /// Both ends belong to the span: from 100 to 200, the times 100 and 200 are active and 201 is
    /// not.
    /// </summary>
    public bool IsActive(long now) => HasStarted(now) && !HasEnded(now);
    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);
    /// <summary>
    /// Strictly later, so at the very end time the stronghold still runs, though
    /// GetSecondsRemaining already gives 0.
    /// </summary>
    public bool HasEnded(long now) => EndTimeEpoch < now;

    /// <summary>Whether an upgrade has earned an ability that the player has still to choose.</summary>
    public bool HasTowerNotifiers(DynamicConfiguration dc) =>
        dc.Stronghold.TowerUpgradeMilestoneRewards.Exists(milestone => milestone.Requirement <= TowerUpgradeCount && !ClaimedTowerUpgradeMilestoneRewards.Contains(milestone.Requirement));

    /// <summary>What towers can learn under this stronghold's rules, UNSPECIFIED for all.</summary>
    public List<TowerAbilityType> GetActiveTowerAbilities(TowerAbilityCategory category, DynamicConfiguration dc) =>
    [
        .. GlobalDungeonModifiers.SelectMany(modifier => dc.Stronghold.ActiveTowerAbilities.GetValueOrDefault(modifier) ?? []).Distinct()
            .Where(type => category == TowerAbilityCategory.UNSPECIFIED || ConfigTowerAbilities.GetTemplate(type).Category == category),
    ];

    /// <summary>
    /// Reads both configurations, so it works only after Inject.
    /// </summary>
    StrongholdDungeonNode CreateNode(int number)
    {
        var node = new StrongholdDungeonNode
        {
            NodeId = StrongholdDungeonNode.GenerateNodeId(number),
            FloorInstances = [new()],
            DungeonModifiers = [DungeonModifierType.TowerSurvival, DungeonModifierType.DungeonTime],
            TowerSurvivalDungeonParameters = new(),
        };
        // Added before the node is injected, since the node keeps its merged modifier list from
        // first use and would miss a later addition.
        if (DynamicConfiguration.KillSwitches.MintBonusStrongholdEnabled) node.DungeonModifiers.Add(DungeonModifierType.MintBonus);
        node.Inject(this, StaticConfiguration, DynamicConfiguration);
        return node;
    }
}
