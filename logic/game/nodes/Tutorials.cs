using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Tutorials
{
    [Key(0)] public HashSet<string> CompletedTutorials { get; set; } = [];
    [Key(1)] public List<TutorialDungeonNode> TutorialNodes { get; set; } = [];
    [Key(2)] public Dictionary<string, int> ContextTutorialTriggerCounts { get; set; } = [];
}
