/*
 * Holds the player's tutorial progress and serves the tutorial nodes to whoever looks up a dungeon
 * by id. Udi.TryParse asks Owns first, which goes by the prefix alone, and then GetNode, which may
 * still find nothing. The tutorial commands write the set and the counts, and the Has methods only
 * read them.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What the player has been taught, and the dungeon in which it began.</summary>
[MessagePackObject]
public class Tutorials : INodeHolder
{
    [Key(0)] public HashSet<string> CompletedTutorials { get; set; } = [];
    [Key(1)] public List<TutorialDungeonNode> TutorialNodes { get; set; } = [];
    [Key(2)] public Dictionary<string, int> ContextTutorialTriggerCounts { get; set; } = [];

    bool INodeHolder.Owns(string nodeId) => Udi.IsTutorialNodeUdi(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => GetNode(nodeId);
    public TutorialDungeonNode? GetNode(string nodeId) => TutorialNodes.Find(node => node.NodeId == nodeId);

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        foreach (var node in TutorialNodes) node.Inject(sc, dc, "v1");
    }

    public bool HasCompletedTutorial(string id) => CompletedTutorials.Contains(id);
    /// <summary>
    /// An empty list of ids counts as completed, because All is true when there is nothing to
    /// check.
    /// </summary>
    public bool HasCompletedAllTutorialsInCategory(IEnumerable<string> ids) => ids.All(HasCompletedTutorial);
    public bool HasCompletedAllTutorialDungeonTutorials() =>
        HasCompletedAllTutorialsInCategory([.. ConfigTutorials.CoreGameplayTutorials, .. ConfigTutorials.ItemTutorials, .. ConfigTutorials.SkillTutorials]);
    public bool HasCompletedAllFtueTutorials() => HasCompletedAllTutorialsInCategory(ConfigTutorials.AllTutorials.Except(ConfigTutorials.ContextTutorials));

    /// <summary>He has won it, or was allowed to leave it out.</summary>
    public bool HasPassedFirstDungeon() => TutorialNodes[0].IsCompleted || HasCompletedAllTutorialDungeonTutorials();
    /// <summary>
    /// An id that was never triggered gives 0. Reading doesn't count: CmdStartContextTutorial adds
    /// the one and stores it.
    /// </summary>
    public int CountContextTutorialTriggerCount(string id) => ContextTutorialTriggerCounts.GetValueOrDefault(id);
}
