/*
 * Keeps the player's acts and answers which act or node is open, completed or next. Inject chooses
 * the map and passes the same version to the acts; featured items and stars need that map. Most
 * answers come from walking Acts, whose instances hold the nodes and the unlock flags. Acts that
 * the map has lost stay in the list, so searches for the way forward have to leave them out.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player's way through a campaign map.</summary>
[MessagePackObject]
public class Campaign : INodeHolder
{
    public const string FirstNode = "C_D1_A1_N1";

    CampaignMap m_map;

    [Key(0)] public List<CampaignActInstance> Acts { get; set; } = [];

    /// <summary>Difficulties whose end was celebrated.</summary>
    [Key(1)] public HashSet<int> DifficultyCompletionAnnounced { get; set; } = [];

    /// <summary>
    /// Gives 0 before Inject, so no act number passes the limit in GetHighestCompletedAct.
    /// </summary>
    public int HighestActNumber => m_map?.HighestActNumber ?? 0;
    public int HighestActDifficulty => m_map?.HighestActDifficulty ?? 0;

    /// <summary>The act that the map screen shows.</summary>
    public CampaignActId HighlightedAct { get; set; }

    /// <summary>What the player is still to be told about.</summary>
    public int PendingDifficultyCompletionCeremony { get; set; }
    public List<string> PendingExpandedLootPoolCeremony { get; set; }

    /// <summary>"v1" is the old map; the server may send another of today's at each login.</summary>
    public static CampaignMap MapOf(string version, DynamicConfiguration dc) => version == "v1" ? ConfigCampaign.Map : dc.ConfigCampaignV2;

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        m_map = MapOf(version, dc);
        // Each act looks up its template by the same version, which keeps acts and m_map on one
        // map.
        foreach (var act in Acts) act.Inject(sc, dc, version);
    }

    public void OpenFirstNode()
    {
        // Without that node in any act nothing is changed.
        if (GetNode(FirstNode) is not { } first) return;

        (first.Locked, first.Inspected, first.Closed) = (false, true, false);
    }

    bool INodeHolder.Owns(string nodeId) => Udi.IsCampaignNodeUdi(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => GetNode(nodeId);
    /// <summary>
    /// Callers that know only the interface get "v2"; the public Inject leaves the version to the
    /// caller.
    /// </summary>
    void INodeHolder.Inject(StaticConfiguration sc, DynamicConfiguration dc) => Inject(sc, dc, "v2");

    public CampaignActInstance? GetActInstance(CampaignActId id) => Acts.Find(act => act.ActId == id);
    public int GetLastActNumber() => Acts.Count == 0 ? 0 : Acts.Max(act => act.ActId.Number);
    /// <summary>
    /// Comparing with true turns a missing act into false.
    /// </summary>
    public bool HasCompletedAct(CampaignActId id) => GetActInstance(id)?.AllPrimaryNodesCompleted() == true;

    public CampaignDungeonNode? GetNode(string nodeId)
    {
        foreach (var act in Acts)
            foreach (var node in act.Nodes)
                if (node.NodeId == nodeId) return node;
        return null;
    }

    /// <summary>What needs no node is always open.</summary>
    public bool HasCompletedNode(string nodeId) => string.IsNullOrEmpty(nodeId) || GetNode(nodeId) is { IsCompleted: true };

    /// <summary>
    /// Takes the highest completed number without asking for a gapless row: acts 1 and 3 give 3.
    /// Acts beyond the map's highest number are ignored, and 0 means none.
    /// </summary>
    public int GetHighestCompletedAct(int difficulty) =>
        Acts.Where(act => act.ActId.Difficulty == difficulty && act.ActId.Number <= HighestActNumber && act.AllPrimaryNodesCompleted())
            .Select(act => act.ActId.Number).DefaultIfEmpty().Max();

    public CampaignActInstance? GetHighestAccessibleAct(int difficulty) =>
        Acts.Where(act => act.Unlocked && !act.IsLost && act.ActId.Difficulty == difficulty).MaxBy(act => act.ActId.Number);

    /// <summary>
    /// The first act stands for its whole difficulty; a missing one counts as locked.
    /// </summary>
    public bool IsDifficultyUnlocked(int difficulty) => GetActInstance(new(1, difficulty))?.Unlocked == true;
    public bool IsDifficultyUnlockable(Player player, int difficulty) => GetActInstance(new(1, difficulty))?.CanBeUnlocked(player) == true;

    public int GetHighestUnlockedDifficulty()
    {
        // Searches downwards, so the hardest open difficulty wins: with 3 closed and 2 open the
        // answer is 2. Difficulty 1 is returned without a check.
        for (var difficulty = HighestActDifficulty; difficulty > 1; difficulty--)
            if (IsDifficultyUnlocked(difficulty)) return difficulty;
        return 1;
    }

    /// <summary>Where the player goes on: in his unfinished run, or at the end of his way.</summary>
    public CampaignDungeonNode GetNextRecommendedCampaignNode(Player player, out int floor)
    {
        // The run counts only if its node belongs to the campaign and is still on the map;
        // TryParse then supplies the floor as well.
        if (player.ActiveDungeonSynced is { } run && Udi.TryParse(run.Udi, player, out var node, out floor) && node is CampaignDungeonNode { Template.IsLost: false } campaignNode)
            return campaignNode;

        // Needed because the line below skips its call when no act is accessible, and because
        // TryParse may have left the floor of a run outside the campaign.
        floor = 0;
        return GetHighestAccessibleAct(GetHighestUnlockedDifficulty())?.GetHighestAccessiblePrimaryNode(out floor);
    }

    /// <summary>The deepest open node that may drop the item; the first of all while none is open.</summary>
    public CampaignDungeonNode? GetHighestUnlockedNodeForFeaturedItem(string itemId)
    {
        // Null for an empty id and for an item that the map does not feature.
        if (string.IsNullOrEmpty(itemId) || !m_map.FeaturedItems.TryGetValue(itemId, out var templates)) return null;

        // FindLast takes the last listed template with an open act, so "deepest" depends on the
        // order of the map's list. The fallback needs a list with at least one template.
        var template = templates.FindLast(template => GetActInstance(template.Act.ActId)?.Unlocked == true) ?? templates[0];
        return GetNode(template.NodeId);
    }

    /// <summary>A star for each difficulty at which the place was mastered.</summary>
    public int GetCollectedStarsForNode(CampaignDungeonNode node)
    {
        var stars = 0;
        for (var difficulty = 1; difficulty <= HighestActDifficulty; difficulty++)
        {
            // The same place at another difficulty is found by act number and node number; the
            // template is null where the map has no such place.
            var template = m_map.GetNodeTemplate(new CampaignActId(node.Template.Act.ActId.Number, difficulty), node.NodeNumber);
            if (template != null && GetNode(template.NodeId) is { IsCompleted: true }) stars = difficulty;
        }
        // Caps the result at what the node offers: 3 reached with 2 available gives 2.
        return Math.Min(stars, node.GetAvailableStarCount());
    }

    /// <summary>
    /// Walks the nodes of the act's difficulty 1, each of which already accounts for the harder
    /// ones. The player must have that act, as its absence is not handled.
    /// </summary>
    public int GetCollectedStarsForAct(int number) => GetActInstance(new(number, 1)).Nodes.Sum(GetCollectedStarsForNode);
    public int GetTotalStarsForAct(int number) => GetActInstance(new(number, 1)).Nodes.Sum(node => node.GetAvailableStarCount());

    /// <summary>
    /// Acts of the excluded difficulty do not count, even when their own ceremony is pending.
    /// </summary>
    public bool HasPendingActInstanceUnlockCeremony(int difficultyToExclude) =>
        Acts.Exists(act => act.ActId.Difficulty != difficultyToExclude && act.PendingUnlockCeremony);
}
