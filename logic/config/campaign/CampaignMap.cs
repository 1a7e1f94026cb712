/*
 * Turns two parallel lists, acts and their nodes, into a linked graph with lookup tables.
 * GenerateHelpers must run before the lookups are used, because the collections are null until
 * then. It first links nodes to their act, parents and children, then indexes them, chains each
 * act's primary path, counts opponents and indexes featured items; later steps read what earlier
 * ones set. The queries only read these indexes or follow NextPrimaryNode.
 */
namespace App;

/// <summary>Acts and nodes of a campaign, linked and indexed for every question that the game asks about its map.</summary>
public class CampaignMap
{
    public int HighestActNumber { get; private set; }
    public int HighestActDifficulty { get; private set; }
    public List<CampaignActTemplate> ActTemplates { get; private set; }

    /// <summary>The nodes of each act, in the order of <see cref="ActTemplates"/>.</summary>
    public List<List<CampaignNodeTemplate>> NodeTemplates { get; private set; }
    public Dictionary<CampaignActId, CampaignActTemplate> ActsById { get; private set; }
    public Dictionary<string, CampaignNodeTemplate> NodesById { get; private set; }
    public Dictionary<CampaignActId, List<CampaignNodeTemplate>> NodesByActId { get; private set; }

    /// <summary>The main path of each act, from its first node to its boss.</summary>
    public Dictionary<CampaignActId, List<CampaignNodeTemplate>> PrimaryNodesByActId { get; private set; }

    /// <summary>The nodes that feature an item, by the item's id.</summary>
    public Dictionary<string, List<CampaignNodeTemplate>> FeaturedItems { get; private set; }

    /// <summary>
    /// Checks bounds only. Queries that index NodesByActId after it count on every number and
    /// difficulty within the bounds having nodes, or they throw.
    /// </summary>
    public bool IsValidAct(CampaignActId actId) =>
        actId.Number >= 1 && actId.Number <= HighestActNumber && actId.Difficulty >= 1 && actId.Difficulty <= HighestActDifficulty;

    public CampaignActTemplate? GetCampaignAct(CampaignActId actId) => ActsById.GetValueOrDefault(actId);

    public CampaignNodeTemplate GetNodeTemplate(CampaignDungeonNode node) => GetNodeTemplate(node?.NodeId);

    public CampaignNodeTemplate? GetNodeTemplate(string nodeId) =>
        string.IsNullOrEmpty(nodeId) ? null : NodesById.GetValueOrDefault(nodeId);

    public CampaignNodeTemplate? GetNodeTemplate(CampaignActId actId, int nodeNumber) =>
        IsValidAct(actId) ? NodesByActId[actId].Find(node => node.NodeNumberWithinAct == nodeNumber) : null;

    public List<CampaignNodeTemplate>? GetCampaignNodesForAct(CampaignActId actId) => NodesByActId.GetValueOrDefault(actId);

    /// <summary>
    /// Takes the first primary node in list order, while PrimaryNodesByActId is sorted by node
    /// number. The two agree only if the list has its lowest primary node first.
    /// </summary>
    public CampaignNodeTemplate? GetStartingNode(CampaignActId actId) =>
        IsValidAct(actId) ? NodesByActId[actId].Find(node => node.IsPrimaryNode) : null;

    public CampaignNodeTemplate? GetExitNode(CampaignActId actId)
    {
        var node = GetStartingNode(actId);
        while (node?.NextPrimaryNode != null) node = node.NextPrimaryNode;
        return node;
    }

    public CampaignNodeTemplate? GetNextPrimaryNode(CampaignNodeTemplate node) => node?.NextPrimaryNode;

    /// <summary>
    /// Gives -1 for a node off the primary path, and throws for an act that is not indexed.
    /// </summary>
    public int GetPrimaryNodeIndex(CampaignNodeTemplate node) => PrimaryNodesByActId[node.Act.ActId].IndexOf(node);

    /// <summary>
    /// Derives every link, index and number. Some of the numbers travel with the nodes and enter the configuration's
    /// hash, so what is not reached here keeps the value that it had.
    /// </summary>
    public void GenerateHelpers(List<CampaignActTemplate> acts, List<List<CampaignNodeTemplate>> nodes)
    {
        ActTemplates = acts;
        NodeTemplates = nodes;
        // The old value takes part, so a second call with fewer acts does not lower the bounds. An
        // empty list of acts throws.
        HighestActNumber = Math.Max(HighestActNumber, acts.Max(act => act.ActId.Number));
        HighestActDifficulty = Math.Max(HighestActDifficulty, acts.Max(act => act.ActId.Difficulty));
        // The lists are matched by position. Link also sets node.Act, which the indexes below use
        // as their key.
        for (var i = 0; i < nodes.Count; i++) Link(acts[i], nodes[i]);

        ActsById = acts.ToDictionary(act => act.ActId);
        NodesById = [];
        NodesByActId = [];
        foreach (var node in nodes.SelectMany(list => list))
        {
            // If an id occurs twice the later node wins here, while NodesByActId keeps both.
            NodesById[node.NodeId] = node;
            AddTo(NodesByActId, node.Act.ActId, node);
        }

        PrimaryNodesByActId = [];
        // An act without nodes has no entry in NodesByActId and throws in here.
        foreach (var act in acts) ChainPrimaryNodes(act.ActId);
        for (var difficulty = 1; difficulty <= HighestActDifficulty; difficulty++) CountOpponents(difficulty);

        FeaturedItems = [];
        foreach (var node in nodes.SelectMany(list => list))
            foreach (var item in node.FeaturedItems ?? []) AddTo(FeaturedItems, item, node);
    }

    static void Link(CampaignActTemplate act, List<CampaignNodeTemplate> nodes)
    {
        foreach (var node in nodes)
        {
            node.Act = act;
            // Only nodes of the same act are searched, so a parent id from another act makes no
            // link.
            node.ChildNodes = nodes.FindAll(other => other != node && IsParent(node, other));
            node.ParentNodes = nodes.FindAll(other => other != node && IsParent(other, node));
        }
    }

    static bool IsParent(CampaignNodeTemplate parent, CampaignNodeTemplate child) => child.ParentNodeIds?.Contains(parent.NodeId) ?? false;

    void ChainPrimaryNodes(CampaignActId actId)
    {
        // Side nodes get their number too. For "C_D1_A7_N16" the last underscore is at index 7, so
        // parsing starts at 9, past the N, and gives 16.
        foreach (var node in NodesByActId[actId]) node.NodeNumberWithinAct = NumberOf(node.NodeId);

        var path = NodesByActId[actId].Where(node => node.IsPrimaryNode).OrderBy(node => node.NodeNumberWithinAct).ToList();
        PrimaryNodesByActId.Add(actId, path);
        for (var i = 0; i < path.Count; i++)
        {
            // The last node of the path is not assigned a successor; GetExitNode stops where
            // NextPrimaryNode is null.
            if (i + 1 < path.Count) path[i].NextPrimaryNode = path[i + 1];
            if (actId.Number >= 1 && actId.Difficulty >= 1) path[i].PrimaryNodeIndexWithinAct = i;
        }
    }

    /// <summary>"C_D1_A7_N16" is node 16 of its act.</summary>
    static int NumberOf(string nodeId) => int.Parse(nodeId.AsSpan(nodeId.LastIndexOf('_') + 2));

    /// <summary>Elites and champions of an element take turns, so each node knows how many stood before it.</summary>
    void CountOpponents(int difficulty)
    {
        // The counts start at zero for each difficulty and run on from act to act. They follow the
        // order of the node lists, so reordering nodes changes the offsets.
        var elites = new Dictionary<ElementType, int>();
        var champions = new Dictionary<ElementType, int>();
        for (var number = 1; number <= HighestActNumber; number++)
        {
            foreach (var node in NodesByActId[new(number, difficulty)])
            {
                node.EliteRotationOffset = elites.GetValueOrDefault(node.Element);
                node.ChampionRotationOffset = champions.GetValueOrDefault(node.Element);
                // A node of 3 floors adds 2 elites and 1 champion: if it is the first of its
                // element, the next one gets offsets 2 and 1. A single floor adds no elite.
                elites[node.Element] = node.EliteRotationOffset + node.NumFloors - 1;
                champions[node.Element] = node.ChampionRotationOffset + 1;
            }
        }
    }

    static void AddTo<K>(Dictionary<K, List<CampaignNodeTemplate>> index, K key, CampaignNodeTemplate node)
    {
        if (!index.TryGetValue(key, out var list)) index.Add(key, list = []);
        list.Add(node);
    }
}
