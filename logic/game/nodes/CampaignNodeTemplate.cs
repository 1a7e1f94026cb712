/*
 * Describes one node of the campaign map: its settings, its act and its links to other nodes. The
 * keyed properties are serialized, while the links to parents, children and the next primary node
 * have no key and must be set before anything walks the map. Methods that need a node's place on
 * the main path climb from parent to parent until they meet a primary node.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class CampaignNodeTemplate
{
    [Key(1)] public string NodeId { get; set; }
    [Key(2)] public List<string> ParentNodeIds { get; set; }
    [Key(3)] public bool IsPrimaryNode { get; set; }
    [Key(4)] public DungeonNodeType NodeType { get; set; }
    [Key(5)] public DungeonThemeType Theme { get; set; }
    [Key(6)] public SpriteAtlasEntry BossTaunt { get; set; }
    [Key(7)] public List<DungeonModifierType> DungeonModifiers { get; set; }
    [Key(8)] public ElementType Element { get; set; }
    [Key(9)] public List<string> FeaturedItems { get; set; }
    [Key(10)] public List<CharacterFamilySet> OverrideEnemyFamilySets { get; set; }
    [Key(11)] public HashSet<string> OverrideEnemySet { get; set; }
    [Key(12)] public string OverrideBossCharacterId { get; set; }
    [Key(13)] public int NumFloors { get; set; }
    [Key(14)] public DungeonMoodType? OverrideMood { get; set; }
    [Key(15)] public int OverrideBossDamagePct { get; set; } = 100;
    [Key(16)] public int OverrideBossHealthPct { get; set; } = 100;
    [Key(17)] public string RiggedItemRewardOnFirstCompletion { get; set; }
    [Key(18)] public CampaignActTemplate Act { get; set; }
    [Key(19)] public int NodeNumberWithinAct { get; set; }
    [Key(20)] public int PrimaryNodeIndexWithinAct { get; set; }
    [Key(21)] public int EliteRotationOffset { get; set; }
    [Key(22)] public int ChampionRotationOffset { get; set; }
    [Key(23)] public GridViewNode NodeGridPosition { get; set; }

    public List<CampaignNodeTemplate> ChildNodes { get; internal set; }
    public List<CampaignNodeTemplate> ParentNodes { get; internal set; }
    public CampaignNodeTemplate NextPrimaryNode { get; internal set; }

    /// <summary>
    /// Stands for a node that the map no longer has. The player's progress there is kept, for the server may send another map
    /// tomorrow; until then nothing leads to it.
    /// </summary>
    public static CampaignNodeTemplate Lost(string nodeId) => new() { NodeId = nodeId, Act = s_lostAct, ChildNodes = [], ParentNodes = [] };

    /// <summary>
    /// One shared object marks all lost nodes. IsLost compares references, so another act with the
    /// same values does not count, and a lost template that is serialized and read back is no
    /// longer recognised.
    /// </summary>
    static readonly CampaignActTemplate s_lostAct = new() { Name = "" };

    public bool IsLost => Act == s_lostAct;
    public int GetAvailableStarCount() => NodeType.IsFarm ? 0 : 3;

    /// <summary>Where the branch leaves the main path. Null when it begins nowhere.</summary>
    /// <param name="distance">How many steps away that is.</param>
    public CampaignNodeTemplate? GetClosestPrimaryNode(out int distance)
    {
        var node = this;
        // Follows the first parent only, as GetPower does. A primary node gives itself at distance
        // 0, and a branch node two steps out gives 2. When the parents run out the node is null,
        // and distance includes the step into nothing.
        for (distance = 0; node is { IsPrimaryNode: false }; distance++) node = node.ParentNodes.FirstOrDefault();
        return node;
    }

    /// <summary>
    /// A missing next node is not enough by itself, since a lost node has none either.
    /// </summary>
    public bool IsLastPrimaryNode() => IsPrimaryNode && NextPrimaryNode == null;
    public string GetNameLoca() => Loca.CampaignNodeTitle(Act.NameLoca, NodeNumberWithinAct);
    /// <summary>
    /// The comparison with true turns a missing list into false.
    /// </summary>
    public bool IsAnyFeaturedItemExclusive(DynamicConfiguration dc) => FeaturedItems?.Exists(dc.Loot.FeaturedExclusiveItemIds.Contains) == true;
}
