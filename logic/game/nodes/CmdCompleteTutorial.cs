using MessagePack;

namespace GameLogic;

[UnionKey(22)]
[MessagePackObject]
public class CmdCompleteTutorial : ClientInitiatedPlayerCommand
{
    [Key(6)] public string TutorialId { get; set; }
}
