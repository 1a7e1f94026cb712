/*
 * Builds the "v1" map once, when the class is first used, and offers it through static members
 * that pass straight on to the shared CampaignMap. Build gathers the rows of all difficulties,
 * sorts them by act number and lets GenerateHelpers link them. The private helper Nodes relies on
 * that sorted order to compute a position.
 */
namespace App;

/// <summary>The first campaign map, "v1": nine acts at three difficulties. Players who began on it finish it.</summary>
public static partial class ConfigCampaign
{
    const int Difficulties = 3;

    /// <summary>
    /// If building fails, the type initialiser fails, and later uses of the class throw as well.
    /// </summary>
    static readonly CampaignMap s_map = Build();

    public static CampaignMap Map => s_map;
    public static int HighestActNumber => s_map.HighestActNumber;
    public static int HighestActDifficulty => s_map.HighestActDifficulty;
    /// <summary>
    /// The collections are the map's own, not copies, so a change made by one caller is seen by
    /// all.
    /// </summary>
    public static List<CampaignActTemplate> ActTemplates => s_map.ActTemplates;
    public static List<List<CampaignNodeTemplate>> NodeTemplates => s_map.NodeTemplates;
    public static Dictionary<CampaignActId, CampaignActTemplate> ActsById => s_map.ActsById;
    public static Dictionary<string, CampaignNodeTemplate> NodesById => s_map.NodesById;
    public static Dictionary<CampaignActId, List<CampaignNodeTemplate>> NodesByActId => s_map.NodesByActId;
    public static Dictionary<CampaignActId, List<CampaignNodeTemplate>> PrimaryNodesByActId => s_map.PrimaryNodesByActId;
    public static Dictionary<string, List<CampaignNodeTemplate>> FeaturedItems => s_map.FeaturedItems;

    public static bool IsValidAct(CampaignActId actId) => s_map.IsValidAct(actId);
    /// <summary>
    /// Gives null for an unknown act, where the indexer of ActsById throws.
    /// </summary>
    public static CampaignActTemplate GetCampaignAct(CampaignActId actId) => s_map.GetCampaignAct(actId);
    public static CampaignNodeTemplate GetNodeTemplate(CampaignDungeonNode node) => s_map.GetNodeTemplate(node);
    public static CampaignNodeTemplate GetNodeTemplate(string nodeId) => s_map.GetNodeTemplate(nodeId);
    public static CampaignNodeTemplate GetNodeTemplate(CampaignActId actId, int nodeNumber) => s_map.GetNodeTemplate(actId, nodeNumber);
    public static List<CampaignNodeTemplate> GetCampaignNodesForAct(CampaignActId actId) => s_map.GetCampaignNodesForAct(actId);
    public static CampaignNodeTemplate GetStartingNode(CampaignActId actId) => s_map.GetStartingNode(actId);
    public static CampaignNodeTemplate GetExitNode(CampaignActId actId) => s_map.GetExitNode(actId);
    public static CampaignNodeTemplate GetNextPrimaryNode(CampaignNodeTemplate node) => s_map.GetNextPrimaryNode(node);
    public static int GetPrimaryNodeIndex(CampaignNodeTemplate node) => s_map.GetPrimaryNodeIndex(node);

    static CampaignActTemplate Act(int number, int difficulty) => ActsById[new(number, difficulty)];
    /// <summary>
    /// Acts lie by number and then by difficulty, three to each number. Act 2 at difficulty 3 is at
    /// (2 - 1) * 3 + 3 - 1 = 5. This holds only while every act has a row at each difficulty.
    /// </summary>
    static List<CampaignNodeTemplate> Nodes(int number, int difficulty) => NodeTemplates[(number - 1) * Difficulties + difficulty - 1];

    static CampaignMap Build()
    {
        // OrderBy is stable, so within an act number the difficulties stay in the order 1, 2, 3.
        // ToList is needed because the rows are built lazily: without it the two selections below
        // would each read the tables and make their own objects.
        var acts = Enumerable.Range(1, Difficulties)
            .SelectMany(difficulty => CampaignRows.Build("v1", difficulty))
            .OrderBy(act => act.Act.ActId.Number)
            .ToList();
        var map = new CampaignMap();
        // Both lists come from the same sorted sequence, which keeps each act at the position of
        // its nodes, as GenerateHelpers requires.
        map.GenerateHelpers([.. acts.Select(act => act.Act)], [.. acts.Select(act => act.Nodes)]);
        return map;
    }
}
