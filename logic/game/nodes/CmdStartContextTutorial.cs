using MessagePack;

namespace GameLogic;

[UnionKey(75)]
[MessagePackObject]
public class CmdStartContextTutorial : ClientInitiatedPlayerCommand
{
    [Key(6)] public string TutorialId { get; set; }
}
